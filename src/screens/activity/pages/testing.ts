/** Helpers for the tests of the pages. */

/** Stands in for a class with a single instance. */
export const singleton = (instance: object) => ({ getInstance: () => instance });
