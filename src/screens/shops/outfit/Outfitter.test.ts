import { beforeEach, expect, it, vi } from 'vitest';
import { variables } from '../../../../world/maps/events/variables';
import { goodsOf } from '../../../../world/offers/shopGoods';
import { mainSteps } from '../../../../world/offers/stories/tasks';
import { gearIdByName } from '../../../../world/tables/equipment/gear';
import { shopIds } from '../../../../world/tables/features/shops';
import { heroId } from '../../../../world/tables/heroes/roster';
import { equipRecord, newGame, ownHeroes } from '../../../party/testing';
import { services } from '../../../services';
import { GameDataManager } from '../../../state/GameDataManager';
import { LEADER } from '../../../state/ids';
import { ObjectManager } from '../../../state/ObjectManager';
import { Outfitter } from './Outfitter';

let visit: Promise<unknown>;

beforeEach(() => {
  newGame();
  const [leader, guard] = ownHeroes(LEADER, heroId('周仓'));
  leader!.resetEquips([]);
  guard!.resetEquips([equipRecord(1, { type: 'weapon', itemID: gearIdByName('粗制刀') })]);
  const getmapshopdata = async (_: number, shop: number, label: number) => ({
    state: 0,
    data: { goods: label ? [] : goodsOf(shop, 0) },
  });
  vi.spyOn(services, 'HttpManager', 'get').mockReturnValue({ getmapshopdata } as never);
  ObjectManager.$gameMap.getCurrentEventId = () => 1;
  ObjectManager.$gameMap.whileEventWaits = async (work) => {
    visit = work();
  };
});

const looks = async (gold: number, share = 1) => {
  GameDataManager.$playerInfo.gold = gold;
  const smith = new Outfitter();
  smith.looksOver(shopIds.smith, share);
  await visit;
  return smith;
};

it.each([
  [0, 1, 'tooDear'],
  [300, 1, 'part'],
  [600, 0.5, 'part'],
  [1_000_000, 1, 'all'],
])('with %i coins, of which he asks for %d, he can do this for the troop: %s', async (gold, share, answer) => {
  const { found } = await looks(gold, share);
  expect(found).toMatchObject({ answer, own: 0 });
  expect(found.offeredPrice).toBeLessThanOrEqual(gold * share);
  expect(found.offeredPrice === found.price).toBe(answer === 'all');
});

it('remarks on each hero once, on the player last, and never in the same words', async () => {
  // From here on the smith sells more than the simplest pieces.
  GameDataManager.gameVariables.setValue(variables.progress, mainSteps.length);
  const smith = await looks(1_000_000);
  const lines = [['%没有兵器', '%的兵器旧了'], ['%没有甲', '%的甲旧了'], [''], [''], [''], ['']];
  expect(smith.remarks(lines, '您', 0)).toBe('周仓的兵器旧了\n您没有甲');
  expect(smith.remarks(lines, '您', smith.heard)).toBe('您没有兵器');
  expect(smith.remarks(lines, '您', smith.heard)).toBe('');
});

it('has the strength on the badge counted anew when the troop is dressed', async () => {
  const smith = await looks(1_000_000);
  const badge = { setRefreshCe: vi.fn() };
  Object.assign(services, {
    PlayerInfoController: { getInstance: () => badge },
    MenuTopController: { getInstance: () => ({ refreshUserInfo() {} }) },
  });
  const outfit = async () => ({ state: 0, data: { addEquips: [], worn: [] } });
  vi.spyOn(services, 'HttpManager', 'get').mockReturnValue({ outfit } as never);
  smith.dresses();
  await visit;
  expect(smith.found.answer).toBe('dressed');
  expect(badge.setRefreshCe).toHaveBeenCalledOnce();
});
