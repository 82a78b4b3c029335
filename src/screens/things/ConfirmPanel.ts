/**
 * Asks whether the player wants to pay.
 *
 *     this.question.ask('是否购买', () => this.buy(offer), '', { thing, price });
 */
import { answers } from '../../app/popups/layouts/shared';
import { showScreen } from '../../app/screens/openScreens';
import { button, dimmed, Layout, label, note, primaryButton, slip } from '../../engine/index';
import { sound } from '../../engine/sound';
import { GameDataManager } from '../../state/GameDataManager';
import { PriceLine } from './PriceLine';
import { ThingCell } from './ThingCell';
import type { Thing } from './thing';

/** What changes hands, shown between the question and its buttons. */
interface Deal {
  thing?: Thing;
  price?: Thing;
}

export class ConfirmPanel extends Layout {
  readonly Text_SellPrice = label({ size: 36, width: 640, align: 'center' });
  readonly Text_SellPrice_1 = note({ size: 28, width: 640, align: 'center' });
  readonly Button_notSell = button('取 消');
  readonly Button_Sell: ReturnType<typeof primaryButton>;
  private readonly thing = new ThingCell({ color: 'ink', tap: false });
  private readonly price = new PriceLine({ size: 36 });

  constructor(yes = '确 认') {
    super();
    this.Button_Sell = primaryButton(yes);
    this.compose(
      dimmed(),
      slip(
        { width: 760, gap: 26, padding: [56, 50, 48, 50] },
        this.Text_SellPrice,
        this.thing,
        this.price,
        this.Text_SellPrice_1,
        answers(this.Button_Sell, this.Button_notSell),
      ),
    );
    this.Button_notSell.onClick(this, this.dismiss);
  }

  /** `more` stands in small print. */
  ask(question: string, confirmed: () => void, more = '', { thing, price }: Deal = {}): void {
    this.Text_SellPrice.text = question;
    this.thing.visible = !!thing;
    if (thing) this.thing.show(thing);
    this.price.visible = !!price;
    if (price) this.price.show(price);
    this.Text_SellPrice_1.text = more;
    this.Text_SellPrice_1.visible = !!more;
    this.Button_Sell.onClick(null, confirmed);
    showScreen(this, () => this.dismiss());
  }
  get isAsking(): boolean {
    return !!this.parent;
  }
  dismiss(): void {
    if (!this.parent) return;
    sound.playSound(GameDataManager.$SND_FILE_CANCEL);
    this.removeSelf();
  }
}
