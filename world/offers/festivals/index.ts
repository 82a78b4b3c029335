/** The activities of the activity window: when they run and what they give. */
export * from './calendar';
export * from './spending';
