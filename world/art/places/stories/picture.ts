/** Draws the places of stories. */
import type { Canvas } from '@napi-rs/canvas';
import { drawLandscape } from '../landscapes/picture';
import { type Pen, placed } from '../paint/paths';
import { shade } from '../paint/things';
import { TILE } from '../terrain/grain';
import { faceArt } from '../tiles/wallArt';
import type { StoryPlan } from './plans';

/** Pixels across, whatever the size of the place. */
const WIDTH = 1920;

export function drawStory(plan: StoryPlan): Canvas {
  const width = plan.rows[0]!.length * TILE;
  const prepare = (pen: Pen) => {
    if (!plan.wall) return;
    for (let x = 0; x < width; x += 2 * TILE) placed(pen, x, 0, 1, () => faceArt[plan.wall!](pen, x / TILE));
    shade(pen, 0, 2 * TILE, width, 14, 0.22);
  };
  return drawLandscape(plan, prepare, WIDTH / width);
}
