import { expect, it } from 'vitest';
import { army } from '../server/player/drill/soldiers/army';
import { firstSoldiers } from '../world/tables/features/drill/soldiers';
import { playsOnWednesday } from './player/calendar';
import { comesWith } from './player/comesWith';
import { gameServer } from './player/gameServer';
import { goesToMuster } from './player/muster';
import type { Player } from './player/Player';

const server = gameServer();
playsOnWednesday();

/** The player's rank, and the number of his wounded soldiers. */
const standing = (player: Player) =>
  player.page.evaluate(() => {
    const drill = window.services.ManoeuvreDataBranchManage.getInstance();
    const wounded = drill.getMedicalSoliderData().reduce((sum, { soliderInHurt }) => sum + soliderInHurt, 0);
    return { rank: drill.getRankMeData()!.rankNum, wounded };
  });

it('a legion climbs the ladder, and its wounded go to the hospital', async () => {
  const player = await comesWith(server, (owner) => {
    const { soldiers, legions } = army(owner);
    soldiers[firstSoldiers.kind] = 120;
    legions[0]!.soldiers[0]!.count = 100;
  });
  await goesToMuster(player);
  await player.clicks({ name: 'enterBtn' });
  await player.sees('请先阅读');
  await player.clicks({ name: 'agreeCheckBtn' });
  await player.clicks({ name: 'enterBtn' });
  await player.sees({ name: 'dbList' });
  expect(await standing(player)).toEqual({ rank: 5001, wounded: 0 });

  await player.clicks('挑战');
  await player.clicks({ name: 'confirmBtn' });
  await player.sees('请选择上阵阵容');
  await player.clicks('乡勇营');
  await player.clicks({ name: 'confirmBtn' });
  await player.sees({ kind: 'ManoeuvreBattleUI' });
  await player.keeps('drill-fight');
  await player.sees('排名变化:5001名');
  await player.keeps('drill-won');
  const { rank, wounded } = await standing(player);
  expect(rank).toBeLessThan(5001);
  expect(wounded).toBeGreaterThan(0);
  await player.clicks('关闭');
  await player.sees(`排名:${rank}`);
});
