/** A text, an arrow and a gain. Without a gain only the text shows. */
import { UP_ARROW } from '../../app/popups/layouts/AttributePair';
import { type Color, Component, Image, label, row } from '../../engine/index';

interface GainLook {
  width: number;
  size?: number;
  /** Size of the gain's letters. */
  large?: number;
  colors?: readonly [words: Color, gain: Color];
  names?: readonly [words: string, arrow: string, gain: string];
  centred?: boolean;
}

export class GainText extends Component {
  private readonly words;
  private readonly up = new Image(UP_ARROW);
  private readonly gain;

  constructor({ width, size = 32, large = size, colors = ['ink', 'jade'], names, centred = false }: GainLook) {
    super({ width, height: large * 1.3 });
    this.words = label({ size, color: colors[0] });
    this.gain = label({ size: large, color: colors[1] });
    [this.words, this.up, this.gain].forEach((node, index) => {
      node.name = names?.[index] ?? '';
    });
    this.up.setSize(large * 0.8, large * 0.8);
    const line = row({ gap: 8 }, this.words, this.up, this.gain);
    this.compose(line.at(centred ? { centerX: 0, centerY: 0 } : { left: 0, centerY: 0 }));
  }

  show(text = '', gain: string | null = null): void {
    this.words.text = text;
    this.up.visible = gain !== null;
    this.gain.text = gain ?? '';
  }
}
