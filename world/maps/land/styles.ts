/** How towns look in the different parts of the realm. */
import type { TownStyle } from './Ward';

const flowers = ['flowersMixed', 'flowersWhite', 'flowersGold', 'tallGrass'] as const;

export const styles = {
  /** Between the rivers, where everything is green. */
  middle: {
    homes: ['residence', 'cottage', 'cottage', 'teahouse', 'farmhouse'],
    trees: ['willow', 'leafTree', 'bamboo', 'leafTreeTall'],
    flowers,
    lamp: 'lanternPost',
    flag: 'flagQun',
    tent: 'tentQun',
  },
  north: {
    homes: ['residence', 'residence', 'cottage', 'academy'],
    trees: ['pine', 'leafTreeTall', 'fir', 'mulberry'],
    flowers: ['flowersWhite', 'fallenLeaves', 'tallGrass'],
    lamp: 'stoneLantern',
    flag: 'flagWei',
    tent: 'tentWei',
  },
  east: {
    homes: ['residence', 'cottage', 'teahouse', 'clothShop'],
    trees: ['willow', 'blossom', 'willowOld', 'bamboo'],
    flowers: ['flowersRed', 'flowersMixed', 'flowersWhite', 'tallGrass'],
    lamp: 'lanternPost',
    flag: 'flagWu',
    tent: 'tentWu',
  },
  west: {
    homes: ['cottage', 'farmhouse', 'residence', 'teahouse'],
    trees: ['bamboo', 'pineOld', 'bambooThick', 'blossom'],
    flowers,
    lamp: 'lanternPost',
    flag: 'flagShu',
    tent: 'tentShu',
  },
  /** Beyond the passes: sand, and trees that have given up. */
  frontier: {
    homes: ['cottage', 'residence', 'hut', 'stable'],
    trees: ['bareTree', 'pine', 'autumnTree', 'rock'],
    flowers: ['tallGrass', 'fallenLeaves'],
    lamp: 'lanternPost',
    flag: 'flagQun',
    tent: 'tentQun',
  },
} satisfies Record<string, TownStyle>;
