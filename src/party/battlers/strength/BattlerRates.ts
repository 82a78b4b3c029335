/** Chances and factors that come from traits alone, under the short names by which formulas read them. */
import { formulaIds } from '../../../state/formulaIds';
import type { Game_Battler } from '../Game_Battler';
import { BattlerCodes } from './BattlerCodes';
import { bound } from './BattlerTraits';

/** Special rates that are kept within bounds. */
const BOUNDED = [4, 6, 7];

export const BattlerRates = {
  xparam(xparamId: number): number {
    return this.traitsSum(BattlerCodes.TRAIT_XPARAM, xparamId);
  },
  sparam(sparamId: number): number {
    const sum = this.traitsSum(BattlerCodes.TRAIT_SPARAM, sparamId);
    return BOUNDED.includes(sparamId)
      ? Math.min(Math.max(sum, bound(formulaIds.leastSpecialRate, '-0.75')), bound(formulaIds.mostSpecialRate, '1'))
      : sum;
  },

  /** Chances: to hit, to evade, of critical hits, against them. */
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
  /** Chances to evade magic, to throw it back, and to strike back. */
  get mev(): number {
    return this.xparam(4);
  },
  get mrf(): number {
    return this.xparam(5);
  },
  get cnt(): number {
    return this.xparam(6);
  },
  /** Health, mana and technique that come back each turn. */
  get hrg(): number {
    return this.xparam(7);
  },
  get mrg(): number {
    return this.xparam(8);
  },
  get trg(): number {
    return this.xparam(9);
  },
  /** Rates: how readily it is chosen as a target, and how well it guards. */
  get tgr(): number {
    return this.sparam(0);
  },
  get grd(): number {
    return this.sparam(1);
  },
  /** Factors of recovery, medicine and the cost of skills. */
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
  /** Damage by weapons, by magic and by the ground; experience. */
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
