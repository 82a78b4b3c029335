/** A legion that may stand in a line-up, or the next free place there. */
import { MessageConst } from '../../../app/bus/MessageConst';
import { MessageHelper } from '../../../app/bus/MessageHelper';
import { loadSoldierface } from '../../../app/resources/addresses';
import { ComponentButton, caption, column, ground, headFrame, Image, label, row, shownOn } from '../../../engine/index';
import { ObjectManager } from '../../../state/ObjectManager';
import { FlagCfg } from '../../../state/readers/FlagCfg';
import type { LegionItemData } from '../data/legions/LegionItemData';
import { ManoeuvreDataBranchManage } from '../data/ManoeuvreDataBranchManage';

export const CARD = { width: 272, height: 152 };
const TEXTS = CARD.width - 142;
const [FILLED, EMPTY] = [0, 1];
/** Hero 1 leads no legion, and 0 is nobody. */
const FIRST_GENERAL = 2;

export class ManoeuvreBattleLineupItem extends ComponentButton {
  readonly soldier = new Image().at({ name: 'icon' });
  readonly words = label({ size: 28, fit: TEXTS }).at({ name: 'title' });
  readonly legionFightNum = label({ size: 28, color: 'seal', fit: TEXTS });
  readonly actorName = caption({ fit: TEXTS });
  readonly flagName = caption({ color: 'jade', fit: TEXTS });
  private readonly legion = row(
    { gap: 12, ...CARD, padding: [0, 8, 0, 14] },
    headFrame({ icon: this.soldier, quality: 0, size: 108 }),
    column({ gap: 4, align: 'start' }, this.words, this.legionFightNum, this.actorName, this.flagName),
  );
  private readonly free = label('待命', { size: 34, color: 'paperLine' });
  readonly isNone = this.controller('isNone', 2, shownOn(FILLED, this.legion), shownOn(EMPTY, this.free));
  _index = Number.NaN;
  _data: LegionItemData | null = null;

  constructor() {
    super(CARD);
    this.compose(ground('row'), this.legion.at({ left: 0, top: 0 }), this.free.at({ centerX: 0, centerY: 0 }));
  }

  initItem(index: number, data: LegionItemData | null): void {
    this._index = index;
    this._data = data;
    this.isNone.selectedIndex = data ? FILLED : EMPTY;
    if (!data) return;
    const { legionName, strengthNum, actorID, flagID } = data;
    this.title = legionName;
    this.icon = loadSoldierface(data.getSoliderIcon());
    this.legionFightNum.text = String(strengthNum);
    const general = actorID >= FIRST_GENERAL ? ObjectManager.getGame_Party().getActorById(actorID)?.name : '';
    const flag = flagID ? ManoeuvreDataBranchManage.getInstance().getFlagDataBySelfId(flagID) : undefined;
    const flagName = flag && FlagCfg.getInstance().getItemCfgById(flag.flagID)?.name;
    this.actorName.at({ visible: !!general }).text = general ?? '';
    this.flagName.at({ visible: !!flagName }).text = flagName ?? '';
  }

  itemClick(isUp: boolean): void {
    const legionData = this._data;
    if (legionData) MessageHelper.event(MessageConst.MASSAGE_MANOEUVRE_FIGHT_LEGION_CHANGE, { legionData, isUp });
  }

  override dispose(): void {
    this._index = Number.NaN;
    super.dispose();
  }
}
