/** The arena with its rewards, and the rankings of players and heroes. */
import type { Eight } from '../../../src/state/rows';
import { offers } from '../../../world/index';
import type { Answers } from '../../answers';
import { timeNow } from '../../clock';
import { payRankings } from '../../player/activities/rankings';
import { payLadder } from '../../player/drill/ladder/ladderRewards';
import { arena, arenaOpponents, arenaRank, attempts, dueReward } from '../../player/fights/arena';
import { best, standings } from '../../player/fights/standings';
import { Ledger } from '../../player/goods/Ledger';
import { heroOf } from '../../player/heroes/heroes';
import { traitsOf } from '../../player/heroes/strength';
import { payOldSeasons } from '../../player/pass';
import { everybody, playerCard } from '../../player/profile';
import { entryNamed } from '../../player/tables';
import { demand, refuse } from '../../refuse';

const LONGEST = 100;

const PLAYERS = [
  'rankActors',
  'rankGolds',
  'rankFoods',
  'allCE',
  'mostCE',
  'civilianPostId',
  'militaryPostId',
  'rankLevel',
];

/** A ranking for each guardian of the tower. */
const TOWER = ['rankOtherTianTi1', 'rankOtherTianTi2', 'rankOtherTianTi3', 'rankOtherTianTi4'];

const HEROES: Readonly<Record<string, keyof Eight>> = {
  rankActorAtk: 'atk',
  rankActorDef: 'def',
  rankActorInts: 'ints',
  rankActorIntsdef: 'intsdef',
  rankActorBurst: 'burst',
  rankActorFortune: 'fortune',
  rankActorHp: 'hp',
  rankActorMp: 'mp',
};

/** The day of the week, from 1 for Monday to 7 for Sunday. */
const weekday = () => new Date(timeNow()).getDay() || 7;

export const answers: Answers = {
  'game/getrank': (player, { type }) => {
    demand(PLAYERS.includes(type), '没有这个排行榜');
    return {
      data: best(standings(player), ({ values }) => values[type]!, LONGEST).map(
        ({ player: { uid, realm }, values }) => ({
          uid,
          playInfo: playerCard({ uid, realm }),
          [type]: values[type]!,
        }),
      ),
    };
  },
  'game/getactorrank': (player, { type }) => {
    const statistic = entryNamed(HEROES, type) ?? refuse('没有这个排行榜');
    const rows = standings(player).flatMap(({ heroes }) => heroes);
    return {
      data: best(rows, ({ values }) => values[statistic], LONGEST).map(
        ({ owner, actorID, level, values: { hp, mp, ...six } }) => ({
          playinfo: playerCard(owner),
          rankdata: { uid: owner.uid, actorID, level, ...six, mhp: hp, mmp: mp },
        }),
      ),
    };
  },
  'game/getotherrank': (player, { type }) => {
    demand(TOWER.includes(type), '没有这个排行榜');
    const climbers = standings(player).filter(({ values }) => values[type]);
    return {
      data: best(climbers, ({ values }) => values[type]!, LONGEST).map(({ player: { uid, realm }, values }) => ({
        uid,
        playInfo: playerCard({ uid, realm }),
        count: values[type]!,
      })),
    };
  },
  'game/playeractordetail': ({ realm }, { uid, actorID }) => {
    const owner = everybody(realm).find((player) => player.uid === uid) ?? refuse('没有这位玩家');
    const hero = heroOf(owner, actorID);
    return { data: hero, allTrailts: traitsOf(owner, hero) };
  },

  'activity/getpvprankdata': ({ realm }) => ({
    data: {
      rankData: arena(realm)
        .order.slice(0, LONGEST)
        .map((uid) => ({ uid, ...playerCard({ uid, realm }) })),
    },
  }),
  'activity/getpvpenemydetail': (player) => ({
    data: {
      // The name stands above the rival, so that the player sees there how strong he is, too.
      enemyData: arenaOpponents(player).map(({ uid, rankNum }) => {
        const { nickname, lv } = playerCard({ uid, realm: player.realm });
        return { rankNum, nickname: `${nickname} ${lv}级` };
      }),
      ...attempts(player),
    },
  }),
  'activity/getpvprewardsdata': (player) => ({
    data: {
      rewards: [1, 2, 3, 4, 5, 6, 7].flatMap((day) => offers.arenaTiers.map((tier) => ({ ...tier, day }))),
      dayIndex: weekday(),
      playerData: { rankNum: arenaRank(player) },
    },
  }),
  'activity/getpvprewards': (player) => {
    const ledger = new Ledger(player);
    const arena = dueReward(player);
    if (arena) ledger.give(arena);
    const ladder = payLadder(ledger);
    const spending = payRankings(ledger);
    const season = payOldSeasons(ledger);
    if (!arena && !ladder && !spending && !season) return { data: undefined };
    const { taskInfo, ...reply } = ledger.reward({ id: 'arena', eventname: '演武场' });
    const merits = [
      arena && `演武场第${arena.rank}名`,
      ladder && '西园点兵',
      spending && '活动排行',
      season && '往季战令',
    ];
    const merit = `${merits.filter(Boolean).join('、')}的封赏`;
    const { changeFlag = [] } = ladder ?? {};
    const flag = changeFlag.map(({ flagID }) => ({ id: flagID, count: 1 }));
    return { data: { ...reply, changeFlag, taskInfo: { ...taskInfo!, merit, flag } } };
  },
};
