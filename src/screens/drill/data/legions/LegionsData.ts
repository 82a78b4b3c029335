/** The player's legions, and who and what can still join one. */
import { roundHalfUp } from '../../../../engine/base/num';
import type { Legion } from '../../../../net/routes/drill';
import type { Game_Actor } from '../../../../party/heroes/Game_Actor';
import { services } from '../../../../services';
import { ObjectManager } from '../../../../state/ObjectManager';
import { PROTAGONIST } from '../CampsData';
import type { ManoeuvreDataBranchManage } from '../ManoeuvreDataBranchManage';
import { merge, refill } from '../refill';
import { bonusOfFlag, type CustomLegionSoliderData, soldierEntry } from './CustomLegionSoliderData';
import type { FlagItemData } from './FlagItemData';
import { LegionItemData } from './LegionItemData';

type Id = number | string;

/** Ids come as numbers or as their texts. */
const names = (ids: readonly Id[] | null | undefined, id: Id) => (ids ?? []).some((other) => other == id);

export const LegionsData = {
  formatLegionData(legions: readonly Legion[] | null): void {
    refill(this.legionData, legions, (legion) => new LegionItemData(legion));
  },
  changeFormatLegionData(changes: readonly Partial<Legion>[] | null): void {
    merge(this.legionData, changes, 'legionID');
  },

  getLegionData(): LegionItemData[] {
    return this.legionData;
  },
  getLegionDataById(id: Id): LegionItemData | undefined {
    return this.legionData.find(({ legionID }) => legionID == id);
  },
  /** Legions outside the ladder's defence, or those in it. */
  getChallengeLegionData(isDefense = false): LegionItemData[] {
    return this.legionData.filter((legion) => legion.isDefense == isDefense);
  },
  /** The same without those who have nobody left to fight. */
  getDefenseLegionData(isDefense = false): LegionItemData[] {
    return this.getChallengeLegionData(isDefense).filter(({ strengthNum }) => strengthNum > 0);
  },
  /** In the order in which they stand. */
  getDefenseLegionDataByRankMeSort(): LegionItemData[] {
    const defending = this.getChallengeLegionData(true);
    return (this.rankMeData?.defenseLegion ?? []).flatMap((place) =>
      defending.filter(({ legionID }) => place && 'legionID' in place && place.legionID == legionID),
    );
  },

  getLegionActorIdArr(): number[] {
    return this.legionData.map(({ actorID }) => actorID);
  },
  /**
   * Heroes who may lead a legion: the edited one keeps its own. Their strength is worked out anew: what they know of it may
   * be older than their gear, or than the friends beside whom they fight.
   */
  getLegionActorData(actorIds?: readonly Id[] | null, legionData?: Legion | null): Game_Actor[] {
    const leading = this.getLegionActorIdArr().filter((id) => id != legionData?.actorID);
    const heroes = ObjectManager.getGame_Party()
      .allMembers()
      .filter((hero) => {
        const id = hero.actorId();
        return id !== PROTAGONIST && !names(leading, id) && !names(actorIds, id);
      });
    for (const hero of heroes) hero.getActorCE(true);
    return heroes.sort(
      (a, b) => b.getActorCE() - a.getActorCE() || b.getQuality() - a.getQuality() || b.actorId() - a.actorId(),
    );
  },
  /** Flags that no other legion carries. */
  getLegionFlagData(flagIds?: readonly Id[] | null, legionData?: Legion | null): FlagItemData[] {
    return this.getFlagData().filter(
      ({ selfID, isUsed }) => (!isUsed || selfID == legionData?.flagID) && !names(flagIds, selfID),
    );
  },

  /**
   * Kinds of soldiers that can still join a legion, and how many of each. `legionData` is the legion as it is being
   * edited, `leginOldData` as the server has it, `flagSelfId` the flag chosen for it now.
   */
  getLegionSoldierData(
    selectSoldierData: readonly Pick<CustomLegionSoliderData, 'id' | 'count'>[],
    legionData?: Legion | null,
    flagSelfId?: Id | null,
    leginOldData?: Legion | null,
  ): CustomLegionSoliderData[] {
    return services.ManoeuvreDataManage.getInstance()
      .getSoldierData()
      .flatMap(({ soldierTrainItemData: row, soldierCfg }) => {
        const { soliderID, soliderTypeID: arm } = row;
        const bonus = bonusOfFlag(flagSelfId, arm);
        // Of the extra soldiers so many are this legion's own.
        const oldExtra = Math.min(ownSoldiers(leginOldData, soliderID), bonusOfFlag(leginOldData?.flagID, arm));
        const atHand = row.soliderNum - row.soliderTaskNum - row.soliderInHurt - row.soliderInHospital;
        const most = Math.min(row.soliderFightMax + row.soliderFightExtraNum + bonus - oldExtra, atHand);
        const chosen = selectSoldierData.filter(({ id }) => id == soldierCfg.id);
        const free =
          most -
          row.soliderFightNum -
          row.soliderFightExtraNum +
          ownSoldiers(legionData, soliderID) -
          chosen.reduce((sum, { count }) => sum + count, 0);
        return roundHalfUp(free) > 0 ? [soldierEntry(soldierCfg, row.quality, free, flagSelfId, bonus)] : [];
      })
      .sort((a, b) => b.quality - a.quality || b.id - a.id);
  },
} satisfies ThisType<ManoeuvreDataBranchManage>;

/** All soldiers of the edited legion are free for it again: those whom only its old flag allowed are beyond the limit now. */
function ownSoldiers(legion: Legion | null | undefined, soldierId: number): number {
  const place = legion?.soliderID.findIndex((id) => id == soldierId) ?? -1;
  return legion?.soliderNumber[place] ?? 0;
}
