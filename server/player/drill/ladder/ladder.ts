/** The ladder as a player meets it: whom he may challenge, how often, and what everybody puts up. */
import { randomBelow } from '../../../../src/engine/base/random';
import type { Challenges, DefenceRecord, LadderEntry } from '../../../../src/net/routes/drill';
import * as drill from '../../../../world/tables/features/drill/index';
import { owned, type Player } from '../../../Realm';
import { demand, refuse } from '../../../refuse';
import { today } from '../../days';
import { heroes, newcomer } from '../../heroes/heroes';
import { combatPower } from '../../heroes/strength';
import { profile } from '../../profile';
import { powerOf } from '../records';
import { armBonuses } from '../research';
import { army, flagOf, type OwnLegion } from '../soldiers/army';
import type { Fighter } from './fight';
import { holderOf, rankOf } from './season';

export const ladderOf = owned('ladder', () => ({
  /** Legions in the order in which they defend. */
  defence: [] as number[],
  /** Ranks of today's opponents, by place, and who the player was last told stands there. */
  offered: [] as number[],
  shown: [] as number[],
  /** Fights against the defence, the last first. */
  records: [] as DefenceRecord[],
}));

// ---------------------------------------------------------------- line-ups

type SeenLegion = Pick<OwnLegion, 'hero' | 'soldiers'>;

export const hasSoldiers = ({ soldiers }: SeenLegion): boolean => soldiers.some(({ count }) => count > 0);

export const defenders = (player: Player): OwnLegion[] =>
  ladderOf(player)
    .defence.flatMap((id) => army(player).legions.find((legion) => legion.id === id) ?? [])
    .filter(hasSoldiers);

/** The player who holds a rank, or the computer player. */
export function defenderAt({ realm }: Player, rank: number): Player | drill.LadderRival {
  const holder = holderOf(realm, rank);
  if (holder > 0) return { uid: holder, realm };
  return -holder <= drill.LADDER_RIVALS ? drill.ladderRival(-holder) : refuse('对手不存在');
}

export const isPlayer = (one: Player | drill.LadderRival): one is Player => 'uid' in one;

export function fighterOf(player: Player, { hero, soldiers, flag }: OwnLegion): Fighter {
  const general = heroes(player)[hero];
  return {
    general: general ? combatPower(player, general) : 0,
    soldiers,
    learned: armBonuses(player),
    flag: flagOf(player, flag),
  };
}

/** A computer player's generals have their level, but nobody has trained them. */
export const rivalFighters = (asking: Player, { level, legions }: drill.LadderRival): Fighter[] =>
  legions.map(({ hero, soldiers }) => ({
    general: combatPower(asking, { ...newcomer(asking, hero), lv: level }),
    soldiers,
  }));

// ---------------------------------------------------------------- as the client keeps it

const portrait = (icon: number) => `img/userIcon/${icon}.png`;

/** A legion as anybody may see it. */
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
    const strengthAll = powerOf(realm, soldiers, armBonuses(holder));
    return { rankNum, strengthAll, ...nameAndFace(holder), defenseLegion: defenders(holder).map(seen) };
  }
  const { name: nickname, portrait: icon, legions } = holder;
  const strengthAll = powerOf(
    realm,
    legions.flatMap(({ soldiers }) => soldiers),
  );
  return { rankNum, strengthAll, nickname, userIcon: portrait(icon), defenseLegion: legions.map(seen) };
}

/** Undefined for whoever has not signed up. */
export function rankMe(player: Player): LadderEntry | undefined {
  const rank = rankOf(player);
  if (!rank) return undefined;
  return { ...ladderEntry(player, rank), defenseLegion: ladderOf(player).defence.map((legionID) => ({ legionID })) };
}

// ---------------------------------------------------------------- challenges

const OPPONENTS = 4;
/** How far above the player each of them stands, in parts of the own rank. */
const STEPS = [0.995, 0.97, 0.93, 0.88];
/** Those who replace the last one may stand a little higher. */
const HIGHEST = 0.84;

/** The same ones until the player has beaten one of them or sent one away. */
export function opponents(player: Player): LadderEntry[] {
  const rank = rankOf(player);
  const mine = ladderOf(player);
  if (rank && (mine.offered.length < OPPONENTS || mine.offered.includes(rank))) {
    const above = STEPS.map((part, place) => Math.min(Math.floor(rank * part), rank - place - 1));
    const nearest = Array.from({ length: OPPONENTS + 1 }, (_, index) => OPPONENTS + 1 - index);
    mine.offered = rank > OPPONENTS ? above : nearest.filter((other) => other !== rank);
  }
  mine.shown = mine.offered.map((other) => holderOf(player.realm, other));
  return mine.offered.map((other) => ladderEntry(player, other));
}

/** Refuses unless the player was shown somebody at this rank who still stands there. */
export function demandOpponent(player: Player, rank: number): void {
  const { offered, shown = [] } = ladderOf(player);
  const place = offered.indexOf(rank);
  demand(place >= 0 && shown[place] === holderOf(player.realm, rank), '对手的排名已变化，请刷新');
}

/** Somebody else comes to a place; he stands between his neighbours, as the one before did. */
export function replaceOpponent(player: Player, place: number): void {
  const { offered } = ladderOf(player);
  const old = offered[place - 1] ?? refuse('没有这个对手');
  const rank = rankOf(player);
  const [lowest, highest] = [offered[place - 2] ?? rank, offered[place] ?? Math.floor(rank * HIGHEST)];
  const others = Array.from({ length: Math.max(0, lowest - highest - 1) }, (_, index) => highest + 1 + index).filter(
    (other) => other !== old && other !== rank,
  );
  demand(others.length, '附近没有其他对手');
  offered[place - 1] = others[randomBelow(others.length)]!;
}

/** Challenges of a day: some are free, more can be bought. */
export function challenges(player: Player): Challenges {
  const { ladderFights = 0, ladderBought = 0, ladderRefreshed = 0 } = today(player);
  const free = player.realm.tables.$soldiersundry[5]!.sundry[0]!.value;
  return {
    enemyData: opponents(player),
    freeCount: Math.max(0, free + ladderBought - ladderFights),
    buyCount: ladderBought,
    buyRefreshCount: ladderRefreshed,
  };
}
