/** Technologies: what the player knows, what he may research next, and what all of it brings. */
import type { ArmBonus, SoldierStates, TechBonus, TechState } from '../../../src/net/routes/drill';
import * as drill from '../../../world/tables/features/drill/index';
import { owned, type Player } from '../../Realm';
import { secondsUntil } from '../days';
import { add, type Counts } from '../goods';

export const TREES = [1, 2, 3, 4, 5] as const;
export type Tree = (typeof TREES)[number];
const ARMS = [1, 2, 3] as const;
const APPARATUS = 4;
const INTERIOR = 5;

interface Research {
  id: number;
  /** Milliseconds. */
  since: number;
  until: number;
}

const kept = owned('research', () => ({
  /** Levels by tree and technology. Everybody can train the first archers. */
  levels: { 1: { 1: 1 }, 2: {}, 3: {}, 4: {}, 5: {} } as Record<Tree, Counts>,
  running: {} as Partial<Record<Tree, Research>>,
}));

/** What is known by now: research whose time is over has become a level. */
export function research(player: Player) {
  const own = kept(player);
  for (const tree of TREES) {
    const running = own.running[tree];
    if (!running || running.until > Date.now()) continue;
    add(own.levels[tree], running.id, 1);
    delete own.running[tree];
  }
  return own;
}

export const levelOf = (player: Player, tree: Tree, id: number): number => research(player).levels[tree][id] ?? 0;

const rowsOf = (tree: Tree) => drill.techTrees[tree - 1]!.filter((row) => row !== null);

/** Siege engines of a rank need all technologies of that rank in the other three arms. */
const armsKnow = (player: Player, rank: number): boolean =>
  ARMS.every((arm) => rowsOf(arm).every((row) => row.rank !== rank || levelOf(player, arm, row.id) > 0));

export function canResearch(player: Player, tree: Tree, id: number): boolean {
  const row = drill.techTrees[tree - 1]?.[id];
  if (!row || levelOf(player, tree, id) >= drill.techPlan(tree, id)!.levels) return false;
  const ahead = Object.values(row.ahead ?? {}).flat();
  return (
    ahead.every((before) => levelOf(player, tree, before) > 0) && (tree !== APPARATUS || armsKnow(player, row.rank))
  );
}

/** The sums of a tree's bonuses, by member. */
export function bonuses(player: Player, tree: Tree): Readonly<Record<string, number>> {
  const sums: Record<string, number> = tree === INTERIOR ? { ...drill.firstInterior } : {};
  for (const [id, level] of Object.entries(research(player).levels[tree])) {
    const { member, value } = drill.techPlan(tree, Number(id))!;
    if (member !== 'soldier') sums[member] = (sums[member] ?? 0) + value * level;
  }
  return sums;
}

/** What the interior allows or saves; 0 for what is not known. */
export const interior = (player: Player, member: string): number => bonuses(player, INTERIOR)[member] ?? 0;

/** Kinds of soldiers that may be trained. */
export const openKinds = (player: Player): number[] =>
  TREES.flatMap((tree) =>
    Object.keys(research(player).levels[tree]).flatMap((id) => {
      const { member, value } = drill.techPlan(tree, Number(id))!;
      return member === 'soldier' ? [value] : [];
    }),
  );

// ---------------------------------------------------------------- as the client keeps it

export const techData = (player: Player): TechState[] =>
  TREES.map((techTypeID) => {
    const running = research(player).running[techTypeID];
    return {
      techTypeID,
      techID: running?.id ?? 0,
      remindTime: running ? secondsUntil(running.until) : -1,
      amountTime: running ? Math.ceil((running.until - running.since) / 1000) : 0,
      techState: rowsOf(techTypeID).map(({ id }) => ({
        id,
        level: levelOf(player, techTypeID, id),
        levelMax: drill.techPlan(techTypeID, id)!.levels,
      })),
    };
  });

export const canLevelUp = (player: Player) =>
  TREES.map((tree) => ({
    canLevelUpArray: rowsOf(tree).flatMap(({ id }) => (canResearch(player, tree, id) ? [id] : [])),
  }));

export const attrAdd = (player: Player): TechBonus[] => TREES.map((techID) => ({ ...bonuses(player, techID), techID }));

/** Archers, infantry, cavalry, siege engines. */
export const armBonuses = (player: Player): ArmBonus[] =>
  ([1, 2, 3, 4] as const).map((arm) => ({ forceup: 0, moraleup: 0, organizingup: 0, ...bonuses(player, arm) }));

export function soldierStates(player: Player): SoldierStates[] {
  const [techArcherAdd, techInfantryAdd, techCavalryAdd, techApparatusAdd] = armBonuses(player);
  const interiorAddState = { trainlimit: 0, ...bonuses(player, INTERIOR) };
  return [{ interiorAddState, techArcherAdd, techInfantryAdd, techCavalryAdd, techApparatusAdd }];
}
