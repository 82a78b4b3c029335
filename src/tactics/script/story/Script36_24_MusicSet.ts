/** Changes the music. */
import { services } from '../../../services';
import { SRPGApp } from '../../SRPGApp';
import { codes } from '../codes';
import { Script } from '../Script';

/** Number of the first file for scripts. Earlier files are music for menus. */
const FIRST = 2;

export class Script36_24_MusicSet extends Script {
  music_id = 0;

  constructor() {
    super(codes.CMD_MUSIC_SET);
  }
  override HandleScript(): number {
    SRPGApp.history.bg_music_index = this.music_id + FIRST;
    services.Chess.getInstance().playMusic(SRPGApp.history.bg_music_index);
    return 0;
  }
}
