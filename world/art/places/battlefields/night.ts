/** Lets night fall over a finished field: everything turns blue, but for what lies around fires and lanterns. */
import { createCanvas } from '@napi-rs/canvas';
import { ember, goldLight, mix, veil } from '../paint/colors';
import type { Pen } from '../paint/paths';

export interface Light {
  x: number;
  y: number;
  radius: number;
}

const MOONLIGHT = '#536ba6';
const FIRELIGHT = '#ffe2ae';
const GLOW = 0.22;
/** A lantern in a tent only lets one see the tent. */
const FIRE = 150;

function shine(pen: Pen, { x, y, radius }: Light, color: string, strength: number): void {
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

export function fallsNight(pen: Pen, width: number, height: number, lights: readonly Light[]): void {
  const light = createCanvas(width, height);
  const sky = light.getContext('2d');
  sky.fillStyle = MOONLIGHT;
  sky.fillRect(0, 0, width, height);
  for (const one of lights) shine(sky, one, FIRELIGHT, 0.95);
  pen.save();
  pen.globalCompositeOperation = 'multiply';
  pen.drawImage(light, 0, 0);
  pen.restore();
  for (const one of lights)
    if (one.radius > FIRE) shine(pen, { ...one, radius: one.radius * 0.6 }, mix(ember, goldLight, 0.4), GLOW);
}
