/** Townsfolk who also have a sheet on which they run. */
import type { FolkName } from '../townsfolk';

export const runners = [
  'peddler',
  'elder',
  'maid',
  'farmer',
  'maiden',
  'scholar',
  'grandmother',
  'boy',
  'girl',
  'matron',
] as const satisfies readonly FolkName[];
export type Runner = (typeof runners)[number];

export const runnerSheet = (name: Runner) => `$runs_${name}`;
