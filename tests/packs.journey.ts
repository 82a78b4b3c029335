import { expect, it } from 'vitest';
import { addHeroExperience, experienceFor, heroOf } from '../server/player/heroes/heroes';
import { LEADER } from '../src/state/ids';
import { fundRewards } from '../world/offers/festivals/packs';
import { playsOn } from './player/calendar';
import { comesWith } from './player/comesWith';
import { gameServer } from './player/gameServer';
import type { Player } from './player/Player';
import { takes, winnings } from './player/winnings';

const server = gameServer();
// Earlier in a carnival purchases bring ballots, whose window would open at some time. In its last days they don't.
playsOn(new Date(2024, 0, 16));

const yuanbao = (player: Player) => player.page.evaluate(() => window.GameDataManager.$playerInfo.yuanbao);

it('the growth fund is bought, and its first row claimed', async () => {
  const [first, second] = fundRewards;
  const player = await comesWith(server, (owner) => {
    const leader = heroOf(owner, LEADER);
    addHeroExperience(owner, leader, experienceFor(owner, leader, second!.number) - leader.exp);
  });
  await player.page.evaluate(() => window.services.ActivityController.getInstance().show());
  await player.clicks('成长礼包');
  await player.clicks({ name: 'Button_exchange' });
  await player.clicks('购 买');
  await player.sees('已购买');
  // While the toast shows, it would take the next press.
  await player.seesNo('购买成功');
  await player.keeps('packs-fund');

  const had = await yuanbao(player);
  const row = await player.standsStill(`明月达到${first!.number}级`);
  const claim = async () => ({ x: (await player.standsStill('领 取')).x, y: row.y + 40 });
  await player.clicksAt(claim, 'The claim of the first row');
  await player.sees(winnings);
  expect(await yuanbao(player)).toBe(had + first!.addyuanbao!);
  await takes(player);
  // The next row is now the first one.
  expect((await player.sees(`明月达到${second!.number}级`)).y).toBeCloseTo(row.y);
});
