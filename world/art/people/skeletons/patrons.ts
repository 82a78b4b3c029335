/** People who offer something for a payment, seen down to the belt. 0, 0 is the middle of their lower edge. */
import { completeLooks } from '../looks/complete';
import type { Looks } from '../looks/Looks';
import { looksOfHero } from '../officers';
import { paintPerson } from '../portraits/pictures';
import { PORTRAIT } from '../portraits/portrait';
import { sway } from './keys';
import type { Puppet } from './Puppet';

/** Scale of the drawings. They are smaller than shown: the figures are large and hardly move, so it is not seen. */
const SIZE = 0.7;
export const BREATH = 3600;

export function bust(looks: Looks, shown: number): Puppet {
  const drawn = shown * SIZE;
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

const hostess = completeLooks('hostess', {
  woman: true,
  camp: '吴',
  face: 'soft',
  mouth: 'smile',
  hair: 'black',
  headgear: 'cloudBun',
  clothes: 'gown',
  over: 'shawl',
  main: 'red',
  trim: 'gold',
  weapon: 'silkFan',
  mark: 'petal',
});

/** The hostess of the recharge shop, and the two who offer rewards for recharging. */
export const patrons: Readonly<Record<string, Puppet>> = {
  jieshou: bust(hostess, 2.12),
  'pay/first': bust(looksOfHero('孙尚香'), 2.3),
  'pay/more': bust(looksOfHero('孙权'), 2.3),
};
