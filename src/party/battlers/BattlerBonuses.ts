/** What is added to the statistics besides the formulas: posts, formation, traits, losses, friends and the course of battle. */
import { GameDataManager } from '../../state/GameDataManager';
import type { Eight, FormationTypeRow } from '../../state/rows';
import { battle } from '../battle';
import { BattlerCodes } from './BattlerCodes';
import { eight } from './BattlerData';
import { BattlerPowers } from './BattlerPowers';
import { bound } from './BattlerTraits';

/** The eight statistics in their order. */
export const STATISTICS = [
  'hp',
  'mp',
  'atk',
  'def',
  'ints',
  'intsdef',
  'burst',
  'fortune',
] as const satisfies (keyof Eight)[];

/** What each level of strengthening or weakening is worth. */
const BUFF_STEP = 0.25;

/** Special rates that must not go to extremes. */
const BOUNDED = [4, 6, 7];

export abstract class BattlerBonuses extends BattlerPowers {
  /** From -2 to 2, by statistic. */
  _buffs = eight();

  abstract get mhp(): number;

  /** Both posts have to be held. */
  getGuanZhiBuff(paramId: number): number {
    const { $guanzhiwen, $guanzhiwu, $playerInfo } = GameDataManager;
    const [civilian, military] = this.isActor()
      ? [$playerInfo?.civilianPostId, $playerInfo?.militaryPostId]
      : [this.getCivilianPostId(), this.getMilitaryPostId()];
    const posts = [$guanzhiwen?.[civilian ?? -1], $guanzhiwu?.[military ?? -1]];
    const name = STATISTICS[paramId];
    return name && posts[0] && posts[1] ? posts[0][name] + posts[1][name] : 0;
  }

  addFormationBuff(buff?: FormationTypeRow['buff'][number] | null): void {
    this.resetFormationBuff();
    if (buff) this._formationBuff = STATISTICS.map((name) => (name === 'hp' || name === 'mp' ? 0 : buff[name] || 0));
  }
  resetFormationBuff(): void {
    this._formationBuff = eight();
  }
  formationBuff(paramId: number): number {
    return Number(this._formationBuff[paramId]);
  }

  paramRate(paramId: number): number {
    return this.traitsSum(BattlerCodes.TRAIT_PARAM, paramId);
  }
  assistAttr(paramId: number): number {
    return this.traitsSum(BattlerCodes.TRAIT_ASSIST_ATTR, paramId);
  }
  paramBuffRate(paramId: number): number {
    return this._buffs[paramId]! * BUFF_STEP;
  }

  /** The first trait of each special effect that a bundle names. */
  paramRateFrom9999(code: number, paramId: number): number {
    return this.distinct(BattlerCodes.TRAIT_BUNDLE)
      .flatMap(({ special_effe = '' }) => special_effe.split('&'))
      .map((piece) => Number.parseInt(piece, 10))
      .filter(Boolean)
      .map((seid) => this.getSpecialEffectBySeid(seid).traits?.[0])
      .reduce((sum, trait) => sum + (trait?.code === code && trait.dataId === paramId ? Number(trait.value) : 0), 0);
  }

  /** Grows with the health that is lost; 0 stands for attack. */
  lossBloodAddAttr(index: number): number {
    const [trait] = this.traitsWithId(BattlerCodes.TRAIT_BLOOD_LOSS, index);
    if (!trait) return 0;
    const { mhp } = this;
    return ((mhp - this._hp) / mhp) * Number(trait.value);
  }

  allMembersTraitAddition(paramId: number): number {
    const traits = this.traitsWithId(BattlerCodes.TRAIT_ALL_ADDITION, paramId);
    return traits.reduce((sum, { value }) => sum + Number(value), 0);
  }
  getMembersAddition(paramId: number): number {
    return this.friendsUnit().getAllMembersAddition(paramId);
  }

  /** For every hero who has fallen. */
  attrRevenge(paramId: number): number {
    const fallen = battle().getDeathNum();
    return fallen && this.traitsSum(BattlerCodes.TRAIT_REVENGE, paramId) * fallen;
  }
  /** For every turn. */
  attrTurnAdd(paramId: number): number {
    const turns = battle().getBattleTurnCount();
    return turns && this.traitsSum(BattlerCodes.TRAIT_TURNSTATEADD, paramId) * turns;
  }

  xparam(xparamId: number): number {
    return this.traitsSum(BattlerCodes.TRAIT_XPARAM, xparamId);
  }
  sparam(sparamId: number): number {
    const sum = this.traitsSum(BattlerCodes.TRAIT_SPARAM, sparamId);
    return BOUNDED.includes(sparamId) ? Math.min(Math.max(sum, bound(118, '-0.75')), bound(119, '1')) : sum;
  }

  /** Chances: to hit, to evade, of critical hits, against them. */
  get hit(): number {
    return this.xparam(0);
  }
  get eva(): number {
    return this.xparam(1);
  }
  get cri(): number {
    return this.xparam(2);
  }
  get cev(): number {
    return this.xparam(3);
  }
  /** Against magic: to evade it, to throw it back; to strike back. */
  get mev(): number {
    return this.xparam(4);
  }
  get mrf(): number {
    return this.xparam(5);
  }
  get cnt(): number {
    return this.xparam(6);
  }
  /** Health, mana and technique that come back each turn. */
  get hrg(): number {
    return this.xparam(7);
  }
  get mrg(): number {
    return this.xparam(8);
  }
  get trg(): number {
    return this.xparam(9);
  }
  /** How readily it is chosen as a target, and how well it guards. */
  get tgr(): number {
    return this.sparam(0);
  }
  get grd(): number {
    return this.sparam(1);
  }
  /** Factors of recovery, medicine and the cost of skills. */
  get rec(): number {
    return this.sparam(2) + 1;
  }
  get pha(): number {
    return this.sparam(3) + 1;
  }
  get mcr(): number {
    return this.sparam(4) + 1;
  }
  get tcr(): number {
    return this.sparam(5);
  }
  /** Damage by weapons, by magic and by the ground; experience. */
  get pdr(): number {
    return this.sparam(6);
  }
  get mdr(): number {
    return this.sparam(7);
  }
  get fdr(): number {
    return this.sparam(8);
  }
  get exr(): number {
    return this.sparam(9);
  }
}
