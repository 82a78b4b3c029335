/** What the choice, number and item windows need of the message window that opened them. */
export interface MessageOwner {
  y: number;
  height: number;
  terminateMessage(): void;
}
