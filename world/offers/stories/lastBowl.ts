/** Heroes without a home to go to, on realms of wars. There is porridge for one of them, who then joins the player. */
import type { RewardObject } from '../../../src/state/rows';
import { goods } from '../../tables/build';
import { actors } from '../../tables/heroes/actors';
import { heroId } from '../../tables/heroes/roster';
import { itemIds } from '../../tables/items/ids';
import { placeIds } from '../../tables/places';

export const strays = ['王平', '严颜', '马谡'] as const;
export type Stray = (typeof strays)[number];

export const bowlFor = (name: Stray): string => `bowl${heroId(name)}`;

/** He comes with fruit that brings him nearly to the level of the others. */
const joins = (name: Stray): RewardObject => ({
  souls: goods([heroId(name), actors[heroId(name)]!.piece]),
  items: goods([itemIds.expFruit, 5]),
});

export const lastBowl = Object.fromEntries(
  strays.map((name) => [
    bowlFor(name),
    {
      name: '最后一碗粥',
      map: placeIds.turbanCamp,
      onWarsOnly: true,
      after: ['main2-2'],
      instead: strays.filter((other) => other !== name).map(bowlFor),
      reward: joins(name),
    },
  ]),
);
