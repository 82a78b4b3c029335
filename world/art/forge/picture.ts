import type { Pen } from '../canvas';

/** By name: `image/forge/<name>`. */
export type Pictures = Readonly<
  Record<string, { size: readonly [width: number, height: number]; draw(pen: Pen): void }>
>;
