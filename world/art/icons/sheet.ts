/** One picture with all icons of the battle's banner, sixteen in a row: first skills, then items used in battle. */
import type { Canvas } from '@napi-rs/canvas';
import { FIRST_ITEM_ICON } from '../../tables/items/items';
import { things } from '../../tables/items/things';
import { drawing, type Pen } from '../canvas';
import { drawEmblem } from '../emblems/emblem';
import { itemPicture } from './items';
import { drawSkill } from './marks';
import { PLATE } from './plates';
import type { SkillPicture } from './skills';

const COLUMNS = 16;
const ROWS = 20;
const CELL = 64;

/** Draws the whole sheet. `skills` are in the order of their numbers, from 1 on. */
export function drawIconSheet(skills: readonly SkillPicture[]): Canvas {
  return drawing(COLUMNS * CELL, ROWS * CELL, (pen) => {
    const at = (index: number, draw: (pen: Pen) => void) => {
      pen.save();
      pen.translate((index % COLUMNS) * CELL, Math.floor(index / COLUMNS) * CELL);
      pen.scale(CELL / PLATE, CELL / PLATE);
      draw(pen);
      pen.restore();
    };
    skills.forEach((skill, index) => {
      at(index + 1, () => drawSkill(pen, skill));
    });
    for (const { id, icon, battle } of things)
      if (battle) at(FIRST_ITEM_ICON + id, () => drawEmblem(pen, itemPicture(`${icon}_${id}`), 0, 0, PLATE));
  });
}
