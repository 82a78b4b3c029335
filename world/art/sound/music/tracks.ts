/** Music that goes by numbers: that of the tactics battles. */
import type { PieceName } from './index';

/** By the number of the file; those beyond start over. */
export const TRACKS = [
  'title',
  'town',
  'battle',
  'siege',
  'skirmish',
  'council',
  'tense',
  'victory',
  'defeat',
  'sorrow',
  'palace',
  'field',
  'journey',
  'river',
  'mountain',
  'night',
  'forest',
  'village',
  'inn',
  'market',
] as const satisfies readonly PieceName[];

/** What the scripts of wars and stories play. */
export const tunes = ['battle', 'siege', 'skirmish', 'tense', 'sorrow', 'night'] as const;
export type Tune = (typeof tunes)[number];

export const trackOf = (tune: Tune): number => TRACKS.indexOf(tune);
