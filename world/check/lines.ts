/** Finds mistakes in what people say, and in the scripts of their stories, on any map. */
import { parse } from '../../src/engine/expr/parse';
import { Code } from '../../src/state/commandCodes';
import type { EventCommand } from '../../src/state/rows';
import { folkNames } from '../art/people/townsfolk';
import { commonFigures } from '../tables/battle/commonEnemies';
import { heroNames } from '../tables/heroes/roster';
import { textsIn } from './scriptTexts';

const MOST_LINES = 3;
const LONGEST_LINE = 28;
/** Matches names with an owner before them. The game adds the owner itself, so they would have it twice. */
const OWNED_TWICE = /\.\$(gameMap|gameVariables|questions|dataCircleMissionNPC)\b/;

/** Names of the pictures of common fighters. */
export const numbersOf = (ending: string) => commonFigures.map(({ number }) => `${number}${ending}`);

const faces = new Set([...folkNames, ...heroNames.map((_, index) => `${index + 1}`), ...numbersOf('')]);

const HAS_DIGITS = /[0-9０-９]|\\V\[/;
const HAS_COLOUR = /\\C\[\d+\]/;

/**
 * Finds texts that are too long for their box, digits that would be spread too wide, faces without a picture, and
 * answers without a word.
 */
function wordsOf(list: readonly EventCommand[]): string[] {
  const mistakes: string[] = [];
  let [lines, isRich] = [0, false];
  for (const { code, parameters } of list) {
    const [first] = parameters as [string];
    if (code === Code.TEXT) {
      // With a face, the first line is the name of the speaker.
      lines = first ? -1 : 0;
      isRich = false;
      if (first && !faces.has(first)) mistakes.push(`there is no face ${first}`);
    }
    if (code === Code.CHOICES && (parameters[0] as string[]).includes(''))
      mistakes.push('offers an answer without a word');
    if (code !== Code.TEXT_LINE) continue;
    lines += 1;
    isRich ||= HAS_COLOUR.test(first);
    if (!isRich && HAS_DIGITS.test(first)) mistakes.push(`spreads its digits, as it has no colour: ${first}`);
    if (lines > MOST_LINES) mistakes.push(`says too much at once: ${first}`);
    if (first.replace(HAS_COLOUR, '').replace(/\\V\[\d+\]/g, '四个字吧').length > LONGEST_LINE)
      mistakes.push(`the line is too long: ${first}`);
  }
  return mistakes;
}

/** Finds scripts that can't be parsed. */
const brokenScripts = (list: readonly EventCommand[]): string[] =>
  textsIn(list).flatMap(({ text }) => {
    if (OWNED_TWICE.test(text)) return [`runs a script that names an owner too many: ${text}`];
    try {
      parse(text, 'script');
      return [];
    } catch (error) {
      return [`runs a script that can't be read: ${text} (${(error as Error).message})`];
    }
  });

export const mistakesIn = (list: readonly EventCommand[]) => [...wordsOf(list), ...brokenScripts(list)];
