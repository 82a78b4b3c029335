/** The bosses of a realm. All players fight the same boss, and each is paid by the damage that he has done. */
import { MINUTE } from '../../../src/engine/time/units';
import type { RewardReply } from '../../../src/net/routes/records';
import type { Sent } from '../../../src/net/routes/socketEvents';
import { BattleType } from '../../../src/state/battleTypes';
import type { BossControlRow, RewardTier } from '../../../src/state/rows';
import { MOST_AGAINST_BOSS } from '../../../src/state/sharedRules';
import { offers } from '../../../world/index';
import { timeNow } from '../../clock';
import { type Player, perPlayer, perRealm, type Realm } from '../../Realm';
import { demand, refuse } from '../../refuse';
import { Ledger } from '../goods/Ledger';
import { rivalsOn } from '../profile';
import { battle } from './battle';
import { teamPower } from './measure';

/** Bosses return after some hours. Each time, a new life begins with new ranks. */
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

const lives = perRealm('bosses', () => ({ now: {} as Record<number, Life>, past: {} as Record<number, Life> }));

/** By life: the heroes who have fought, and whether the player has been paid. `fight` belongs to the present battle. */
const attacks = perPlayer('bosses', () => ({
  sent: {} as Record<number, number[]>,
  paid: [] as number[],
  /** The player's ranks in old lives that have not been paid yet; missing in older saves. */
  due: [] as number[] | undefined,
  fight: { power: 0, harm: 0 },
}));

/** An activity's number ends with the digit of its boss. The digits before count how often the bosses have returned. */
const ID_BASE = 10;
const returnsSoFar = () => Math.floor(timeNow() / offers.BOSSES_RETURN);
const untilReturn = () => Math.ceil((offers.BOSSES_RETURN - (timeNow() % offers.BOSSES_RETURN)) / MINUTE);
/** The most damage that a fight can do, as a multiple of the team's combat power. Trials reached 1.7. */
const MOST_HARM = 3;
/** Seconds that the fastest fight takes. Before that, only a part of the possible damage counts. */
const FASTEST = 10;
const REMEMBERED = 20;

/**
 * Part of the boss's health that the best computer player takes. The second one takes half as much, the next one a
 * third.
 */
const BY_RIVALS = 0.05;
/** Places by which the list of computer players moves on with each life, so that other names lead. */
const TURN = 7;
/** Players who have done less damage than this part of the boss's health are not paid. */
const SCRATCH = 0.001;

const planOf = (activityID: number) => offers.bossPlans[(activityID % ID_BASE) - 1]!;

/** Computer players have already done some damage. So the first player finds a ranking in which he can climb. */
function newLife(realm: Realm, activityID: number): Life {
  const { health } = planOf(activityID);
  const rivals = rivalsOn(realm);
  const harm = rivals.map((uid, index) => {
    const place = (index + returnsSoFar() * TURN) % rivals.length;
    // Varies the damage a little, as in real fights.
    const form = 1 - (uid % 97) / 1000;
    return [uid, Math.floor((health * BY_RIVALS * form) / (place + 1))] as const;
  });
  return { activityID, hp: health - harm.reduce((sum, [, part]) => sum + part, 0), harm: Object.fromEntries(harm) };
}

const hasPart = ({ activityID, harm }: Life, uid: number): boolean =>
  (harm[uid] ?? 0) >= planOf(activityID).health * SCRATCH;

/** The present life of a boss. The one before is kept for players who have not been paid yet. */
function lifeOf(realm: Realm, id: number): Life {
  const { now, past } = lives(realm);
  const activityID = returnsSoFar() * ID_BASE + id;
  const current = now[id];
  if (current?.activityID === activityID) {
    // The server may have been updated, and the boss may have less health now.
    current.hp = Math.min(current.hp, planOf(activityID).health);
    return current;
  }
  const previous = past[id];
  // The clock was put back, and the earlier life is the present one again.
  const isBack = previous?.activityID === activityID;
  if (previous && !isBack) forget(realm, previous);
  if (current) past[id] = current;
  now[id] = isBack ? previous : newLife(realm, activityID);
  return now[id];
}

/** Before an old life is deleted, its unpaid ranks are kept with the players. */
function forget(realm: Realm, life: Life): void {
  const rivals = rivalsOn(realm);
  for (const [index, { uid }] of attackersOf(life).entries()) {
    if (rivals.includes(uid) || !hasPart(life, uid)) continue;
    const record = attacks({ uid, realm });
    record.due ??= [];
    if (!record.paid.includes(life.activityID)) record.due.push(index + 1);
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

/** The boss with the most players against him. */
function busiest(realm: Realm): Boss | undefined {
  const fighters = ({ life }: Boss) => Object.keys(life.harm).length;
  return realm.tables.$pveBossControl
    .flatMap((row) => (row && bossOf(realm, row.id)) ?? [])
    .sort((a, b) => fighters(b) - fighters(a))[0];
}

/** Finds a life by its activity. A client that has met no boss yet asks for number 0, and gets the busiest one. */
export function bossByActivity(realm: Realm, activityID: number): Boss | undefined {
  if (!activityID) return busiest(realm);
  const boss = bossOf(realm, activityID % ID_BASE);
  if (!boss || boss.life.activityID === activityID) return boss;
  const past = lives(realm).past[boss.row.id];
  return past?.activityID === activityID ? { ...boss, life: past } : undefined;
}

export const sentAgainst = (player: Player, { life }: Boss): number[] => attacks(player).sent[life.activityID] ?? [];

/** Sends heroes against a boss. Each hero may fight it only once in its life. */
export function sendAgainst(player: Player, boss: Boss, team: readonly number[]): void {
  const sentBefore = sentAgainst(player, boss);
  demand(!team.some((id) => sentBefore.includes(id)), '有武将已经挑战过这个首领');
  demand(sentBefore.length + team.length <= MOST_AGAINST_BOSS, '超过可使用最大武将数量');
  const record = attacks(player);
  const sentNow = Object.entries(record.sent).filter(([activityID]) => Number(activityID) >= returnsSoFar() * ID_BASE);
  record.sent = { ...Object.fromEntries(sentNow), [boss.life.activityID]: [...sentBefore, ...team] };
  record.fight = { power: teamPower(player, team), harm: 0 };
}

/**
 * Books a blow that the client reports. It counts only as far as this team could have done so much damage in the time.
 */
export function strikeBoss(player: Player, { reduceHP, bossID, activityID }: Partial<Sent['attackBigBoss']>): void {
  const { now } = battle(player);
  if (now?.type !== BattleType.BOSS) return;
  const boss = bossOf(player.realm, Number(bossID));
  const harm = Math.round(Number(reduceHP));
  if (boss?.row.mapId !== now.mapID || boss.life.activityID !== activityID || boss.life.hp <= 0 || !(harm > 0)) return;
  const { life } = boss;
  const { fight } = attacks(player);
  const seconds = Math.min(1 + (timeNow() - now.since) / 1000, FASTEST);
  const most = (fight.power * MOST_HARM * seconds) / FASTEST;
  const counted = Math.floor(Math.min(harm, most - fight.harm, life.hp));
  if (!(counted > 0)) return;
  fight.harm += counted;
  life.hp -= counted;
  life.harm[player.uid] = (life.harm[player.uid] ?? 0) + counted;
  player.realm.push('bigBoss', { data: { hp: { bossID: boss.row.id, currentHP: life.hp, isOver: life.hp <= 0 } } });
}

/** Damage that the player has done to the boss in the present fight. */
export const harmOfFight = (player: Player): number => attacks(player).fight.harm;

export interface Attacker {
  uid: number;
  value: number;
}

/** The players by the damage that they have done, the best first. */
export const attackersOf = ({ harm }: Life): Attacker[] =>
  Object.entries(harm)
    .map(([uid, value]) => ({ uid: Number(uid), value }))
    .sort((a, b) => b.value - a.value);

export const rankIn = (life: Life, { uid }: Player): number =>
  attackersOf(life).findIndex((attacker) => attacker.uid === uid) + 1;

const tierOf = (rank: number): RewardTier | undefined =>
  offers.bossTiers.find(({ range: [from, to = from] }) => rank >= from && rank <= to);

/** Pays the player for every life that is over and has not been paid. */
export function payForHarm(player: Player): RewardReply {
  const record = attacks(player);
  const { now, past } = lives(player.realm);
  for (const row of player.realm.tables.$pveBossControl) if (row) lifeOf(player.realm, row.id);
  const endedLives = [...Object.values(past), ...Object.values(now).filter(({ hp }) => hp <= 0)];
  const unpaid = endedLives.filter((life) => hasPart(life, player.uid) && !record.paid.includes(life.activityID));
  const ranks = [...(record.due ?? []), ...unpaid.map((life) => rankIn(life, player))];
  if (!ranks.length) {
    const isFighting = Object.values(now).some((life) => life.hp > 0 && hasPart(life, player.uid));
    refuse(
      isFighting
        ? `战魂还在。等他倒下，或${untilReturn()}分钟后退去，再来领赏`
        : `没有未领的封赏，先去讨伐${offers.bossPlans[0]!.place}的战魂罢`,
    );
  }
  const ledger = new Ledger(player);
  for (const rank of ranks) ledger.give(tierOf(rank) ?? {});
  record.due = [];
  record.paid = [...record.paid, ...unpaid.map(({ activityID }) => activityID)].slice(-REMEMBERED);
  return ledger.reward({ id: 'worldBoss', eventname: '讨伐首领' });
}
