/** Names a change of a unit's state above its head. The word rises and fades. */
import { DisplayNode } from '../../engine/display/DisplayNode';
import { label } from '../../engine/theme/texts';
import { ease, tween } from '../../engine/time/tween';
import { Const } from '../Const';
import { StateChange } from '../unit/codes';
import type { HistoryActor } from '../unit/HistoryActor';

const TILE = Const.SCENE_TILE_WIDTH;
const SIZE = 40;
const RISES = 70;
const MS = 1300;

const GOOD: Readonly<Partial<Record<StateChange, string>>> = {
  [StateChange.STATE_POWER_UP]: '攻击↑',
  [StateChange.STATE_DEFENCE_UP]: '防御↑',
  [StateChange.STATE_EXPLOSION_UP]: '爆发↑',
  [StateChange.STATE_FORTUNE_UP]: '士气↑',
  [StateChange.STATE_INTELLEGENCE_UP]: '精神↑',
  [StateChange.STATE_SPEED_UP]: '移动↑',
};
/** Words for bad changes. A miss has a picture of its own. */
const BAD: Readonly<Partial<Record<StateChange, string>>> = {
  [StateChange.STATE_POWER_DOWN]: '攻击↓',
  [StateChange.STATE_DEFENCE_DOWN]: '防御↓',
  [StateChange.STATE_EXPLOSION_DOWN]: '爆发↓',
  [StateChange.STATE_FORTUNE_DOWN]: '士气↓',
  [StateChange.STATE_INTELLEGENCE_DOWN]: '精神↓',
  [StateChange.STATE_SPEED_DOWN]: '移动↓',
  [StateChange.STATE_POISONED]: '中毒',
  [StateChange.STATE_PUZZLED]: '混乱',
  [StateChange.STATE_PALSIED]: '麻痹',
  [StateChange.STATE_STUNNED]: '禁咒',
  [StateChange.STATE_OBFUSCATIONED]: '昏迷',
  [StateChange.STATE_BLINDNESS]: '失明',
};

/** Words that are on screen. Several above one unit stand one above the other. */
const living = new Set<BuffEffect>();

export class BuffEffect extends DisplayNode {
  constructor(
    change: StateChange,
    private readonly unit: HistoryActor,
  ) {
    super();
    const color = change in GOOD ? 'jadeLight' : 'sealLight';
    const words = label(GOOD[change] ?? BAD[change] ?? '', { size: SIZE, color, outline: 6 });
    words.at({ anchorX: 0.5, anchorY: 1 });
    this.addChild(words);
    const earlier = [...living].filter((other) => other.unit === unit).length;
    living.add(this);
    this.place(unit.xx() + TILE / 2, unit.yy() - earlier * SIZE);
    tween(words, { y: -RISES, alpha: 0 }, MS, ease.quadIn, { onDone: () => this.destroy() });
  }

  override onDestroy(): void {
    living.delete(this);
  }
}
