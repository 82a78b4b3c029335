/** Figures that move by themselves: the village of the start screen, people in shops, borders of rare things. */
import { toPng } from '../../encode';
import type { Recipe } from '../../Recipe';
import * as animals from './animals';
import * as birds from './birds';
import { borders } from './borders';
import { type Puppet, packPuppet, standing } from './Puppet';
import { patrons } from './patrons';
import * as villagers from './villagers';

/** Figures by name. Some are moved down to the ground, since the start screen places them above it. */
export const puppets: Readonly<Record<string, Puppet>> = {
  dagongji: standing(birds.rooster, 0, 44, 0.8),
  gezi: standing(birds.pigeon, 0, 6, 0.8),
  gou: standing(animals.dog, 0, 66, 0.8),
  mao: standing(animals.cat, 2, 70, 0.62),
  songshu: standing(animals.squirrel, 0, 0, 0.9),
  yang: animals.sheep,
  guanyu: villagers.swordsman,
  zhangfei: villagers.butcher,
  laotou: villagers.fisher,
  xiaqi: villagers.players,
  xiyifudama: villagers.washer,
  shuiche: villagers.waterWheel,
  ...patrons,
  ...Object.fromEntries(Object.entries(borders).map(([name, puppet]) => [`BorderSpine/${name}`, puppet])),
};

const names = Object.keys(puppets);
const matches = new RegExp(`^spine/(${names.join('|')})\\.(sk|png)$`);

export const skeletonRecipes: Recipe[] = [
  {
    kind: 'moving figures',
    source: import.meta.url,
    matches,
    addresses: () => names.flatMap((name) => [`spine/${name}.sk`, `spine/${name}.png`]),
    make(address) {
      const [, name, ending] = matches.exec(address)!;
      const [file, image] = packPuppet(puppets[name!]!);
      return ending === 'sk' ? new TextEncoder().encode(JSON.stringify(file)) : toPng(image);
    },
  },
];
