/** Pictures of the harvest popup. The large one stands on its upper edge and leaves the middle free for the title. */
import type { Canvas } from '@napi-rs/canvas';
import { drawing, type Pen, write } from '../canvas';
import { looksOfFolk } from '../people/townsfolk';
import { personDraw } from '../people/walkers/sheet';
import { chanceAt } from '../places/paint/chance';
import * as color from '../places/paint/colors';
import { mix, veil } from '../places/paint/colors';
import { block, fill, line, oval, placed, polygon } from '../places/paint/paths';
import { Sketch } from '../places/paint/Sketch';
import { footShadow } from '../places/paint/things';
import { haystack } from '../places/things/farm';
import { basket } from '../places/things/yard';
import { IRON, mineCart } from './mines';

const { paper, paperDeep, inkSoft, gold, goldLight, lacquerLight, seal, orange, cinnabar } = color;

const [WIDTH, HEIGHT, FOOT] = [1400, 330, 318];
const MIDDLE = WIDTH / 2;

/** Ripe ears with a red band round them. */
function sheaf(pen: Pen, x: number, y: number, size: number, turn: number): void {
  const sketch = new Sketch(x, y, size);
  sketch.at(0, 0, turn, () => {
    for (let ear = 0; ear < 13; ear++) {
      const side = ((ear * 5) % 13) - 6;
      const tone = ear & 1 ? goldLight : mix(goldLight, gold, 0.4);
      sketch.at(side * 1.6, -44, side * 6.4, () =>
        sketch
          .part('-2,4* -1.8,-52 0,-76* 1.8,-52 2,4*', mix(gold, lacquerLight, 0.14), { edge: 0.5 })
          .part(oval(0, -78, 5, 16), tone, { edge: 0.9 })
          .tone(oval(-1.6, -82, 2, 9), mix(goldLight, paper, 0.6)),
      );
    }
    sketch.part('-11,-48* -20,-20 -27,4* -12,0 0,5* 12,0 27,4* 20,-20 11,-48*', mix(gold, lacquerLight, 0.1));
    for (const straw of [-9, -3, 3, 9])
      sketch.crease(`${straw * 0.8},-46 ${straw * 2},0`, mix(gold, lacquerLight, 0.42), 1.4);
    sketch.part(block(-14, -52, 28, 11, 4), seal).tone(block(-14, -52, 28, 4), mix(seal, paper, 0.3));
  });
  sketch.draw(pen, { outer: 2 });
}

function grainSack(pen: Pen, x: number, y: number, size: number): void {
  const cloth = mix(paperDeep, inkSoft, 0.16);
  footShadow(pen, x, y, 26 * size, 7 * size);
  new Sketch(x, y, size)
    .part('-24,0 -29,-24 -20,-46 -9,-54* 9,-54* 20,-46 29,-24 24,0 0,4', cloth)
    .tone('8,-60* 34,-60* 34,8* 2,8* 16,-24', mix(cloth, lacquerLight, 0.22))
    .part('-12,-66* -5,-60 0,-67 6,-60 13,-65* 8,-54* -8,-54*', cloth)
    .part(block(-10, -57, 20, 6, 3), seal)
    .part(oval(0, -24, 13), mix(seal, cloth, 0.1), { edge: 0.8 })
    .draw(pen, { outer: 2 });
  write(pen, '粮', x, y - 24 * size, 20 * size, paper);
}

function person(pen: Pen, who: 'elder' | 'farmer' | 'girl', x: number, size: number): void {
  placed(pen, x, FOOT, size, () => personDraw(looksOfFolk(who)!)(pen, 'front', 0));
}

export const drawHarvest = (): Canvas =>
  drawing(WIDTH, HEIGHT, (pen) => {
    const RAYS = 36;
    for (let ray = 0; ray < RAYS; ray++) {
      const [angle, reach] = [Math.PI * (1 + ray / (RAYS - 1)), ray & 1 ? 420 : 500];
      const tip = (turn: number) => [MIDDLE + Math.cos(turn) * reach, FOOT + Math.sin(turn) * reach * 0.62] as const;
      fill(
        pen,
        polygon([[MIDDLE, FOOT], tip(angle - 0.022), tip(angle + 0.022)]),
        veil(goldLight, ray & 1 ? 0.2 : 0.34),
      );
    }
    for (const [away, size, turn] of [
      [200, 1.72, 16],
      [152, 1.94, 4],
    ] as const)
      for (const side of [-1, 1]) sheaf(pen, MIDDLE + side * away, FOOT - 4, size, side * turn);
    placed(pen, 104, FOOT, 1.7, () => haystack(pen, 0, 0));
    sheaf(pen, 192, FOOT, 1.2, -8);
    person(pen, 'farmer', 282, 1.06);
    grainSack(pen, 364, FOOT - 2, 1.2);
    placed(pen, 432, FOOT, 1.75, () => basket(pen, 0, 0, cinnabar));
    placed(pen, 968, FOOT, 1.75, () => basket(pen, 0, 0, mix(orange, paper, 0.1)));
    grainSack(pen, 1038, FOOT - 2, 1.2);
    person(pen, 'girl', 1118, 1.06);
    mineCart(pen, 1208, FOOT, IRON, 5, { size: 1.42 });
    sheaf(pen, 1300, FOOT, 1.1, 6);
  });

/** Ears of grain, pale as the paper: they fill the empty end of a list. */
export const drawEars = (): Canvas =>
  drawing(470, 200, (pen) => {
    const tone = mix(paperDeep, gold, 0.16);
    for (let stalk = 0; stalk < 19; stalk++) {
      const [x, height] = [16 + stalk * 23.4, 62 + stalk * 4.6 + chanceAt(stalk, 1) * 26];
      const bow = 8 + chanceAt(stalk, 2) * 14;
      line(pen, `${x},200 ${x + bow * 0.3},${200 - height * 0.6} ${x + bow},${200 - height}`, tone, 3);
      for (let grain = 0; grain < 5; grain++)
        placed(pen, x + bow - grain * 2.2, 200 - height + grain * 10, 1, () => {
          pen.rotate(((grain % 2 ? -26 : 34) * Math.PI) / 180);
          fill(pen, oval(grain % 2 ? -6 : 6, 0, 4.6, 9), tone);
        });
    }
  });
