/** The activities of the activity window: when they run and what they give. */
export * from './calendar';
export * from './exchange';
export * from './gifts';
export * from './openingDays';
export * from './packs';
export * from './rankings';
export * from './ranks';
export * from './recharges';
export * from './shops';
export * from './spending';
export * from './visits';
export * from './wheels';
