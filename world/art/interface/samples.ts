/** Sample things for the kit page: one of each quality, and a hero's equipment. */
import { drawing } from '../canvas';
import { drawEmblem, type EmblemPart } from '../emblems/emblem';
import { toPng } from '../encode';

const samples: Readonly<Record<string, EmblemPart>> = {
  wheat: ['wheat', 'goldLight'],
  scroll: ['tied-scroll', 'paper'],
  potion: ['round-potion', 'ice'],
  necklace: ['emerald-necklace', 'purple'],
  peach: ['peach', 'rose'],
  drum: ['drum', 'red'],
  book: ['secret-book', 'rose'],
  sword: ['broadsword', 'steel'],
  helmet: ['light-helm', 'steel'],
  armour: ['lamellar', 'goldLight'],
  boots: ['leather-boot', 'hemp'],
  horse: ['horse-head', 'paper'],
  jade: ['yin-yang', 'jade'],
};

const SIZE = 152;
export const sampleNames = Object.keys(samples);

export const sample = (name: string): Uint8Array =>
  toPng(drawing(SIZE, SIZE, (pen) => drawEmblem(pen, { parts: [samples[name]!] }, 0, 0, SIZE)));
