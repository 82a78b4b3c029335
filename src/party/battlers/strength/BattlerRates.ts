/** Chances and factors that only depend on traits, with the short names that formulas use. */
import { BattlerCodes } from '../../../state/battlerCodes';
import { formulaIds } from '../../../state/formulaIds';
import type { Game_Battler } from '../Game_Battler';
import { plainBound } from './BattlerTraits';

/** Ids of special rates with a minimum and a maximum. */
const BOUNDED = [4, 6, 7];

export const BattlerRates = {
  xparam(xparamId: number): number {
    return this.traitsSum(BattlerCodes.TRAIT_XPARAM, xparamId);
  },
  sparam(sparamId: number): number {
    const sum = this.traitsSum(BattlerCodes.TRAIT_SPARAM, sparamId);
    return BOUNDED.includes(sparamId)
      ? Math.min(
          Math.max(sum, plainBound(formulaIds.leastSpecialRate, '-0.75')),
          plainBound(formulaIds.mostSpecialRate, '1'),
        )
      : sum;
  },

  /** Chances: to hit, to evade, of a critical hit, to prevent one. */
  get hit(): number {
    return this.xparam(0);
  },
  get eva(): number {
    return this.xparam(1);
  },
  get cri(): number {
    return this.xparam(2);
  },
  get cev(): number {
    return this.xparam(3);
  },
  /** Chances: to evade magic, to reflect it, to counterattack. */
  get mev(): number {
    return this.xparam(4);
  },
  get mrf(): number {
    return this.xparam(5);
  },
  get cnt(): number {
    return this.xparam(6);
  },
  /** Health, mana and technique points gained per turn. */
  get hrg(): number {
    return this.xparam(7);
  },
  get mrg(): number {
    return this.xparam(8);
  },
  get trg(): number {
    return this.xparam(9);
  },
  /** Rates: how likely the battler is chosen as a target, and strength of its guard. */
  get tgr(): number {
    return this.sparam(0);
  },
  get grd(): number {
    return this.sparam(1);
  },
  /** Factors for recovery, medicine, the cost of skills, and technique points. */
  get rec(): number {
    return this.sparam(2) + 1;
  },
  get pha(): number {
    return this.sparam(3) + 1;
  },
  get mcr(): number {
    return this.sparam(4) + 1;
  },
  get tcr(): number {
    return this.sparam(5);
  },
  /** Rates: damage by physical attacks, by magic, by the ground; experience. */
  get pdr(): number {
    return this.sparam(6);
  },
  get mdr(): number {
    return this.sparam(7);
  },
  get fdr(): number {
    return this.sparam(8);
  },
  get exr(): number {
    return this.sparam(9);
  },
} satisfies ThisType<Game_Battler>;
