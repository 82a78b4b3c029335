/** The rows of every data table, and the records that the server's replies share. */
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
