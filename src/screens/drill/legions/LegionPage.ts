/** The player's legions outside the ladder's defence, and a place for a new one as long as he may have more. */
import { MessageConst } from '../../../app/bus/MessageConst';
import { NetMessageConst } from '../../../app/bus/NetMessageConst';
import { LanguageManager } from '../../../app/util/LanguageManager';
import { definePackage } from '../../../engine/component/packages';
import { fillList, Image, list, primaryButton, shownOn, title } from '../../../engine/index';
import { PAGE_SHEET } from '../../../plans/page';
import type { LegionItemData } from '../data/legions/LegionItemData';
import { ManoeuvreDataBranchManage } from '../data/ManoeuvreDataBranchManage';
import { ManoeuvreDataManage } from '../data/ManoeuvreDataManage';
import type { Reply } from '../frame/DrillPage';
import { lockedCover } from '../frame/lockedCover';
import { DRILL_PACKAGE } from '../hub/ManoeuvreUI';
import { SoldierPage } from '../soldiers/SoldierPage';
import { ManoeuvreLegionItem } from './ManoeuvreLegionItem';

definePackage(DRILL_PACKAGE, { legionItem: ManoeuvreLegionItem });

const { MESSAGE_SOLIDER_CREATELEGION: CREATE, MESSAGE_SOLIDER_UPDATELEGION: UPDATE } = NetMessageConst;
const [SHUT, OPEN] = [0, 1];
const COLUMNS = 5;
/** Distance by which a single row stands lower, before the camp's gate. */
const BEFORE_GATE = 130;
/** Up to this number, legions are shown larger. */
const FEW = 3;
const NEAR = { size: 1.35, lower: 110 };

const text = (key: string) => LanguageManager.getlocal(`ManoeuvreSoldierView${key}`);

export class LegionPage extends SoldierPage {
  readonly jtUnlockTips = title({ size: 56, color: 'ink' });
  readonly goJtUnlock = primaryButton('', { width: 360, height: 92 });
  private readonly cover = lockedCover('legions', this.jtUnlockTips, this.goJtUnlock);
  readonly jtlist = list(ManoeuvreLegionItem, { columns: COLUMNS, rows: 2, gap: 16, fit: true });
  readonly jtState = this.controller('jtState', 2, shownOn(SHUT, this.cover), shownOn(OPEN, this.jtlist));

  override readonly hears = {
    [CREATE]: (reply: Reply) => this.legionsChanged(reply),
    [UPDATE]: (reply: Reply) => this.legionsChanged(reply),
  };

  constructor() {
    super();
    this.jtlist.itemClick = (card) => card.itemClick();
    this.compose(
      new Image('image/drill/legions.jpg'),
      this.jtlist.at({ anchorX: 0.5, anchorY: 0.5, x: PAGE_SHEET.width / 2, y: PAGE_SHEET.height / 2 }),
      this.cover.at({ centerX: 0, centerY: 0 }),
    );
  }

  override opened(): void {
    this.jtUnlockTips.text = text('UnlockTips');
    this.goJtUnlock.title = text('GoUnlock');
    this.goJtUnlock.onClick(this, () => this.screen.leadTo(MessageConst.MASSAGE_MANOEURE_UNLOCK_LEGION));
    this.jtState.selectedIndex = this.limit ? OPEN : SHUT;
    this.refreashLegion();
  }

  private get limit(): number {
    return ManoeuvreDataManage.getInstance().getInteriorAddAttr()?.['legionlimit'] ?? 0;
  }

  refreashLegion(): void {
    const drill = ManoeuvreDataBranchManage.getInstance();
    const legions: (LegionItemData | null)[] = drill.getChallengeLegionData();
    if (this.limit > drill.getLegionData().length) legions.push(null);
    const isFew = legions.length <= FEW;
    this.jtlist.y = PAGE_SHEET.height / 2 + (legions.length > COLUMNS ? 0 : isFew ? NEAR.lower : BEFORE_GATE);
    this.jtlist.scale(isFew ? NEAR.size : 1);
    fillList(this.jtlist, legions, (card, legion, index) => card.initItem(index, legion));
  }

  private legionsChanged({ state }: Reply): void {
    if (state !== 0) return;
    this.refreashLegion();
    this.screen.refreshCorpsNum();
  }
}
