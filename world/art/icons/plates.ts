/** Emblems as pictures of goods. What they show is all in their data, so no table stands behind this file. */
import { drawing } from '../canvas';
import { drawEmblem, type Emblem } from '../emblems/emblem';
import { toPng } from '../encode';

export const source = import.meta.url;

/** Pixels of a side, as shown. */
export const PLATE = 96;

export const plateOf = (emblem: Emblem, scale: number): Uint8Array =>
  toPng(
    drawing(PLATE, PLATE, (pen) => drawEmblem(pen, emblem, 0, 0, PLATE), scale),
    scale,
  );
