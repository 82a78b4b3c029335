/** The part of a message window that its choice, number and item windows use. */
export interface MessageOwner {
  y: number;
  height: number;
  /** Distance of its panel from the left edge, and from the right one. */
  readonly panelLeft: number;
  terminateMessage(): void;
}
