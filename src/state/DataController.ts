/**
 * Sets up a new game, collects the contents of a save, and provides the live objects. Every change of a switch or
 * variable goes through this class, which tells the map to refresh.
 */
import { randomBelow } from '../engine/base/random';
import { host } from '../engine/host/host';
import { services } from '../services';
import { currentGrid } from './functions/heroes';
import { GameDataManager } from './GameDataManager';
import { fadeTypes } from './ids';
import * as invasion from './invasion';
import { ObjectManager } from './ObjectManager';
import type { Game_SelfSwitches } from './play/Game_SelfSwitches';
import type { Game_Switches } from './play/Game_Switches';
import type { Game_Variables } from './play/Game_Variables';
import type { SaveContents } from './rows';
import type { Live } from './store/live';

/** Tables from which `randomItemID` can draw. */
const DRAWN = {
  armors: () => GameDataManager.$dataArmors,
  weapons: () => GameDataManager.$dataWeapons,
  items: () => GameDataManager.$dataItems,
};

type Screen = Live<'Game_Screen'>;
const screen = ObjectManager.getGame_Screen;

interface SavedObjects {
  system: Live<'Game_System'>;
  screen: Live<'Game_Screen'>;
  timer: Live<'Game_Timer'>;
  switches: Game_Switches;
  variables: Game_Variables;
  selfSwitches: Game_SelfSwitches;
  map: Live<'Game_Map'>;
  player: Live<'Game_Player'>;
}

/** True when an id has a name in the system table. Id 0 is never used. */
const isValid = (id: number, names?: readonly string[]) => id > 0 && id < (names?.length ?? 0);

export class DataController {
  static readonly _globalId = 'KTLVZ';
  static readonly _lastAccessedId = 1;

  // ---------------------------------------------------------------- new game

  static postProcessDatabase(): void {
    GameDataManager.setSpecialMap();
    GameDataManager.setNewSpecialMap();
    GameDataManager.loadWeaponsData();
    GameDataManager.loadArmorsData();
    GameDataManager.loadItemsData();
    GameDataManager.loadActorsData();
    GameDataManager.loadClassesData();
  }

  static createGameObjects(): void {
    ObjectManager.initData();
    GameDataManager.initData();
    services.TextManager.initData();
  }

  static setupNewGame(): void {
    const { startMapId, startX, startY } = GameDataManager.$dataSystem;
    DataController.createGameObjects();
    ObjectManager.$gameParty.setupStartingMembers();
    ObjectManager.$gamePlayer.reserveTransfer(startMapId, startX, startY, 0, fadeTypes.none);
    services.Graphics.frameCount = services.Graphics.stepCount = 0;
  }

  // Always false: there is no separate mode for testing battles or events.
  static isBattleTest = () => false;
  static isEventTest = () => false;
  static setupEventTest(): void {
    DataController.createGameObjects();
    ObjectManager.$gameParty.setupStartingMembers();
    ObjectManager.$gamePlayer.reserveTransfer(-1, 8, 6);
    ObjectManager.$gamePlayer.setTransparent(false);
  }

  // ---------------------------------------------------------------- save

  /** Returns the live objects themselves, since callers send them at once. */
  static makeSaveContents(): SaveContents {
    const { _realX, _realY } = ObjectManager.$gamePlayer;
    return {
      switches: GameDataManager.gameSwitches as unknown as SaveContents['switches'],
      variables: GameDataManager.gameVariables as unknown as SaveContents['variables'],
      selfSwitches: GameDataManager.gameSelfSwitches as unknown as SaveContents['selfSwitches'],
      mapID: ObjectManager.$gameMap.mapId(),
      mapX: _realX,
      mapY: _realY,
    };
  }

  static extractSaveContents(contents: SavedObjects): void {
    GameDataManager.gameSystem = contents.system;
    GameDataManager.gameSwitches = contents.switches;
    GameDataManager.gameVariables = contents.variables;
    GameDataManager.gameSelfSwitches = contents.selfSwitches;
    ObjectManager.$gameScreen = contents.screen;
    ObjectManager.$gameTimer = contents.timer;
    ObjectManager.$gameMap = contents.map;
    ObjectManager.$gamePlayer = contents.player;
  }

  static maxSavefiles = () => 20;
  static lastAccessedSavefileId = () => DataController._lastAccessedId;
  static makeSavefileInfo() {
    const heroes = ObjectManager.$gameParty.battleMembers();
    return {
      globalId: DataController._globalId,
      title: GameDataManager.$dataSystem.gameTitle,
      characters: heroes.map((hero) => [hero.characterName(), hero.characterIndex()]),
      faces: heroes.map((hero) => [hero.faceName(), hero.faceIndex()]),
      playtime: GameDataManager.gameSystem.playtimeText(),
      timestamp: host.now(),
    };
  }

  // ---------------------------------------------------------------- live objects

  static getGame_Actors = ObjectManager.getGame_Actors;
  static getGame_Party = ObjectManager.getGame_Party;
  static getGame_Troop = ObjectManager.getGame_Troop;
  static getGame_Map = ObjectManager.getGame_Map;
  static getGame_Player = ObjectManager.getGame_Player;
  static getGame_Screen = ObjectManager.getGame_Screen;
  static getGame_Timer = ObjectManager.getGame_Timer;

  /**
   * Returns a hero, who is created at the first call, with the given class if there is one. Null when the table has no
   * such id.
   */
  static getActor(actorID: number, classID = 0): Live<'Game_Actor'> | null {
    return GameDataManager.getActorsData(actorID) ? ObjectManager.$gameActors.actor(actorID, classID) : null;
  }

  // ---------------------------------------------------------------- switches and variables

  /** Sets a switch. Ids without a name in the system table are ignored. */
  static setSwitchesValue(switchId: number, value: unknown): void {
    if (!isValid(switchId, GameDataManager.$dataSystem?.switches)) return;
    GameDataManager.gameSwitches.setValue(switchId, value);
    ObjectManager.$gameMap?.requestRefresh();
  }
  static setVariablesValue(variableId: number, value: unknown): void {
    if (!isValid(variableId, GameDataManager.$dataSystem?.variables)) return;
    GameDataManager.gameVariables.setValue(variableId, value);
    ObjectManager.$gameMap?.requestRefresh();
  }
  static setSelfSwitchesValue(key: string, value: unknown): void {
    GameDataManager.gameSelfSwitches.setValue(key, value);
    ObjectManager.$gameMap?.requestRefresh();
  }

  // ---------------------------------------------------------------- invasion

  static setManZuRuQinValue = invasion.setManZuRuQinValue;
  static manZuRuQinStateChange = invasion.manZuRuQinStateChange;
  static ManZuRuQinAttrChange = invasion.ManZuRuQinAttrChange;

  /** Sum of the ids of all heroes in the current formation. Stories recognise a line-up by it. */
  static getFormationNumber(): number {
    return currentGrid()
      .flat()
      .reduce((sum, id) => sum + id, 0);
  }

  // ---------------------------------------------------------------- for scripts

  /** Id of a random item that is allowed at the leader's level. */
  static randomItemID(tableName: keyof typeof DRAWN): number | undefined {
    const level = ObjectManager.$gameActors.getLeaderLevel();
    const allowed = DRAWN[tableName]().filter((row) => row?.fitlv !== undefined && row.fitlv < level);
    return allowed[randomBelow(allowed.length)]?.id;
  }

  static showPicture: Screen['showPicture'] = (...args) => screen().showPicture(...args);
  static erasePicture: Screen['erasePicture'] = (id) => screen().erasePicture(id);
  static movePicture: Screen['movePicture'] = (...args) => screen().movePicture(...args);
  static rotatePicture: Screen['rotatePicture'] = (id, speed) => screen().rotatePicture(id, speed);
  static tintPicture: Screen['tintPicture'] = (...args) => screen().tintPicture(...args);
  static picture: Screen['picture'] = (id) => screen().picture(id);
  static realPictureId: Screen['realPictureId'] = (id) => screen().realPictureId(id);
}

declare module '../services' {
  interface Services {
    DataController: typeof DataController;
  }
}
services.DataController = DataController;
