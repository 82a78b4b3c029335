/** What the server hands out beside the data tables. */
export * from './activities';
export * from './days';
export * from './missions';
export * from './newPlayer';
export * from './shopGoods';
