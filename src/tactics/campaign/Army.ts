/** The player's army: units that join it at a certain level, and units that leave it. */
import { Const } from '../Const';
import { GoodAttr } from '../data/GoodAttr';
import { ruleVariables } from '../data/ruleVariables';
import { SRPGApp } from '../SRPGApp';
import { GearSlot } from '../unit/codes';
import type { HistoryActor } from '../unit/HistoryActor';
import { HistoryGood } from '../unit/HistoryGood';
import type { SRPGHistory } from './SRPGHistory';

const NOWHERE = { x: -1, y: -1 };
/** Level from which units join in the edition `KVQPD_AI` (see `ModConst`). */
const START = 50;

export const Army = {
  /**
   * Lets a unit join at the army's level plus `offset`. If `offset` is at least the maximum level, it lowers the level
   * instead.
   */
  ArmyCome(actorId: number, offset: number, _fromMemory = false): void {
    const maxLevel = this.getMaxLevel();
    const start = this.var2[ruleVariables.hasFixedLevel]
      ? this.var2[ruleVariables.fixedLevel]!
      : this.GetArmyAveLevel();
    const unitLevel = start + (offset >= maxLevel ? maxLevel - offset : offset);
    const level = SRPGApp.modConst.KVQPD_AI ? START + (offset <= START ? offset : START - offset) : unitLevel;
    this.DealActorJoin(actorId, Math.max(1, level));
  },
  DealActorJoin(actorId: number, level: number, _fromMemory = false): void {
    if (isInArmy(this, actorId)) return;
    const unit = this.actors[actorId]!;
    unit.SetActorLv(Math.min(level > 0 ? level : this.GetArmyAveLevel(), this.GetMaxActorLevel()));
    unit.takeJob(SRPGApp.trData.actors[actorId]!.occupation_id);
    unit.occu_limit = unit.GetActorJobGrade();
    unit.relation = Const.ACTOR_RELATION_OWN;
    unit.InitAbility();
    unit.SetDefaultGood(GoodAttr.GOOD_TYPE_ALL);
    unit.clearTempHP_MP(GearSlot.ASSISTING);
    unit.assist_good.init(-1, 1);
    unit.dressForJob(unit.occupation_id);
    this.ArmyComeReturnToLeave(actorId);
  },
  /** Lets a unit return to the army with the values that it had when it left. */
  ArmyComeReturnToLeave(actorId: number): void {
    if (isInArmy(this, actorId)) return;
    this.LoadBattleActorImage(actorId);
    this.ownArmy[this.ownArmyNum] = actorId;
    this.ownArmyNum += 1;
  },
  /** Removes a unit from the army. Its gear is put into the store, unless the unit may keep it. */
  ArmyLeave(actorId: number, leaveGoods = 1): void {
    if (!isInArmy(this, actorId)) return;
    if (leaveGoods) storeGear(this, this.actors[actorId]!);
    this.ownArmy.splice(this.ownArmy.indexOf(actorId), 1);
    this.ownArmy.push(-1);
    this.ownArmyNum -= 1;
  },
  /**
   * Removes all units from the field. Otherwise heroes chosen for a battle that never started would fight in the next
   * one.
   */
  ClearBattleUnits(): void {
    this.battleOwn = [];
    this.battleFriend = [];
    this.battleEnemy = [];
  },
  /** Chooses a hero for the battle. Returns 1 if he had not been chosen before. */
  AddBattleOwn(actorId: number): number {
    if (this.battleOwn.some(({ actor_id }) => actor_id === actorId)) return 0;
    const unit = this.actors[actorId]!;
    // The battle's script assigns the tile later.
    Object.assign(unit, NOWHERE);
    this.battleOwn.push(unit);
    this.LoadBattleActorImage(actorId);
    return 1;
  },
  /**
   * Removes chosen heroes without a tile, since a field may have too few places. Otherwise they would appear on their
   * tiles of an earlier battle.
   */
  LeaveOutUnplaced(): void {
    const hasPlace = (unit: HistoryActor) => unit.x !== NOWHERE.x;
    for (const { actor_name } of this.battleOwn.filter((unit) => !hasPlace(unit)))
      console.warn(`${actor_name} has no place on this field`);
    this.battleOwn = this.battleOwn.filter(hasPlace);
  },
} satisfies ThisType<SRPGHistory>;

const isInArmy = ({ ownArmy, ownArmyNum }: SRPGHistory, actorId: number) =>
  ownArmy.slice(0, ownArmyNum).includes(actorId);

function storeGear(campaign: SRPGHistory, unit: HistoryActor): void {
  const store = (piece: HistoryGood, slot: number, takeOff?: () => void) => {
    if (!piece.isNormalGood()) return;
    takeOff?.();
    const copy = new HistoryGood();
    copy.setGood(piece);
    campaign.goods.push(copy);
    unit.clearTempHP_MP(slot);
    piece.SetGoodID(-1);
  };
  store(unit.assist_good, GearSlot.ASSISTING);
  store(unit.weapon, GearSlot.WEAPON, () => campaign.minusActorWeaponLevelOfSeid(unit));
  store(unit.coat, GearSlot.COAT, () => campaign.minusActorCoatLevelOfSeid(unit));
}
