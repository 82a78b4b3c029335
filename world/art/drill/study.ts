/** Pictures of the research page: signs and buttons of the trees, and the star chart behind them. */
import { mix } from '../../../src/engine/theme/mix';
import { theme } from '../../../src/engine/theme/theme';
import { SKY } from '../../../src/plans/drill/sky';
import { drawing, type Pen, write } from '../canvas';
import { chance } from '../chance';
import { drawEmblem, drawGlyph, type EmblemPart } from '../emblems/emblem';
import { toJpeg } from '../encode';
import { disc, inset, paint, path, rect, type Shape } from '../interface/shapes';
import type { Pictures } from '../painted';
import type { Recipe } from '../Recipe';
import { roundButton } from './hub';

const { ink, inkSoft, gold, goldLight, lacquer, lacquerLight, paper, paperLine, seal, night, mist } = theme.color;

// ---------------------------------------------------------------- the five trees

/** Size of a tree's button. `point` is the room for the arrow that leads from the chosen button to its tree. */
const ARM = { width: 164, height: 120, point: 18 };
const ARM_SIZE = [ARM.width + ARM.point, ARM.height + 6] as const;
const EMBLEM = 68;

const arms: readonly EmblemPart[] = [
  ['high-shot', 'copper'],
  ['checked-shield', 'steel'],
  ['horse-head', 'copper'],
  ['catapult', 'wood'],
  ['paint-brush', 'wood'],
];

function armBody(pen: Pen, face: string, line: string, thick: number): void {
  const body: [number, number] = [ARM.width, ARM.height];
  pen.translate(ARM.point, 0);
  paint(pen, [
    rect(0, thick, ...body, 10, { fill: ink }),
    rect(0, 0, ...body, 10, { fill: ink }),
    inset(body, 2, 8, { fill: face }),
    inset(body, 6, 5, { line, width: 2 }),
  ]);
}

const armButton = (emblem: EmblemPart): Pictures[string] => ({
  size: [ARM_SIZE[0], ARM_SIZE[1] * 3],
  draw(pen) {
    [lacquerLight, mix(lacquerLight, gold, 0.2), seal].forEach((face, state) => {
      const isChosen = state === 2;
      pen.save();
      pen.translate(0, ARM_SIZE[1] * state);
      if (isChosen) paint(pen, [path('M20,42L2,60L20,78Z', { fill: seal, line: ink, width: 2 })]);
      armBody(pen, face, isChosen ? goldLight : gold, 4);
      drawEmblem(pen, { parts: [emblem] }, (ARM.width - EMBLEM) / 2, 8, EMBLEM);
      pen.restore();
    });
  },
});

const SHUT = mix(inkSoft, paperLine, 0.2);
const LOCK = 'M-6,-1V-6A6,6 0 0 1 6,-6V-1';
/** Cover for the button of a tree that can't be studied yet. */
const shutArm: Pictures[string] = {
  size: [ARM_SIZE[0] + 14, ARM_SIZE[1] + 14],
  draw(pen) {
    pen.translate(0, 14);
    armBody(pen, SHUT, mix(SHUT, paperLine, 0.4), 4);
    pen.globalAlpha = 0.62;
    drawGlyph(pen, 'catapult', (ARM.width - 60) / 2, 12, 60, paperLine);
    pen.globalAlpha = 1;
    paint(pen, [
      disc(ARM.width - 12, 10, 23, { fill: ink }),
      disc(ARM.width - 12, 10, 21, { fill: gold }),
      disc(ARM.width - 12, 10, 18, { fill: lacquer }),
      path(LOCK, { line: goldLight, width: 3.4 }, [ARM.width - 12, 9]),
      rect(ARM.width - 22, 8, 20, 13, 2.5, { fill: goldLight }),
    ]);
  },
};

// ---------------------------------------------------------------- signs on the tree

const PLATE = [44, 40] as const;
/** Ground and line of a technology's name plate: open, locked, chosen. */
const plates = [
  [lacquer, gold],
  [mix(night, ink, 0.2), mix(mist, night, 0.55)],
  [seal, goldLight],
] as const;

function namePlates(pen: Pen): void {
  plates.forEach(([face, line], state) => {
    pen.save();
    pen.translate(0, PLATE[1] * state);
    paint(pen, [
      inset(PLATE, 0, 6, { fill: ink }),
      inset(PLATE, 2, 5, { fill: face }),
      inset(PLATE, 4, 3, { line, width: 1.5 }),
    ]);
    pen.restore();
  });
}

const RIBBON = [66, 100] as const;
/** Draws the ribbons of the tiers, each in the colour of its quality. */
function ribbons(pen: Pen): void {
  for (const [state, color] of theme.quality.slice(1, 5).entries()) {
    paint(pen, [
      path('M1,0H65V98L33,84L1,98Z', { fill: ink }, [0, RIBBON[1] * state]),
      path('M4,3H62V93L33,80L4,93Z', { fill: color }, [0, RIBBON[1] * state]),
      path('M9,8H57V85L33,74L9,85Z', { line: mix(color, paper, 0.5), width: 1.6 }, [0, RIBBON[1] * state]),
    ]);
  }
}

// ---------------------------------------------------------------- what is being studied

const HALO = 320;
const RAYS = 24;
const around = (radius: number, turn: number) =>
  [HALO / 2 + Math.cos(turn) * radius, HALO / 2 + Math.sin(turn) * radius] as const;

/** Draws the light around the technology that is being studied. */
function glow(pen: Pen): void {
  const middle = HALO / 2;
  const light = pen.createRadialGradient(middle, middle, 50, middle, middle, 124);
  light.addColorStop(0, `${goldLight}cc`);
  light.addColorStop(1, `${goldLight}00`);
  pen.fillStyle = light;
  pen.fillRect(0, 0, HALO, HALO);
}

/** Draws the rays that turn around that light. */
function rays(pen: Pen): void {
  const shapes: Shape[] = [];
  for (let ray = 0; ray < RAYS; ray++) {
    const turn = (ray / RAYS) * Math.PI * 2;
    const [from, to] = ray % 2 ? [128, 142] : [128, 156];
    const [tip, left, right] = [around(to, turn), around(from, turn - 0.025), around(from, turn + 0.025)];
    shapes.push(path(`M${left}L${tip}L${right}Z`, { fill: goldLight }));
  }
  paint(pen, shapes);
}

export const studyPictures: Pictures = {
  ...Object.fromEntries(arms.map((emblem, index) => [`arm_${index + 1}`, armButton(emblem)])),
  arm_shut: shutArm,
  name_plate: { size: [PLATE[0], PLATE[1] * plates.length], draw: namePlates },
  tier: { size: [RIBBON[0], RIBBON[1] * 4], draw: ribbons },
  study_glow: { size: [HALO, HALO], draw: glow },
  study_rays: { size: [HALO, HALO], draw: rays },
  star_wheel: { size: [SKY.wheel, SKY.wheel], draw: starWheel },
  ...Object.fromEntries(
    ['zoom_in', 'zoom_out'].map((name) => [
      name,
      roundButton(72, (pen, lift) =>
        paint(pen, [
          disc(33, 33 - lift, 14, { line: goldLight, width: 5 }),
          path(`M44,44L54,54M26,33H40${name === 'zoom_in' ? 'M33,26V40' : ''}`, { line: goldLight, width: 5 }, [
            0,
            -lift,
          ]),
        ]),
      ),
    ]),
  ),
};

// ---------------------------------------------------------------- the star chart

/** The 28 houses of the moon, written around the wheel of the chart. */
const MANSIONS = [...'角亢氐房心尾箕斗牛女虚危室壁奎娄胃昴毕觜参井鬼柳星张翼轸'];
const STARS = 46;

function starWheel(pen: Pen): void {
  const middle = SKY.wheel / 2;
  const [inner, outer] = [middle - 58, middle - 10];
  const ring = (radius: number, width: number, alpha: number) =>
    disc(middle, middle, radius, { line: gold, width, alpha });
  paint(pen, [ring(inner, 1.5, 0.42), ring(outer, 3, 0.42), ring(middle - 2, 1.2, 0.42)]);
  pen.globalAlpha = 0.4;
  for (const [index, mansion] of MANSIONS.entries()) {
    const turn = (index * Math.PI * 2) / MANSIONS.length;
    pen.save();
    pen.translate(middle, middle);
    pen.rotate(turn);
    paint(pen, [path(`M0,${-inner}V${-outer}`, { line: gold, width: 1.5 })]);
    pen.rotate(Math.PI / MANSIONS.length);
    write(pen, mansion, 0, -(inner + outer) / 2, 28, goldLight, { face: 'hand' });
    pen.restore();
  }
}

function paintSky(pen: Pen): void {
  const { width, height } = SKY;
  const [x, y] = [width / 2, height / 2];
  const light = pen.createRadialGradient(x, y, 0, x, y, width * 0.62);
  for (const [at, color] of [
    [0, mix(night, mist, 0.12)],
    [0.55, night],
    [1, mix(night, ink, 0.5)],
  ] as const) {
    light.addColorStop(at, color);
  }
  pen.fillStyle = light;
  pen.fillRect(0, 0, width, height);
  const ring = (radius: number, alpha: number) => disc(x, y, radius, { line: gold, width: 1.5, alpha });
  const spokes = MANSIONS.map((_, index) => {
    const turn = (index * Math.PI * 2) / MANSIONS.length;
    const at = (radius: number) => [x + Math.cos(turn) * radius, y + Math.sin(turn) * radius];
    return path(`M${at(374)}L${at(900)}`, { line: gold, width: 1.5, alpha: 0.16 });
  });
  paint(pen, [ring(112, 0.4), ring(218, 0.3), ring(500, 0.24), ring(640, 0.2), ...spokes]);
  for (let group = 0; group < STARS; group++) paintStars(pen, `stars ${group}`, group % 2 === 0);
}

/** Paints a group of stars. In a sign of the sky, lines join them. */
function paintStars(pen: Pen, seed: string, isSign: boolean): void {
  let [x, y] = [chance(seed, 'x') * SKY.width, chance(seed, 'y') * SKY.height];
  const way: string[] = [];
  const count = 2 + Math.floor(chance(seed, 'count') * 3);
  for (let star = 0; star < count; star++) {
    const of = (question: string) => chance(seed, `${question}${star}`);
    paint(pen, [disc(x, y, 1.4 + 2.2 * of('size'), { fill: paper, alpha: 0.25 + 0.4 * of('light') })]);
    way.push(`${x},${y}`);
    x += (of('right') - 0.4) * 74;
    y += (of('down') - 0.5) * 64;
  }
  if (isSign) paint(pen, [path(`M${way.join('L')}`, { line: mist, alpha: 0.2 })]);
}

export const skyRecipe: Recipe = {
  kind: 'star chart of the drill',
  matches: /^image\/drill\/sky\.jpg$/,
  source: import.meta.url,
  addresses: () => ['image/drill/sky.jpg'],
  make: () => toJpeg(drawing(SKY.width, SKY.height, paintSky), 1, 88),
};
