/** A line for one effect: its name at the left, the amount at the right, a thin rule below. */
import { type Color, Component, divider, label, rich } from '../../engine/index';
import { onLacquer } from '../../things/Fact';

const HEIGHT = 64;

export class EffectLine extends Component {
  private readonly words: ReturnType<typeof label>;
  private readonly amount: ReturnType<typeof rich>;

  constructor(
    width: number,
    name = '',
    size = 32,
    private readonly color: Color = 'ink',
  ) {
    super({ width, height: HEIGHT });
    this.name = name;
    this.words = label({ size, color });
    this.amount = rich('', { size: color === 'ink' ? size : size + 10, color });
    this.compose(
      this.words.at({ left: 0, centerY: 0 }),
      this.amount.at({ right: 0, centerY: 0 }),
      divider().at({ left: 0, right: 0, bottom: 0 }),
    );
  }

  /** Shows a text like "物攻: 12", whose amount may hold markup. Without a text the line is hidden. */
  show(text: string | undefined): void {
    this.visible = !!text;
    const [name = '', amount = ''] = (text ?? '').split(': ');
    this.words.text = name;
    this.amount.text = this.color === 'ink' ? amount : onLacquer(amount);
  }
}
