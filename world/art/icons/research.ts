/** Technologies of the drill ground: soldiers of four arms in four ranks, their virtues, and the household. */
import { mix } from '../../../src/engine/theme/mix';
import { theme } from '../../../src/engine/theme/theme';
import type { Pen } from '../canvas';
import type { Emblem, OutlineName, Part } from '../emblems/emblem';
import type { Paint } from '../emblems/paints';
import { frame } from '../interface/frames';
import { disc, inset, paint } from '../interface/shapes';
import { PLATE } from './marks';

/** A rank's metal; higher ranks shine more. */
const METALS: readonly Paint[] = ['copper', 'iron', 'steel', 'goldLight'];

const ARMS: Readonly<Record<string, readonly OutlineName[]>> = {
  ARC: ['high-shot', 'heavy-arrow', 'crossbow', 'arrow-flights'],
  INF: ['round-shield', 'checked-shield', 'barbed-spear', 'guards'],
  CAV: ['horseshoe', 'horse-head', 'cavalry', 'mounted-knight'],
  APP: ['siege-ram', 'siege-tower', 'catapult', 'wheelbarrow'],
};

const VIRTUES: Readonly<Record<string, Part>> = {
  forceup: ['biceps', 'copper'],
  moraleup: ['flying-flag', 'red'],
  organizingup: ['all-for-one', 'steel'],
};

/** In the order of the table, from the fields of the garrison to the house of healing. */
const HOUSEHOLD: readonly Part[] = [
  ['wheat', 'goldLight'],
  ['water-mill', 'water'],
  ['bullseye', 'red'],
  ['granary', 'hemp'],
  ['anvil', 'iron'],
  ['horse-head', 'copper'],
  ['swap-bag', 'copper'],
  ['scales', 'goldLight'],
  ['abacus', 'wood'],
  ['three-friends', 'hemp'],
  ['furnace', 'flame'],
  ['lamellar', 'steel'],
  ['crossbow', 'wood'],
  ['sailboat', 'hemp'],
  ['horseshoe', 'iron'],
  ['powder-bag', 'paper'],
  ['shop', 'red'],
  ['deer-head', 'copper'],
  ['spyglass', 'copper'],
  ['watchtower', 'wood'],
  ['slips', 'red'],
  ['guards', 'steel'],
  ['drum', 'red'],
  ['treasure-map', 'hemp'],
  ['moon', 'goldLight'],
  ['trireme', 'water'],
  ['mountains', 'jade'],
  ['siege-tower', 'wood'],
  ['defensive-wall', 'ash'],
  ['run', 'ice'],
  ['book-pile', 'blue'],
  ['laurels', 'green'],
  ['tied-scroll', 'goldLight'],
  ['papers', 'paper'],
  ['semi-closed-eye', 'ice'],
  ['slips', 'green'],
  ['white-book', 'red'],
  ['tripod', 'bronze'],
  ['stone-tablet', 'ash'],
  ['paint-brush', 'wood'],
  ['order', 'gold'],
  ['tiger-head', 'orange'],
  ['locked-chest', 'copper'],
  ['wheelbarrow', 'wood'],
  ['rally-the-troops', 'red'],
  ['gourd', 'red'],
  ['herbs-bundle', 'green'],
  ['bandage-roll', 'paper'],
  ['barracks-tent', 'hemp'],
  ['temple-gate', 'red'],
];

export function researchPicture(name: string): Emblem {
  const [, kind = '', number = '1'] = /^(.*?)_?(\d*)$/.exec(name)!;
  const place = Math.max(0, Number(number) - 1);
  const arm = ARMS[kind];
  if (arm) return { parts: [[arm[place % arm.length]!, METALS[place % METALS.length]!]] };
  const virtue = VIRTUES[kind];
  return { parts: [virtue ?? HOUSEHOLD[place % HOUSEHOLD.length]!] };
}

/** What stands behind a technology: each tier in the colour of a quality. */
export function drawRank(pen: Pen, rank: number): void {
  const color = theme.quality[Math.min(rank, theme.quality.length - 1)]!;
  const { ink } = theme.color;
  paint(pen, [
    inset([PLATE, PLATE], 2, 10, { fill: mix(color, ink, 0.62) }),
    disc(PLATE / 2, PLATE / 2, PLATE * 0.38, { fill: mix(color, ink, 0.42) }),
    ...frame([PLATE, PLATE], color, 0),
  ]);
}
