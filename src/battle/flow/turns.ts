/**
 * The course of a battle. In each turn the fastest battlers act first. It ends when one side is defeated or the maximum
 * number of turns is reached.
 */
import { toast } from '../../app/popups/toast';
import { SceneManager } from '../../app/scene/SceneManager';
import { TextManager } from '../../app/windows/TextManager';
import type { Game_Action } from '../../party/actions/Game_Action';
import type { Game_Battler } from '../../party/battlers/Game_Battler';
import { services } from '../../services';
import { TurnGain, TurnLoss } from '../../state/battlerCodes';
import { BattleType } from '../../state/battleTypes';
import { Functions } from '../../state/Functions';
import { GameDataManager } from '../../state/GameDataManager';
import { ObjectManager } from '../../state/ObjectManager';
import { MOST_ROUNDS } from '../../state/sharedRules';
import { type Phase, state } from '../BattleState';
import { spirits } from './gifts';
import { defaultEnemyTargets, getDefaultTargets } from './resolution';
import {
  isActionForced,
  processForcedAction,
  startAction,
  updateActionList,
  updateActionTargetList,
  updatePhase,
} from './sequence';
import { processAbort, processDefeat, processVictory, updateBattleEnd } from './settlement';

/** Phases in which events of the battle may run. During `IN_ACTION` the battle can't end. */
const EVENT_PHASES: readonly (Phase | null)[] = ['start', 'turn', 'turnEnd', 'actionList', 'actionTargetList'];
const IN_ACTION: readonly (Phase | null)[] = ['actionList', 'actionTargetList', 'phaseChange'];

const hud = () => services.BattleMenuController?.getInstance();

export const allBattleMembers = (): Game_Battler[] => [
  ...ObjectManager.$gameParty.members(),
  ...ObjectManager.$gameTroop.members(),
];

// -------------------------------------------------------------- one step

const PHASE_STEPS: Readonly<Partial<Record<Phase, () => void>>> = {
  start: startTurn,
  turn: updateTurn,
  processTurn,
  phaseChange: updatePhase,
  actionList: updateActionList,
  actionTargetList: updateActionTargetList,
  turnEnd: startTurn,
  battleEnd: updateBattleEnd,
};

export function update(): void {
  if (isBusy() || updateEvent()) return;
  if (state._phase) PHASE_STEPS[state._phase]?.();
}

export function isBusy(): boolean {
  return (
    GameDataManager.gameMessage.isBusy() ||
    !!state._spriteset?.isBusy() ||
    !!state._logWindow?.isBusy() ||
    state._isVisibleBattleEndLayer ||
    state._isWaitingRewards ||
    state._isWaitingItem
  );
}

export function updateEvent(): boolean {
  if (state._processingForcedAction) return false;
  if (!EVENT_PHASES.includes(state._phase)) return checkAbort();
  if (!isActionForced()) return updateEventMain();
  processForcedAction();
  return true;
}
export function updateEventMain(): boolean {
  const troop = ObjectManager.$gameTroop;
  troop.updateInterpreter();
  if (troop.isEventRunning() || checkBattleEnd()) return true;
  troop.setupBattleEvent();
  return troop.isEventRunning() || SceneManager.isSceneChanging();
}

/** Ends the battle if one side is defeated. If both are, the player has lost. */
export function checkBattleEnd(): boolean {
  const troop = ObjectManager.$gameTroop;
  if (!state._phase || IN_ACTION.includes(state._phase) || troop.isEventRunning()) return false;
  if (checkAbort()) return true;
  if (ObjectManager.$gameParty.isAllDead()) {
    troop.clear();
    processDefeat();
    return true;
  }
  if (!troop.isAllDead()) return false;
  // A boss is shared by many players. Only the server knows whether it has fallen for all of them, and the one who has
  // defeated it gets his result in the same way as the others.
  if (state._battleType === BattleType.BOSS) {
    processDefeat();
    return true;
  }
  troop.clear();
  if (state._phase !== 'turnEnd') {
    for (const hero of ObjectManager.$gameParty.battleMembers())
      if (hero.everyTurnRecovery(TurnGain.EXPERIENCE) !== 0) hero.gainExpOnTurnEnd();
  }
  processVictory();
  return true;
}
export function checkAbort(): boolean {
  const party = ObjectManager.$gameParty;
  if (state._phase === 'battleEnd' || (!party.isEmpty() && state._phase !== 'aborting')) return false;
  if (party.isEmpty()) toast('布阵武将不可为空');
  processAbort();
  return true;
}
/** Aborts the battle, unless it is already decided, for example when the countdown ends while the result is visible. */
export function abort(): void {
  if (state._phase !== 'battleEnd') state._phase = 'aborting';
}

// -------------------------------------------------------------- turns

export function startBattle(): void {
  state._phase = 'start';
  GameDataManager.gameSystem.onBattleStart();
  ObjectManager.$gameParty.onBattleStart();
  ObjectManager.$gameTroop.onBattleStart();
  const message = state._preemptive ? TextManager.preemptive : state._surprise ? TextManager.surprise : '';
  if (message) GameDataManager.gameMessage.add(message.replace('%1', ObjectManager.$gameParty.name()));
}

export function startTurn(): void {
  const limit = GameDataManager.isShenShou ? GameDataManager.rounds : MOST_ROUNDS;
  if (state._battleTurnCount >= limit) {
    toast(Functions.getMultilingualString(107, 1, '超过回合数，战斗失败'));
    processDefeat();
    return;
  }
  state._battleTurnCount += 1;
  hud()?.showBattleTurnNum(state._battleTurnCount);
  state._phase = 'turn';
  state._selectedRoleIndex = -1;
  ObjectManager.$gameTroop.increaseTurn();
  makeActionOrders();
  ObjectManager.$gameParty.makeActions();
  ObjectManager.$gameTroop.makeActions();
  state._logWindow?.startTurn();
}

/**
 * Sorts the battlers by speed. If they are equally fast, heroes act first. In an invasion, exhausted heroes don't take
 * part.
 */
export function makeActionOrders(): void {
  const heroes = ObjectManager.$gameParty
    .members()
    .filter((hero: Game_Battler) => !GameDataManager.isManZuRuQin || hero.hp > 1);
  const order: Game_Battler[] = [
    ...(state._surprise ? [] : heroes),
    ...(state._preemptive ? [] : ObjectManager.$gameTroop.members()),
  ];
  order.sort((a, b) => b.burstFight - a.burstFight);
  state._allRolesArray = order;
  state._actionBattlers = [...order];
}

const actingNow = (): Game_Battler | undefined => state._allRolesArray[state._selectedRoleIndex];
const canAct = (battler: Game_Battler) => !battler.isDead() && battler.numActions() > 0;

function prepareActions(battler: Game_Battler): Game_Battler | null {
  if (!battler.numActions()) battler.makeActions();
  return battler.numActions() ? battler : null;
}

/** Returns the next battler to act. This is the previous one if he is allowed to act again. */
export function getNextSubject(): Game_Battler | null {
  const previous = actingNow();
  if (previous?.isAlive()) {
    const actsAgain =
      previous.getReAttack() || ((previous.getReAction() || !previous.isAlreadyReAction()) && previous.dealReAction());
    const ready = actsAgain && prepareActions(previous);
    if (ready) return ready;
  }
  // An extra attack that can't be used immediately is lost.
  previous?.setReAttack(false);
  const next = state._allRolesArray.findIndex((battler, index) => index > state._selectedRoleIndex && canAct(battler));
  if (next < 0) return null;
  state._selectedRoleIndex = next;
  return state._allRolesArray[next]!;
}

export function updateTurn(): void {
  const subject = getNextSubject();
  state._subject = subject;
  if (!subject) return endTurn();
  if (subject.getReAttack() && !subject.isAlreadyReAttack()) return strikeAgain(subject);
  if (!subject.isActor()) return startProcessTurn();
  subject.attackCount = 0;
  for (const hero of ObjectManager.$gameParty.members()) hero.setAlreadyReAttack(false);
  if (!state._isAutomaticWalk && !state._isAutoAttack) return startInput();
  attackFreely(subject.currentAction()!);
  startProcessTurn();
}

/** Lets the hero attack a target of his own choice. */
function attackFreely(action: Game_Action): void {
  action.setTarget(-1);
  action.setAttack();
}

function strikeAgain(subject: Game_Battler): void {
  ObjectManager.$gameParty.makeActions();
  ObjectManager.$gameTroop.makeActions();
  const action = subject.currentAction();
  const target = getDefaultTargets(subject)[0];
  if (action && target) {
    action.setTarget(target.index());
    action.setAttack();
  }
  const chases = subject.isActor() ? subject.getAttackCount() : 0;
  subject.attackCount = chases > 0 ? subject.attackCount + 1 : 0;
  if (chases <= subject.attackCount) {
    subject.setReAttack(false);
    subject.setAlreadyReAttack(true);
    subject.attackCount = 0;
  }
  startProcessTurn();
}

export function startProcessTurn(): void {
  state._phase = 'processTurn';
}

export function processTurn(): void {
  const subject = state._subject!;
  const action = subject.currentAction();
  state._processTurn = true;
  if (action) {
    action.prepare();
    if (action.isValid()) startAction();
    subject.removeCurrentAction();
  } else {
    subject.onAllActionsEnd();
    state._logWindow?.displayAutoAffectedStatus(subject);
    state._logWindow?.displayCurrentState(subject);
    state._logWindow?.displayRegeneration(subject);
    state._phase = 'turn';
  }
  state._processTurn = false;
  hud()?.hideAllButton();
}

export function endTurn(): void {
  state._phase = 'turnEnd';
  state._preemptive = state._surprise = false;
  for (const battler of allBattleMembers()) {
    if (battler.isAlive() && battler.everyTurnRecovery(TurnGain.MANA) !== 0) battler.recoverMpOnTurnEnd();
    if (battler.isActor() && battler.everyTurnRecovery(TurnGain.EXPERIENCE) !== 0) battler.gainExpOnTurnEnd();
    if (battler.isAlive() && battler.everyTurnRecovery(TurnGain.HEALTH) !== 0) battler.recoverHpOnTurnEnd();
    if (battler.isAlive() && battler.mp > 0 && battler.everyTurnLoss(TurnLoss.MANA) !== 0) battler.lossMpOnTurnEnd();
    if (battler.isAlive() && battler.everyTurnLoss(TurnLoss.HEALTH) !== 0) battler.lossHpOnTurnEnd();
    battler.onTurnEnd();
    state._logWindow?.displayAutoAffectedStatus(battler);
    state._logWindow?.displayRegeneration(battler);
  }
  state._turnForced = false;
}

// -------------------------------------------------------------- the player's commands

export function startInput(): void {
  state._phase = 'input';
  actingNow()?.setActionState('inputting');
  // If a story has just stopped the automatic attack, only its button is visible.
  hud()?.hideAllButton();
}
/** The battler whose turn it is. */
export const currentActor = (): Game_Battler | undefined => actingNow();
export function clearActor(): void {
  state._selectedRoleIndex = -1;
}
/** The action for which the player is giving commands. */
export function inputtingAction(): Game_Action | null {
  const hero = actingNow();
  return hero?.isActor() && hero.isAlive() ? (hero.currentAction() ?? null) : null;
}

export function startWaitingSelect(): void {
  clearAllMemberState();
  setActorsState();
  setEnemysState();
  state._phase = 'waitingSelect';
}
const clearMarks = (battlers: readonly Game_Battler[]) => {
  for (const battler of battlers) {
    if (!battler.waitingSelect()) continue;
    battler.setWaitingSelect(false);
    battler.requestEffect('appear');
  }
};
export const clearActorsState = (): void => clearMarks(ObjectManager.$gameParty.members());
export const clearEnemysState = (): void => clearMarks(ObjectManager.$gameTroop.members());
export const clearAllMemberState = (): void => clearMarks(allBattleMembers());

export function setActorsState(): void {
  const action = inputtingAction();
  if (!state._subject || !action?.isForFriend()) return;
  const forFallen = action.isForDeadFriend();
  for (const hero of ObjectManager.$gameParty.members())
    hero.setWaitingSelect(forFallen ? hero.isDead() : hero.isAlive());
}
export function setEnemysState(): void {
  const action = inputtingAction();
  if (!state._subject || !action?.isForOpponent()) return;
  const targets = action.isSkill() ? defaultEnemyTargets(state._subject) : spirits();
  for (const enemy of targets) enemy.setWaitingSelect(true);
}
