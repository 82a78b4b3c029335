/**
 * Makes contact sheets of all pictures into `generated/sheets/`, to compare pictures of one kind. With a word behind
 * the command, it takes only the kinds and addresses that contain it.
 */
import { existsSync, mkdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { type Image, loadImage } from '@napi-rs/canvas';
import { theme } from '../../src/engine/theme/theme';
import { drawing, write } from './canvas';
import { loadFamilies, matchFor } from './recipes';

const GENERATED = fileURLToPath(new URL('../../generated/', import.meta.url));
const SHEETS = join(GENERATED, 'sheets');
const WIDTH = 1600;
const GAP = 10;
const LABEL = 18;
/** Greatest height of a picture on a sheet. Larger ones are made smaller. */
const TALLEST = 220;
const LONGEST_SHEET = 2000;

interface Cell {
  address: string;
  picture: Image;
  x: number;
  y: number;
  width: number;
  height: number;
}

async function read(address: string): Promise<Image | null> {
  const file = join(GENERATED, address);
  const bytes = existsSync(file) ? readFileSync(file) : await matchFor(families, address)?.recipe.make(address);
  return bytes ? loadImage(Buffer.from(bytes)) : null;
}

/** Arranges pictures in rows. A new sheet begins when one would become too long. */
function arrange(pictures: readonly (readonly [string, Image])[]): Cell[][] {
  const sheets: Cell[][] = [[]];
  let [x, y, tallest] = [GAP, GAP, 0];
  for (const [address, picture] of pictures) {
    // An atlas has many details, so it may be as high as a sheet.
    const most = address.startsWith('res/atlas/') ? LONGEST_SHEET : TALLEST;
    const scale = Math.min(1, most / picture.height, (WIDTH - 2 * GAP) / picture.width);
    const [width, height] = [Math.ceil(picture.width * scale), Math.ceil(picture.height * scale)];
    const room = Math.max(width, 80);
    if (x + room + GAP > WIDTH) [x, y, tallest] = [GAP, y + tallest + LABEL + GAP, 0];
    if (y + height > LONGEST_SHEET && sheets.at(-1)!.length) {
      sheets.push([]);
      [x, y, tallest] = [GAP, GAP, 0];
    }
    sheets.at(-1)!.push({ address, picture, x, y, width, height });
    x += room + GAP;
    tallest = Math.max(tallest, height);
  }
  return sheets;
}

function drawSheet(cells: readonly Cell[]): Buffer {
  const height = Math.max(...cells.map((cell) => cell.y + cell.height)) + LABEL + GAP;
  const sheet = drawing(WIDTH, height, (pen) => {
    pen.fillStyle = theme.color.paperLine;
    pen.fillRect(0, 0, WIDTH, height);
    pen.imageSmoothingQuality = 'high';
    for (const { address, picture, x, y, width, height } of cells) {
      pen.drawImage(picture, x, y, width, height);
      const name = address.slice(address.lastIndexOf('/') + 1).replace(/\.\w+$/, '');
      const shown = name.slice(-Math.max(10, Math.floor(width / 6)));
      write(pen, shown, x, y + height + LABEL / 2, 12, theme.color.ink, { face: 'hand', align: 'left' });
    }
  });
  return sheet.toBuffer('image/png');
}

const word = process.argv[2] ?? '';
if (!word) rmSync(SHEETS, { recursive: true, force: true });
mkdirSync(SHEETS, { recursive: true });
const families = await loadFamilies();
for (const { name, recipes } of families) {
  for (const recipe of recipes) {
    const { kind } = recipe;
    // The fallback's recipe lists all addresses, so those of other recipes are left out here.
    const own = (address: string) => matchFor(families, address)?.recipe === recipe;
    const all = recipe.addresses().filter((address) => /\.(png|jpg)$/.test(address) && own(address));
    const chosen = `${name} ${kind}`.includes(word) ? all : all.filter((address) => address.includes(word));
    const pictures: [string, Image][] = [];
    for (const address of chosen) {
      const picture = await read(address);
      if (picture) pictures.push([address, picture]);
    }
    if (!pictures.length) continue;
    arrange(pictures).forEach((cells, index) => {
      const file = `${name} ${kind} ${index + 1}.png`.replace(/[ ,]+/g, '-');
      writeFileSync(join(SHEETS, file), drawSheet(cells));
      console.log(`generated/sheets/${file}: ${cells.length} pictures`);
    });
  }
}
