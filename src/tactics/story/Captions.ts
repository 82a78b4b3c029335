/** The text at the bottom of the map of the country. It appears letter by letter. */
import { GameSprite } from '../../app/scene/GameSprite';
import { note } from '../../engine/controls/texts';
import { stageSize } from '../../engine/display/stageSize';
import { theme } from '../../engine/theme/theme';

const LINES = 4;
const SHADE = 460;
const LEFT = 170;
const BOTTOM = 70;
const { ink } = theme.color;

export class Captions extends GameSprite {
  private readonly words = note({ color: 'paper', size: 44, leading: 18, outline: 4 });

  constructor() {
    super();
    const { width, height } = stageSize;
    this.graphics.drawGradient(0, height - SHADE, width, SHADE, [`${ink}00`, `${ink}b0`, `${ink}f0`]);
    this.addChild(this.words.at({ left: LEFT, bottom: BOTTOM }));
    this.visible = false;
  }

  /** Shows the lines. Only this number of letters is visible in the last line. */
  show(lines: readonly string[], letters: number): void {
    const completeLines = lines.slice(0, -1).filter(Boolean);
    const last = lines.at(-1)?.slice(0, letters) ?? '';
    this.words.text = [...completeLines, last].slice(-LINES).join('\n');
    this.visible = this.words.text !== '';
  }
}
