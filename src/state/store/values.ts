/** Functions to read and change the shared values of `GameData`, and traits that apply to all battlers. */
import { services } from '../../services';
import { ObjectManager } from '../ObjectManager';
import { Game_Message } from '../play/Game_Message';
import { Game_SelfSwitches } from '../play/Game_SelfSwitches';
import { Game_Switches } from '../play/Game_Switches';
import { Game_Variables } from '../play/Game_Variables';
import { MilkData } from '../play/MilkData';
import { UserDataManager } from '../play/UserDataManager';
import type * as rows from '../rows';
import { GameData } from './GameData';
import type { Live } from './live';

/** Creates the state of a new game. */
export function initData(): void {
  GameData.gameTemp = new services.Game_Temp();
  GameData.gameSystem = new services.Game_System();
  GameData.gameMessage = new Game_Message();
  GameData.gameSwitches = new Game_Switches();
  GameData.gameVariables = new Game_Variables();
  GameData.gameSelfSwitches = new Game_SelfSwitches();
  GameData.$gameDicMilk = new MilkData();
  GameData.$gameFarms = new services.Game_Farms();
}

// For stories and formulas. Other code uses the fields.
export const getGameTemp = () => GameData.gameTemp;
export const getGameSystem = () => GameData.gameSystem;
export const getGameMessage = () => GameData.gameMessage;
export const getGameSwitches = () => GameData.gameSwitches;
export const getGameVariables = () => GameData.gameVariables;
export const getGameSelfSwitches = () => GameData.gameSelfSwitches;
export const getGameDicMilk = () => GameData.$gameDicMilk;
export const getGameFarms = () => GameData.$gameFarms;

export function setGameSwitches(switches: Game_Switches): void {
  GameData.gameSwitches = switches;
}
export function setGameVariables(variables: Game_Variables): void {
  GameData.gameVariables = variables;
}
export function setGameSelfSwitches(selfSwitches: Game_SelfSwitches): void {
  GameData.gameSelfSwitches = selfSwitches;
}

export function setManZuRuQinActors(actors: readonly Live<'Game_Actor'>[]): void {
  GameData.manZuRuQinActors = [...actors];
}
export const getManZuRuQinActors = () => GameData.manZuRuQinActors;

export const getIsLocalData = () => GameData.$LOCAL_DATA;
export const getIsTestAccount = () => GameData.$TEST_ACCOUNT;
export const getIsDebug = () => GameData.$DEBUG;
export const getIsSRPG = () => GameData.$IS_SRPG;
export function setIsSRPG(tactics: boolean): void {
  GameData.$IS_SRPG = tactics;
}
export const getIsSteam = () => GameData.$isSteam;
export function setIsSteam(steam: boolean): void {
  GameData.$isSteam = steam;
}
/** Always false: no ground on the maps does damage. */
export const enableMapDamage = () => false;

export const apiVersion = () => 440;

let gameResourcePath = 'aaa/';

/** Sets the resource folder of the chosen server. */
export function setGameResourcePath(path: string): void {
  gameResourcePath = path.replace(/^\//, '');
}
export const getGameResourcePath = () => gameResourcePath;
export const getCommonResourcePath = () => 'GameResource';

/** Address of a file in the common folder, or the one that replaces it. */
export const resourceAddress = (path: string): string =>
  GameData.$resFileList[path] || `${getCommonResourcePath()}/${path}`;

/** For stories, which reach everything through this object. */
export const getBattleManager = () => services.BattleManager;
export const getCommand = () => services.Command;
export const getScreenManager = () => services.ScreenManager;

/** Remembers the map's music, which continues when the player leaves a vehicle. */
export function saveWalkingBgm2(): void {
  GameData.gameSystem.saveWalkingBgm2(GameData.$dataMap.bgm);
}

/** Returns the next common event. Commands that a battle is forced to run come first. */
export function reservedCommonEvent(): rows.CommonEventRow | undefined {
  const { gameTemp, $dataCommonEvents } = GameData;
  if (gameTemp.forceActionQueueDefined()) return gameTemp.reservedCommonEvent();
  return $dataCommonEvents?.[gameTemp.commonEventId()] ?? undefined;
}

let bonusTraits: rows.Trait[] = [];

export function setJCTrait(traits?: rows.Trait[] | null): void {
  if (traits?.length) bonusTraits = traits;
}

/** Sets the bonus traits for the items that the party owns now. */
export function setJCData(): void {
  const bonus = GameData.$jiacheng?.find((row) => row?.key === 'attrItem');
  if (!bonus) return;
  const owned: Record<string, unknown> = ObjectManager.$gameParty.JCTraitsItems(bonus.itemList);
  bonusTraits = bonus.itemList.flatMap((id, index) => (owned[id] ? (bonus.itemRate[index] ?? []) : []));
}

/** Traits that all battlers get. */
export const getJCData = () => bonusTraits;

/** Resets the values of the last player. */
export function forgetPlayersValues(): void {
  bonusTraits = [];
  GameData.isManZuRuQin = '';
  GameData.isShenShou = false;
  GameData.manZuRuQinActors = [];
  GameData.manZuRuQinActorsHPMP = null;
  GameData.$gameTrainData = null;
  // Nothing may be saved for the new player before his own save has arrived.
  GameData.$needUploadGame = false;
  GameData.$changeSceneCount = 0;
  UserDataManager.getInstance().forget();
}

let mapSigns: Set<string> | undefined;

/** Clears the names of sprites that are on the map. */
export function initGlobalMapSign(): void {
  mapSigns = new Set();
}
export function addGlobalMapSign(sign: string): void {
  mapSigns?.add(sign);
}
export function delGlobalMapSign(sign: string): void {
  mapSigns?.delete(sign);
}
export const hasSignOnGlobal = (sign: string) => !!mapSigns?.has(sign);
