/** Neighbours and distances on the map, also across the edges of a map that loops. */
import { modulo } from '../../engine/base/num';
import type { Game_Map } from './Game_Map';

/** Distance on one axis, below 0 in the other direction. On a map that loops it may lead across the edge. */
function difference(from: number, to: number, size: number, loops: boolean): number {
  const way = from - to;
  return loops && Math.abs(way) > size / 2 ? way - Math.sign(way) * size : way;
}

export const MapPlaces = {
  isLoopHorizontal(): boolean {
    return this.record.scrollType >= 2;
  },
  isLoopVertical(): boolean {
    return this.record.scrollType % 2 === 1;
  },
  isValid(x: number, y: number): boolean {
    return x >= 0 && x < this.width() && y >= 0 && y < this.height();
  },
  roundX(x: number): number {
    return this.isLoopHorizontal() ? modulo(x, this.width()) : x;
  },
  roundY(y: number): number {
    return this.isLoopVertical() ? modulo(y, this.height()) : y;
  },
  xWithDirection(x: number, d: number): number {
    return x + (d === 6 ? 1 : d === 4 ? -1 : 0);
  },
  yWithDirection(y: number, d: number): number {
    return y + (d === 2 ? 1 : d === 8 ? -1 : 0);
  },
  roundXWithDirection(x: number, d: number): number {
    return this.roundX(this.xWithDirection(x, d));
  },
  roundYWithDirection(y: number, d: number): number {
    return this.roundY(this.yWithDirection(y, d));
  },
  deltaX(x1: number, x2: number): number {
    return difference(x1, x2, this.width(), this.isLoopHorizontal());
  },
  deltaY(y1: number, y2: number): number {
    return difference(y1, y2, this.height(), this.isLoopVertical());
  },
  distance(x1: number, y1: number, x2: number, y2: number): number {
    return Math.abs(this.deltaX(x1, x2)) + Math.abs(this.deltaY(y1, y2));
  },
} satisfies ThisType<Game_Map>;
