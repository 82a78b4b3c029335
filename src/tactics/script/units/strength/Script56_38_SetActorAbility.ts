/** Sets, raises or lowers a value of a unit. This has no further effects. */
import { Const } from '../../../Const';
import { SRPGApp } from '../../../SRPGApp';
import type { HistoryActor } from '../../../unit/HistoryActor';
import { codes } from '../../codes';
import { Script } from '../../Script';
import { ATTRIBUTES, FACE, HEALTH, MANA } from './attributes';

const [SET, ADD, SUBTRACT] = [0, 1, 2];
/** Abilities that contain the maximum of health and of mana. */
const MOST: Readonly<Record<number, number>> = {
  [HEALTH]: Const.ACTOR_ABILITY_HPUP,
  [MANA]: Const.ACTOR_ABILITY_MPUP,
};

export class Script56_38_SetActorAbility extends Script {
  actor_id = 0;
  set_area = 0;
  set_type = 0;
  set_num = 0;

  constructor() {
    super(codes.CMD_SET_ACTOR_ABILITY);
  }

  override HandleScript(): number {
    const unit = SRPGApp.history.actors[this.actor_id];
    if (unit && this.set_type === SET) this.set(unit);
    else if (unit && this.set_type === ADD) this.change(unit, this.set_num);
    else if (unit && this.set_type === SUBTRACT) this.change(unit, -this.set_num);
    return 0;
  }

  private set(unit: HistoryActor): void {
    const setter = ATTRIBUTES[this.set_area]?.[1];
    if (setter) unit[setter](this.set_num);
    else if (this.set_area === FACE) unit.face_id = this.set_num;
  }
  private change(unit: HistoryActor, amount: number): void {
    if (this.set_area === FACE) unit.face_id += amount;
    const attribute = ATTRIBUTES[this.set_area];
    if (!attribute) return;
    const [getter, setter] = attribute;
    const maximumAbility = MOST[this.set_area];
    if (maximumAbility === undefined) return unit[setter](-1, amount);
    const changed = unit[getter]() + amount;
    unit[setter](Math.max(0, amount > 0 ? Math.min(changed, unit.getTotalHpOrMp(maximumAbility)) : changed));
  }
}
