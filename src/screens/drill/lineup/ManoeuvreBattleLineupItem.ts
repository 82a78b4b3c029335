/** List entry for a legion that may still join the line-up. */
import { loadSoldierface } from '../../../app/resources/addresses';
import { ComponentButton, caption, column, headFrame, Image, label, row, slip } from '../../../engine/index';
import type { LegionItemData } from '../data/legions/LegionItemData';
import { changeLineup, leadersOf } from './changes';

const CARD = { width: 326, height: 140 };
const TEXTS = CARD.width - 150;

export class ManoeuvreBattleLineupItem extends ComponentButton {
  readonly soldier = new Image().at({ name: 'icon' });
  readonly words = label({ size: 30, fit: TEXTS }).at({ name: 'title' });
  readonly legionFightNum = label({ size: 30, color: 'seal', fit: TEXTS });
  private readonly leaders = caption({ fit: TEXTS });
  _data: LegionItemData | null = null;

  constructor() {
    super(CARD);
    this.compose(
      slip(CARD).at({ left: 0, top: 0, solid: false }),
      row(
        { gap: 14, ...CARD, padding: [0, 8, 0, 16] },
        headFrame({ icon: this.soldier, quality: 0, size: 108 }),
        column({ gap: 4, align: 'start' }, this.words, this.legionFightNum, this.leaders),
      ).at({ left: 0, top: 0 }),
    );
  }

  initItem(_index: number, data: LegionItemData): void {
    this._data = data;
    this.title = data.legionName;
    this.icon = loadSoldierface(data.getSoliderIcon());
    this.legionFightNum.text = String(data.strengthNum);
    const leaders = leadersOf(data).join(' · ');
    this.leaders.at({ visible: !!leaders }).text = leaders;
  }

  itemClick(isUp: boolean): void {
    changeLineup(this._data, isUp);
  }
}
