/** Paints a scene for an activity: a sky, hills, things on the ground, and a hero or a thing in front. */
import type { Canvas } from '@napi-rs/canvas';
import { heroId } from '../../tables/heroes/roster';
import { drawing, type Pen } from '../canvas';
import { drawEmblem, type Emblem } from '../emblems/emblem';
import { looksOf } from '../people/battlers/cast';
import { paintPerson } from '../people/portraits/pictures';
import { PORTRAIT } from '../people/portraits/portrait';
import { chanceAt } from '../places/paint/chance';
import { blend, goldLight, ink, jade, mist, mix, night, orange, paper, seal, veil } from '../places/paint/colors';
import { placed } from '../places/paint/paths';
import { TILE } from '../places/terrain/grain';
import { lantern } from '../places/things/house';
import { thingArt } from '../places/tiles/thingArt';
import type { ThingName } from '../places/tiles/things';
import { thingTiles } from '../places/tiles/tileCatalogue';

/**
 * Colours of each hour: the sky from its top down, and the hills. `dim` is the share of the hills' colour on everything
 * else.
 */
const times = {
  night: {
    sky: [mix(night, ink, 0.35), mix(night, '#3b74bd', 0.2), mix(night, orange, 0.35)],
    hills: night,
    dim: 0.42,
  },
  dusk: { sky: ['#40506b', '#a4665a', '#e8a860'], hills: '#5a4a5c', dim: 0.2 },
  day: { sky: ['#7fa9b8', '#b9cfcb', paper], hills: blend([jade, 0.5], [mist, 0.5]), dim: 0 },
  snow: { sky: ['#5d7288', '#9db0bb', '#dfe6e4'], hills: '#7b8fa0', dim: 0.1 },
} as const;

export interface Scene {
  time: keyof typeof times;
  ground?: string;
  /** Things on the ground, the farthest first. `at` is the middle of the thing, as a share of the scene's width. */
  things: readonly (readonly [name: ThingName, at: number, size: number])[];
  /** True for red lanterns on ropes. */
  lanterns?: boolean;
  /** Place of the sun or the moon. Without it, they are a part of the sky. */
  moon?: readonly [x: number, y: number, radius: number];
  hero?: string;
  emblem?: Emblem;
  /** True for a chest that is full to the brim. */
  heap?: boolean;
}

interface Size {
  width: number;
  height: number;
}

export const drawScene = (size: Size, scene: Scene, seed: number, scale = 1): Canvas =>
  drawing(
    size.width,
    size.height,
    (pen) => {
      paintSky(pen, size, scene, seed);
      pen.drawImage(standing(size, scene, scale), 0, 0, size.width, size.height);
      if (scene.time === 'night' || scene.time === 'dusk') glow(pen, size, scene);
      if (scene.lanterns) ropes(pen, size);
    },
    scale,
  );

const groundLine = ({ height }: Size) => height - Math.min(26, height * 0.12);

export function paintSky(pen: Pen, size: Size, { time, moon }: Scene, seed: number): void {
  const { width, height } = size;
  const { sky, hills } = times[time];
  const fade = pen.createLinearGradient(0, 0, 0, height);
  for (const [place, color] of sky.entries()) fade.addColorStop(place / 2, color);
  pen.fillStyle = fade;
  pen.fillRect(0, 0, width, height);
  if (time === 'night') {
    for (let star = 0; star < width / 24; star++) {
      pen.fillStyle = veil(paper, 0.25 + 0.5 * chanceAt(star, seed, 3));
      disc(pen, chanceAt(star, seed, 1) * width, chanceAt(star, seed, 2) * height * 0.5, 1 + chanceAt(star, seed, 4));
    }
  }
  const [x, y, radius] = moon ?? [width * 0.66, Math.min(height * 0.4, 76), Math.min(46, height * 0.24)];
  pen.fillStyle = veil(goldLight, 0.16);
  disc(pen, x, y, Math.min(radius * 1.5, radius + 44));
  pen.fillStyle = mix(paper, goldLight, time === 'day' || time === 'snow' ? 0.1 : 0.45);
  disc(pen, x, y, radius);
  for (const [layer, rise] of [0.42, 0.26].entries()) {
    pen.fillStyle = mix(hills, sky[2], 0.55 - layer * 0.3);
    ridge(pen, size, rise * Math.min(height, 260), seed + layer * 7);
  }
}

function disc(pen: Pen, x: number, y: number, radius: number): void {
  pen.beginPath();
  pen.arc(x, y, radius, 0, Math.PI * 2);
  pen.fill();
}

function ridge(pen: Pen, size: Size, rise: number, seed: number): void {
  const { width, height } = size;
  const foot = groundLine(size);
  const step = 150;
  const top = (peak: number) =>
    foot - rise * (peak % 2 ? 0.55 + 0.45 * chanceAt(peak, seed) : 0.3 * chanceAt(peak, seed));
  pen.beginPath();
  pen.moveTo(0, height);
  pen.lineTo(0, top(0));
  for (let peak = 1; (peak - 1) * step < width; peak++) {
    const [x, before] = [peak * step, top(peak - 1)];
    pen.bezierCurveTo(x - step / 2, before, x - step / 2, top(peak), x, top(peak));
  }
  pen.lineTo(width + step, height);
  pen.fill();
}

/** Draws things as they look by day, and then puts the light of the hour on them. */
export function inLightOf(
  time: Scene['time'],
  { width, height }: Size,
  scale: number,
  draw: (pen: Pen) => void,
): Canvas {
  const { dim, hills } = times[time];
  const day = drawing(width, height, draw, scale);
  if (!dim) return day;
  const pen = day.getContext('2d');
  pen.globalCompositeOperation = 'source-atop';
  pen.fillStyle = veil(hills, dim);
  pen.fillRect(0, 0, width, height);
  return day;
}

/** Draws the ground and everything that stands on it. */
function standing(size: Size, { time, ground = mix(jade, ink, 0.35), things: stands }: Scene, scale: number): Canvas {
  const { width, height } = size;
  const foot = groundLine(size);
  return inLightOf(time, size, scale, (pen) => {
    pen.fillStyle = ground;
    pen.fillRect(0, foot - 4, width, height - foot + 4);
    for (const [name, at, zoom] of stands) {
      const { columns, rows } = thingTiles[name];
      placed(pen, at * width - (columns * TILE * zoom) / 2, foot + 8 - rows * TILE * zoom, zoom, () =>
        thingArt[name](pen),
      );
    }
  });
}

/** Puts light around the houses, as if lamps burnt in them. */
function glow(pen: Pen, size: Size, { things: stands }: Scene): void {
  for (const [name, at, zoom] of stands) {
    const { columns } = thingTiles[name];
    if (columns >= 3) lamplight(pen, at * size.width, groundLine(size) - 34 * zoom, columns * TILE * zoom * 0.42);
  }
}

export function lamplight(pen: Pen, x: number, y: number, radius: number): void {
  const light = pen.createRadialGradient(x, y, 0, x, y, radius);
  light.addColorStop(0, veil(goldLight, 0.55));
  light.addColorStop(0.4, veil(orange, 0.22));
  light.addColorStop(1, veil(orange, 0));
  pen.save();
  pen.globalCompositeOperation = 'lighter';
  pen.fillStyle = light;
  pen.fillRect(x - radius, y - radius, 2 * radius, 2 * radius);
  pen.restore();
}

const ROPE = { length: 420, sag: 30, lamps: [0.16, 0.39, 0.61, 0.84] };

export function ropes(pen: Pen, { width }: Pick<Size, 'width'>): void {
  for (let left = -30; left < width; left += ROPE.length) {
    const at = (part: number) => [left + ROPE.length * part, -6 + ROPE.sag * 4 * part * (1 - part)] as const;
    Object.assign(pen, { strokeStyle: ink, lineWidth: 2.4 });
    pen.beginPath();
    pen.moveTo(...at(0));
    for (let part = 0.05; part <= 1.001; part += 0.05) pen.lineTo(...at(part));
    pen.stroke();
    for (const part of ROPE.lamps) {
      const [x, y] = at(part);
      const light = pen.createRadialGradient(x, y + 18, 0, x, y + 18, 46);
      light.addColorStop(0, veil(goldLight, 0.5));
      light.addColorStop(0.4, veil(seal, 0.25));
      light.addColorStop(1, veil(seal, 0));
      pen.fillStyle = light;
      pen.fillRect(x - 46, y - 28, 92, 92);
      lantern(pen, x, y + 8, 1.1);
    }
  }
}

/** Paints a hero from the chest up. His head begins below `top`. */
export function paintHero(pen: Pen, name: string, x: number, top: number, zoom: number): void {
  placed(pen, x - (PORTRAIT.width * zoom) / 2, top - 24 * zoom, zoom, () =>
    paintPerson(pen, looksOf(1000 + heroId(name)), Math.max(zoom, 1)),
  );
}

/** A thing before rays of light. */
export function paintThing(pen: Pen, thing: Emblem, x: number, y: number, size: number): void {
  const reach = size * 0.95;
  const light = pen.createRadialGradient(x, y, 0, x, y, reach);
  light.addColorStop(0, veil(goldLight, 0.85));
  light.addColorStop(1, veil(goldLight, 0));
  pen.fillStyle = light;
  for (let ray = 0; ray < 14; ray++) {
    pen.beginPath();
    pen.moveTo(x, y);
    pen.arc(x, y, reach, (ray * Math.PI) / 7, ((ray + 0.5) * Math.PI) / 7);
    pen.fill();
  }
  pen.fillRect(x - reach, y - reach, 2 * reach, 2 * reach);
  drawEmblem(pen, thing, x - size / 2, y - size / 2, size);
}
