/**
 * The live objects of the map mode, undefined before the first game. Don't keep references to them: a new game replaces
 * them all.
 */
import { services } from '../services';
import type { Live } from './store/live';

export class ObjectManager {
  static $gameActors: Live<'Game_Actors'>;
  static $gameParty: Live<'Game_Party'>;
  static $gameTroop: Live<'Game_Troop'>;
  static $gameMap: Live<'Game_Map'>;
  static $gamePlayer: Live<'Game_Player'>;
  static $gameScreen: Live<'Game_Screen'>;
  static $gameTimer: Live<'Game_Timer'>;

  /** Creates the objects from the data tables. The player's followers depend on the party, so the party comes first. */
  static initData(): void {
    ObjectManager.$gameActors = new services.Game_Actors();
    ObjectManager.$gameParty = new services.Game_Party();
    ObjectManager.$gameTroop = new services.Game_Troop();
    ObjectManager.$gameMap = new services.Game_Map();
    ObjectManager.$gamePlayer = new services.Game_Player();
    ObjectManager.$gameScreen = new services.Game_Screen();
    ObjectManager.$gameTimer = new services.Game_Timer();
  }

  // For stories and formulas. Other code uses the fields.
  static getGame_Actors = () => ObjectManager.$gameActors;
  static getGame_Party = () => ObjectManager.$gameParty;
  static getGame_Troop = () => ObjectManager.$gameTroop;
  static getGame_Map = () => ObjectManager.$gameMap;
  static getGame_Player = () => ObjectManager.$gamePlayer;
  static getGame_Screen = () => ObjectManager.$gameScreen;
  static getGame_Timer = () => ObjectManager.$gameTimer;
}

declare module '../services' {
  interface Services {
    ObjectManager: typeof ObjectManager;
  }
}
services.ObjectManager = ObjectManager;
