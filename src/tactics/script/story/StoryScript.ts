/** A command that only runs in stories. Battles skip it. */
import type { Scene_Rede } from '../../story/Scene_Rede';
import { Script } from '../Script';

export abstract class StoryScript extends Script {
  abstract override HandleRScript(scene: Scene_Rede): number;
}
