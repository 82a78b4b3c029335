/**
 * Runs an action as a sequence of steps: motions, animations, waits and, in the middle, its effect. The skill or item
 * defines the steps before and after; the middle is the same for all.
 */
import { leadingNumber } from '../../engine/base/num';
import { isTrue } from '../../engine/expr';
import type { Game_Battler } from '../../party/battlers/Game_Battler';
import type { Game_Actor } from '../../party/heroes/Game_Actor';
import { services } from '../../services';
import { EffectCode } from '../../state/effectCodes';
import { GameDataManager } from '../../state/GameDataManager';
import { ObjectManager } from '../../state/ObjectManager';
import type { Seq, SkillRow, Usable } from '../../state/rows';
import { ACTION_PHASES, BattleState, newCourse, state } from '../BattleState';
import { makeActionTargets } from './keywords';
import { invokeAction } from './resolution';

const EFFECT: readonly Seq[] = [['ACTION EFFECT'], ['WAIT', [12]], ['DEATH BREAK']];
const BETWEEN: Seq = ['WAIT', [10]];
/** Percentage of all mana from which a skill counts as strong. */
const GREAT = 12;
const MOTION_WAIT = 12;
const ACTION_WAIT = 20;
/** Type of attack motion for shooting. */
const BY_SHOT = 2;

const hud = () => services.BattleMenuController?.getInstance();
const log = () => state._logWindow!;
const item = () =>
  state._action!.item() as Usable & Record<`${'setup' | 'follow' | 'finish'}Actions`, Seq[] | undefined>;
type Values = readonly (string | number)[];

const existing = (targets: readonly (Game_Battler | null | undefined)[]) =>
  targets.filter((target): target is Game_Battler => !!target);

// -------------------------------------------------------------- start and end

export function startAction(): void {
  const subject = state._subject;
  const action = subject?.currentAction();
  if (!subject || !action?.item()) return endAction();
  state._action = action;
  const targets = subject.isActor() ? action.new_makeTargets() : action.makeTargets();
  if (!action.isValid()) return;
  setTargets(targets);
  state._course = {
    ...newCourse(),
    allTargets: [...targets],
    individualTargets: [...targets],
    isStrong: ((action.item() as SkillRow).mpCostPercent ?? 0) >= GREAT,
    phaseSteps: [...ACTION_PHASES],
  };
  if (state._course.isStrong && !strikesByHand()) BattleState.getSprite(subject)?.stepForward();
  hud()?.showSkillInfo(action.item().iconIndex, action.item().name);
  state._phase = 'phaseChange';
  subject.useItem(action.item());
  action.applyGlobal();
  action.applyItemEffectState();
}

/** True for a battler who shoots. Without a weapon, the weapons that his class can use decide. */
function shoots(battler: Game_Battler): boolean {
  const { attackMotions } = GameDataManager.$dataSystem;
  const weaponType = battler.weapons()[0]?.wtypeId;
  const types = weaponType ? [weaponType] : [...attackMotions.keys()].filter((type) => battler.isEquipWtypeOk(type));
  return types.length > 0 && types.every((type) => attackMotions[type]?.type === BY_SHOT);
}
/** True if the attacker has to run to his target: he attacks a single enemy and doesn't shoot. */
function strikesByHand(): boolean {
  const { _action: action, _subject: subject } = state;
  const [target, ...others] = state._course.allTargets;
  const meetsOne = !!target && !others.length && target.isActor() !== subject!.isActor();
  return meetsOne && !action!.isForAll() && action!.isPhysical() && !shoots(subject!);
}
function runToTarget(): void {
  const target = strikesByHand() && BattleState.getSprite(state._course.allTargets[0]!);
  if (target) BattleState.getSprite(state._subject!)?.closeIn(target);
}

export function setTargets(targets: readonly (Game_Battler | null | undefined)[]): void {
  state._targets = existing(targets);
}

function repeatedSteps(list: readonly Seq[]): Seq[] {
  const repeats = Math.max(state._action!.numRepeats(), 1);
  return Array.from({ length: repeats }, (_, index) => [...(index ? [BETWEEN] : []), ...list, ...EFFECT]).flat();
}

export function updatePhase(): void {
  const step = state._course.phaseSteps.shift();
  if (!step) return endAction();
  state._phase = 'actionList';
  setTargets(state._course.allTargets);
  state._course.conditions = [];
  const isWhole = state._action!.isWhole();
  if (step === 'whole') state._course.actionList = isWhole ? repeatedSteps(BattleState.DefaultActionWhole) : [];
  else if (step === 'target') {
    state._phase = 'actionTargetList';
    setTargets(state._course.individualTargets.slice(0, 1));
    state._course.actionList = isWhole ? [] : repeatedSteps(BattleState.DefaultActionTarget);
  } else state._course.actionList = [...(item()[`${step}Actions`] ?? [])];
}

export function endAction(): void {
  state._subject?.onAllActionsEnd();
  // An attack ends here early if it has no target left, so the figure hasn't stepped back yet.
  if (state._subject?.isAppeared()) BattleState.getSprite(state._subject)?.stepBack();
  if (state._processingForcedAction) {
    state._subject?.removeCurrentAction();
    state._phase = state._preForcePhase;
  }
  state._processingForcedAction = false;
  const waiting = state._forceActionQueue.shift();
  if (waiting) {
    Object.assign(state, waiting);
    // If the forced action started between two turns, there is no interrupted action to continue.
    if (!waiting._subject || waiting._subject.isAppeared()) return;
  }
  state._phase = 'turn';
}

// -------------------------------------------------------------- running the steps

/** Runs steps until one of them needs time. */
export function updateActionList(): void {
  for (let entry = state._course.actionList.shift(); ; entry = state._course.actionList.shift()) {
    if (!entry) {
      state._phase = 'phaseChange';
      return;
    }
    if (!actionConditionsMet(entry)) continue;
    // A target may collapse only after the fatal hit has been shown.
    for (const target of state._targets) if (target.hp === 0) target.removeImmortal();
    if (state._action!.isAttack()) {
      setTargets(state._targets.filter(({ hp }) => hp > 0));
      if (!state._targets.length) {
        state._phase = 'phaseChange';
        return;
      }
    }
    if (!processActionSequenceCheck(...splitStep(entry))) return;
  }
}

export function updateActionTargetList(): void {
  for (let entry = state._course.actionList.shift(); ; entry = state._course.actionList.shift()) {
    if (!entry) state._phase = 'phaseChange';
    else if (!actionConditionsMet(entry) || processActionSequenceCheck(...splitStep(entry))) continue;
    break;
  }
  hud()?.hideSkillInfo();
}

const splitStep = ([word, values = []]: Seq): [string, Values] => [String(word), values as Values];

// -------------------------------------------------------------- conditions

function holds(text: string): boolean {
  const { _subject: subject, _targets: targets, _action: action } = state;
  const target = targets[0];
  const critical = !!target?.result().critical;
  return isTrue(text, { subject, user: subject, target, critical, targets, action, item: action?.item() });
}

/** Tells whether a step runs. Steps that only open or close a branch never do. */
export function actionConditionsMet([word]: Seq): boolean {
  const text = String(word);
  const level = state._course.conditions.at(-1);
  const elseBranch = /ELSE(?: IF (.*))?/i.exec(text);
  if (elseBranch) {
    if (!level) return false;
    if (level.holds) Object.assign(level, { holds: false, hasRun: true });
    else if (!level.hasRun) level.holds = level.hasRun = elseBranch[1] === undefined || holds(elseBranch[1]);
    return false;
  }
  if (text.toUpperCase() === 'END') {
    state._course.conditions.pop();
    return false;
  }
  return !level || level.holds;
}

export function actionIfConditions(text: string): boolean {
  state._course.conditions.push({ holds: holds(text), hasRun: false });
  return true;
}

export function processActionSequenceCheck(word: string, values: Values): boolean {
  const condition = /IF (.*)/i.exec(word)?.[1];
  return condition === undefined ? processActionSequence(word.toUpperCase(), values) : actionIfConditions(condition);
}

// -------------------------------------------------------------- the steps

/** Runs a step. Returns true if the next one may follow immediately. */
type Step = (values: Values) => boolean;

const waitsAfter = (step: (values: Values) => void): Step => {
  return (values) => {
    step(values);
    return false;
  };
};
const goesOn = (step: (values: Values) => void): Step => {
  return (values) => {
    step(values);
    return true;
  };
};

const targetsNamed = ([keyword]: Values) => (keyword === undefined ? [] : makeActionTargets(String(keyword)));
/** Targets on which a step is shown. Randomly chosen targets are all shown at once. */
const shownTargets = (values: Values) => {
  if (state._action!.isForRandom()) return state._course.individualTargets;
  return values[0] === undefined ? state._targets : targetsNamed(values);
};
const once = (battlers: readonly Game_Battler[]) => [...new Set(battlers)];
const visibleHero = (battler?: Game_Battler | null) =>
  !!battler?.isActor() && (battler as Game_Actor).isSpriteVisible();

const steps: Readonly<Record<string, Step>> = {
  '': () => true,
  'ACTION ANIMATION': goesOn((values) => {
    const targets = once(shownTargets(values));
    const mirror = String(values[1] ?? '').toUpperCase() === 'MIRROR';
    const { animationId, effect, mp3 } = item() as Usable & { effect?: string; mp3?: number };
    BattleState.setEffectSound(Number(mp3) || 0);
    if (animationId >= 0) log().showNormalAnimation(targets, animationId, mirror, effect);
    else if (mirror) log().showActorAtkAniMirror(state._subject!, targets);
    else log().showAttackAnimation(state._subject!, targets);
  }),
  'ACTION COMMON EVENT': waitsAfter(() => {
    for (const { code, dataId } of item().effects) {
      if (code === EffectCode.COMMON_EVENT) GameDataManager.gameTemp.reserveCommonEvent(dataId);
    }
  }),
  'ACTION EFFECT': goesOn((values) => {
    for (const target of shownTargets(values)) {
      const wasDead = target.isDead();
      invokeAction(state._subject!, target);
      if (!wasDead && target.isDead()) target.performCollapse();
    }
  }),
  'ANI WAIT': waitsAfter(([count]) => {
    log()._waitCount = Math.floor(4 * leadingNumber(count));
  }),
  'CAST ANIMATION': goesOn(() => {
    const subject = state._subject!;
    const action = state._action!;
    const { castAnimation = 0 } = item() as Usable & { castAnimation?: number };
    const isSpell = action.isSkill() && !action.isAttack() && !action.isGuard() && castAnimation > 0;
    if (isSpell && (GameDataManager.isSideView() || subject.isEnemy())) {
      log().showAnimation(subject, [subject], castAnimation);
    }
  }),
  'CLEAR BATTLE LOG': waitsAfter(() => log().clear()),
  'DEATH BREAK': () => {
    if (!state._subject?.isDead()) return true;
    state._targets = [];
    state._course.actionList = [];
    state._course.individualTargets = [];
    state._phase = 'phaseChange';
    return false;
  },
  'DISPLAY ACTION': waitsAfter(() => {}),
  IMMORTAL: goesOn((values) => {
    const isImmortal = isTrue(String(values[1] ?? '').toLowerCase());
    for (const battler of once(targetsNamed(values))) {
      if (isImmortal) battler.addImmortal();
      else battler.removeImmortal();
    }
  }),
  'MOTION WAIT': (values) => {
    if (!visibleHero(targetsNamed(values)[0])) return true;
    log()._waitCount += MOTION_WAIT;
    return false;
  },
  'PERFORM ACTION': () => {
    state._subject!.performAction(state._action!);
    runToTarget();
    if (!visibleHero(state._subject)) return true;
    log()._waitCount += Math.floor(ACTION_WAIT / state._speedType);
    return false;
  },
  'PERFORM FINISH': goesOn(() => {
    state._subject!.performActionEnd();
    const { $gameParty, $gameTroop } = ObjectManager;
    for (const battler of [...$gameParty.aliveMembers(), ...$gameTroop.aliveMembers()]) battler.spriteReturnHome();
  }),
  'PERFORM START': goesOn(() => {}),
  WAIT: waitsAfter(([count]) => {
    log()._waitCount = Math.trunc(leadingNumber(count));
  }),
  'WAIT FOR ANIMATION': waitsAfter(() => log().setWaitMode('animation')),
  'WAIT FOR EFFECT': waitsAfter(() => log().setWaitMode('effect')),
  'WAIT FOR MOVEMENT': waitsAfter(() => log().setWaitMode('movement')),
  'WAIT FOR NEW LINE': waitsAfter(() => log().waitForNewLine()),
  'WAIT FOR POPUPS': waitsAfter(() => log().setWaitMode('popups')),
};
const SYNONYMS: Readonly<Record<string, string>> = { ANIWAIT: 'ANI WAIT', 'ANIMATION WAIT': 'ANI WAIT' };

/** Runs the step with this keyword. Unknown keywords are ignored. */
export function processActionSequence(word: string, values: Values): boolean {
  return steps[SYNONYMS[word] ?? word]?.(values) ?? false;
}

// -------------------------------------------------------------- actions forced by a story

export const isActionForced = (): boolean => !!state._actionForcedBattler;

/**
 * Interrupts the running action until the forced one has ended. If several actions are forced at the same time, only
 * the last one runs.
 */
export function forceAction(battler: Game_Battler): void {
  const { _subject, _action, _targets, _phase, _course } = state;
  _subject?.clearResult();
  if (!isActionForced()) state._forceActionQueue.push({ _subject, _action, _targets, _phase, _course });
  state._actionForcedBattler = battler;
  state._actionBattlers = state._actionBattlers.filter((other) => other !== battler);
}

export function processForcedAction(): void {
  state._preForcePhase = state._phase;
  state._processingForcedAction = true;
  state._turnForced = true;
  state._subject = state._actionForcedBattler;
  state._actionForcedBattler = null;
  startAction();
  state._subject?.removeCurrentAction();
}
