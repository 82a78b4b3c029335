/** A notice. Some of them name the place or the chapter, or tell how the battle is won; those go to the battle's panel. */
import { services } from '../../../services';
import { SRPGApp } from '../../SRPGApp';
import { codes } from '../codes';
import { Script } from '../Script';
import { isInBattle, speak, waitsForOthers } from './speak';

const panel = () => services.NewSBattleMenuController?.getInstance();

/** What a code does besides showing its text. */
const KEPT: Readonly<Record<number, (text: string) => void>> = {
  [codes.CMD_SCENE_NAME]: (text) => {
    SRPGApp.history.scene_name = text;
  },
  [codes.CMD_EVENT_NAME]: (text) => {
    SRPGApp.history.event_name = text;
    SRPGApp.history.chapter_name = text;
  },
};
/** What a battle does instead of showing it. */
const ON_PANEL: Readonly<Record<number, (text: string) => void>> = {
  [codes.CMD_VICTORY_CONDITION]: (text) => panel()?.updateBattlegroundInfo(text),
  [codes.CMD_SHOW_VICTORY_CONDITION]: () => {
    if (isInBattle()) panel()?.showBattleInfoWithTime();
  },
  [codes.CMD_SHOW_SKILL_NAME]: (text) => panel()?.showSkillName(text),
};
/** Steps before the skill itself is seen. */
const READING_SKILL = 45;

/** One edition keeps the names of places and chapters to itself. */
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
      else if (isInBattle()) speak(this.info);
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
      this.need_frame = this.cmd === codes.CMD_SHOW_SKILL_NAME ? READING_SKILL : 1;
      KEPT[this.cmd]?.(this.info);
      show();
    }
    return this.wait();
  }
}
