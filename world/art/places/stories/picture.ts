/** Draws the places of stories. */
import type { Canvas } from '@napi-rs/canvas';
import { drawLandscape } from '../landscapes/picture';
import { placed } from '../paint/paths';
import { shade } from '../paint/things';
import { TILE } from '../terrain/grain';
import { faceArt } from '../tiles/wallArt';
import type { StoryPlan } from './plans';

export const drawStory = (plan: StoryPlan): Canvas =>
  drawLandscape(plan, (pen, width) => {
    if (!plan.wall) return;
    for (let x = 0; x < width; x += 2 * TILE) placed(pen, x, -TILE * 0.2, 1, () => faceArt[plan.wall!](pen, x / TILE));
    shade(pen, 0, 1.8 * TILE, width, 18, 0.22);
  });
