import { setTimeout as wait } from 'node:timers/promises';
import { expect, it } from 'vitest';
import { BattleState } from '../src/tactics/control/states';
import { wages } from '../world/maps/events/fights';
import { gameServer } from './gameServer';
import { begins, comesBack, readsOn } from './newPlayer';
import type { Player } from './Player';

const server = gameServer();
const TACTICS = ['官渡烽烟', '运筹帷幄'] as const;

const opensSaves = (player: Player) =>
  player.page.evaluate(() => window.services.MainMenuController.getInstance().displayCunDang());

const army = (player: Player) =>
  player.page.evaluate(() => window.services.SRPGApp.history.battleOwn.map(({ actor_id }) => actor_id));

/** Listens until it is the player's turn. */
async function hearsTheOpening(player: Player): Promise<void> {
  const isTalking = () => player.page.evaluate(() => window.GameDataManager.getGameMessage().isBusy());
  const isAsked = () =>
    player.page.evaluate(
      (command) => window.services.BattleControler.sBattleCtrl?.battle_state === command,
      BattleState.WAIT_COMMAND,
    );
  while ((await isTalking()) || !(await isAsked())) {
    if (await isTalking()) await player.page.mouse.click(640, 660);
    await wait(200);
  }
}

it('keeps a campaign in a free place and goes on from it after a new log-in', async () => {
  const player = await begins(server, '13900000071', ...TACTICS);
  // As somebody on the map would begin it.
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
  await player.clicks('4');
  await player.page.waitForFunction(() => {
    const rows = window.services.CunDangController.getInstance()['_cunDangLayer']!['_data'];
    return !!rows?.[4]?.time;
  });
  await player.keeps('saves-kept');

  await comesBack(player);
  await opensSaves(player);
  await player.clicks('4');
  await player.sees({ kind: 'Scene_SBattle' });
  expect((await army(player)).length).toBeGreaterThan(1);
});
