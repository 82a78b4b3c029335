/** What is wrong with what people say, and with what their stories ask of the game, whichever map they stand on. */
import { parse } from '../../src/engine/expr/parse';
import type { Command } from '../../src/state/rows';
import { folkNames } from '../art/people/townsfolk';
import { commonFigures } from '../tables/battle/commonEnemies';
import { heroNames } from '../tables/heroes/roster';
import { textsIn } from './scriptTexts';

const [TEXT, LINE] = [101, 401];
const MOST_LINES = 3;
const LONGEST_LINE = 28;
/** The game writes these names out, owner and all. */
const OWNED_TWICE = /\.\$(gameMap|gameVariables|questions|dataCircleMissionNPC)\b/;

/** Names of the pictures of common fighters. */
export const numbersOf = (ending: string) => commonFigures.map(({ number }) => `${number}${ending}`);

const faces = new Set([...folkNames, ...heroNames.map((_, index) => `${index + 1}`), ...numbersOf('')]);

const HAS_DIGITS = /[0-9０-９]|\\V\[/;
const HAS_COLOUR = /\\C\[\d+\]/;

/** Texts that don't fit into the box, digits that would be spread over full cells, and faces that nobody has drawn. */
function wordsOf(list: readonly Command[]): string[] {
  const found: string[] = [];
  let [lines, isRich] = [0, false];
  for (const { code, parameters } of list) {
    const [first] = parameters as [string];
    if (code === TEXT) {
      // The first line behind a face names who speaks.
      lines = first ? -1 : 0;
      isRich = false;
      if (first && !faces.has(first)) found.push(`there is no face ${first}`);
    }
    if (code !== LINE) continue;
    lines += 1;
    isRich ||= HAS_COLOUR.test(first);
    if (!isRich && HAS_DIGITS.test(first)) found.push(`spreads its digits, as it has no colour: ${first}`);
    if (lines > MOST_LINES) found.push(`says too much at once: ${first}`);
    if (first.replace(HAS_COLOUR, '').replace(/\\V\[\d+\]/g, '四个字吧').length > LONGEST_LINE)
      found.push(`the line is too long: ${first}`);
  }
  return found;
}

/** Calls of the game that can't even be read. */
const brokenScripts = (list: readonly Command[]): string[] =>
  textsIn(list).flatMap(({ text }) => {
    if (OWNED_TWICE.test(text)) return [`runs a script that names an owner too many: ${text}`];
    try {
      parse(text, 'script');
      return [];
    } catch (error) {
      return [`runs a script that can't be read: ${text} (${(error as Error).message})`];
    }
  });

export const mistakesIn = (list: readonly Command[]) => [...wordsOf(list), ...brokenScripts(list)];
