/** What the ground of a tile means for jobs, and for effects that depend on the ground. */
import { SRPGApp } from '../SRPGApp';

/** Number of steps for ground that a job can't enter. */
export const NO_WAY = 255;
const ANYWHERE = 979;

/** Number of steps that a job needs to enter a ground. */
export const stepsOnto = (job: number, land: number): number =>
  SRPGApp.trData.occupation_landmove_info[job]?.[land] ?? NO_WAY;

/**
 * Tells whether an effect applies to this ground. The effect names a group of grounds, a single ground by its number
 * (starting at 1), or any ground.
 */
export const isGroundMeant = (code: number | undefined, land: number): boolean =>
  code === ANYWHERE || code === land + 1 || (!!code && code === SRPGApp.trData.lands[land]?.type);
