import type { Pen } from '../canvas';

/** By name: `image/drill/<name>.png`. */
export type Pictures = Readonly<
  Record<string, { size: readonly [width: number, height: number]; draw(pen: Pen): void }>
>;
