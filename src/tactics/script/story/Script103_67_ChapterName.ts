/** Shows the picture of a new chapter. */
import { SRPGApp } from '../../SRPGApp';
import type { Scene_Rede } from '../../story/Scene_Rede';
import { REDE_STATE_NORMAL } from '../../story/states';
import { codes } from '../codes';
import { StoryScript } from './StoryScript';

const SEEN_FOR = 100;

export class Script103_67_ChapterName extends StoryScript {
  constructor() {
    super(codes.CMD_CHAPTER_NAME);
  }
  override HandleRScript(scene: Scene_Rede): number {
    if (this.frame === 0) {
      this.need_frame = SEEN_FOR;
      scene.rede_state = REDE_STATE_NORMAL;
      SRPGApp.history.imgBG = SRPGApp.getGlobalResPath('Logo/chapter.jpg');
    }
    return this.wait();
  }
}
