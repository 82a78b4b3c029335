/** A command that only stories know; a battle passes over it. */
import type { Scene_Rede } from '../../story/Scene_Rede';
import { Script } from '../Script';

export abstract class StoryScript extends Script {
  abstract override HandleRScript(scene: Scene_Rede): number;
}
