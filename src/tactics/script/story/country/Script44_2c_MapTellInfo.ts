/** Writes a text on the map of the country. */
import type { Scene_Rede } from '../../../story/Scene_Rede';
import { REDE_STATE_MAP_TELL_INFO } from '../../../story/states';
import { codes } from '../../codes';
import { StoryScript } from '../StoryScript';

const STEPS = 100;

export class Script44_2c_MapTellInfo extends StoryScript {
  info = '';
  /** 0 starts a new page. */
  page = 0;
  /** 0 continues the last line. */
  line = 0;
  /** Time for reading the completed line, in hundreds of steps. */
  delay = 0;

  constructor() {
    super(codes.CMD_MAP_TELL_INFO);
  }
  override HandleRScript(scene: Scene_Rede): number {
    if (this.frame === 0) {
      this.need_frame = 1;
      if (this.page === 0) Object.assign(scene, { buf: [], cur_line: 0, cur_index: 0 });
      if (this.line || scene.buf[scene.cur_line - 1] === undefined) this.beginLine(scene);
      else scene.buf[scene.cur_line - 1] += this.info;
      scene.rede_state = REDE_STATE_MAP_TELL_INFO;
      scene.wait_click = this.delay * STEPS;
    }
    return this.wait();
  }
  private beginLine(scene: Scene_Rede): void {
    scene.buf.push(this.info);
    scene.cur_line = scene.buf.length;
    scene.cur_index = 0;
  }
}
