import { afterAll, expect, it } from 'vitest';
import { feast } from '../server/player/activities/calendar';
import { items } from '../server/player/goods/goods';
import { setRandom } from '../src/engine/base/random';
import type { Text } from '../src/engine/text/Text';
import { wheels } from '../world/offers/festivals/wheels';
import { itemIds } from '../world/tables/items/ids';
import { comesWith } from './player/comesWith';
import { gameServer } from './player/gameServer';
import type { Player } from './player/Player';

const server = gameServer();
afterAll(() => setRandom());

const { wheelTicket, atkFruit } = itemIds;

/** Numbers of tickets and fruits that the page knows. */
const counts = (player: Player) =>
  player.page.evaluate(
    (ids) => ids.map((id) => window.services.ObjectManager.$gameParty.GetItemNumberById(id)),
    [wheelTicket, atkFruit],
  );

/**
 * Closes the window while the pointer still turns, after the draws have been counted. To be called before the press.
 */
const closesInMidSpin = (player: Player) =>
  player.page.evaluate(async () => {
    const activities = window.services.ActivityController.getInstance();
    const countText = activities['_node'].bannerBG.getChildByName<Text>('Text_playCount')!;
    const before = countText.text;
    while (countText.text === before) await new Promise((look) => setTimeout(look));
    activities.remove();
  });

it('ten draws whose window is closed in mid-spin bring all that was won', async () => {
  const player = await comesWith(server, (owner) => {
    feast(owner.realm).types = ['luckyTurnTableYuanbao'];
    Object.assign(items(owner), { [wheelTicket]: 12, [atkFruit]: 3 });
  });
  await player.page.evaluate(() => window.services.ActivityController.getInstance().show());
  await player.clicks('元宝转盘');
  await player.sees({ name: 'Button_turnTen' });
  await player.keeps('wheel');

  // Each draw brings five fruits.
  const { prizes } = wheels.luckyTurnTableYuanbao;
  setRandom(() => (prizes[0]!.weight + 1) / prizes.reduce((sum, { weight }) => sum + weight, 0));
  const closing = closesInMidSpin(player);
  await player.clicks({ name: 'Button_turnTen' });
  await closing;
  await player.seesNo({ name: 'Button_turnTen' });
  await player.sees({ kind: 'RewardsListLayer' });
  await player.sees('武力果');
  expect(await counts(player)).toEqual([2, 53]);
  await server.prepare(player, (owner) => {
    expect([items(owner)[wheelTicket], items(owner)[atkFruit]]).toEqual([2, 53]);
  });
});
