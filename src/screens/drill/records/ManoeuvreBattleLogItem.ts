/** List entry for a fight against the player's defence: who attacked, how it ended, and both line-ups. */
import { ViewConst } from '../../../app/bus/ViewConst';
import { ViewController } from '../../../app/screens/ViewController';
import { LanguageManager } from '../../../app/util/LanguageManager';
import {
  ComponentButton,
  column,
  ground,
  headFrame,
  Image,
  label,
  row,
  smallButton,
  space,
} from '../../../engine/index';
import type { DefenceRecord } from '../../../net/routes/drill';

const SIZE = { width: 1080, height: 132 };
const BUTTON = { width: 150, height: 60 };
const name = () => label({ size: 30, fit: 190 });

export class ManoeuvreBattleLogItem extends ComponentButton {
  readonly resultIcon = new Image();
  readonly leftHead = new Image();
  readonly leftName = name();
  readonly leftBattleBtn = smallButton('', BUTTON);
  readonly rightHead = new Image();
  readonly rightName = name();
  readonly rightBattleBtn = smallButton('', BUTTON);
  _index = Number.NaN;
  _data: DefenceRecord | null = null;

  constructor() {
    super(SIZE);
    this.handCursor = false;
    const head = (icon: Image, quality: number) => headFrame({ icon, quality, size: 100 });
    this.compose(
      ground('row'),
      row(
        { ...SIZE, gap: 20, padding: [0, 28] },
        head(this.leftHead, 2),
        column({ gap: 6, align: 'start' }, this.leftName, this.leftBattleBtn),
        space(),
        column({ gap: 6, align: 'end' }, this.rightName, this.rightBattleBtn),
        head(this.rightHead, 6),
      ),
      this.resultIcon.at({ centerX: 0, centerY: 0, width: 130, height: 117 }),
    );
  }

  initItem(index: number, data: DefenceRecord): void {
    this._index = index;
    this._data = data;
    const { attackData, defenseData } = data;
    this.resultIcon.skin = this.getResultIcon();
    this.leftHead.skin = attackData.userIcon;
    this.leftName.text = attackData.nickname;
    this.rightHead.skin = defenseData.userIcon;
    this.rightName.text = defenseData.nickname;
    this.leftBattleBtn.title = LanguageManager.getlocal('ManoeuvreBattleLogViewAttackLineup');
    this.rightBattleBtn.title = LanguageManager.getlocal('ManoeuvreBattleLogViewNotAttackLineup');
    this.leftBattleBtn.onClick(this, this.onLeftBattleBtnClick);
    this.rightBattleBtn.onClick(this, this.onRightBattleBtnClick);
  }

  /** A tap on the entry itself does nothing. Its buttons show the line-ups. */
  itemClick(): void {}

  getResultIcon(): string {
    return `ui://ManoeuvreView/manoeuvreview_${this._data?.isWin ? 'win' : 'fail'}`;
  }

  onLeftBattleBtnClick(): void {
    this.showLineup(true);
  }
  onRightBattleBtnClick(): void {
    this.showLineup(false);
  }

  override dispose(): void {
    this._index = Number.NaN;
    super.dispose();
  }

  private showLineup(isAttack: boolean): void {
    const { legionList: legionData } = this._data![isAttack ? 'attackData' : 'defenseData'];
    ViewController.getInstance().openView(ViewConst.Popup.MANOEUVREBATTLEENDLINEUPVIEW, { isAttack, legionData });
  }
}
