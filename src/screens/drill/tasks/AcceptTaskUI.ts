/** Where soldiers are chosen for a task: what it asks and brings, who is free, and who goes. */
import { definePackage } from '../../../engine/component/packages';
import {
  area,
  Box,
  Component,
  closeButton,
  frame,
  label,
  list,
  primaryButton,
  rich,
  row,
  theme,
  title,
} from '../../../engine/index';
import { things } from '../../../things/ThingCell';
import { CARD, SoldierCard } from '../frame/SoldierCard';
import { DRILL_PACKAGE } from '../hub/ManoeuvreUI';

export const MOST_KINDS = 5;
const GAP = 12;
const widthOf = (cards: number) => cards * (CARD.width + GAP) - GAP;
const FREE = { columns: 3, rows: 2 };
const WIDTH = widthOf(MOST_KINDS);
/** Above each list stands what it is. */
const HEADING = 42;
const UPPER = HEADING + 2 * CARD.height + GAP;
const LISTS = { width: WIDTH, height: UPPER + 18 + HEADING + CARD.height };

const heading = (words: string) => label(words, { size: 28, color: 'inkSoft' });

export class AcceptTaskUI extends Component {
  readonly heading = title({ size: 56 }).at({ name: 'title' });
  readonly closeBtn = closeButton();
  readonly limit = rich('', { size: 28, width: widthOf(2) - GAP, leading: 8 });
  readonly rewards = list(things({ size: 100, color: 'ink' }), { columns: 3, gap: 0, scroll: 'hidden' });
  readonly list = list(SoldierCard, { ...FREE, gap: GAP });
  readonly selectList = list(SoldierCard, { columns: MOST_KINDS, gap: GAP });
  readonly totals = rich('', { size: 32 });
  readonly acceptBtn = primaryButton('派 遣', { width: 300, height: 84 });
  readonly cover = area(
    LISTS,
    label('没有符合要求的空闲士卒', { size: 40, color: 'inkSoft' }).at({ centerX: 0, centerY: 0 }),
  );

  constructor() {
    super();
    const veil = new Box().at({ left: 0, right: 0, top: 0, bottom: 0, alpha: 0.92 });
    veil.fill = theme.color.paper;
    this.cover.addChildAt(veil, 0);
    this.cover.solid = true;
    this.compose(
      frame(
        this.heading,
        { gap: 20, padding: [108, 40, 32, 40] },
        area(
          LISTS,
          this.limit.at({ left: 0, top: 0 }),
          this.rewards.at({ left: -20, top: UPPER - 146 }),
          heading('空闲士卒').at({ right: widthOf(FREE.columns) - 112, top: 0 }),
          this.list.at({ right: 0, top: HEADING }),
          heading('出征士卒').at({ left: 0, top: UPPER + 18 }),
          this.selectList.at({ left: 0, bottom: 0 }),
          this.cover.at({ left: 0, top: 0 }),
        ),
        row({ width: WIDTH, justify: 'between' }, this.totals, this.acceptBtn),
        this.closeBtn,
      ),
    );
  }
}

definePackage(DRILL_PACKAGE, { ManoeuvreAcceptTaskView: AcceptTaskUI });
