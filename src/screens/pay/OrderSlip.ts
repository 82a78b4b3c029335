/** Asks once more before a purchase in a browser, and tells the terms of the game server. */
import { answerButtons } from '../../app/popups/layouts/shared';
import { showScreen } from '../../app/screens/openScreens';
import { playChoice, playClose } from '../../app/sound/playChoice';
import { button, dimmed, Layout, note, primaryButton, slip, title } from '../../engine/index';
import type { PayItem } from '../../state/rows';
import { ingots, Receipt } from './Receipt';

export class OrderSlip extends Layout {
  private readonly receipt = new Receipt();
  readonly Button_cancel = button('取 消');
  readonly Button_buy = primaryButton('购 买');

  constructor({ message, price }: PayItem, terms: string, confirmed: () => void) {
    super();
    this.receipt.write(message, `${price}元`);
    this.compose(
      dimmed(),
      slip(
        { gap: 26, padding: [40, 60, 48, 60] },
        ingots(),
        title('订 单', { color: 'seal' }),
        this.receipt.node,
        note(terms),
        answerButtons(this.Button_buy, this.Button_cancel),
      ),
    );
    this.Button_cancel.onClick(this, this.refuse);
    this.Button_buy.onClick(this, () => {
      playChoice();
      this.destroy();
      confirmed();
    });
  }

  show(): void {
    showScreen(this, () => this.refuse());
  }

  private refuse(): void {
    playClose();
    this.destroy();
  }
}
