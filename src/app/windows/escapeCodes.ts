/**
 * Escape codes in texts of stories and maps. Some are replaced before a text is shown, others take effect while it is
 * typed.
 */
import { GameDataManager } from '../../state/GameDataManager';
import { LEADER } from '../../state/ids';
import { ObjectManager } from '../../state/ObjectManager';
import { TextManager } from './TextManager';

export const ESCAPE = '\x1b';

/** Colours of \C[n]. Number 999 begins a new paragraph instead. */
const COLORS = (
  '#ffffff #1d97d1 #fe6c43 #5bc538 #8fd3f4 #ccc0fc #ffffa9 #808080 #c0c0c0 #0080c9 #ff3a25 #00a026 #1d9adb #9f98fb ' +
  '#ffc51e #000000 #7daafb #ffff5a #ff232d #1f203f #e88049 #f5c050 #3080bd #00c0ed #69ff89 #c58081 #7d80fa #ff81fb ' +
  '#00a047 #00e069 #a360dc #c480fb'
).split(' ');
const NEW_PARAGRAPH = 999;

/** In texts the leader has the name of the heroes' table, even if a story has renamed him. */
const leaderName = () => GameDataManager.getActorsData(LEADER)?.name ?? '';

export function actorName(id: number): string {
  return (id >= 1 && ObjectManager.$gameActors?.actor(id)?.name) || '';
}

/** Name of a member of the party. Positions count from 1. */
export function partyMemberName(position: number): string {
  return (position >= 1 && ObjectManager.$gameParty?.members()[position - 1]?.name) || '';
}

export function convertEscapeCharacters(text: string): string {
  const variable = (_: string, id: string) => String(GameDataManager.gameVariables?.value(Number(id)) ?? 0);
  // Applied twice, since the number of a variable can itself be the value of one.
  const withVariables = (part: string) => part.replace(/\x1bV\[(\d+)\]/gi, variable);
  const escaped = text.replace(/\\/g, ESCAPE).replace(/\x1b\x1b/g, '\\');
  return withVariables(withVariables(escaped))
    .replace(/\x1bN\[(\d+)\]/gi, (_, id) => (Number(id) === LEADER ? leaderName() : actorName(Number(id))))
    .replace(/\x1bP\[(\d+)\]/gi, (_, position) => partyMemberName(Number(position)))
    .replace(/\x1bG/gi, () => TextManager.currencyUnit)
    .replace(/\x1bc\[/g, '\x1bC[');
}

export function isRichText(text: string): boolean {
  return text.includes('C[');
}

/** Escape codes that take effect while a text is typed and write nothing. */
const ACTING = /\x1b(?:I\[\d+\]|[$.|^!><{}])/gi;
/** Removes escape codes and spaces from a text. */
const writtenLetters = (text: string) => text.replace(ACTING, '').replace(/[\x1b ]/g, '');

/** Lines of a converted text as they are shown. */
export const writtenLines = (text: string): string[] =>
  writtenLetters(text)
    .replace(/C\[\d+\]/g, '')
    .split('\n');

const MARKUP: Record<string, string> = { '&': '&amp;', '<': '&lt;', '>': '&gt;' };

/** Converts a text to markup. Each colour code begins a new piece. */
export function getRichText(text: string, fontSize = 40): string {
  const run = (content: string, color: string) =>
    content && `<font color="${color}" size="${fontSize}">${content.replace(/[&<>]/g, (char) => MARKUP[char]!)}</font>`;
  let markup = '';
  let color = COLORS[0]!;
  let plain = '';
  for (const piece of writtenLetters(text).split(/(C\[\d+\])/)) {
    const code = /^C\[(\d+)\]$/.exec(piece);
    const next = code && (Number(code[1]) === NEW_PARAGRAPH ? COLORS[0] : COLORS[Number(code[1])]);
    if (!next) {
      plain += piece;
      continue;
    }
    markup += run(plain, color) + (Number(code![1]) === NEW_PARAGRAPH ? '<br>' : '');
    plain = '';
    color = next;
  }
  return markup + run(plain, color);
}
