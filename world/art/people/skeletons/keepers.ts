/** Shopkeepers, seen down to the belt: they breathe while the player looks at their goods. 0, 0 is below their middle. */
import { basename } from 'node:path';
import { shops } from '../../../tables/features/shops';
import { paintPerson } from '../portraits/pictures';
import { PORTRAIT } from '../portraits/portrait';
import { looksOfFolk } from '../townsfolk';
import { sway } from './keys';
import type { Puppet } from './Puppet';

/** Drawn smaller than shown: they are large, and stand still. */
const SIZE = 0.7;
const SHOWN = 1.5;
const BREATH = 3600;

function keeper(name: string): Puppet {
  const looks = looksOfFolk(name);
  if (!looks) throw new Error(`Nobody among the townsfolk is called ${name}`);
  const drawn = SHOWN * SIZE;
  return {
    pictures: {
      bust(pen) {
        pen.scale(drawn, drawn);
        pen.translate(-PORTRAIT.width / 2, -PORTRAIT.height);
        paintPerson(pen, looks, 2 * drawn);
      },
    },
    parts: [{ name: 'bust', scaleX: 1 / SIZE, scaleY: 1 / SIZE }],
    animations: {
      stand: { ms: BREATH, tracks: { bust: { scaleY: sway(BREATH, 1, 1.01), rotation: sway(BREATH, -0.3, 0.3) } } },
    },
    reach: Math.ceil(PORTRAIT.height * drawn) + 4,
  };
}

const names = new Set(shops.flatMap((shop) => (shop ? [basename(shop.spine, '.sk')] : [])));

export const keepers = Object.fromEntries([...names].map((name) => [`keepers/${name}`, keeper(name)]));
