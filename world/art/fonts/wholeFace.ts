/** The whole text font in parts. A browser loads a part when a player types a rare character in it. */
import type { Recipe } from '../Recipe';
import { cut, TEXT_FACE } from './cut';

type Range = readonly [first: number, last: number];

/** Characters of each part. */
const PARTS: readonly (readonly Range[])[] = [
  [[0x20, 0x4dff]],
  ...Array.from({ length: 12 }, (_, i): Range[] => [[0x4e00 + i * 0x700, 0x4e00 + i * 0x700 + 0x6ff]]),
  [[0xa200, 0xffef]],
  // What the page says while a phone is held upright. Browsers take the last part that has a character: this small one.
  Array.from('请将手机横过来', (letter): Range => [letter.charCodeAt(0), letter.charCodeAt(0)]),
];

const partFile = (index: number) => `GameText-${index + 1}.woff`;

function sheet(): Uint8Array {
  const rules = PARTS.map((part, index) => {
    const range = part.map(([first, last]) => `U+${first.toString(16)}-${last.toString(16)}`).join();
    return `@font-face { font-family: "GameText"; src: url("${partFile(index)}"); unicode-range: ${range}; }\n`;
  });
  return new TextEncoder().encode(rules.join(''));
}

export const wholeFace: Recipe = {
  kind: 'the whole text face',
  source: import.meta.url,
  matches: /^font\/GameText(\.css|-\d+\.woff)$/,
  addresses: () => ['font/GameText.css', ...PARTS.map((_, index) => `font/${partFile(index)}`)],
  make(address) {
    const part = PARTS[Number(/\d+/.exec(address)?.[0]) - 1];
    if (!part) return sheet();
    const codes = part.flatMap(([first, last]) => Array.from({ length: last - first + 1 }, (_, i) => first + i));
    return cut(TEXT_FACE, String.fromCharCode(...codes));
  },
};
