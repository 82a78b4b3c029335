/** The type of a command in event lists, and helpers that many commands share. */
import { DataController } from '../../../state/DataController';
import { GameDataManager } from '../../../state/GameDataManager';
import { ObjectManager } from '../../../state/ObjectManager';
import type { Game_Interpreter } from '../Game_Interpreter';

/**
 * Runs a command. If it returns false, the list doesn't advance: it stays at this command, to repeat it, or at the
 * position that the command has set. It continues in a later step.
 */
// biome-ignore lint/suspicious/noExplicitAny: each code has parameters of its own
export type CommandHandler = (interpreter: Game_Interpreter, parameters: any[]) => unknown;
export type Commands = Readonly<Record<`command${number}`, CommandHandler>>;

export const variable = (id: number): number => GameDataManager.gameVariables.value(id);
export const isMessageBusy = (): boolean => GameDataManager.gameMessage.isBusy();
export const inBattle = (): boolean => ObjectManager.$gameParty.inBattle();

/** Returns the numbers themselves or, with `byVariable`, the values of the variables with these ids. */
export const designated = (byVariable: unknown, ...numbers: number[]): number[] =>
  byVariable ? numbers.map(variable) : numbers;

/** Ends the command and the current step, since the next command has to wait for what this one has started. */
export function yieldAfter(interpreter: Game_Interpreter, waitMode = ''): false {
  if (waitMode) interpreter.setWaitMode(waitMode);
  interpreter._index += 1;
  return false;
}

/** Amount by which a value changes, from a constant or a variable. It is negative for a loss. */
export function operateValue(operation: number, operandType: number, operand: number): number {
  const value = operandType === 0 ? operand : variable(operand);
  return operation === 0 ? value : -value;
}

type Each<T> = (battler: T) => void;
type Hero = ReturnType<typeof ObjectManager.$gameParty.members>[number];
type Enemy = ReturnType<typeof ObjectManager.$gameTroop.members>[number];

/** Calls back for all heroes of the party if `param` is 0, otherwise for the hero with that id. */
export function iterateActorId(param: number, callback: Each<Hero>): void {
  const hero = param && DataController.getActor(param);
  if (hero) callback(hero);
  if (param === 0) ObjectManager.$gameParty.members().forEach(callback);
}

export function iterateActorEx(byVariable: number, param: number, callback: Each<Hero>): void {
  iterateActorId(byVariable ? variable(param) : param, callback);
}

/** Calls back for all enemies if `param` is negative, otherwise for the enemy with that index. */
export function iterateEnemyIndex(param: number, callback: Each<Enemy>): void {
  const troop = ObjectManager.$gameTroop.members();
  for (const enemy of param < 0 ? [...troop] : [troop[param]]) if (enemy) callback(enemy);
}

/** Calls back for heroes or enemies, but only during a battle. */
export function iterateBattler(isHero: number, param: number, callback: Each<Hero | Enemy>): void {
  if (!inBattle()) return;
  if (isHero) iterateActorId(param, callback);
  else iterateEnemyIndex(param, callback);
}

interface Target {
  hp: number;
  isAlive(): boolean;
  isDead(): boolean;
  gainHp(value: number): void;
  performCollapse(): void;
}

export function changeHp(target: Target, value: number, allowDeath: boolean): void {
  if (!target.isAlive()) return;
  target.gainHp(!allowDeath && target.hp <= -value ? 1 - target.hp : value);
  if (target.isDead()) target.performCollapse();
}
