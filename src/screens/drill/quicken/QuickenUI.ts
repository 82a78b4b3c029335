/**
 * The popup in which items shorten research, training or healing. The player picks a kind of item and how
 * many, and reads the time that they save. Its view says what is shortened, keeps `secondsLeft` up to date and
 * sends the `choice`.
 *
 *     ui.begin({ row: 1, secondsLeft: 3700, keys: { left: '...TechTime', saved: '...QuickenTime', after: '...QuickenLater' } });
 */
import { DateUtil } from '../../../app/util/DateUtil';
import { LanguageManager } from '../../../app/util/LanguageManager';
import {
  button,
  Component,
  closeButton,
  column,
  frame,
  ground,
  list,
  primaryButton,
  refillList,
  rim,
  row,
  title,
} from '../../../engine/index';
import { INCENSE } from '../../../plans/drill/night';
import { CountField } from '../../../things/CountField';
import { Fact } from '../../../things/Fact';
import { ThingCell } from '../../../things/ThingCell';
import { ownedOf } from '../../../things/thing';
import { TechquickenCfg } from '../data/tables/DrillTable';
import { BELOW_TITLE } from '../frame/parts';
import { Incense } from './Incense';

const { left: EDGE, top: TITLE } = BELOW_TITLE;
/** Size of the area beside the censer, where the player chooses items. */
const CHOICE = { width: 820, height: INCENSE.height };
/** Seconds that always remain for the server to finish. With no more than these left no item helps. */
export const LEAST_LEFT = 5;

interface Quickening {
  /** Row of the usable items, in the table of items that shorten something. */
  row: number;
  secondsLeft: number;
  /** Keys of the texts for the time that is left, the time saved, and the time left after that. */
  keys: { left: string; saved: string; after: string };
}

interface Item {
  itemId: number;
  /** Seconds that one item saves. */
  saves: number;
}

export interface QuickenChoice {
  itemId: number;
  itemCount: number;
}

export class QuickenUI extends Component {
  readonly heading = title({ size: 56 }).at({ name: 'title' });
  readonly closeBtn = closeButton();
  readonly quickenName = new Fact({ words: 'beside' });
  private readonly incense = new Incense();
  readonly currentTime = new Fact();
  readonly expectQuickenTime = new Fact();
  readonly quickenLater = new Fact();
  readonly list = list(() => new ThingCell({ size: 164, color: 'ink', tap: false }), {
    columns: 3,
    gap: 24,
    scroll: 'hidden',
  });
  readonly count = new CountField('input', 0);
  readonly cancelBtn = button(LanguageManager.getlocal('common_cancelBtn'), { width: 260, height: 84 });
  readonly confirmBtn = primaryButton(LanguageManager.getlocal('common_confirmBtn'), { width: 260, height: 84 });

  private keys!: Quickening['keys'];
  private items: Item[] = [];
  private chosen = 0;
  private seconds = 0;
  /** Seconds that the whole stick stands for. */
  private whole = 1;

  constructor() {
    super();
    this.compose(
      frame(
        this.heading,
        { width: INCENSE.width + CHOICE.width + 2 * EDGE, height: TITLE + INCENSE.height + EDGE, padding: 0 },
        this.incense.at({ left: EDGE, top: TITLE, clip: true }),
        column(
          { ...CHOICE, gap: 24, justify: 'center' },
          this.quickenName,
          this.list,
          this.count,
          row(
            { gap: 44, padding: [10, 30] },
            ground('row'),
            this.currentTime,
            this.expectQuickenTime,
            this.quickenLater,
          ),
          row({ gap: 48 }, this.cancelBtn, this.confirmBtn),
        ).at({ left: EDGE + INCENSE.width, top: TITLE }),
        rim(),
        this.closeBtn,
      ),
    );
    this.list.clickHandler = (index) => this.choose(index);
    this.count.changeHandler = () => this.tell();
  }

  begin({ row: id, secondsLeft, keys }: Quickening): void {
    const { itemid = [], timequicken = [] } = TechquickenCfg.getInstance().getItemCfgById(id)?.itemcost ?? {};
    this.keys = keys;
    this.seconds = secondsLeft;
    this.whole = Math.max(secondsLeft, 1);
    this.items = itemid.map((itemId, index) => ({ itemId, saves: timequicken[index]! }));
    this.choose(0);
  }

  get secondsLeft(): number {
    return this.seconds;
  }
  /** The seconds that are left. The largest number of items stays as it was when their kind was chosen. */
  set secondsLeft(seconds: number) {
    this.seconds = seconds;
    this.tell();
  }

  /** The chosen items; null for none. */
  get choice(): QuickenChoice | null {
    const item = this.items[this.chosen];
    return item && this.count.value > 0 ? { itemId: item.itemId, itemCount: this.count.value } : null;
  }

  private choose(index: number): void {
    this.chosen = index;
    refillList(this.list, this.items, (cell, { itemId }, itemIndex) => {
      const thing = { itemID: itemId, type: 'item' };
      cell.show(thing, { count: String(ownedOf(thing)), selected: itemIndex === index });
    });
    const item = this.items[index];
    const enough = item ? Math.ceil(this.seconds / item.saves) : 0;
    this.count.most = Math.max(0, item ? Math.min(enough, ownedOf({ itemID: item.itemId, type: 'item' })) : 0);
    this.tell();
  }

  private tell(): void {
    const saved = (this.items[this.chosen]?.saves ?? 0) * this.count.value;
    const after = this.seconds - saved;
    const show = (key: string, seconds: number) => LanguageManager.getlocal(key, [DateUtil.getFormatBySecond(seconds)]);
    this.currentTime.text = show(this.keys.left, this.seconds);
    this.expectQuickenTime.text = show(this.keys.saved, saved);
    this.quickenLater.text = show(this.keys.after, after > 0 ? after : LEAST_LEFT);
    this.incense.burn(this.seconds / this.whole, Math.max(after, 0) / this.whole);
  }
}
