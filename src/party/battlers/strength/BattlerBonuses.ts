/**
 * Bonuses to attributes in addition to the formulas: from posts, traits, losses, friends and the course of the battle.
 */
import { BattlerCodes } from '../../../state/battlerCodes';
import { GameDataManager } from '../../../state/GameDataManager';
import { STATISTICS } from '../../../state/statistics';
import { battle } from '../../battle';
import type { Game_Battler } from '../Game_Battler';
import { plainValue } from './BattlerTraits';

export const BattlerBonuses = {
  /** Bonus from the player's posts. It requires both a civil and a military one. */
  getGuanZhiBuff(paramId: number): number {
    const { $guanzhiwen, $guanzhiwu, $playerInfo } = GameDataManager;
    const [civilian, military] = this.isActor()
      ? [$playerInfo?.civilianPostId, $playerInfo?.militaryPostId]
      : [this.getCivilianPostId(), this.getMilitaryPostId()];
    const posts = [$guanzhiwen?.[civilian ?? -1], $guanzhiwu?.[military ?? -1]];
    const name = STATISTICS[paramId];
    return name && posts[0] && posts[1] ? posts[0][name] + posts[1][name] : 0;
  },

  paramRate(paramId: number): number {
    return this.traitsSum(BattlerCodes.TRAIT_PARAM, paramId);
  },
  assistAttr(paramId: number): number {
    return this.traitsSum(BattlerCodes.TRAIT_ASSIST_ATTR, paramId);
  },

  /** Bonus from bundles. Only the first trait of each special effect in them counts. */
  paramRateFrom9999(code: number, paramId: number): number {
    return this.distinct(BattlerCodes.TRAIT_BUNDLE)
      .flatMap(({ special_effe = '' }) => special_effe.split('&'))
      .map((piece) => Number.parseInt(piece, 10))
      .filter(Boolean)
      .map((seid) => this.getSpecialEffectBySeid(seid).traits?.[0])
      .reduce((sum, trait) => sum + (trait?.code === code && trait.dataId === paramId ? plainValue(trait) : 0), 0);
  },

  /** Bonus that grows with lost health. Index 0 is attack. */
  lossBloodAddAttr(index: number): number {
    const [trait] = this.traitsWithId(BattlerCodes.TRAIT_BLOOD_LOSS, index);
    if (!trait) return 0;
    const { mhp } = this;
    // Health can exceed a maximum that was just reduced.
    return (Math.max(mhp - this._hp, 0) / mhp) * plainValue(trait);
  },

  allMembersTraitAddition(paramId: number): number {
    const traits = this.traitsWithId(BattlerCodes.TRAIT_ALL_ADDITION, paramId);
    return traits.reduce((sum, trait) => sum + plainValue(trait), 0);
  },
  getMembersAddition(paramId: number): number {
    return this.friendsUnit().getAllMembersAddition(paramId);
  },

  /** Bonus for each fallen hero. */
  attrRevenge(paramId: number): number {
    const fallen = battle().getDeathNum();
    return fallen && this.traitsSum(BattlerCodes.TRAIT_REVENGE, paramId) * fallen;
  },
  /** Bonus for each turn. */
  attrTurnAdd(paramId: number): number {
    const turns = battle().getBattleTurnCount();
    return turns && this.traitsSum(BattlerCodes.TRAIT_TURNSTATEADD, paramId) * turns;
  },
} satisfies ThisType<Game_Battler>;
