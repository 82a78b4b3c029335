/** Describes the army in the form that the client expects. */
import type {
  ArmBonus,
  DrillFlag,
  DrillTask,
  HospitalPlace,
  Legion,
  SoldierState,
} from '../../../src/net/routes/drill';
import { FlagType } from '../../../src/state/drill/flagTypes';
import { formulaIds } from '../../../src/state/formulaIds';
import * as drill from '../../../world/tables/features/drill/index';
import { secondsUntil, timeNow } from '../../clock';
import type { Player, Realm } from '../../Realm';
import { formula } from '../tables';
import { armBonuses, openKinds, researchBonus } from './research';
import { army, countSoldiers, type OwnFlag, type OwnLegion, soldierRow, type Troop } from './soldiers/army';

const seconds = (since: number, until: number) => Math.ceil((until - since) / 1000);

export function soldierState(player: Player, kind: number): SoldierState {
  const { typeId, quality } = soldierRow(player, kind);
  const { all, recruits, inLegions, extra, onMissions, hurt, inBeds } = countSoldiers(player, kind);
  const training = army(player).training.find((troop) => troop.kind === kind);
  return {
    soliderID: kind,
    soliderTypeID: typeId,
    quality,
    soliderNum: all,
    trainingNum: recruits,
    isTraning: !!training,
    remindTime: training ? secondsUntil(training.until) : 0,
    amountTime: training ? seconds(training.since, training.until) : 0,
    soliderMax: drill.soldierLimits.kept,
    soliderFightMax: drill.soldierLimits.inLegions,
    soliderFightNum: inLegions,
    soliderFightExtraNum: extra,
    soliderTaskNum: onMissions,
    soliderInHurt: hurt,
    soliderInHospital: inBeds,
  };
}

/** All kinds of soldiers that the player has or may train. */
export function soldierStatesOf(player: Player): SoldierState[] {
  const kinds = new Set([...openKinds(player), ...Object.keys(army(player).soldiers).map(Number)]);
  return [...kinds].sort((a, b) => a - b).map((kind) => soldierState(player, kind));
}

const NOTHING_LEARNED: ArmBonus = { forceup: 0, moraleup: 0, organizingup: 0 };

/** Combat power of soldiers. `learned` holds the bonuses from research, in the order of the arms. */
export function armyPower(realm: Realm, troops: readonly Troop[], learned: readonly ArmBonus[] = []): number {
  return troops.reduce((sum, { kind, count }) => {
    const { typeId, force, morale, organizing, discipline } = realm.tables.$solider[kind]!;
    const { forceup, moraleup, organizingup } = learned[typeId - 1] ?? NOTHING_LEARNED;
    const powerOfOne = formula(realm, formulaIds.soldierPower, {
      force: force + forceup,
      morale: morale + moraleup,
      organizing: organizing + organizingup,
      discipline,
      skillamendment: 0,
    });
    return sum + Math.floor(powerOfOne) * count;
  }, 0);
}

export const legionRecord = (player: Player, { id, name, hero, flag, soldiers, defends }: OwnLegion): Legion => ({
  legionID: id,
  legionName: name,
  actorID: hero,
  flagID: flag || null,
  soliderID: soldiers.map(({ kind }) => kind),
  soliderNumber: soldiers.map(({ count }) => count),
  isDefense: defends,
  strengthNum: armyPower(player.realm, soldiers, armBonuses(player)),
});
export const legionRecords = (player: Player) => army(player).legions.map((legion) => legionRecord(player, legion));

function lifeOf({ fights, until }: OwnFlag): DrillFlag['flagType'] {
  if (fights !== undefined) return FlagType.FOR_FIGHTS;
  return until === undefined ? FlagType.FOR_EVER : FlagType.FOR_TIME;
}

export function flagRecord(player: Player, flag: OwnFlag): DrillFlag {
  const { id, row, quality, fights, until, effects } = flag;
  return {
    selfID: id,
    flagID: row,
    quality,
    flagType: lifeOf(flag),
    ...(fights !== undefined && { remindFightTimes: fights }),
    ...(until !== undefined && { remindTimes: secondsUntil(until) }),
    randomeffect: effects,
    isUsed: army(player).legions.some((legion) => legion.flag === id),
  };
}
export const flagRecords = (player: Player) => army(player).flags.map((flag) => flagRecord(player, flag));

export const missionRecords = (player: Player): DrillTask[] =>
  army(player).missions.map(({ id, task, soldiers, until }) => ({
    taskID: task,
    taskIndex: id,
    soliderID: soldiers.map(({ kind }) => kind),
    soliderNumber: soldiers.map(({ count }) => count),
    remindtime: secondsUntil(until),
    isOver: until <= timeNow(),
  }));

/** All beds, and the wounded who wait for one. */
export function hospital(player: Player): { medicalPositionData: HospitalPlace[]; medicalSoliderData: SoldierState[] } {
  const { beds, hurt } = army(player);
  return {
    medicalPositionData: Array.from({ length: researchBonus(player, 'medicallimit') }, (_, index) => {
      const positionID = index + 1;
      const bed = beds.find(({ place }) => place === positionID);
      return {
        positionID,
        treatNow: !!bed,
        soliderID: bed?.kind ?? 0,
        soliderNum: bed?.count ?? 0,
        RemindTime: bed ? secondsUntil(bed.until) : 0,
        isOver: !!bed && bed.until <= timeNow(),
      };
    }),
    medicalSoliderData: Object.keys(hurt).map((kind) => soldierState(player, Number(kind))),
  };
}
