/** Asks whether the player wants to pay. */
import { showScreen } from '../../app/screens/openScreens';
import { button, dimmed, Layout, label, note, primaryButton, row, slip } from '../../engine/index';
import { sound } from '../../engine/sound';
import { GameDataManager } from '../../state/GameDataManager';

export class ConfirmPanel extends Layout {
  readonly Text_SellPrice = label({ size: 36, width: 640, align: 'center' });
  readonly Text_SellPrice_1 = note({ size: 28, width: 640, align: 'center' });
  readonly Button_notSell = button('取 消');
  readonly Button_Sell: ReturnType<typeof primaryButton>;

  constructor(yes = '确 认') {
    super();
    this.Button_Sell = primaryButton(yes);
    this.compose(
      dimmed(),
      slip(
        { width: 760, gap: 30, padding: [64, 50, 48, 50] },
        this.Text_SellPrice,
        this.Text_SellPrice_1,
        row({ gap: 60 }, this.Button_notSell, this.Button_Sell),
      ),
    );
    this.Button_notSell.onClick(this, this.dismiss);
  }

  ask(question: string, confirmed: () => void, more = ''): void {
    this.Text_SellPrice.text = question;
    this.Text_SellPrice_1.text = more;
    this.Text_SellPrice_1.visible = !!more;
    this.Button_Sell.onClick(null, confirmed);
    showScreen(this, () => this.dismiss());
  }
  dismiss(): void {
    if (!this.parent) return;
    sound.playSound(GameDataManager.$SND_FILE_CANCEL);
    this.removeSelf();
  }
}
