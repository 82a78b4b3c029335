/** Types of the rows of all data tables, and of records that the server's replies have in common. */
export type * from './battle';
export type * from './drill';
export type * from './heroes';
export type * from './manor';
export type * from './maps';
export type * from './offers';
export type * from './pass';
export type * from './records';
export type * from './shared';
export type * from './shops';
export type * from './system';
export type * from './tactics';
