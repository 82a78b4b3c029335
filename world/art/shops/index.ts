/** Recipes for the shops: rooms and their keepers, the travelling merchant's stall, and parts of the pages. */
import { theme } from '../../../src/engine/theme/theme';
import { shops } from '../../tables/features/shops';
import { toPng } from '../encode';
import { type Picture, type Pictures, painted } from '../painted';
import { packPuppet } from '../people/skeletons/Puppet';
import type { Recipe } from '../Recipe';
import { keepers } from './keepers';
import { grounds, paintStage, parts, STAGE } from './parts';
import { paintRoom, paintStreet, paintWall, ROOM, STREET, WALL } from './rooms';
import { paintStall, STALL } from './stall';
import { boards, shelves } from './surroundings';

const sized = ({ width, height }: { width: number; height: number }, draw: Picture['draw']): Picture => ({
  size: [width, height],
  draw,
});

const scenes: Pictures = {
  ...Object.fromEntries(
    shops.flatMap((shop) => (shop ? [[`room${shop.id}`, sized(ROOM, (pen) => paintRoom(pen, shop.id))]] : [])),
  ),
  ...Object.fromEntries(
    theme.quality.map((_, quality) => [`stage${quality}`, { size: STAGE, draw: (pen) => paintStage(pen, quality) }]),
  ),
  wall: sized(WALL, paintWall),
  street: sized(STREET, paintStreet),
  stall: sized(STALL, paintStall),
  ...grounds,
  ...shelves,
};

const isKeeper = new RegExp(`^spine/keepers/(${Object.keys(keepers).join('|')})\\.(sk|png)$`);

export const recipes: Recipe[] = [
  painted('scenes of the shops', 'image/shops/*.jpg', scenes),
  painted('parts of the shops', 'image/shops/*.png', { ...parts, ...boards }),
  {
    kind: 'shopkeepers',
    matches: isKeeper,
    addresses: () => Object.keys(keepers).flatMap((name) => [`spine/keepers/${name}.sk`, `spine/keepers/${name}.png`]),
    make(address) {
      const [, name, ending] = isKeeper.exec(address)!;
      const [file, image] = packPuppet(keepers[name!]!);
      return ending === 'sk' ? new TextEncoder().encode(JSON.stringify(file)) : toPng(image);
    },
  },
];
