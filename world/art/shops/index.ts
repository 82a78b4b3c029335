/** The shops: rooms and their keepers, the travelling merchant's stall, and what lies on their pages. */
import { theme } from '../../../src/engine/theme/theme';
import { shops } from '../../tables/features/shops';
import { drawing } from '../canvas';
import { toJpeg, toPng } from '../encode';
import { assemble } from '../people/skeletons/Puppet';
import type { Recipe } from '../Recipe';
import { keepers } from './keepers';
import { grounds, type Picture, paintStage, parts, STAGE } from './parts';
import { paintRoom, paintStreet, paintWall, ROOM, STREET, WALL } from './rooms';
import { paintStall, STALL } from './stall';

/** Pixels for one that is shown, of what is small. */
const SCALE = 1.5;

const sized = ({ width, height }: { width: number; height: number }, draw: Picture['draw']): Picture => ({
  size: [width, height],
  draw,
});

const scenes: Readonly<Record<string, Picture>> = {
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
};

const recipe = (
  kind: string,
  pictures: Readonly<Record<string, Picture>>,
  type: 'png' | 'jpg',
  scale: number,
): Recipe => {
  const matches = new RegExp(`^image/shops/(${Object.keys(pictures).join('|')})\\.${type}$`);
  return {
    kind,
    matches,
    addresses: () => Object.keys(pictures).map((name) => `image/shops/${name}.${type}`),
    make(address) {
      const { size, draw } = pictures[matches.exec(address)![1]!]!;
      return (type === 'png' ? toPng : toJpeg)(drawing(...size, draw, scale), scale);
    },
  };
};

const isKeeper = new RegExp(`^spine/keepers/(${Object.keys(keepers).join('|')})\\.(sk|png)$`);

export const recipes: Recipe[] = [
  recipe('scenes of the shops', scenes, 'jpg', 1),
  recipe('parts of the shops', parts, 'png', SCALE),
  {
    kind: 'shopkeepers',
    matches: isKeeper,
    addresses: () => Object.keys(keepers).flatMap((name) => [`spine/keepers/${name}.sk`, `spine/keepers/${name}.png`]),
    make(address) {
      const [, name, ending] = isKeeper.exec(address)!;
      const [file, image] = assemble(keepers[name!]!);
      return ending === 'sk' ? new TextEncoder().encode(JSON.stringify(file)) : toPng(image);
    },
  },
];
