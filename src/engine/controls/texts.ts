/** Texts in the usual styles. */
import { stageSize } from '../display/stageSize';
import { host } from '../host/host';
import { RichText } from '../text/RichText';
import { Text, type TextProperties } from '../text/Text';
import type { Hex } from '../theme/mix';
import { theme } from '../theme/theme';

/** Name of a theme colour, or a colour as "#rrggbb". */
export type Color = keyof typeof theme.color | Hex;

export const colorOf = (color: Color): string =>
  color.startsWith('#') ? color : theme.color[color as keyof typeof theme.color];

/** Style of a text, where it differs from its kind. */
export interface TextLook {
  size?: number;
  color?: Color;
  align?: TextProperties['align'];
  /** Width at which lines are broken. */
  width?: number;
  height?: number;
  font?: string;
  /** Width of the dark outline. */
  outline?: number;
  /** Extra pixels between lines. */
  leading?: number;
  /** Largest width of a line: a wider text gets a smaller font. */
  fit?: number;
}

/**
 * Smallest readable font size on a phone, in pixels of the window. No text is enlarged beyond the size of notes for it.
 */
const READABLE = 10;
const NOTE = 28;
const toStagePixels = (pixels: number) => Math.ceil((pixels * stageSize.height) / host.innerHeight);
export const readableSize = (size: number) => Math.max(size, Math.min(NOTE, toStagePixels(READABLE)));

/**
 * Font size in pixels of the window for texts that are read at a glance. Pictures with such texts grow with them, up to
 * `LARGEST_ZOOM`.
 */
const IN_PASSING = 12;
const LARGEST_ZOOM = 1.2;
/** Factor by which a picture with letters of `size` is enlarged on small windows. */
export const phoneZoom = (size: number) => Math.min(Math.max(toStagePixels(IN_PASSING) / size, 1), LARGEST_ZOOM);

/** Creates a text with all its properties at once, so that it is laid out only once. */
function makeText<T extends Text>(
  Kind: new (properties: Partial<TextProperties>) => T,
  text: string,
  { size, color, width, height, outline, ...look }: TextLook,
): T {
  const node = new Kind({
    text,
    ...look,
    ...(size !== undefined && { fontSize: readableSize(size) }),
    ...(color && { color: colorOf(color) }),
    ...(outline && { stroke: outline, strokeColor: theme.color.ink }),
    ...(width && { wordWrap: true }),
  });
  if (width || height) node.setSize(width ?? null, height ?? null);
  return node;
}

type Words = readonly [text: string, look?: TextLook] | readonly [look?: TextLook];

/** Creates a function for one kind of text. It takes a text, a style, or both. */
function textKind(base: TextLook) {
  return (...words: Words): Text => {
    const [text, look] = typeof words[0] === 'string' ? [words[0], words[1]] : ['', words[0]];
    return makeText(Text, text, { ...base, ...look });
  };
}

/** Names, numbers and other important texts. */
export const label = textKind({ size: theme.size.text, color: 'ink', font: theme.font.strong });
/** Sentences and details. */
export const note = textKind({ size: NOTE, color: 'inkSoft' });
export const caption = textKind({ size: theme.size.caption, color: 'inkSoft' });
/** Titles in brush writing. */
export const title = textKind({ size: theme.size.title, color: 'goldLight', font: theme.font.title });

/** A text with markup: `rich('确定遣散 <font color="#a86626">典韦</font> 吗？')`. */
export function rich(text = '', look: TextLook = {}): RichText {
  return makeText(RichText, text, { size: theme.size.text, color: 'ink', font: theme.font.strong, ...look });
}
