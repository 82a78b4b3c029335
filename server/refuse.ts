/** How a request is turned down: nothing that it has changed so far remains, and the player reads why. */

/** Reply states other than 0 that routes give a meaning of their own stand in their replies' types. */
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

/** Refuses unless something holds. */
export function demand(holds: unknown, text: string): asserts holds {
  if (!holds) refuse(text);
}
