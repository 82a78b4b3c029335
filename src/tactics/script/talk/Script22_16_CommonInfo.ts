/**
 * Shows a notice. It can also be the name of a place, a chapter or a skill. Conditions for victory are shown in the
 * battle's HUD.
 */
import { services } from '../../../services';
import { SRPGApp } from '../../SRPGApp';
import { codes } from '../codes';
import { Script } from '../Script';
import { isInBattle, speak, waitsForOthers } from './speak';

const panel = () => services.NewSBattleMenuController?.getInstance();

/** Codes whose text is also stored in the campaign. */
const KEPT: Readonly<Record<number, (text: string) => void>> = {
  [codes.CMD_SCENE_NAME]: (text) => {
    SRPGApp.history.scene_name = text;
  },
  [codes.CMD_EVENT_NAME]: (text) => {
    SRPGApp.history.event_name = text;
    SRPGApp.history.chapter_name = text;
  },
};
/** Codes whose text a battle shows in its HUD instead of the message window. */
const ON_PANEL: Readonly<Record<number, (text: string) => void>> = {
  [codes.CMD_VICTORY_CONDITION]: (text) => panel()?.updateBattlegroundInfo(text),
  [codes.CMD_SHOW_VICTORY_CONDITION]: () => {
    if (isInBattle()) panel()?.showBattleInfoWithTime();
  },
};
/** Ends the name of a skill. It is visible for half a second and then closes without a tap. */
const GOES_BY_ITSELF = '\\.\\.\\^';

/** True for the names of places and chapters if the rules hide them. */
function isSecret(text: string): boolean {
  const { scene_name, event_name } = SRPGApp.history;
  return SRPGApp.modConst.DISABLE_SHOW_EVENTNAME_SCENENAME === 1 && [scene_name, event_name].includes(text);
}

export class Script22_16_CommonInfo extends Script {
  constructor(
    public info = '',
    cmd: number = codes.CMD_NORMAL_INFO,
  ) {
    super(cmd);
  }

  override HandleScript(): number {
    return this.once(() => {
      if (ON_PANEL[this.cmd]) ON_PANEL[this.cmd]!(this.info);
      else if (isInBattle()) speak(this.cmd === codes.CMD_SHOW_SKILL_NAME ? this.info + GOES_BY_ITSELF : this.info);
    });
  }
  override HandleRScript(): number {
    return this.once(() => {
      if (!isSecret(this.info)) speak(this.info);
    });
  }
  private once(show: () => void): number {
    if (this.frame === 0 && this.info) {
      if (waitsForOthers()) return 1;
      this.need_frame = 1;
      KEPT[this.cmd]?.(this.info);
      show();
    }
    return this.wait();
  }
}
