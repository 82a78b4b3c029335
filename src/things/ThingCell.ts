/**
 * The cell of a thing, the same wherever one is shown: rewards, shops, bags, missions, costs, worn equipment.
 *
 *     readonly List_award = list(things({ color: 'ink' }), { columns: 4 });  // on paper, with names
 *     fillThings(this.List_award, Functions.getRewardItems(taskInfo));
 *
 *     readonly weapon = new ThingCell({ size: 96, name: false });            // alone
 *     this.weapon.show({ itemID: 3, type: 'weapon' }, { mark: '装', dot: true });
 *
 * A tap opens the details of the thing. With `tap: false` it goes to the list, for cells that are chosen (`selected`).
 * `names` names the parts of the cell, for code that looks for a part by its name.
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
import { looksOf, type Thing } from './thing';

const SIZE = 132;
/** A cell with a name is wider than its frame, so that names of neighbours don't touch. */
const NAMED = { wider: 58, higher: 46, size: 24, gap: 6 };
/**
 * Size of the letters in a price such as "300/200". On a phone it may be as wide as the name, so that it isn't shrunk.
 */
const PRICE = 18;

/**
 * First sign that is as wide as it is high, as Chinese ones are. Numbers and letters come before it and are narrower.
 */
const FIRST_WIDE = '\u2e80';

interface CellOptions {
  size?: number;
  /** False shows the frame alone, without a name. */
  name?: boolean;
  /** Colour of the name: light on lacquer, "ink" on paper. */
  color?: Color;
  tap?: boolean;
  /** True lets rare things shine. Only for the few that a popup is about. */
  glow?: boolean;
  names?: { frame?: string; picture?: string; count?: string; sign?: string; words?: string };
}

/** State of a thing on one screen, such as chosen or worn. */
export interface ThingState {
  /** Text in place of the count; "" shows none. */
  count?: string;
  dot?: boolean;
  selected?: boolean;
  /** One sign on a seal: "装" for worn, "锁" for locked. */
  mark?: string;
  /** True for a thing that can't be had now. Its picture is pale. */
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

  /** Shows a thing; null shows an empty frame. */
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

  get selected(): boolean {
    return this.ground?.visible ?? this.frame.selected;
  }
  /**
   * Marks the cell as chosen. On paper the frame's golden ring is hardly seen, so the whole cell gets another ground.
   */
  set selected(selected: boolean) {
    if (!this.isOnPaper) this.frame.selected = selected;
    else if (selected) this.ground ??= this.addChildAt(ground('row', 1).at({ top: -6 }), 0);
    if (this.ground) this.ground.visible = selected;
    this.fitGround();
  }

  /** Lets the ground end below the name, or below the picture when the thing shows no name. */
  private fitGround(): void {
    this.ground?.at({ bottom: this.words.text ? 0 : NAMED.higher - 6 });
  }

  /** Writes the name on one line. A long name is written smaller. */
  private write(name: string): void {
    const signs = [...name].reduce((sum, sign) => sum + (sign < FIRST_WIDE ? 0.6 : 1), 0);
    this.words.fontSize = Math.min(readable(NAMED.size), Math.floor((this.width - 4) / Math.max(signs, 1)));
    this.words.text = name;
    this.fitGround();
  }

  /**
   * Opens the thing's details. The tap ends here: it neither chooses the row around the cell nor closes a page below.
   */
  private tell(event: PressEvent): void {
    event.stopPropagation();
    if (this.thing) openDetails(this.thing);
  }
}

/** Makes the cells of a list of things. */
export const things = (options?: CellOptions) => () => new ThingCell(options);

export function fillThings(list: List<ThingCell>, entries: readonly Thing[]): void {
  fillList(list, entries, (cell, entry) => void cell.show(entry));
}
