/**
 * The cell of an item, the same on all screens: rewards, shops, bags, missions, costs, equipment.
 *
 *     readonly List_award = list(thingCells({ color: 'ink' }), { columns: 4 });  // on paper, with names
 *     fillThings(this.List_award, Functions.getRewardItems(taskInfo));
 *
 *     readonly weapon = new ThingCell({ size: 96, name: false });            // a single cell
 *     this.weapon.show({ itemID: 3, type: 'weapon' }, { mark: '装', dot: true });
 *
 * A tap opens the details of the item. With `tap: false`, the list handles the tap, for example to select the cell.
 * `names` sets the names of the cell's parts, for code that finds them by name.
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
  readableSize,
  theme,
} from '../engine/index';
import type { PressEvent } from '../engine/input/PressEvent';
import { Functions } from '../state/Functions';
import { addGlow } from './addGlow';
import { openDetails } from './openDetails';
import { SealMark } from './SealMark';
import { looksOf, type Thing } from './thing';

const SIZE = 132;
/** Additional size of a cell with a name, which keeps the names of neighbours apart. */
const NAMED = { wider: 58, higher: 46, size: 24, gap: 6 };
/**
 * Font size of a price such as "300/200". On phones, where letters are larger, the price may be as wide as the name
 * instead of being shrunk.
 */
const PRICE = 18;

/**
 * First character that is as wide as it is high, like all Chinese ones. Digits and Latin letters are before it and are
 * narrower.
 */
const FIRST_WIDE = '\u2e80';

interface CellOptions {
  size?: number;
  /** False hides the name, so that only the frame is shown. */
  name?: boolean;
  /** Colour of the name: light on lacquer, "ink" on paper. */
  color?: Color;
  tap?: boolean;
  /** True adds a glow to rare items. Only for single items in the middle of a popup. */
  glow?: boolean;
  names?: { frame?: string; picture?: string; count?: string; sign?: string; words?: string };
}

/** State of an item on a screen, such as selected or equipped. */
export interface ThingState {
  /** Text instead of the count; "" hides it. */
  count?: string;
  dot?: boolean;
  selected?: boolean;
  /** One character on a seal: "装" for equipped, "锁" for locked. */
  mark?: string;
  /** True for an item that is not available now. Its picture is pale. */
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
    if (name) this.count.fit *= readableSize(PRICE) / PRICE;
    this.words = caption({ color });
    this.words.visible = name;
    this.seal = new SealMark(40 * zoom);
    for (const [field, partName] of Object.entries(names)) this[field as keyof typeof names].name = partName;
    this.compose(
      this.frame.at({ centerX: 0, top: 0 }),
      this.sign.at({ centerX: -size * 0.3, top: size * 0.66, width: 36 * zoom, height: 36 * zoom }),
      this.seal.at({ centerX: -size * 0.37, top: -4 * zoom }),
      this.words.at({ centerX: 0, top: size + NAMED.gap }),
    );
    if (glow) addGlow(this.frame, size / 2, size / 2, zoom);
    if (tap) this.onClick(this, this.showDetails);
    this.handCursor = true;
  }

  /** Shows an item; null shows an empty frame. */
  show(thing: Thing | null, { count, dot = false, selected = false, mark = '', dim = false }: ThingState = {}): this {
    const looks = thing && looksOf(thing);
    const amount = thing?.count === undefined ? '' : StringUtil.getNumberFourByWan(thing.count);
    this.thing = thing;
    this.picture.showOther(looks?.image ?? '');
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
   * Marks the cell as selected. On paper, the golden ring of the frame is hardly visible, so the whole cell gets
   * another background.
   */
  set selected(selected: boolean) {
    if (!this.isOnPaper) this.frame.selected = selected;
    else if (selected) this.ground ??= this.addChildAt(ground('row', 1).at({ top: -6 }), 0);
    if (this.ground) this.ground.visible = selected;
    this.fitGround();
  }

  /** Lets the background end below the name, or below the picture if there is no name. */
  private fitGround(): void {
    this.ground?.at({ bottom: this.words.text ? 0 : NAMED.higher - 6 });
  }

  /** Writes the name on one line. Long names get smaller letters. */
  private write(name: string): void {
    const width = [...name].reduce((sum, character) => sum + (character < FIRST_WIDE ? 0.6 : 1), 0);
    this.words.fontSize = Math.min(readableSize(NAMED.size), Math.floor((this.width - 4) / Math.max(width, 1)));
    this.words.text = name;
    this.fitGround();
  }

  /**
   * Opens the details of the item. The event is stopped, since it would also select the row around the cell or close a
   * page below.
   */
  private showDetails(event: PressEvent): void {
    event.stopPropagation();
    if (this.thing) openDetails(this.thing);
  }
}

/** Returns a function that creates the cells of a list of items. */
export const thingCells = (options?: CellOptions) => () => new ThingCell(options);

export function fillThings(list: List<ThingCell>, entries: readonly Thing[]): void {
  fillList(list, entries, (cell, entry) => void cell.show(entry));
}
