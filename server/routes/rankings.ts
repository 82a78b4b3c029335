/** The arena with its rewards, and the rankings of players and heroes. */
import type { Eight } from '../../src/state/rows';
import { offers } from '../../world/index';
import type { Answers } from '../answers';
import { attempts, dueReward, ladder, opponents, rankOf } from '../player/arena';
import { purse } from '../player/goods';
import { heroes, heroOf, leaderLevel } from '../player/heroes';
import { Ledger } from '../player/Ledger';
import { card, everybody, profile } from '../player/profile';
import { combatPower, statistics } from '../player/strength';
import { named } from '../player/tables';
import type { Player } from '../Realm';
import { refuse } from '../refuse';

const LONGEST = 100;
const STRONGEST = 5;

const powers = (player: Player) =>
  Object.values(heroes(player))
    .map((hero) => combatPower(player, hero))
    .sort((a, b) => b - a);
const sum = (values: readonly number[]) => values.reduce((total, value) => total + value, 0);

const PLAYERS: Readonly<Record<string, (player: Player) => number>> = {
  rankActors: (player) => Object.keys(heroes(player)).length,
  rankGolds: (player) => purse(player).gold,
  rankFoods: (player) => purse(player).food,
  // Rivals never report their strength.
  allCE: (player) => profile(player).allCE || sum(powers(player)),
  mostCE: (player) => profile(player).mostCE || sum(powers(player).slice(0, STRONGEST)),
  civilianPostId: (player) => profile(player).civilianPostId,
  militaryPostId: (player) => profile(player).militaryPostId,
  rankLevel: leaderLevel,
};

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

/** Monday is the first day. */
const weekday = () => new Date().getDay() || 7;

export const answers: Answers = {
  'game/getrank': ({ realm }, { type }) => {
    const value = named(PLAYERS, type) ?? refuse('没有这个排行榜');
    const rows = everybody(realm).map((player) => ({ player, value: value(player) }));
    return {
      data: rows
        .sort((a, b) => b.value - a.value)
        .slice(0, LONGEST)
        .map((row) => ({ uid: row.player.uid, playInfo: card(row.player), [type]: row.value })),
    };
  },
  'game/getactorrank': ({ realm }, { type }) => {
    const statistic = named(HEROES, type) ?? refuse('没有这个排行榜');
    const rows = everybody(realm).flatMap((player) =>
      Object.values(heroes(player)).map((hero) => ({ player, hero, values: statistics(player, hero) })),
    );
    return {
      data: rows
        .sort((a, b) => b.values[statistic] - a.values[statistic])
        .slice(0, LONGEST)
        .map(({ player, hero, values: { hp, mp, ...six } }) => ({
          playinfo: card(player),
          rankdata: { uid: player.uid, actorID: hero.actorID, level: hero.lv, ...six, mhp: hp, mmp: mp },
        })),
    };
  },
  'game/getotherrank': () => ({ data: [] }),
  'game/playeractordetail': ({ realm }, { uid, actorID }) => {
    const owner = everybody(realm).find((player) => player.uid === uid) ?? refuse('没有这位玩家');
    const hero = heroOf(owner, actorID);
    const { $dataActors, $dataClasses } = realm.tables;
    const allTrailts = [$dataActors[actorID], $dataClasses[hero.classID]].flatMap((row) => row?.traits ?? []);
    return { data: hero, allTrailts };
  },

  'activity/getpvprankdata': ({ realm }) => ({
    data: {
      rankData: ladder(realm)
        .order.slice(0, LONGEST)
        .map((uid) => ({ uid, ...card({ uid, realm }) })),
    },
  }),
  'activity/getpvpenemydetail': (player) => ({
    data: {
      enemyData: opponents(player).map(({ uid, rankNum }) => ({
        rankNum,
        nickname: profile({ uid, realm: player.realm }).nickname,
      })),
      ...attempts(player),
    },
  }),
  'activity/getpvprewardsdata': (player) => ({
    data: {
      rewards: [1, 2, 3, 4, 5, 6, 7].flatMap((day) => offers.arenaTiers.map((tier) => ({ ...tier, day }))),
      dayIndex: weekday(),
      playerData: { rankNum: rankOf(player) },
    },
  }),
  'activity/getpvprewards': (player) => {
    const reward = dueReward(player);
    return { data: reward ? new Ledger(player).give(reward).reward({ id: 'arena', eventname: '演武场' }) : undefined };
  },
};
