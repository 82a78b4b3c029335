/**
 * Ships of war, moored side by side: a deck to fight on, a high bow and stern, and a sail with the name of the house.
 */
import { write } from '../../canvas';
import * as color from '../paint/colors';
import { mix, veil } from '../paint/colors';
import { block, fill, oval, type Pen, type Point } from '../paint/paths';
import { Sketch } from '../paint/Sketch';
import { boxed } from '../paint/things';
import { type Camp, HOUSES } from '../things/camp';

const { ink, gold, goldLight, lacquer, lacquerLight, paper, paperDeep, straw, night, wood } = color;

const hullColor = mix(wood, ink, 0.14);
const deckColor = mix(wood, paperDeep, 0.4);
/** Heights from the top of a ship's row of tiles: the deck's far edge, its near edge, and the water. */
const [DECK, BELLY, WATERLINE] = [30, 68, 90];
const PLANK = 17;
const SHIELD = 25;

/** The hull of a ship, from the left edge of its first tile. */
export function hull(pen: Pen, width: number, camp: Camp): void {
  const cloth = color.camps[camp];
  const across = (share: number) => width * share;
  fill(pen, oval(across(0.5), WATERLINE + 1, across(0.5) - 8, 11), veil(night, 0.42));
  const deck: Point[] = [
    [20, DECK, 1],
    [across(0.5), DECK + 3],
    [width - 20, DECK, 1],
    [width - 26, BELLY - 4, 1],
    [across(0.5), BELLY],
    [26, BELLY - 4, 1],
  ];
  const ship = new Sketch()
    .part(
      [
        [3, 8, 1],
        [22, 22],
        [across(0.5), DECK],
        [width - 22, 22],
        [width - 3, 8, 1],
        [width - 8, 52],
        [width - 32, WATERLINE - 2, 1],
        [across(0.5), WATERLINE + 2],
        [32, WATERLINE - 2, 1],
        [8, 52],
      ],
      hullColor,
    )
    .tone(
      [
        [0, 78, 1],
        [width, 78, 1],
        [width, 110, 1],
        [0, 110, 1],
      ],
      mix(hullColor, ink, 0.35),
    )
    .part(deck, deckColor);
  for (let seam = 30; seam < width - 24; seam += PLANK)
    ship.crease(
      [
        [seam, DECK - 4],
        [seam, BELLY + 4],
      ],
      veil(lacquer, 0.5),
      1.4,
    );
  ship.draw(pen, { outer: 2.2, inner: 1.2 });
  for (let shield = 42; shield < width - 36; shield += SHIELD) {
    fill(pen, oval(shield, 76, 9, 8), ink);
    fill(pen, oval(shield, 76, 7.6, 6.6), cloth);
    fill(pen, oval(shield - 1, 75, 2.4, 2.2), goldLight);
  }
  for (const end of [3, width - 3]) {
    fill(pen, oval(end, 8, 5.5), ink);
    fill(pen, oval(end, 8, 4), gold);
  }
}

/** Mast and sail, behind the units on the deck. */
export function sail(pen: Pen, x: number, camp: Camp): void {
  const canvas = mix(paper, straw, 0.3);
  const mast = new Sketch(x, DECK + 12)
    .rod('0,6* 0,-112*', wood, 6)
    .part('-42,-104* 40,-108* 37,-62 42,-18* -40,-14* -38,-60', canvas)
    .tone('12,-110* 44,-110* 44,-10* 20,-10*', mix(canvas, lacquerLight, 0.16));
  for (const batten of [-84, -60, -36]) mast.crease(`-46,${batten}* 46,${batten - 3}*`, veil(lacquer, 0.55), 2.2);
  mast.part('1,-112* 22,-118 30,-110* 20,-104 1,-102*', color.camps[camp]).draw(pen, { outer: 1.9 });
  write(pen, HOUSES[camp], x, DECK - 48, 40, veil(color.camps[camp], 0.9));
}

/** A chain between two ships. */
export function chain(pen: Pen, x: number): void {
  for (const height of [36, 60])
    for (let link = -2; link < 3; link++) {
      fill(pen, oval(x + link * 7, height + 3 - Math.abs(link), 5.4, 3.8), ink);
      fill(pen, oval(x + link * 7, height + 3 - Math.abs(link), 3, 1.7), mix(color.mist, ink, 0.25));
    }
}

/** Boards that lead to the ship behind. */
export function gangway(pen: Pen, x: number): void {
  boxed(pen, x - 17, -26, 34, DECK + 34, mix(wood, gold, 0.24), 2, 2);
  for (let rung = 0; rung < 5; rung++) fill(pen, block(x - 15, -18 + rung * 11, 30, 2, 0), veil(lacquer, 0.5));
}
