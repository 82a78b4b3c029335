/** The player's legions outside the ladder's defence, and a place for a new one as long as he may have more. */
import { MessageConst } from '../../../app/bus/MessageConst';
import { NetMessageConst } from '../../../app/bus/NetMessageConst';
import { LanguageManager } from '../../../app/util/LanguageManager';
import { primaryButton, shownOn, title } from '../../../engine/index';
import { ManoeuvreDataManage } from '../data/ManoeuvreDataManage';
import type { Reply } from '../frame/DrillPage';
import { lockedCover } from '../frame/lockedCover';
import { SoldierPage } from '../soldiers/SoldierPage';

const { MESSAGE_SOLIDER_CREATELEGION: CREATE, MESSAGE_SOLIDER_UPDATELEGION: UPDATE } = NetMessageConst;
const [SHUT, OPEN] = [0, 1];

const text = (key: string) => LanguageManager.getlocal(`ManoeuvreSoldierView${key}`);

export class LegionPage extends SoldierPage {
  readonly jtUnlockTips = title({ size: 56, color: 'ink' });
  readonly goJtUnlock = primaryButton('', { width: 360, height: 92 });
  private readonly cover = lockedCover(this.jtUnlockTips, this.goJtUnlock);
  readonly jtState = this.controller('jtState', 2, shownOn(SHUT, this.cover));

  override readonly hears = {
    [CREATE]: (reply: Reply) => this.legionsChanged(reply),
    [UPDATE]: (reply: Reply) => this.legionsChanged(reply),
  };

  constructor() {
    super();
    this.compose(this.cover.at({ centerX: 0, centerY: 0 }));
  }

  override opened(): void {
    this.jtUnlockTips.text = text('UnlockTips');
    this.goJtUnlock.title = text('GoUnlock');
    this.goJtUnlock.onClick(this, () => this.screen.leadTo(MessageConst.MASSAGE_MANOEURE_UNLOCK_LEGION));
    this.jtState.selectedIndex = ManoeuvreDataManage.getInstance().getInteriorAddAttr()?.['legionlimit'] ? OPEN : SHUT;
    this.refreashLegion();
  }

  refreashLegion(): void {}

  private legionsChanged({ state }: Reply): void {
    if (state !== 0) return;
    this.refreashLegion();
    this.screen.refreshCorpsNum();
  }
}
