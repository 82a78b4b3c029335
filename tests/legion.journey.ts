import { expect, it } from 'vitest';
import { challengeRank } from '../server/player/drill/ladder/challenge';
import { ladderOf } from '../server/player/drill/ladder/ladder';
import { ladderRank, signUp } from '../server/player/drill/ladder/season';
import { newFlag } from '../server/player/drill/newFlag';
import { research } from '../server/player/drill/research';
import { army } from '../server/player/drill/soldiers/army';
import { addHero } from '../server/player/heroes/heroes';
import { profile } from '../server/player/profile';
import { firstSoldiers } from '../world/tables/features/drill/soldiers';
import { heroId } from '../world/tables/heroes/roster';
import { playsOnWednesday } from './player/calendar';
import { comesWith } from './player/comesWith';
import { gameServer } from './player/gameServer';
import type { Player } from './player/Player';

const server = gameServer();
playsOnWednesday();

/** Research of the interior that opens legions. */
const LEGIONS = 41;
const PIONEERS = 6;
const general = heroId('赵云');

/** Presses a popup's button and waits until the popup has gone. Screens beneath it have a button of the same name. */
async function confirms(player: Player, kind: string): Promise<void> {
  await player.clicks({ name: 'confirmBtn' });
  await player.seesNo({ kind });
}

it('a new legion with a general and a flag defends the ladder', async () => {
  const player = await comesWith(server, (owner) => {
    research(owner).levels[5] = { [LEGIONS]: 1 };
    army(owner).soldiers[firstSoldiers.kind] = 80;
    newFlag(owner, PIONEERS, 5);
    addHero(owner, general);
    signUp(owner);
  });
  await player.page.evaluate(() => {
    const { PlotGuide, GameManagerController } = window.services;
    PlotGuide.setOpenManoeuvreFightSwitch(true);
    GameManagerController.getInstance().showManoeuvre();
  });
  await player.clicks({ name: 'bkBtn' });
  await player.clicks({ name: 'jtBtn' });
  await player.clicks('请创建军团');

  await player.clicks('统帅');
  await player.clicks('赵云');
  await confirms(player, 'LegionChangeUI');
  await player.clicks('军旗');
  await player.clicks('先锋旗');
  await player.clicks('上阵');
  await player.seesNo('上阵');
  await confirms(player, 'LegionChangeUI');
  await player.clicks({ kind: 'LegionSoldierCell' });
  await player.clicks('乡勇弓手');
  await player.sees({ kind: 'ChangeSoldierUI' });
  await player.types('60', { name: 'input' });
  await confirms(player, 'ChangeSoldierUI');
  await confirms(player, 'LegionChangeUI');
  await player.composes('龙骧营', { name: 'input' });
  await player.keeps('legion-new');
  await player.clicks({ name: 'confirmBtn' });
  await player.sees('军团创建成功');
  await player.sees('龙骧营');
  await player.keeps('legions');

  await player.clicks({ name: 'closeBtn' });
  await player.clicks({ name: 'battleBtn' });
  await player.clicks('龙骧营');
  await confirms(player, 'ManoeuvreBattleLineupUI');
  await server.prepare(player, (owner) => {
    const rival = { uid: 999_999, realm: owner.realm };
    profile(rival).nickname = '西凉来客';
    challengeRank(rival, ladderRank(owner), army(rival).legions);
    const [fight] = ladderOf(owner).records;
    expect(fight!.defenseData.legionList).toMatchObject([{ actorData: { actorID: general } }]);
  });
  await player.clicks('防守记录');
  await player.sees('西凉来客');
});
