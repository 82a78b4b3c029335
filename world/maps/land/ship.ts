/** A ship of war on whose deck one can walk, its bow to the west, with a lantern on every second part of its side. */
import type { Land } from './Land';

export function ship(land: Land, x: number, foot: number, parts: number): Land {
  land.put('shipBow', x, foot);
  for (let part = 0; part < parts; part++) land.put(part % 2 ? 'shipMiddle' : 'shipLantern', x + 3 + part, foot);
  return land.put('shipStern', x + 3 + parts, foot);
}
