/** The meaning of a tile's ground for jobs, and for effects that name a ground. */
import { SRPGApp } from '../SRPGApp';

/** Number of steps that means: the job can't enter this ground. */
export const NO_WAY = 255;
const ANYWHERE = 979;

/** Steps that a job needs to enter a ground. */
export const stepsOnto = (job: number, land: number): number =>
  SRPGApp.trData.occupation_landmove_info[job]?.[land] ?? NO_WAY;

/**
 * Tells whether an effect means this ground. It names a group of grounds, a single one by its number from 1, or any
 * ground.
 */
export const isGroundMeant = (code: number | undefined, land: number): boolean =>
  code === ANYWHERE || code === land + 1 || (!!code && code === SRPGApp.trData.lands[land]?.type);
