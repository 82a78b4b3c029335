/** The conditions that a branch of an event can check. */
import { Input } from '../../../app/input/Input';
import { DataController } from '../../../state/DataController';
import { GameDataManager } from '../../../state/GameDataManager';
import { ObjectManager } from '../../../state/ObjectManager';
import { scriptHolds } from '../../script/runScript';
import type { Game_Interpreter } from '../Game_Interpreter';
import { variable } from './command';

const COMPARED: readonly ((a: number, b: number) => boolean)[] = [
  (a, b) => a === b,
  (a, b) => a >= b,
  (a, b) => a <= b,
  (a, b) => a > b,
  (a, b) => a < b,
  (a, b) => a !== b,
];

// biome-ignore lint/suspicious/noExplicitAny: what an operand is depends on the question
type Question = (interpreter: Game_Interpreter, ...operands: any[]) => unknown;

const ABOUT_HERO: readonly ((hero: NonNullable<ReturnType<typeof heroOf>>, operand: never) => unknown)[] = [
  (hero) => ObjectManager.$gameParty.members().includes(hero),
  (hero, name) => hero.name === name,
  (hero, id) => hero.isClass(GameDataManager.$dataClasses[id]),
  (hero, id) => hero.hasSkill(id),
  (hero, id) => hero.hasWeapon(GameDataManager.$dataWeapons[id]),
  (hero, id) => hero.hasArmor(GameDataManager.$dataArmors[id]),
  (hero, id) => hero.isStateAffected(id),
];
const heroOf = (id: number) => DataController.getActor(id);

/** Conditions by their codes, in the order of `Question` in `commandCodes.ts`. */
const QUESTIONS: readonly Question[] = [
  (_, id, isOff) => GameDataManager.gameSwitches.value(id) === (isOff === 0),
  (_, id, byVariable, operand, comparison) =>
    COMPARED[comparison]?.(variable(id), byVariable ? variable(operand) : operand),
  (interpreter, letter, isOff) => {
    if (!interpreter.eventId()) return false;
    const key = [interpreter._mapId, interpreter.eventId(), letter].join();
    return GameDataManager.gameSelfSwitches.value(key) === (isOff === 0);
  },
  (_, seconds, atMost) => {
    const timer = ObjectManager.$gameTimer;
    return timer.isWorking() && (atMost ? timer.seconds() <= seconds : timer.seconds() >= seconds);
  },
  (_, id, test, operand) => {
    const hero = heroOf(id);
    return hero && ABOUT_HERO[test]?.(hero, operand as never);
  },
  (_, index, test, stateId) => {
    const enemy = ObjectManager.$gameTroop.members()[index];
    return enemy && (test === 0 ? enemy.isAlive() : test === 1 && enemy.isStateAffected(stateId));
  },
  (interpreter, characterId, direction) => interpreter.character(characterId)?.direction() === direction,
  (_, amount, comparison) => {
    const gold = ObjectManager.$gameParty.gold();
    return [gold >= amount, gold <= amount, gold < amount][comparison];
  },
  (_, id) => ObjectManager.$gameParty.hasItem(GameDataManager.$dataItems[id]),
  (_, id, includesEquipped) => ObjectManager.$gameParty.hasItem(GameDataManager.$dataWeapons[id], includesEquipped),
  (_, id, includesEquipped) => ObjectManager.$gameParty.hasItem(GameDataManager.$dataArmors[id], includesEquipped),
  (_, button) => Input.isPressed(button),
  (interpreter, text) => scriptHolds(text, interpreter),
  (_, id) => {
    const vehicle = ObjectManager.$gameMap.vehicle(id);
    return vehicle && ObjectManager.$gamePlayer.vehicle() === vehicle;
  },
];

export function isConditionTrue(interpreter: Game_Interpreter, [type, ...operands]: unknown[]): boolean {
  return !!QUESTIONS[type as number]?.(interpreter, ...operands);
}
