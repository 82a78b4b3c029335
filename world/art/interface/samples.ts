/** Things for the kit page: one of each quality, and what a hero wears. */
import { mix } from '../../../src/engine/theme/mix';
import { theme } from '../../../src/engine/theme/theme';
import type { IconName } from '../icons';
import { thing } from './items';
import type { Shape } from './shapes';

const { mist, paper, paperLine, goldLight, jadeLight } = theme.color;

const steel = mix(mist, paper, 0.3);
const ofQuality = (quality: number) => mix(theme.quality[quality]!, paper, 0.72);

/** Icon and colour by the picture's name. */
const samples: Readonly<Record<string, readonly [IconName, string]>> = {
  wheat: ['wheat', ofQuality(0)],
  scroll: ['tied-scroll', ofQuality(1)],
  potion: ['round-potion', ofQuality(2)],
  necklace: ['emerald-necklace', ofQuality(3)],
  peach: ['peach', ofQuality(4)],
  drum: ['drum', ofQuality(5)],
  book: ['secret-book', ofQuality(6)],
  sword: ['broadsword', steel],
  helmet: ['light-helm', steel],
  armour: ['lamellar', goldLight],
  boots: ['leather-boot', paperLine],
  horse: ['horse-head', paper],
  jade: ['yin-yang', jadeLight],
};

export const SAMPLE_SIZE = 152;
export const sampleNames = Object.keys(samples);

export function sample(name: string): Shape[] {
  const [icon, color] = samples[name]!;
  return thing(icon, SAMPLE_SIZE, color);
}
