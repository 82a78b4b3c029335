/** Tests a value of a unit, or whether any unit of a group has such a value. */
import { SRPGApp } from '../../../SRPGApp';
import type { HistoryActor } from '../../../unit/HistoryActor';
import { BattleTest } from '../../BattleTest';
import { codes } from '../../codes';
import { ACTING, ALL, CAMP, unitsNamed } from '../../groups';
import { holds } from '../../holds';
import { idOf } from '../who';
import { ATTRIBUTES, FACE, HEALTH, MANA } from './attributes';

const BELOW = 1;
/** Groups that include the player's side. */
const WITH_PLAYER: readonly number[] = [ALL, CAMP];

export class Script54_36_TestActorState extends BattleTest {
  actor_id = 0;
  which_state = 0;
  num = 0;
  relation = 0;

  constructor() {
    super(codes.CMD_TEST_ACTOR_STATE);
  }

  /**
   * The test succeeds for an unknown id or value and for an empty side, so that the script continues. If the player's
   * own side is empty, his friends and the enemies aren't checked.
   */
  protected isTrue(): boolean {
    const id = idOf(this.actor_id);
    if (this.which_state < 0 || this.which_state > FACE) return true;
    if (WITH_PLAYER.includes(id) && !SRPGApp.history.battleOwn.length) return true;
    const units = unitsNamed(id);
    return units.length ? units.some((unit) => this.isTrueOf(unit)) : id !== ACTING;
  }
  private isTrueOf(unit: HistoryActor): boolean {
    const { which_state: state, relation, num } = this;
    const value = state === FACE ? unit.face_id : unit[ATTRIBUTES[state]![0]]();
    // A defeated unit doesn't count as a unit with little health.
    if (relation === BELOW && (state === HEALTH || state === MANA) && value <= 0) return false;
    return holds(value, relation, num);
  }
}
