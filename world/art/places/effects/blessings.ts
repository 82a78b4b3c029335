/** Effects that help or hinder: healing, strength, sleep, seals, music. */

import { write } from '../../canvas';
import { chanceAt } from '../paint/chance';
import * as color from '../paint/colors';
import { mix, veil } from '../paint/colors';
import { block, fill, line, oval, type Pen, type Point, placed } from '../paint/paths';
import { Sketch } from '../paint/Sketch';
import { warDrum } from '../things/camp';
import { lantern } from '../things/house';
import { banner } from '../things/market';
import { petalCup } from '../things/plants';
import { jar } from '../things/yard';
import { between, burst, drop, eased, onCircle, ring, spark, swarm, swell } from './marks';
import type { EffectPainter } from './strikes';

const { ink, paper, gold, goldLight, seal, cinnabar, night, jade, white, camps, waterLight, lacquer } = color;

const leaf = mix(jade, goldLight, 0.35);
const rose = mix(cinnabar, paper, 0.45);

/** A circle on the ground that opens and fades. */
const aura = (pen: Pen, time: number, tone: string) => {
  const open = eased(between(time, 0, 0.4));
  const fade = 1 - between(time, 0.6, 1);
  ring(pen, 0, 62, 78 * open, 9 * fade, veil(ink, 0.6), 0.3);
  ring(pen, 0, 62, 78 * open, 5.4 * fade, tone, 0.3);
  ring(pen, 0, 62, 54 * open, 3 * fade, mix(tone, white, 0.5), 0.3);
};

/** Small things that rise from the ground. */
const rising = (
  time: number,
  seed: number,
  count: number,
  draw: (x: number, y: number, size: number, index: number) => void,
) =>
  swarm(time, count, seed, (age, ask, index) =>
    draw(-66 + 132 * ask(1) + 6 * Math.sin(age * 7 + index), 62 - (80 + 60 * ask(2)) * age, swell(age, 0.35), index),
  );

const heal: EffectPainter = (pen, time) => {
  aura(pen, time, leaf);
  rising(time, 3, 15, (x, y, size, index) => {
    if (index % 3) return spark(pen, x, y, 15 * size, index % 2 ? goldLight : mix(leaf, white, 0.3));
    if (size > 0.1)
      new Sketch(x, y, size)
        .part('0,12* -11,2 -7,-12 0,-17* 7,-12 11,2', leaf)
        .crease('0,12* 0,-12*', mix(jade, ink, 0.2), 1.6)
        .draw(pen, { outer: 1.6, inner: 0 });
  });
};

/** A lotus that opens: it heals everybody around. */
const healAll: EffectPainter = (pen, time) => {
  const open = eased(between(time, 0, 0.5));
  const fade = 1 - between(time, 0.8, 1);
  aura(pen, time, leaf);
  if (open * fade > 0.04) {
    pen.globalAlpha = fade;
    const flower = new Sketch(0, 56, 4.4 * open * fade);
    petalCup(flower, mix(rose, paper, 0.2), mix(rose, paper, 0.55), 30 + 46 * open, 17);
    flower.draw(pen, { outer: 2, inner: 1.2 });
    pen.globalAlpha = 1;
  }
  rising(time, 5, 20, (x, y, size, index) =>
    spark(pen, x * 1.3, y - 10, 15 * size, index % 2 ? goldLight : mix(leaf, white, 0.4)),
  );
};

const cure: EffectPainter = (pen, time) => {
  aura(pen, time, waterLight);
  rising(time, 7, 11, (x, y, size) => drop(pen, x, y, 13 * size, waterLight));
  for (const [start, y] of [
    [0.1, 20],
    [0.3, -14],
    [0.5, -46],
  ] as const) {
    const age = between(time, start, start + 0.4);
    ring(pen, 0, y, 34 + 30 * age, 6 * (1 - age) * Math.sign(age), veil(white, 0.9), 0.34);
  }
};

/** Arrowheads one above the other. */
const arrowheads =
  (up: boolean, tone: string): EffectPainter =>
  (pen, time) => {
    aura(pen, time, tone);
    for (let index = 0; index < 3; index++) {
      const age = between(time, index * 0.14, index * 0.14 + 0.6);
      if (!age || age === 1) continue;
      const y = (up ? 1 : -1) * (46 - 92 * age);
      const size = swell(age, 0.4);
      placed(pen, (index - 1) * 40, y + 8, size, () =>
        new Sketch(0, 0, 1, up ? 1 : -1)
          .part('0,-26* 24,0* 11,0* 11,24* -11,24* -11,0* -24,0*', tone)
          .tone('-3,-30* -30,0* -3,0* -3,30*', mix(tone, white, 0.4))
          .draw(pen, { outer: 2 }),
      );
    }
    rising(up ? time : 1 - time, 9, 8, (x, y, size) => spark(pen, x, y, 10 * size, mix(tone, white, 0.5)));
  };

const shield: EffectPainter = (pen, time) => {
  const open = eased(between(time, 0, 0.3)) * (1 - between(time, 0.78, 1));
  if (open > 0.03)
    placed(pen, 0, 0, open, () => {
      const plate = new Sketch()
        .part('0,-74* 50,-58 54,-8 38,42 0,76* -38,42 -54,-8 -50,-58', gold)
        .part('0,-62* 41,-48 44,-8 30,34 0,62* -30,34 -44,-8 -41,-48', mix(jade, night, 0.2))
        .tone('-2,-70* -60,-60* -60,50* -2,70*', mix(jade, paper, 0.18))
        .part(oval(0, -8, 22), goldLight)
        .tone(oval(0, -8, 13), gold);
      for (const [x, y] of [
        [-28, -40],
        [28, -40],
        [0, 42],
      ] as const)
        plate.part(oval(x, y, 5), goldLight);
      plate.draw(pen, { outer: 2.4 });
    });
  const glance = between(time, 0.3, 0.62);
  if (glance && glance < 1)
    line(
      pen,
      [
        [-50 + 80 * glance, 60 - 30 * glance],
        [-10 + 80 * glance, -64],
      ],
      veil(white, 0.75),
      13 * swell(glance, 0.5),
    );
  ring(pen, 0, 0, 60 + 34 * time, 6 * (1 - time), goldLight);
};

const rally: EffectPainter = (pen, time) => {
  const open = eased(between(time, 0, 0.25)) * (1 - between(time, 0.82, 1));
  for (let wave = 0; wave < 4; wave++) {
    const age = between(time, wave * 0.16, wave * 0.16 + 0.42);
    if (age && age < 1) ring(pen, 0, 10, 30 + 64 * age, 8 * (1 - age), wave & 1 ? goldLight : seal, 0.8);
  }
  if (open < 0.05) return;
  placed(pen, 0, 70, open, () => {
    banner(pen, -74, 14, '勇', seal, paper);
    banner(pen, 46, 14, '勇', seal, paper);
    placed(pen, 0, 4, 1.1 + 0.06 * Math.sin(time * 44), () => warDrum(pen, 0, 0));
  });
};

const poison: EffectPainter = (pen, time) => {
  const tone = mix(jade, camps.群, 0.34);
  rising(time, 4, 15, (x, y, size, index) => {
    const radius = (9 + 9 * chanceAt(index, 2, 3)) * size;
    if (radius < 2) return;
    new Sketch(x, y)
      .part(oval(0, 0, radius), index % 2 ? tone : mix(jade, goldLight, 0.2))
      .tone(oval(-radius * 0.3, -radius * 0.35, radius * 0.34), veil(white, 0.7))
      .draw(pen, { outer: 1.7, inner: 0 });
  });
  const size = swell(time, 0.5);
  if (size > 0.1)
    new Sketch(0, -16, size * 1.5)
      .part('-20,2 -21,-16 -10,-28 10,-28 21,-16 20,2 11,8 11,18 -11,18 -11,8', mix(paper, tone, 0.24))
      .tone(oval(-8, -8, 6, 7), ink)
      .tone(oval(8, -8, 6, 7), ink)
      .tone('0,0* 3,6* -3,6*', ink)
      .crease('-4,18* -4,11*', ink, 2)
      .crease('4,18* 4,11*', ink, 2)
      .draw(pen, { outer: 1.8 });
};

const sleep: EffectPainter = (pen, time) => {
  for (let sign = 0; sign < 4; sign++) {
    const age = between(time, sign * 0.17, sign * 0.17 + 0.5);
    if (!age || age === 1) continue;
    const size = (0.7 + 0.7 * age) * swell(age, 0.5) * 1.3;
    placed(pen, -20 + 50 * age + 8 * Math.sin(age * 8), 40 - 96 * age, size, () => {
      const shape = '-13,-15* 13,-15* 13,-7* -1,8* 14,8* 14,16* -14,16* -14,8* 1,-7* -13,-7*';
      new Sketch().part(shape, mix(camps.魏, paper, 0.5)).draw(pen, { outer: 2, inner: 0 });
    });
  }
};

const confuse: EffectPainter = (pen, time) => {
  const shown = swell(time, 0.25);
  const places = Array.from({ length: 5 }, (_, index) => index * 72 + time * 620);
  const behind = (turn: number) => Math.sin((turn * Math.PI) / 180) < 0;
  for (const back of [true, false]) {
    if (!back) line(pen, '-16,0 -6,-12 10,-9 12,5 0,10 -8,2 -1,-4', veil(ink, 0.7 * shown), 4);
    for (const [index, turn] of places.entries())
      if (behind(turn) === back) {
        const [x, y] = onCircle(turn, 66, 0.34);
        burst(pen, x, y, 25 * shown * (back ? 0.8 : 1.1), index & 1 ? gold : mix(camps.群, paper, 0.3), 2, 5);
      }
  }
};

const talisman: EffectPainter = (pen, time) => {
  const drop = eased(between(time, 0, 0.3));
  const fade = 1 - between(time, 0.8, 1);
  if (drop * fade < 0.04) return;
  pen.globalAlpha = fade;
  placed(pen, 0, -70 + 66 * drop, 1.7 - 0.6 * drop, () => {
    new Sketch()
      .part(block(-27, -60, 54, 122, 2), mix(gold, paper, 0.5))
      .tone(block(-27, -60, 54, 9), seal)
      .tone(block(-27, 53, 54, 9), seal)
      .draw(pen, { outer: 2.2 });
    write(pen, '封', 0, -16, 44, cinnabar);
    line(pen, '-12,14 0,22 12,12 4,30 -10,34 8,44', cinnabar, 3.4);
  });
  pen.globalAlpha = 1;
  ring(
    pen,
    0,
    0,
    40 + 54 * between(time, 0.28, 0.8),
    9 * (1 - between(time, 0.28, 0.8)) * Math.sign(between(time, 0.28, 0.8)),
    cinnabar,
  );
};

const shout: EffectPainter = (pen, time) => {
  for (let wave = 0; wave < 4; wave++) {
    const age = between(time, wave * 0.15, wave * 0.15 + 0.5);
    if (!age || age === 1) continue;
    const radius = 20 + 74 * eased(age);
    const jagged: Point[] = Array.from({ length: 33 }, (_, index) =>
      onCircle(index * 11.25, radius * (index & 1 ? 1 : 0.88)),
    );
    for (const [width, look] of [
      [11, ink],
      [7, wave & 1 ? goldLight : cinnabar],
    ] as const) {
      pen.lineJoin = 'round';
      line(
        pen,
        jagged.map(([x, y]) => [x, y, 1] as const),
        look,
        width * (1 - age),
      );
    }
  }
  burst(pen, 0, 0, 40 * swell(time, 0.2), seal, 3, 12);
};

const strings: EffectPainter = (pen, time) => {
  for (let string = 0; string < 5; string++) {
    const shown = swell(time, 0.4);
    const swing = Math.sin(time * 50 + string * 2) * 9 * shown;
    const y = -34 + string * 17;
    const trace: Point[] = [
      [-92, y],
      [-40, y + swing],
      [10, y - swing],
      [60, y + swing * 0.6],
      [92, y],
    ];
    line(pen, trace, veil(ink, 0.7 * shown), 4.4);
    line(pen, trace, veil(goldLight, shown), 2.4);
  }
  swarm(time, 11, 4, (age, ask) =>
    petal(pen, -80 + 150 * ask(1) + 20 * age, 40 - 100 * age, 1.3 * swell(age), age * 300, rose),
  );
};

function petal(pen: Pen, x: number, y: number, size: number, turn: number, tone: string): void {
  if (size < 0.08) return;
  const shape = new Sketch(x, y, size);
  shape.at(0, 0, turn, () =>
    shape.part('0,11* -8,1 -6,-9 0,-6* 6,-9 8,1', tone).tone(oval(0, 5, 4, 7), mix(tone, cinnabar, 0.3)),
  );
  shape.draw(pen, { outer: 1.4, inner: 0 });
}

const petalStorm: EffectPainter = (pen, time) =>
  swarm(time, 34, 6, (age, ask, index) => {
    const [x, y] = onCircle(360 * ask(1) + age * 260, 24 + 74 * ask(2), 0.8);
    petal(
      pen,
      x,
      y,
      (0.9 + ask(3)) * swell(age, 0.4),
      age * 400 + index * 30,
      index % 4 ? rose : mix(rose, paper, 0.5),
    );
  });

/** A column of light. */
const column = (pen: Pen, time: number, tone: string) => {
  const width = 62 * swell(time, 0.4);
  for (const [share, alpha] of [
    [1, 0.3],
    [0.66, 0.45],
    [0.3, 0.75],
  ] as const)
    fill(pen, block(-width * share, -96, width * share * 2, 164, 20), veil(mix(tone, white, 1 - share), alpha));
};

const revive: EffectPainter = (pen, time) => {
  column(pen, time, goldLight);
  aura(pen, time, gold);
  rising(time, 8, 13, (x, y, size, index) => {
    if (index % 2) return spark(pen, x, y, 16 * size, white);
    if (size < 0.1) return;
    const feather = new Sketch(x, y, size * 1.2);
    feather.at(0, 0, 24 * Math.sin(index + time * 9), () =>
      feather.part('0,20* -9,2 -5,-16 2,-21* 8,-8 7,6', paper).crease('0,20 1,-2 2,-18', gold, 1.4),
    );
    feather.draw(pen, { outer: 1.5, inner: 0 });
  });
};

const levelUp: EffectPainter = (pen, time) => {
  column(pen, time, goldLight);
  aura(pen, time, gold);
  rising(time, 2, 17, (x, y, size) => spark(pen, x, y, 15 * size, goldLight));
  const size = eased(between(time, 0.12, 0.4)) * (1 - between(time, 0.82, 1));
  if (size > 0.05)
    placed(pen, 0, 8 - 30 * time, size, () => {
      new Sketch()
        .part(oval(0, 0, 36), seal)
        .tone(oval(-4, -5, 30), cinnabar)
        .draw(pen, { outer: 2.4 });
      ring(pen, 0, 0, 29, 2.4, goldLight);
      write(pen, '升', 0, 1, 42, goldLight);
    });
};

const drink: EffectPainter = (pen, time) => {
  const fade = 1 - between(time, 0.8, 1);
  pen.globalAlpha = fade;
  pen.save();
  pen.translate(-18, -6);
  pen.rotate(1.9 * eased(between(time, 0.05, 0.4)));
  jar(pen, 0, 18, 1.6, mix(lacquer, gold, 0.3));
  pen.restore();
  pen.globalAlpha = 1;
  swarm(between(time, 0.25, 1), 10, 4, (age, ask) =>
    drop(pen, 26 + 14 * ask(1), 0 + 74 * age * age, 11 * (1 - age * 0.4), mix(gold, paper, 0.4)),
  );
};

const lanterns: EffectPainter = (pen, time) =>
  swarm(time, 12, 3, (age, ask) => {
    const size = (0.9 + 0.8 * ask(3)) * swell(age, 0.4);
    if (size < 0.1) return;
    const [x, y] = [-76 + 152 * ask(1) + 8 * Math.sin(age * 5), 80 - 150 * age];
    fill(pen, oval(x, y + 10 * size, 22 * size), veil(goldLight, 0.3));
    lantern(pen, x, y, size);
  });

export const blessings = {
  heal,
  healAll,
  cure,
  raise: arrowheads(true, gold),
  lower: arrowheads(false, mix(camps.群, paper, 0.15)),
  shield,
  rally,
  poison,
  sleep,
  confuse,
  seal: talisman,
  shout,
  strings,
  petals: petalStorm,
  revive,
  levelUp,
  drink,
  lanterns,
} satisfies Record<string, EffectPainter>;
