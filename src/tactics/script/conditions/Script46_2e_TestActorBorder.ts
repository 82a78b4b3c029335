/** Tests whether two units have met: two certain ones, or any of the groups that their ids stand for. */
import type { HistoryActor } from '../../unit/HistoryActor';
import { codes } from '../codes';
import { idOf } from '../units/who';
import { BattleTest } from './BattleTest';
import { ALL, unitsNamed } from './groups';

function canFight(unit: HistoryActor): boolean {
  return unit.hide !== 1 && unit.GetCurHp() > 0 && unitsNamed(ALL).includes(unit);
}

export class Script46_2e_TestActorBorder extends BattleTest {
  actor_id1 = 0;
  actor_id2 = 0;
  /** Other than 0: the units may also be out of each other's reach. */
  attackAreaCareLess = 0;

  constructor() {
    super(codes.CMD_TEST_ACTOR_BORDER);
  }

  protected isTrue(): boolean {
    const [ones, others] = [this.actor_id1, this.actor_id2].map((id) => unitsNamed(idOf(id)).filter(canFight));
    return ones!.some((one) => others!.some((other) => this.testBorder(one, other)));
  }

  private testBorder(one: HistoryActor, other: HistoryActor): boolean {
    const areNeighbours = Math.abs(one.x - other.x) <= 1 && Math.abs(one.y - other.y) <= 1;
    if (one === other || !areNeighbours) return false;
    const reaches = () => one.inAttackArea_PK(other.x, other.y) || other.inAttackArea_PK(one.x, one.y);
    return this.attackAreaCareLess !== 0 || !!reaches();
  }
}
