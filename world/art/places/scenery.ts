/** Recipes of large pictures: whole maps, battle grounds, the title, and covers of the server groups. */
import { type Canvas, createCanvas } from '@napi-rs/canvas';
import { LARGEST_PICTURE } from '../../../src/engine/render/webgl';
import { toJpeg, toPng } from '../encode';
import type { Recipe } from '../Recipe';
import { drawMoment } from '../stories/moments/index';
import { drawBackdrop } from './backdrops/picture';
import { type SceneName, scenes } from './backdrops/scenes';
import { drawBattlefield } from './battlefields/picture';
import { fieldNames } from './battlefields/plans';
import { folder } from './folder';
import { drawLandscape } from './landscapes/picture';
import { type LandscapeName, landscapes } from './landscapes/plans';
import { drawOverland } from './overland/picture';
import * as start from './start/pieces';
import { TILE } from './terrain/grain';

/** Picks one of several things by a name: always the same one for the same name. */
function pick<T>(name: string, from: readonly T[]): T {
  const sum = [...name].reduce((total, char) => (total * 31 + char.codePointAt(0)!) % 9973, 7);
  return from[sum % from.length]!;
}

const sceneNames = Object.keys(scenes) as SceneName[];
const sceneOf = (name: string) => scenes[name as SceneName] ?? scenes[pick(name, sceneNames)];

/** Fits a picture to the width of the stage, and keeps its lower part. */
function onStage(picture: Canvas, width = 1920, height = 1080): Canvas {
  const canvas = createCanvas(width, height);
  const pen = canvas.getContext('2d');
  pen.imageSmoothingQuality = 'high';
  const scale = width / picture.width;
  pen.drawImage(picture, 0, height - picture.height * scale, width, picture.height * scale);
  return canvas;
}

/* ---- maps drawn as one picture ---- */

/** Scale at which maps show their picture. */
const MAP_SCALE = 2;
const OVERLAND = '!Realm';

/** Picture of a map by its name. A "!" before the name means that the picture moves exactly with the map. */
function mapPicture(name: string): Canvas {
  if (name === OVERLAND) return drawOverland();
  const plain = name.replace('!', '') as LandscapeName;
  return drawLandscape(landscapes[plain] ?? pick(name, Object.values(landscapes)));
}

/** The map of the country would be too large, so its tiles have fewer pixels. */
function mapFile(name: string): Uint8Array {
  const picture = mapPicture(name);
  const [columns, rows] = [picture.width / TILE, picture.height / TILE];
  const tile = Math.min(TILE, Math.floor(LARGEST_PICTURE / columns));
  const fitting = tile === TILE ? picture : onStage(picture, columns * tile, rows * tile);
  return toPng(fitting, (MAP_SCALE * tile) / TILE);
}

const parallaxes = folder('img/parallaxes', 'png');
const wideParallaxes = folder('img/parallaxes', 'jpg');
const backdrops = folder('img/battlebacks[12]', 'png');
const fields = folder('img/HM', 'jpg');
const titles = folder('img/titles1', 'png');

function titlePicture(): Canvas {
  const canvas = createCanvas(1920, 1080);
  const pen = canvas.getContext('2d');
  const [left, top] = [(start.STAGE.width - 1920) / 2, (start.STAGE.height - 1080) / 2];
  pen.drawImage(start.sky(), -left, -top);
  pen.drawImage(start.land(), -left, -top);
  return canvas;
}

/** Size of a cover, which stands above the story of a group of servers. It shows a part of another picture. */
const COVER = { width: 620, height: 300 };
const covers: Readonly<Record<string, () => Canvas>> = {
  'GlobalRes/res/cover_map.png': titlePicture,
  'GlobalRes/res/cover_tactics.png': () => drawMoment('firewood'),
};

function cover(picture: Canvas): Canvas {
  const canvas = createCanvas(COVER.width, COVER.height);
  const pen = canvas.getContext('2d');
  pen.imageSmoothingQuality = 'high';
  const scale = COVER.width / picture.width;
  pen.drawImage(picture, 0, (COVER.height - picture.height * scale) / 2, COVER.width, picture.height * scale);
  return canvas;
}

const numberIn = (address: string) => Number(/(\d+)\.\w+$/.exec(address)?.[1] ?? 1);

export const sceneryRecipes: Recipe[] = [
  {
    kind: 'maps in one picture',
    matches: parallaxes.matches,
    addresses: () => [OVERLAND, ...Object.keys(landscapes).map((name) => `!${name}`)].map(parallaxes.address),
    make: (address) => mapFile(parallaxes.name(address)),
  },
  {
    kind: 'grounds of staged fights',
    matches: wideParallaxes.matches,
    addresses: () => [wideParallaxes.address('BattleScenebg')],
    make: (address) => toJpeg(onStage(drawBackdrop(sceneOf(wideParallaxes.name(address)), 8), 2400, 1350)),
  },
  {
    kind: 'battle grounds',
    matches: backdrops.matches,
    addresses: () => sceneNames.map((name) => `GameResource/img/battlebacks1/${name}.png`),
    make: (address) => toPng(drawBackdrop(sceneOf(backdrops.name(address)))),
  },
  {
    kind: 'tactics battlefields',
    matches: fields.matches,
    addresses: () => fieldNames.map((_, index) => fields.address(`!lbzS${index + 1}`)),
    make: (address) => toJpeg(drawBattlefield(numberIn(address)), 3, 80),
  },
  {
    kind: 'title pictures',
    matches: titles.matches,
    addresses: () => [titles.address('Title')],
    make: () => toPng(titlePicture()),
  },
  {
    kind: 'covers of the server groups',
    matches: /^GlobalRes\/res\/cover_(map|tactics)\.png$/,
    addresses: () => Object.keys(covers),
    make: (address) => toPng(cover(covers[address]!())),
  },
];
