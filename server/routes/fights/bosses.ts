/** The bosses of the realm: their state, the ranking by damage, and the rewards. */
import { offers } from '../../../world/index';
import type { Answers } from '../../answers';
import { attackersOf, bossByActivity, bossOf, rankIn, sentAgainst } from '../../player/fights/bosses';
import { playerCard, profile } from '../../player/profile';

const SHOWN = 50;

export const answers: Answers = {
  'bigboss/getbigbossdetail': (player, { bossID }) => {
    const boss = bossOf(player.realm, bossID);
    if (!boss) return { data: { bossDetail: { hp: 0, isOver: true }, bossControl: { controlVarible: 0 }, actors: [] } };
    const { row, life } = boss;
    return {
      data: {
        bossDetail: { hp: life.hp, isOver: life.hp <= 0 },
        bossControl: { controlVarible: row.controlVarible },
        activityID: life.activityID,
        actors: sentAgainst(player, boss),
      },
    };
  },
  'bigboss/getbossrankdata': (player, { activityID }) => {
    const boss = bossByActivity(player.realm, activityID);
    if (!boss) return { data: { rankData: [], bossControl: { name: '', bossHpAmount: 1 } } };
    const { life, plan } = boss;
    const { realm } = player;
    const rankData = attackersOf(life)
      .slice(0, SHOWN)
      .map(({ uid, value }) => {
        const other = { uid, realm };
        return { uid, value, username: profile(other).nickname, playInfo: playerCard(other) };
      });
    const value = life.harm[player.uid];
    return {
      data: {
        rankData,
        bossControl: { name: plan.name, bossHpAmount: plan.health },
        ...(value && { self: { rankNum: rankIn(life, player), value } }),
      },
    };
  },
  'bigboss/getbossrewards': (player, { activityID }) => {
    const boss = bossByActivity(player.realm, activityID);
    const rankNum = boss ? rankIn(boss.life, player) : 0;
    return { data: { rewards: [...offers.bossTiers], ...(rankNum && { self: true as const, rankNum }) } };
  },
};
