/** Medals for tasks: days with a log-in, feats, the years since a player first came, and the season pass. */
import { type SeasonTask, seasonTasks } from '../../offers/pass';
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

const SWORDS: Medal = [dark(seal), emblem(['crossed-swords', 'steel'])];
const TIGER: Medal = [dark(orange), emblem(['tiger-head', 'goldLight'])];
const TROPHY: Medal = [dark(violet), emblem(['laurels-trophy', 'gold'])];
const ANVIL: Medal = [dark(slate), emblem(['anvil', 'iron'])];
const WHEAT: Medal = [dark(jade), emblem(['wheat', 'goldLight'])];
const LETTER: Medal = [dark(lacquerLight), emblem(['letter', 'paper'], ['letterStrip', 'red'])];

/** Medals of the season pass, by the deed that a task asks for. */
const deeds: Readonly<Partial<Record<SeasonTask['deed'], Medal>>> = {
  login: [dark(azure), emblem(['sunrise', 'goldLight'])],
  online: [dark(night), emblem(['sands-of-time', 'gold'])],
  battle: SWORDS,
  boss: TIGER,
  arena: TROPHY,
  errand: LETTER,
  harvest: WHEAT,
  strengthen: ANVIL,
};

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
  huiguiDayActivity: [SWORDS, TIGER, TROPHY, ANVIL, [dark(azure), emblem(['book-pile', 'bone'])], WHEAT, LETTER],
  huiguiVipActivity: [
    [dark(jade), emblem(['shaking-hands', 'skin'])],
    [dark(seal), emblem(['teapot', 'clay'])],
    [dark(slate), emblem(['boots', 'hemp'])],
    [dark(azure), emblem(['umbrella', 'rose'])],
    [dark(violet), emblem(['jeweled-chalice', 'gold'])],
    [dark(orange), emblem(['three-friends', 'goldLight'])],
    [dark(night), emblem(['pagoda', 'paper'])],
  ],
  season: seasonTasks.map(({ deed }) => deeds[deed] ?? LETTER),
};

/** Names of the medals: the kind, and a number from 1 on. */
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
