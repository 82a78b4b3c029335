/** Shows what the level of the manor brings, what the next one would bring, and its price. */
import { BaseLayer } from '../../app/screens/BaseLayer';
import { showScreen } from '../../app/screens/openScreens';
import { ease, fillList, tween } from '../../engine/index';
import { Functions } from '../../state/Functions';
import { GameDataManager } from '../../state/GameDataManager';
import type { IdCount } from '../../state/rows';
import { UI_ManorUI } from './UI_ManorUI';

const TEXTS = 86;
/** Level from which on the screen no longer names the next one. */
const LAST_NAMED = 3;
/** Size and time of the stamp with which a new level appears on the picture. */
const STAMP = { size: 1.7, time: 360 };

export class ManorLayer extends BaseLayer {
  private readonly ui = this.addChild(new UI_ManorUI());

  constructor(levelUp: () => void, close: () => void) {
    super();
    this.ui.Button_confirm.onClick(null, levelUp);
    this.ui.Button_close.onClick(null, close);
    showScreen(this, close);
  }

  setData(cost: readonly IdCount[], level: number): void {
    const { ui } = this;
    const isHighest = level + 1 > GameDataManager.$zhuangYuanLevelUpControl.length - 1;
    const prices = isHighest ? [] : cost.map(({ id, count }) => ({ itemID: id, type: 'item', count }));
    fillList(ui.List_consume, prices, (cell, price) => cell.show(price));
    ui.Button_confirm.disabled = isHighest;
    ui.Text_maxLevelTips.visible = isHighest;
    this.setLevelDisplay(level);
  }

  setLevelDisplay(level: number): void {
    const { ui } = this;
    ui.Text_level.text = `Lv.${level}`;
    tween(ui.badge.scale(STAMP.size), { scaleX: 1, scaleY: 1 }, STAMP.time, ease.backOut, { replace: true });
    ui.Text_presentLevel.text = Functions.getMultilingualString(TEXTS, 1, '当前等级：') + level;
    ui.Text_LaterLevel.text =
      level < LAST_NAMED ? Functions.getMultilingualString(TEXTS, 2, '下个等级：') + (level + 1) : '';
    for (const [list, of] of [
      [ui.List_present, level],
      [ui.List_next, level + 1],
    ] as const)
      fillList(list, this.getDetailData(of), (cell, note) => cell.write(note));
  }
  getDetailData(level: number): string[] {
    return GameDataManager.$zhuangYuanChaYi.flatMap((row) => (row?.level === level ? [row.note] : []));
  }
}
