/**
 * Enemies who attack the player on his way. A counter goes down with his steps, and at 0 the server is asked for
 * enemies.
 */
import { toast } from '../../../app/popups/toast';
import { SceneManager } from '../../../app/scene/SceneManager';
import { randomBelow } from '../../../engine/base/random';
import { services } from '../../../services';
import { BattleType } from '../../../state/battleTypes';
import { GameDataManager } from '../../../state/GameDataManager';
import { ObjectManager } from '../../../state/ObjectManager';
import type { MapRecord } from '../../../state/rows';
import { askForEnemies } from '../../battlePlan';
import { holdEvent } from '../../holdEvent';
import { isOccupied } from '../../isOccupied';
import { AStarPathFinding } from '../../ways/AStarPathFinding';
import type { Game_Player } from './Game_Player';

type Encounter = MapRecord['encounterList'][number];

/** Stamina that an automatic battle costs. */
const STAMINA = 3;
/** An empty list of commands. It keeps the map's interpreter busy until the server has answered. */
const NOTHING = [{ code: 0, indent: 0, parameters: [] }];

export const PlayerEncounters = {
  makeEncounterCount(): void {
    const rate = ObjectManager.$gameParty.partyEncounterTrait();
    const mean = ObjectManager.$gameMap.encounterStep();
    const steps = rate ? Math.ceil(mean * rate) : mean;
    this._encounterCount = randomBelow(steps) + randomBelow(steps) + 1;
  },

  meetsEncounterConditions({ regionSet }: Encounter): boolean {
    return regionSet.length === 0 || regionSet.includes(this.regionId());
  },

  makeEncounterTroopId(): number {
    const candidates = ObjectManager.$gameMap.encounterList().filter((entry) => this.meetsEncounterConditions(entry));
    const total = candidates.reduce((sum, { weight }) => sum + weight, 0);
    if (total <= 0) return 0;
    let chance = randomBelow(total);
    return candidates.find(({ weight }) => {
      chance -= weight;
      return chance < 0;
    })!.troopId;
  },

  canEncounter(): boolean {
    return (
      !ObjectManager.$gameParty.hasEncounterNone() &&
      GameDataManager.gameSystem.isEncounterEnabled() &&
      !this.isInAirship() &&
      !this.isMoveRouteForcing()
    );
  },

  encounterProgressValue(): number {
    const half = ObjectManager.$gameParty.hasEncounterHalf() ? 0.5 : 1;
    return (this.isOnBush() ? 2 : 1) * half * (this.isInShip() ? 0.5 : 1);
  },

  /** Counts a step towards the next attack. On a trip that finds its own way, nobody attacks. */
  updateEncounterCount(): void {
    if (this.canEncounter() && !AStarPathFinding.getInstance().hasPath()) {
      this._encounterCount -= this.encounterProgressValue();
    }
  },

  /** Starts a battle if one is due, and tells the callback whether it did. The server chooses the enemies. */
  executeEncounter(callback: (hasMet: boolean) => void): void {
    const map = ObjectManager.$gameMap;
    const search = services.DetectController?.getInstance();
    if (search && search.getPowerData() < STAMINA) endSearch('体力不足');
    // No battle begins while a page is open.
    const busy = isOccupied() || (services.BattleManager.isAutomaticWalk() && map.isMapTaskExecute());
    if (busy || map.isEventRunning() || this._encounterCount > 0) {
      callback(false);
      return;
    }
    this.makeEncounterCount();
    if (this.makeEncounterTroopId()) startEncounter(callback);
  },
} satisfies ThisType<Game_Player>;

function endSearch(reason: unknown): void {
  if (!services.BattleManager.isAutomaticWalk()) return;
  services.BattleManager.setAutomaticWalk(false);
  services.DetectController?.getInstance().hide();
  toast(reason);
}

function startEncounter(callback: (hasMet: boolean) => void): void {
  const battles = services.BattleManager;
  const map = ObjectManager.$gameMap;
  battles.setIsInBattle(true);
  map.getInterpreter().setup(NOTHING);
  const letGo = holdEvent();
  const plan = {
    type: BattleType.ENCOUNTER,
    formation: battles.heroFormation(),
    formationType: services.FormationsData?.getCurrentFormation().formationType,
    isAutomatic: battles.isAutomaticWalk(),
    rank: null,
    payment: null,
  };
  askForEnemies(plan, (reply) => {
    // If the scene has changed before the reply came, there is no battle.
    const caught = reply.state === 0 && !SceneManager.isSceneChanging();
    const troop = caught && GameDataManager.$dataTroops[reply.data.enemyTroopID];
    if (reply.state !== 0) endSearch(reply.data);
    if (troop) {
      battles.setBattleType(BattleType.ENCOUNTER);
      battles.setTempLevel(reply.data.enemyLevel ?? 0);
      ObjectManager.$gameParty.calcPartyCE();
      battles.setup(troop.id, true, true);
      battles.onEncounter();
    } else battles.setIsInBattle(false);
    callback(!!troop);
    services.TADataManager.trackDealFight(BattleType.ENCOUNTER, 0, reply);
    letGo();
  });
}
