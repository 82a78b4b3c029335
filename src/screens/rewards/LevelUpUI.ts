/** Layout of the message about a hero's new level: his card, and his old values beside the new ones. */
import { closeHint } from '../../app/popups/layouts/shared';
import { column, dimmed, Image, Layout, label, paper, row, title } from '../../engine/index';
import { growFromLight, Rays } from '../../things/Rays';
import { HeroCard } from '../hero/cards/HeroCard';
import { PAGE } from '../hero/page/UI_Hero_infoUI';
import { type Gained, RisePanel } from '../hero/rise/RisePanel';

const CARD = 470;
const RIBBON = { width: 640, height: 118 };

export class LevelUpUI extends Layout {
  readonly card = new HeroCard(CARD);
  readonly Text_arms = label({ size: 34, color: 'paper', outline: 4 });
  readonly Panel_1 = dimmed(0.7);

  constructor(gained: Gained) {
    super();
    const ribbon = new Image('image/heroes/ribbon.png').at({ ...RIBBON, centerX: 0, top: 44 });
    ribbon.addChild(title('武 将 升 级', { size: 74, outline: 7 }).at({ centerX: 0, centerY: -4 }));
    const sheet = paper({ width: PAGE.width + 64, height: this.card.height, padding: [0, 32] }, new RisePanel(gained));
    this.card.addChild(this.Text_arms.at({ right: 30, top: 30 }));
    this.compose(
      this.Panel_1,
      new Rays().at({ centerX: -480, centerY: 0 }),
      column({ gap: 44 }, row({ gap: 44 }, this.card, sheet), closeHint()).at({ centerX: 0, centerY: 64 }),
      ribbon,
    );
  }

  present(): void {
    growFromLight(this.card);
  }
}
