/** Small plates with a sign: skills, talents, bonds, states, and the reach of attacks. */
import { mix } from '../../../src/engine/theme/mix';
import { theme } from '../../../src/engine/theme/theme';
import type { AnimationName } from '../../tables/battle/animations';
import type { StateFamily, StateName } from '../../tables/battle/states';
import { type Pen, write } from '../canvas';
import { drawEmblem, type Emblem, type OutlineName } from '../emblems/emblem';
import { type PaintName, paints } from '../emblems/paints';
import { disc, inset, inside, paint, path, type Shape } from '../interface/shapes';
import { PLATE } from './plates';
import { type SkillPicture, skillPictures } from './skills';

const { ink, gold, goldLight, paper, seal, jade, lacquer, night } = theme.color;

const SQUARE = 'M12,5H84Q91,5 91,12V84Q91,91 84,91H12Q5,91 5,84V12Q5,5 12,5Z';
const EIGHT = 'M30,4H66L92,30V66L66,92H30L4,66V30Z';

function ground(outline: string, color: string): Shape[] {
  return [
    path(outline, { fill: ink, line: ink, width: 6 }),
    path(outline, { fill: mix(color, ink, 0.5) }),
    inside(
      outline,
      disc(40, 38, 44, { fill: mix(color, ink, 0.24) }),
      disc(34, 30, 24, { fill: mix(color, ink, 0.06) }),
    ),
    path(outline, { line: gold, width: 3 }),
  ];
}

/** Own skills of several heroes look alike, so each shows the first character of its name. */
const drawInitial = (pen: Pen, name: string) => write(pen, name[0]!, 72, 74, 30, goldLight, { edges: [[ink, 8]] });

/** Draws a skill. `ownName` is the name of a skill that only one hero has. */
export function drawSkill(pen: Pen, { ground: color, ...emblem }: SkillPicture, ownName?: string): void {
  paint(pen, ground(SQUARE, paints[color]));
  drawEmblem(pen, emblem, 14, 14, 68);
  if (ownName) drawInitial(pen, ownName);
}

const ROUND = 'M48,3a45,45 0 1 0 .1,0Z';

/** Draws a skill of a magic weapon, in a round mount. */
export function drawMounted(pen: Pen, { ground: color, ...emblem }: SkillPicture): void {
  paint(pen, [...ground(ROUND, paints[color]), path(ROUND, { line: goldLight, width: 4 })]);
  drawEmblem(pen, emblem, 20, 20, 56);
}

/** Draws one or two characters on a plate with eight corners. Bonds have two. */
function drawBond(pen: Pen, words: string): void {
  paint(pen, ground(EIGHT, seal));
  const characters = [...words];
  const size = characters.length > 1 ? 42 : 62;
  characters.forEach((character, index) => {
    const y = 49 + (index - (characters.length - 1) / 2) * size * 0.92;
    write(pen, character, 48, y, size, goldLight, { edges: [[mix(seal, ink, 0.7), 7]] });
  });
}

const TALENTS = {
  武勇: ['crossed-swords', 'steel'],
  铁骨: ['breastplate', 'iron'],
  神算: ['wisdom', 'paper'],
  静心: ['meditation', 'ice'],
  神行: ['wingfoot', 'goldLight'],
  洪福: ['shamrock', 'green'],
  连斩: ['crossed-slashes', 'steel'],
  反击: ['shield-reflect', 'copper'],
  饮血: ['life-tap', 'red'],
  会心: ['bullseye', 'red'],
  龙胆: ['spiked-dragon-head', 'jade'],
  坚忍: ['shield', 'iron'],
  护心: ['eye-shield', 'blue'],
  养生: ['gourd', 'copper'],
  深谋: ['book-aura', 'goldLight'],
  哀兵: ['tattered-banner', 'paper'],
  破阵: ['sword-break', 'steel'],
  统御: ['rally-the-troops', 'goldLight'],
  鬼谋: ['evil-eyes', 'purple'],
  仁心: ['hearts', 'rose'],
} as const satisfies Record<string, readonly [OutlineName, PaintName]>;

/** Draws a talent, a hero's own skill, or a bond. The picture of an own skill is that of its animation. */
export function drawEffect(pen: Pen, name: string, animation?: AnimationName): void {
  const talent = Object.hasOwn(TALENTS, name) ? TALENTS[name as keyof typeof TALENTS] : null;
  if (!talent && !animation) return drawBond(pen, name.slice(0, 2));
  const picture: Emblem = talent ? { parts: [talent] } : { parts: skillPictures[animation!].parts };
  paint(pen, ground(EIGHT, talent ? night : mix(jade, night, 0.3)));
  drawEmblem(pen, picture, 17, 17, 62);
  if (!talent) drawInitial(pen, name);
}

/* ---- states ---- */

type Mood = 'bad' | 'good' | 'grave';
/** Only a good state has a bright ring, for players who can't tell red from green. */
const MOODS: Readonly<Record<Mood, readonly [ring: string, ground: string]>> = {
  bad: [mix(seal, paper, 0.12), seal],
  good: [goldLight, jade],
  grave: [gold, lacquer],
};

const STATES: Readonly<Record<StateName | StateFamily, readonly [Mood, OutlineName, PaintName]>> = {
  阵亡: ['grave', 'death-skull', 'bone'],
  防御: ['good', 'shield', 'steel'],
  眩晕: ['bad', 'star-swirl', 'goldLight'],
  混乱: ['bad', 'tornado', 'rose'],
  沉睡: ['bad', 'night-sleep', 'goldLight'],
  封技: ['bad', 'padlock', 'goldLight'],
  隐匿: ['good', 'fluffy-cloud', 'ash'],
  必中: ['good', 'bullseye', 'red'],
  会心: ['good', 'crossed-slashes', 'steel'],
  死亡印记: ['grave', 'evil-eyes', 'red'],
  断疗: ['bad', 'heart-drop', 'rose'],
  护体: ['good', 'aura', 'goldLight'],
  回春: ['good', 'lotus-flower', 'rose'],
  聚气: ['good', 'meditation', 'ice'],
  反震: ['good', 'spiked-shield', 'copper'],
  坚守: ['good', 'checked-shield', 'blue'],
  破釜: ['grave', 'cooking-pot', 'copper'],
  护卫: ['good', 'guards', 'steel'],
  举刀: ['grave', 'broadsword', 'steel'],
  血污: ['bad', 'blood', 'rose'],
  看天: ['grave', 'lightning-storm', 'goldLight'],
  顶锅: ['bad', 'cooking-pot', 'iron'],
  引雷: ['bad', 'lightning-trio', 'goldLight'],
  卡住: ['bad', 'temple-gate', 'wood'],
  重甲: ['good', 'breastplate', 'iron'],
  贪杯: ['bad', 'round-potion', 'copper'],
  抡戟: ['grave', 'spinning-sword', 'steel'],
  暴怒: ['bad', 'shouting', 'goldLight'],
  报名: ['good', 'conversation', 'paper'],
  末句: ['good', 'shouting', 'goldLight'],
  官威: ['grave', 'laurels', 'goldLight'],
  含梅: ['bad', 'plum', 'goldLight'],
  红眼: ['grave', 'evil-eyes', 'red'],
  陷坑: ['bad', 'falling-rocks', 'copper'],
  喘气: ['bad', 'wind-slap', 'ice'],
  连环: ['good', 'crossed-chains', 'steel'],
  火海: ['bad', 'wildfires', 'flame'],
  风墙: ['good', 'tornado', 'goldLight'],
  心虚: ['bad', 'broadsword', 'ash'],
  黄天: ['good', 'aura', 'goldLight'],
  诗兴: ['grave', 'scroll-unfurled', 'paper'],
  中毒: ['bad', 'snake', 'green'],
  灼烧: ['bad', 'flame', 'flame'],
  流血: ['bad', 'droplets', 'rose'],
  虚弱: ['bad', 'shattered-sword', 'steel'],
  破甲: ['bad', 'broken-shield', 'iron'],
  迟缓: ['bad', 'snail', 'copper'],
  失魂: ['bad', 'ghost', 'ice'],
  鼓舞: ['good', 'mighty-force', 'goldLight'],
  坚壁: ['good', 'shield', 'goldLight'],
  疾行: ['good', 'wingfoot', 'ice'],
  明智: ['good', 'wisdom', 'paper'],
};
const STATE_NAMES = Object.keys(STATES) as (StateName | StateFamily)[];

const NUMERALS = '一二三四五六七八九十';
/** Turns a Chinese number into a number: "十六" is 16. */
const numberOf = (numeral: string) =>
  [...numeral].reduce((sum, word) => (word === '十' ? Math.max(sum, 1) * 10 : sum + NUMERALS.indexOf(word) + 1), 0);

type Sign = readonly [Mood, OutlineName, PaintName];

function drawSign(pen: Pen, [mood, outline, color]: Sign): void {
  const [ring, ground] = MOODS[mood];
  paint(pen, [
    disc(48, 48, 47, { fill: ink }),
    disc(48, 48, 44, { fill: ring }),
    disc(48, 48, 39, { fill: mix(ground, ink, 0.62) }),
    disc(46, 45, 35, { fill: mix(ground, ink, 0.45) }),
  ]);
  drawEmblem(pen, { parts: [[outline, color]] }, 13, 12, 70);
}

/** Draws a state by its name, like "中毒·三重". The part behind the dot becomes a number in the corner. */
export function drawState(pen: Pen, name: string, number: number): void {
  const [family, grade] = name.split('·') as [StateName | StateFamily, string?];
  // An address can name a state that the tables don't have.
  drawSign(pen, STATES[family] ?? STATES[STATE_NAMES[number % STATE_NAMES.length]!]);
  if (!grade) return;
  const corner = { face: 'hand', align: 'right', edges: [[ink, 12]] } as const;
  write(pen, String(numberOf(grade.replace('重', ''))), 90, 74, 42, paper, corner);
}

/** Abilities of a unit in a war, in the client's order: attack, spirit, defence, burst, morale, movement. */
const ABILITIES = [
  ['broadsword', 'steel'],
  ['wisdom', 'paper'],
  ['shield', 'steel'],
  ['punch-blast', 'goldLight'],
  ['rally-the-troops', 'goldLight'],
  ['wingfoot', 'ice'],
] as const satisfies readonly (readonly [OutlineName, PaintName])[];
const ARROWS = { up: 'M56,88L73,62L90,88Z', down: 'M56,64L73,90L90,64Z' };

/** Signs of units in wars, by the client's numbers. Abilities have an arrow. */
export const unitSigns = new Map<number, readonly [sign: Sign, arrow?: string]>([
  [1, [STATES.中毒]],
  [2, [['bad', 'lightning-trio', 'goldLight']]],
  [3, [STATES.封技]],
  [4, [['bad', 'star-swirl', 'goldLight']]],
  ...ABILITIES.flatMap(([outline, color], index): [number, [Sign, string]][] => [
    [101 + 2 * index, [['good', outline, color], ARROWS.up]],
    [102 + 2 * index, [['bad', outline, color], ARROWS.down]],
  ]),
]);

export function drawUnitSign(pen: Pen, number: number): void {
  const [sign, arrow] = unitSigns.get(number)!;
  drawSign(pen, sign);
  if (arrow) paint(pen, [path(arrow, { fill: paper, line: ink, width: 5 })]);
}

/* ---- reaches ---- */

interface Point {
  x: number;
  y: number;
}

/** Draws the tiles that an attack reaches. The attacker stands in the middle. */
export function drawArea(pen: Pen, points: readonly Point[], color: string): void {
  // A point far outside the map stands for a line to the right without an end.
  const tiles = points.flatMap((point) =>
    point.x > 100
      ? [
          { x: 1, y: 0 },
          { x: 2, y: 0 },
        ]
      : [point],
  );
  const reach = Math.max(2, ...tiles.flatMap(({ x, y }) => [Math.abs(x), Math.abs(y)]));
  const size = 88 / (reach * 2 + 1);
  const tile = (x: number, y: number, fill: string) => {
    const at = (place: number) => 4 + (place + reach) * size + 1;
    const side = size - 2;
    return path(`M0,0H${side}V${side}H0Z`, { fill, line: ink, width: 1 }, [at(x), at(y)]);
  };
  const covered = new Set(tiles.map(({ x, y }) => `${x},${y}`));
  const shapes: Shape[] = [inset([PLATE, PLATE], 0, 8, { fill: ink })];
  for (let y = -reach; y <= reach; y++)
    for (let x = -reach; x <= reach; x++)
      shapes.push(tile(x, y, covered.has(`${x},${y}`) ? color : mix(lacquer, paper, 0.14)));
  const middle = 4 + (reach + 0.5) * size;
  shapes.push(disc(middle, middle, size * 0.26, { fill: goldLight, line: ink, width: 2 }));
  paint(pen, shapes);
}
