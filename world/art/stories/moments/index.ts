/** Paints the great moments of the story, one picture for each of their sheets. */
import type { Canvas } from '@napi-rs/canvas';
import { drawing } from '../../canvas';
import { toPng } from '../../encode';
import { folder } from '../../places/folder';
import { gold, ink, lacquer, mix } from '../../places/paint/colors';
import { block, fill } from '../../places/paint/paths';
import type { Recipe } from '../../Recipe';
import { bowang } from './bowang';
import { H, type Layer, W } from './brushes';
import { duel } from './duel';
import { ending } from './ending';
import { granary } from './granary';
import { mist } from './mist';
import { oath } from './oath';
import { palace } from './palace';
import { type MomentName, moments, SILK, sheetName, sheetsOf } from './plan';
import { redCliffs } from './redCliffs';
import { scarves } from './scarves';
import { firewood, sixteen } from './wars';
import { years } from './years';

const layers: Readonly<Record<MomentName, readonly Layer[]>> = {
  firewood,
  sixteen,
  scarves,
  oath,
  palace,
  duel,
  granary,
  years,
  bowang,
  redCliffs,
  mist,
  ending,
};

/** Draws one sheet of a moment. Layers without a sheet of their own are painted on the sheet behind them. */
export function drawSheet(moment: MomentName, sheet: string): Canvas {
  const all = layers[moment];
  const isSheet = ({ name }: Layer) => name in moments[moment];
  const first = all.findIndex(({ name }) => name === sheet);
  const next = all.findIndex((layer, index) => index > first && isSheet(layer));
  return drawing(W, H, (pen) => {
    for (const { draw, blend } of all.slice(first, next < 0 ? all.length : next)) {
      const own = drawing(W, H, draw);
      pen.globalCompositeOperation = blend ?? 'source-over';
      pen.drawImage(own, 0, 0);
    }
  });
}

/** Draws all sheets of a moment on top of each other, without any motion. */
export const drawMoment = (moment: MomentName): Canvas =>
  drawing(W, H, (pen) => {
    for (const [sheet, { glows }] of sheetsOf(moment)) {
      pen.globalCompositeOperation = glows ? 'lighter' : 'source-over';
      pen.drawImage(drawSheet(moment, sheet), 0, 0);
    }
  });

/**
 * A strip that the game stretches to the width of the stage, with a gold line below the picture. It has the colour of
 * the stroke on which the words stand.
 */
const drawSilk = (): Canvas =>
  drawing(4, H, (pen) => {
    fill(pen, block(0, 0, 4, H), mix(ink, lacquer, 0.25));
    fill(pen, block(0, 10, 4, 4), gold);
  });

const pictures = folder('img/pictures', 'png');
const sheets = (Object.keys(moments) as MomentName[]).flatMap((moment) =>
  sheetsOf(moment).map(([sheet]) => [sheetName(moment, sheet), moment, sheet] as const),
);

export const momentRecipe: Recipe = {
  kind: 'great moments of the story',
  matches: new RegExp(`^GameResource/img/pictures/(?:${[SILK, ...sheets.map(([name]) => name)].join('|')})\\.png$`),
  addresses: () => [SILK, ...sheets.map(([name]) => name)].map(pictures.address),
  make: (address) => {
    if (pictures.name(address) === SILK) return toPng(drawSilk());
    const [, moment, sheet] = sheets.find(([name]) => name === pictures.name(address))!;
    return toPng(drawSheet(moment, sheet));
  },
  source: import.meta.url,
};
