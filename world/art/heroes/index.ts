/** What the page of a hero is made of: his banner, the grounds of his skills, the scroll of his life, and medals. */
import { drawing } from '../canvas';
import { toJpeg, toPng } from '../encode';
import type { Recipe } from '../Recipe';
import { banners } from './banners';
import { medals } from './medals';
import { grounds } from './skills';
import { scrolls } from './story';

/** Pixels for one that is shown. */
const SCALE = 1.5;
const scenes = { ...banners, ...grounds, ...scrolls };
const sceneAddress = /^image\/heroes\/(banner\d|active|passive|story|alone)\.jpg$/;
const medalAddress = /^image\/heroes\/(medal|medalNext|board|sworn)\.png$/;

export const recipes: Recipe[] = [
  {
    kind: 'grounds of a hero’s page',
    matches: sceneAddress,
    addresses: () => Object.keys(scenes).map((name) => `image/heroes/${name}.jpg`),
    make(address) {
      const { size, draw } = scenes[sceneAddress.exec(address)![1]!]!;
      return toJpeg(drawing(...size, draw, SCALE));
    },
  },
  {
    kind: 'medals and seals of heroes',
    matches: medalAddress,
    addresses: () => Object.keys(medals).map((name) => `image/heroes/${name}.png`),
    make(address) {
      const { size, draw } = medals[medalAddress.exec(address)![1]!]!;
      return toPng(drawing(...size, draw, SCALE), SCALE);
    },
  },
];
