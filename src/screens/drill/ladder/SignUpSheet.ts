/** The sheet on which the player signs up for a season: its rules, its price, and a box to confirm the rules. */
import { ItemIcon } from '../../../app/popups/layouts/shared';
import { scrollPane } from '../../../engine/controls/lists';
import {
  area,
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
  theme,
  title,
} from '../../../engine/index';
import { Flow } from '../../../engine/layout/flow';
import { LADDER_GROUND } from '../../../plans/drill/terraces';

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
const BATTLE = { width: 800, height: 233 };
const RULES = { width: 590, height: 690 };
const INSIDE = { width: RULES.width - 44, height: RULES.height - 32 };
const SEAL = 44;

/** Shows a text like "规则<br/>1、每周一季。<br/>2、平局时防守方获胜。": its heading, and each rule beside its number on a seal. */
class RuleList extends Flow {
  private whole = '';

  constructor() {
    super('column', { gap: 14, align: 'start', width: INSIDE.width }, []);
  }

  get text(): string {
    return this.whole;
  }
  set text(text: string) {
    this.whole = text;
    this.destroyChildren();
    for (const line of text.split('<br/>')) {
      const [, number, rule] = /^(\d+)、(.*)/.exec(line) ?? [];
      this.addChild(number ? numbered(number, rule!) : title(line, { size: 44, color: 'seal' }));
    }
  }
}

function numbered(number: string, rule: string): Flow {
  const seal = area(
    { width: SEAL, height: SEAL },
    label(number, { size: 28, color: 'paper' }).at({ centerX: 0, centerY: 0 }),
  );
  seal.graphics.drawRoundRect(0, 0, SEAL, SEAL, 8, theme.color.seal);
  return row({ gap: 16 }, seal, rich(rule, { size: 30, width: INSIDE.width - SEAL - 24, leading: 4 }));
}

/** The rules of the ladder. Longer ones scroll. */
class Rules extends Component {
  readonly words = new RuleList().at({ name: 'title' });

  constructor() {
    super(RULES);
    this.compose(ground('row'), scrollPane(this.words, INSIDE).at({ left: 22, top: 16 }));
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
    super(LADDER_GROUND);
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
            row({ gap: 26 }, label('报名所需', { size: 30 }), this.enterCostList),
            row({ gap: 14 }, this.agreeCheckBtn, this.agreeTxt),
            row({ gap: 48 }, this.cancelEnterBtn, this.enterBtn),
          ),
        ),
      ).at({ centerX: 0, centerY: 0 }),
    );
  }
}
