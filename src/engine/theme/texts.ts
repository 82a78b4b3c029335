/** The texts of screens in their usual looks. */
import { stageSize } from '../display/stageSize';
import { host } from '../host/host';
import { RichText } from '../text/RichText';
import { Text, type TextProperties } from '../text/Text';
import type { Hex } from './mix';
import { theme } from './theme';

/** A colour of the theme by its name, or any other as "#rrggbb". */
export type Color = keyof typeof theme.color | Hex;

export const colorOf = (color: Color): string =>
  color.startsWith('#') ? color : theme.color[color as keyof typeof theme.color];

/** A screen's wishes for the look of a text; the rest comes from the kind of text. */
export interface TextLook {
  size?: number;
  color?: Color;
  align?: TextProperties['align'];
  /** Room for the text; longer ones are broken into lines. */
  width?: number;
  height?: number;
  font?: string;
  /** Width of the outline in ink. */
  outline?: number;
  /** Extra pixels between lines. */
  leading?: number;
  /** Room for its widest line, which is written smaller rather than cut or broken. */
  fit?: number;
}

/** Letters this high can still be read on a phone; they are never made larger than those of notes. */
const READABLE = 10;
const NOTE = 28;
const inWindow = (pixels: number) => Math.ceil((pixels * stageSize.height) / host.innerHeight);
export const readable = (size: number) => Math.max(size, Math.min(NOTE, inWindow(READABLE)));

/** Letters that are read in passing are higher, and what they stand on grows with them, up to a limit. */
const IN_PASSING = 12;
const LARGEST_ZOOM = 1.2;
/** Factor by which a picture is larger than on a desk, when its letters are `size` high there. */
export const phoneZoom = (size: number) => Math.min(Math.max(inWindow(IN_PASSING) / size, 1), LARGEST_ZOOM);

/** Makes a text in a look, laid out once. */
function dressed<T extends Text>(
  Kind: new (properties: Partial<TextProperties>) => T,
  text: string,
  { size, color, width, height, outline, ...look }: TextLook,
): T {
  const node = new Kind({
    text,
    ...look,
    ...(size !== undefined && { fontSize: readable(size) }),
    ...(color && { color: colorOf(color) }),
    ...(outline && { stroke: outline, strokeColor: theme.color.ink }),
    ...(width && { wordWrap: true }),
  });
  if (width || height) node.setSize(width ?? null, height ?? null);
  return node;
}

type Words = readonly [text: string, look?: TextLook] | readonly [look?: TextLook];

/** A kind of text: called with a text, a look, or both. */
function kind(base: TextLook) {
  return (...words: Words): Text => {
    const [text, look] = typeof words[0] === 'string' ? [words[0], words[1]] : ['', words[0]];
    return dressed(Text, text, { ...base, ...look });
  };
}

/** Names, numbers and everything that is read first. */
export const label = kind({ size: theme.size.text, color: 'ink', font: theme.font.strong });
/** Sentences and details. */
export const note = kind({ size: NOTE, color: 'inkSoft' });
export const caption = kind({ size: theme.size.caption, color: 'inkSoft' });
/** Brush writing. */
export const title = kind({ size: theme.size.title, color: 'goldLight', font: theme.font.title });

/** A text that may hold markup: `rich('确定遣散 <font color="#a86626">典韦</font> 吗？')`. */
export function rich(text = '', look: TextLook = {}): RichText {
  return dressed(RichText, text, { size: theme.size.text, color: 'ink', font: theme.font.strong, ...look });
}
