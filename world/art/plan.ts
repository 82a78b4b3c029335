/** Lists all files of the game, and writes the small lists that the client reads first. */
import { existsSync } from 'node:fs';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { inOrderOfPlay } from './order';
import { type Family, LAST_RESORT, type Match, matchFor } from './recipes';
import { GENERATED, MadeRecord } from './record';
import { fingerprint, statesOf } from './sources';
import { writeStartFiles } from './startFiles';

export interface Plan {
  /** State of the source code behind each file. */
  states: [address: string, state: string][];
  /** Files that are missing or were made from other code, in the order in which a new player meets them. */
  outdated: string[];
  /** Files that only the folder "fallback" can draw. */
  withoutRecipe: string[];
}

function matchesOf(families: readonly Family[]): Map<string, Match> {
  const addresses = new Set(families.flatMap(({ recipes }) => recipes.flatMap((recipe) => recipe.addresses())));
  return new Map(
    [...addresses].map((address) => {
      const match = matchFor(families, address);
      if (!match) throw new Error(`${address} is listed, but no recipe matches it`);
      return [address, match];
    }),
  );
}

const sourceOf = ({ recipe, family }: Match) => (recipe.source ? fileURLToPath(recipe.source) : family.module);

export async function makePlan(families: readonly Family[]): Promise<Plan> {
  const matches = matchesOf(families);
  const record = new MadeRecord();
  const sources = await statesOf([...matches.values()].map(sourceOf), record);
  const states = new Map(
    [...matches].map(([address, match]) => {
      const own = match.recipe.state?.(address);
      return [address, sources.get(sourceOf(match))! + (own === undefined ? '' : fingerprint(own))];
    }),
  );
  const made = record.states();
  for (const address of made.keys()) if (!states.has(address)) record.remove(address);
  const isCurrent = (address: string) =>
    made.get(address) === states.get(address) && existsSync(join(GENERATED, address));
  // The client's list of pictures needs the list of every atlas, so these are made first.
  for (const [address, { recipe }] of matches) {
    if (!address.endsWith('.atlas') || isCurrent(address)) continue;
    record.write(address, await recipe.make(address), states.get(address)!);
    made.set(address, states.get(address)!);
  }
  record.close();
  writeStartFiles(GENERATED, [...matches.keys()], isCurrent);
  return {
    states: [...states],
    outdated: inOrderOfPlay([...matches.keys()].filter((address) => !isCurrent(address))),
    withoutRecipe: [...matches].filter(([, { family }]) => family.name === LAST_RESORT).map(([address]) => address),
  };
}
