/** Commands for switches, variables, the countdown, and settings of the game. */
import { randomBelow } from '../../../engine/base/random';
import { STEPS_PER_SECOND } from '../../../engine/time/units';
import { services } from '../../../services';
import { DataController } from '../../../state/DataController';
import { GameDataManager } from '../../../state/GameDataManager';
import { ObjectManager } from '../../../state/ObjectManager';
import { scriptValue } from '../../script/runScript';
import type { Game_Interpreter } from '../Game_Interpreter';
import { type CommandHandler, type Commands, variable } from './command';

const STATISTICS = 8;

/** Operations on a variable, by their codes. A script may also yield a text, which is stored unchanged. */
const OPERATIONS: readonly ((old: number, value: number) => number)[] = [
  (_, value) => value,
  (old, value) => old + value,
  (old, value) => old - value,
  (old, value) => old * value,
  (old, value) => old / value,
  (old, value) => old % value,
];

function operateVariable(id: number, operation: number, value: number): void {
  const operate = OPERATIONS[operation];
  if (operate) DataController.setVariablesValue(id, operate(variable(id), value));
}

/** Parameter of a battler by its number; 0 if there is no such parameter. */
const statistic = (battler: { param(id: number): number }, index: number) =>
  index >= 0 && index < STATISTICS ? battler.param(index) : 0;

// biome-ignore lint/suspicious/noExplicitAny: what a parameter is depends on the question
const GAME_DATA: readonly ((interpreter: Game_Interpreter, first: any, second: any) => unknown)[] = [
  (_, id) => ObjectManager.$gameParty.numItems(GameDataManager.$dataItems[id]),
  (_, id) => ObjectManager.$gameParty.numItems(GameDataManager.$dataWeapons[id]),
  (_, id) => ObjectManager.$gameParty.numItems(GameDataManager.$dataArmors[id]),
  (_, id, property) => {
    const hero = DataController.getActor(id);
    return hero && ([hero.level, hero.currentExp(), hero.hp, hero.mp][property] ?? statistic(hero, property - 4));
  },
  (_, index, property) => {
    const enemy = ObjectManager.$gameTroop.members()[index];
    return enemy && ([enemy.hp, enemy.mp][property] ?? statistic(enemy, property - 2));
  },
  (interpreter, characterId, property) => {
    const character = interpreter.character(characterId);
    if (!character) return 0;
    const { x, y } = character;
    return [x, y, character.direction(), character.screenX(), character.screenY()][property];
  },
  (_, index) => ObjectManager.$gameParty.members()[index]?.actorId(),
  (_, property) => {
    const system = GameDataManager.gameSystem;
    const values = [
      () => ObjectManager.$gameMap.mapId(),
      () => ObjectManager.$gameParty.size(),
      () => ObjectManager.$gameParty.gold(),
      () => ObjectManager.$gameParty.steps(),
      () => system.playtime(),
      () => ObjectManager.$gameTimer.seconds(),
      () => system.saveCount(),
      () => system.battleCount(),
      () => system.winCount(),
      () => system.escapeCount(),
    ];
    return values[property]?.();
  },
];

function gameDataOperand(interpreter: Game_Interpreter, type = 0, param1 = 0, param2 = 0): unknown {
  return GAME_DATA[type]?.(interpreter, param1, param2);
}

const OPERANDS: readonly ((interpreter: Game_Interpreter, ...operand: number[]) => unknown)[] = [
  (_, constant) => constant,
  (_, id) => variable(id),
  () => 0,
  gameDataOperand,
  (interpreter, text) => scriptValue(text, interpreter),
];
const RANDOM = 2;

type Setting = keyof typeof GameDataManager.gameSystem;

function callSystem(name: Setting, ...values: unknown[]): void {
  const system = GameDataManager.gameSystem;
  (system[name] as (...values: unknown[]) => void).apply(system, values);
}

/** Command that disables a part of the game if its parameter is 0, and otherwise enables it. */
const accessCommand =
  (close: Setting, open: Setting): CommandHandler =>
  (_, [allowed]) =>
    callSystem(allowed === 0 ? close : open);

const setting =
  (name: Setting): CommandHandler =>
  (_, [value]) =>
    callSystem(name, value);

export const valueCommands: Commands = {
  command121: (_, [first, last, isOff]) => {
    for (let id = first; id <= last; id++) DataController.setSwitchesValue(id, isOff === 0);
  },
  command122: (interpreter, [first, last, operation, type, ...operand]) => {
    const [minimum, maximum] = operand;
    const value = (OPERANDS[type]?.(interpreter, ...operand) ?? 0) as number;
    for (let id = first; id <= last; id++) {
      operateVariable(id, operation, type === RANDOM ? minimum + randomBelow(maximum - minimum + 1) : value);
    }
  },
  command123: (interpreter, [letter, isOff]) => {
    if (interpreter.eventId())
      DataController.setSelfSwitchesValue([interpreter._mapId, interpreter.eventId(), letter].join(), isOff === 0);
  },
  command124: (_, [isStop, seconds]) => {
    if (isStop) ObjectManager.$gameTimer.stop();
    else ObjectManager.$gameTimer.start(seconds * STEPS_PER_SECOND);
  },
  // The server adds the hero to the party. This only shows the player who has joined.
  command129: (_, [heroId, isLeaving]) => {
    const hero = !isLeaving && DataController.getActor(heroId);
    if (hero) services.GetHeroController?.getInstance().getHero(hero);
  },
  command132: setting('setBattleBgm'),
  command133: setting('setVictoryMe'),
  command134: accessCommand('disableSave', 'enableSave'),
  command135: accessCommand('disableMenu', 'enableMenu'),
  command136: (interpreter, parameters) => {
    accessCommand('disableEncounter', 'enableEncounter')(interpreter, parameters);
    ObjectManager.$gamePlayer.makeEncounterCount();
  },
  command137: accessCommand('disableFormation', 'enableFormation'),
  command138: setting('setWindowTone'),
  command139: setting('setDefeatMe'),
  command140: (_, [vehicleId, bgm]) => ObjectManager.$gameMap.vehicle(vehicleId)?.setBgm(bgm),
};
