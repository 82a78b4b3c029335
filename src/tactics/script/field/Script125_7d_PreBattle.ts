/** Lets the player look at the field until he starts the battle. */
import { TipsLayer } from '../../../app/popups/TipsLayer';
import { codes } from '../codes';
import { Script } from '../Script';

export class Script125_7d_PreBattle extends Script {
  _inPreBattle = false;

  constructor() {
    super(codes.CMD_PRE_BATTLE);
  }

  override HandleScript(): number {
    if (this._inPreBattle) return Script.getWaitMode() ? 1 : 0;
    this._inPreBattle = true;
    Script.setWaitMode('preBattle');
    TipsLayer.getInstance().showDetermineDialog('开始战斗', () => Script.setWaitMode(''));
    return 1;
  }
}
