/** The whole text font in parts. A browser loads a part when a player types a rare character in it. */
import type { Recipe } from '../Recipe';
import { cut, TEXT_FACE } from './cut';

/** First and last character of each part. */
const PARTS: readonly (readonly [first: number, last: number])[] = [
  [0x20, 0x4dff],
  ...Array.from({ length: 12 }, (_, i) => [0x4e00 + i * 0x700, 0x4e00 + i * 0x700 + 0x6ff] as const),
  [0xa200, 0xffef],
];

const partFile = (index: number) => `GameText-${index + 1}.woff`;

function sheet(): Uint8Array {
  const rules = PARTS.map(([first, last], index) => {
    const range = `U+${first.toString(16)}-${last.toString(16)}`;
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
    const [first, last] = part;
    return cut(TEXT_FACE, String.fromCharCode(...Array.from({ length: last - first + 1 }, (_, i) => first + i)));
  },
};
