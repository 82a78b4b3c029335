/** The tables of the drill, by area. */
export * from './camps';
export * from './flags';
export * from './ladder';
export * from './quickening';
export * from './research';
export * from './rivals';
export * from './soldiers';
export * from './tasks';
