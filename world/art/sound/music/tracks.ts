/** Numbered music of the tactics battles. */
import type { PieceName } from './index';

/** Pieces by the number of their file. Larger numbers begin at 0 again. */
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

/** Pieces that the scripts of wars and stories can play. */
export const tunes = ['battle', 'siege', 'skirmish', 'tense', 'sorrow', 'night'] as const;
export type Tune = (typeof tunes)[number];

export const trackOf = (tune: Tune): number => TRACKS.indexOf(tune);
