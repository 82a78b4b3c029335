/** Recipes for the icons of goods, skills, states and reaches. */
import { toPng } from '../encode';
import { folder } from '../places/folder';
import type { Recipe } from '../Recipe';
import { itemNames, itemPicture } from './items';
import { plateOf, source } from './plates';
import { drawIconSheet } from './sheet';
import { animationNames, SCALE, signs } from './signs';
import { skillPictures } from './skills';

/**
 * Recipe for the icons of goods. A new price in their tables doesn't repaint them: only a picture's own data counts.
 */
const goods = (kind: string, path: string, scale: number): Recipe => {
  const files = folder(`img/${path}`, 'png');
  const shown = (address: string) => itemPicture(files.name(address));
  return {
    kind,
    matches: files.matches,
    addresses: () => itemNames().map(files.address),
    source,
    state: (address) => JSON.stringify(shown(address)),
    make: (address) => plateOf(shown(address), scale),
  };
};

const iconSheet = 'GameResource/img/system/GameIconSet.png';

export const recipes: Recipe[] = [
  goods('goods', 'items', SCALE),
  goods('goods on their stage', 'largeItems', 3.6),
  ...signs,
  {
    kind: 'icons of the battle log',
    matches: new RegExp(`^${iconSheet}$`),
    addresses: () => [iconSheet],
    make: () => toPng(drawIconSheet(animationNames.map((name) => skillPictures[name]))),
  },
];
