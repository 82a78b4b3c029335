/** Refuses a request. All changes that it has made are undone, and the player reads the reason. */

/**
 * Thrown to refuse. The client treats some states other than 1 in a special way; the types of the replies name them.
 */
export class Refusal extends Error {
  constructor(
    text: string,
    readonly state = 1,
  ) {
    super(text);
  }
}

export function refuse(text: string, state?: number): never {
  throw new Refusal(text, state);
}

/** Refuses when the first value is false, 0 or empty. */
export function demand(holds: unknown, text: string): asserts holds {
  if (!holds) refuse(text);
}
