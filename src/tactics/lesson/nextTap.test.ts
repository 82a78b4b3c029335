import { beforeEach, expect, it } from 'vitest';
import type { FieldLesson } from '../../state/rows';
import { Chess } from '../Chess';
import { Const } from '../Const';
import { BattleAI } from '../combat/BattleAI';
import { BattleControler } from '../control/BattleControler';
import { WarState } from '../control/states';
import { SRPGApp } from '../SRPGApp';
import '../script/ScriptHandler';
import { newBattle, newCampaign, unseenField } from '../testing';
import type { HistoryActor } from '../unit/HistoryActor';
import { Sprite_SBattlerMove } from '../unit/Sprite_SBattlerMove';
import { nextTap } from './nextTap';

let battle: BattleControler;
let own: HistoryActor;
let ally: HistoryActor;
let enemy: HistoryActor;
const lesson: FieldLesson = { title: '', words: '', hero: 1 };

beforeEach(() => {
  // Otherwise the first sound would create a new campaign in the middle of a test.
  Chess.getInstance();
  newCampaign();
  const sides = newBattle(
    [
      { id: 0, x: 2, y: 5 },
      { id: 1, x: 2, y: 7 },
    ],
    [],
    [{ id: 2, x: 5, y: 5 }],
  );
  [own, ally, enemy] = [...sides.battleOwn, ...sides.battleEnemy] as [HistoryActor, HistoryActor, HistoryActor];
  for (const unit of [own, ally]) unit.action_finished = 0;
  SRPGApp.history.curActionSide = Const.ACTOR_RELATION_OWN;
  BattleControler.auto_running = false;
  battle = new BattleControler();
  battle.ai = new BattleAI();
  battle.scr = unseenField(battle);
  battle.battle_state = WarState.WAIT_COMMAND;
});

function chooses(unit: HistoryActor): void {
  SRPGApp.history.cur_actor = unit;
  battle.ShowMoveRegion();
}

it('leads the pupil beside an enemy before he strikes, and all others straight at him', () => {
  const walks = { ...lesson, walks: true as const };
  expect(nextTap(battle, walks)).toEqual({ tile: own });
  chooses(own);
  expect(nextTap(battle, walks)).toEqual({ tile: { x: 4, y: 5 } });
  expect(nextTap(battle, lesson)).toEqual({ tile: enemy });
  const beside = Sprite_SBattlerMove.moveList!.findIndex(({ point }) => point.x === 4 && point.y === 5);
  Sprite_SBattlerMove.setMoveIndex(beside);
  own.x = 4;
  battle.standsToAct();
  expect(nextTap(battle, walks)).toEqual({ tile: enemy });
});

it('lets the pupil stand by on his tile, and waits for nobody who has fainted', () => {
  const goes = { ...lesson, tile: [3, 5] as [number, number] };
  chooses(own);
  expect(nextTap(battle, goes)).toEqual({ tile: { x: 3, y: 5 } });
  battle.isMoveEnd = true;
  expect(nextTap(battle, goes)).toBe('standBy');
  battle.isMoveEnd = false;
  battle.battle_state = WarState.WAIT_COMMAND;
  own.state_obfuscation = 1;
  expect(nextTap(battle, goes)).toEqual({ tile: ally });
  ally.action_finished = 1;
  expect(nextTap(battle, goes)).toBeNull();
});
