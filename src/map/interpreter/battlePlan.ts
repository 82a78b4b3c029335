/** What a battle is to be, as the server is asked for its enemies. */
import { whenNoScreen } from '../../app/screens/openScreens';
import { services } from '../../services';
import { BattleType } from '../../state/battleTypes';
import { ObjectManager } from '../../state/ObjectManager';

export interface BattlePlan {
  /** One of BattleType. */
  type: number;
  /** Hero ids by cell, and the kind of formation in which they stand. */
  formation: number[][];
  formationType?: number;
  /** The map on which one stands, unless another is named. */
  mapId?: number;
  /** For troops that the story names. */
  troopId?: number;
  farmType?: number | null;
  /** The event for which it is fought. */
  eventId?: number;
  /** Another player. */
  enemyUid?: number | null;
  /** The arena: the opponent's place, and how the attempt is paid. */
  rank?: number | null;
  payment?: number | null;
  /** A tree in the wild. */
  activityId?: number;
  treeId?: number;
  /** The heroes look for enemies by themselves. */
  isAutomatic?: boolean;
}

export const inFormation = (formation: readonly (readonly number[])[]): number[] => formation.flat().filter(Boolean);

type Answered = NonNullable<Parameters<typeof services.HttpManager.getEnemyTroopID>[15]>;

/** A lost reply may come when the player has opened a page meanwhile: the enemies wait until he has closed it. */
export function askForEnemies(plan: BattlePlan, answered: Answered): void {
  const {
    type,
    formation,
    formationType = 0,
    mapId = ObjectManager.$gameMap.mapId(),
    troopId = 0,
    farmType = 0,
  } = plan;
  const { eventId = 0, enemyUid = null, rank = 0, payment = 0, activityId = null, treeId = null } = plan;
  services.HttpManager.getEnemyTroopID(
    mapId,
    type,
    // The whole party fights whoever it meets on the way.
    type === BattleType.ENCOUNTER ? [] : inFormation(formation),
    troopId,
    services.BattleManager.getTempLevel(),
    farmType,
    eventId,
    formationType,
    formation,
    plan.isAutomatic ?? false,
    enemyUid,
    rank,
    payment,
    activityId,
    treeId,
    (reply) => whenNoScreen(() => answered(reply)),
  );
}
