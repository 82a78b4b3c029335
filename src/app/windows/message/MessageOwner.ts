/** What the choice, number and item windows need of the message window that opened them. */
export interface MessageOwner {
  y: number;
  height: number;
  /** Where its panel begins; the panel ends as far from the right edge. */
  readonly panelLeft: number;
  terminateMessage(): void;
}
