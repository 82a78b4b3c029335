/**
 * Layout of a ladder fight: both players at the top, a camp on either side, and the lanes on which their legions meet.
 */
import { Clip } from '../../../engine/component/Clip';
import { definePackage } from '../../../engine/component/packages';
import { area, Box, Component, column, darkPanel, label, mix, rich, theme, wings } from '../../../engine/index';
import { CLIP_FRAMES } from '../../../plans/drill/lanes';
import { DRILL_PACKAGE } from '../hub/ManoeuvreUI';
import { Badge } from './Badge';
import { Camps } from './Camps';
import { FightLane } from './FightLane';
import { shareField } from './lanes';

const HEAD = 132;

/** Head, name and rank of a player. */
class Fighter extends Component {
  readonly head: Badge;
  readonly nickname = label({ size: 36, color: 'paper', fit: 250 });
  readonly rank = rich('', { size: 28, color: 'goldLight' });

  constructor(side: 'left' | 'right', color: string) {
    super({ width: 416, height: 96 });
    this.head = new Badge(HEAD, true, color);
    const align = side === 'left' ? 'start' : 'end';
    const padding = side === 'left' ? ([0, 24, 0, 132] as const) : ([0, 132, 0, 24] as const);
    this.compose(
      darkPanel({ width: 416, height: 96, gap: 2, padding: 0, justify: 'center', align: 'stretch' }),
      column({ width: 416, height: 96, gap: 0, padding, justify: 'center', align }, this.nickname, this.rank).at({
        left: 0,
        top: 0,
      }),
      this.head.at({ [side]: -14, centerY: 0 }),
    );
  }

  show(head: string, nickname: string, rank: string): void {
    this.head.show(head);
    this.nickname.text = nickname;
    this.rank.text = rank;
  }
}

/** Colours above and below the field's picture. Very high windows show more than the picture has. */
const { mist, paper, paperLine } = theme.color;
const SKY = mix(paper, mist, 0.35);
const PLAIN = mix(paperLine, paper, 0.12);

function sideBand(color: string): Box {
  const box = new Box().at({ left: 0, right: 0, solid: true });
  box.fill = color;
  return box;
}

export class ManoeuvreBattleUI extends Component {
  readonly player = new Fighter('left', theme.camp.魏);
  readonly enemy = new Fighter('right', theme.color.seal);
  private readonly camps = new Camps();
  private readonly field = area({ width: 1920, height: 1080 });
  lanes: readonly FightLane[] = [];

  constructor() {
    super();
    this.compose(
      sideBand(SKY).at({ top: 0, height: this.height / 2 }),
      sideBand(PLAIN).at({ bottom: 0, height: this.height / 2 }),
      this.camps.at({ centerX: 0, centerY: 0 }),
      this.field.at({ centerX: 0, centerY: 0 }),
      ...wings(),
    );
    this.field.addChildren(this.player.at({ left: 36, top: 24 }), this.enemy.at({ right: 36, top: 24 }));
  }

  /** Lays out the lanes that are in use. */
  divide(count: number): readonly FightLane[] {
    const { lane, topOf, campsAt } = shareField(Math.max(1, count));
    this.camps.at({ centerY: campsAt });
    this.lanes = Array.from({ length: count }, (_, index) => new FightLane(index, lane).at({ x: 0, y: topOf(index) }));
    this.field.addChildren(...this.lanes);
    return this.lanes;
  }
}

const FRAME = 55;
const frames = (name: string) => Array.from({ length: CLIP_FRAMES }, (_, index) => `image/drill/${name}${index}.png`);
const [duel, clash] = [frames('duel'), frames('clash')];

definePackage(DRILL_PACKAGE, {
  ManoeuvreBattleView: ManoeuvreBattleUI,
  attackclip: () => new Clip(duel, FRAME),
  legionclip: () => new Clip(clash, FRAME),
  manoeuvreview_battle_win: 'image/drill/seal_win.png',
  manoeuvreview_battle_fail: 'image/drill/seal_lose.png',
});

/** Pictures that only a fight needs. */
export const FIGHT_PACKAGE = 'ManoeuvreFight';
definePackage(FIGHT_PACKAGE, {}, [...duel, ...clash, 'image/drill/lanes.jpg']);
