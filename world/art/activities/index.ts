/** The pictures of the activity window: a banner for each activity, and the columns that stand where no menu is. */
import type { Canvas } from '@napi-rs/canvas';
import { drawing, type Pen } from '../canvas';
import { toJpeg, toPng } from '../encode';
import { frame } from '../interface/frames';
import { paint, path } from '../interface/shapes';
import { lacquer, paperLine, veil } from '../places/paint/colors';
import type { Recipe } from '../Recipe';
import * as days from './days';
import { banners, columns } from './plans';
import { drawScene, paintHero, paintThing, type Scene } from './scene';

const BANNER = { width: 1244, height: 187 };
const COLUMN = { width: 344, height: 870 };
/** Pixels for one that is shown. */
const SCALE = 1.5;
/** Where the hero or the thing stands. */
const MIDDLE = 1050;

const seedOf = (name: string) => [...name].reduce((sum, sign) => (sum * 31 + sign.charCodeAt(0)) % 997, 1);

function drawBanner(pen: Pen, name: string, scene: Scene): void {
  const { width, height } = BANNER;
  pen.drawImage(drawScene(BANNER, scene, seedOf(name), SCALE), 0, 0, width, height);
  if (scene.hero) paintHero(pen, scene.hero, MIDDLE, 8, 0.74);
  if (scene.emblem) paintThing(pen, scene.emblem, MIDDLE, height / 2, 138);
  // Words stand at the left.
  const shade = pen.createLinearGradient(0, 0, width * 0.68, 0);
  shade.addColorStop(0, veil(lacquer, 0.88));
  shade.addColorStop(0.55, veil(lacquer, 0.6));
  shade.addColorStop(1, veil(lacquer, 0));
  pen.fillStyle = shade;
  pen.fillRect(0, 0, width, height);
  paint(pen, frame([width, height], lacquer, 1));
}

const recipe = (folder: string, size: typeof BANNER, scenes: Readonly<Record<string, Scene>>, kind: string): Recipe => {
  const matches = new RegExp(`^image/activities/${folder}/(${Object.keys(scenes).join('|')})\\.jpg$`);
  return {
    kind,
    matches,
    addresses: () => Object.keys(scenes).map((name) => `image/activities/${folder}/${name}.jpg`),
    make(address) {
      const name = matches.exec(address)![1]!;
      const picture =
        size === BANNER
          ? drawing(size.width, size.height, (pen) => drawBanner(pen, name, scenes[name]!), SCALE)
          : drawScene(size, scenes[name]!, seedOf(name), SCALE);
      return toJpeg(picture, SCALE);
    },
  };
};

const HILLS = {
  width: 360,
  height: 113,
  paths: [
    ['M0,113C60,104 90,40 128,36C160,34 176,84 214,70C250,56 262,22 290,24C322,28 330,100 360,113Z', 0.22],
    ['M40,113C90,108 120,76 156,74C190,74 214,104 250,96C280,88 300,70 316,74C336,80 346,108 360,113Z', 0.3],
  ],
} as const;

/** Pictures that are drawn by themselves. */
const single: Readonly<Record<string, (scale: number) => Canvas>> = {
  'image/NewUI_Activity_GQ_PList.Dir/Activity_banner2_gq.png': days.drawStreet,
  'image/activities/columns/garden.jpg': days.drawGarden,
  'image/activities/columns/oath.jpg': days.drawOath,
  'image/activities/welcome.jpg': days.drawWelcome,
  'image/activities/rays.png': days.drawRays,
  'image/activities/raysOnPaper.png': days.drawRaysOnPaper,
  'image/activities/today.png': days.drawToday,
  'image/activities/signed.png': days.drawSigned,
  'image/activities/ribbon.png': days.drawRibbon,
};

export const recipes: Recipe[] = [
  {
    kind: 'pictures of the daily pages',
    matches: new RegExp(`^(${Object.keys(single).join('|').replaceAll('.', '\\.')})$`),
    addresses: () => Object.keys(single),
    make: (address) => (address.endsWith('.jpg') ? toJpeg : toPng)(single[address]!(SCALE), SCALE),
  },
  {
    kind: 'hills in the rows of the activity window',
    matches: /^image\/activities\/hills\.png$/,
    addresses: () => ['image/activities/hills.png'],
    make() {
      const { width, height, paths } = HILLS;
      const draw = (pen: Pen) =>
        paint(
          pen,
          paths.map(([line, alpha]) => path(line, { fill: paperLine, alpha })),
        );
      return toPng(drawing(width, height, draw, SCALE), SCALE);
    },
  },
  recipe('banners', BANNER, banners, 'banners of activities'),
  recipe('columns', COLUMN, columns, 'columns of the activity window'),
];
