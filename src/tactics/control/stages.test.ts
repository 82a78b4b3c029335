import { afterEach, expect, it, vi } from 'vitest';
import { battlefieldTerrain } from '../../../world/art/places/battlefields/plans';
import { startHeroes } from '../../../world/offers/newPlayer';
import { fieldOf, type WarPlan, warOf } from '../../../world/scripts/battle';
import { greatWars } from '../../../world/scripts/battles/index';
import { fighterFiles, scriptFiles } from '../../../world/scripts/index';
import { heroIds } from '../../../world/tables/heroes/roster';
import { SceneManager } from '../../app/scene/SceneManager';
import { setRandom } from '../../engine/base/random';
import { finishLoading, serveFiles } from '../../engine/testing';
import '../../map/interpreter/EnterBattleTool';
import { newGame } from '../../party/testing';
import { services } from '../../services';
import { ObjectManager } from '../../state/ObjectManager';
import { Game_Message } from '../../state/play/Game_Message';
import { GameData } from '../../state/store/GameData';
import { Chess } from '../Chess';
import { BattleAI } from '../combat/BattleAI';
import { SRPGApp } from '../SRPGApp';
import '../script/ScriptHandler';
import { newCampaign, unseenField } from '../testing';
import { Sprite_SBattlerMove } from '../unit/Sprite_SBattlerMove';
import { BattleControler } from './BattleControler';
import { leaveBattle } from './leaveBattle';
import { WarState } from './states';

const MOST_STEPS = 100_000;
/** None of these heroes is already on a battlefield. */
const HEROES = [...startHeroes, ...heroIds('马岱')];

afterEach(() => {
  setRandom();
  BattleControler.tuoGuan = BattleControler.auto_running = false;
});

/** Collects the weather, and the position, strength and gear of every unit. */
function lineUp(): unknown[] {
  const { battleOwn, battleFriend, battleEnemy, cur_air } = SRPGApp.history;
  const units = [...battleOwn, ...battleFriend, ...battleEnemy].map((unit) => {
    const worn = unit.mEquips.map((piece) => piece.GetGoodID());
    return [
      unit.actor_id,
      unit.x,
      unit.y,
      unit.GetActorLv(),
      unit.occupation_id,
      unit.GetCurHp(),
      unit.GetCurPower(),
      worn,
    ];
  });
  return [cur_air, units];
}

/** Provides the files of one battle, and replaces everything that would happen after it. */
function serves(plan: WarPlan) {
  setRandom(1);
  newGame({}, 'tactics');
  // Otherwise the first sound would create a new campaign in the middle of a test.
  Chess.getInstance();
  const history = newCampaign();
  const message = new Game_Message();
  GameData.gameMessage = message;
  const field = fieldOf(plan);
  const files = new Map<string, unknown>([
    ...scriptFiles(),
    ...fighterFiles(),
    [`terrainJson/terrainMap_${field}.json`, battlefieldTerrain(field)],
  ]);
  serveFiles(Object.fromEntries([...files].map(([name, file]) => [SRPGApp.getGameAssetsPath(name), file])));
  const ends = vi.fn();
  Object.assign(services.BattleManager, { old_processVictoryzhanqi: ends, processDefeatzhanqi: ends });
  Object.assign(ObjectManager.$gameMap, { _interpreter: { setBranch: () => {} } });
  const box = { showChoiceBoxLayer: () => {}, getIndex: () => 1, remove: () => {} };
  Object.assign(services, { ChoiceBoxController: { getInstance: () => box } });
  vi.spyOn(SceneManager, 'goto').mockImplementation(() => {});
  return { history, message, ends };
}

async function begins(plan: WarPlan): Promise<BattleControler> {
  const heroes = plan.army ? [] : HEROES.slice(0, plan.places.length);
  for (const hero of heroes) SRPGApp.history.AddBattleOwn(hero - 1);
  services.EnterBattleTool.getinstance().prepare(warOf(plan));
  const begun = vi.fn();
  const battle = new BattleControler(begun);
  battle.onInit();
  battle.ai = new BattleAI();
  battle.scr = unseenField(battle);
  await finishLoading();
  expect(begun).toHaveBeenCalledTimes(1);
  return battle;
}

it.each(greatWars.map((plan) => [plan.name, plan] as const))('%s begins with its files, and ends', async (_, plan) => {
  const { history, message, ends } = serves(plan);
  const lineUps: unknown[] = [];
  // If the player tries the battle again, everything is as it was the first time.
  for (const times of [1, 2]) {
    const battle = await begins(plan);
    BattleControler.tuoGuan = true;
    for (let step = 0; step < MOST_STEPS && ends.mock.calls.length < times; step++) {
      battle.Ontimer();
      message.clear();
      if (battle.battle_state === WarState.SHOW_START_OWN) lineUps[times] ??= lineUp();
    }
    expect(ends).toHaveBeenCalledTimes(times);
    expect([history.battleEnemy.length > 0, history.GetCurRound() > 0]).toEqual([true, true]);
    message.add('不意竟败于此……');
    leaveBattle();
    expect(message.hasText()).toBe(false);
  }
  expect(lineUps[2]).toEqual(lineUps[1]);
});

it('whom the story lends stands on the side of the player, and goes where he is sent', async () => {
  const plan = greatWars.find(({ name }) => name === '决战广宗')!;
  const { history, message } = serves(plan);
  const battle = await begins(plan);
  while (battle.battle_state !== WarState.WAIT_COMMAND) {
    battle.Ontimer();
    message.clear();
  }
  const lent = plan.fighters.filter(({ isLent }) => isLent).map(({ id }) => id - 1);
  expect(lent.length).toBe(1);
  expect(history.battleOwn.slice(plan.places.length).map(({ actor_id }) => actor_id)).toEqual(lent);
  battle.ai.GenerateMoveList(history.battleOwn.at(-1)!);
  expect(Sprite_SBattlerMove.moveList!.length).toBeGreaterThan(1);
});

it('the raid on the grain tells what is left, whichever stack burns first', async () => {
  const plan = greatWars.find(({ name }) => name === '乌巢劫粮')!;
  const { history, message } = serves(plan);
  const battle = await begins(plan);
  const said: string[] = [];
  const listens = () => {
    do {
      battle.Ontimer();
      if (message.hasText()) said.push(message.allText());
      message.clear();
    } while (battle.battle_state !== WarState.WAIT_COMMAND);
  };
  listens();
  said.length = 0;
  for (const x of [13, 5, 10]) {
    Object.assign(history.battleOwn[0]!, { x, y: 4 });
    battle.runEvents();
    listens();
  }
  expect(said.map((words) => words.match(/剩(..)/)?.[1])).toEqual(['三处', '两处', '最后']);
});
