/**
 * The player's soldiers, and where each of them is. All other files ask this one before they send soldiers anywhere, so
 * that no soldier can be in two places.
 */
import { flagBonus } from '../../../../src/state/drill/flagBonus';
import { LEADER } from '../../../../src/state/ids';
import * as drill from '../../../../world/tables/features/drill/index';
import { correctFutureStart } from '../../../clock';
import { type Player, perPlayer } from '../../../Realm';
import { demand, refuse } from '../../../refuse';
import { type Counts, changeCount } from '../../goods/goods';
import type { Span } from '../quicken';

export interface Troop {
  /** Row in `$solider`. */
  kind: number;
  count: number;
}

export interface OwnLegion {
  id: number;
  name: string;
  /** The hero who leads the legion; 0 for none. */
  hero: number;
  /** The number of the legion's flag; 0 for none. */
  flag: number;
  soldiers: Troop[];
  /** True while it defends on the ladder. It can't be changed then. */
  defends: boolean;
}

export interface OwnFlag {
  id: number;
  /** Row in `$flag`. */
  row: number;
  quality: 1 | 2 | 3 | 4 | 5 | 6;
  /** Remaining fights, or the time when it is worn out. A flag with neither lasts for ever. */
  fights?: number;
  until?: number;
  effects: { id: number; traits: { code: number; value: number; soldiertype: number }[] }[];
}

/** Soldiers who are away on a task. */
export interface Mission extends Span {
  id: number;
  task: number;
  soldiers: Troop[];
}

const { kind: firstKind, count: firstCount, inLegion } = drill.firstSoldiers;

export const army = perPlayer(
  'army',
  () => ({
    /** All living soldiers by kind, wherever they are. Recruits are not among them. */
    soldiers: { [firstKind]: firstCount } as Counts,
    /** The wounded who wait for a bed. */
    hurt: {} as Counts,
    beds: [] as (Troop & Span & { place: number })[],
    /** Recruits, who become soldiers when the player enlists them. */
    training: [] as (Troop & Span)[],
    missions: [] as Mission[],
    legions: [
      { ...drill.firstLegion, id: 1, flag: 0, soldiers: [{ kind: firstKind, count: inLegion }], defends: false },
    ] as OwnLegion[],
    flags: [] as OwnFlag[],
    /** The highest number given to a legion, a flag or a mission. */
    lastId: 1,
  }),
  ({ beds, training, missions }) => [...beds, ...training, ...missions].forEach(correctFutureStart),
);

/** Milliseconds by which a request may come too early: the client counts whole seconds. */
export const EARLY = 1000;

export const newId = (player: Player): number => {
  const ownArmy = army(player);
  ownArmy.lastId += 1;
  return ownArmy.lastId;
};

export const soldierRow = ({ realm }: Player, kind: number) => realm.tables.$solider[kind] ?? refuse('没有这种士兵');

const countOf = (troops: readonly Troop[], kind: number) =>
  troops.reduce((sum, troop) => sum + (troop.kind === kind ? troop.count : 0), 0);

export const flagOf = (player: Player, id: number): OwnFlag | undefined =>
  army(player).flags.find((flag) => flag.id === id);

/** Soldiers of a kind that a legion may have above the limit, because of its flag. */
export const bonusFor = (player: Player, flag: number, kind: number): number =>
  flagBonus({ randomeffect: flagOf(player, flag)?.effects }, soldierRow(player, kind).typeId);

export interface Whereabouts {
  all: number;
  recruits: number;
  /** Soldiers in legions, without those whom only a flag allows; `extra` has these. */
  inLegions: number;
  extra: number;
  onMissions: number;
  hurt: number;
  inBeds: number;
  home: number;
}

/** Pass as `without` a legion that is being changed: its soldiers then count as free. */
export function countSoldiers(player: Player, kind: number, without?: OwnLegion): Whereabouts {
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

/** Reads soldiers from a request. Each kind may occur once, with a whole number. */
export function troopsOf(kinds: readonly number[], counts: readonly number[]): Troop[] {
  demand(kinds.length > 0 && kinds.length === counts.length, '请选择士兵');
  demand(new Set(kinds).size === kinds.length, '同一兵种不能重复选择');
  demand(
    counts.every((count) => Number.isInteger(count) && count > 0),
    '士兵数量有误',
  );
  return kinds.map((kind, index) => ({ kind, count: counts[index]! }));
}

/** Refuses when some of these soldiers are not at home. */
export function demandHome(player: Player, troops: readonly Troop[]): void {
  for (const { kind, count } of troops) {
    demand(count <= countSoldiers(player, kind).home, `${soldierRow(player, kind).name}空闲人数不足`);
  }
}

/**
 * Refuses soldiers that a legion can't have under this flag. `changed` is the legion that gets them in place of its old
 * ones. It may keep soldiers above the limit after the flag that allowed them is worn out.
 */
export function demandLegionSoldiers(
  player: Player,
  troops: readonly Troop[],
  flag: number,
  changed?: OwnLegion,
): void {
  for (const { kind, count } of troops) {
    const { home, inLegions } = countSoldiers(player, kind, changed);
    const { name } = soldierRow(player, kind);
    demand(count <= home, `${name}空闲人数不足`);
    const isKept = changed?.flag === flag && count <= countOf(changed.soldiers, kind);
    const room = drill.soldierLimits.inLegions - inLegions + bonusFor(player, flag, kind);
    demand(isKept || count <= room, `${name}已达派出上限`);
  }
}

/** Refuses a hero who leads another legion, and the player's own hero. */
export function demandLeader(player: Player, hero: number, changed?: OwnLegion): void {
  demand(hero !== LEADER, '明月不能统领军团');
  demand(!army(player).legions.some((legion) => legion !== changed && legion.hero === hero), '该武将已统领其他军团');
}

/** Books the losses of a fight: the dead are removed, and the wounded wait for a bed. */
export function loseSoldiers(
  player: Player,
  legion: OwnLegion,
  kind: number,
  { dead, hurt }: { dead: number; hurt: number },
): void {
  const ownArmy = army(player);
  const troop = legion.soldiers.find((soldiers) => soldiers.kind === kind);
  const fallen = Math.min(dead, troop?.count ?? 0);
  const wounded = Math.min(hurt, (troop?.count ?? 0) - fallen);
  if (troop) troop.count -= fallen + wounded;
  changeCount(ownArmy.soldiers, kind, -fallen);
  changeCount(ownArmy.hurt, kind, wounded);
}
