/**
 * The four ways in which a battle ends. Except for an abort, the server settles the battle first. Then the event on the
 * map gets the outcome.
 */
import { SceneManager } from '../../app/scene/SceneManager';
import { AudioManager } from '../../app/sound/AudioManager';
import { SoundManager } from '../../app/sound/SoundManager';
import { fightPlace } from '../../map/interpreter/lastWar';
import type { ReplyOf } from '../../net/routes';
import type { Game_Battler } from '../../party/battlers/Game_Battler';
import type { Game_Actor } from '../../party/heroes/Game_Actor';
import { services } from '../../services';
import { EXPERIENCE_OF_ALL } from '../../state/battlerCodes';
import { BattleType, Outcome } from '../../state/battleTypes';
import { GameDataManager } from '../../state/GameDataManager';
import { ObjectManager } from '../../state/ObjectManager';
import { state } from '../BattleState';
import {
  abilityRecord,
  applyDefeat,
  closeMinePage,
  healthRecord,
  logFailure,
  playEndMusic,
  stopWaiting,
} from './aftermath';
import { applySettlement } from './rewards';
import { getEnemyLevel, replayBgmAndBgs } from './setup';

type Reply = ReplyOf<'game/battleendrewards'>;
type Settled = Extract<Reply, { state: 0 }>;

const STORY_FIGHTS: readonly number[] = [BattleType.CITY, BattleType.STORY];

const removeCommands = () => services.BattleMenuController?.close();

const victorious = (hero: Game_Actor) => ({
  ...healthRecord(hero),
  ...abilityRecord(hero),
  addedExp: hero._addedExp,
  otherDemage: hero.sunder(),
  isOverWeening: hero.isOverWeening(),
  isSaintAttack: hero.isSaintAttack(),
  isMentalDefense: hero.isMentalDefense(1) || hero.isMentalDefense(0),
  addedExpRate: hero.exr + ObjectManager.$gameParty.getAllMembersAddition(EXPERIENCE_OF_ALL),
});

/**
 * Resets the counters and asks the server for the settlement. The heroes are sent without the changes that an invasion
 * makes to them.
 */
function settle(isVictory: boolean, callback: (reply: Reply, turns: number, heroes: object[]) => void): void {
  state._isWaitingRewards = true;
  const turns = state._battleTurnCount;
  state._battleTurnCount = 0;
  state._deathMemNum = 0;
  state._manzuAttrOpen = false;
  const heroes = (ObjectManager.$gameParty.members() as Game_Actor[]).map(isVictory ? victorious : healthRecord);
  state._manzuAttrOpen = true;
  const ladder = ObjectManager.$gameMap.tiantiType();
  // With the place, a player who closes the game now finds his story behind the victory.
  const place = isVictory && STORY_FIGHTS.includes(state._battleType) ? fightPlace() : undefined;
  void services.HttpManager.battleRewards(heroes, isVictory, false, getEnemyLevel(), ladder, place).then((reply) =>
    callback(reply, turns, heroes),
  );
}

/** Reloads the heroes of an invasion, because they keep their losses. */
function refreshRoster(callback?: () => void): void {
  const type = GameDataManager.isManZuRuQin;
  services.HttpManager.getManZuRuQinActors(type, (reply) => {
    const roster = reply.state === 0 && reply.data.actors?.find(({ typeName }) => typeName === type);
    if (roster) GameDataManager.manZuRuQinActorsHPMP = roster;
    callback?.();
  });
}

const report = (reply: Settled, won: boolean, escaped: boolean, turns: number, heroes: object[]) =>
  services.TADataManager.trackDealFightOver(reply, won, escaped, turns, heroes);

// -------------------------------------------------------------- the four ends

export function processVictory(): void {
  state._logWindow?.clear();
  ObjectManager.$gameParty.removeBattleStates();
  ObjectManager.$gameParty.performVictory();
  playEndMusic(GameDataManager.victoryMe(), replayBgmAndBgs);
  settle(true, (reply, turns, heroes) => {
    if (reply.state === 0) {
      console.log('获取战斗胜利结算数据成功');
      refreshRoster();
      applySettlement(reply.data, 'battle', {
        recorded: () => report(reply, true, false, turns, heroes),
        applied: displayVictoryLayer,
      });
    } else {
      logFailure();
      // If the server doesn't accept the victory, the story must not count it either.
      state._eventCallback?.(Outcome.LEFT);
    }
    stopWaiting();
  });
  endBattle(Outcome.WON);
}

export function processDefeat(): void {
  playEndMusic(GameDataManager.defeatMe(), () => (state._canLose ? replayBgmAndBgs() : AudioManager.stopBgm()));
  closeMinePage();
  settle(false, (reply, turns, heroes) => {
    if (reply.state === 0) {
      report(reply, false, false, turns, heroes);
      refreshRoster();
      applyDefeat(reply.data);
      if (state._foodEnough) services.MenuTopController?.getInstance().refreshUserInfo();
      displayDefeatLayer();
    } else logFailure();
    stopWaiting();
  });
  endBattle(Outcome.LOST);
}

/**
 * Ends the battle by escaping, which always succeeds. The event is informed when the server has answered both requests.
 */
export function processEscape(): boolean {
  SoundManager.playEscape();
  state._escaped = true;
  settle(false, (reply, turns, heroes) => {
    if (reply.state === 0) {
      console.log('获取战斗失败结算数据成功');
      report(reply, false, true, turns, heroes);
      applyDefeat(reply.data);
      displayDefeatLayer();
      refreshRoster(processAbort);
    } else {
      logFailure();
      processAbort();
    }
  });
  return true;
}

export function processAbort(): void {
  stopWaiting();
  ObjectManager.$gameParty.removeBattleStates();
  removeCommands();
  replayBgmAndBgs();
  endBattle(Outcome.LEFT);
}

export function displayVictoryLayer(): void {
  removeCommands();
  services.BattleEndController.getInstance().show(true);
}
export function displayDefeatLayer(): void {
  removeCommands();
  services.BattleEndController.getInstance().show(false);
}

// -------------------------------------------------------------- return to the map

export function endBattle(result: number): void {
  const party = ObjectManager.$gameParty;
  state._isAutoAttack = false;
  state._phase = 'battleEnd';
  state._eventCallback?.(result);
  const system = GameDataManager.gameSystem;
  if (result === Outcome.WON) system.onBattleWin();
  else if (state._escaped) system.onBattleEscape();
  for (const hero of party.battleMembers()) hero.setReAttack(false);
  const fighters: Game_Battler[] = [...party.members(), ...ObjectManager.$gameTroop.members()];
  for (const battler of fighters) battler._revivedTimes = 0;
  party.updatePartyFormationBuff();
  const arena = services.Command;
  if (arena?.getIsPvpBattle()) {
    arena.getPvpEnemyDetail();
    arena.cancelPvpBattle();
  }
}

export function updateBattleEnd(): void {
  SceneManager.pop();
  state._phase = null;
  removeCommands();
}
