/** Pictures of the packs in the gift window: a hero, the place where he offers the pack, and a thing from it. */
import { theme } from '../../../src/engine/theme/theme';
import { drawScene, paintHero, paintThing, type Scene } from '../activities/scene';
import type { Pen } from '../canvas';
import { type Emblem, emblem } from '../emblems/emblem';
import { iconKinds } from '../icons/goods';
import { frame } from '../interface/frames';
import { paint } from '../interface/shapes';

export const PICTURE = [1244, 671] as const;
/** Place of the hero, at the left of the scroll. */
const HERO = { x: 300, top: 40, zoom: 1.62 };
const THING = { x: 566, y: 470, size: 230 };

interface Special {
  scene: Scene;
  hero: string;
  thing: Emblem;
}

/** Packs by the name of the picture. */
export const specials: Readonly<Record<string, Special>> = {
  pack_journey: {
    scene: {
      time: 'day',
      things: [
        ['farmhouse', 0.1, 1.3],
        ['willow', 0.5, 1.7],
      ],
    },
    hero: '明月',
    thing: emblem(['knapsack', 'wood']),
  },
  pack_drill: {
    scene: {
      time: 'dusk',
      things: [
        ['commandTent', 0.08, 1.4],
        ['flagShu', 0.42, 1.9],
        ['weaponRack', 0.52, 1.6],
      ],
    },
    hero: '张飞',
    thing: emblem(['drum', 'red']),
  },
  pack_sage: {
    scene: {
      time: 'snow',
      things: [
        ['hut', 0.1, 1.4],
        ['pine', 0.48, 1.8],
      ],
    },
    hero: '徐庶',
    thing: emblem(['scroll-unfurled', 'paper']),
  },
  pack_arms: {
    scene: {
      time: 'night',
      things: [
        ['smithy', 0.14, 1.5],
        ['lanternPost', 0.5, 1.5],
      ],
    },
    hero: '黄忠',
    thing: emblem(['winged-sword', 'goldLight']),
  },
  pack_food: {
    scene: {
      time: 'day',
      things: [
        ['granary', 0.12, 1.4],
        ['willow', 0.5, 1.7],
      ],
    },
    hero: '黄月英',
    thing: emblem(...iconKinds.grain('粮草', 1)),
  },
};

export function special(pen: Pen, name: string, scale: number): void {
  const { scene, hero, thing } = specials[name]!;
  const [width, height] = PICTURE;
  pen.drawImage(drawScene({ width, height }, scene, name.length, scale), 0, 0, width, height);
  paintHero(pen, hero, HERO.x, HERO.top, HERO.zoom);
  paintThing(pen, thing, THING.x, THING.y, THING.size);
  paint(pen, frame(PICTURE, theme.color.lacquer, 1));
}
