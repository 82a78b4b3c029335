/** Research for the army: what the player knows, what he can learn next, and the bonuses from it. */
import { MINUTE } from '../../../src/engine/time/units';
import type { ArmBonus, SoldierStates, TechBonus, TechState } from '../../../src/net/routes/drill';
import { APPARATUS, ARMS, INTERIOR } from '../../../src/state/drill/techTrees';
import { formulaIds } from '../../../src/state/formulaIds';
import * as drill from '../../../world/tables/features/drill/index';
import { correctFutureStart, secondsUntil, timeNow } from '../../clock';
import { type Player, perPlayer } from '../../Realm';
import { demand } from '../../refuse';
import { type Counts, changeCount } from '../goods/goods';
import { Ledger } from '../goods/Ledger';
import { formula } from '../tables';
import { quicken, type Span } from './quicken';

export const TREES = [1, 2, 3, 4, 5] as const;
export type Tree = (typeof TREES)[number];

interface Research extends Span {
  tree: Tree;
  id: number;
}

const knowledge = perPlayer(
  'research',
  () => ({
    /** By tree and technology. Every player can train the first archers from the beginning. */
    levels: { 1: { 1: 1 }, 2: {}, 3: {}, 4: {}, 5: {} } as Record<Tree, Counts>,
    /** Only one technology can be researched at a time. */
    current: null as Research | null,
  }),
  ({ current }) => current && correctFutureStart(current),
);

/** The technologies that the player knows, including research that has ended since the last request. */
export function research(player: Player) {
  const record = knowledge(player);
  if (record.current && record.current.until <= timeNow()) {
    changeCount(record.levels[record.current.tree], record.current.id, 1);
    record.current = null;
  }
  return record;
}

export const researchLevel = (player: Player, tree: Tree, id: number): number => research(player).levels[tree][id] ?? 0;

const rowsOf = (tree: Tree) => drill.techTrees[tree - 1]!.filter((row) => row !== null);

/** Siege engines of a rank need every technology of that rank in the three other arms. */
const armsKnow = (player: Player, rank: number): boolean =>
  ARMS.every((arm) => rowsOf(arm).every((row) => row.rank !== rank || researchLevel(player, arm, row.id) > 0));

export function canResearch(player: Player, tree: Tree, id: number): boolean {
  const row = drill.techTrees[tree - 1]?.[id];
  if (!row || researchLevel(player, tree, id) >= drill.techPlan(tree, id)!.minutes.length) return false;
  const ahead = Object.values(row.ahead ?? {}).flat();
  return (
    ahead.every((needed) => researchLevel(player, tree, needed) > 0) &&
    (tree !== APPARATUS || armsKnow(player, row.rank))
  );
}

/** The sum of each bonus in a tree, by its name. */
export function researchBonuses(player: Player, tree: Tree): Readonly<Record<string, number>> {
  const sums: Record<string, number> = tree === INTERIOR ? { ...drill.firstInterior } : {};
  for (const [id, level] of Object.entries(research(player).levels[tree])) {
    const { member, value } = drill.techPlan(tree, Number(id))!;
    if (member !== 'soldier') sums[member] = (sums[member] ?? 0) + value * level;
  }
  return sums;
}

/** A bonus from the tree of the interior, such as a limit; 0 for one that is not known yet. */
export const researchBonus = (player: Player, member: string): number => researchBonuses(player, INTERIOR)[member] ?? 0;

/** Kinds of soldiers that the player may train. */
export const openKinds = (player: Player): number[] => [
  ...TREES.flatMap((tree) =>
    Object.keys(research(player).levels[tree]).flatMap((id) => {
      const { member, value } = drill.techPlan(tree, Number(id))!;
      return member === 'soldier' ? [value] : [];
    }),
  ),
  ...drill.retainers(researchBonus(player, 'trainlimit')),
];

// ---------------------------------------------------------------- researching

/** Pays for the next level of a technology and starts it. */
export function startResearch(player: Player, tree: Tree, id: number): Ledger {
  const ownResearch = research(player);
  demand(!ownResearch.current, '已有科技正在研究');
  demand(canResearch(player, tree, id), '该科技暂时无法研究');
  const level = researchLevel(player, tree, id);
  const { cost, costup } = drill.techTrees[tree - 1]![id]!;
  const ledger = new Ledger(player);
  for (const { id: item, count } of cost) {
    const names = {
      initialtechcost: count,
      techlevel: level,
      techcostup: costup.find((saving) => saving.id === item)?.count ?? 0,
      techcosrperred: researchBonus(player, 'techcosrperred'),
    };
    ledger.item(item, -Math.ceil(formula(player.realm, formulaIds.researchCost, names)));
  }
  const since = timeNow();
  ownResearch.current = { tree, id, since, until: since + drill.techPlan(tree, id)!.minutes[level]! * MINUTE };
  return ledger;
}

export function quickenResearch(player: Player, tree: Tree, id: number, item: number, count: number): Ledger {
  const { current } = research(player);
  demand(current?.tree === tree && current.id === id, '该科技不在研究中');
  return quicken(player, 'research', current, item, count);
}

// ---------------------------------------------------------------- replies

export const techData = (player: Player): TechState[] =>
  TREES.map((techTypeID) => {
    const { current } = research(player);
    const running = current?.tree === techTypeID ? current : null;
    return {
      techTypeID,
      techID: running?.id ?? 0,
      remindTime: running ? secondsUntil(running.until) : -1,
      amountTime: running ? Math.ceil((running.until - running.since) / 1000) : 0,
      techState: rowsOf(techTypeID).map(({ id }) => ({
        id,
        level: researchLevel(player, techTypeID, id),
        levelMax: drill.techPlan(techTypeID, id)!.minutes.length,
      })),
    };
  });

export const canLevelUp = (player: Player) =>
  TREES.map((tree) => ({
    canLevelUpArray: rowsOf(tree).flatMap(({ id }) => (canResearch(player, tree, id) ? [id] : [])),
  }));

export const attrAdd = (player: Player): TechBonus[] =>
  TREES.map((techID) => ({ ...researchBonuses(player, techID), techID }));

/** In the client's order: archers, infantry, cavalry, siege engines. */
export const armBonuses = (player: Player): ArmBonus[] =>
  ([1, 2, 3, 4] as const).map((arm) => ({ forceup: 0, moraleup: 0, organizingup: 0, ...researchBonuses(player, arm) }));

export function soldierStates(player: Player): SoldierStates[] {
  const [techArcherAdd, techInfantryAdd, techCavalryAdd, techApparatusAdd] = armBonuses(player);
  const interiorAddState = { trainlimit: 0, ...researchBonuses(player, INTERIOR) };
  return [{ interiorAddState, techArcherAdd, techInfantryAdd, techCavalryAdd, techApparatusAdd }];
}
