/** Pictures of a hero's page: his banner, the grounds of his skills, the scroll of his life, and medals. */
import { drawing } from '../canvas';
import { toJpeg } from '../encode';
import { painted } from '../painted';
import type { Recipe } from '../Recipe';
import { banners, podium } from './banners';
import { medals } from './medals';
import { grounds } from './skills';
import { scrolls } from './story';

/** Pixels drawn for each pixel shown. */
const SCALE = 2;
const scenes = { ...banners, ...grounds, ...scrolls, ...podium };
const addressOf = (pictures: object, form: string) =>
  new RegExp(`^image/heroes/(${Object.keys(pictures).join('|')})\\.${form}$`);
const sceneAddress = addressOf(scenes, 'jpg');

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
  painted('medals and seals of heroes', 'image/heroes/*.png', medals, SCALE),
];
