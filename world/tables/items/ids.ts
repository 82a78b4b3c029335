/** Ids of items that tables and stories name: those that the client knows, and those of this world. */
import { itemIds as known } from '../../../src/state/ids';

export const itemIds = {
  ...known,
  woundSalve: 1,
  clearingPowder: 5,
  travelBundle: 41,
  pearl: 88,
  firecrackers: 126,
  lotusLantern: 131,
  mooncake: 133,
  sweepOrder: 170,
  iron: 61,
  darkIron: 62,
  strengthenStone: 63,
  /** Needed to turn a piece of equipment red. */
  meteorIron: 65,
  bronzeOrder: 71,
  silverOrder: 72,
  goldOrder: 73,
  meritScroll: 74,
  gradeScroll: 75,
  fruitBox: 50,
  quickResearch: 221,
  quickTraining: 224,
  quickHealing: 227,
  grailShard: 230,
  grailCore: 231,
  ballot: 232,
  /** From here on, items that help against one great opponent each. */
  pigBlood: 453,
  ironPot: 454,
  abuse: 455,
  plum: 100,
  fireOil: 17,
} as const;

/** Ids of items that only offers name. */
export const offeredIds = {
  bronzeChest: 45,
  silverChest: 46,
  goldChest: 47,
  heroBox: 48,
  weaponBox: 49,
  riceWine: 101,
  strongWine: 141,
} as const;
