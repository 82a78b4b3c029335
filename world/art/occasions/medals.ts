/** Medals for rows of tasks: the seven lights, the feats of lively days, and what old friends share. */
import type { Pen } from '../canvas';
import { drawEmblem, type Emblem, emblem } from '../emblems/emblem';
import { disc, paint } from '../interface/shapes';
import {
  azure,
  gold,
  goldLight,
  ink,
  jade,
  lacquerLight,
  mix,
  night,
  orange,
  seal,
  slate,
  violet,
} from '../places/paint/colors';

export const MEDAL = [108, 108] as const;
const MIDDLE = MEDAL[0] / 2;
const ICON = 62;

type Medal = readonly [field: string, sign: Emblem];

const dark = (color: string) => mix(color, ink, 0.35);

const medals: Readonly<Record<string, readonly Medal[]>> = {
  sevenDays: [
    [dark(orange), emblem(['sun', 'goldLight'])],
    [dark(night), emblem(['moon', 'paper'])],
    [dark(seal), emblem(['flame', 'flame'])],
    [dark(azure), emblem(['water-drop', 'ice'])],
    [dark(jade), emblem(['willow-tree', 'leaf'])],
    [dark(gold), emblem(['ingotTop', 'goldLight'], ['ingot', 'gold'])],
    [dark(slate), emblem(['mountains', 'clay'])],
  ],
  huiguiDayActivity: [
    [dark(seal), emblem(['crossed-swords', 'steel'])],
    [dark(orange), emblem(['tiger-head', 'goldLight'])],
    [dark(violet), emblem(['laurels-trophy', 'gold'])],
    [dark(slate), emblem(['anvil', 'iron'])],
    [dark(azure), emblem(['book-pile', 'bone'])],
    [dark(jade), emblem(['wheat', 'goldLight'])],
    [dark(lacquerLight), emblem(['letter', 'paper'], ['letterStrip', 'red'])],
  ],
  huiguiVipActivity: [
    [dark(jade), emblem(['shaking-hands', 'skin'])],
    [dark(seal), emblem(['teapot', 'clay'])],
    [dark(slate), emblem(['boots', 'hemp'])],
    [dark(azure), emblem(['umbrella', 'rose'])],
    [dark(violet), emblem(['jeweled-chalice', 'gold'])],
    [dark(orange), emblem(['three-friends', 'goldLight'])],
    [dark(night), emblem(['pagoda', 'paper'])],
  ],
};

/** Their names count from 1. */
export const medalNames = Object.entries(medals).flatMap(([kind, row]) => row.map((_, index) => `${kind}${index + 1}`));

export function medal(pen: Pen, name: string): void {
  const [field, sign] = medals[name.slice(0, -1)]![Number(name.at(-1)) - 1]!;
  paint(pen, [
    disc(MIDDLE, MIDDLE, 53, { fill: ink }),
    disc(MIDDLE, MIDDLE, 50, { fill: gold }),
    disc(MIDDLE - 2, MIDDLE - 2, 47, { fill: goldLight }),
    disc(MIDDLE, MIDDLE, 44, { fill: ink }),
    disc(MIDDLE, MIDDLE, 42, { fill: field }),
    disc(MIDDLE, MIDDLE, 36, { line: mix(field, goldLight, 0.35), width: 1.6 }),
  ]);
  drawEmblem(pen, sign, MIDDLE - ICON / 2, MIDDLE - ICON / 2, ICON);
}
