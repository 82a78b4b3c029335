/** The sheet on which one signs up for a season: its rules, what it costs, and the box that says one has read them. */
import { ItemIcon } from '../../../app/popups/layouts/shared';
import {
  button,
  Component,
  checkBox,
  dimmed,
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

const RULES = 336;

/** The rules; longer ones scroll. */
class Rules extends Component {
  readonly words = rich('', { size: 26, color: 'inkSoft', width: 860, leading: 6 }).at({ name: 'title' });

  constructor() {
    super({ width: 892, height: RULES });
    this.compose(scrollPane(this.words, { width: 892, height: RULES }).at({ left: 0, top: 0 }));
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
        { width: 1000, height: 856, gap: 14, padding: [28, 48, 28, 48] },
        this.enterTitle,
        this.duration,
        this.enterExplain,
        row({ gap: 14 }, this.agreeCheckBtn, this.agreeTxt),
        this.enterCostList,
        row({ gap: 48 }, this.cancelEnterBtn, this.enterBtn),
      ).at({ centerX: 0, centerY: 0 }),
    );
  }
}
