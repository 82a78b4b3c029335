/** Trees and flowers of the different parts of the country. */
import type { ThingName } from '../../art/places/tiles/things';

export interface TownStyle {
  trees: readonly ThingName[];
  flowers: readonly ThingName[];
}

const flowers = ['flowersMixed', 'flowersWhite', 'flowersGold', 'tallGrass'] as const;

export const styles = {
  /** Green land between the rivers. */
  middle: { trees: ['willow', 'leafTree', 'bambooEdge', 'leafTreeTall'], flowers },
  north: {
    trees: ['pine', 'leafTreeTall', 'fir', 'mulberry'],
    flowers: ['flowersWhite', 'fallenLeaves', 'tallGrass'],
  },
  east: {
    trees: ['willow', 'blossom', 'willowOld', 'bambooEdge'],
    flowers: ['flowersRed', 'flowersMixed', 'flowersWhite', 'tallGrass'],
  },
  west: { trees: ['bambooEdge', 'pineOld', 'blossom'], flowers },
  /** Sand beyond the passes, with few and bare trees. */
  frontier: { trees: ['autumnTree', 'rock', 'bareTree'], flowers: ['tallGrass', 'fallenLeaves'] },
} satisfies Record<string, TownStyle>;
