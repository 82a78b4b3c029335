/** Describes a battle for which the server is asked to name the enemies. */
import { whenNoScreen } from '../app/screens/openScreens';
import { services } from '../services';
import { BattleType } from '../state/battleTypes';
import { ObjectManager } from '../state/ObjectManager';

export interface BattlePlan {
  /** One of `BattleType`. */
  type: number;
  /** Hero ids by cell, and the type of the formation. */
  formation: number[][];
  formationType?: number;
  /** Map of the battle. By default the map on which the player is. */
  mapId?: number;
  /** Troop named by the story. */
  troopId?: number;
  farmType?: number | null;
  /** Event that has started the battle. */
  eventId?: number;
  /** Id of the other player, in a fight between players. */
  enemyUid?: number | null;
  /** For the arena: the opponent's rank, and how the challenge is paid for. */
  rank?: number | null;
  payment?: number | null;
  /** For a tree in the wild: the ids of its activity and of the tree. */
  activityId?: number;
  treeId?: number;
  /** True while the hero looks for enemies automatically. */
  isAutomatic?: boolean;
}

export const inFormation = (formation: readonly (readonly number[])[]): number[] => formation.flat().filter(Boolean);

type Answered = NonNullable<Parameters<typeof services.HttpManager.getEnemyTroopID>[15]>;

/**
 * Asks the server for the enemies. If the player has opened a page meanwhile, the reply is handled when he closes it.
 */
export function askForEnemies(plan: BattlePlan, callback: Answered): void {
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
    // The whole party fights against enemies met on the way, so no heroes are sent.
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
    (reply) => whenNoScreen(() => callback(reply)),
  );
}
