/** All outlines by name, on a grid of 512 x 512: from game-icons.net (CC BY 3.0), and our own. */
import { handmade } from './handmade';
import drawn from './outlines.json';

export const outlines = { ...drawn, ...handmade };
export type OutlineName = keyof typeof outlines;
