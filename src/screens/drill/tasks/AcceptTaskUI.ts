/** Where soldiers are chosen for a task: what it asks and brings, who is free, and who goes. */
import { definePackage } from '../../../engine/component/packages';
import {
  area,
  Component,
  closeButton,
  column,
  DisplayNode,
  frame,
  Image,
  label,
  lacquerBand,
  list,
  note,
  primaryButton,
  rich,
  slip,
  theme,
  title,
} from '../../../engine/index';
import { things } from '../../../things/ThingCell';
import { NextStep } from '../frame/NextStep';
import { CARD, SoldierCard } from '../frame/SoldierCard';
import { vacant } from '../frame/vacant';
import { DRILL_PACKAGE } from '../hub/ManoeuvreUI';

export const MOST_KINDS = 5;
const GAP = 12;
const widthOf = (cards: number) => cards * (CARD.width + GAP) - GAP;
const FREE = { columns: 3, rows: 2 };
const WIDTH = widthOf(MOST_KINDS);
/** Above each list stands what it is. */
const HEADING = 46;
const UPPER = HEADING + 2 * CARD.height + GAP;
const LISTS = { width: WIDTH, height: UPPER + 20 + HEADING + CARD.height };

const MARGIN = 34;
const PANEL = { width: WIDTH + 2 * MARGIN + 16, height: 900 };
/** The hunting ground between its maples, from the hills down. */
const FIELD = { left: 8, top: 86, width: WIDTH + 2 * MARGIN, height: 692 };
const VIEW = { left: -88, top: -112 };
const BAR = { left: 8, top: FIELD.top + FIELD.height, width: FIELD.width, height: 114 };
/** Left, top and size of what runs along the hills. */
const HERD = [
  ['doe', 860, 50, 0.42],
  ['fawn', 960, 62, 0.34],
  ['buck', 1030, 40, 0.48],
] as const;

/** Keeps cards and their headings apart from what the field shows. */
const MAT = { margin: 14, alpha: 0.72 };
function mat(left: number, top: number, width: number, height: number): DisplayNode {
  const { margin, alpha } = MAT;
  const made = new DisplayNode().at({ left: left - margin, top, alpha });
  made.graphics.drawRoundRect(0, 0, width + 2 * margin, height, 10, theme.color.paper);
  return made.setSize(width + 2 * margin, height);
}

const heading = (words: string) => label(words, { size: 30, color: 'ink' });
const deer = ([name, left, top, size]: (typeof HERD)[number]) =>
  new Image(`image/drill/${name}.png`).at({ left, top, scaleX: size, scaleY: size });

export class AcceptTaskUI extends Component {
  readonly heading = title({ size: 56 }).at({ name: 'title' });
  readonly closeBtn = closeButton();
  readonly limit = rich('', { size: 28, width: widthOf(2) - 60, leading: 6 });
  readonly rewards = list(things({ size: 100, color: 'ink' }), { columns: 3, gap: 0, scroll: 'hidden' });
  readonly list = list(SoldierCard, { ...FREE, gap: GAP });
  readonly selectList = list(SoldierCard, { columns: MOST_KINDS, gap: GAP });
  /** On the ground behind the cards of those who go. */
  private readonly places = Array.from({ length: MOST_KINDS }, (_, place) =>
    vacant(CARD, 0, theme.color.inkSoft).at({ left: place * (CARD.width + GAP), bottom: 0 }),
  );
  private readonly next = new NextStep();
  readonly totals = rich('', { size: 36, color: 'paper' });
  readonly acceptBtn = primaryButton('派 遣', { width: 300, height: 84 });

  constructor() {
    super();
    this.list.placeholder = column(
      { gap: 10 },
      label('没有符合要求的空闲士卒', { size: 36 }),
      note('可到兵库操练，或等出征的人回来。', { size: 28 }),
    );
    const field = area(FIELD, new Image('image/drill/hunt.jpg').at(VIEW), ...HERD.map(deer));
    field.clip = true;
    const demand = slip(
      { width: widthOf(2) - GAP, height: UPPER, padding: 0 },
      this.limit.at({ left: 28, top: 22 }),
      this.rewards.at({ left: 8, bottom: 10 }),
    );
    this.compose(
      frame(
        this.heading,
        { ...PANEL, padding: 0 },
        field.at({ left: FIELD.left, top: FIELD.top }),
        area(
          LISTS,
          mat(WIDTH - widthOf(FREE.columns), 0, widthOf(FREE.columns), UPPER),
          mat(0, UPPER + GAP, WIDTH, LISTS.height - UPPER),
          demand.at({ left: 0, top: 0 }),
          heading('空闲士卒').at({ left: WIDTH - widthOf(FREE.columns), top: 0 }),
          this.list.at({ left: WIDTH - widthOf(FREE.columns), top: HEADING }),
          heading('出征士卒').at({ left: 0, top: UPPER + 20 }),
          ...this.places,
          this.next,
          this.selectList.at({ left: 0, bottom: 0 }),
        ).at({ left: FIELD.left + MARGIN, top: FIELD.top + FIELD.height - LISTS.height - 24 }),
        lacquerBand(
          BAR.width,
          BAR.height,
          this.totals.at({ left: MARGIN, centerY: 0 }),
          this.acceptBtn.at({ right: MARGIN, centerY: 0 }),
        ).at(BAR),
        this.closeBtn,
      ),
    );
  }

  /** So many cards lie on the places now. Before the first one, light shows where soldiers are chosen. */
  covers(cards: number, canChoose: boolean): void {
    for (const [index, place] of this.places.entries()) place.visible = index >= cards;
    this.next.point(canChoose && !cards ? { x: WIDTH - widthOf(FREE.columns), y: HEADING, ...CARD } : null);
  }
}

definePackage(DRILL_PACKAGE, { ManoeuvreAcceptTaskView: AcceptTaskUI });
