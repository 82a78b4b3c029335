/**
 * How strong the enemies of the story are. Its days lie apart, and one player comes to them stronger than another: from
 * their least level on they grow with his leader, a little behind him.
 */
export const BEHIND = 3;
/** Above the least level nobody follows him farther: training helps whoever has lost. */
export const FOLLOWS = 6;

export const storyLevel = (least: number, leader: number): number =>
  Math.max(least, Math.min(leader - BEHIND, least + FOLLOWS));
