/** Small pictures of the weather, in the order of the weather table. */
import { type Canvas, createCanvas } from '@napi-rs/canvas';
import { drop, onCircle } from '../effects/marks';
import { chanceAt } from '../paint/chance';
import * as color from '../paint/colors';
import { mix, veil } from '../paint/colors';
import { fill, line, oval, type Pen, placed } from '../paint/paths';
import { Sketch } from '../paint/Sketch';
import { cloud } from '../things/sky';

const { ink, gold, goldLight, night, waterLight, white, inkSoft } = color;

const SIZE = 64;

function sun(pen: Pen, x: number, y: number, size: number): void {
  const disc = new Sketch(x, y, size);
  for (let ray = 0; ray < 10; ray++) disc.at(0, 0, ray * 36, () => disc.part('-4,-15* 0,-27* 4,-15*', gold));
  disc
    .part(oval(0, 0, 15), gold)
    .tone(oval(-3, -3, 12), goldLight)
    .draw(pen, { outer: 1.8, inner: 0.8 });
}

const puffed = (pen: Pen, y: number, dark = false) => {
  cloud(pen, 32, y, 0.3);
  if (dark)
    placed(pen, 32, y, 0.3, () =>
      fill(
        pen,
        '-92,4* -82,-12 -62,-13 -56,-30 -34,-36 -20,-26 -8,-44 18,-48 34,-34 54,-36 66,-20 84,-16 98,2* 60,6 10,3 -40,7',
        veil(night, 0.4),
      ),
    );
};

const pictures: readonly ((pen: Pen) => void)[] = [
  (pen) => sun(pen, 32, 32, 1.04),
  (pen) => {
    sun(pen, 42, 24, 0.7);
    puffed(pen, 48);
  },
  (pen) => {
    for (let fall = 0; fall < 4; fall++) drop(pen, 16 + fall * 11, 46 + (fall & 1) * 7, 6, waterLight);
    puffed(pen, 34);
  },
  (pen) => {
    for (let fall = 0; fall < 5; fall++)
      line(
        pen,
        [
          [14 + fall * 10, 38],
          [8 + fall * 10, 54],
        ],
        waterLight,
        2.4,
      );
    puffed(pen, 32, true);
    new Sketch(34, 46, 0.62).part('4,-18* -10,4* 0,4* -6,22* 12,-3* 2,-3* 10,-18*', goldLight).draw(pen, { outer: 2 });
  },
  (pen) => {
    for (let flake = 0; flake < 5; flake++)
      for (let arm = 0; arm < 3; arm++) {
        const [x, y] = [14 + flake * 9, 46 + (flake & 1) * 9];
        const [dx, dy] = onCircle(arm * 60 + 20 * chanceAt(flake, 1, 2), 4.4);
        line(
          pen,
          [
            [x - dx, y - dy],
            [x + dx, y + dy],
          ],
          white,
          1.8,
        );
      }
    puffed(pen, 34);
  },
  (pen) => {
    sun(pen, 32, 32, 1.04);
    fill(pen, oval(32, 32, 17), mix(ink, night, 0.4));
    fill(pen, oval(29, 29, 13), mix(night, inkSoft, 0.2));
  },
  (pen) => {
    new Sketch(30, 33, 1.15)
      .part('4,-22* -14,-18 -21,0 -12,18 8,20* -4,10 -7,-2 -4,-14', goldLight)
      .draw(pen, { outer: 1.8 });
    for (const [x, y] of [
      [46, 18],
      [54, 38],
    ] as const)
      fill(pen, oval(x, y, 2.6), goldLight);
  },
];
export const weatherNumbers = pictures.map((_, index) => index + 1);

/** Picture of a weather by its number, from 1. Numbers beyond the last begin again with the first. */
export function weatherPicture(number: number, scale: number): Canvas {
  const canvas = createCanvas(SIZE * scale, SIZE * scale);
  const pen = canvas.getContext('2d');
  pen.scale(scale, scale);
  pictures[(Math.max(1, number || 1) - 1) % pictures.length]!(pen);
  return canvas;
}
