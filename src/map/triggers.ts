/** How the story of an event starts. The pages of events store these numbers as `trigger`. */
export const Trigger = {
  /** The player taps the event, or presses the key in front of it. */
  ACTION: 0,
  /** The player steps on it or runs into it. */
  PLAYER_TOUCH: 1,
  /** The event itself may also run into the player. */
  EVENT_TOUCH: 2,
  BY_ITSELF: 3,
  BESIDE_THE_GAME: 4,
} as const;

/** `TOUCHES` need only a touch. `MEETINGS` are all ways in which the player meets an event. */
export const TOUCHES: readonly number[] = [Trigger.PLAYER_TOUCH, Trigger.EVENT_TOUCH];
export const MEETINGS: readonly number[] = [Trigger.ACTION, ...TOUCHES];

/** The same for common events, which have numbers of their own. */
export const CommonTrigger = { BY_ITSELF: 1, BESIDE_THE_GAME: 2 } as const;
