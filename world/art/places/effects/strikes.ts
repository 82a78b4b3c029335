/** Effects of weapons. Each is drawn for a moment between 0 and 1, in a square of 192 pixels around 0, 0. */
import { chanceAt } from '../paint/chance';
import * as color from '../paint/colors';
import { mix, veil } from '../paint/colors';
import { brush, fill, line, oval, type Pen, placed, stroke } from '../paint/paths';
import { Sketch } from '../paint/Sketch';
import { between, blade, burst, crescent, eased, onCircle, puff, ring, spark, speedLines, swarm, swell } from './marks';

export type EffectPainter = (pen: Pen, time: number) => void;

const { seal, ink, paper, paperDeep, gold, goldLight, mist, night, inkSoft, lacquerLight, cinnabar } = color;
const dust = mix(paperDeep, paper, 0.3);

/** An arc that runs ahead, stays for a moment and thins out. */
const swing =
  (from: number, sweep: number, radius: number, width: number, flat = 0.86, tone = seal): EffectPainter =>
  (pen, time) => {
    const head = eased(between(time, 0, 0.4));
    const tail = eased(between(time, 0.3, 0.9));
    const thin = 1 - between(time, 0.45, 1);
    if (head - tail < 0.02 || thin < 0.05) return;
    blade(pen, { radius, from: from + sweep * tail, to: from + sweep * head, width: width * thin, flat }, tone);
  };

const slash: EffectPainter = (pen, time) => {
  placed(pen, -10, 6, 1, () => swing(-70, 190, 84, 30)(pen, time));
  burst(pen, 14, 8, 44 * swell(between(time, 0.25, 0.8), 0.3), seal);
};

const thrust: EffectPainter = (pen, time) => {
  const reach = eased(between(time, 0, 0.35));
  const fade = 1 - between(time, 0.45, 0.95);
  if (fade > 0.05) {
    speedLines(pen, -100 + 120 * reach, 26 * fade, 90 * fade, 5);
    for (const [width, look] of [
      [22, ink],
      [17, seal],
      [9, paper],
    ] as const)
      brush(
        pen,
        [
          [-96 + 60 * between(time, 0.3, 1), 2],
          [-20, -2],
          [-96 + 150 * reach, 0],
        ],
        width * fade,
        look,
        (share) => share ** 0.7 * (1 - share ** 9),
      );
  }
  burst(pen, 40, 0, 54 * swell(between(time, 0.22, 0.9), 0.25), seal, 8);
};

const cleave: EffectPainter = (pen, time) => {
  placed(pen, -30, -14, 1, () => swing(-118, 172, 96, 42, 0.94)(pen, time));
  const after = between(time, 0.3, 1);
  if (!after) return;
  burst(pen, 16, 58, 66 * swell(after, 0.2), seal, 6);
  for (let crack = 0; crack < 5; crack++) {
    const reach = 78 * eased(after) * (0.6 + 0.4 * chanceAt(crack, 2, 3));
    const [dx] = onCircle(180 + crack * 45, reach);
    line(
      pen,
      [
        [16, 64],
        [16 + dx * 0.5, 66 + 8 * (crack & 1)],
        [16 + dx, 62 + 12 * (crack & 1)],
      ],
      veil(ink, 0.8 * (1 - after)),
      4,
    );
  }
  for (const side of [-1, 1]) puff(pen, 16 + side * 70 * eased(after), 68, 22 * swell(after, 0.4), dust);
};

const sweep: EffectPainter = (pen, time) => {
  placed(pen, 0, 16, 1, () => swing(170, -340, 92, 28, 0.42)(pen, time));
  swarm(time, 10, 7, (age, ask) =>
    spark(pen, ...onCircle(360 * ask(1), 60 + 36 * age, 0.42), 12 * (1 - age), goldLight),
  );
};

/** An arrow whose tip is at x, y. */
function arrowAt(pen: Pen, x: number, y: number, angle: number, size = 1): void {
  const arrow = new Sketch(x, y, size);
  arrow.at(0, 0, angle, () =>
    arrow
      .rod('-62,0* -8,0*', mix(lacquerLight, gold, 0.35), 3)
      .part('0,0* -15,-6* -11,0* -15,6*', mix(mist, night, 0.2))
      .part('-66,-7* -52,-7* -46,0* -52,7* -66,7* -60,0*', paper),
  );
  arrow.draw(pen, { outer: 1.7, inner: 0.8 });
}

const arrow: EffectPainter = (pen, time) => {
  const flight = eased(between(time, 0, 0.4));
  const shake = Math.sin(time * 40) * 5 * (1 - between(time, 0.4, 0.9));
  pen.globalAlpha = 1 - between(time, 0.75, 1);
  if (flight < 1) speedLines(pen, -160 + 130 * flight, 10, 60, 4);
  arrowAt(pen, -90 + 100 * flight, -6 + 6 * flight, flight < 1 ? 6 : 6 + shake, 1.1);
  pen.globalAlpha = 1;
  burst(pen, 14, 2, 38 * swell(between(time, 0.34, 0.85), 0.25), seal, 9);
};

const arrows: EffectPainter = (pen, time) =>
  swarm(time, 16, 5, (age, ask) => {
    const [x, y] = [-74 + 150 * ask(1), -30 + 104 * ask(2)];
    const flight = Math.min(1, age * 2.4);
    pen.globalAlpha = 1 - between(age, 0.75, 1);
    arrowAt(pen, x - 50 * (1 - flight), y - 130 * (1 - flight), 68, 0.8);
    pen.globalAlpha = 1;
    if (flight === 1) burst(pen, x, y, 18 * swell(between(age, 0.42, 0.8), 0.3), seal, 3, 7);
  });

const coat = mix(inkSoft, ink, 0.25);

const charge: EffectPainter = (pen, time) => {
  const rush = eased(between(time, 0, 0.6));
  const fade = 1 - between(time, 0.6, 1);
  if (fade > 0.05) speedLines(pen, -40 + 130 * rush, 58, 120 * fade, 7);
  swarm(time, 15, 8, (age, ask, index) =>
    puff(
      pen,
      -84 + index * 12 + 10 * ask(1),
      58 - 26 * age * ask(2),
      26 * swell(age, 0.4),
      index % 3 ? dust : mix(dust, inkSoft, 0.16),
    ),
  );
  const head = between(time, 0.05, 0.55);
  if (head && head < 1)
    new Sketch(-70 + 100 * eased(head), 16, 1.15)
      .rod('22,0 42,8 60,-2', coat, 9)
      .rod('14,2 28,18 46,20', coat, 8)
      .rod('-36,0 -54,12 -74,8', coat, 9)
      .rod('-28,4 -42,20 -60,26', coat, 8)
      .part('-42,-14 -60,-24 -80,-14 -64,-10 -46,-2', lacquerLight)
      .part(
        '-46,-8 -38,-22 -12,-24 10,-26 22,-42 30,-58* 35,-50 48,-42 56,-33* 50,-27 39,-31 32,-18 26,-2 6,6 -18,4 -36,6',
        coat,
      )
      .tone('-50,0 0,2 30,0 30,20* -50,20*', mix(coat, ink, 0.4))
      .tone(oval(38, -44, 2, 2.4), paper)
      .part('6,-25 16,-46 29,-59 24,-40 16,-24', lacquerLight)
      .part('-20,-25 -18,-33 2,-33 6,-26 0,-10 -14,-10', seal)
      .draw(pen, { outer: 2.2 });
  burst(pen, 54, 6, 62 * swell(between(time, 0.4, 0.95), 0.3), seal, 5);
};

const fist: EffectPainter = (pen, time) => {
  ring(pen, 0, 0, 78 * eased(time), 9 * (1 - time), veil(paper, 0.9));
  burst(pen, 0, 0, 76 * swell(time, 0.3), seal, 12, 9);
  swarm(time, 8, 3, (age, ask) => spark(pen, ...onCircle(360 * ask(1), 30 + 60 * age), 13 * (1 - age), goldLight));
};

const claw: EffectPainter = (pen, time) => {
  const reach = eased(between(time, 0, 0.45));
  const thin = 1 - between(time, 0.45, 1);
  if (thin < 0.04) return;
  for (let nail = -1; nail <= 1; nail++) {
    const trace = [
      [-50 + nail * 30, -72 + Math.abs(nail) * 8],
      [-14 + nail * 32, -6],
      [-50 + nail * 30 + 82 * reach, -72 + 142 * reach],
    ] as const;
    for (const [width, look] of [
      [19, ink],
      [14, seal],
      [6, paper],
    ] as const)
      brush(pen, trace, width * thin, look);
  }
};

const moon: EffectPainter = (pen, time) => {
  const rise = eased(between(time, 0, 0.35));
  const fade = 1 - between(time, 0.72, 1);
  pen.globalAlpha = fade;
  fill(pen, oval(0, 30 - 40 * rise, 62 * rise, 62 * rise), mix(goldLight, paper, 0.4));
  stroke(pen, oval(0, 30 - 40 * rise, 62 * rise, 62 * rise), ink, 2.4);
  for (const [x, y, r] of [
    [-22, -26, 10],
    [14, 4, 14],
    [24, -30, 6],
  ] as const)
    fill(pen, oval(x * rise, 30 - 40 * rise + y + 10, r * rise), mix(goldLight, gold, 0.24));
  pen.globalAlpha = 1;
  for (const [index, start] of [0.3, 0.42, 0.54].entries()) {
    const part = between(time, start, start + 0.42);
    if (part && part < 1)
      swing(
        [-150, 20, -60][index]!,
        [170, -190, 210][index]!,
        86,
        26,
        [0.9, 0.6, 0.8][index],
        mix(night, color.camps.魏, 0.6),
      )(pen, part);
  }
};

const ghostly = mix(mist, color.camps.魏, 0.3);

/** A bronze mirror that throws an attack back. */
const mirror: EffectPainter = (pen, time) => {
  const open = eased(between(time, 0, 0.3)) * (1 - between(time, 0.8, 1));
  if (open > 0.02)
    placed(pen, 0, 0, open, () => {
      new Sketch()
        .part(oval(0, 0, 62), gold)
        .tone(oval(0, 0, 50), mix(gold, lacquerLight, 0.4))
        .part(oval(0, 0, 44), ghostly)
        .tone('-50,-10* 10,-60* 34,-50* -40,30*', veil(paper, 0.7))
        .draw(pen, { outer: 2.2 });
      for (let stud = 0; stud < 8; stud++) fill(pen, oval(...onCircle(stud * 45, 55), 4), goldLight);
    });
  const beam = between(time, 0.3, 0.7);
  if (beam && beam < 1)
    crescent(pen, { radius: 60 + 36 * beam, from: -60, to: 60, width: 14 * (1 - beam), flat: 1 }, paper);
  burst(pen, 20, -18, 34 * swell(between(time, 0.25, 0.6), 0.3), cinnabar, 7, 8);
};

export const strikes = {
  slash,
  thrust,
  cleave,
  sweep,
  arrow,
  arrows,
  charge,
  fist,
  claw,
  moon,
  mirror,
} satisfies Record<string, EffectPainter>;
