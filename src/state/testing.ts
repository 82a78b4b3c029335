/** Gives each test the sample world's tables anew. */
import { tablesOf } from '../../world/index';

type Mode = Parameters<typeof tablesOf>[0];
const texts = new Map<Mode, string>();

/** The tables for one test. Reading them from a text takes a third of the time that copying them would. */
export function freshTables(mode: Mode): object {
  const text = texts.get(mode) ?? JSON.stringify(tablesOf(mode));
  texts.set(mode, text);
  return JSON.parse(text);
}
