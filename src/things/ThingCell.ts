/**
 * The cell of a thing, the same wherever one is shown: rewards, shops, bags, missions, costs, worn equipment.
 *
 *     readonly List_award = list(things({ color: 'ink' }), { columns: 4 });  // on paper, with names
 *     fillThings(this.List_award, Functions.getRewardItems(taskInfo));
 *
 *     readonly weapon = new ThingCell({ size: 96, name: false });            // alone
 *     this.weapon.show({ itemID: 3, type: 'weapon' }, { mark: '装', dot: true });
 *
 * A tap opens the details of the thing. `tap: false` leaves it to the list, for cells that are chosen (`selected`).
 * `names` gives the parts the names under which others look for them.
 */
import { StringUtil } from '../app/util/StringUtil';
import {
  type Color,
  caption,
  fillList,
  ground,
  Image,
  itemFrame,
  Layout,
  type List,
  readable,
  theme,
} from '../engine/index';
import type { PressEvent } from '../engine/input/PressEvent';
import { Functions } from '../state/Functions';
import { addGlow } from './addGlow';
import { openDetails } from './openDetails';
import { SealMark } from './SealMark';
import { looksOf, ownedOf, type Thing } from './thing';

const SIZE = 132;
/** A cell with a name is wider than its frame, so that names of neighbours don't touch. */
const NAMED = { wider: 58, higher: 46, size: 24, gap: 6 };
/** Letters of a price, "300/200", in a small frame. On a phone they take the room of the name instead of shrinking. */
const PRICE = 18;

/** Chinese signs are as wide as they are high; numbers and letters are not. */
const FIRST_WIDE = '\u2e80';

interface CellOptions {
  size?: number;
  /** False: the frame alone. */
  name?: boolean;
  /** Of the name: light on lacquer, "ink" on paper. */
  color?: Color;
  tap?: boolean;
  /** Rare things shine: for the few that a popup is about. */
  glow?: boolean;
  names?: { frame?: string; picture?: string; count?: string; sign?: string; words?: string };
}

/** What a screen says of the thing, rather than the thing of itself. */
export interface ThingState {
  /** In place of the count; "" for none. */
  count?: string;
  dot?: boolean;
  selected?: boolean;
  /** One sign on a seal: "装" worn, "锁" locked. */
  mark?: string;
  /** Not to be had now. */
  dim?: boolean;
}

export class ThingCell extends Layout {
  readonly picture = new Image();
  readonly count: ReturnType<typeof caption>;
  readonly frame: ReturnType<typeof itemFrame>;
  readonly sign = new Image();
  readonly words: ReturnType<typeof caption>;
  private readonly seal: SealMark;
  private thing: Thing | null = null;
  private ground: Image | null = null;
  private readonly isOnPaper: boolean;

  constructor({ size = SIZE, name = true, color = 'paper', tap = true, glow = false, names = {} }: CellOptions = {}) {
    super({ width: size + (name ? NAMED.wider : 0), height: size + (name ? NAMED.higher : 0) });
    const zoom = size / SIZE;
    this.isOnPaper = name && color === 'ink';
    this.count = caption({ color: 'paper' });
    this.frame = itemFrame({ icon: this.picture, count: this.count, size });
    if (name) this.count.fit *= readable(PRICE) / PRICE;
    this.words = caption({ color });
    this.words.visible = name;
    this.seal = new SealMark(40 * zoom);
    for (const [field, given] of Object.entries(names)) this[field as keyof typeof names].name = given;
    this.compose(
      this.frame.at({ centerX: 0, top: 0 }),
      this.sign.at({ centerX: -size * 0.3, top: size * 0.66, width: 36 * zoom, height: 36 * zoom }),
      this.seal.at({ centerX: -size * 0.37, top: -4 * zoom }),
      this.words.at({ centerX: 0, top: size + NAMED.gap }),
    );
    if (glow) addGlow(this.frame, size / 2, size / 2, zoom);
    if (tap) this.onClick(this, this.tell);
    this.handCursor = true;
  }

  /** Null shows an empty frame. */
  show(thing: Thing | null, { count, dot = false, selected = false, mark = '', dim = false }: ThingState = {}): this {
    const looks = thing && looksOf(thing);
    const amount = thing?.count === undefined ? '' : StringUtil.getNumberFourByWan(thing.count);
    this.thing = thing;
    this.picture.skin = looks?.image ?? '';
    this.picture.alpha = dim ? 0.4 : 1;
    this.frame.quality = looks?.quality ?? 0;
    this.frame.dot.visible = dot;
    this.selected = selected;
    this.count.color = theme.color.paper;
    this.count.text = count ?? amount;
    this.sign.skin = looks?.fragmentImage ?? '';
    this.sign.visible = !!looks?.fragmentImage;
    this.seal.show(mark);
    Functions.setQualitySKbyQuality(this, this.frame.quality);
    this.write(looks?.name ?? '');
    return this;
  }

  /** As part of a price: how much of it the player has, and how much is asked, red while he lacks some. */
  showCost(thing: Thing): this {
    const owned = ownedOf(thing);
    const needed = thing.count ?? 1;
    this.show(thing, { count: [owned, needed].map(StringUtil.getNumberFourByWan).join('/') });
    if (owned < needed) this.count.color = theme.color.sealLight;
    return this;
  }

  get selected(): boolean {
    return this.ground?.visible ?? this.frame.selected;
  }
  /** A ring of gold is hardly seen on paper: there the whole cell gets another ground. */
  set selected(selected: boolean) {
    if (!this.isOnPaper) this.frame.selected = selected;
    else if (selected) this.ground ??= this.addChildAt(ground('row', 1).at({ top: -6 }), 0);
    if (this.ground) this.ground.visible = selected;
    this.fitGround();
  }

  /** It ends below the name, or below the picture of a thing that shows none. */
  private fitGround(): void {
    this.ground?.at({ bottom: this.words.text ? 0 : NAMED.higher - 6 });
  }

  /** Long names are written smaller, never over two lines. */
  private write(name: string): void {
    const signs = [...name].reduce((sum, sign) => sum + (sign < FIRST_WIDE ? 0.6 : 1), 0);
    this.words.fontSize = Math.min(readable(NAMED.size), Math.floor((this.width - 4) / Math.max(signs, 1)));
    this.words.text = name;
    this.fitGround();
  }

  /** The tap means the picture: it neither chooses the row around it nor closes what lies beneath. */
  private tell(event: PressEvent): void {
    event.stopPropagation();
    if (this.thing) openDetails(this.thing);
  }
}

/** What a list makes its cells by. */
export const things = (options?: CellOptions) => () => new ThingCell(options);

export function fillThings(list: List<ThingCell>, entries: readonly Thing[], cost = false): void {
  fillList(list, entries, (cell, entry) => void (cost ? cell.showCost(entry) : cell.show(entry)));
}
