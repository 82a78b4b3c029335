/** Steps that all ends of a battle share: the music, the server's figures of a hero, and the price of a loss. */
import { loadME } from '../../app/resources/addresses';
import { AudioManager } from '../../app/sound/AudioManager';
import { sound } from '../../engine/sound';
import type { Settlement } from '../../net/routes/records';
import type { Game_Actor } from '../../party/heroes/Game_Actor';
import { services } from '../../services';
import { GameDataManager } from '../../state/GameDataManager';
import { ObjectManager } from '../../state/ObjectManager';
import type { Audio } from '../../state/rows';
import { state } from '../BattleState';
import { payFood } from './rewards';

export function playEnd({ name }: Audio, then: () => void): void {
  AudioManager.stopBgm();
  if (name) sound.playSound(loadME(name), 1, then);
  else then();
}

export const standing = (hero: Game_Actor) => ({
  actorID: hero.actorId(),
  lv: hero.level,
  exp: hero.currentExp(),
  hp: hero.hp,
  mhp: hero.mhp,
  mp: hero.mp,
  mmp: hero.mmp,
});
export const strength = ({ atk, def, ints, intsdef, burst, fortune }: Game_Actor) => ({
  atk,
  def,
  ints,
  intsdef,
  burst,
  fortune,
});

/** Closes the page of a mine that the player has lost. */
export function leaveMine(): void {
  const screens = services.ScreenManager;
  const farm = screens?.isExist('FarmInfoLayer') ? screens.getScreen('FarmInfoLayer') : null;
  if (farm?.getIsPublicFarm()) farm.hideScreen();
}

/** Books a loss: it costs food, and the heroes come back as the server has them. */
export function bearLoss(data: Settlement): void {
  state._rewards = { reduceFoodRate: data.vipEffect.reduceFoodRate, bossHarm: data.bossHarm };
  if (!GameDataManager.isManZuRuQin) ObjectManager.$gameActors.refreshActors(data.actors);
  payFood(data);
}

/** Lets the player leave the field. */
export function release(): void {
  state._isWaitingRewards = false;
}

export const failed = (): void => console.log('获取战斗结算数据失败');
