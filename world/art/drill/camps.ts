/** The yards before the camp's buildings: the hall, the people who have come, and the tools of the place. */
import type { Canvas } from '@napi-rs/canvas';
import { theme } from '../../../src/engine/theme/theme';
import { camps } from '../../tables/features/drill/camps';
import { drawing, type Pen } from '../canvas';
import { toPng } from '../encode';
import { paint, path } from '../interface/shapes';
import type { Pictures } from '../painted';
import { type FolkName, looksOfFolk } from '../people/townsfolk';
import { drawWalker } from '../people/walkers/figure';
import { type View, walkerOf } from '../people/walkers/Walker';
import { folder } from '../places/folder';
import { jade, seal } from '../places/paint/colors';
import { placed } from '../places/paint/paths';
import { palisade, standard, tent, warDrum, weaponRack } from '../places/things/camp';
import { drawHouse, type House, lantern } from '../places/things/house';
import { thingArt } from '../places/tiles/thingArt';
import type { Recipe } from '../Recipe';
import { roundButton } from './hub';
import { plain } from './plain';

const STAGE = { width: 1920, height: 1080 };
const HORIZON = 392;
const FLOOR = 660;

interface Yard {
  sign: string;
  bays: House['bays'];
  cloth: string;
  people: readonly (readonly [folk: FolkName, x: number, view: View])[];
  things: (pen: Pen) => void;
}

const yards: Readonly<Record<string, Yard>> = {
  募兵处: {
    sign: '募',
    bays: 'wpdpw',
    cloth: seal,
    people: [
      ['farmhand', 150, 'side'],
      ['farmer', 236, 'side'],
      ['peddler', 322, 'side'],
      ['farmhand', 408, 'side'],
      ['bandit', 494, 'side'],
      ['guardShu', 800, 'front'],
      ['guardShu', 872, 'front'],
      ['guardShu', 944, 'front'],
    ],
    things: (pen) => placed(pen, 1110, FLOOR + 64, 1.9, () => warDrum(pen, 0, 0)),
  },
  军令台: {
    sign: '令',
    bays: 'wwdww',
    cloth: jade,
    people: [
      ['captain', 300, 'front'],
      ['guardWei', 210, 'front'],
      ['guardWei', 390, 'front'],
      ['magistrate', 800, 'front'],
      ['elder', 886, 'front'],
    ],
    things: (pen) => placed(pen, 1110, FLOOR + 64, 1.7, () => weaponRack(pen, 0, 0)),
  },
  旗坊: {
    sign: '旗',
    bays: 'oodoo',
    cloth: theme.quality[3]!,
    people: [
      ['maid', 300, 'front'],
      ['girl', 386, 'front'],
      ['grandmother', 800, 'front'],
      ['maid', 880, 'front'],
    ],
    things(pen) {
      for (const [place, camp] of (['魏', '蜀', '吴', '群'] as const).entries())
        standard(pen, 1020 + place * 62, FLOOR + 60 - (place % 2) * 14, camp, 1.2);
    },
  },
};

function paintYard(pen: Pen, name: string): void {
  const yard = yards[name] ?? Object.values(yards)[0]!;
  plain(pen, -120, HORIZON, 1.25);
  palisade(pen, -10, HORIZON + 74, STAGE.width + 20, 5);
  for (const [x, camp] of [
    [170, '蜀'],
    [1150, '蜀'],
  ] as const)
    tent(pen, x, HORIZON + 150, camp, 1.7);
  placed(pen, 1290, HORIZON + 40, 1.5, () => thingArt.blossom(pen));
  placed(pen, 1660, HORIZON + 30, 1.5, () => thingArt.pineOld(pen));
  placed(pen, 660, FLOOR, 1.55, () => {
    drawHouse(pen, -160, 0, 320, { bays: yard.bays, sign: name, seed: 4, height: 96 });
    // The sign is wider than the door, so they hang beside both.
    for (const side of [-1, 1]) lantern(pen, side * 64, -84, 1.05);
  });
  standard(pen, 300, FLOOR + 20, '蜀', 1.5, 1, yard.sign, yard.cloth);
  standard(pen, 1010, FLOOR + 20, '群', 1.5, -1, '汉', jade);
  yard.things(pen);
  yard.people.forEach(([folk, x, view], index) =>
    placed(pen, x, FLOOR + 76 + (index % 2) * 8, 1.05, () =>
      drawWalker(pen, walkerOf(looksOfFolk(folk)!), view, index % 2 ? 1 : 0),
    ),
  );
}

const campYard = (name: string): Canvas => drawing(STAGE.width, STAGE.height, (pen) => paintYard(pen, name));

const files = folder('img/background', 'png');

export const campRecipe: Recipe = {
  kind: 'yards of the camp',
  matches: files.matches,
  addresses: () => camps.flatMap((row) => (row ? [files.address(row.background)] : [])),
  make: (address) => toPng(campYard(files.name(address))),
};

const ROUND = 96;
const { gold, goldLight, ink, paper } = theme.color;
const chevron = (side: 1 | -1) =>
  roundButton(ROUND, (pen, lift) =>
    paint(pen, [path('M-9,-20L11,0L-9,20', { line: goldLight, width: 9 }, [ROUND / 2, ROUND / 2 - lift, side, 1])]),
  );

export const campPictures: Pictures = {
  left: chevron(-1),
  right: chevron(1),
  hourglass: {
    size: [36, 36],
    draw: (pen) =>
      paint(pen, [
        path('M8,4H28C28,14 20,16 20,18C20,20 28,22 28,32H8C8,22 16,20 16,18C16,16 8,14 8,4Z', {
          fill: paper,
          line: ink,
          width: 2.4,
        }),
        path('M12,30C13,25 17,24 18,22C19,24 23,25 24,30ZM14,10H22L18,16Z', { fill: gold }),
        path('M6,4H30M6,32H30', { line: ink, width: 4 }),
      ]),
  },
};
