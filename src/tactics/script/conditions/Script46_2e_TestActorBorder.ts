/** Tests whether two units have met: two particular units, or any units of the groups that the ids represent. */
import type { HistoryActor } from '../../unit/HistoryActor';
import { BattleTest } from '../BattleTest';
import { codes } from '../codes';
import { ALL, unitsNamed } from '../groups';
import { idOf } from '../units/who';

function canFight(unit: HistoryActor): boolean {
  return unit.hide !== 1 && unit.GetCurHp() > 0 && unitsNamed(ALL).includes(unit);
}

export class Script46_2e_TestActorBorder extends BattleTest {
  actor_id1 = 0;
  actor_id2 = 0;
  /** If not 0, the units don't have to be within each other's reach. */
  attackAreaCareLess = 0;

  constructor() {
    super(codes.CMD_TEST_ACTOR_BORDER);
  }

  protected isTrue(): boolean {
    const [firstUnits, secondUnits] = [this.actor_id1, this.actor_id2].map((id) =>
      unitsNamed(idOf(id)).filter(canFight),
    );
    return firstUnits!.some((first) => secondUnits!.some((second) => this.testBorder(first, second)));
  }

  private testBorder(first: HistoryActor, second: HistoryActor): boolean {
    const areNeighbours = Math.abs(first.x - second.x) <= 1 && Math.abs(first.y - second.y) <= 1;
    if (first === second || !areNeighbours) return false;
    const reaches = () => first.inAttackArea_PK(second.x, second.y) || second.inAttackArea_PK(first.x, first.y);
    return this.attackAreaCareLess !== 0 || !!reaches();
  }
}
