/**
 * Game variables that the program itself writes or reads. Stories use them by the same numbers; the variables that only
 * stories need stand in `world/maps/events/variables.ts`.
 */
export const variableIds = {
  /** The player's progress in the main story and in the side stories, as the book shows it. */
  missionStages: 8,
  showsFollowers: 13,
  /** The player's last place. */
  lastMap: 18,
  lastX: 19,
  lastY: 20,

  /** The area whose houses are shown, and the house that the player is in. */
  houseArea: 401,
  house: 702,

  /** The errand at hand: its map, its goods, and its place in the chain of the day. */
  errandMap: 501,
  errandKind: 502,
  errandItem: 503,
  errandCount: 504,
  errandNumber: 505,
  errandsDone: 506,
  mostErrands: 507,
  errandPlace: 510,
  errandMapName: 511,
  errandGoods: 512,

  /** The gift at hand of the envoy. */
  giftIsThere: 518,
  giftTitle: 519,
  giftReason: 520,
  giftTime: 521,

  /** Pictures that stories have given to heroes. */
  battlerPictures: 541,
  facePictures: 542,
  /** The advice behind the tips button; 0 for none. */
  tips: 560,

  /** Wars of the day: allowed and fought, on all maps and against the general at hand. */
  mostWars: 1001,
  warsFought: 1002,
  mostWarsHere: 1003,
  warsFoughtHere: 1004,

  /** Steps done in the main story. Shops also open some of their goods by it. */
  progress: 1969,
} as const;
