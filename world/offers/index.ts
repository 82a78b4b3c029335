/** What the server hands out beside the data tables. */
export * from './activities';
export * from './bosses';
export * from './chivalry';
export * from './days';
export * from './errands';
export * from './farms';
export * from './festivals';
export * from './houses';
export * from './missions';
export * from './newPlayer';
export * from './purchases';
export * from './realms';
export * from './referral';
export * from './rivals';
export * from './shopGoods';
export * from './startStory';
export * from './tasks';
