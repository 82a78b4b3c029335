/** Parses the few tags that rich texts support. Everything else between angle brackets is ordinary text. */
import type { TextPiece, TextStyle } from './textLayout';

/** A picture in a text. A missing size is that of the picture. */
export interface MarkupImage {
  src: string;
  width: number | null;
  height: number | null;
}

export type MarkupPiece = Extract<TextPiece, { text: string }> | MarkupImage;

const MARK = /<(\/?)(font|span|img|br|p)(?=[\s/>])((?:"[^"]*"|'[^']*'|[^>"'])*)>|\r\n|\r|\n/gi;
const ATTRIBUTE = /([\w-]+)\s*=\s*(?:"([^"]*)"|'([^']*)'|([^\s"'/>]+))/g;
const ENTITIES: Readonly<Record<string, string>> = { nbsp: '\u00a0', lt: '<', gt: '>', amp: '&', quot: '"' };

/** Paragraphs of a markup text. `base` is the style outside all tags. */
export function parseMarkup(markup: string, base: TextStyle): MarkupPiece[][] {
  const paragraphs: MarkupPiece[][] = [[]];
  const open: { tag: string; style: TextStyle }[] = [];
  /** True after the end of a paragraph: the next piece begins a new one. */
  let ended = false;
  const breakLine = () => paragraphs.push([]);
  const add = (piece: MarkupPiece) => {
    if (ended) breakLine();
    ended = false;
    paragraphs.at(-1)!.push(piece);
  };
  const addText = (raw: string) => {
    const text = raw.replace(/&(nbsp|lt|gt|amp|quot);/g, (_, name: string) => ENTITIES[name]!);
    if (text) add({ text, style: open.at(-1)?.style ?? base });
  };
  let position = 0;
  for (const match of markup.matchAll(MARK)) {
    addText(markup.slice(position, match.index));
    position = match.index + match[0].length;
    const tag = match[2]?.toLowerCase() ?? 'br';
    const closing = match[1] === '/';
    if (tag === 'br') {
      breakLine();
      ended = false;
    } else if (closing) {
      const index = open.findLastIndex((mark) => mark.tag === tag);
      if (index >= 0) open.length = index;
      if (tag === 'p') ended = true;
    } else if (tag === 'img') {
      const { src = '', width, height } = attributesOf(match[3]!);
      add({ src, width: pixels(width), height: pixels(height) });
    } else {
      if (tag === 'p' && paragraphs.at(-1)!.length) ended = true;
      open.push({ tag, style: applyAttributes(open.at(-1)?.style ?? base, attributesOf(match[3]!)) });
    }
  }
  addText(markup.slice(position));
  return paragraphs;
}

function attributesOf(text: string): Record<string, string> {
  const found: Record<string, string> = {};
  for (const [, name, ...values] of text.matchAll(ATTRIBUTE)) {
    found[name!.toLowerCase()] = values.find((value) => value !== undefined) ?? '';
  }
  return found;
}

function applyAttributes(style: TextStyle, attributes: Readonly<Record<string, string>>): TextStyle {
  const rules = (attributes['style'] ?? '').split(';').map((rule) => rule.split(':').map((part) => part.trim()));
  const rule = (name: string) => rules.find(([key]) => key?.toLowerCase() === name)?.[1];
  return {
    ...style,
    color: attributes['color'] || rule('color') || style.color,
    face: attributes['face'] || rule('font-family')?.replace(/["']|,.*/g, '') || style.face,
    size: pixels(attributes['size']) || pixels(rule('font-size')) || style.size,
    stroke: pixels(attributes['stroke']) ?? style.stroke,
    strokeColor: attributes['strokecolor'] || style.strokeColor,
  };
}

function pixels(value: string | undefined): number | null {
  const number = Number.parseFloat(value ?? '');
  return Number.isFinite(number) ? number : null;
}
