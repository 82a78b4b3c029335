/** Directions on maps and of figures in battle, as on a number pad. */
export const Facing = { DOWN: 2, LEFT: 4, RIGHT: 6, UP: 8 } as const;
export const DIRECTIONS: readonly number[] = Object.values(Facing);
