/** Neighbours and distances on the map, which on a looping map may cross its edges. */
import { modulo } from '../../engine/base/num';
import { Facing } from '../../state/directions';
import type { Game_Map } from './Game_Map';

/** Signed distance on one axis. On a looping map this is the shorter way, which may cross the edge. */
function difference(from: number, to: number, size: number, loops: boolean): number {
  const distance = from - to;
  return loops && Math.abs(distance) > size / 2 ? distance - Math.sign(distance) * size : distance;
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
  xWithDirection(x: number, direction: number): number {
    return x + (direction === Facing.RIGHT ? 1 : direction === Facing.LEFT ? -1 : 0);
  },
  yWithDirection(y: number, direction: number): number {
    return y + (direction === Facing.DOWN ? 1 : direction === Facing.UP ? -1 : 0);
  },
  roundXWithDirection(x: number, direction: number): number {
    return this.roundX(this.xWithDirection(x, direction));
  },
  roundYWithDirection(y: number, direction: number): number {
    return this.roundY(this.yWithDirection(y, direction));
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
