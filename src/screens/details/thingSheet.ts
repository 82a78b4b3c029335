/** The sheet that describes one thing: its picture, and the texts below it. The sheet is as high as its texts. */
import { column, type DisplayNode, paper } from '../../engine/index';
import type { Flow } from '../../engine/layout/flow';
import type { ThingStage } from './ThingStage';

const WIDTH = 848;

/** `fixed` are nodes with places of their own on the sheet. */
export const thingSheet = (stage: ThingStage, texts: readonly DisplayNode[], fixed: readonly DisplayNode[]): Flow =>
  paper(
    { width: WIDTH, padding: [24, 24, 34, 24], gap: 0, align: 'center' },
    stage,
    column({ gap: 10, padding: [20, 0], width: 760, align: 'start' }, ...texts),
    ...fixed,
  );
