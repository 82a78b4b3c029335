/** The five trees of technologies. Their numbers have gaps, which stay empty in the tables. */
import type { Table, TechRow } from '../../../../src/state/rows';
import { armTree } from './armTechs';
import { interiorTree } from './interiorTechs';
import { armIds } from './soldiers';
import type { Tech, TechPlan } from './tech';

export { firstInterior } from './interiorTechs';

const trees: readonly (readonly Tech[])[] = [...armIds.map(armTree), interiorTree];

export const techTrees: readonly Table<TechRow>[] = trees.map((tree) => {
  const rows = new Map(tree.map(({ plan: _, ...row }) => [row.id, row]));
  return Array.from({ length: Math.max(...rows.keys()) + 1 }, (_, id) => rows.get(id) ?? null) as Table<TechRow>;
});

/** Effects and research times of a technology, by the number of its tree (from 1) and its id. */
export const techPlan = (tree: number, id: number): TechPlan | undefined =>
  trees[tree - 1]?.find((tech) => tech.id === id)?.plan;
