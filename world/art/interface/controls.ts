/** Buttons, tabs, fields and bars, each drawn for one of its states. */
import { mix } from '../../../src/engine/theme/mix';
import { theme } from '../../../src/engine/theme/theme';
import { CLOUD_SCROLL } from './frames';
import { disc, inset, inside, path, rect, type Shape } from './shapes';

type Size = readonly [width: number, height: number];

const { paper, paperDeep, paperLine, ink, inkSoft, lacquer, lacquerLight, gold, goldLight, seal, jade } = theme.color;

/** Indexes of a control's states, in the order of its picture. */
const [NORMAL, OVER, PRESSED] = [0, 1, 2];

interface Coat {
  face: string;
  /** Colour of the edge below the face, which makes a button look thick. */
  lip: string;
  line: string;
}

/** Colours of one kind of button in its four states: normal, under the pointer, pressed, grey. */
function coats(face: string, lip: string, line: string): readonly Coat[] {
  return [
    { face, lip, line },
    { face: mix(face, goldLight, 0.09), lip, line: goldLight },
    { face: mix(face, ink, 0.3), lip: ink, line: mix(line, lacquer, 0.35) },
    {
      face: mix(paperLine, inkSoft, 0.22),
      lip: mix(paperLine, inkSoft, 0.55),
      line: mix(paperLine, inkSoft, 0.45),
    },
  ];
}

const LACQUER = coats(lacquerLight, lacquer, gold);
const SEAL = coats(seal, mix(seal, ink, 0.45), goldLight);
const JADE = coats(jade, mix(jade, ink, 0.45), goldLight);

/** Pixels by which a pressed button sinks. */
const SUNK = 5;

function button([width, height]: Size, state: number, kinds: readonly Coat[], scrolls: boolean): Shape[] {
  const { face, lip, line } = kinds[state]!;
  const top = state === PRESSED ? SUNK : 0;
  const depth = state === PRESSED ? 3 : 6;
  const middle = top + (height - 6) / 2 + 1;
  return [
    rect(0, top, width, height - top, 9, { fill: ink }),
    rect(2, top + 2, width - 4, height - top - 4, 7.5, { fill: lip }),
    rect(2, top + 2, width - 4, height - top - 4 - depth, 7.5, { fill: face }),
    ...(state === NORMAL || state === OVER
      ? [path(`M10,${top + 3.5}H${width - 10}`, { line: mix(face, paper, 0.3), width: 1.6 })]
      : []),
    rect(8, top + 8, width - 16, height - top - 16 - depth, 4, { line, width: 1.8 }),
    ...(scrolls
      ? [
          path(CLOUD_SCROLL, { line, width: 2 }, [30, middle, 0.95]),
          path(CLOUD_SCROLL, { line, width: 2 }, [width - 30, middle, -0.95, 0.95]),
        ]
      : []),
  ];
}

export const lacquerButton = (size: Size, state: number) => button(size, state, LACQUER, true);
export const lacquerPlainButton = (size: Size, state: number) => button(size, state, LACQUER, false);
export const sealButton = (size: Size, state: number) => button(size, state, SEAL, true);
export const sealPlainButton = (size: Size, state: number) => button(size, state, SEAL, false);

/** A small square button with a sign on it. */
export function signButton(sign: string) {
  return ([width, height]: Size, state: number): Shape[] => {
    const { face, lip, line } = LACQUER[state]!;
    const top = state === PRESSED ? 4 : 0;
    const signed = state === NORMAL || state === OVER ? goldLight : line;
    return [
      rect(0, top, width, height - top, 8, { fill: ink }),
      rect(2, top + 2, width - 4, height - top - 4, 6.5, { fill: lip }),
      rect(2, top + 2, width - 4, height - top - (state === PRESSED ? 6 : 10), 6.5, { fill: face }),
      path(sign, { line: signed, width: 6 }, [0, top]),
    ];
  };
}

const roundButton =
  (kinds: readonly Coat[], sign: string, width: number) =>
  (_size: Size, state: number): Shape[] => {
    const { face, lip } = kinds[state]!;
    const shift = state === PRESSED ? 1 : 0;
    return [
      disc(36, 36, 34, { fill: ink }),
      disc(36, 36, 32, { fill: state === OVER ? goldLight : gold }),
      disc(36, 36, 28.6, { fill: lip }),
      disc(36, 35 + shift, 27, { fill: face }),
      path(sign, { line: paper, width }, [0, shift]),
    ];
  };
export const closeButton = roundButton(SEAL, 'M25,23Q34,33 48,47M48,23Q37,34 24,48', 6);
export const addButton = roundButton(JADE, 'M22,35H50M36,21V49', 7);

/** Index of an active tab's state. */
const TAB_ON = 2;

export function tab([width, height]: Size, state: number): Shape[] {
  const outline = `M1,${height + 2}V9Q1,1 9,1H${width - 9}Q${width - 1},1 ${width - 1},9V${height + 2}`;
  if (state === TAB_ON) {
    return [
      path(outline, { fill: paper, line: ink, width: 2 }),
      path(`M2,6V9Q2,2 9,2H${width - 9}Q${width - 2},2 ${width - 2},9V6Z`, { fill: seal }),
    ];
  }
  const { face, line } = LACQUER[state]!;
  return [
    path(outline, { fill: face, line: ink, width: 2 }),
    rect(5.8, 5.8, width - 11.6, height - 9.6, 3, { line, width: 1.6 }),
  ];
}

/** Pixels by which the active tab reaches over the panel beside it. */
const OVERLAP = 12;

export function sideTab([width, height]: Size, state: number): Shape[] {
  const left = state === TAB_ON ? 0 : OVERLAP;
  const right = width - 1;
  const round = `Q${right},1 ${right},11V${height - 11}Q${right},${height - 1} ${right - 10},${height - 1}`;
  const outline = `M${left},1H${right - 10}${round}H${left}`;
  if (state === TAB_ON) {
    const line = `M${OVERLAP},5H${width - 13}Q${width - 7},5 ${width - 7},11V${height - 11}Q${width - 7},${height - 5} ${width - 13},${height - 5}H${OVERLAP}`;
    return [
      path(`${outline}Z`, { fill: paper }),
      path(outline, { line: ink, width: 2 }),
      path(line, { line: paperLine, width: 2 }),
    ];
  }
  const { face, line } = LACQUER[state]!;
  return [
    path(`${outline}Z`, { fill: face }),
    path(outline, { line: ink, width: 2 }),
    rect(left + 5, 7, width - left - 12, height - 14, 5, { line, width: 2 }),
  ];
}

const TICK = 'M11,24C15,26 18,31 20,36C25,24 32,14 42,5C34,20 27,32 22,43C19,44 18,43 17,41C16,35 14,29 11,24Z';

export function check(size: Size, state: number): Shape[] {
  return [
    inset(size, 0, 8, { fill: ink }),
    inset(size, 2, 6.5, { fill: lacquerLight }),
    inset(size, 6, 4, { fill: paper }),
    path('M6,10V8q0,-2 2,-2H40q2,0 2,2V10Z', { fill: paperDeep }),
    ...(state ? [path(TICK, { fill: seal, line: seal, width: 2 })] : []),
  ];
}

export function row([width, height]: Size, state: number): Shape[] {
  const size: Size = [width, height];
  if (!state) {
    return [inset(size, 1, 7, { fill: paperDeep, alpha: 0.6 }), inset(size, 1, 7, { line: paperLine, width: 2 })];
  }
  return [
    inset(size, 1, 7, { fill: goldLight }),
    path(`M8,2V${height - 2}H7Q2,${height - 2} 2,${height - 7}V7Q2,2 7,2Z`, { fill: seal }),
    inset(size, 1, 7, { line: seal, width: 2 }),
  ];
}

export const sliderTrack = (size: Size): Shape[] => [
  inset(size, 0, 9, { fill: ink }),
  inset(size, 3, 6, { fill: lacquer }),
];

export const sliderFill = ([width]: Size): Shape[] => [
  path(`M${width},0H6A6,6 0 0 0 6,12H${width}Z`, { fill: gold }),
  inside(`M0,0H${width}V12H0Z`, path(`M6,2.6H${width + 2}`, { line: goldLight, width: 1.8 })),
];

export const sliderKnob = (): Shape[] => [
  disc(24, 24, 22, { fill: ink }),
  disc(24, 24, 20, { fill: gold }),
  disc(24, 24, 15, { fill: mix(jade, ink, 0.3) }),
  disc(23, 23, 13, { fill: jade }),
  path('M16,19q3,-6 9,-6', { line: mix(jade, paper, 0.5), width: 2.4 }),
];

export const bar = (size: Size): Shape[] => [
  inset(size, 0, 8, { fill: ink }),
  inset(size, 2, 6.5, { line: gold, width: 1.6 }),
  inset(size, 5, 4, { fill: lacquer }),
];

const BAR_COLORS = [seal, theme.quality[2]!, jade, gold];

export function barFill([width, height]: Size, state: number): Shape[] {
  const color = BAR_COLORS[state]!;
  return [
    rect(0, 0, width, height, 4, { fill: mix(color, ink, 0.22) }),
    rect(0, 0, width, height * 0.58, 4, { fill: color }),
    path(`M5,3.4H${width - 5}`, { line: mix(color, paper, 0.45), width: 1.8 }),
  ];
}

export const barMark = (size: Size): Shape[] => [inset(size, 0, 0, { fill: goldLight })];

export const scrollTrack = (size: Size): Shape[] => [
  inset(size, 0, 10, { fill: ink }),
  inset(size, 2, 8, { fill: lacquer }),
];

export function scrollThumb([width, height]: Size): Shape[] {
  const outline = `M0,8A8,8 0 0 1 ${width},8V${height - 8}A8,8 0 0 1 0,${height - 8}Z`;
  const shade = mix(gold, lacquer, 0.4);
  return [
    path(outline, { fill: goldLight }),
    inside(outline, path(outline, { fill: shade }, [2, 2]), path(outline, { fill: gold }, [-2, -2])),
    inside(outline, path(`M1,${height - 8}V8A7,7 0 0 1 8,1`, { line: goldLight, width: 2 })),
  ];
}

export function field(size: Size, focused: number): Shape[] {
  const edge = focused ? 5 : 3;
  const [width] = size;
  return [
    inset(size, 0, 8, { fill: focused ? ink : lacquerLight }),
    ...(focused ? [inset(size, 2, 6.5, { fill: gold })] : []),
    inset(size, edge, 5, { fill: paperDeep }),
    rect(edge, edge + 3, width - edge * 2, size[1] - edge * 2 - 3, 4.5, { fill: paper }),
  ];
}

export const arrowDown = ([width, height]: Size): Shape[] => [
  path(`M0,0H${width - 5}q5,0 5,5V${height - 5}q0,5 -5,5H0Z`, { fill: lacquerLight }),
  path('M17,23L29,36L41,23', { line: goldLight, width: 5 }),
];

/** A gold arrow on a small disc. */
export const more = (): Shape[] => [
  disc(22, 22, 21, { fill: ink }),
  disc(22, 22, 18, { fill: lacquerLight, line: gold, width: 2 }),
  path('M18,13L27,22L18,31', { line: goldLight, width: 4.5 }),
];

export function toast([width, height]: Size, _state = 0, face: string = lacquer): Shape[] {
  const middle = height / 2;
  const plate = (edge: number, tip: number, fill: string) =>
    path(`M36,${edge}H${width - 36}L${width - tip},${middle}L${width - 36},${height - edge}H36L${tip},${middle}Z`, {
      fill,
    });
  const scroll = { line: gold, width: 2 };
  return [
    plate(1, 2, ink),
    plate(4, 7, face),
    path(`M48,10H${width - 48}M48,${height - 10}H${width - 48}`, scroll),
    path(CLOUD_SCROLL, scroll, [58, middle + 2, 1.2]),
    path(CLOUD_SCROLL, scroll, [width - 58, middle + 2, -1.2, 1.2]),
  ];
}
