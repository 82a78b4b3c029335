/** How many soldiers of a kind are sent somewhere, and how strong they are together. */
import { LanguageManager } from '../../../app/util/LanguageManager';
import { button, Component, closeButton, frame, primaryButton, rich, row, title } from '../../../engine/index';
import { CountSlider } from './CountSlider';
import { SoldierCard } from './SoldierCard';

export class ChangeSoldierUI extends Component {
  readonly heading = title({ size: 56 }).at({ name: 'title' });
  readonly closeBtn = closeButton();
  readonly soldierInfo = new SoldierCard();
  readonly count = new CountSlider();
  readonly soldierFight = rich('', { size: 32 });
  /** Takes back all of them, where they have been chosen before. */
  readonly downBtn = button('', { width: 216, height: 84 });
  readonly cancelBtn = button(LanguageManager.getlocal('common_cancelBtn'), { width: 216, height: 84 });
  readonly confirmBtn = primaryButton(LanguageManager.getlocal('common_confirmBtn'), { width: 216, height: 84 });

  constructor() {
    super();
    this.soldierInfo.soldierCount.visible = false;
    this.soldierInfo.mouseEnabled = false;
    this.downBtn.visible = false;
    this.compose(
      frame(
        this.heading,
        { width: 760, gap: 24, padding: [112, 40, 36, 40] },
        this.soldierInfo,
        this.count,
        this.soldierFight,
        row({ gap: 16 }, this.downBtn, this.cancelBtn, this.confirmBtn),
        this.closeBtn,
      ),
    );
  }
}
