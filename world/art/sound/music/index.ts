/** All pieces of music by name. */
import type { Piece } from '../score/Piece';
import { defeat, sorrow, title, victory } from './moods';
import { inn, market, palace, town, village } from './places';
import { field, forest, journey, mountain, night, river } from './roads';
import { battle, council, siege, skirmish, tense } from './wars';

export const pieces = {
  title,
  town,
  village,
  inn,
  market,
  palace,
  field,
  forest,
  river,
  mountain,
  night,
  journey,
  skirmish,
  battle,
  siege,
  council,
  tense,
  sorrow,
  victory,
  defeat,
} satisfies Record<string, Piece>;

export type PieceName = keyof typeof pieces;
