/** Runs in a process of its own and makes one file after the other. */
import { writeFileSync } from 'node:fs';
import { makePlan, type Plan } from './plan';
import { type Family, LAST_RESORT, matchFor } from './recipes';

/** An order to make one file, or to list all files. */
export type Order = { address: string; file: string } | 'plan';

export interface Answer {
  error?: string;
  /** Set when another file has the same content: the address of that file. No new one is made then. */
  sameAs?: string;
  plan?: Plan;
}

/** Waits for orders. The bundle of all recipes calls it once. */
export function work(families: readonly Family[]): void {
  const carryOut = async (order: Order): Promise<Answer> => {
    if (order === 'plan') return { plan: await makePlan(families) };
    const { address, file } = order;
    const match = matchFor(families, address);
    if (!match) return { error: 'nothing makes it' };
    const { recipe, family } = match;
    if (family.name === LAST_RESORT) console.warn(`No recipe draws ${address}, so something else shows there`);
    const sameAs = recipe.sameAs?.(address) ?? address;
    if (sameAs !== address) return { sameAs };
    writeFileSync(file, await recipe.make(address));
    return {};
  };
  process.on('message', async (order: Order) => {
    const answer = await carryOut(order).catch((error: Error) => ({ error: error.stack ?? error.message }));
    // The program that gave the order may have ended meanwhile.
    process.send!(answer, () => {});
  });
}
