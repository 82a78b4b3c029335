/**
 * Helpers for tests of the tactics rules: the campaign of the sample world, in which some tables or rules can be
 * replaced.
 */
import { vi } from 'vitest';
import { GameDataManager } from '../state/GameDataManager';
import { freshTables } from '../state/testing';
import { Chess } from './Chess';
import { Const } from './Const';
import type { BattleControler } from './control/BattleControler';
import { WarState } from './control/states';
import type { WarField } from './control/surroundings';
import { SRPGApp } from './SRPGApp';
import { Script } from './script/Script';
import type { ModConst } from './settings/ModConst';
import { Sprite_SBattlerMove } from './unit/Sprite_SBattlerMove';

export function loadTables(tables: Record<string, unknown> = {}, rules: Partial<ModConst> = {}): void {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  Object.assign(GameDataManager, freshTables('tactics'), tables);
  new Chess().didFinishLaunching();
  Object.assign(SRPGApp.modConst, rules);
}

/** Creates a campaign with a unit for every hero. The sides are empty. */
export function newCampaign(tables?: Record<string, unknown>, rules?: Partial<ModConst>): typeof SRPGApp.history {
  loadTables(tables, rules);
  SRPGApp.history.InitHistory();
  return SRPGApp.history;
}

const SIZE = 12;

/** Creates an open field of twelve by twelve tiles with these units, all in full health. */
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

/** Handles a tap by the computer in the same way as the real field. A walk takes no time here. */
function tap(battle: BattleControler, x: number, y: number): void {
  const { history } = SRPGApp;
  const [column, row] = [x, y].map((pixel) => Math.floor(pixel / Const.SCENE_TILE_WIDTH)) as [number, number];
  if (battle.battle_state === WarState.WAIT_COMMAND) {
    history.cur_actor = history.FindActorPosition(column, row);
    battle.ShowMoveRegion();
  } else if (battle.battle_state === WarState.SHOW_ACTION_GAIN) battle.ActorDoAction();
  else {
    const index = battle.ai.mostGain!.moveIndex;
    battle.MoveActor(index);
    const { point } = Sprite_SBattlerMove.moveList![index]!;
    Object.assign(history.cur_actor!, point, { style: Const.ACTOR_STATE_NORMAL });
    Script.setWaitMode('');
  }
}

/** A battlefield without any display. */
export const unseenField = (battle: BattleControler): WarField => ({
  autopointClicked: (x, y) => tap(battle, x, y),
  GenerateActorList: () => {},
  showInfo: () => {},
  showStateChange: () => {},
  rect_highlight: { x: 0, y: 0, width: 0, height: 0 },
  highlight_frame: -1,
  curPointActor: null,
  pointAtSubject: () => {},
  forgetSubject: () => {},
});

/** Creates a command with fields that otherwise come from a script file. */
export function commandOf<Command extends Script>(Kind: new () => Command, fields: Partial<Command>): Command {
  return Object.assign(new Kind(), fields);
}
/** Runs a command of a battle until it is done or has failed. Returns its result for each step. */
export function runCommand(command: Script, eachStep: (step: number) => void = () => {}): number[] {
  const results: number[] = [];
  do {
    results.push(command.HandleScript());
    eachStep(results.length);
  } while (results.at(-1)! > 0);
  command.frame = 0;
  return results;
}
