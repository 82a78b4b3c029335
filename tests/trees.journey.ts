import { expect, it } from 'vitest';
import { plant } from '../server/player/lands/trees';
import { clearings, wildTrees } from '../world/offers/lands/trees';
import { comesWith } from './player/comesWith';
import { gameServer } from './player/gameServer';
import { choosesTeam, stands, tapsAhead, workers } from './player/holdings';
import { chooses } from './player/newPlayer';
import type { Player } from './player/Player';

const server = gameServer();

const CLEARING = 0;
const KIND = 4;
const [map, x, y] = clearings[CLEARING]!;
const { name } = wildTrees[KIND]!;

/** Opens the page of the tree, and answers that the player wants to fight for it. */
async function looksAtTree(player: Player): Promise<void> {
  await player.sees(name);
  await tapsAhead(player, '挑战');
  await chooses(player, '挑战');
  await player.sees({ kind: 'UI_FarmInfoUI' });
}

it('two players see the same tree in the wild, and one takes it', async () => {
  const [first, second] = await Promise.all([
    comesWith(server, ({ realm }) => void plant(realm, CLEARING, KIND)),
    comesWith(server),
  ]);
  await stands(first, map, x, y + 1);
  await looksAtTree(first);
  await first.clicks('挑 战');
  await choosesTeam(first, '周仓');
  await first.until(async () => (await workers(first)).includes('周仓'));

  const holder = await first.page.evaluate(() => window.GameDataManager.$playerInfo.nickname);
  // Two players before one tree would stand in each other's way.
  await first.page.close();
  await stands(second, map, x, y + 1);
  await looksAtTree(second);
  await second.sees(holder);
  await second.sees('周仓');
  await second.sees('获取倒计时');
  await second.keeps('trees');
  expect(await workers(second)).toEqual([]);
});
