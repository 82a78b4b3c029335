/** The sheet on which the player signs up for a season: its rules, its price, and a box to confirm the rules. */
import { ItemIcon } from '../../../app/popups/layouts/shared';
import {
  button,
  Component,
  checkBox,
  column,
  dimmed,
  ground,
  Image,
  label,
  list,
  paper,
  primaryButton,
  rich,
  row,
  title,
} from '../../../engine/index';
import { scrollPane } from '../../../engine/theme/lists';
import { GROUND } from '../../../plans/drill/terraces';

/** A part of the price: the thing in the frame of its quality, and how much of it. */
export class CostItem extends Component {
  readonly item = new ItemIcon();
  readonly count = label({ size: 28 }).at({ name: 'title' });

  constructor() {
    super({ width: 124, height: 154 });
    this.compose(this.item.at({ centerX: 0, top: 0 }), this.count.at({ centerX: 0, bottom: 0 }));
  }
}

/** Size of the picture in which two armies face each other. */
const BATTLE = { width: 860, height: 250 };
const RULES = { width: 520, height: 690 };
const INSIDE = { width: RULES.width - 48, height: RULES.height - 40 };

/** The rules of the ladder. Longer ones scroll. */
class Rules extends Component {
  readonly words = rich('', { size: 27, color: 'inkSoft', width: INSIDE.width - 20, leading: 9 }).at({ name: 'title' });

  constructor() {
    super(RULES);
    this.compose(ground('row'), scrollPane(this.words, INSIDE).at({ left: 24, top: 20 }));
  }
}

export class SignUpSheet extends Component {
  readonly enterTitle = title({ size: 56, color: 'seal' });
  readonly duration = rich('', { size: 30 });
  readonly enterExplain = new Rules();
  readonly agreeCheckBtn = checkBox();
  readonly agreeTxt = label({ size: 28 });
  readonly enterCostList = list(CostItem, { columns: 4, gap: 18, fit: true });
  readonly cancelEnterBtn = button('');
  readonly enterBtn = primaryButton('', { width: 260, height: 84 });

  constructor() {
    super(GROUND);
    this.compose(
      new Image('image/drill/ladder.jpg').at({ left: 0, top: 0 }),
      dimmed(0.35),
      paper(
        { padding: [30, 40, 34, 40] },
        row(
          { gap: 30 },
          this.enterExplain,
          column(
            { width: BATTLE.width, height: RULES.height, justify: 'between', gap: 0 },
            this.enterTitle,
            new Image('image/scenes/facing.jpg').at(BATTLE),
            this.duration,
            this.enterCostList,
            row({ gap: 14 }, this.agreeCheckBtn, this.agreeTxt),
            row({ gap: 48 }, this.cancelEnterBtn, this.enterBtn),
          ),
        ),
      ).at({ centerX: 0, centerY: 0 }),
    );
  }
}
