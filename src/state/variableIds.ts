/**
 * Ids of the game variables that the program itself uses. Variables that only stories use are listed in
 * `world/maps/events/variables.ts`.
 */
export const variableIds = {
  /** Progress in the main story and in the side stories, as the mission book shows it. */
  missionStages: 8,
  showsFollowers: 13,
  /** Last position of the player. */
  lastMap: 18,
  lastX: 19,
  lastY: 20,

  /** The area whose houses are shown, and the house in which the player is. */
  houseArea: 401,
  house: 702,

  /** The current errand: its map, its item, and its number in the chain of the day. */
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

  /** The current gift of the envoy. */
  giftIsThere: 518,
  giftTitle: 519,
  giftReason: 520,
  giftTime: 521,

  /** Signs of the main menu. A variable is true while its sign is locked, so that a new player has every sign. */
  menuLocks: {
    sevenDays: 530,
    missions: 531,
    rankings: 532,
    automatic: 533,
    formation: 534,
    activities: 535,
    gear: 536,
    heroes: 537,
    ingots: 538,
    manor: 544,
    qinglong: 545,
    penglai: 546,
    arena: 547,
    fastTravel: 548,
    tower: 549,
    errands: 550,
    packs: 557,
    posts: 2001,
  },

  /** Pictures of heroes that stories have changed. */
  battlerPictures: 541,
  facePictures: 542,
  /** Row of the text behind the tips button; 0 for none. */
  tips: 560,

  /** Number of wars per day, allowed and fought: in total, and against the current general. */
  mostWars: 1001,
  warsFought: 1002,
  mostWarsHere: 1003,
  warsFoughtHere: 1004,

  /** Number of completed steps in the main story. It also determines which goods some shops sell. */
  progress: 1969,
} as const;
