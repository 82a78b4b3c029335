/** Posters for the chapters of the story. */
import { mix } from '../../../src/engine/theme/mix';
import { drawing, type Pen, write } from '../canvas';
import { toPng } from '../encode';
import { frame } from '../interface/frames';
import { paint, rect } from '../interface/shapes';
import { drawBackdrop } from '../places/backdrops/picture';
import { type SceneName, scenes } from '../places/backdrops/scenes';
import { placed } from '../places/paint/paths';
import { commandTent, standard, tent, warDrum, watchTower, weaponRack } from '../places/things/camp';
import { nearRail, stoneBridge } from '../places/things/crossings';
import { reeds } from '../places/things/plants';
import { altar, brazier } from '../places/things/rooms';
import { bareTree, blossomTree } from '../places/things/trees';
import { campfire, jar } from '../places/things/yard';
import type { Recipe } from '../Recipe';
import { H, W } from '../stories/moments/brushes';
import { drawMoment } from '../stories/moments/index';
import type { MomentName } from '../stories/moments/plan';
import * as d from './draw';

const { gold, goldLight, ink, lacquer, paper, seal } = d;

const SIZE: d.Size = [640, 760];

interface Poster {
  text: string;
  scene: SceneName;
  /** Draws things in front of the scene, the farthest first. */
  things(pen: Pen): void;
}

const chapter = (text: string, scene: SceneName, things: Poster['things']): Poster => ({ text, scene, things });

/**
 * Draws a part of a great moment, from `left` on. A smaller `depth` leaves out the picture's foot, where words may
 * stand.
 */
function partOf(pen: Pen, moment: MomentName, left: number, depth = H): void {
  const scale = SIZE[1] / depth;
  pen.drawImage(drawMoment(moment), -left * scale, 0, W * scale, H * scale);
}

const posters: Readonly<Record<string, Poster>> = {
  'NewUI_Mission_PList.Dir/chapter0': chapter('桃园结义', 'Grassland', (pen) => {
    blossomTree(pen, 250, 500, 1.5, 3);
    blossomTree(pen, 560, 560, 2.4, 1);
    placed(pen, 370, 660, 2, () => altar(pen, 0, 0));
    placed(pen, 240, 690, 2, () => jar(pen, 0, 0));
    blossomTree(pen, 60, 790, 2.6, 2);
  }),
  'NewUI_Mission_PList.Dir/chapter1': chapter('黄巾之乱', 'Wasteland', (pen) => {
    for (const [x, y, size] of [
      [270, 480, 1.3],
      [420, 470, 1.2],
      [560, 500, 1.5],
    ] as const)
      tent(pen, x, y, '群', size);
    bareTree(pen, 560, 660, 2.2, 2);
    standard(pen, 330, 690, '群', 2.4, 1, '黄', gold);
    placed(pen, 470, 690, 2, () => campfire(pen, 0, 0));
  }),
  'NewUI_Mission_PList.Dir/chapter2': chapter('屯兵新野', 'DirtField', (pen) => {
    placed(pen, 250, 500, 1.5, () => watchTower(pen, 0, 0));
    placed(pen, 450, 590, 2, () => commandTent(pen, 0, 0));
    standard(pen, 600, 690, '蜀', 2.2, -1, '刘');
    placed(pen, 260, 690, 2, () => weaponRack(pen, 0, 0));
  }),
  'NewUI_Mission_PList.Dir/chapter3': chapter('博望设伏', 'Lava1', (pen) => {
    for (const [x, y, size] of [
      [220, 500, 1.6],
      [560, 490, 1.8],
      [480, 530, 1.4],
    ] as const)
      bareTree(pen, x, y, size, x);
    standard(pen, 400, 690, '魏', 2.4, 1, '曹');
    placed(pen, 260, 680, 2, () => campfire(pen, 0, 0));
    placed(pen, 560, 700, 2.6, () => campfire(pen, 0, 0));
  }),
  'NewUI_Mission_PList.Dir/chapter4': chapter('长坂风云', 'Desert', (pen) => {
    stoneBridge(pen, { x: 180, y: 560, width: 460, depth: 90 });
    nearRail(pen, { x: 180, y: 560, width: 460, depth: 90 });
    bareTree(pen, 570, 540, 2, 5);
    standard(pen, 400, 610, '蜀', 2, 1, '张');
    reeds(pen, 240, 720, 3, 3);
    reeds(pen, 560, 730, 3, 5);
  }),
  'NewUI_Mission_PList.Dir/chapter5': chapter('赤壁鏖兵', 'Ship', (pen) => {
    placed(pen, 270, 640, 2.2, () => brazier(pen, 0, 0));
    placed(pen, 420, 660, 2.4, () => warDrum(pen, 0, 0));
    standard(pen, 590, 700, '吴', 2.6, -1, '周');
  }),
  // The poster's title covers the city's name, which is written in the picture of the moment.
  'NewUI_Mission_PList.Dir/chapter6': chapter('董卓乱京', 'Wasteland', (pen) => partOf(pen, 'palace', 0)),
  'NewUI_Mission_PList.Dir/chapter7': chapter('虎牢关前', 'Wasteland', (pen) => partOf(pen, 'duel', 700)),
  'NewUI_Mission_PList.Dir/chapter8': chapter('官渡烽烟', 'Wasteland', (pen) => partOf(pen, 'granary', 0)),
  // The realm of wars tells the first chapter as a memory.
  'NewUI_Mission_PList.Dir/chapter9': chapter('为了一顿饭', 'Wasteland', (pen) => partOf(pen, 'firewood', 340, 880)),
};

/** Fills the whole poster with a scene, whatever its proportions. */
function backdrop(pen: Pen, scene: SceneName): void {
  const [width, height] = SIZE;
  const picture = drawBackdrop(scenes[scene], 3);
  const scale = Math.max(width / picture.width, height / picture.height);
  pen.imageSmoothingQuality = 'high';
  const [across, down] = [picture.width * scale, picture.height * scale];
  pen.drawImage(picture, (width - across) / 2, (height - down) / 2, across, down);
}

function drawPoster(pen: Pen, { scene, things, text }: Poster): void {
  const [width, height] = SIZE;
  pen.beginPath();
  pen.roundRect(1, 1, width - 2, height - 2, 10);
  pen.clip();
  backdrop(pen, scene);
  things(pen);
  title(pen, text);
  paint(pen, frame(SIZE, lacquer, 2));
}

/** Writes the title from top to bottom on a red strip. */
function title(pen: Pen, text: string): void {
  const height = 96 * text.length;
  paint(pen, [
    rect(40, 44, 116, height + 40, 10, { fill: ink }),
    rect(44, 48, 108, height + 32, 7, { fill: seal }),
    rect(51, 55, 94, height + 18, 4, { line: goldLight, width: 2 }),
  ]);
  [...text].forEach((character, index) => {
    write(pen, character, 98, 112 + index * 96, 84, paper, { edges: [[mix(seal, ink, 0.6), 6]] });
  });
}

const matches = new RegExp(`^image/(${Object.keys(posters).join('|').replaceAll('.', '\\.')})\\.png$`);

export const largeRecipe: Recipe = {
  kind: 'posters of chapters',
  source: import.meta.url,
  matches,
  addresses: () => Object.keys(posters).map((name) => `image/${name}.png`),
  make(address) {
    const poster = posters[matches.exec(address)![1]!]!;
    return toPng(drawing(...SIZE, (pen) => drawPoster(pen, poster)));
  },
};
