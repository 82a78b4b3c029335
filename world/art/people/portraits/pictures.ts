/**
 * Pictures of one person: the hero card, the bust, and the head for lists and talk. Frames, names and stars come from
 * the screens.
 */
import type { Canvas } from '@napi-rs/canvas';
import { mix } from '../../../../src/engine/theme/mix';
import { theme } from '../../../../src/engine/theme/theme';
import { drawing, type Pen } from '../../canvas';
import { chance } from '../../chance';
import type { Looks } from '../looks/Looks';
import { campColors, paletteOf } from '../looks/palette';
import { Brush, outlineOf } from './Brush';
import { isOpen } from './face';
import { PORTRAIT, paintPortrait } from './portrait';

const { paper, paperDeep, ink } = theme.color;

/** Pixels drawn for each pixel of the layout, since some screens show heads and cards enlarged. */
export const PORTRAIT_SCALE = 1.5;
const FACE_SIZE = 190;

/** The part of the portrait that a head's picture shows: its middle and its lower edge. */
const HEAD = { x: 156, bottom: 228 };
/**
 * Room for a high hat: the space above it, the way that the shown part may move up before the chin is cut off, and the
 * largest edge to which that part then grows.
 */
const HIGH_HAT = { margin: 7, up: 10, largest: 236 };

/** Mixes the colour of paper with a share of the camp's colour. */
const tinted = (looks: Pick<Looks, 'camp'>) => {
  const ground = mix(paper, paperDeep, 0.45);
  return (share: number) => mix(ground, campColors[looks.camp], share);
};

const CLOUD = 'M0,0H62C70,0 70,-11 61,-11C60,-21 45,-22 41,-14C36,-26 17,-24 17,-11C9,-14 3,-10 5,-5C-2,-5 -4,0 0,0Z';

/** Ranges in which the three clouds hang. */
const CLOUDS = [
  { x: [190, 226], y: [70, 100] },
  { x: [-20, 10], y: [236, 256] },
  { x: [214, 240], y: [196, 226] },
] as const;

function ridge(seed: string, y: number, height: number, peaks: number): string {
  const rise = (index: number) =>
    y - height * (index % 2 ? 0.45 + 0.55 * chance(seed, `${index}`) : 0.35 * chance(seed, `${index}`));
  const step = PORTRAIT.width / peaks;
  let path = `M0,${PORTRAIT.height}V${rise(0)}`;
  for (let index = 1; index <= peaks; index++) {
    const [x, before] = [step * index, rise(index - 1)];
    path += `C${x - step / 2},${before} ${x - step / 2},${rise(index)} ${x},${rise(index)}`;
  }
  return `${path}V${PORTRAIT.height}Z`;
}

/** Mountains, clouds and a pale sun in the colour of the camp. */
function paintLandscape(pen: Pen, looks: Looks): void {
  const tint = tinted(looks);
  const between = ([low, high]: readonly [number, number], question: string) =>
    low + (high - low) * chance(looks.id, question);
  const fill = (path: string, color: string) => {
    pen.fillStyle = color;
    pen.fill(outlineOf(path));
  };
  const { width, height } = PORTRAIT;
  fill(`M0,0H${width}V${height}H0Z`, tint(0.06));
  const sun = 'M48,146a112,112 0 1 0 224,0a112,112 0 1 0 -224,0Z';
  fill(sun, tint(0.2));
  Object.assign(pen, { strokeStyle: tint(0.06), lineWidth: 1.6 });
  pen.stroke(outlineOf('M56,146a104,104 0 1 0 208,0a104,104 0 1 0 -208,0Z'));
  fill(ridge(`${looks.id} far`, 262, 70, 5), tint(0.3));
  fill(ridge(`${looks.id} near`, 316, 64, 4), tint(0.44));
  for (const [index, { x, y }] of CLOUDS.entries()) {
    pen.save();
    pen.translate(between(x, `cloud x${index}`), between(y, `cloud y${index}`));
    fill(CLOUD, tint(0.02));
    Object.assign(pen, { strokeStyle: tint(0.34), lineWidth: 1.4 });
    pen.stroke(outlineOf(CLOUD));
    pen.restore();
  }
}

/** Shifts of the figure's black copies, which together are the line around it. */
const CONTOUR = [
  [-1.2, 0],
  [1.2, 0],
  [0, -1.2],
] as const;

/** Paints a person with a heavier line around the whole figure. `zoom` is the number of pixels drawn for each one. */
export function paintPerson(pen: Pen, looks: Looks, zoom: number): void {
  const { width, height } = PORTRAIT;
  const brush = (own: Pen) => new Brush(own, paletteOf(looks), looks.brocade);
  const figure = drawing(width, height, (own) => paintPortrait(brush(own), looks), zoom);
  const blacken = (own: Pen) => {
    own.drawImage(figure, 0, 0, width, height);
    own.globalCompositeOperation = 'source-in';
    own.fillStyle = ink;
    own.fillRect(0, 0, width, height);
  };
  const shadow = drawing(width, height, blacken, zoom);
  for (const [x, y] of CONTOUR) pen.drawImage(shadow, x, y, width, height);
  pen.drawImage(figure, 0, 0, width, height);
}

const person = (pen: Pen, looks: Looks) => paintPerson(pen, looks, PORTRAIT_SCALE);

/** A person in front of a landscape in the camp's colour. `paint` is given for animals. */
export const cardPicture = (looks: Looks, paint = person): Canvas =>
  drawing(
    PORTRAIT.width,
    PORTRAIT.height,
    (pen) => {
      paintLandscape(pen, looks);
      paint(pen, looks);
    },
    PORTRAIT_SCALE,
  );

/** Pixels drawn for each pixel of a bust. Busts are shown larger than cards. */
export const BUST_SCALE = 1.8;
const BUST_HEIGHT = 280;

export const bustPicture = (looks: Looks): Canvas =>
  drawing(PORTRAIT.width, BUST_HEIGHT, (pen) => paintPerson(pen, looks, BUST_SCALE), BUST_SCALE);

/** A head's picture in the colour of a camp; `paint` draws on a square of 190. */
export const headPicture = (looks: Pick<Looks, 'camp'>, paint: (pen: Pen) => void): Canvas =>
  drawing(
    FACE_SIZE,
    FACE_SIZE,
    (pen) => {
      const tint = tinted(looks);
      pen.fillStyle = tint(0.32);
      pen.fillRect(0, 0, FACE_SIZE, FACE_SIZE);
      pen.fillStyle = tint(0.14);
      pen.beginPath();
      pen.arc(FACE_SIZE / 2, FACE_SIZE / 2, FACE_SIZE * 0.44, 0, Math.PI * 2);
      pen.fill();
      paint(pen);
    },
    PORTRAIT_SCALE,
  );

/** First row of pixels in which a portrait shows anything. */
function topOf(looks: Looks): number {
  const { width, height } = PORTRAIT;
  const figure = drawing(width, height, (pen) => paintPortrait(new Brush(pen, paletteOf(looks), false), looks), 1);
  const { data } = figure.getContext('2d').getImageData(0, 0, width, height);
  const first = data.findIndex((value, index) => index % 4 === 3 && value > 0);
  return Math.floor(first / 4 / width);
}

/** The head of a person, without a weapon: behind the shoulder it would distract from the face. */
export const facePicture = (looks: Looks): Canvas =>
  headPicture(looks, (pen) => {
    const unarmed: Looks = { ...looks, weapon: 'none' };
    const missing = Math.max(0, HEAD.bottom - FACE_SIZE - topOf(unarmed) + HIGH_HAT.margin);
    // An open mouth needs the chin below it.
    const up = isOpen(looks) ? 0 : Math.min(missing, HIGH_HAT.up);
    const side = Math.min(FACE_SIZE + missing - up, HIGH_HAT.largest);
    const zoom = FACE_SIZE / side;
    pen.scale(zoom, zoom);
    pen.translate(side / 2 - HEAD.x, side + up - HEAD.bottom);
    paintPerson(pen, unarmed, PORTRAIT_SCALE * zoom);
  });
