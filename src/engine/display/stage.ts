/**
 * The stage and its first child "root", which holds the running scene. Other children of the stage survive scene
 * changes, and presses on them never reach the scene.
 */
import { DisplayNode, StageNode } from './DisplayNode';
import { stageSize } from './stageSize';

export const stage = new StageNode();
export const root = new DisplayNode();

root.name = 'root';
root.solid = true;
stage.addChild(root);
sizeStage(stageSize.width, stageSize.height);

/** Called once, before anything is laid out. */
export function sizeStage(width: number, height: number): void {
  Object.assign(stageSize, { width, height });
  stage.setSize(width, height);
  root.setSize(width, height);
}
