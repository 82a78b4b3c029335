/** Copies the abilities, level and experience of one unit to another. */
import { SRPGApp } from '../../../SRPGApp';
import { codes } from '../../codes';
import { Script } from '../../Script';
import { ATTRIBUTES, HEALTH, MANA } from './attributes';

export class Script108_6c_ActorAbilityCopy extends Script {
  /** The unit to copy from, and the unit that changes. */
  actor_id1 = 0;
  actor_id2 = 0;

  constructor() {
    super(codes.CMD_ACTOR_ABILITY_COPY);
  }

  override HandleScript(): number {
    const { [this.actor_id1]: from, [this.actor_id2]: to } = SRPGApp.history.actors;
    if (!from || !to) return 0;
    ATTRIBUTES.forEach(([getter, setter], index) => {
      if (index !== HEALTH && index !== MANA) to[setter](from[getter]());
    });
    to.exp = from.exp;
    return 0;
  }
}
