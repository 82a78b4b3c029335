/** The ladder from a player's side: his opponents, his attempts, and his defence. */
import { randomBelow } from '../../../../src/engine/base/random';
import type { Challenges, DefenceRecord, LadderEntry } from '../../../../src/net/routes/drill';
import * as drill from '../../../../world/tables/features/drill/index';
import { type Player, perPlayer } from '../../../Realm';
import { demand, refuse } from '../../../refuse';
import { today } from '../../days';
import { heroes, newHero } from '../../heroes/heroes';
import { combatPower } from '../../heroes/strength';
import { profile } from '../../profile';
import { armyPower } from '../records';
import { armBonuses } from '../research';
import { army, flagOf, type OwnLegion } from '../soldiers/army';
import type { FightingLegion } from './fight';
import { holderOf, ladderRank } from './season';

export const ladderOf = perPlayer('ladder', () => ({
  /** The legions that defend, in their order. */
  defence: [] as number[],
  /** The ranks of today's opponents, and the holders of these ranks as the player last saw them. */
  offered: [] as number[],
  shown: [] as number[],
  /** Attacks by others, the latest first. */
  records: [] as DefenceRecord[],
}));

// ---------------------------------------------------------------- line-ups

type SeenLegion = Pick<OwnLegion, 'hero' | 'soldiers'>;

export const hasSoldiers = ({ soldiers }: SeenLegion): boolean => soldiers.some(({ count }) => count > 0);

export const defenders = (player: Player): OwnLegion[] =>
  ladderOf(player)
    .defence.flatMap((id) => army(player).legions.find((legion) => legion.id === id) ?? [])
    .filter(hasSoldiers);

/** The holder of a rank: a player or a computer player. */
export function defenderAt({ realm }: Player, rank: number): Player | drill.LadderRival {
  const holder = holderOf(realm, rank);
  if (holder > 0) return { uid: holder, realm };
  return -holder <= drill.LADDER_RIVALS ? drill.ladderRival(-holder) : refuse('对手不存在');
}

export const isPlayer = (opponent: Player | drill.LadderRival): opponent is Player => 'uid' in opponent;

export function fighterOf(player: Player, { hero, soldiers, flag }: OwnLegion): FightingLegion {
  const general = heroes(player)[hero];
  return {
    general: general ? combatPower(player, general) : 0,
    soldiers,
    learned: armBonuses(player),
    flag: flagOf(player, flag),
  };
}

/** Generals of computer players have a level, but no training. */
export const rivalFighters = (asking: Player, { level, legions }: drill.LadderRival): FightingLegion[] =>
  legions.map(({ hero, soldiers }) => ({
    general: combatPower(asking, { ...newHero(asking, hero), lv: level }),
    soldiers,
  }));

// ---------------------------------------------------------------- replies

const portrait = (icon: number) => `img/userIcon/${icon}.png`;

/** The part of a legion that other players may see. */
export const seen = ({ hero, soldiers }: SeenLegion) => ({
  actorData: { actorID: hero },
  soliderData: { soliderID: soldiers.map(({ kind }) => kind), soliderNumber: soldiers.map(({ count }) => count) },
});

export function nameAndFace(player: Player) {
  const { nickname, userIcon } = profile(player);
  return { nickname, userIcon: portrait(userIcon) };
}

export function ladderEntry(asking: Player, rankNum: number): LadderEntry {
  const { realm } = asking;
  const holder = defenderAt(asking, rankNum);
  if (isPlayer(holder)) {
    const soldiers = army(holder).legions.flatMap((legion) => legion.soldiers);
    const strengthAll = armyPower(realm, soldiers, armBonuses(holder));
    return { rankNum, strengthAll, ...nameAndFace(holder), defenseLegion: defenders(holder).map(seen) };
  }
  const { name: nickname, portrait: icon, legions } = holder;
  const strengthAll = armyPower(
    realm,
    legions.flatMap(({ soldiers }) => soldiers),
  );
  return { rankNum, strengthAll, nickname, userIcon: portrait(icon), defenseLegion: legions.map(seen) };
}

/** The player's own line in the ranking; undefined when he has not signed up. */
export function rankMe(player: Player): LadderEntry | undefined {
  const rank = ladderRank(player);
  if (!rank) return undefined;
  return { ...ladderEntry(player, rank), defenseLegion: ladderOf(player).defence.map((legionID) => ({ legionID })) };
}

// ---------------------------------------------------------------- challenges

const OPPONENTS = 4;
/** The opponents' ranks, as parts of the player's own. */
const STEPS = [0.995, 0.97, 0.93, 0.88];
/** Highest rank of an opponent who replaces the last one, as a part of the player's own. */
const HIGHEST = 0.84;

/** The opponents stay the same until the player beats one or replaces one. */
export function ladderOpponents(player: Player): LadderEntry[] {
  const rank = ladderRank(player);
  const record = ladderOf(player);
  if (rank && (record.offered.length < OPPONENTS || record.offered.includes(rank))) {
    const above = STEPS.map((part, index) => Math.min(Math.floor(rank * part), rank - index - 1));
    const nearest = Array.from({ length: OPPONENTS + 1 }, (_, index) => OPPONENTS + 1 - index);
    record.offered = rank > OPPONENTS ? above : nearest.filter((other) => other !== rank);
  }
  record.shown = record.offered.map((other) => holderOf(player.realm, other));
  return record.offered.map((other) => ladderEntry(player, other));
}

/** Refuses when somebody else holds the rank now, so that the player fights only those whom he has seen. */
export function demandOpponent(player: Player, rank: number): void {
  const { offered, shown = [] } = ladderOf(player);
  const index = offered.indexOf(rank);
  demand(index >= 0 && shown[index] === holderOf(player.realm, rank), '对手的排名已变化，请返回重选');
}

/**
 * Replaces the opponent at a position of the list, counted from 1. The new one's rank lies between those of his
 * neighbours.
 */
export function replaceOpponent(player: Player, position: number): void {
  const { offered } = ladderOf(player);
  const oldRank = offered[position - 1] ?? refuse('没有这个对手');
  const rank = ladderRank(player);
  const [lowest, highest] = [offered[position - 2] ?? rank, offered[position] ?? Math.floor(rank * HIGHEST)];
  const candidates = Array.from(
    { length: Math.max(0, lowest - highest - 1) },
    (_, index) => highest + 1 + index,
  ).filter((candidate) => candidate !== oldRank && candidate !== rank);
  demand(candidates.length, '附近没有其他对手');
  offered[position - 1] = candidates[randomBelow(candidates.length)]!;
}

/** Today's attempts: those that are free, and those that were bought. */
export function challenges(player: Player): Challenges {
  const { ladderFights = 0, ladderBought = 0, ladderRefreshed = 0 } = today(player);
  const free = player.realm.tables.$soldiersundry[5]!.sundry[0]!.value;
  return {
    enemyData: ladderOpponents(player),
    freeCount: Math.max(0, free + ladderBought - ladderFights),
    buyCount: ladderBought,
    buyRefreshCount: ladderRefreshed,
  };
}
