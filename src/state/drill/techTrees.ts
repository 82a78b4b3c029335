/**
 * The trees of technologies by number: one for each arm, the machines, and the interior, which opens parts of the drill.
 */
export const ARMS = [1, 2, 3] as const;
export const APPARATUS = 4;
export const INTERIOR = 5;
