import { expect, it, vi } from 'vitest';
import { research } from '../server/player/drill/research';
import { army } from '../server/player/drill/soldiers/army';
import { items } from '../server/player/goods/goods';
import { firstSoldiers } from '../world/tables/features/drill/soldiers';
import { itemIds } from '../world/tables/items/ids';
import { playsOn } from './player/calendar';
import { comesWith } from './player/comesWith';
import { gameServer } from './player/gameServer';
import type { Player } from './player/Player';

const server = gameServer();

playsOn(new Date());
/** Moves the server's clock on, for work that takes its time. */
const later = (minutes: number) => vi.setSystemTime(Date.now() + minutes * 60_000);

const ARCHERS = firstSoldiers.kind;
/** Research of the interior that opens training and the hospital. */
const GROUNDS = 3;
const HOSPITAL = 50;

/** Opens the soldiers' screen from the hub, which asks the server for everything on it. */
async function visitsSoldiers(player: Player): Promise<void> {
  await player.clicks({ name: 'bkBtn' });
  await player.sees({ kind: 'SoldierUI' });
}

const soldiers = (player: Player) =>
  player.page.evaluate((kind) => {
    const { soliderNum, soliderInHurt, soliderInHospital } =
      window.services.ManoeuvreDataManage.getInstance().getSoldierTraningDataById(kind)!;
    return { all: soliderNum, hurt: soliderInHurt, inBeds: soliderInHospital };
  }, ARCHERS);

it('recruits become soldiers, and the wounded among them are healed', async () => {
  const player = await comesWith(server, (owner) => {
    research(owner).levels[5] = { [GROUNDS]: 1, [HOSPITAL]: 1 };
    Object.assign(items(owner), { [itemIds.manpower]: 100, [itemIds.quickTraining]: 1 });
  });
  await player.page.evaluate(() => {
    const { PlotGuide, GameManagerController } = window.services;
    PlotGuide.setOpenManoeuvreFightSwitch(true);
    GameManagerController.getInstance().showManoeuvre();
  });
  await visitsSoldiers(player);
  await player.clicks({ name: 'selectSoldier' });
  await player.clicks('弓兵');
  await player.clicks({ name: 'selectSpecificSoldier' });
  await player.clicks('乡勇弓手');
  await player.types('40', { name: 'input' });
  await player.clicks({ name: 'startTrainingBtn' });
  await player.clicks({ name: 'quickenBtn' });
  await player.clicks({ name: 'maxBtn' });
  await player.clicks({ name: 'confirmBtn' });
  await player.seesNo({ kind: 'QuickenUI' });
  await player.keeps('army-training');
  later(1);
  await player.until(() => player.page.evaluate(() => !window.stage!.getChildByName('successBtn')!.disabled));
  await player.clicks({ name: 'successBtn' });
  await player.sees('士兵已完成训练');
  expect(await soldiers(player)).toEqual({ all: firstSoldiers.count + 40, hurt: 0, inBeds: 0 });

  await player.clicks({ name: 'closeBtn' });
  await server.prepare(player, (owner) => {
    army(owner).hurt[ARCHERS] = 2;
  });
  await visitsSoldiers(player);
  await player.clicks({ name: 'ysBtn' });
  await player.clicks('乡勇弓手');
  await player.clicks('确认治疗');
  await player.sees('倒计时');
  expect(await soldiers(player)).toEqual({ all: firstSoldiers.count + 40, hurt: 0, inBeds: 2 });
  await player.keeps('army-hospital');
  later(1);
  await player.clicks('治疗已完成');
  await player.clicks({ name: 'confirmBtn' });
  await player.until(async () => (await soldiers(player)).inBeds === 0);
});
