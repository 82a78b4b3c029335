/** The point boxes of the day, from plain wood to red lacquer. Each is drawn shut and, below that, open and empty. */
import { mix } from '../../../src/engine/theme/mix';
import { theme } from '../../../src/engine/theme/theme';
import type { AtlasPicture } from '../atlas';
import { disc, group, inside, path, rect, type Shape } from '../interface/shapes';
import * as d from './draw';

const { gold, goldLight, ink, inkSoft, jade, mist, paper, seal } = d;

/** Colours of the wood and of the metal bands, the poorest box first. */
const KINDS = [
  ['#8a5a36', mix(mist, inkSoft, 0.35)],
  [mix(theme.quality[2]!, ink, 0.15), mist],
  [mix(jade, ink, 0.1), gold],
  [mix(theme.quality[3]!, ink, 0.2), goldLight],
  [seal, goldLight],
] as const;

/** Size in which the shapes below are written; `SIZE` is the size in the atlas. */
const DRAWN = { width: 160, height: 140 };
const SIZE: d.Size = [128, 112];

const LID = 'M14,60V44C14,22 28,12 48,12H112C132,12 146,22 146,44V60Z';
const BODY = 'M12,64H148V118Q148,126 140,126H20Q12,126 12,118Z';
const INSIDE = 'M27,62V28C27,12 36,4 52,4H108C124,4 133,12 133,28V62Z';

const shaded = (color: string, share = 0.3) => mix(color, ink, share);

const bands = (metal: string, y: number, height: number): Shape[] =>
  [30, 112].flatMap((x) => [
    rect(x, y, 18, height, 0, { fill: metal, line: ink, width: 3 }),
    rect(x + 12, y + 2, 5, height - 4, 0, { fill: shaded(metal) }),
  ]);

const rim = (metal: string, y: number): Shape[] => [
  rect(7, y, 146, 13, 3, { fill: metal, line: ink, width: 4 }),
  path(`M12,${y + 3.5}H140`, { line: mix(metal, paper, 0.55), width: 2.5 }),
];

const body = (wood: string, metal: string): Shape[] => [
  path(BODY, { fill: wood }),
  inside(
    BODY,
    path('M0,104H160V130H0ZM136,60H160V130H136Z', { fill: shaded(wood) }),
    path('M12,84H148', { line: shaded(wood, 0.45), width: 2.5 }),
    ...bands(metal, 64, 66),
  ),
  path(BODY, { line: ink, width: 5 }),
];

const shut = (wood: string, metal: string): Shape[] => [
  ...body(wood, metal),
  path(LID, { fill: wood }),
  inside(
    LID,
    path('M0,10H160V24H0Z', { fill: mix(wood, paper, 0.28) }),
    path('M134,0H160V70H134Z', { fill: shaded(wood) }),
    ...bands(metal, 8, 60),
  ),
  path(LID, { line: ink, width: 5 }),
  ...rim(metal, 58),
  path('M66,58H94V76Q94,88 80,92Q66,88 66,76Z', { fill: mix(metal, goldLight, 0.35), line: ink, width: 4 }),
  disc(80, 71, 4.5, { fill: ink }),
  path('M80,71V81', { line: ink, width: 4 }),
];

const open = (wood: string, metal: string): Shape[] => [
  path('M16,62V26C16,4 30,-6 50,-6H110C130,-6 144,4 144,26V62Z', { fill: wood, line: ink, width: 5 }),
  path(INSIDE, { fill: shaded(seal, 0.45), line: metal, width: 4 }),
  path('M27,40Q80,54 133,40V64H27Z', { fill: shaded(seal, 0.68) }),
  ...body(wood, metal),
  ...rim(metal, 60),
];

/** Pictures of all boxes. The first is named "Task_box_hl", the last "Task_box_hl5". */
export const chests = (): AtlasPicture[] =>
  KINDS.map(([wood, metal], index) =>
    d.states(`Task_box_hl${index ? index + 1 : ''}`, SIZE, 2, ([width], state) => [
      group([0, 8, width / DRAWN.width], ...(state ? open : shut)(wood, metal)),
    ]),
  );
