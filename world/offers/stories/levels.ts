/**
 * Level of the enemies in the story. Players come to a fight with different levels, because there are days between two
 * chapters. So the enemies grow with the leader and stay `BEHIND` levels below him, but never fall below their least
 * level.
 */
export const BEHIND = 3;
/** Most levels that enemies may be above their least one. So a player who has lost can train until he wins. */
export const MOST_ABOVE_LEAST = 6;

export const storyLevel = (least: number, leader: number): number =>
  Math.max(least, Math.min(leader - BEHIND, least + MOST_ABOVE_LEAST));
