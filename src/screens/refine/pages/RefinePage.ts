/** One kind of work that can be done on a piece of equipment. */

export interface RefinePage {
  /** The server has been asked for something. */
  readonly isAsking?: boolean;
  /** Again and again, since the piece changes. */
  draw(): void;
}
