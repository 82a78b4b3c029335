/** Strength of a hit, which decides how the target's figure and the field react. */
import type { Game_ActionResult } from '../../party/actions/Game_ActionResult';
import type { Game_Battler } from '../../party/battlers/Game_Battler';
import type { ImpactLook } from '../../plans/battle';

export interface Blow {
  /** Distance by which the target is thrown back. */
  far: number;
  /** Steps for which the field pauses. */
  stop: number;
  look: ImpactLook;
  /** Sound in addition to that of the weapon. */
  sound?: string;
}

const BLOWS = {
  light: { far: 20, stop: 2, look: 'sparks' },
  heavy: { far: 36, stop: 4, look: 'sparks' },
  critical: { far: 52, stop: 8, look: 'ink', sound: 'crash' },
  deadly: { far: 64, stop: 6, look: 'ink', sound: 'fall' },
  last: { far: 90, stop: 20, look: 'ink', sound: 'great_fall' },
} satisfies Record<string, Blow>;
/** Share of the target's maximum health above which a hit counts as heavy. */
const HEAVY = 0.2;

/** Reaction to the result of an action. Null if no health was lost. */
export function blowStrength(target: Game_Battler, { hpAffected, hpDamage, critical }: Game_ActionResult): Blow | null {
  if (!hpAffected || hpDamage <= 0) return null;
  if (target.isDead()) return target.friendsUnit().isAllDead() ? BLOWS.last : BLOWS.deadly;
  if (critical) return BLOWS.critical;
  return hpDamage > target.mhp * HEAVY ? BLOWS.heavy : BLOWS.light;
}
