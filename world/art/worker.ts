/** Makes files by all recipes, one after the other, in a process of its own. */
import { writeFileSync } from 'node:fs';
import { makePlan, type Plan } from './plan';
import { type Family, matchFor } from './recipes';

/** A file to make, or the list of all files. */
export type Order = { address: string; file: string } | 'plan';

export interface Answer {
  error?: string;
  /** Nothing was made, since this file has the same bytes. */
  sameAs?: string;
  plan?: Plan;
}

/** Called once, by the code that brings the recipes. */
export function work(families: readonly Family[]): void {
  const carryOut = async (order: Order): Promise<Answer> => {
    if (order === 'plan') return { plan: await makePlan(families) };
    const { address, file } = order;
    const recipe = matchFor(families, address)?.recipe;
    if (!recipe) return { error: 'nothing makes it' };
    const sameAs = recipe.sameAs?.(address) ?? address;
    if (sameAs !== address) return { sameAs };
    writeFileSync(file, await recipe.make(address));
    return {};
  };
  process.on('message', async (order: Order) => {
    const answer = await carryOut(order).catch((error: Error) => ({ error: error.stack ?? error.message }));
    // Whoever gave the order may have ended meanwhile.
    if (process.connected) process.send!(answer);
  });
}
