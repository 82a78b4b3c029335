/** Turns emblems into files. No table is imported here, so that a change of one repaints nothing. */
import { drawing } from '../canvas';
import { drawEmblem, type Emblem } from '../emblems/emblem';
import { toPng } from '../encode';

export const source = import.meta.url;

/** Side of an icon, in pixels shown. */
export const PLATE = 96;

export const plateOf = (emblem: Emblem, scale: number): Uint8Array =>
  toPng(
    drawing(PLATE, PLATE, (pen) => drawEmblem(pen, emblem, 0, 0, PLATE), scale),
    scale,
  );
