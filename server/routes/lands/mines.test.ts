import { expect, it, vi } from 'vitest';
import { mapIds } from '../../../src/state/ids';
import { addToday } from '../../player/days';
import { purse } from '../../player/goods/goods';
import { addHero } from '../../player/heroes/heroes';
import { occupy } from '../../player/lands/farms';
import { beginAttack, takeMine } from '../../player/lands/mines';
import { profile } from '../../player/profile';
import { loosePlayer } from '../../player/testing';
import { answers } from './farms';

it('whoever was cut off when he lost his mine hears of it when he comes back to it', () => {
  const holder = loosePlayer('map');
  const raider = { uid: holder.uid + 1, realm: holder.realm };
  const mine = { mapID: mapIds.goldMine, eventID: 8 };
  addHero(holder, 3);
  occupy(holder, mine, 115, [3]);
  beginAttack(holder, mine);
  takeMine(holder, mine);
  const told = vi.spyOn(holder.realm, 'push').mockReturnValue(undefined as never);
  const comesBack = () => answers['game/getpublicfarmdetail']!(holder, { apiVersion: 440, ...mine } as never);
  comesBack();
  expect(told).not.toHaveBeenCalled();

  beginAttack(raider, mine);
  takeMine(raider, mine);
  told.mockClear();
  comesBack();
  const news = { ...mine, nickname: profile(raider).nickname, isSuccess: true, treeName: '超级金矿' };
  expect(told).toHaveBeenCalledWith('publicFarmFailed', { data: news }, holder.uid);
});

it('an attempt at a mine costs nothing while free ones are left, also when the page still shows the price of yesterday', () => {
  const player = loosePlayer('map');
  purse(player).yuanbao = 100;
  const buys = () => answers['shop/buypublicfarmcount']!(player, { apiVersion: 440 } as never);
  expect(buys()).toEqual({ data: { yuanbao: 100, publicFarmCount: 3 } });
  addToday(player, 'seizes', 3);
  expect(buys()).toEqual({ data: { yuanbao: 50, publicFarmCount: 1 } });
});
