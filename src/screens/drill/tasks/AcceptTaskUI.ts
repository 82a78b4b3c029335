/**
 * Layout of the choice of soldiers for a task: the chosen ones above, below them its demand, its reward and all others.
 */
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
  rim,
  slip,
  theme,
  title,
} from '../../../engine/index';
import { TRAIL } from '../../../plans/drill/hunt';
import { thingCells } from '../../../things/ThingCell';
import { NextStep } from '../frame/NextStep';
import { BELOW_TITLE } from '../frame/parts';
import { SOLDIER_CARD, SoldierCard } from '../frame/SoldierCard';
import { Trio } from '../frame/Trio';
import { DRILL_PACKAGE } from '../hub/ManoeuvreUI';
import { deer } from './HuntGround';

export const MOST_KINDS = 5;
const GAP = 12;
const widthOf = (cards: number) => cards * (SOLDIER_CARD.width + GAP) - GAP;
const FREE = { columns: 3, rows: 2 };
const WIDTH = widthOf(MOST_KINDS);
const HEADING = 46;
/** Height of the lower half, and the left edge of the free soldiers in it. */
const LOWER = { height: HEADING + 2 * SOLDIER_CARD.height + GAP, left: WIDTH - widthOf(FREE.columns) };

const PANEL = { width: TRAIL.width + 16, height: 952 };
const MARGIN = (TRAIL.width - WIDTH) / 2;
/** Pixels of sky that are cut off the picture. */
const SKY = 40;
const FIELD = { ...BELOW_TITLE, width: TRAIL.width, height: 744 };
const BAR = { left: 8, top: FIELD.top + FIELD.height, width: FIELD.width, height: 114 };
/**
 * The chosen soldiers: their feet, their sizes, and the upper edge of the cards below them. They stand
 * before the hills.
 */
const LINE = { ground: 230, size: 0.8, card: 238 };
/** The ring on the grass at a free place. It is flattened, as if seen from the side. */
const RING = { radius: 78, flat: 0.3, rise: 24 };
/** The deer before the soldiers, their sizes, and the number of the card that each gives way to. */
const HERD = [
  ['doe', 2, 0.6],
  ['fawn', 3, 0.48],
  ['buck', 4, 0.66],
] as const;
const MEADOW = LINE.card + 122;

/** Pale ground between cards and the field. */
function paleGround({
  left,
  top,
  width,
  height,
}: Readonly<Record<'left' | 'top' | 'width' | 'height', number>>): DisplayNode {
  const node = new DisplayNode().at({ left, top, alpha: 0.6 }).setSize(width, height);
  node.graphics.drawRoundRect(0, 0, width, height, 10, theme.color.paper);
  return node;
}

function ring(x: number, y: number): DisplayNode {
  const ring = new DisplayNode().at({ x, y: y - RING.rise, scaleY: RING.flat });
  const { paper, seal } = theme.color;
  ring.graphics.drawCircle(0, 0, RING.radius, `${paper}70`, `${seal}a0`, 5);
  return ring;
}

export class AcceptTaskUI extends Component {
  readonly heading = title({ size: 56 }).at({ name: 'title' });
  readonly closeBtn = closeButton();
  readonly limit = rich('', { size: 28, width: widthOf(2) - 60, leading: 6 });
  readonly rewards = list(thingCells({ size: 100, color: 'ink' }), { columns: 3, gap: 0, scroll: 'hidden' });
  readonly list = list(SoldierCard, { ...FREE, gap: GAP });
  readonly selectList = list(SoldierCard, { columns: MOST_KINDS, gap: GAP });
  private readonly parties = Array.from({ length: MOST_KINDS }, (_, index) =>
    new Trio()
      .place(MARGIN + index * (SOLDIER_CARD.width + GAP) + SOLDIER_CARD.width / 2, LINE.ground)
      .scale(LINE.size),
  );
  readonly herd = HERD.map(([name, place, size]) => deer([name, this.parties[place]!.x, MEADOW, size]));
  private readonly rings = this.parties.map(({ x, y }) => ring(x, y));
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
    const field = area(
      FIELD,
      new Image('image/drill/hunt_trail.jpg').at({ y: -SKY }),
      ...this.herd,
      ...this.rings,
      ...this.parties,
      this.selectList.at({ left: MARGIN, top: LINE.card }),
    );
    field.clip = true;
    const demand = slip(
      { width: widthOf(2) - GAP, height: LOWER.height, padding: 0 },
      this.limit.at({ left: 28, top: 22 }),
      this.rewards.at({ left: 8, bottom: 10 }),
    );
    this.compose(
      frame(
        this.heading,
        { ...PANEL, padding: 0 },
        field.at({ left: FIELD.left, top: FIELD.top }),
        area(
          { width: WIDTH, height: LOWER.height },
          paleGround({ left: LOWER.left - 14, top: 0, width: widthOf(FREE.columns) + 28, height: LOWER.height }),
          demand.at({ left: 0, top: 0 }),
          label('空闲士卒', { size: 30 }).at({ left: LOWER.left, top: 0 }),
          this.list.at({ left: LOWER.left, top: HEADING }),
          this.next,
        ).at({ left: FIELD.left + MARGIN, top: FIELD.top + FIELD.height - LOWER.height - 18 }),
        lacquerBand(
          BAR.width,
          BAR.height,
          this.totals.at({ left: MARGIN, centerY: 0 }),
          this.acceptBtn.at({ right: MARGIN, centerY: 0 }),
        ).at(BAR),
        rim(),
        this.closeBtn,
      ),
    );
  }

  /** Shows the chosen kinds in their places. Before the first choice, light points at the free soldiers. */
  lineUp(kinds: readonly number[], canChoose: boolean): void {
    for (const [index, party] of this.parties.entries()) {
      const kind = kinds[index];
      party.visible = kind !== undefined;
      this.rings[index]!.visible = !party.visible;
      if (kind !== undefined) party.show(kind);
    }
    this.herd.forEach((animal, index) => {
      animal.visible = kinds.length < HERD[index]![1];
    });
    this.next.point(canChoose && !kinds.length ? { x: LOWER.left, y: HEADING, ...SOLDIER_CARD } : null);
  }
}

definePackage(DRILL_PACKAGE, { ManoeuvreAcceptTaskView: AcceptTaskUI });
