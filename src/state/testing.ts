/** Provides the sample world's tables for tests. */
import { tablesOf } from '../../world/index';

type Mode = Parameters<typeof tablesOf>[0];
const texts = new Map<Mode, string>();

/** Fresh tables for one test. Parsing them from a text takes a third of the time of copying them. */
export function freshTables(mode: Mode): object {
  const text = texts.get(mode) ?? JSON.stringify(tablesOf(mode));
  texts.set(mode, text);
  return JSON.parse(text);
}
