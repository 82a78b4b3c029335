/** The sample world's campaign for tests of the tactics rules, with some of its tables or rules replaced. */
import { vi } from 'vitest';
import { tablesOf } from '../../world/index';
import { GameDataManager } from '../state/GameDataManager';
import { Chess } from './Chess';
import { Const } from './Const';
import { SRPGApp } from './SRPGApp';
import type { Script } from './script/Script';
import type { ModConst } from './settings/ModConst';

export function loadTables(tables: Record<string, unknown> = {}, rules: Partial<ModConst> = {}): void {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  Object.assign(GameDataManager, structuredClone(tablesOf('tactics')), tables);
  new Chess().didFinishLaunching();
  Object.assign(SRPGApp.modConst, rules);
}

/** Every hero has a unit afterwards, none of them on a side. */
export function newCampaign(tables?: Record<string, unknown>, rules?: Partial<ModConst>): typeof SRPGApp.history {
  loadTables(tables, rules);
  SRPGApp.history.InitHistory();
  return SRPGApp.history;
}

const SIZE = 12;

/** An open field, twelve tiles each way, with these units of the campaign on it, at full strength. */
export function newBattle(...sides: readonly (readonly { id: number; x: number; y: number; level?: number }[])[]) {
  const { history } = SRPGApp;
  const [battleOwn = [], battleFriend = [], battleEnemy = []] = sides.map((units, relation) =>
    units.map(({ id, x, y, level = 10 }) => {
      const unit = history.actors[id]!;
      unit.SetActorLv(level);
      Object.assign(unit, { relation, real_relation: relation, x, y, hide: 0 });
      unit.InitAbility();
      unit.UpdateSkills();
      unit.setHpMp();
      return unit;
    }),
  );
  Object.assign(history, {
    battleOwn,
    battleFriend,
    battleEnemy,
    game_state: Const.GAME_STATE_BATTLE,
    map_width: SIZE,
    map_height: SIZE,
    map_array: Array.from({ length: SIZE }, () => new Array(SIZE).fill(0)),
  });
  return { battleOwn, battleFriend, battleEnemy };
}

/** A command with what a script's file would fill in. */
export function commandOf<Command extends Script>(Kind: new () => Command, fields: Partial<Command>): Command {
  return Object.assign(new Kind(), fields);
}
/** What a battle's command gives step by step, until it is done or has failed. */
export function runCommand(command: Script, eachStep: (step: number) => void = () => {}): number[] {
  const results: number[] = [];
  do {
    results.push(command.HandleScript());
    eachStep(results.length);
  } while (results.at(-1)! > 0);
  command.frame = 0;
  return results;
}
