import { expect, it, vi } from 'vitest';
import type { BattleEntry } from '../../../src/net/routes/battles';
import type { PublicMine } from '../../../src/net/routes/farms';
import { BattleType } from '../../../src/state/battleTypes';
import { mapIds } from '../../../src/state/ids';
import { enemiesOf } from '../../player/fights/spoils';
import { join } from '../../player/heroes/heroes';
import { occupy } from '../../player/lands/farms';
import { beginAttack, takeMine } from '../../player/lands/mines';
import { profile } from '../../player/profile';
import { loosePlayer } from '../../player/testing';
import { answers as battles } from '../fights/battles';
import { answers } from './farms';

it('whoever was cut off when he lost his mine hears of it when he comes back to it', () => {
  const holder = loosePlayer('map');
  const raider = { uid: holder.uid + 1, realm: holder.realm };
  const mine = { mapID: mapIds.goldMine, eventID: 8 };
  join(holder, 3);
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

it('a free mine says who fights for it', () => {
  const player = loosePlayer('map');
  join(player, 3);
  const mine = { mapID: mapIds.goldMine, eventID: 3 };
  const asked = { ...mine, battleType: BattleType.PUBLIC_FARM, farmType: 100, heroformation: [[3]], enemyLevel: 99 };
  const { guards } = (answers['game/getpublicfarmdetail']!(player, mine as never) as { data: PublicMine }).data;
  const entry = battles['game/getenemytroopid']!(player, asked as never) as { data: BattleEntry };
  const { enemyTroopID, enemyLevel } = entry.data;
  expect(guards).toEqual({ enemies: enemiesOf(player, enemyTroopID).map(({ id }) => id), level: enemyLevel });
});
