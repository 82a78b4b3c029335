/** A page of the workshop, for one kind of work on a piece of equipment. */

export interface RefinePage {
  /** True while the page waits for a reply. */
  readonly isAsking?: boolean;
  /** Shows the piece as it is now. Called again after each change. */
  draw(): void;
}
