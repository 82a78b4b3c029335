/**
 * Layout of the popup that asks how many soldiers of a kind are sent. The field shows more figures for a larger number.
 */
import { LanguageManager } from '../../../app/util/LanguageManager';
import { area, button, Component, closeButton, frame, Image, primaryButton, row, title } from '../../../engine/index';
import { shadowAddress } from '../../../plans/drill/troops';
import { Fact } from '../../../things/Fact';
import { CountSlider } from './CountSlider';
import { BELOW_TITLE } from './parts';
import { SoldierCard } from './SoldierCard';
import { SoldierRanks } from './SoldierRanks';

const WIDTH = 860;
/** Size of the field, and the place of its picture. `RANKS` says where the front rank has its feet. */
const FIELD = { width: WIDTH - 16, height: 430, left: -72, top: -160 };
const RANKS = { x: 548, y: 398, size: 1.05 };
/** Men in the fullest ranks. */
const MOST_MEN = 15;

export class ChangeSoldierUI extends Component {
  readonly heading = title({ size: 56 }).at({ name: 'title' });
  readonly closeBtn = closeButton();
  readonly soldierInfo = new SoldierCard();
  readonly count = new CountSlider();
  readonly soldierFight = new Fact({ words: 'beside' });
  private readonly ranks = new SoldierRanks(RANKS.size).place(RANKS.x, RANKS.y);
  /** Shadow that shows on the field while no soldiers are chosen. */
  private readonly shadow = new Image(shadowAddress('soldier'))
    .at({ x: RANKS.x, y: RANKS.y, anchorX: 0.5, anchorY: 1, alpha: 0.4 })
    .scale(RANKS.size * 1.2);
  /** Takes back all soldiers of the kind. It shows only when some were chosen before. */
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
        { width: WIDTH, gap: 24, padding: [BELOW_TITLE.top + FIELD.height + 26, 40, 34, 40] },
        area(
          FIELD,
          new Image('image/drill/review.jpg').at({ x: FIELD.left, y: FIELD.top }),
          this.shadow,
          this.ranks,
          this.soldierInfo.at({ left: 24, top: 24 }),
        ).at({ ...BELOW_TITLE, clip: true }),
        this.count,
        this.soldierFight,
        row({ gap: 16 }, this.downBtn, this.cancelBtn, this.confirmBtn),
        this.closeBtn,
      ),
    );
  }

  /** Draws up the chosen soldiers. `strength` is the text with the strength of all of them. */
  showParty(kind: number, strength: string): void {
    const { value, most } = this.count;
    this.soldierFight.text = strength;
    this.ranks.visible = value > 0;
    this.shadow.visible = !value;
    this.ranks.muster(kind, value, Math.max(1, most / MOST_MEN));
  }
}
