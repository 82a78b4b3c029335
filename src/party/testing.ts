/**
 * Heroes and enemies of the sample world for tests of the rules, without a stage. The map is simulated, and tests can
 * set the formation.
 */
import { vi } from 'vitest';
import '../battle/BattleManager';
import { FormationsData } from '../battle/formation/FormationsData';
import '../net/analytics/TADataManager';
import '../net/host/WebviewBind';
import { services } from '../services';
import { DataController } from '../state/DataController';
import { GameDataManager } from '../state/GameDataManager';
import { ObjectManager } from '../state/ObjectManager';
import { Game_Variables } from '../state/play/Game_Variables';
import type { EquipInstance, EventCommand, HeroRecord } from '../state/rows';
import { freshTables } from '../state/testing';
import './enemies/Game_Troop';
import './heroes/Game_Actors';
import './player/Game_Party';

/** Runs no commands, but stores those that it was given. */
class Interpreter {
  _list: readonly EventCommand[] | null = null;
  setup = (list: readonly EventCommand[]): void => {
    this._list = list;
  };
  isRunning = () => this._list !== null;
  clear = (): void => {
    this._list = null;
  };
  setupReservedCommonEvent = () => false;
  update = this.clear;
}

const MAP = 1;

const map = {
  mapId: () => MAP,
  requestRefresh: vi.fn(),
  getIsTempFormation: () => false,
  endTempFormation: () => {},
  isEventRunning: () => false,
  getLeaderLevel: () => ObjectManager.$gameActors.getLeaderLevel(),
  encounterList: () => [],
  isDamageFloor: () => false,
};
const player = { x: 0, y: 0, refresh: vi.fn(), isNormal: () => true, isInAirship: () => false };

/** The player's only formation; its third type opens both ends of the rows and the middle. */
export const formation = { formationID: 0, formationType: 1, formationName: '', formation: [[0]] };

const nobody = () => [
  [0, 0, 0],
  [0, 0, 0],
  [0, 0, 0],
];

/** Starts a new game with fresh tables, some of which can be replaced. */
export function newGame(tables: Record<string, unknown> = {}, mode: 'map' | 'tactics' = 'map'): void {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  Object.assign(GameDataManager, freshTables(mode), tables);
  Object.assign(GameDataManager, { $playerInfo: { uid: 7, gold: 0, food: 0, soulitems: [], equipfragmentitems: [] } });
  Object.assign(services, { Game_Interpreter: Interpreter });
  Object.assign(FormationsData, { allFormations: [formation], isTmpFormation: false });
  Object.assign(formation, { formationType: 1, formation: nobody() });
  GameDataManager.isDatabaseLoaded();
  DataController.postProcessDatabase();
  GameDataManager.gameVariables = new Game_Variables();
  Object.assign(ObjectManager, { $gameMap: map, $gamePlayer: player });
  ObjectManager.$gameActors = new services.Game_Actors();
  ObjectManager.$gameParty = new services.Game_Party();
  ObjectManager.$gameTroop = new services.Game_Troop();
}

/** The server's record of a hero, with changes by the test. */
export function heroRecord(actorID: number, changes: Partial<HeroRecord> = {}): HeroRecord {
  return {
    actorID,
    classID: GameDataManager.getActorsData(actorID)!.classId,
    lv: 10,
    exp: 0,
    hp: 100,
    mp: 50,
    qualityLV: 1,
    gradeLV: 0,
    plusAttribute: [0, 0, 0, 0, 0, 0, 0, 0],
    equips: [],
    isFarmer: 0,
    resetClassTimes: 0,
    escrowSkillId: 0,
    actorSkin: [],
    dressedSkin: 0,
    dressedSkinType: 1,
    ...changes,
  };
}

/** An ordinary piece of equipment, as stored on the server. */
export const equipRecord = (selfID: number, changes: Partial<EquipInstance> = {}): EquipInstance => ({
  selfID,
  itemID: 1,
  type: 'weapon',
  lv: 1,
  baseAttribute: [],
  specialEffectID: 0,
  fixEffect: [],
  randomEffects: [],
  ...changes,
});

/** Creates the player's heroes and puts them into the formation. */
export function ownHeroes(...ids: number[]) {
  const records = ids.map((id) => heroRecord(id));
  ObjectManager.$gameActors.addActors(records);
  ObjectManager.$gameParty.restoreActorsFormServer(records);
  formation.formation = [[...ids.slice(0, 3)], [...ids.slice(3, 6)], []];
  ObjectManager.$gameParty.setBattleMembers();
  return ids.map((id) => ObjectManager.$gameActors.actor(id));
}
