import { expect, it } from 'vitest';
import { wages } from '../world/maps/events/fights';
import { comesWith, realmIds } from './player/comesWith';
import { gameServer } from './player/gameServer';
import { comesBack, readsOn } from './player/newPlayer';
import type { Player } from './player/Player';
import { hearsTheOpening } from './player/wars';

const server = gameServer();

/** The fourth row of the list, found by its number. */
const PLACE = { text: '4' };

async function opensSaves(player: Player): Promise<void> {
  await player.page.evaluate(() => window.services.MainMenuController.getInstance().displayCunDang());
  await player.sees({ kind: 'SlotRow' });
}

const army = (player: Player) =>
  player.page.evaluate(() => window.services.SRPGApp.history.battleOwn.map(({ actor_id }) => actor_id));

it('keeps a campaign in a free place and goes on from it after a new log-in', async () => {
  const player = await comesWith(server, () => {}, realmIds.tactics);
  // The war begins as a person on the map would begin it.
  await player.page.evaluate(
    (steps) => window.services.ObjectManager.$gameMap._interpreter.setup(steps),
    wages('桃园剿匪', {}, []),
  );
  await player.sees('战前准备');
  await player.keeps('saves-selection');
  await player.clicks('出 战');
  await player.sees({ kind: 'Scene_SBattle' });
  const LEADER = 0;
  expect((await army(player))[0]).toBe(LEADER);
  await hearsTheOpening(player);
  await player.clicks({ name: 'Button_escape' });
  await player.clicks('点击空白处继续');
  await player.sees({ kind: 'Scene_Map' });
  await readsOn(player);

  await opensSaves(player);
  await player.clicks('存档');
  await player.clicks(PLACE);
  await player.until(() =>
    player.page.evaluate(() => {
      const rows = window.services.CunDangController.getInstance()['_cunDangLayer']!['_data'];
      return rows?.[4]?.time;
    }),
  );
  await player.keeps('saves-kept');

  await comesBack(player);
  await opensSaves(player);
  await player.clicks(PLACE);
  await player.sees({ kind: 'Scene_SBattle' });
  expect((await army(player)).length).toBeGreaterThan(1);
});
