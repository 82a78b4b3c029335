/**
 * The whole story fought by the computer through the real rules, again and again: with the heroes, levels and gear that
 * a player has by then, who fights each battle once and never looks for more. Tells the share of victories.
 */
import { beforeAll, expect, it, vi } from 'vitest';
import '../../../src/app/screens/ScreenManager';
import { setRandom } from '../../../src/engine/base/random';
import { setItem } from '../../../src/engine/host/storage';
import { newGame } from '../../../src/party/testing';
import { services } from '../../../src/services';
import { GameDataManager } from '../../../src/state/GameDataManager';
import { ObjectManager } from '../../../src/state/ObjectManager';
import '../../../src/state/play/Game_System';
import '../../../src/state/play/Game_Temp';
import '../../../src/net/HttpManager';
import { BattleManager } from '../../../src/battle/BattleManager';
import { Window_BattleLog } from '../../../src/battle/view/Window_BattleLog';
import { troopId, troops } from '../../tables/battle/troops';
import { places } from '../../tables/places';
import { campaign } from './campaign';
import { Learner, lineUp } from './player';

const TRIALS = Number(process.env['TRIALS'] ?? 40);
const MOST_STEPS = 60_000;
const WON = 0;

beforeAll(() => {
  newGame();
  Object.assign(ObjectManager.$gameMap, { tiantiType: () => 1 });
  Object.assign(ObjectManager, { $gameScreen: { onBattleStart: vi.fn() } });
  Object.assign(services, { Game_Farms: class {} });
  GameDataManager.initData();
  vi.spyOn(services.HttpManager, 'battleRewards').mockReturnValue(new Promise(() => {}));
  setItem('AutoAttack', 'true');
});

/** The outcome, and the rounds that it took. */
function fight(troop: number, enemyLevel: number, seed: number) {
  setRandom(seed);
  for (const hero of ObjectManager.$gameParty.members()) hero.recoverAll();
  const log = new Window_BattleLog();
  let result = -1;
  let rounds = 0;
  BattleManager.setTempLevel(enemyLevel);
  BattleManager.setup(troop, true, true);
  BattleManager.setLogWindow(log);
  BattleManager.setEventCallback((outcome) => {
    result = outcome;
  });
  BattleManager.startBattle();
  for (let step = 0; step < MOST_STEPS && result < 0; step++) {
    rounds = Math.max(rounds, ObjectManager.$gameTroop.turnCount());
    BattleManager.update();
    log.update();
  }
  return { result, rounds };
}

it('tells how often each fight of the story is won', () => {
  const player = new Learner('map');
  const rows = campaign.flatMap(({ name, place, role, times = 1, ends, aim }) => {
    if (!role) {
      if (ends) player.ends(ends);
      return [];
    }
    const enemyLevel = places.find(({ id }) => id === place)!.level;
    const troop = troopId(place, role);
    const before = player.level;
    lineUp(before);
    const outcomes = Array.from({ length: TRIALS }, (_, seed) => fight(troop, enemyLevel, seed + 1));
    const won = outcomes.filter(({ result }) => result === WON);
    const row = troops[troop]!;
    const enemies = [row.enemyId1, row.enemyId2, row.enemyId3, row.enemyId4, row.enemyId5].filter(Boolean);
    for (let time = 0; time < times; time++)
      player.learn(enemies.reduce((sum, id) => sum + GameDataManager.$dataEnemies[id]!.exp * enemyLevel, 0));
    if (ends) player.ends(ends);
    const share = Math.round((won.length / TRIALS) * 100);
    return [
      {
        fight: name,
        heroes: before,
        enemies: enemyLevel,
        won: share,
        aim: aim.join('-'),
        rounds: Math.round(outcomes.reduce((sum, { rounds }) => sum + rounds, 0) / TRIALS),
        isFine: share >= aim[0] && share <= aim[1],
      },
    ];
  });
  vi.mocked(console.log).mockRestore();
  console.table(rows);
  expect(rows.filter(({ isFine }) => !isFine).map(({ fight: name }) => name)).toEqual([]);
});
