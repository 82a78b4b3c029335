/** All outlines by name, each on a grid of 512 x 512: those of game-icons.net (CC BY 3.0), and our own. */
import { handmade } from './handmade';
import drawn from './outlines.json';

export const outlines = { ...drawn, ...handmade };
export type OutlineName = keyof typeof outlines;
