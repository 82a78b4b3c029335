/** What the windows for choices, numbers and items use of a message window. */
export interface MessageOwner {
  y: number;
  height: number;
  /** Distance of the message's panel from the left and right edge. */
  readonly panelLeft: number;
  terminateMessage(): void;
}
