/** The codes in scenario and map texts: some are replaced before a text is shown, the others act while it is typed. */
import { GameDataManager } from '../../state/GameDataManager';
import { LEADER } from '../../state/ids';
import { ObjectManager } from '../../state/ObjectManager';
import { TextManager } from './TextManager';

export const ESCAPE = '\x1b';

/** Colours of \C[n]; 999 also begins a new paragraph. */
const COLORS = (
  '#ffffff #1d97d1 #fe6c43 #5bc538 #8fd3f4 #ccc0fc #ffffa9 #808080 #c0c0c0 #0080c9 #ff3a25 #00a026 #1d9adb #9f98fb ' +
  '#ffc51e #000000 #7daafb #ffff5a #ff232d #1f203f #e88049 #f5c050 #3080bd #00c0ed #69ff89 #c58081 #7d80fa #ff81fb ' +
  '#00a047 #00e069 #a360dc #c480fb'
).split(' ');
const NEW_PARAGRAPH = 999;

/** The leader keeps his name from the table in texts, also after a story has renamed him. */
const leaderName = () => GameDataManager.getActorsData(LEADER)?.name ?? '';

export function actorName(id: number): string {
  return (id >= 1 && ObjectManager.getGame_Actors()?.actor(id)?.name) || '';
}

/** The n-th member of the party, counted from 1. */
export function partyMemberName(place: number): string {
  return (place >= 1 && ObjectManager.getGame_Party()?.members()[place - 1]?.name) || '';
}

export function convertEscapeCharacters(text: string): string {
  const variable = (_: string, id: string) => String(GameDataManager.getGameVariables()?.value(Number(id)) ?? 0);
  // A variable's number may itself come from a variable.
  const withVariables = (part: string) => part.replace(/\x1bV\[(\d+)\]/gi, variable);
  const marked = text.replace(/\\/g, ESCAPE).replace(/\x1b\x1b/g, '\\');
  return withVariables(withVariables(marked))
    .replace(/\x1bN\[(\d+)\]/gi, (_, id) => (Number(id) === LEADER ? leaderName() : actorName(Number(id))))
    .replace(/\x1bP\[(\d+)\]/gi, (_, place) => partyMemberName(Number(place)))
    .replace(/\x1bG/gi, () => TextManager.currencyUnit)
    .replace(/\x1bc\[/g, '\x1bC[');
}

export function isRichText(text: string): boolean {
  return text.includes('C[');
}

/** Codes that act while a text is typed and write nothing. */
const ACTING = /\x1b(?:I\[\d+\]|[$.|^!><{}])/gi;
/** The characters of a text that are written: no codes and no blanks. */
const letters = (text: string) => text.replace(ACTING, '').replace(/[\x1b ]/g, '');

/** Lines of a converted text, as they will show. */
export const writtenLines = (text: string): string[] =>
  letters(text)
    .replace(/C\[\d+\]/g, '')
    .split('\n');

const MARKUP: Record<string, string> = { '&': '&amp;', '<': '&lt;', '>': '&gt;' };

/** The text as markup: every colour code begins a run in its colour. */
export function getRichText(text: string, fontSize = 40): string {
  const run = (content: string, color: string) =>
    content && `<font color="${color}" size="${fontSize}">${content.replace(/[&<>]/g, (char) => MARKUP[char]!)}</font>`;
  let markup = '';
  let color = COLORS[0]!;
  let plain = '';
  for (const piece of letters(text).split(/(C\[\d+\])/)) {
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
