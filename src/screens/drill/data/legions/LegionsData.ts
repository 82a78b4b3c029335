/** The player's legions, and the heroes, flags and soldiers that can still join one. */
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

/** Tells whether a list holds an id. Ids come as numbers or as their texts. */
const containsId = (ids: readonly Id[] | null | undefined, id: Id) => (ids ?? []).some((other) => other == id);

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
  /** Legions outside the ladder's defence; with `isDefense`, the legions in it. */
  getChallengeLegionData(isDefense = false): LegionItemData[] {
    return this.legionData.filter((legion) => legion.isDefense == isDefense);
  },
  /** Like `getChallengeLegionData`, without legions that have nobody left to fight. */
  getDefenseLegionData(isDefense = false): LegionItemData[] {
    return this.getChallengeLegionData(isDefense).filter(({ strengthNum }) => strengthNum > 0);
  },
  /** The ladder's defence, in the order in which its legions stand. */
  getDefenseLegionDataByRankMeSort(): LegionItemData[] {
    const defending = this.getChallengeLegionData(true);
    return (this.rankMeData?.defenseLegion ?? []).flatMap((entry) =>
      defending.filter(({ legionID }) => entry && 'legionID' in entry && entry.legionID == legionID),
    );
  },

  getLegionActorIdArr(): number[] {
    return this.legionData.map(({ actorID }) => actorID);
  },
  /**
   * Heroes who may lead a legion, among them the one who leads the edited legion now. Their strength is worked out
   * anew: the stored value may be older than their gear, or than the friends beside whom they fight.
   */
  getLegionActorData(actorIds?: readonly Id[] | null, legionData?: Legion | null): Game_Actor[] {
    const leading = this.getLegionActorIdArr().filter((id) => id != legionData?.actorID);
    const heroes = ObjectManager.$gameParty.allMembers().filter((hero) => {
      const id = hero.actorId();
      return id !== PROTAGONIST && !containsId(leading, id) && !containsId(actorIds, id);
    });
    for (const hero of heroes) hero.getActorCE(true);
    return heroes.sort(
      (a, b) => b.getActorCE() - a.getActorCE() || b.getQuality() - a.getQuality() || b.actorId() - a.actorId(),
    );
  },
  /** Flags that no other legion carries. */
  getLegionFlagData(flagIds?: readonly Id[] | null, legionData?: Legion | null): FlagItemData[] {
    return this.getFlagData().filter(
      ({ selfID, isUsed }) => (!isUsed || selfID == legionData?.flagID) && !containsId(flagIds, selfID),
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
        // Extra soldiers whom the legion has by its stored flag. The chosen flag's bonus takes their place.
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

/** Number of soldiers of a kind in a legion; 0 without a legion. */
function ownSoldiers(legion: Legion | null | undefined, soldierId: number): number {
  const index = legion?.soliderID.findIndex((id) => id == soldierId) ?? -1;
  return legion?.soliderNumber[index] ?? 0;
}
