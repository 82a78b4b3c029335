/** Backgrounds of the seasons of the pass. In each, a hero stands at the left on a terrace. */
import { mix } from '../../../src/engine/theme/mix';
import { theme } from '../../../src/engine/theme/theme';
import type { SeasonPicture } from '../../../src/plans/pass';
import { drawScene, paintHero, type Scene } from '../activities/scene';
import type { Pen } from '../canvas';
import { chance } from '../chance';
import { disc, group, paint, path, rect, type Shape } from '../interface/shapes';

export const STAGE = { width: 1920, height: 1080 };
/** Height of the terrace's edge. */
const TERRACE = 944;
const MOON = [306, 350, 190] as const;
const HERO = { x: 294, top: 138, zoom: 2 };

const { gold, goldLight, ink, lacquer, lacquerLight, night, seal } = theme.color;
const ORANGE = theme.quality[4]!;
const fires = [seal, ORANGE, goldLight];

export const seasons: Readonly<Record<SeasonPicture, Scene & { hero: string; isFleet?: boolean }>> = {
  redCliffs: { time: 'night', hero: '诸葛亮', moon: MOON, things: [], ground: mix(night, lacquer, 0.5), isFleet: true },
  peachGarden: {
    time: 'day',
    hero: '刘备',
    moon: MOON,
    things: [
      ['blossom', 0.02, 2.4],
      ['blossomWhite', 0.3, 2.2],
      ['pavilion', 0.52, 2],
      ['blossom', 0.72, 2.3],
      ['blossomWhite', 0.94, 2.5],
    ],
  },
  guandu: {
    time: 'dusk',
    hero: '曹操',
    moon: MOON,
    things: [
      ['flagWei', 0.02, 2.6],
      ['tentWei', 0.3, 2.2],
      ['commandTent', 0.5, 2],
      ['watchTower', 0.7, 2.2],
      ['catapult', 0.92, 2.3],
    ],
  },
  snowyVisit: {
    time: 'snow',
    hero: '徐庶',
    moon: MOON,
    things: [
      ['firDark', 0.02, 2.4],
      ['pineOld', 0.3, 2.3],
      ['hut', 0.5, 2.2],
      ['bareTree', 0.72, 2.2],
      ['fir', 0.94, 2.5],
    ],
  },
};

const FLAME =
  'M2,0C-24,-2 -30,-28 -14,-48C-12,-38 -4,-38 -4,-50C-4,-66 2,-80 14,-92C10,-72 28,-60 26,-38C30,-42 31,-48 29,-56C42,-36 34,-2 2,0Z';
const flame = (x: number, y: number, size: number): Shape =>
  group([x, y, size], ...fires.map((fill, heat) => path(FLAME, { fill }, [0, 0, 1 - heat * 0.3])));

const HULL = 'M-92,-34C-70,-18 -40,-16 0,-16C40,-16 66,-20 88,-44L72,10H-62Z';
const ship = (x: number, y: number, size: number): Shape =>
  group(
    [x, y, size],
    path('M-4,-10V-150H4V-10Z', { fill: ink }),
    path('M6,-144C50,-136 66,-90 60,-34L6,-28Z', { fill: mix(lacquerLight, seal, 0.4), line: ink, width: 3 }),
    path('M6,-116L56,-110M6,-88L63,-82M6,-58L62,-56', { line: ink, width: 3 }),
    flame(-40, -20, 0.9),
    flame(30, -60, 1),
    flame(4, -120, 0.7),
    path(HULL, { fill: mix(lacquer, ink, 0.3), line: ink, width: 3 }),
    path('M-76,-16C-40,-2 40,-2 76,-20', { line: ORANGE, width: 3 }),
  );

/** Draws a chained fleet on fire, and its light on the river. */
function fleet(pen: Pen): void {
  const water = 620;
  const of = (what: string, index: number) => chance('fleet', what + index);
  paint(pen, [
    rect(0, water, STAGE.width, TERRACE - water, 0, { fill: mix(mix(night, ink, 0.45), lacquer, 0.4) }),
    ...Array.from({ length: 190 }, (_, index) => {
      const [x, y] = [of('x', index) * STAGE.width - 60, water + 8 + of('y', index) * (TERRACE - water - 20)];
      const wide = 30 + of('w', index) * 120;
      return path(
        `M0,0q${wide / 2},-4 ${wide},0`,
        { line: fires[index % 3], width: 2 + (y - water) / 90, alpha: 0.4 },
        [x, y],
      );
    }),
    ...[86, 520, 800, 1090, 1400, 1690].map((x, index) =>
      ship(x, water + 6 - (index % 2) * 10, 1.1 - (index % 3) * 0.12),
    ),
    ...Array.from({ length: 90 }, (_, index) =>
      disc(of('sx', index) * STAGE.width, 130 + of('sy', index) * 460, 1.4 + of('s', index) * 2.6, {
        fill: fires[1 + (index % 2)],
      }),
    ),
  ]);
}

function terrace(pen: Pen): void {
  const { width, height } = STAGE;
  const boards = mix(lacquerLight, gold, 0.16);
  paint(pen, [
    rect(0, TERRACE, width, height - TERRACE, 0, { fill: boards }),
    path(`M0,${TERRACE + 56}H${width}M0,${TERRACE + 98}H${width}`, { line: lacquer, width: 3 }),
    rect(-9, TERRACE - 10, width + 18, 28, 0, { fill: mix(lacquerLight, seal, 0.2), line: ink, width: 3 }),
    path(`M0,${TERRACE - 2}H${width}`, { line: gold, width: 2 }),
  ]);
}

export function drawSeason(pen: Pen, name: SeasonPicture, scale: number): void {
  const { isFleet, hero, ...scene } = seasons[name];
  const size = { width: STAGE.width, height: TERRACE };
  pen.drawImage(drawScene(size, scene, 7, scale), 0, 0, size.width, size.height);
  if (isFleet) fleet(pen);
  paintHero(pen, hero, HERO.x, HERO.top, HERO.zoom);
  terrace(pen);
}
