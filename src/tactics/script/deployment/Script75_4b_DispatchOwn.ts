/** Places a unit of the player's side on its tile. */
import type { ByteReader } from '../../../engine/base/ByteReader';
import { Const } from '../../Const';
import { ruleVariables } from '../../data/ruleVariables';
import { SRPGApp } from '../../SRPGApp';
import { DIRECTION_SOUTH } from '../../unit/codes';
import { Way } from '../../unit/ways';
import { codes } from '../codes';
import { Script } from '../Script';

export class Script75_4b_DispatchOwn extends Script {
  /** Index of the unit in its side. */
  out_index = 0;
  x = 0;
  y = 0;
  direction: number = DIRECTION_SOUTH;
  hide = 0;

  constructor() {
    super(codes.CMD_DISPATCH_OWN);
  }

  override initPara(buffer: ByteReader, position: number): number {
    const end = super.initPara(buffer, position);
    if (this.direction === -1) this.direction = DIRECTION_SOUTH;
    return end;
  }

  override HandleScript(): number {
    const { history } = SRPGApp;
    const { var2 } = history;
    if (var2[ruleVariables.placesInGroups] === 1 && var2[ruleVariables.group]! > 0)
      this.out_index += var2[ruleVariables.group]! * Const.MAX_FORCE_LIMIT;
    const unit = history.battleOwn[this.out_index];
    if (!unit) return 0;
    const { x, y, direction, hide } = this;
    Object.assign(unit, { x, y, direction, hide, is_leave: 0, style: Const.ACTOR_STATE_NORMAL });
    unit.InitAbility();
    unit.UpdataGoodEffect();
    // The unit may have fought for another side in an earlier battle.
    const relation = Const.ACTOR_RELATION_OWN;
    Object.assign(unit, { action_finished: 0, relation, real_relation: relation, ai_type: Way.ATTACKS });
    history.LoadBattleActorImage(unit.actor_id);
    unit.UpdateSkills();
    return 0;
  }
  override HandleRScript(_scene: unknown): number {
    return 0;
  }
}
