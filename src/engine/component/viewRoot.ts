/**
 * Parent of the newer views. It is added to the stage with the first of them, covers it, and lets presses beside the
 * views through.
 */
import { DisplayNode } from '../display/DisplayNode';

export const viewRoot = new DisplayNode().at({ name: 'viewRoot', left: 0, right: 0, top: 0, bottom: 0 });
viewRoot.mouseThrough = true;
