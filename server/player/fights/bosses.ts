/** The bosses of a realm: everybody strikes the same one, and its fall pays by the harm that each has done. */
import { MINUTE } from '../../../src/engine/time/units';
import type { RewardReply } from '../../../src/net/routes/records';
import type { Sent } from '../../../src/net/routes/socketEvents';
import { BattleType } from '../../../src/state/battleTypes';
import type { BossControlRow, RewardTier } from '../../../src/state/rows';
import { MOST_AGAINST_BOSS } from '../../../src/state/sharedRules';
import { offers } from '../../../world/index';
import { timeNow } from '../../clock';
import { owned, type Player, type Realm, shared } from '../../Realm';
import { demand, refuse } from '../../refuse';
import { Ledger } from '../goods/Ledger';
import { rivalsOn } from '../profile';
import { battle } from './battle';
import { powerOf } from './measure';

/** From one return of a boss to the next. */
interface Life {
  activityID: number;
  hp: number;
  harm: Record<number, number>;
}

export interface Boss {
  row: BossControlRow;
  plan: (typeof offers.bossPlans)[number];
  life: Life;
}

const lives = shared('bosses', () => ({ now: {} as Record<number, Life>, past: {} as Record<number, Life> }));

/** Which heroes have fought in a life, for which lives the player has been paid, and how he does in the fight at hand. */
const deeds = owned('bosses', () => ({
  sent: {} as Record<number, number[]>,
  paid: [] as number[],
  /** Ranks in older lives for which he has not been paid yet. */
  due: [] as number[] | undefined,
  fight: { power: 0, harm: 0 },
}));

/** The last digit of an activity is the boss, the others count how often they have all returned. */
const BOSSES = 10;
const returnsSoFar = () => Math.floor(timeNow() / offers.BOSSES_RETURN);
const untilReturn = () => Math.ceil((offers.BOSSES_RETURN - (timeNow() % offers.BOSSES_RETURN)) / MINUTE);
/** What a fight may bring, beside the combat power of those who fight: trials have come to 1.7 in all the rounds. */
const MOST_HARM = 3;
/** Seconds until it may have brought all of that; no fight over all the rounds is faster. */
const FASTEST = 10;
const REMEMBERED = 20;

/** What the best player of the computer takes of his health; the next one takes half as much, then a third. */
const BY_RIVALS = 0.05;
/** How far their places move on from life to life. */
const TURN = 7;
/** Who has taken less than this part of his health has only scratched him. */
const SCRATCH = 0.001;

const planOf = (activityID: number) => offers.bossPlans[(activityID % BOSSES) - 1]!;

/** Others have been there before the first player comes, and who does as much as they can stands among them. */
function newLife(realm: Realm, activityID: number): Life {
  const { health } = planOf(activityID);
  const rivals = rivalsOn(realm);
  const harm = rivals.map((uid, index) => {
    const place = (index + returnsSoFar() * TURN) % rivals.length;
    // Nobody strikes in round numbers.
    const form = 1 - (uid % 97) / 1000;
    return [uid, Math.floor((health * BY_RIVALS * form) / (place + 1))] as const;
  });
  return { activityID, hp: health - harm.reduce((sum, [, part]) => sum + part, 0), harm: Object.fromEntries(harm) };
}

const hasPart = ({ activityID, harm }: Life, uid: number): boolean =>
  (harm[uid] ?? 0) >= planOf(activityID).health * SCRATCH;

/** The life that has begun last; the one before waits for those who still have to be paid. */
function lifeOf(realm: Realm, id: number): Life {
  const { now, past } = lives(realm);
  const activityID = returnsSoFar() * BOSSES + id;
  const last = now[id];
  if (last?.activityID === activityID) {
    // He may have risen before his health was set anew.
    last.hp = Math.min(last.hp, planOf(activityID).health);
    return last;
  }
  const before = past[id];
  // The clock has been put back to that life.
  const isBack = before?.activityID === activityID;
  if (before && !isBack) forget(realm, before);
  if (last) past[id] = last;
  now[id] = isBack ? before : newLife(realm, activityID);
  return now[id];
}

/** Whoever comes only days later still finds what his harm has earned him. */
function forget(realm: Realm, life: Life): void {
  const rivals = rivalsOn(realm);
  for (const [place, { uid }] of placesOf(life).entries()) {
    if (rivals.includes(uid) || !hasPart(life, uid)) continue;
    const own = deeds({ uid, realm });
    own.due ??= [];
    if (!own.paid.includes(life.activityID)) own.due.push(place + 1);
  }
}

export function bossOf(realm: Realm, id: number): Boss | undefined {
  const row = realm.tables.$pveBossControl[id];
  return row ? { row, plan: offers.bossPlans[id - 1]!, life: lifeOf(realm, id) } : undefined;
}

export const bossOn = (realm: Realm, map: number): Boss | undefined => {
  const row = realm.tables.$pveBossControl.find((boss) => boss?.mapId === map);
  return row ? bossOf(realm, row.id) : undefined;
};

/** The boss that most players fight now. */
function busiest(realm: Realm): Boss | undefined {
  const fighters = ({ life }: Boss) => Object.keys(life.harm).length;
  return realm.tables.$pveBossControl
    .flatMap((row) => (row && bossOf(realm, row.id)) ?? [])
    .sort((a, b) => fighters(b) - fighters(a))[0];
}

/** The life of an activity: the present one or the one before. Who has met no boss since his log-in asks for number 0. */
export function activity(realm: Realm, activityID: number): Boss | undefined {
  if (!activityID) return busiest(realm);
  const boss = bossOf(realm, activityID % BOSSES);
  if (!boss || boss.life.activityID === activityID) return boss;
  const past = lives(realm).past[boss.row.id];
  return past?.activityID === activityID ? { ...boss, life: past } : undefined;
}

export const sentAgainst = (player: Player, { life }: Boss): number[] => deeds(player).sent[life.activityID] ?? [];

/** Each hero fights a boss once in its life. */
export function sendAgainst(player: Player, boss: Boss, team: readonly number[]): void {
  const before = sentAgainst(player, boss);
  demand(!team.some((id) => before.includes(id)), '有武将已经挑战过这个首领');
  demand(before.length + team.length <= MOST_AGAINST_BOSS, '超过可使用最大武将数量');
  const own = deeds(player);
  const sentNow = Object.entries(own.sent).filter(([activityID]) => Number(activityID) >= returnsSoFar() * BOSSES);
  own.sent = { ...Object.fromEntries(sentNow), [boss.life.activityID]: [...before, ...team] };
  own.fight = { power: powerOf(player, team), harm: 0 };
}

/** The client fights and tells each blow. All together bring no more than this team could have done by now. */
export function strikeBoss(player: Player, { reduceHP, bossID, activityID }: Partial<Sent['attackBigBoss']>): void {
  const { now } = battle(player);
  if (now?.type !== BattleType.BOSS) return;
  const boss = bossOf(player.realm, Number(bossID));
  const harm = Math.round(Number(reduceHP));
  if (boss?.row.mapId !== now.mapID || boss.life.activityID !== activityID || boss.life.hp <= 0 || !(harm > 0)) return;
  const { life } = boss;
  const { fight } = deeds(player);
  const seconds = Math.min(1 + (timeNow() - now.since) / 1000, FASTEST);
  const most = (fight.power * MOST_HARM * seconds) / FASTEST;
  const done = Math.floor(Math.min(harm, most - fight.harm, life.hp));
  if (!(done > 0)) return;
  fight.harm += done;
  life.hp -= done;
  life.harm[player.uid] = (life.harm[player.uid] ?? 0) + done;
  player.realm.push('bigBoss', { data: { hp: { bossID: boss.row.id, currentHP: life.hp, isOver: life.hp <= 0 } } });
}

/** All that the fight at hand has done to the boss. */
export const harmOfFight = (player: Player): number => deeds(player).fight.harm;

export interface Place {
  uid: number;
  value: number;
}

/** From the greatest harm on. */
export const placesOf = ({ harm }: Life): Place[] =>
  Object.entries(harm)
    .map(([uid, value]) => ({ uid: Number(uid), value }))
    .sort((a, b) => b.value - a.value);

export const rankIn = (life: Life, { uid }: Player): number =>
  placesOf(life).findIndex((place) => place.uid === uid) + 1;

const tierOf = (rank: number): RewardTier | undefined =>
  offers.bossTiers.find(({ range: [from, to = from] }) => rank >= from && rank <= to);

/** Pays for every life that is over and in which the player has had a part. */
export function payForHarm(player: Player): RewardReply {
  const own = deeds(player);
  const { now, past } = lives(player.realm);
  for (const row of player.realm.tables.$pveBossControl) if (row) lifeOf(player.realm, row.id);
  const over = [...Object.values(past), ...Object.values(now).filter(({ hp }) => hp <= 0)];
  const unpaid = over.filter((life) => hasPart(life, player.uid) && !own.paid.includes(life.activityID));
  const ranks = [...(own.due ?? []), ...unpaid.map((life) => rankIn(life, player))];
  if (!ranks.length) {
    const isFighting = Object.values(now).some((life) => life.hp > 0 && hasPart(life, player.uid));
    refuse(
      isFighting ? `战魂还在。等他倒下，或${untilReturn()}分钟后退去，再来领赏` : '没有未领的封赏，先去讨伐战魂罢',
    );
  }
  const ledger = new Ledger(player);
  for (const rank of ranks) ledger.give(tierOf(rank) ?? {});
  own.due = [];
  own.paid = [...own.paid, ...unpaid.map(({ activityID }) => activityID)].slice(-REMEMBERED);
  return ledger.reward({ id: 'worldBoss', eventname: '讨伐首领' });
}
