/** The plan of a battle, with which the server is asked for the enemies. */
import { whenNoScreen } from '../../app/screens/openScreens';
import { services } from '../../services';
import { BattleType } from '../../state/battleTypes';
import { ObjectManager } from '../../state/ObjectManager';

export interface BattlePlan {
  /** One of `BattleType`. */
  type: number;
  /** Hero ids by cell, and the kind of formation in which they stand. */
  formation: number[][];
  formationType?: number;
  /** Map of the battle; without it, the map on which the player stands. */
  mapId?: number;
  /** Troop that the story names. */
  troopId?: number;
  farmType?: number | null;
  /** Event for which the battle is fought. */
  eventId?: number;
  /** Id of the other player, in a fight against one. */
  enemyUid?: number | null;
  /** For the arena: the opponent's rank, and how the challenge is paid for. */
  rank?: number | null;
  payment?: number | null;
  /** For a tree in the wild: its activity and its number. */
  activityId?: number;
  treeId?: number;
  /** True while the heroes look for enemies by themselves. */
  isAutomatic?: boolean;
}

export const inFormation = (formation: readonly (readonly number[])[]): number[] => formation.flat().filter(Boolean);

type Answered = NonNullable<Parameters<typeof services.HttpManager.getEnemyTroopID>[15]>;

/**
 * Asks the server for the enemies. If the player has opened a page before the answer comes, it waits for him to close
 * it.
 */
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
    // Against enemies met on the way the whole party fights, so no heroes are named.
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
