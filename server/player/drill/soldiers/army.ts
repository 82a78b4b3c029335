/**
 * The player's soldiers and where they are. They are counted here and nowhere else: whoever sends soldiers anywhere asks
 * first, so that nobody fights, lies in bed and hunts at the same time.
 */
import { flagBonus } from '../../../../src/state/drill/flagBonus';
import { LEADER } from '../../../../src/state/ids';
import * as drill from '../../../../world/tables/features/drill/index';
import { putRight } from '../../../clock';
import { owned, type Player } from '../../../Realm';
import { demand, refuse } from '../../../refuse';
import { add, type Counts } from '../../goods/goods';
import type { Span } from '../quicken';

export interface Troop {
  /** Row of `$solider`. */
  kind: number;
  count: number;
}

export interface OwnLegion {
  id: number;
  name: string;
  /** 0 for none. */
  hero: number;
  /** Own number of the flag, 0 for none. */
  flag: number;
  soldiers: Troop[];
  /** Stands in the ladder's defence, where it can't be changed. */
  defends: boolean;
}

export interface OwnFlag {
  id: number;
  /** Row of `$flag`. */
  row: number;
  quality: 1 | 2 | 3 | 4 | 5 | 6;
  /** Fights that are left, or when it is worn out; one that has neither lasts for good. */
  fights?: number;
  until?: number;
  effects: { id: number; traits: { code: number; value: number; soldiertype: number }[] }[];
}

/** Soldiers on their way for a task. */
export interface Mission extends Span {
  id: number;
  task: number;
  soldiers: Troop[];
}

const { kind: firstKind, count: firstCount, inLegion } = drill.firstSoldiers;

export const army = owned(
  'army',
  () => ({
    /** All who have enlisted and live, by kind, wherever they are. */
    soldiers: { [firstKind]: firstCount } as Counts,
    /** Wounded who wait for a bed. */
    hurt: {} as Counts,
    beds: [] as (Troop & Span & { place: number })[],
    /** Recruits: they count as soldiers once they have enlisted. */
    training: [] as (Troop & Span)[],
    missions: [] as Mission[],
    legions: [
      { ...drill.firstLegion, id: 1, flag: 0, soldiers: [{ kind: firstKind, count: inLegion }], defends: false },
    ] as OwnLegion[],
    flags: [] as OwnFlag[],
    /** The last number that a legion, a flag or a mission was given. */
    lastId: 1,
  }),
  ({ beds, training, missions }) => [...beds, ...training, ...missions].forEach(putRight),
);

/** The client counts whole seconds, and may come a little early for whoever has been away. */
export const EARLY = 1000;

export const newId = (player: Player): number => {
  const own = army(player);
  own.lastId += 1;
  return own.lastId;
};

export const soldierRow = ({ realm }: Player, kind: number) => realm.tables.$solider[kind] ?? refuse('没有这种士兵');

const countOf = (troops: readonly Troop[], kind: number) =>
  troops.reduce((sum, troop) => sum + (troop.kind === kind ? troop.count : 0), 0);

export const flagOf = (player: Player, id: number): OwnFlag | undefined =>
  army(player).flags.find((flag) => flag.id === id);

/** How many of a kind a flag lets a legion have beyond the limit. */
export const bonusFor = (player: Player, flag: number, kind: number): number =>
  flagBonus({ randomeffect: flagOf(player, flag)?.effects }, soldierRow(player, kind).typeId);

export interface Whereabouts {
  all: number;
  recruits: number;
  /** In legions within the limit, and beyond it because of their flags. */
  inLegions: number;
  extra: number;
  onMissions: number;
  hurt: number;
  inBeds: number;
  home: number;
}

/** `without` leaves a legion out, as if its soldiers were at home: for the one that is being changed. */
export function whereabouts(player: Player, kind: number, without?: OwnLegion): Whereabouts {
  const { soldiers, hurt, beds, training, missions, legions } = army(player);
  let [inLegions, extra] = [0, 0];
  for (const legion of legions) {
    const count = legion === without ? 0 : countOf(legion.soldiers, kind);
    const beyond = Math.min(count, bonusFor(player, legion.flag, kind));
    extra += beyond;
    inLegions += count - beyond;
  }
  const where = {
    all: soldiers[kind] ?? 0,
    inLegions,
    extra,
    onMissions: missions.reduce((sum, mission) => sum + countOf(mission.soldiers, kind), 0),
    hurt: hurt[kind] ?? 0,
    inBeds: countOf(beds, kind),
  };
  const away = inLegions + extra + where.onMissions + where.hurt + where.inBeds;
  return { ...where, recruits: countOf(training, kind), home: where.all - away };
}

/** Soldiers as a request lists them: whole numbers, and each kind once. */
export function troopsOf(kinds: readonly number[], counts: readonly number[]): Troop[] {
  demand(kinds.length > 0 && kinds.length === counts.length, '请选择士兵');
  demand(new Set(kinds).size === kinds.length, '同一兵种不能重复选择');
  demand(
    counts.every((count) => Number.isInteger(count) && count > 0),
    '士兵数量有误',
  );
  return kinds.map((kind, place) => ({ kind, count: counts[place]! }));
}

/** Refuses unless all of them are at home. */
export function demandHome(player: Player, troops: readonly Troop[]): void {
  for (const { kind, count } of troops) {
    demand(count <= whereabouts(player, kind).home, `${soldierRow(player, kind).name}空闲人数不足`);
  }
}

/**
 * Refuses unless a legion can have these soldiers under this flag. `changed` is the legion that gets them instead of its own:
 * whom a flag has brought into it may stay when that flag is worn out.
 */
export function demandForLegion(player: Player, troops: readonly Troop[], flag: number, changed?: OwnLegion): void {
  for (const { kind, count } of troops) {
    const { home, inLegions } = whereabouts(player, kind, changed);
    const { name } = soldierRow(player, kind);
    demand(count <= home, `${name}空闲人数不足`);
    const isKept = changed?.flag === flag && count <= countOf(changed.soldiers, kind);
    const room = drill.soldierLimits.inLegions - inLegions + bonusFor(player, flag, kind);
    demand(isKept || count <= room, `${name}已达派出上限`);
  }
}

/** Heroes lead one legion at most, and the player's own none. */
export function demandLeader(player: Player, hero: number, changed?: OwnLegion): void {
  demand(hero !== LEADER, '少侠不能统领军团');
  demand(!army(player).legions.some((legion) => legion !== changed && legion.hero === hero), '该武将已统领其他军团');
}

/** What a fight has cost a legion: the dead are gone, the wounded wait for a bed. */
export function lose(
  player: Player,
  legion: OwnLegion,
  kind: number,
  { dead, hurt }: { dead: number; hurt: number },
): void {
  const own = army(player);
  const troop = legion.soldiers.find((soldiers) => soldiers.kind === kind);
  const fallen = Math.min(dead, troop?.count ?? 0);
  const wounded = Math.min(hurt, (troop?.count ?? 0) - fallen);
  if (troop) troop.count -= fallen + wounded;
  add(own.soldiers, kind, -fallen);
  add(own.hurt, kind, wounded);
}
