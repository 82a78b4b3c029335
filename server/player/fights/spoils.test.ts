import { afterEach, beforeAll, describe, expect, it, vi } from 'vitest';
import '../../../src/app/screens/ScreenManager';
import '../../../src/battle/BattleManager';
import { applySettlement } from '../../../src/battle/flow/rewards';
import { setRandom } from '../../../src/engine/base/random';
import { formatReceive } from '../../../src/net/formatReceive';
import { newGame } from '../../../src/party/testing';
import { services } from '../../../src/services';
import { GameDataManager } from '../../../src/state/GameDataManager';
import { ObjectManager } from '../../../src/state/ObjectManager';
import '../../../src/state/play/Game_System';
import '../../../src/state/play/Game_Temp';
import type { GameMode } from '../../../world/offers/realms';
import { itemIds } from '../../../world/tables/items/ids';
import { purse } from '../goods/goods';
import { Ledger } from '../goods/Ledger';
import { profile } from '../profile';
import { loosePlayer } from '../testing';
import { loot, settle } from './spoils';

afterEach(() => setRandom());

it.each([
  ['fed', 10, 1],
  ['hungry', 9, 0],
])('heroes who are %s take home what they have found accordingly', (_, food, found) => {
  setRandom(() => 0);
  const player = loosePlayer('map');
  purse(player).food = food;
  const leader = player.realm.tables.$dataEnemies.find((row) => row?.soul && row.soulprobability)!;
  const enemy = { ...leader, foodprobability: 0 };
  const ledger = new Ledger(player);
  const prize = { addGold: 500, items: [{ id: itemIds.strengthenStone, count: 1 }] };
  expect(loot(ledger, [enemy], 1, [], { cost: 10, prize }).gold).toBeGreaterThan(500);
  const { addSoulItems, addItems } = ledger.spoils();
  expect([addSoulItems.length, addItems.length]).toEqual([found, found]);
});

describe('what the client books at the end of a fight is what the player has', () => {
  beforeAll(() => {
    Object.assign(services, { Game_Farms: class {} });
  });

  it.each<[mode: GameMode, end: 'battle' | 'sweep', food: number, vip: number]>([
    ['map', 'battle', 5000, 0],
    ['map', 'battle', 5000, 7],
    ['map', 'battle', 3, 7],
    ['map', 'sweep', 5000, 7],
    ['tactics', 'battle', 5000, 7],
    ['tactics', 'sweep', 5000, 7],
  ])('realm of %s, %s, %i food, VIP %i', (mode, end, food, vip) => {
    newGame({}, mode);
    GameDataManager.initData();
    Object.assign(ObjectManager.$gameMap, { insertActor: vi.fn() });
    const player = loosePlayer(mode);
    purse(player).food = food;
    profile(player).vip_lv = vip;
    const { gold } = purse(player);
    Object.assign(GameDataManager.$playerInfo, { gold, food, vip_lv: vip });
    const reply = settle(new Ledger(player), { gold: 777, food: 13 }, 37, [], { sweep: end === 'sweep' });
    formatReceive({ state: 0, data: reply });
    applySettlement(reply, end);
    const { gold: coins, food: provisions } = GameDataManager.$playerInfo;
    expect({ gold: coins, food: provisions }).toEqual({ gold: purse(player).gold, food: purse(player).food });
  });
});
