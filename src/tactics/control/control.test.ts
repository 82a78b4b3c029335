import { afterEach, beforeEach, describe, expect, it } from 'vitest';
import { setRandom } from '../../engine/random';
import { services } from '../../services';
import { Game_Message } from '../../state/play/Game_Message';
import { GameData } from '../../state/store/GameData';
import { Chess } from '../Chess';
import { BattleAI } from '../combat/BattleAI';
import { SRPGApp } from '../SRPGApp';
import { ScriptGenerater } from '../script/generated/ScriptGenerater';
import { Script } from '../script/Script';
import { newBattle, newCampaign, unseenField } from '../testing';
import type { HistoryActor } from '../unit/HistoryActor';
import { BattleControler } from './BattleControler';
import { BattleState } from './states';

/** Strikes in the order in which they were seen: who, whom. */
let seen: string[] = [];

/** Plays each list at once, and reads no words. */
class Runner {
  isEnd = false;
  private readonly generater = new ScriptGenerater();
  SetScriptList = () => {};
  ClearScriptList = () => {};
  LoadSFile = (_stage: number, loaded: (script: unknown) => void) => loaded([]);

  GenerateScriptListFromAI(ai: BattleAI): void {
    for (const { oppo_actor } of ai.mostGain!.gains) seen.push(`${ai.curActor!.actor_id}>${oppo_actor!.actor_id}`);
    this.generater.GenerateScriptListFromAI(ai);
  }
  GenerateScriptListActorState(relation: number): void {
    this.generater.GenerateScriptListActorState(relation);
  }
  GenerateScriptListSpecialOccuActorState(relation: number): void {
    this.generater.GenerateScriptListSpecialOccuActorState(relation);
  }
  RunScript(): boolean {
    for (const command of this.generater.cur_list.splice(0)) while (command.HandleScript() > 0) {}
    Script.setWaitMode('');
    return false;
  }
}

function begin(...sides: { id: number; x: number; y: number; level?: number }[][]) {
  // Made by the first sound otherwise, with a campaign of its own.
  Chess.getInstance();
  newCampaign();
  const units = newBattle(...sides);
  const battle = new BattleControler();
  battle.onInit();
  battle.ai = new BattleAI();
  battle.scr = unseenField(battle);
  for (const row of SRPGApp.trData.occupation_land_info) row.fill(100);
  return { battle, ...units };
}

beforeEach(() => {
  seen = [];
  Object.assign(services, { ScriptHandler: Runner });
  GameData.gameMessage = new Game_Message();
  Script.setWaitMode('');
  setRandom(7);
});
afterEach(() => {
  setRandom();
  BattleControler.tuoGuan = BattleControler.auto_running = false;
});

it('a battle that the computer plays for both sides comes to its end, round by round', () => {
  const { battle, battleOwn, battleEnemy } = begin(
    [
      { id: 0, x: 2, y: 5, level: 30 },
      { id: 1, x: 2, y: 7, level: 30 },
    ],
    [],
    [
      { id: 2, x: 9, y: 5 },
      { id: 3, x: 9, y: 7 },
    ],
  );
  BattleControler.tuoGuan = true;
  const isOver = () => [battleOwn, battleEnemy].some((side) => side.every(({ hide }) => hide === 1));
  let steps = 0;
  while (!isOver() && steps < 20_000) {
    battle.Ontimer();
    steps++;
  }
  expect(isOver()).toBe(true);
  expect(SRPGApp.history.GetCurRound()).toBeGreaterThan(1);
  expect(seen.length).toBeGreaterThan(3);
});

describe('what follows on an attack', () => {
  /** Own unit 0 strikes enemy 2 beside it; 1 stands by. */
  function strike(prepare: (own: HistoryActor, enemy: HistoryActor, ally: HistoryActor) => void) {
    const { battle, battleOwn, battleEnemy } = begin(
      [
        { id: 0, x: 5, y: 5 },
        { id: 1, x: 6, y: 4 },
      ],
      [],
      [
        { id: 2, x: 6, y: 5, level: 30 },
        { id: 3, x: 5, y: 6, level: 30 },
      ],
    );
    const [own, ally] = battleOwn as [HistoryActor, HistoryActor];
    const [enemy, other] = battleEnemy as [HistoryActor, HistoryActor];
    for (const unit of [own, ally, enemy, other]) {
      unit.good_effects.fill(0);
      // The four tiles around.
      unit.getAttackAreaId = () => 0;
      unit.SetCurHp(100_000);
    }
    SRPGApp.trData.hitArea[0] = {
      length: 4,
      pointlist: [
        { x: 1, y: 0 },
        { x: 0, y: 1 },
        { x: -1, y: 0 },
        { x: 0, y: -1 },
      ],
    };
    prepare(own, enemy, ally);
    SRPGApp.history.cur_actor = own;
    battle.ShowMoveRegion();
    battle.getSingleGain(6, 5, 1);
    battle.ActorDoAction();
    for (let step = 0; battle.battle_state === BattleState.DO_ACTION && step < 100; step++) battle.Ontimer();
    return { battle, own, enemy };
  }

  it.each([
    ['the answer', () => {}, ['0>2', '2>0']],
    ['no answer of the dazed', (_: HistoryActor, enemy: HistoryActor) => (enemy.state_puzzle = 1), ['0>2']],
    ['a second strike before the answer', (own: HistoryActor) => (own.good_hit_twice = 100), ['0>2', '0>2', '2>0']],
    [
      'the first strike of the struck',
      (_: HistoryActor, enemy: HistoryActor) => (enemy.good_xianshou = 100),
      ['2>0', '0>2'],
    ],
    ['the answer to the answer', (own: HistoryActor) => (own.good_hit_back_back = 100), ['0>2', '2>0', '0>2']],
    [
      'everybody else in reach',
      (own: HistoryActor) =>
        Object.assign(own, { good_hit_no_back: 100, good_brave_fight_num: 3 }).good_effects.fill(1, 46, 47),
      ['0>2', '0>3'],
    ],
  ])('%s', (_, prepare, strikes) => {
    const { battle, own } = strike(prepare);
    expect(seen).toEqual(strikes);
    expect([battle.battle_state, own.action_finished]).toEqual([BattleState.RUN_SCRIPT, 1]);
  });

  it('a pushed unit stands a tile further, and no longer reaches its attacker', () => {
    const { enemy } = strike((own) => {
      own.good_effects[13] = Object.keys(SRPGApp.trData.Init_seid).map(Number)[0]!;
      SRPGApp.trData.Init_seid[own.good_effects[13]!] = { special_effe: [50] } as never;
    });
    expect([enemy.x, enemy.y, seen]).toEqual([7, 5, ['0>2']]);
  });
});

it('a unit that can only move any more may neither strike nor cast', () => {
  const { battle, battleOwn } = begin([{ id: 0, x: 5, y: 5 }], [], [{ id: 2, x: 6, y: 5 }]);
  const [own] = battleOwn;
  own!.actor_only_move = 2;
  SRPGApp.history.cur_actor = own!;
  battle.ShowMoveRegion();
  expect([battle.ai.gainList, battle.refusal()]).toEqual([[], '行动结束！']);
});
