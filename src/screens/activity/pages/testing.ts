/** What the tests of the pages share. */

/** In place of a class of which there is one. */
export const singleton = (instance: object) => ({ getInstance: () => instance });
