/**
 * Lays a time of day over a finished field: its colours cover everything except the surroundings of fires and lanterns.
 */
import { createCanvas } from '@napi-rs/canvas';
import type { Sky } from '../daylight';
import { ember, goldLight, mix, veil } from '../paint/colors';
import type { Pen } from '../paint/paths';

export interface Lamp {
  x: number;
  y: number;
  radius: number;
}

const FIRELIGHT = '#ffe2ae';
/** Radius above which a light also colours its surroundings. Smaller ones, such as lanterns in tents, only brighten. */
const FIRE = 150;
/** Size of a map for which the skies are made, in tiles. */
const MAP = [50, 40] as const;

function shine(pen: Pen, { x, y, radius }: Lamp, color: string, strength: number): void {
  const light = pen.createRadialGradient(x, y, 0, x, y, radius);
  for (const [away, share] of [
    [0, 1],
    [0.35, 0.72],
    [0.7, 0.24],
    [1, 0],
  ] as const)
    light.addColorStop(away, veil(color, strength * share));
  pen.fillStyle = light;
  pen.fillRect(x - radius, y - radius, radius * 2, radius * 2);
}

export function lightUp(pen: Pen, width: number, height: number, sky: Sky, lamps: readonly Lamp[]): void {
  const light = createCanvas(width, height);
  const air = light.getContext('2d');
  const [from, to] = [sky.from, sky.to].map(([x, y]) => [(x / MAP[0]) * width, (y / MAP[1]) * height] as const);
  const tones = air.createLinearGradient(...from!, ...to!);
  for (const [share, tone] of sky.tones) tones.addColorStop(share, tone);
  air.fillStyle = tones;
  air.fillRect(0, 0, width, height);
  if (sky.glow) for (const lamp of lamps) shine(air, lamp, FIRELIGHT, 0.95);
  pen.save();
  pen.globalCompositeOperation = 'multiply';
  pen.drawImage(light, 0, 0);
  pen.restore();
  for (const lamp of lamps)
    if (lamp.radius > FIRE) shine(pen, { ...lamp, radius: lamp.radius * 0.6 }, mix(ember, goldLight, 0.4), sky.glow);
}
