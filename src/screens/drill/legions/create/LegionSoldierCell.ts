/**
 * Cell for soldiers of one kind in a legion: their number, how many more are free, and how many of them the flag
 * allows.
 */
import { area, ComponentButton, caption, column, label, mix, row, shownOn, theme } from '../../../../engine/index';
import type { CustomLegionSoliderData } from '../../data/legions/CustomLegionSoliderData';
import { cardGround } from '../../frame/parts';
import { SoldierFace } from '../../frame/SoldierFace';
import { cross } from '../../frame/vacant';

export const CELL = { width: 217, height: 236 };
const [FILLED, EMPTY] = [0, 1];
const { paperDeep, paper } = theme.color;

export class LegionSoldierCell extends ComponentButton {
  readonly item = new SoldierFace(136).at({ name: 'item' });
  private readonly words = label({ size: 30, fit: CELL.width - 20 }).at({ name: 'title' });
  private readonly idle = caption();
  private readonly bonus = caption({ color: 'jade' });
  private readonly soldiers = column(
    { ...CELL, gap: 6, justify: 'center' },
    this.item,
    this.words,
    row({ gap: 14 }, this.idle, this.bonus),
  );
  private readonly waiting = label({ size: 28, color: 'jade', fit: CELL.width - 30 });
  private readonly free = area(
    CELL,
    cardGround(CELL),
    column({ ...CELL, gap: 12, justify: 'center' }, cross(72), label('选择士兵', { size: 32 }), this.waiting),
  );
  readonly isNone = this.controller('isNone', 2, shownOn(FILLED, this.soldiers), shownOn(EMPTY, this.free));
  readonly quality = this.controller('quality', theme.quality.length, (page) => this.drawBorder(page));

  constructor() {
    super(CELL);
    this.compose(this.soldiers, this.free);
  }

  show({ id, name, quality, count }: CustomLegionSoliderData, free: number, bonus: number): void {
    this.isNone.selectedIndex = FILLED;
    this.quality.selectedIndex = quality;
    this.title = name;
    this.item.show(id, String(count));
    this.idle.text = `空闲${free}`;
    this.bonus.text = bonus ? `军旗+${bonus}` : '';
    this.bonus.visible = bonus > 0;
  }
  /** Shows a free place; `waiting` is the number of soldiers in the barracks who belong to no legion. */
  showNone(waiting: number): void {
    this.isNone.selectedIndex = EMPTY;
    this.waiting.text = waiting ? `${waiting}人待编` : '';
  }

  private drawBorder(quality: number): void {
    const { width, height } = CELL;
    this.soldiers.graphics
      .clear()
      .drawRoundRect(1, 1, width - 2, height - 2, 10, mix(paper, paperDeep, 0.6), theme.quality[quality], 2);
  }
}
