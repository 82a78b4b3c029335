/** Progress of a skill within its stage. Each stage has a colour, and its name stands on the bar. */
import { Component, progress } from '../../engine/index';

const SIZE = { width: 312, height: 44 };
const STAGES = ['', '第一重', '第二重', '第三重', '第四重', '第五重', '第六重'];
/** Fills of the theme's bars: green, blue, gold, red. */
const COLORS = [2, 1, 3, 0];

export class LevelBar extends Component {
  private readonly bar = progress('green', SIZE);
  readonly type = this.controller('type', STAGES.length, (stage) => {
    this.bar.fill.state = COLORS[Math.max(0, stage - 1) % COLORS.length]!;
    this.bar.title.text = STAGES[stage]!;
  });

  constructor() {
    super(SIZE);
    this.compose(this.bar.at({ left: 0, top: 0 }));
  }

  set value(share: number) {
    this.bar.value = share;
  }
}
