/** Signs on the field of a line-up: numbered flags, flags of attack and defence, and the swords between two legions. */

import { mix } from '../../../src/engine/theme/mix';
import { theme } from '../../../src/engine/theme/theme';
import { POST, type POSTS } from '../../../src/plans/drill/posts';
import type { Pen } from '../canvas';
import { drawGlyph } from '../emblems/emblem';
import type { Pictures } from '../painted';
import { type Camp, standard } from '../places/things/camp';

const { paperLine, inkSoft, ink, seal } = theme.color;
const FULL = 1.9;
const DULL = mix(paperLine, inkSoft, 0.35);

const post = (sign: string, camp: Camp, side = 1, cloth?: string): Pictures[string] => ({
  size: [POST.width, POST.height],
  draw: (pen) => standard(pen, POST.width / 2, POST.height - POST.ground, camp, FULL, side, sign, cloth),
});

const flags: Record<(typeof POSTS)[number], Pictures[string]> = {
  post1: post('一', '魏'),
  post2: post('二', '魏'),
  post3: post('三', '魏'),
  post4: post('四', '魏'),
  post5: post('五', '魏'),
  postEmpty: post('空', '群', -1, DULL),
  blueAttacks: post('攻', '魏'),
  blueDefends: post('守', '魏'),
  redAttacks: post('攻', '吴', -1),
  redDefends: post('守', '吴', -1),
};

const SWORDS = 150;
const EDGE = 5;
function swords(pen: Pen, color: string): void {
  const size = SWORDS - EDGE * 2;
  for (const [x, y] of [
    [-1, 0],
    [1, 0],
    [0, -1],
    [0, 1],
  ] as const)
    drawGlyph(pen, 'crossed-swords', EDGE + x * 3, EDGE + y * 3, size, ink);
  drawGlyph(pen, 'crossed-swords', EDGE, EDGE, size, color);
}

export const postPictures: Pictures = {
  ...flags,
  swords: { size: [SWORDS, SWORDS], draw: (pen) => swords(pen, seal) },
  swordsApart: { size: [SWORDS, SWORDS], draw: (pen) => swords(pen, mix(paperLine, inkSoft, 0.45)) },
};
