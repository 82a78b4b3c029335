/** Tests the number of units on the field or in an area. */
import { SRPGApp } from '../../SRPGApp';
import { BattleTest } from '../BattleTest';
import { codes } from '../codes';
import { holds } from '../holds';

/** Sides that are counted together, by `relation`. */
const COUNTED: readonly (readonly ('Own' | 'Friend' | 'Enemy' | 'Assist')[])[] = [
  ['Own'],
  ['Friend'],
  ['Enemy'],
  ['Assist'],
  ['Own', 'Friend'],
  ['Enemy', 'Assist'],
  ['Own', 'Friend', 'Enemy', 'Assist'],
];

export class Script65_41_TestActorNum extends BattleTest {
  relation = 0;
  num = 0;
  compare_type = 0;
  region = 0;
  x1 = 0;
  y1 = 0;
  x2 = 0;
  y2 = 0;

  constructor() {
    super(codes.CMD_TEST_ACTOR_NUM);
  }

  protected isTrue(): boolean {
    const { history } = SRPGApp;
    const area = [this.region, this.x1, this.y1, this.x2, this.y2] as const;
    const counts = COUNTED[this.relation] ?? [];
    const count = counts.reduce((sum, side) => sum + history[`getBattle${side}NumRect`](...area), 0);
    return holds(count, this.compare_type, this.num);
  }
}
