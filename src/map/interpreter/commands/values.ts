/** Commands for switches, variables, the countdown, and settings of the game. */
import { randomBelow } from '../../../engine/base/random';
import { STEPS_PER_SECOND } from '../../../engine/time/units';
import { services } from '../../../services';
import { GameDataManager } from '../../../state/GameDataManager';
import { ObjectManager } from '../../../state/ObjectManager';
import { scriptValue } from '../../script/runScript';
import type { Game_Interpreter } from '../Game_Interpreter';
import { type Commands, type Handler, variable } from './command';

const STATISTICS = 8;

const controller = () => services.DataController;
const party = () => ObjectManager.$gameParty;

/** Operations on a variable, by their codes. A script may give a text, which a variable keeps as it is. */
const OPERATIONS: readonly ((old: number, value: number) => number)[] = [
  (_, value) => value,
  (old, value) => old + value,
  (old, value) => old - value,
  (old, value) => old * value,
  (old, value) => old / value,
  (old, value) => old % value,
];

function operateVariable(id: number, operation: number, value: number): void {
  const work = OPERATIONS[operation];
  if (work) controller().setVariablesValue(id, work(variable(id), value));
}

/** Statistic of a battler by its number; 0 when there is none with that number. */
const statistic = (battler: { param(id: number): number }, index: number) =>
  index >= 0 && index < STATISTICS ? battler.param(index) : 0;

// biome-ignore lint/suspicious/noExplicitAny: what a parameter is depends on the question
const GAME_DATA: readonly ((run: Game_Interpreter, first: any, second: any) => unknown)[] = [
  (_, id) => party().numItems(GameDataManager.$dataItems[id]),
  (_, id) => party().numItems(GameDataManager.$dataWeapons[id]),
  (_, id) => party().numItems(GameDataManager.$dataArmors[id]),
  (_, id, what) => {
    const hero = controller().getActor(id);
    return hero && ([hero.level, hero.currentExp(), hero.hp, hero.mp][what] ?? statistic(hero, what - 4));
  },
  (_, index, what) => {
    const enemy = ObjectManager.$gameTroop.members()[index];
    return enemy && ([enemy.hp, enemy.mp][what] ?? statistic(enemy, what - 2));
  },
  (run, who, what) => {
    const character = run.character(who);
    if (!character) return 0;
    const { x, y } = character;
    return [x, y, character.direction(), character.screenX(), character.screenY()][what];
  },
  (_, index) => party().members()[index]?.actorId(),
  (_, what) => {
    const system = GameDataManager.getGameSystem();
    const values = [
      () => ObjectManager.$gameMap.mapId(),
      () => party().size(),
      () => party().gold(),
      () => party().steps(),
      () => system.playtime(),
      () => ObjectManager.$gameTimer.seconds(),
      () => system.saveCount(),
      () => system.battleCount(),
      () => system.winCount(),
      () => system.escapeCount(),
    ];
    return values[what]?.();
  },
];

function gameDataOperand(run: Game_Interpreter, type = 0, param1 = 0, param2 = 0): unknown {
  return GAME_DATA[type]?.(run, param1, param2);
}

const OPERANDS: readonly ((run: Game_Interpreter, ...operand: number[]) => unknown)[] = [
  (_, constant) => constant,
  (_, id) => variable(id),
  () => 0,
  gameDataOperand,
  (run, text) => scriptValue(text, run),
];
const RANDOM = 2;

type Setting = keyof ReturnType<typeof GameDataManager.getGameSystem>;

function call(name: Setting, ...values: unknown[]): void {
  const system = GameDataManager.getGameSystem();
  (system[name] as (...values: unknown[]) => void).apply(system, values);
}

/** Command that closes a part of the game with 0, and else opens it. */
const access =
  (close: Setting, open: Setting): Handler =>
  (_, [allowed]) =>
    call(allowed === 0 ? close : open);

const setting =
  (name: Setting): Handler =>
  (_, [value]) =>
    call(name, value);

export const valueCommands: Commands = {
  command121: (_, [first, last, off]) => {
    for (let id = first; id <= last; id++) controller().setSwitchesValue(id, off === 0);
  },
  command122: (run, [first, last, operation, type, ...operand]) => {
    const [least, most] = operand;
    const value = (OPERANDS[type]?.(run, ...operand) ?? 0) as number;
    for (let id = first; id <= last; id++) {
      operateVariable(id, operation, type === RANDOM ? least + randomBelow(most - least + 1) : value);
    }
  },
  command123: (run, [letter, off]) => {
    if (run.eventId()) controller().setSelfSwitchesValue([run._mapId, run.eventId(), letter].join(), off === 0);
  },
  command124: (_, [stops, seconds]) => {
    if (stops) ObjectManager.$gameTimer.stop();
    else ObjectManager.$gameTimer.start(seconds * STEPS_PER_SECOND);
  },
  // The server gives the hero; this only shows the player who has come.
  command129: (_, [heroId, leaves]) => {
    const hero = !leaves && controller().getActor(heroId);
    if (hero) services.GetHeroController?.getInstance().getHero(hero);
  },
  command132: setting('setBattleBgm'),
  command133: setting('setVictoryMe'),
  command134: access('disableSave', 'enableSave'),
  command135: access('disableMenu', 'enableMenu'),
  command136: (run, parameters) => {
    access('disableEncounter', 'enableEncounter')(run, parameters);
    ObjectManager.$gamePlayer.makeEncounterCount();
  },
  command137: access('disableFormation', 'enableFormation'),
  command138: setting('setWindowTone'),
  command139: setting('setDefeatMe'),
  command140: (_, [vehicleId, bgm]) => ObjectManager.$gameMap.vehicle(vehicleId)?.setBgm(bgm),
};
