/**
 * Builds a ship of war with a deck to walk on. Its bow points to
 * the west, and every second part of its side has a lantern.
 */
import type { Land } from './Land';

export function ship(land: Land, x: number, foot: number, parts: number): Land {
  land.put('shipBow', x, foot);
  for (let part = 0; part < parts; part++) land.put(part % 2 ? 'shipMiddle' : 'shipLantern', x + 3 + part, foot);
  return land.put('shipStern', x + 3 + parts, foot);
}
