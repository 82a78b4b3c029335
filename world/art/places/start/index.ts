/** Recipes of the start screen's layers. Its small pictures lie in an atlas, so that their sizes are known at once. */
import type { Canvas } from '@napi-rs/canvas';
import { type AtlasPicture, makeAtlas } from '../../atlas';
import { toPng } from '../../encode';
import type { Recipe } from '../../Recipe';
import * as pieces from './pieces';

const layers: Readonly<Record<string, () => Canvas>> = {
  'image/NewUI_StartLayer.Dir/backGround2.png': pieces.sky,
  'image/NewUI_StartLayer.Dir/backGround.png': pieces.land,
  'image/NewUI_StartLayer.Dir/Bigtree.png': pieces.bigTree,
  'GlobalRes/res/LOGO.png': pieces.mark,
};

const ATLAS = 'res/atlas/image/NewUI_StartLayer.Dir';

function atlasPieces(): AtlasPicture[] {
  const piece = (name: string, picture: Canvas): AtlasPicture => ({
    name,
    width: picture.width,
    height: picture.height,
    draw: (pen) => pen.drawImage(picture, 0, 0),
  });
  const clouds = Array.from({ length: pieces.cloudCount }, (_, index) =>
    piece(`cloud${index + 1}.png`, pieces.driftingCloud(index + 1)),
  );
  return [piece('LOGO.png', pieces.logo()), ...clouds];
}

export const startRecipes: Recipe[] = [
  {
    kind: 'start screen',
    matches: new RegExp(`^(${Object.keys(layers).join('|').replaceAll('.', '\\.')})$`),
    addresses: () => Object.keys(layers),
    make: (address) => toPng(layers[address]!()),
  },
  {
    kind: 'clouds and name of the start screen',
    matches: /^res\/atlas\/image\/NewUI_StartLayer\.Dir\.(atlas|png)$/,
    addresses: () => [`${ATLAS}.atlas`, `${ATLAS}.png`],
    make: (address) => makeAtlas(address, atlasPieces()),
  },
];
