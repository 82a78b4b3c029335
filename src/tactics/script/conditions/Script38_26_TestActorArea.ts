/**
 * Tests whether a unit is inside an area: a particular unit, any unit, any unit of a side, or the player's acting unit.
 */
import { isEnemy, isOwn } from '../../camps';
import { SRPGApp } from '../../SRPGApp';
import type { HistoryActor } from '../../unit/HistoryActor';
import { BattleTest } from '../BattleTest';
import { codes } from '../codes';
import { ACTING, ALL, CAMP, ENEMIES, isInCamp } from '../groups';
import { EVERYBODY, idOf, unitsIn } from '../units/who';

const GROUPS: Readonly<Record<number, (unit: HistoryActor) => boolean>> = {
  [ALL]: () => true,
  [CAMP]: isInCamp,
  [ENEMIES]: isEnemy,
  [ACTING]: (unit) => unit === SRPGApp.history.cur_actor && isOwn(unit),
};

export class Script38_26_TestActorArea extends BattleTest {
  actor_id = 0;
  x1 = 0;
  y1 = 0;
  x2 = 0;
  y2 = 0;

  constructor() {
    super(codes.CMD_TEST_ACTOR_AREA);
  }

  protected isTrue(): boolean {
    const id = idOf(this.actor_id);
    const area = { left_top_x: this.x1, left_top_y: this.y1, right_bottom_x: this.x2, right_bottom_y: this.y2 };
    return unitsIn(area, EVERYBODY).some((unit) => (GROUPS[id] ? GROUPS[id](unit) : unit.actor_id === id));
  }
}
