/**
 * Victory and defeat in the tactics mode. The server settles them like other battles. The caller leads the player back
 * to the map and informs the event there.
 */
import type { ReplyOf } from '../../net/routes';
import type { HeroResult } from '../../net/routes/records';
import type { Game_Actor } from '../../party/heroes/Game_Actor';
import { services } from '../../services';
import { Outcome } from '../../state/battleTypes';
import { DataController } from '../../state/DataController';
import { GameDataManager } from '../../state/GameDataManager';
import { ObjectManager } from '../../state/ObjectManager';
import { isArmyLent } from '../../tactics/campaign/stageHeroes';
import { SRPGApp } from '../../tactics/SRPGApp';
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
import { endBattle } from './settlement';
import { replayBgmAndBgs } from './setup';

/**
 * Called once: with true when the player has closed the result, or with false and the server's message if it has
 * rejected the battle.
 */
type After = (isSettled: boolean, refusal?: unknown) => void;
type Settled = Extract<ReplyOf<'game/battleendrewardszhanqi'>, { state: 0 }>;

/**
 * The heroes who have fought. Ids of units start at 0, ids of heroes at 1. Units without a hero are allies and are left
 * out.
 */
const fighters = (): Game_Actor[] =>
  SRPGApp.history.battleOwn.flatMap(({ actor_id }) => DataController.getActor(actor_id + 1) ?? []);
const learners = (): Game_Actor[] => (isArmyLent() ? [] : fighters());

function settle(isVictory: boolean, heroes: HeroResult[], applied: (reply: Settled) => void, after: After): void {
  const { HttpManager, ZqBattleEndController } = services;
  state._isWaitingRewards = true;
  // A callback of an earlier battle may still be set.
  state._eventCallback = null;
  ZqBattleEndController.getInstance().setActorData(fighters().map((hero) => ({ actorID: hero.actorId() })));
  void HttpManager.battleRewardsZhanqi(heroes, isVictory, SRPGApp.history.game_scene).then((reply) => {
    if (reply.state === 0) applied(reply);
    else logFailure();
    stopWaiting();
    if (reply.state !== 0) after(false, reply.data);
  });
  endBattle(isVictory ? Outcome.WON : Outcome.LOST);
}

const showResult = (isVictory: boolean, after: After) =>
  services.ZqBattleEndController.getInstance().show(isVictory, () => after(true));

export function old_processVictoryzhanqi(_isWar: boolean, after: After): void {
  const party = ObjectManager.$gameParty;
  party.removeBattleStates();
  party.performVictory();
  playEndMusic(GameDataManager.victoryMe(), replayBgmAndBgs);
  const learned = SRPGApp.history.actorBattleGainData.getActorExp();
  const heroes = learners().map((hero) => ({
    ...healthRecord(hero),
    ...abilityRecord(hero),
    classID: hero.getClassId(),
    addExp: learned[hero.actorId()] ?? 0,
  }));
  const applied = ({ data }: Settled) => {
    console.log('获取战斗胜利结算数据成功');
    applySettlement(data, 'war', { applied: () => showResult(true, after) });
  };
  settle(true, heroes, applied, after);
}

export function processDefeatzhanqi(_isWar: boolean, after: After): void {
  playEndMusic(GameDataManager.defeatMe(), replayBgmAndBgs);
  closeMinePage();
  const heroes = learners().map((hero) => ({ ...healthRecord(hero), addExp: 0 }));
  const applied = ({ data }: Settled) => {
    applyDefeat(data);
    if (state._foodEnough) services.MenuTopController?.getInstance().refreshUserInfo();
    showResult(false, after);
  };
  settle(false, heroes, applied, after);
}
