/** Base class of commands that run only in stories. Battles skip them. */
import type { Scene_Rede } from '../../story/Scene_Rede';
import { Script } from '../Script';

export abstract class StoryScript extends Script {
  abstract override HandleRScript(scene: Scene_Rede): number;
}
