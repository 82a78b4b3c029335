/** Returns a unit to the field that has left it. */
import { Const } from '../../../Const';
import { SRPGApp } from '../../../SRPGApp';
import { DIRECTION_NORTH } from '../../../unit/codes';
import type { HistoryActor } from '../../../unit/HistoryActor';
import { codes } from '../../codes';
import { Script } from '../../Script';
import { hasLeft, namedUnit } from '../who';

export class Script85_55_BattleActorRelive extends Script {
  which_index = 0;
  out_index = 0;
  direction: number = DIRECTION_NORTH;

  constructor(
    public actor_id = 0,
    public x = 0,
    public y = 0,
    public actor_level = 0,
  ) {
    super(codes.CMD_BATTLE_ACTOR_RELIVE);
  }

  override HandleScript(): number {
    const unit = namedUnit(this);
    if (unit && hasLeft(unit)) this.revive(unit);
    return 0;
  }

  private revive(unit: HistoryActor): void {
    const { history, modConst } = SRPGApp;
    history.CenterActor(unit);
    const tile = { x: this.x, y: this.y };
    history.FindNearestBlackPos(unit, tile);
    Object.assign(unit, tile, { style: Const.ACTOR_STATE_NORMAL, direction: this.direction });
    if (modConst.BRAVOK_AI && this.actor_level > 0) {
      unit.SetActorLv(this.actor_level);
      unit.InitAbility();
    }
    unit.InitAbilityForRevive();
    // If the unit had acted before it died, it can't act again in this round.
    const { action_finished } = unit;
    unit.recoverState();
    unit.action_finished = action_finished;
    history.CheckPosActor(unit);
  }
}
