/** Prepares a battle: both sides, which side may act first, and the music. */
import { AudioManager } from '../../app/sound/AudioManager';
import { random, randomBelow } from '../../engine/base/random';
import { sound } from '../../engine/sound';
import type { Formation } from '../../map/world/MapFormation';
import { GameDataManager } from '../../state/GameDataManager';
import { ObjectManager } from '../../state/ObjectManager';
import type { BondRecord, EnemySide } from '../../state/rows';
import { resetState, state } from '../BattleState';
import { FormationsData } from '../formation/FormationsData';

const TRACKS = 12;
const MUSIC = { pan: 0, pitch: 100, volume: 90 };

function begin(canEscape: boolean, canLose: boolean, summon: () => void): void {
  resetState();
  state._canEscape = canEscape;
  state._canLose = canLose;
  summon();
  // The line-up must be set before the figures are created.
  ObjectManager.$gameParty.setBattleMembers();
  ObjectManager.$gameScreen.onBattleStart();
}

export function setup(troopId: number, canEscape: boolean, canLose: boolean): void {
  begin(canEscape, canLose, () => ObjectManager.$gameTroop.setup(troopId));
}

/** Prepares a battle against heroes that the server has sent, such as those of another player. */
export function setupUseServerData(
  data: EnemySide,
  canEscape: boolean,
  canLose: boolean,
  seidData: readonly BondRecord[] | null = null,
): void {
  begin(canEscape, canLose, () => ObjectManager.$gameTroop.setupUseServerData(data, seidData));
}

/** Decides at random whether one side surprises the other. This happens only with enemies met while walking. */
export function onEncounter(): void {
  const party = ObjectManager.$gameParty;
  const speed = ObjectManager.$gameTroop.agility();
  state._preemptive = random() < party.ratePreemptive(speed);
  state._surprise = random() < party.rateSurprise(speed) && !state._preemptive;
}

export function setTempLevelByVar(level: number, variableId: number): void {
  state._tmpLevel = level + (Number(GameDataManager.gameVariables.value(variableId)) || 0);
}

/** Level of the enemies: the one set for this battle, otherwise that of the map. */
export const getEnemyLevel = (): number => state._tmpLevel || GameDataManager.mapLevel(ObjectManager.$gameMap.mapId());

/** Hero ids by cell, from the line-up chosen for this battle, otherwise from the current one. */
export const heroFormation = (): number[][] =>
  (state._heroFormation ?? FormationsData.getCurrentFormation().formation).map((line) => [...line]);
export function setHeroFormation(formation: Formation | null = null): void {
  state._heroFormation = formation;
}

// -------------------------------------------------------------- music

export function saveBgmAndBgs(): void {
  state._mapBgm = AudioManager.saveBgm();
  state._mapBgs = AudioManager.saveBgs();
}
/**
 * Plays a random battle track. Called when the enemy comes in sight and again when the battle begins, with a new draw.
 */
export function playBattleBgm(): void {
  sound.stopAll();
  AudioManager.playBgm({ name: String(randomBelow(TRACKS) + 1), ...MUSIC });
}
export function replayBgmAndBgs(): void {
  if (state._mapBgm) AudioManager.replayBgm(state._mapBgm);
  else AudioManager.stopBgm();
  if (state._mapBgs) AudioManager.replayBgs(state._mapBgs);
}
