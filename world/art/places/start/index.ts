/** The layers of the start screen; its small pictures lie in an atlas, so that their sizes are known at once. */
import { type Canvas, createCanvas } from '@napi-rs/canvas';
import type { AtlasFile } from '../../../../src/engine/loader/atlas';
import { pack } from '../../interface/pack';
import type { Recipe } from '../../Recipe';
import { toPng } from '../paint/encode';
import * as pieces from './pieces';

const layers: Readonly<Record<string, () => [Canvas, scale?: number]>> = {
  'image/NewUI_StartLayer.Dir/backGround2.png': () => [pieces.sky()],
  'image/NewUI_StartLayer.Dir/backGround.png': () => [pieces.land()],
  'image/NewUI_StartLayer.Dir/Bigtree.png': () => [pieces.bigTree()],
  'image/NewUI_Public_GQ_PList.Dir/cloud.png': () => [pieces.interludeCloud(), pieces.INTERLUDE.scale],
  'GlobalRes/res/LOGO.png': () => [pieces.mark()],
};

const ATLAS = 'res/atlas/image/NewUI_StartLayer.Dir';
const ATLAS_WIDTH = 1024;

function packed() {
  const pictures = [
    { name: 'LOGO.png', canvas: pieces.logo() },
    ...Array.from({ length: pieces.cloudCount }, (_, index) => ({
      name: `cloud${index + 1}.png`,
      canvas: pieces.driftingCloud(index + 1),
    })),
  ];
  return pack(
    pictures.map((picture) => ({ ...picture, width: picture.canvas.width, height: picture.canvas.height })),
    ATLAS_WIDTH,
  );
}

function atlasFile(): Uint8Array {
  const frames = [...packed().places].map(([{ name, width, height }, { x, y }]) => [name, [x, y, width, height]]);
  const file: AtlasFile = { frames: Object.fromEntries(frames) };
  return new TextEncoder().encode(JSON.stringify(file));
}

function atlasPicture(): Uint8Array {
  const { places, width, height } = packed();
  const canvas = createCanvas(width, height);
  const pen = canvas.getContext('2d');
  for (const [{ canvas: picture }, { x, y }] of places) pen.drawImage(picture, x, y);
  return toPng(canvas);
}

export const startRecipes: Recipe[] = [
  {
    kind: 'start screen',
    matches: new RegExp(`^(${Object.keys(layers).join('|').replaceAll('.', '\\.')})$`),
    addresses: () => Object.keys(layers),
    make: (address) => toPng(...layers[address]!()),
  },
  {
    kind: 'clouds and name of the start screen',
    matches: /^res\/atlas\/image\/NewUI_StartLayer\.Dir\.(atlas|png)$/,
    addresses: () => [`${ATLAS}.atlas`, `${ATLAS}.png`],
    make: (address) => (address.endsWith('.atlas') ? atlasFile() : atlasPicture()),
  },
];
