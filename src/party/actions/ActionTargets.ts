/**
 * Finds the targets of an action: by its range, by the player's choice, at random, or around the target of a
 * penetrating attack.
 */
import { randomBelow } from '../../engine/base/random';
import { BattlerCodes } from '../../state/battlerCodes';
import { ATTACK_SKILL } from '../../state/ids';
import { Scope } from '../../state/scopes';
import type { Game_Battler } from '../battlers/Game_Battler';
import type { Game_Unit } from '../units/Game_Unit';
import type { Choice } from './ActionChoice';
import type { Game_Action } from './Game_Action';

const GRID = [0, 1, 2];

type Cell = readonly [column: number, row: number];
type Targets = (Game_Battler | undefined)[];

const NEXT: readonly Cell[] = [
  [-1, 0],
  [1, 0],
  [0, -1],
  [0, 1],
];
const column = (x: number, rows: readonly number[] = GRID): Cell[] => rows.map((row): Cell => [x, row]);
const others = (index: number) => GRID.filter((other) => other !== index);

/**
 * Cells around the target that a penetrating attack can reach, by type. `behind` is the direction away from the
 * attacker.
 */
const PENETRATIONS: readonly ((x: number, y: number, behind: number) => Cell[])[] = [
  (x, y, behind) => [1, 2].map((steps): Cell => [x + steps * behind, y]),
  (x, y) => others(x).map((other): Cell => [other, y]),
  (x, y) => column(x, others(y)),
  (x, y) => NEXT.map(([right, down]): Cell => [x + right, y + down]),
  (x, y) => GRID.flatMap((other) => column(other)).filter(([cx, cy]) => cx !== x || cy !== y),
  (x, y) => [...column(x, others(y)), ...column(x + 1)],
  (x, y) => [...column(x, others(y)), ...column(x - 1)],
];
const STRAIGHT_ON = 0;

export const ActionTargets = {
  /** The targets. Enemies use this function, heroes the next one: they choose in different ways. */
  makeTargets(): Game_Battler[] {
    return targetsBy(this, () => this.targetsForOpponents());
  },
  new_makeTargets(): Game_Battler[] {
    return targetsBy(this, () => this.new_targetsForOpponents());
  },
  /** Removes duplicates and missing targets. */
  repeatTargets(targets: Targets): Game_Battler[] {
    return [...new Set(targets)].filter((target): target is Game_Battler => !!target);
  },

  targetsForOpponents(): Targets {
    return opponentsBy(this, () => this.bestAttackMode());
  },
  new_targetsForOpponents(): Targets {
    return opponentsBy(this, () => this.new_bestAttackMode());
  },

  targetsForFriends(): Targets {
    const side = this.friendsUnit();
    const isChosen = this._targetIndex >= 0;
    if (this.isForUser()) return [this.subject()!];
    if (this.isForDeadFriend())
      return this.isForAll() ? side.deadMembers() : [side.smoothDeadTarget(this._targetIndex)];
    if (this.isForAll()) return side.aliveMembers();
    return [isChosen ? side.smoothTarget(this._targetIndex) : side.randomTarget()];
  },

  randomTargets(): Game_Battler[] {
    return this.randomSort(this.aliveTargets(this.subject()!)).slice(0, this.numTargets());
  },
  randomSort(targets: readonly Game_Battler[]): Game_Battler[] {
    const remaining = [...targets];
    return targets.flatMap(() => remaining.splice(randomBelow(remaining.length), 1));
  },

  /** Target of a confused battler: an opponent at level 1, anybody at level 2, somebody on its own side at level 3. */
  confusionTarget(): Game_Battler | undefined {
    const level = this.subject()!.confusionLevel();
    const isOpponent = level === 1 || (level === 2 && randomBelow(2) === 0);
    return (isOpponent ? this.opponentsUnit() : this.friendsUnit()).randomTarget();
  },

  // ---------------------------------------------------------------- penetrating attacks

  chuantouEffect(target: Game_Battler): Game_Battler[] {
    const subject = this.subject()!;
    const traits = subject.traits(BattlerCodes.TRAIT_PENETRATE);
    if (!traits.length) return [];
    const { _matrixX: x, _matrixY: y } = target;
    const behind = subject.isActor() ? 1 : -1;
    const cells = traits.flatMap(({ dataId }) => PENETRATIONS[dataId]?.(x, y, behind) ?? []);
    const limit = traits.some(({ dataId }) => dataId === STRAIGHT_ON) ? 1 : 0;
    const found = this.chuantouTargets(this.aliveTargets(subject), cells, limit);
    // Only rates below 1 reduce the damage.
    const rate = Math.min(1, ...traits.map(({ value }) => Number(value)).filter((share) => share < 1));
    for (const battler of found) battler.setDamageRate(rate);
    return found;
  },
  /** Opponents on the given cells, at most `targetCount`; 0 for no limit. */
  chuantouTargets(
    aliveTargetArray: readonly Game_Battler[],
    targetMatrixArray: readonly Cell[],
    targetCount: number,
  ): Game_Battler[] {
    const found = aliveTargetArray.filter((battler) =>
      targetMatrixArray.some(([x, y]) => battler._matrixX === x && battler._matrixY === y),
    );
    return targetCount ? found.slice(0, targetCount) : found;
  },

  /** Targets of an effect with its own range. Random targets may include the same battler twice. */
  getTargetsForFriendsByScope(scope: number): Game_Battler[] {
    const side = scope < Scope.ONE_FRIEND ? this.opponentsUnit() : this.friendsUnit();
    const randomTargets = (count: number) => Array.from({ length: count }, () => side.randomTarget());
    const targetsByScope: Readonly<Record<number, () => Targets>> = {
      [Scope.ONE]: () => randomTargets(1),
      [Scope.ALL]: () => side.aliveMembers(),
      [Scope.ONE_BY_CHANCE]: () => randomTargets(1),
      [Scope.TWO_BY_CHANCE]: () => randomTargets(2),
      [Scope.THREE_BY_CHANCE]: () => randomTargets(3),
      [Scope.FOUR_BY_CHANCE]: () => randomTargets(4),
      [Scope.ONE_FRIEND]: () => randomTargets(1),
      [Scope.ALL_FRIENDS]: () => side.aliveMembers(),
      [Scope.ONE_FALLEN]: () => [side.randomDeadTarget()],
      [Scope.ALL_FALLEN]: () => side.deadMembers(),
      [Scope.USER]: () => [this.subject()!],
    };
    return (targetsByScope[scope]?.() ?? []).filter((target): target is Game_Battler => !!target);
  },
} satisfies ThisType<Game_Action>;

function targetsBy(action: Game_Action, opponents: () => Targets): Game_Battler[] {
  if (!action._forcing && action.subject()!.isConfused()) return action.repeatTargets([action.confusionTarget()]);
  if (action.isForOpponent()) return action.repeatTargets(opponents());
  return action.repeatTargets(action.isForFriend() ? action.targetsForFriends() : []);
}

function opponentsBy(action: Game_Action, choose: () => Choice): Targets {
  if (action.isForRandom()) return action.randomTargets();
  if (action.isForAll()) return action.opponentsUnit().aliveMembers();
  const targets = action._targetIndex < 0 ? chosenBy(action, choose) : lineOf(action, action.opponentsUnit());
  const first = targets[0];
  return first && action.isSkill() && action.item().id === ATTACK_SKILL
    ? [...targets, ...action.chuantouEffect(first)]
    : targets;
}

function chosenBy(action: Game_Action, choose: () => Choice): Targets {
  const { skillID, targets } = choose();
  action.setSkill(skillID);
  return targets.length ? targets : action.randomTargets();
}

function lineOf(action: Game_Action, side: Game_Unit): Targets {
  const target = side.smoothTarget(action._targetIndex);
  const isByChance = action.isHorizontalRandom() || action.isVerticalRandom();
  const lineTarget = (isByChance && side.randomTarget()) || target;
  if (!lineTarget) return [];
  if (action.isHorizontal()) return side.horizontalMembers(lineTarget._matrixX);
  return action.isVertical() ? side.verticalMembers(lineTarget._matrixY) : [target];
}
