/** Tests whether a particular unit, or any unit of a side, stands on a tile. */
import { isEnemy, isOwn } from '../../camps';
import { SRPGApp } from '../../SRPGApp';
import type { HistoryActor } from '../../unit/HistoryActor';
import { BattleTest } from '../BattleTest';
import { codes } from '../codes';
import { ACTING, CAMP, ENEMIES, isInCamp } from '../groups';
import { idOf } from '../units/who';

const SIDES: Readonly<Record<number, (unit: HistoryActor) => boolean>> = {
  [CAMP]: isInCamp,
  [ENEMIES]: isEnemy,
  [ACTING]: isOwn,
};

export class Script37_25_TestActorPos extends BattleTest {
  actor_id = 0;
  x = 0;
  y = 0;

  constructor() {
    super(codes.CMD_TEST_ACTOR_POS);
  }

  protected isTrue(): boolean {
    const id = idOf(this.actor_id);
    const unit = SRPGApp.history.FindActorPosition(this.x, this.y);
    return !!unit && (unit.actor_id === id || !!SIDES[id]?.(unit));
  }
}
