/**
 * Numbers of the technology trees: one for each arm, one for machines, and the interior, which unlocks parts of the
 * drill.
 */
export const ARMS = [1, 2, 3] as const;
export const APPARATUS = 4;
export const INTERIOR = 5;
