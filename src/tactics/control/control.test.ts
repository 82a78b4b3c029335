import { afterEach, beforeEach, describe, expect, it } from 'vitest';
import { setRandom } from '../../engine/base/random';
import { services } from '../../services';
import { GameDataManager } from '../../state/GameDataManager';
import { NO_EFFECT } from '../../state/ids';
import { Game_Message } from '../../state/play/Game_Message';
import type { SkillRow } from '../../state/rows';
import { GameData } from '../../state/store/GameData';
import { Chess } from '../Chess';
import { BattleAI } from '../combat/BattleAI';
import { GoodAttr } from '../data/GoodAttr';
import { SkillAttr } from '../data/SkillAttr';
import { SRPGApp } from '../SRPGApp';
import { ScriptGenerater } from '../script/generated/ScriptGenerater';
import { Script } from '../script/Script';
import { newBattle, newCampaign, unseenField } from '../testing';
import type { HistoryActor } from '../unit/HistoryActor';
import { BattleControler } from './BattleControler';
import { WarState } from './states';

/** Attacks in the order in which they happened, as "attacker>target". */
let seen: string[] = [];

/** Replaces the runner of commands. It runs each list immediately, and closes all messages. */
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
    for (const command of this.generater.cur_list.splice(0))
      while (command.HandleScript() > 0) GameData.gameMessage.clear();
    Script.setWaitMode('');
    return false;
  }
}

function begin(...sides: { id: number; x: number; y: number; level?: number }[][]) {
  // Otherwise the first sound would create a new campaign in the middle of a test.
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
  /** Lets the player's unit 0 attack the neighbouring enemy 2, with ally 1 nearby. */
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
      // Area 0 contains the four tiles around the unit.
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
    for (let step = 0; battle.battle_state === WarState.DO_ACTION && step < 100; step++) battle.Ontimer();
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
    expect([battle.battle_state, own.action_finished]).toEqual([WarState.RUN_SCRIPT, 1]);
  });

  it('a pushed unit stands a tile further, and no longer reaches its attacker', () => {
    const { enemy } = strike((own) => {
      own.good_effects[13] = Object.keys(SRPGApp.trData.Init_seid).map(Number)[0]!;
      SRPGApp.trData.Init_seid[own.good_effects[13]!] = { special_effe: [50] } as never;
    });
    expect([enemy.x, enemy.y, seen]).toEqual([7, 5, ['0>2']]);
  });
});

it('the one extra strike of a brave unit is used up even if nobody is left for it', () => {
  const { battle, battleOwn } = begin([{ id: 0, x: 5, y: 5 }], [], [{ id: 2, x: 12, y: 5 }]);
  const [own] = battleOwn as [HistoryActor];
  SRPGApp.history.cur_actor = own;
  own.good_bravely_fight = 100;
  battle.ai.need_bravely_fight = 1;
  battle.fightBravely();
  expect([own.good_bravely_fight, battle.ai.need_bravely_fight, seen]).toEqual([0, 0, []]);
});

it('a unit that can only move any more may neither strike nor cast', () => {
  const { battle, battleOwn } = begin([{ id: 0, x: 5, y: 5 }], [], [{ id: 2, x: 6, y: 5 }]);
  const [own] = battleOwn;
  own!.actor_only_move = 2;
  SRPGApp.history.cur_actor = own!;
  battle.ShowMoveRegion();
  expect([battle.ai.gainList, battle.refusal()]).toEqual([[], '行动结束！']);
});

describe('a skill', () => {
  /** Lets the player's unit 0, next to enemy 2, cast a skill with this effect on a tile. */
  function cast(effect: number, x: number, skill_object = 0) {
    const { battle, battleOwn } = begin(
      [{ id: 0, x: 5, y: 5 }],
      [{ id: 1, x: 4, y: 5 }],
      [{ id: 2, x: 6, y: 5, level: 60 }],
    );
    const own = battleOwn[0]!;
    SRPGApp.trData.hitArea[0] = {
      length: 2,
      pointlist: [
        { x: 1, y: 0 },
        { x: -1, y: 0 },
      ],
    };
    own.getAttackAreaId = () => 0;
    const skill = Object.assign(SRPGApp.trData.skills[11]!, {
      seid: NO_EFFECT + effect,
      skill_object,
      use_region: 0,
      skill_type: 4,
    });
    SRPGApp.history.cur_actor = own;
    battle.ShowMoveRegion();
    battle.SelectSkill(skill);
    const aim = (at: number) => {
      battle.getSingleGain(at, 5, 1);
      battle.ActorDoAction();
      for (let step = 0; battle.battle_state === WarState.DO_ACTION && step < 100; step++) battle.Ontimer();
    };
    aim(x);
    return { battle, own, aim };
  }

  it('that is refused lets the player choose again, and the computer go on', () => {
    const { battle, own } = cast(92, 4, 1);
    expect(battle.battle_state).toBe(WarState.SHOW_ATTACK_REGION);
    expect(battle.ai.mostGain).toBeNull();
    expect(battle.ai.gainList.length).toBeGreaterThan(0);
    expect(seen).toEqual([]);
    BattleControler.auto_running = true;
    battle.ai.mostGain = battle.ai.gainList.at(-1)!;
    battle.ActorDoAction();
    expect([battle.battle_state, own.action_finished]).toEqual([WarState.RUN_SCRIPT, 1]);
  });

  it('that brings two more strikes is over when the player has made them, or gives one up', () => {
    const struck = cast(71, 6);
    expect([struck.battle.battle_state, struck.battle.isMoveEnd]).toEqual([WarState.SHOW_ATTACK_REGION, true]);
    struck.aim(6);
    struck.aim(6);
    expect([seen.filter((one) => one === '0>2').length, struck.own.action_finished]).toEqual([3, 1]);

    const { battle, own } = cast(71, 6);
    battle.ai.ClearGainList();
    battle.battle_state = WarState.DO_ACTION;
    battle.Ontimer();
    expect([battle.battle_state, own.action_finished, battle.ai.skill_double_hit]).toEqual([WarState.RUN_SCRIPT, 1, 0]);
  });

  it('that costs no action costs one when the unit stands by instead of using it', () => {
    const { battle, battleOwn } = begin([{ id: 0, x: 5, y: 5 }], [], [{ id: 2, x: 9, y: 5 }]);
    const own = battleOwn[0]!;
    SRPGApp.history.cur_actor = own;
    battle.ShowMoveRegion();
    battle.SelectSkill(Object.assign(SRPGApp.trData.skills[11]!, { seid: NO_EFFECT + 80 }));
    battle.FinishActorAction();
    expect([own.action_finished, battle.curSkill]).toEqual([1, null]);
  });

  it('succeeds as often as its words say', () => {
    const { battle, battleOwn, battleEnemy } = begin([{ id: 0, x: 5, y: 5 }], [], [{ id: 2, x: 6, y: 5 }]);
    const [own, enemy] = [battleOwn[0]!, battleEnemy[0]!];
    SRPGApp.history.cur_actor = own;
    const succeeds = (row: SkillRow) => {
      for (const unit of [own, enemy]) unit.recoverState();
      const health = enemy.GetCurHp();
      battle.ShowMoveRegion();
      battle.SelectSkill(SkillAttr.from(row));
      battle.getSingleGain(6, 5, 1);
      battle.ActorDoAction();
      for (let step = 0; battle.battle_state === WarState.DO_ACTION && step < 100; step++) battle.Ontimer();
      return enemy.GetCurHp() < health;
    };
    const tries = Array.from({ length: 100 });
    const misfits = GameDataManager.$dataSkills.flatMap((row) => {
      const told = Number(/(\d+)%机会/.exec(row?.description ?? '')?.[1]);
      if (!row || !told) return [];
      const share = tries.filter(() => succeeds(row)).length;
      return Math.abs(share - told) > 15 ? [`${row.name}: ${share}%, not ${told}%`] : [];
    });
    expect(misfits).toEqual([]);
  });
});

it('a unit on the brink of death falls at the start of its third turn', () => {
  const { battle, battleOwn } = begin([{ id: 0, x: 2, y: 5 }], [], [{ id: 2, x: 9, y: 5 }]);
  const own = battleOwn[0]!;
  own.SetCurHp(1);
  own.border_on_death = 1;
  const healthAfterTurn = () => {
    battle.script_handler.GenerateScriptListActorState(own.relation, SRPGApp.history);
    battle.script_handler.RunScript();
    return own.GetCurHp();
  };
  expect(healthAfterTurn()).toBe(1);
  expect(healthAfterTurn()).toBe(1);
  expect(healthAfterTurn()).toBe(0);
});

it('the automatic mode passes over a confused unit that was chosen before', () => {
  const { battle, battleOwn } = begin(
    [
      { id: 0, x: 5, y: 5 },
      { id: 1, x: 5, y: 7 },
    ],
    [],
    [{ id: 2, x: 9, y: 5 }],
  );
  const [confused, other] = battleOwn;
  confused!.state_puzzle = 1;
  SRPGApp.history.cur_actor = confused!;
  BattleControler.tuoGuan = true;
  battle.battle_state = WarState.WAIT_COMMAND;
  battle.Ontimer();
  expect(SRPGApp.history.cur_actor).toBe(other);
});

it('goods that stretch the battle do so, and are taken from their own stock', () => {
  const { battle } = begin([{ id: 0, x: 2, y: 5 }], [], [{ id: 2, x: 9, y: 9 }]);
  const { history, trData, modConst } = SRPGApp;
  const [drum, next] = trData.goods.slice(modConst.NEW_NONE_CONSUME_GOODS_NUM) as [GoodAttr, GoodAttr];
  history.cur_actor = history.battleOwn[0]!;
  history.consume_goods = [1, 1];
  battle.SelectGood(Object.assign(new GoodAttr(), { good_id: drum.good_id, ueid: 52, power: 30 }));
  battle.SelectGood(Object.assign(new GoodAttr(), { good_id: next.good_id + 5, ueid: 53, power: 10 }));
  expect([history.extend_value, history.consume_goods]).toEqual([20, [0, 1]]);
});
