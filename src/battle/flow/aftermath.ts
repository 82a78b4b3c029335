/**
 * Steps that all ends of a battle share: the music, the data that the server needs about heroes, and the cost of a
 * defeat.
 */
import { loadME } from '../../app/resources/addresses';
import { ScreenManager } from '../../app/screens/ScreenManager';
import { AudioManager } from '../../app/sound/AudioManager';
import { sound } from '../../engine/sound';
import type { Settlement } from '../../net/routes/records';
import type { Game_Actor } from '../../party/heroes/Game_Actor';
import { GameDataManager } from '../../state/GameDataManager';
import { ObjectManager } from '../../state/ObjectManager';
import type { Audio } from '../../state/rows';
import { state } from '../BattleState';
import { payFood } from './rewards';

export function playEndMusic({ name }: Audio, callback: () => void): void {
  AudioManager.stopBgm();
  if (name) sound.playSound(loadME(name), 1, callback);
  else callback();
}

export const healthRecord = (hero: Game_Actor) => ({
  actorID: hero.actorId(),
  lv: hero.level,
  exp: hero.currentExp(),
  hp: hero.hp,
  mhp: hero.mhp,
  mp: hero.mp,
  mmp: hero.mmp,
});
export const abilityRecord = ({ atk, def, ints, intsdef, burst, fortune }: Game_Actor) => ({
  atk,
  def,
  ints,
  intsdef,
  burst,
  fortune,
});

/** Closes the page of a mine after a defeat there. */
export function closeMinePage(): void {
  const farm = ScreenManager.isExist('FarmInfoLayer') ? ScreenManager.getScreen('FarmInfoLayer') : null;
  if (farm?.getIsPublicFarm()) farm.hideScreen();
}

/** Applies a defeat: the player pays food, and the heroes get the values that the server has sent. */
export function applyDefeat(data: Settlement): void {
  state._rewards = { reduceFoodRate: data.vipEffect.reduceFoodRate, bossHarm: data.bossHarm };
  if (!GameDataManager.isManZuRuQin) ObjectManager.$gameActors.refreshActors(data.actors);
  payFood(data);
}

/** Lets the battle continue after the server's reply. */
export function stopWaiting(): void {
  state._isWaitingRewards = false;
}

export const logFailure = (): void => console.log('获取战斗结算数据失败');
