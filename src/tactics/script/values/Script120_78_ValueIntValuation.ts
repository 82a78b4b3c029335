/** Copies a value of a unit to a variable, or a variable to a value of the unit. */
import { ruleVariables } from '../../data/ruleVariables';
import { SRPGApp } from '../../SRPGApp';
import { Way } from '../../unit/ways';
import { codes } from '../codes';
import { Script } from '../Script';
import { changeSide, FRIEND, OWN } from '../units/sides';
import { storyIdOf } from '../units/who';
import { setVariable, variable } from '../variables';
import { UNIT_VALUES } from './unitValues';

const READ = 0;
/** Number of the position in the player's side, which can't be written. */
const PLACE = 28;
/** Number of the direction. Values greater than the four directions change the unit's side. */
const FACING = 32;
const JOIN_OWN = 7;
const JOIN_FRIENDS = 8;

function placeOrId(id: number): number | undefined {
  const { battleOwn } = SRPGApp.history;
  if (variable(ruleVariables.readsIdsByPlace) === 1) return battleOwn[id]?.actor_id;
  const index = battleOwn.findIndex(({ actor_id }) => actor_id === id);
  return index < 0 ? undefined : index;
}

/** Moves a unit between the player's side and the friends. As a friend it still belongs to the player's side. */
function changeCamp(id: number, camp: number): void {
  const { battleOwn, battleFriend } = SRPGApp.history;
  const unit = (camp === JOIN_OWN ? battleFriend : battleOwn).find(({ actor_id }) => actor_id === id);
  if (!unit) return;
  if (camp === JOIN_OWN) return changeSide(unit, FRIEND, OWN);
  const { real_relation } = unit;
  changeSide(unit, OWN, FRIEND);
  Object.assign(unit, { real_relation, ai_type: Way.HOLDS });
}

export class Script120_78_ValueIntValuation extends Script {
  num = 0;
  operation_type = 0;
  actor_id = 0;
  attr_id = 0;

  constructor() {
    super(codes.CMD_VALUE_INT_VALUATION);
  }

  override HandleScript(): number {
    const id = storyIdOf(this.actor_id);
    if (this.operation_type === READ) this.read(id);
    else this.write(id, variable(this.num));
    return 0;
  }

  private read(id: number): void {
    const unit = SRPGApp.history.actors[id];
    const value = this.attr_id === PLACE ? placeOrId(id) : unit && UNIT_VALUES[this.attr_id]?.read(unit);
    if (value !== undefined) setVariable(this.num, value);
  }
  private write(id: number, value: number): void {
    const unit = SRPGApp.history.actors[id];
    if (this.attr_id === FACING && (value === JOIN_OWN || value === JOIN_FRIENDS)) changeCamp(id, value);
    else if (unit) UNIT_VALUES[this.attr_id]?.write(unit, value);
  }
}
