/** Things that only the yellow turbans have: yellow tents, long cloths with their words, fire baskets, altars. */
import { theme } from '../../../../src/engine/theme/theme';
import { write } from '../../canvas';
import * as color from '../paint/colors';
import { mix, veil } from '../paint/colors';
import { signboard } from '../paint/letters';
import { block, fill, oval, type Pen } from '../paint/paths';
import { Sketch } from '../paint/Sketch';
import { castShadow, footShadow } from '../paint/things';

const { ink, inkSoft, gold, goldLight, lacquer, lacquerLight, paper, paperDeep, seal, cinnabar, orange, wood } = color;

export const turbanYellow = mix(theme.quality[5]!, goldLight, 0.16);
const shadeYellow = mix(turbanYellow, lacquerLight, 0.42);
const canvas = mix(paper, paperDeep, 0.5);

/** The commanders' tent, two roofs high, with light behind its curtain. */
export function grandTent(pen: Pen, x: number, y: number): void {
  castShadow(pen, x, y, '-140,0* 170,0* 196,-30* 0,-40*');
  const hem = (reach: number, top: number, deep: number, waves: number) => {
    const edge: string[] = [];
    for (let wave = 0; wave <= waves * 2; wave++) {
      const across = reach - (2 * reach * wave) / (waves * 2);
      edge.push(`${across},${top + (wave & 1 ? deep : 0)}${wave & 1 ? '' : '*'}`);
    }
    return edge.join(' ');
  };
  new Sketch(x, y)
    .part('-152,0* -142,-104* 142,-104* 152,0* 0,6', canvas)
    .tone('60,8* 54,-104* 142,-104* 154,8*', mix(canvas, inkSoft, 0.3))
    .part('-54,3* -40,-104* 40,-104* 54,3*', mix(goldLight, orange, 0.4))
    .tone('-30,6* -20,-60 0,-84 20,-60 30,6*', mix(goldLight, paper, 0.5))
    .part('-56,4* -42,-104* -6,-104* -18,-48 -62,4*', seal)
    .tone('-30,-104* -4,-104* -18,-40 -50,8*', mix(seal, ink, 0.25))
    .part('56,4* 42,-104* 6,-104* 18,-48 62,4*', mix(seal, ink, 0.14))
    .part(`-76,-186* 76,-186* 108,-136 176,-100* ${hem(170, -98, 22, 8)} -176,-100* -108,-136`, turbanYellow)
    .tone('30,-190* 80,-190* 110,-136 190,-96* 180,-70* 70,-74', shadeYellow)
    .crease('-40,-186 -64,-140 -104,-98', veil(lacquer, 0.5), 2.4)
    .crease('0,-186* 0,-96*', veil(lacquer, 0.5), 2.4)
    .crease('40,-186 64,-140 104,-98', veil(lacquer, 0.5), 2.4)
    .crease('-180,-106* -90,-104 0,-103 90,-104 180,-106*', seal, 5)
    .part('-70,-180* -62,-216* 62,-216* 70,-180*', canvas)
    .tone('20,-180* 20,-216* 62,-216* 72,-180*', mix(canvas, inkSoft, 0.3))
    .part(`0,-306* 20,-262 94,-208* ${hem(90, -206, 16, 5)} -94,-208* -20,-262`, turbanYellow)
    .tone('2,-306* 22,-262 100,-208* 90,-180* 34,-186*', shadeYellow)
    .crease('-6,-292 -20,-250 -50,-206', veil(lacquer, 0.5), 2.2)
    .crease('6,-292 20,-250 50,-206', veil(lacquer, 0.5), 2.2)
    .crease('-98,-212* 0,-208 98,-212*', seal, 4)
    .part(oval(0, -308, 10, 11), gold)
    .draw(pen, { outer: 2.4, inner: 1.2 });
  signboard(pen, '黄天', x, y - 126, 32);
}

/** A cloth as tall as a house, with a line of words from top to bottom. */
export function streamer(pen: Pen, x: number, y: number, text: string): void {
  fill(pen, oval(x + 6, y, 24, 6), veil(ink, 0.28));
  const top = -350;
  const letters = [...text];
  const cloth = new Sketch(x, y)
    .part('-13,3 -10,-10 0,-12 10,-10 13,3', mix(color.paperLine, inkSoft, 0.45))
    .part(block(-2.6, top + 4, 5.2, -top - 8, 2), lacquerLight)
    .part(`0,${top - 14}* 6,${top} 0,${top + 8}* -6,${top}`, gold)
    .part(block(-34, top + 12, 68, 6, 3), lacquerLight)
    .part(
      `-29,${top + 17}* 29,${top + 17}* 27,${top + 120} 30,-60* 10,-72* 0,-52* -12,-70* -28,-58* -26,${top + 130}`,
      turbanYellow,
    )
    .tone(`15,${top + 10}* 34,${top + 10}* 34,-50* 19,-50* 12,${top + 130}`, mix(turbanYellow, lacquerLight, 0.2))
    .crease(`-24,${top + 22}* -23,-74*`, seal, 2.2)
    .crease(`24,${top + 22}* 24,-74*`, seal, 2.2);
  cloth.draw(pen, { outer: 2, inner: 1 });
  for (const [index, letter] of letters.entries()) write(pen, letter, x, y + top + 54 + index * 58, 46, lacquer);
}

/** Fire in an iron basket on three legs. */
export function fireBasket(pen: Pen, x: number, y: number): void {
  fill(pen, oval(x, y - 2, 46, 14), veil(orange, 0.28));
  footShadow(pen, x, y, 26, 7);
  const iron = mix(ink, inkSoft, 0.4);
  new Sketch(x, y)
    .rod('-24,0* -8,-66*', iron, 5)
    .rod('24,0* 8,-66*', iron, 5)
    .rod('0,4* 0,-64*', iron, 5)
    .rod('-17,-22* 17,-22*', iron, 4)
    .part('0,-156* 12,-128 25,-118* 27,-90 0,-76 -27,-90 -24,-122* -11,-116', cinnabar)
    .tone('0,-134* 9,-112 16,-104* 15,-84 0,-76 -15,-84 -14,-104* -8,-100', orange)
    .tone('0,-112* 7,-96 8,-84 0,-78 -8,-84 -6,-96', goldLight)
    .part('-32,-92* -22,-64 0,-58 22,-64 32,-92* 0,-84', iron)
    .crease('-28,-78 0,-70 28,-78', mix(iron, paper, 0.3), 1.6)
    .draw(pen, { outer: 1.9 });
}

/** An altar for calling the wind: a table under a cloth, candles, a sword and charms. */
export function windAltar(pen: Pen, x: number, y: number): void {
  castShadow(pen, x, y, '-80,0* 96,0* 114,-16* 0,-20*');
  const altar = new Sketch(x, y)
    .part('-92,-66* 92,-66* 98,-46* -98,-46*', mix(wood, gold, 0.3))
    .part('-98,-46* 98,-46* 92,0* -92,0*', turbanYellow)
    .tone('40,-46* 100,-46* 100,4* 36,4*', shadeYellow)
    .crease('-98,-10* 98,-10*', seal, 4)
    .part(oval(0, -24, 17), paper)
    .tone('0,-41* 20,-41* 20,-7* 0,-7* 8,-16 0,-24 -8,-32', lacquer);
  for (const side of [-1, 1]) {
    altar.at(side * 66, -56, 0, () =>
      altar
        .part(block(-4, -26, 8, 26), seal)
        .part('0,-46* 5,-34 0,-26 -5,-34', goldLight)
        .part(block(-9, -3, 18, 5, 2), gold),
    );
    altar.at(side * 36, -54, side * 8, () =>
      altar.part(block(-8, -22, 16, 24), goldLight).crease('-2,-18 3,-12 -3,-8 2,-2', seal, 2),
    );
  }
  altar.part('-16,-54* -13,-74* 13,-74* 16,-54*', gold);
  for (const stick of [-6, 0, 6]) altar.rod(`${stick},-74* ${stick * 1.3},-98*`, lacquerLight, 2);
  altar.draw(pen, { outer: 2 });
}
