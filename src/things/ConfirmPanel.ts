/**
 * Asks whether the player wants to pay.
 *
 *     this.question.ask('是否花费30元宝重置', () => this.reset(), '已投入的材料全部退还');
 */
import { answerButtons } from '../app/popups/layouts/shared';
import { showScreen } from '../app/screens/openScreens';
import { playClose } from '../app/sound/playChoice';
import { button, type DisplayNode, dimmed, Layout, label, note, primaryButton, slip } from '../engine/index';

/** The default arrangement: all parts on a sheet of paper above the page, one below the other. */
const onSlip = (panel: ConfirmPanel): DisplayNode[] => [
  dimmed(),
  slip({ width: 760, gap: 26, padding: [56, 50, 48, 50] }, panel.Text_SellPrice, panel.Text_SellPrice_1, panel.answers),
];

export class ConfirmPanel extends Layout {
  readonly Text_SellPrice = label({ size: 36, width: 640, align: 'center' });
  readonly Text_SellPrice_1 = note({ size: 28, width: 640, align: 'center' });
  readonly Button_notSell = button('取 消');
  readonly Button_Sell: ReturnType<typeof primaryButton>;
  readonly answers: DisplayNode;

  constructor(yes = '确 认', arrange = onSlip) {
    super();
    this.Button_Sell = primaryButton(yes);
    this.answers = answerButtons(this.Button_Sell, this.Button_notSell);
    this.compose(...arrange(this));
    this.Button_notSell.onClick(this, this.dismiss);
  }

  /** Shows the question, with `more` in small print below it. */
  ask(question: string, onConfirm: () => void, more = ''): void {
    this.Text_SellPrice.text = question;
    this.Text_SellPrice_1.text = more;
    this.Text_SellPrice_1.visible = !!more;
    this.Button_Sell.onClick(null, onConfirm);
    showScreen(this, () => this.dismiss());
  }
  dismiss(): void {
    if (!this.parent) return;
    playClose();
    this.removeSelf();
  }
}
