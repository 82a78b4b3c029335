/** Effects of the elements: fire, water, wind, thunder, stone, and their mixtures. */
import { chanceAt } from '../paint/chance';
import * as color from '../paint/colors';
import { ember, mix, veil } from '../paint/colors';
import { band, brush, fill, line, oval, type Pen, type Point, placed, stroke } from '../paint/paths';
import { Sketch } from '../paint/Sketch';
import { rock } from '../things/plants';
import { between, burst, drop, eased, flame, onCircle, puff, ring, spark, swarm, swell, winding } from './marks';
import type { EffectPainter } from './strikes';

const {
  ink,
  paper,
  paperDeep,
  gold,
  goldLight,
  seal,
  cinnabar,
  mist,
  night,
  jade,
  inkSoft,
  white,
  camps,
  water,
  waterLight,
  waterDark,
} = color;

const embers = [seal, ember, gold, goldLight] as const;
const violet = mix(camps.群, night, 0.3);
const dust = mix(paperDeep, paper, 0.3);
const smokeTone = mix(mist, inkSoft, 0.35);

const fire: EffectPainter = (pen, time) => {
  swarm(time, 13, 2, (age, ask, index) =>
    flame(
      pen,
      -54 + 108 * ask(1),
      62 - 50 * age,
      78 * swell(age, 0.35) * (0.6 + 0.5 * ask(2)),
      Math.sin(age * 6 + index),
      embers,
    ),
  );
  swarm(time, 12, 6, (age, ask) => spark(pen, -60 + 120 * ask(1), 50 - 130 * age, 8 * (1 - age), goldLight));
};

const blaze: EffectPainter = (pen, time) => {
  const grown = eased(between(time, 0, 0.3)) * (1 - between(time, 0.75, 1));
  for (const row of [0, 1, 2])
    for (let tongue = 0; tongue < 7 - row; tongue++) {
      const flicker = 0.78 + 0.3 * Math.sin(time * 34 + tongue * 2.3 + row);
      const x = -54 + row * 6 + (tongue * 108) / (6 - row * 0.5);
      flame(pen, x, 50 + row * 12, (104 - row * 22) * grown * flicker, Math.sin(time * 20 + tongue), embers);
    }
  swarm(time, 22, 9, (age, ask) => spark(pen, -84 + 168 * ask(1), 30 - 120 * age, 9 * (1 - age), goldLight));
  for (const x of [-40, 34]) puff(pen, x, -58 - 20 * time, 20 * swell(time, 0.6), smokeTone);
};

/** A splash in three shades of a liquid. */
const splash =
  (light: string, middle: string, dark: string): EffectPainter =>
  (pen, time) => {
    const open = eased(between(time, 0, 0.5));
    ring(pen, 0, 44, 74 * open, 7 * (1 - time), light, 0.34);
    ring(pen, 0, 44, 46 * open, 5 * (1 - time), paper, 0.34);
    const height = 92 * swell(time, 0.35);
    if (height > 4)
      for (const [width, tone] of [
        [1, dark],
        [0.74, middle],
        [0.4, light],
      ] as const) {
        const crown: Point[] = [[-34 * width, 46]];
        for (let jet = 0; jet < 5; jet++) {
          const x = (-44 + jet * 22) * width;
          crown.push([x, 46 - height * (0.7 + 0.3 * (jet & 1)) * width, 1], [x + 11 * width, 46 - height * 0.3]);
        }
        fill(pen, [...crown, [34 * width, 46]], tone);
        if (width === 1) stroke(pen, [...crown, [34, 46]], ink, 2.2);
      }
    swarm(time, 13, 4, (age, ask) => {
      const side = ask(1) * 2 - 1;
      drop(
        pen,
        side * (20 + 60 * age),
        30 - 110 * Math.sin(Math.PI * age) * (0.5 + ask(2) * 0.5),
        9 * (1 - age * 0.5),
        light,
      );
    });
  };

const flood: EffectPainter = (pen, time) => {
  const x = -150 + 300 * time;
  for (const [lag, tone, height] of [
    [34, waterDark, 96],
    [14, water, 82],
    [0, waterLight, 60],
  ] as const) {
    const left = x - lag;
    const wave: Point[] = [
      [left - 150, 92, 1],
      [left - 110, 40],
      [left - 50, 60 - height * 0.9],
      [left + 4, 50 - height],
      [left + 34, 66 - height],
      [left + 22, 86 - height, 1],
      [left + 4, 76 - height],
      [left + 2, 40],
      [left + 40, 92, 1],
    ];
    fill(pen, wave, tone);
    stroke(pen, wave, lag === 34 ? ink : mix(tone, ink, 0.4), 2.2);
  }
  for (let foam = 0; foam < 11; foam++)
    puff(
      pen,
      x - 62 + foam * 10,
      -12 - 24 * Math.sin((foam / 11) * Math.PI) + 7 * Math.sin(foam * 1.7 + time * 20),
      10 + 7 * chanceAt(foam, 2, 3),
      paper,
    );
  swarm(time, 16, 6, (age, ask) =>
    drop(pen, x + 20 + 60 * age * ask(1), -10 + 90 * age - 40 * ask(2), 8 * (1 - age * 0.4), waterLight),
  );
};

const pale = mix(mist, white, 0.4);

const wind: EffectPainter = (pen, time) => {
  for (let gust = 0; gust < 5; gust++) {
    const age = between(time, gust * 0.1, 0.6 + gust * 0.1);
    if (!age || age === 1) continue;
    const [height, head] = [-56 + gust * 28, eased(age)];
    const tail = eased(between(age, 0.35, 1));
    const place = (share: number): Point => {
      if (share < 0.66) return [-96 + 230 * share, height + 8 * Math.sin(share * 7 + gust)];
      const [dx, dy] = onCircle(90 - (share - 0.66) * 1000, 17 * (1.2 - share * 0.6));
      return [56 + dx, height - 17 + dy];
    };
    const trace = winding(tail, head, place);
    pen.lineCap = 'round';
    line(pen, trace, veil(ink, 0.7), 8);
    line(pen, trace, gust & 1 ? pale : mix(jade, pale, 0.6), 5);
  }
  swarm(time, 8, 5, (age, ask) =>
    fill(
      pen,
      oval(-90 + 190 * age, -50 + 100 * ask(1) + 12 * Math.sin(age * 9), 7, 3, age * 8),
      mix(jade, goldLight, 0.3),
    ),
  );
};

const storm: EffectPainter = (pen, time) => {
  const grown = eased(between(time, 0, 0.25)) * (1 - between(time, 0.8, 1));
  for (let level = 8; level >= 0; level--) {
    const radius = (14 + level * 8) * grown;
    const x = Math.sin(time * 16 + level * 0.5) * (4 + level);
    const y = 70 - level * 17 * grown;
    for (const [width, look] of [
      [15, ink],
      [11, level & 1 ? mist : mix(mist, camps.魏, 0.3)],
      [4, pale],
    ] as const)
      if (radius > 3) stroke(pen, oval(x, y, radius, radius * 0.28), look, width * grown);
  }
  swarm(time, 16, 8, (age, ask) => {
    const [dx, dy] = onCircle(age * 540 + 360 * ask(1), 30 + 54 * ask(2), 0.3);
    fill(pen, oval(dx, 50 - 120 * age + dy, 6, 3, age * 9), ask(3) < 0.5 ? inkSoft : jade);
  });
};

const bolt = '0,-96* 24,-96* 4,-42* 26,-46* -4,14* 14,10* -14,66* -8,22* -26,28* -4,-24* -24,-20*';

const thunder: EffectPainter = (pen, time) => {
  for (const [start, x, size] of [
    [0, -4, 1.1],
    [0.34, 34, 0.8],
    [0.5, -42, 0.86],
  ] as const) {
    const age = between(time, start, start + 0.42);
    if (!age || age === 1) continue;
    placed(pen, x, -14 + 20 * size, size, () => {
      const flicker = Math.sin(age * 30) > -0.5 ? 1 : 0.5;
      pen.globalAlpha = flicker * (1 - between(age, 0.6, 1));
      stroke(pen, bolt, ink, 7);
      fill(pen, bolt, goldLight);
      placed(pen, -2, -4, 0.6, () => fill(pen, bolt, white));
      pen.globalAlpha = 1;
    });
    burst(pen, x - 14 * size, 62, 44 * swell(age, 0.2) * size, gold, 5, 9);
  }
};

const rocks: EffectPainter = (pen, time) =>
  swarm(time, 9, 3, (age, ask, index) => {
    const [x, y] = [-64 + 128 * ask(1), 40 + 36 * ask(2)];
    const fall = Math.min(1, age * 2) ** 2;
    if (fall < 1) rock(pen, x, y - 150 * (1 - fall), 1.1 + 0.9 * ask(3), index + 2);
    else {
      const after = between(age, 0.5, 1);
      for (const side of [-1, 0, 1]) puff(pen, x + side * 26 * after, y - 6 * after, 18 * swell(after, 0.3), dust);
      if (after < 0.4) burst(pen, x, y - 8, 30 * (1 - after), seal, index, 8);
    }
  });

const dark: EffectPainter = (pen, time) => {
  const core = swell(time, 0.55);
  for (let arm = 0; arm < 9; arm++) {
    const turn = arm * 40 + time * 260;
    const reach = 96 * (1 - eased(time) * 0.6);
    const trace = [onCircle(turn, reach), onCircle(turn + 34, reach * 0.6), onCircle(turn + 80, 18 * core)] as const;
    brush(pen, trace, 15 * core, ink);
    brush(pen, trace, 9 * core, arm & 1 ? violet : camps.群);
  }
  if (core > 0.05) {
    fill(pen, oval(0, 0, 42 * core), ink);
    fill(pen, oval(0, 0, 33 * core), violet);
    fill(pen, oval(-8 * core, -9 * core, 13 * core, 9 * core), veil(white, 0.34));
  }
  swarm(time, 12, 5, (age, ask) =>
    spark(pen, ...onCircle(360 * ask(1) + age * 90, 90 * (1 - age)), 9 * swell(age), mix(camps.群, paper, 0.5)),
  );
};

const dustCloud: EffectPainter = (pen, time) =>
  swarm(time, 10, 4, (age, ask) =>
    puff(pen, (ask(1) * 2 - 1) * (20 + 56 * age), 60 - 34 * age * ask(2), 30 * swell(age, 0.35), dust),
  );

const smoke: EffectPainter = (pen, time) =>
  swarm(time, 14, 6, (age, ask, index) =>
    puff(
      pen,
      (ask(1) * 2 - 1) * (24 + 40 * age),
      50 - 90 * age * (0.4 + ask(2) * 0.6),
      44 * swell(age, 0.4),
      index % 3 ? smokeTone : mix(smokeTone, night, 0.3),
    ),
  );

/** The body of a long beast that winds along a way. It is thickest in the middle. */
function serpent(pen: Pen, time: number, place: (share: number) => Point, tone: string, belly: string): Point[] {
  const [tail, head] = [time * 1.5 - 0.62, Math.min(1, time * 1.5)];
  const body = winding(Math.max(0, tail), head, place);
  if (head - Math.max(0, tail) < 0.06) return body;
  const thick = (share: number) => Math.min(1, share * 3) * (0.7 + 0.3 * Math.sin(share * Math.PI));
  fill(pen, band(body, 37, thick), ink);
  fill(pen, band(body, 31, thick), tone);
  fill(pen, band(body, 12, thick), belly);
  for (const [index, [x, y]] of body.entries()) if (index % 2) fill(pen, oval(x, y, 3.4), veil(ink, 0.4));
  return body;
}

const dragon: EffectPainter = (pen, time) => {
  const scales = mix(camps.魏, jade, 0.45);
  const place = (share: number): Point => [-110 + 220 * share, 26 - 62 * share + 44 * Math.sin(share * 8.4)];
  for (const [dx, dy, size] of [
    [-50, 46, 26],
    [30, 40, 30],
    [64, -20, 22],
    [-20, -46, 22],
  ] as const)
    puff(pen, dx, dy + 8 * Math.sin(time * 9 + dx), size * swell(time, 0.5), pale);
  const body = serpent(pen, time, place, scales, mix(goldLight, paper, 0.3));
  const [x, y] = body.at(-1)!;
  const [px, py] = body.at(-2)!;
  if (time > 0.05 && time < 0.94) {
    const head = new Sketch(x, y, 1.25);
    head.at(0, 0, (Math.atan2(y - py, x - px) * 180) / Math.PI, () =>
      head
        .rod('-6,-14 -18,-30 -34,-32', gold, 4.4)
        .rod('4,-15 -2,-30 -14,-40', gold, 4.4)
        .part('-22,-14 -34,-20* -28,-6 -38,0* -28,6 -32,18* -18,14 8,16 30,10 40,2 32,-2 40,-9 26,-13 8,-16', scales)
        .tone('-10,8 34,0 44,14 -10,24', mix(goldLight, paper, 0.2))
        .part(oval(8, -7, 5), goldLight)
        .tone(oval(9, -7, 2), ink)
        .rod('34,4 52,12 66,4', gold, 2.6)
        .rod('34,-4 54,-12 64,-24', gold, 2.6),
    );
    head.draw(pen, { outer: 2 });
  }
};

const phoenix: EffectPainter = (pen, time) => {
  const rise = eased(between(time, 0, 0.8));
  const size = swell(time, 0.5) * 1.15;
  const beat = Math.sin(time * 26);
  if (size < 0.06) return;
  swarm(time, 14, 3, (age, ask) => flame(pen, -60 + 120 * ask(1), 84 - 40 * age, 36 * swell(age), 0, embers));
  const bird = new Sketch(0, 56 - 70 * rise, size);
  for (const side of [-1, 1])
    for (const [feather, tone] of [seal, cinnabar, ember, gold].entries()) {
      const [reach, lift] = [84 - feather * 15, -34 - 22 * beat + feather * 13];
      bird.part(
        `${side * 6},${-8 + feather * 3}* ${side * reach * 0.5},${lift - 22} ${side * reach},${lift}* ${side * reach * 0.7},${lift + 16} ${side * 12},${10 + feather * 2}`,
        tone,
      );
    }
  for (const [lean, tone] of [
    [-20, cinnabar],
    [20, cinnabar],
    [0, gold],
  ] as const)
    bird
      .part(`-4,14 ${lean - 8},44 ${lean},74* ${lean + 8},44 5,14`, tone)
      .part(oval(lean, 62, 6, 8), goldLight)
      .tone(oval(lean, 62, 3, 4), camps.魏);
  bird
    .part('-12,18 -14,-8 -6,-26 6,-26 14,-8 12,18 0,28', mix(cinnabar, gold, 0.3))
    .part(oval(0, -34, 11, 12), mix(cinnabar, gold, 0.4))
    .part('-3,-44 -8,-60* 0,-52 4,-64* 6,-46', goldLight)
    .part('-3,-33* 3,-33* 0,-25*', gold)
    .tone(oval(0, -32, 1, 1), ink)
    .draw(pen, { outer: 2, inner: 0.8 });
};

export const elements = {
  fire,
  blaze,
  water: splash(waterLight, water, waterDark),
  blood: splash(cinnabar, seal, mix(seal, ink, 0.45)),
  flood,
  wind,
  storm,
  thunder,
  rocks,
  dark,
  dust: dustCloud,
  smoke,
  dragon,
  phoenix,
} satisfies Record<string, EffectPainter>;
