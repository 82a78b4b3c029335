/** Skies of the month cards' page. A hero stands before the moon or sun of each. */
import { mix } from '../../../src/engine/theme/mix';
import { theme } from '../../../src/engine/theme/theme';
import { heroNames } from '../../tables/heroes/roster';
import { drawScene, type Scene } from '../activities/scene';
import type { Pen } from '../canvas';
import { chance } from '../chance';
import { frame } from '../interface/frames';
import { CLOUD } from '../interface/grounds';
import { disc, group, inside, paint, path, type Shape } from '../interface/shapes';
import { looksOfHero } from '../people/officers';
import { outlineOf } from '../people/portraits/Brush';
import { paintPerson } from '../people/portraits/pictures';
import { PORTRAIT } from '../people/portraits/portrait';
import { sway } from '../people/skeletons/keys';
import type { Puppet } from '../people/skeletons/Puppet';
import { placed } from '../places/paint/paths';
import { thingArt } from '../places/tiles/thingArt';
import { branch } from '../treasury/garden';
import { rays } from '../treasury/paint';

const { paper, paperLine, ink, lacquer, lacquerLight, gold, goldLight, seal, jade, night, mist } = theme.color;

export const SKY = [1244, 808] as const;
/** Moon or sun behind the hero. */
const MOON = { x: 410, y: 346, radius: 268 };
const orange = theme.quality[4]!;

function cloud(x: number, y: number, size: number, fill: string): Shape {
  const curls = 'M12,-5C18,-9 22,-4 18,-2M42,-12C36,-6 44,0 48,-5';
  return group(
    [x, y, size],
    path(CLOUD, { fill, line: ink, width: 4 / size }),
    path(curls, { line: mix(fill as `#${string}`, night, 0.4), width: 3 / size }),
  );
}

/** A twig of osmanthus with leaves and small flowers. */
function osmanthus(...joints: readonly (readonly [x: number, y: number])[]): Shape[] {
  const wood = `M${joints.map((joint) => joint.join()).join('L')}`;
  const leaf = 'M4,0C14,-16 38,-16 54,0C38,13 14,13 4,0Z';
  const flower = 'M0,0C-9,-12 9,-12 0,0C12,-9 12,9 0,0C9,12 -9,12 0,0C-12,9 -12,-9 0,0Z';
  const times = (count: number, make: (index: number) => Shape) => Array.from({ length: count }, (_, at) => make(at));
  const tuft = ([x, y]: readonly [number, number]): Shape[] => {
    const at = (question: string) => chance(`${x} ${y}`, question);
    return [
      ...times(5, (index) => {
        const fill = mix(jade, index % 2 ? ink : goldLight, 0.22);
        const place = [x, y, 1, 1, at(`leaf ${index}`) * 300 + 20] as const;
        return group(place, path(leaf, { fill, line: ink, width: 3 }), path('M10,0H44', { line: ink, alpha: 0.4 }));
      }),
      ...times(6, (index) => {
        const [right, down] = [at(`right ${index}`) * 56 - 28, at(`down ${index}`) * 48 - 20];
        return path(flower, { fill: mix(orange, goldLight, 0.5), line: ink, width: 1.6 }, [x + right, y + down]);
      }),
    ];
  };
  return [
    path(wood, { line: ink, width: 14 }),
    path(wood, { line: lacquerLight, width: 8 }),
    ...joints.slice(1).flatMap(tuft),
  ];
}

const fur = mix(paper, '#ffffff', 0.5);
const coat = (outline: string, fill = fur) => path(outline, { fill, line: ink, width: 4 });

/** The rabbit who lives in the moon. */
const rabbit = [
  coat('M-62,20a12,12 0 1 0 24,0a12,12 0 1 0 -24,0Z'),
  coat('M-44,42C-56,2 -26,-24 8,-16C36,-8 46,14 42,42Z'),
  coat('M20,-42C2,-52 -12,-76 -6,-92C10,-92 26,-68 30,-46Z', mix(fur, mist, 0.6)),
  coat('M30,-44C18,-60 14,-88 24,-102C38,-94 44,-66 42,-46Z'),
  coat('M12,-26C12,-46 34,-52 48,-42C62,-34 64,-16 50,-8C34,-2 14,-8 12,-26Z'),
  path('M28,-52C24,-68 24,-82 27,-90C33,-80 36,-64 36,-52Z', { fill: mix(seal, paper, 0.6) }),
  disc(44, -28, 4.6, { fill: seal }),
  path('M-14,42C-34,36 -30,8 -6,8M22,42C20,34 22,28 28,24', { line: ink, width: 3 }),
];

interface Card {
  scene: Scene;
  /** Shapes on the moon or the sun. */
  face: readonly Shape[];
  /** Draws the things in front of everything else. */
  front(pen: Pen): void;
}

const { x: X, y: Y, radius: RADIUS } = MOON;
const moon = [X, Y, RADIUS] as const;
const round = `M${X - RADIUS},${Y}a${RADIUS},${RADIUS} 0 1 0 ${RADIUS * 2},0a${RADIUS},${RADIUS} 0 1 0 ${-RADIUS * 2},0Z`;
const crater = (right: number, down: number, radius: number) =>
  disc(X + right, Y + down, radius, { fill: mix(goldLight, paperLine, 0.4), alpha: 0.55 });
const swallow = (x: number, y: number, size: number) =>
  path('M-30,-14C-14,-16 -4,-8 0,0C6,-10 18,-16 34,-12C18,-8 8,2 2,10L-4,10C-8,0 -18,-8 -30,-14Z', { fill: ink }, [
    x,
    y,
    size,
  ]);
const far = mix(jade, mist, 0.55);

/** Cards in the order of their tabs. */
export const cards: readonly Card[] = [
  {
    scene: { time: 'night', moon, things: [['pagoda', 0.575, 0.8]] },
    face: [
      disc(X, Y, RADIUS, { fill: mix(goldLight, paper, 0.5) }),
      crater(-150, -90, 54),
      crater(-196, 10, 30),
      crater(170, -60, 66),
      crater(90, -190, 30),
    ],
    front(pen) {
      paint(pen, [
        ...osmanthus([800, -10], [742, 40], [694, 84], [664, 140]),
        cloud(150, 806, 2.3, mix(night, mist, 0.5)),
        group([118, 690, 1.15], ...rabbit),
        cloud(-14, 818, 4.4, mix(night, mist, 0.78)),
      ]);
    },
  },
  {
    scene: { time: 'dusk', moon, lanterns: true, things: [] },
    face: [
      disc(X, Y, RADIUS, { fill: mix(goldLight, orange, 0.25) }),
      path(rays(X, Y, RADIUS, 14), { fill: mix(goldLight, paper, 0.5), alpha: 0.7 }),
    ],
    front(pen) {
      paint(pen, [cloud(-40, 822, 4, mix(paper, orange, 0.3)), cloud(470, 822, 4.4, mix(paper, orange, 0.4))]);
      placed(pen, 10, 470, 1.75, () => thingArt.stoneLionLeft(pen));
      placed(pen, 562, 470, 1.75, () => thingArt.stoneLion(pen));
    },
  },
  {
    scene: { time: 'day', moon, things: [['willow', 0.562, 0.72]] },
    face: [
      inside(
        round,
        disc(X, Y, RADIUS, { fill: mix(paper, mist, 0.25) }),
        disc(X - 130, Y - 110, 62, { fill: mix(orange, paper, 0.35) }),
        path(
          `M100,700V420C190,380 230,250 300,270C360,290 380,400 460,390C540,380 560,300 620,330C680,360 700,420 720,700Z`,
          {
            fill: mix(far, paper, 0.35),
          },
        ),
        path(`M100,700V480C200,470 260,400 330,430C420,470 520,440 590,420C640,410 700,460 720,700Z`, { fill: far }),
      ),
      swallow(250, 190, 0.8),
      swallow(586, 236, 1),
    ],
    front(pen) {
      placed(pen, 566, -24, 0.9, () => branch(pen, 'above'));
      placed(pen, -34, 604, 0.94, () => branch(pen, 'below'));
    },
  },
];

export function card(pen: Pen, kind: number, scale: number): void {
  const { scene, face, front } = cards[kind]!;
  const [width, height] = SKY;
  pen.drawImage(drawScene({ width, height }, scene, 11 + kind, scale), 0, 0, width, height);
  paint(pen, face);
  front(pen);
  paint(pen, frame(SKY, lacquer, 1));
}

/** Area in which the hero may be seen. Its lower part follows the moon's edge, so that he doesn't reach over it. */
const IN_MOON = 'M-200,-430H200V-195H172A172,172 0 0 1 -172,-195H-200Z';
const ZOOM = 1.5;
const BREATH = 3600;

/** A hero who breathes. His origin is below the middle of the moon. */
export const heroInMoon = (hero: number): Puppet => ({
  pictures: {
    bust(pen) {
      pen.clip(outlineOf(IN_MOON));
      pen.translate(-PORTRAIT.width / 2, -PORTRAIT.height);
      paintPerson(pen, looksOfHero(heroNames[hero - 1]!), 2);
    },
  },
  parts: [{ name: 'bust', scaleX: ZOOM, scaleY: ZOOM }],
  animations: { stand: { ms: BREATH, tracks: { bust: { scaleY: sway(BREATH, 1, 1.01) } } } },
  reach: PORTRAIT.height + 12,
});

/** Size of the ring around the moon. It has the colour of the hero's quality. */
export const RING = [580, 580] as const;
export function ring(pen: Pen, quality: number): void {
  const color = theme.quality[quality]!;
  const band = (radius: number, line: string, width: number) => disc(290, 290, radius, { line, width });
  paint(pen, [
    band(RADIUS, ink, 26),
    band(RADIUS, color, 21),
    band(RADIUS + 6, mix(color, paper, 0.5), 3),
    band(RADIUS - 9, lacquer, 3),
    band(RADIUS - 13, gold, 3),
  ]);
}
