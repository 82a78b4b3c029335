/** Draws the places of stories. */
import { type Canvas, createCanvas } from '@napi-rs/canvas';
import { drawLandscape } from '../places/landscapes/picture';
import { type Pen, placed } from '../places/paint/paths';
import { shade } from '../places/paint/things';
import { TILE } from '../places/terrain/grain';
import { faceArt } from '../places/tiles/wallArt';
import type { StoryPlan } from './plans';

export const STAGE = { width: 1920, height: 1080 };

/** Scales a picture so that its middle fills the stage. */
export function onStage(picture: Canvas): Canvas {
  const { width, height } = STAGE;
  const canvas = createCanvas(width, height);
  const pen = canvas.getContext('2d');
  pen.imageSmoothingQuality = 'high';
  const scale = Math.max(width / picture.width, height / picture.height);
  const [across, down] = [picture.width * scale, picture.height * scale];
  pen.drawImage(picture, (width - across) / 2, (height - down) / 2, across, down);
  return canvas;
}

/** Adds ground at both sides of a place, so that it is as wide as the stage when its rows fill the height. */
function widened({ rows, things, ...plan }: StoryPlan, more: number): StoryPlan {
  return {
    ...plan,
    rows: rows.map((row) => row[0]!.repeat(more) + row + row.at(-1)!.repeat(more)),
    things: things.map(([name, column, row]) => [name, column + more, row]),
  };
}

export function drawStory(place: StoryPlan): Canvas {
  const columns = (place.rows.length * STAGE.width) / STAGE.height;
  const plan = widened(place, Math.max(0, Math.ceil((columns - place.rows[0]!.length) / 2)));
  const width = plan.rows[0]!.length * TILE;
  const prepare = (pen: Pen) => {
    if (!plan.wall) return;
    for (let x = 0; x < width; x += 2 * TILE) placed(pen, x, 0, 1, () => faceArt[plan.wall!](pen, x / TILE));
    shade(pen, 0, 2 * TILE, width, 14, 0.22);
  };
  return onStage(drawLandscape(plan, prepare, STAGE.height / (plan.rows.length * TILE)));
}
