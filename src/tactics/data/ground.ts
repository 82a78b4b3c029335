/** What the ground of a tile means to a job, and to effects that name some ground. */
import { SRPGApp } from '../SRPGApp';

/** In place of steps: the job can't go there. */
export const NO_WAY = 255;
const ANYWHERE = 979;

/** Steps that it takes to enter a ground. */
export const stepsOnto = (job: number, land: number): number =>
  SRPGApp.trData.occupation_landmove_info[job]?.[land] ?? NO_WAY;

/** Effects name a group of grounds, one of them by its number from 1, or any. */
export const isGroundMeant = (code: number | undefined, land: number): boolean =>
  code === ANYWHERE || code === land + 1 || (!!code && code === SRPGApp.trData.lands[land]?.type);
