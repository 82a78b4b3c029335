/** Reads from a font file which characters it has. A canvas draws an empty box for a missing one, without an error. */
import { readFileSync } from 'node:fs';
import { brotliDecompressSync } from 'node:zlib';

/** Numbers that the packed format uses for some tables. Other tables have a name. */
const CMAP = 0;
const [GLYF, LOCA] = [10, 11];
const NAMED = 63;
const HEADER = 48;
const BY_RANGES = 12;
const BY_SEGMENTS = 4;

/** Unpacks the table of characters of a font. */
function characterTable(font: Buffer): Buffer {
  let at = HEADER;
  const length = () => {
    let value = 0;
    for (let byte = 0x80; byte & 0x80; ) {
      byte = font[at++]!;
      value = value * 128 + (byte & 0x7f);
    }
    return value;
  };
  let [start, size, offset] = [0, 0, 0];
  for (let table = font.readUInt16BE(12); table > 0; table--) {
    const flags = font[at++]!;
    const tag = flags & 63;
    if (tag === NAMED) at += 4;
    const original = length();
    // The two tables of outlines use the flags the other way round: 3 means that they are not packed.
    const isPacked = tag === GLYF || tag === LOCA ? flags >> 6 !== 3 : flags >> 6 !== 0;
    const stored = isPacked ? length() : original;
    if (tag === CMAP) [start, size] = [offset, stored];
    offset += stored;
  }
  return brotliDecompressSync(font.subarray(at, at + font.readUInt32BE(20))).subarray(start, start + size);
}

export function charactersIn(file: string): ReadonlySet<number> {
  const table = characterTable(readFileSync(file));
  const covered = new Set<number>();
  const add = (first: number, last: number) => {
    for (let code = first; code <= last; code++) covered.add(code);
  };
  for (let index = 0; index < table.readUInt16BE(2); index++) {
    const map = table.subarray(table.readUInt32BE(8 + index * 8));
    const format = map.readUInt16BE(0);
    if (format === BY_RANGES)
      for (let group = 0; group < map.readUInt32BE(12); group++)
        add(map.readUInt32BE(16 + group * 12), map.readUInt32BE(20 + group * 12));
    if (format === BY_SEGMENTS) {
      const segments = map.readUInt16BE(6);
      for (let place = 0; place < segments; place += 2)
        add(map.readUInt16BE(16 + segments + place), map.readUInt16BE(14 + place));
    }
  }
  return covered;
}
