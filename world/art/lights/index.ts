/** Light of the maps at dusk and by night. The upper half of a picture darkens the map, the lower half adds light. */
import { createCanvas } from '@napi-rs/canvas';
import { litLands } from '../../maps/index';
import type { Pen } from '../canvas';
import { toJpeg } from '../encode';
import { type Light, lamps } from '../places/daylight';
import { folder } from '../places/folder';
import { veil } from '../places/paint/colors';
import { thingTiles } from '../places/tiles/tileCatalogue';
import type { Recipe } from '../Recipe';

/** Pixels drawn for a tile. The game shows light much larger, because it has no sharp edges. */
const TILE = 8;
const DAY = '#ffe2b4';
/** Strength of a light by the distance from its middle, as a share of its reach. */
const FADING = [
  [0, 1],
  [0.35, 0.62],
  [0.7, 0.18],
  [1, 0],
] as const;

function shine(pen: Pen, { x, y, reach, power = 1, flat = 0.72 }: Light, tone: string, strength: number): void {
  pen.save();
  pen.translate(x * TILE, y * TILE);
  pen.scale(1, flat);
  const radius = reach * TILE;
  const light = pen.createRadialGradient(0, 0, 0, 0, 0, radius);
  for (const [share, left] of FADING) light.addColorStop(share, veil(tone, strength * power * left));
  pen.fillStyle = light;
  pen.fillRect(-radius, -radius, radius * 2, radius * 2);
  pen.restore();
}

function draw(map: number): Uint8Array {
  const land = litLands.get(map)!;
  const { sky, lights: others } = land.daylight!;
  const lights = [
    ...others,
    ...(sky.glow
      ? land.stands.flatMap(([name, left, foot]) =>
          (lamps[name] ?? []).map((lamp) => ({
            ...lamp,
            x: left + lamp.x,
            y: foot + 1 - thingTiles[name].rows + lamp.y,
          })),
        )
      : []),
  ];
  const [width, height] = [land.width * TILE, land.height * TILE];
  const canvas = createCanvas(width, height * 2);
  const pen = canvas.getContext('2d');
  const [from, to] = [sky.from, sky.to].map(([x, y]) => [x * TILE, y * TILE] as const);
  const tones = pen.createLinearGradient(...from!, ...to!);
  for (const [share, tone] of sky.tones) tones.addColorStop(share, tone);
  pen.fillStyle = tones;
  pen.fillRect(0, 0, width, height);
  pen.save();
  pen.beginPath();
  pen.rect(0, 0, width, height);
  pen.clip();
  for (const light of lights) shine(pen, light, light.lamp ?? DAY, 0.95);
  pen.restore();
  pen.fillStyle = '#000000';
  pen.fillRect(0, height, width, height);
  pen.beginPath();
  pen.rect(0, height, width, height);
  pen.clip();
  pen.globalCompositeOperation = 'lighter';
  pen.translate(0, height);
  for (const light of lights) shine(pen, { ...light, reach: light.reach * 0.6 }, light.tone, sky.glow);
  return toJpeg(canvas);
}

const files = folder('img/lights', 'jpg');

export const recipes: Recipe[] = [
  {
    kind: 'light of maps',
    matches: files.matches,
    addresses: () => [...litLands.keys()].map(files.address),
    make: (address) => draw(Number(files.name(address))),
  },
];
