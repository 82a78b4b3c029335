/** Short animations of battles and maps: the frames of one sheet in a row, with a flash and a sound. */
import type { AnimationRow, Table } from '../../../src/state/rows';
import { numbered, series } from '../build';

interface Play {
  /** Place on the target: head (0), centre (1), feet (2), or the whole screen (3). */
  position?: 0 | 1 | 2 | 3;
  /** Number of frames in the sheet. */
  frames?: number;
  size?: number;
  flash?: readonly [red: number, green: number, blue: number];
  sound?: string;
  /** Moment at which the blow hits, as a share of the whole time. The target flashes then. */
  lands?: number;
}

const plays = {
  slash: { frames: 7, flash: [255, 255, 255], lands: 0.5, sound: 'slash' },
  thrust: { frames: 7, flash: [255, 255, 255], lands: 0.4, sound: 'thrust' },
  cleave: { frames: 9, size: 130, flash: [255, 230, 200], lands: 0.4, sound: 'heavy_slash' },
  sweep: { frames: 9, position: 2, size: 150, sound: 'heavy_slash' },
  arrow: { frames: 7, flash: [255, 255, 255], lands: 0.5, sound: 'arrow' },
  arrows: { position: 2, frames: 11, size: 140, sound: 'arrows' },
  charge: { frames: 10, size: 140, flash: [255, 240, 220], lands: 0.5, sound: 'hooves' },
  fist: { frames: 7, sound: 'blow' },
  fire: { frames: 9, flash: [255, 120, 40], sound: 'fire' },
  blaze: { position: 2, frames: 12, size: 150, flash: [255, 120, 40], sound: 'blaze' },
  water: { frames: 9, flash: [120, 180, 255], sound: 'water' },
  flood: { position: 2, frames: 12, size: 150, flash: [120, 180, 255], sound: 'flood' },
  wind: { frames: 9, sound: 'wind' },
  storm: { position: 2, frames: 12, size: 150, sound: 'wind' },
  thunder: { frames: 10, position: 0, size: 140, flash: [255, 255, 180], sound: 'thunder' },
  rocks: { frames: 10, position: 0, size: 130, sound: 'rocks' },
  dark: { frames: 9, flash: [120, 60, 160], sound: 'dark' },
  heal: { frames: 10, position: 2, flash: [160, 255, 180], sound: 'heal' },
  healAll: { position: 2, frames: 11, size: 130, flash: [160, 255, 180], sound: 'heal' },
  cure: { position: 2, sound: 'cure' },
  raise: { position: 2, sound: 'raise' },
  lower: { position: 0, sound: 'lower' },
  shield: { sound: 'shield' },
  rally: { position: 3, frames: 14, size: 150, flash: [255, 220, 140], sound: 'drums' },
  poison: { position: 0, flash: [140, 200, 90], sound: 'poison' },
  sleep: { position: 0, frames: 10, sound: 'sleep' },
  confuse: { position: 0, frames: 10, sound: 'confuse' },
  seal: { position: 0, sound: 'seal' },
  shout: { position: 0, size: 150, flash: [255, 255, 255], sound: 'shout' },
  strings: { position: 0, frames: 14, sound: 'strings' },
  revive: { position: 2, frames: 16, flash: [255, 240, 180], sound: 'revive' },
  levelUp: { position: 2, frames: 16, flash: [255, 230, 150], sound: 'level_up' },
  drink: { position: 0, frames: 8, sound: 'drink' },
  dust: { position: 2, frames: 8 },
  petals: { position: 3, frames: 16, size: 160 },
  dragon: { position: 2, frames: 14, size: 190, flash: [160, 230, 255], sound: 'dragon' },
  phoenix: { position: 2, frames: 14, size: 190, flash: [255, 170, 90], sound: 'phoenix' },
  moon: { position: 3, frames: 18, size: 180, flash: [200, 220, 255], sound: 'moon' },
  /** Number 39, the usual attack of enemies. */
  claw: { frames: 7, flash: [255, 255, 255], lands: 0.3, sound: 'slash' },
  smoke: { position: 2, frames: 10, sound: 'smoke' },
  lanterns: { position: 3, frames: 16, size: 160 },
  /** Number 42, shown when a trick is reflected. */
  mirror: { flash: [220, 240, 255], sound: 'mirror' },
  blood: { frames: 9, flash: [200, 60, 45], sound: 'water' },
} satisfies Record<string, Play>;

export type AnimationName = keyof typeof plays;

const names = Object.keys(plays) as AnimationName[];

export const animationId = (name: AnimationName) => names.indexOf(name) + 1;
export const animationName = (id: number): AnimationName => names[id - 1]!;

export const animations: Table<AnimationRow> = numbered(
  names.map((name) => {
    const { position = 1, frames = 12, size = 100, flash, sound, lands = 0 }: Play = plays[name];
    const strike = {
      flashScope: flash ? (1 as const) : (0 as const),
      flashColor: [...(flash ?? [0, 0, 0]), 160],
      flashDuration: lands ? 3 : 6,
    };
    const heard = sound ? { name: sound, volume: 85, pitch: 100, pan: 0 } : null;
    return {
      name,
      animation1Name: name,
      animation2Name: '',
      animation1Hue: 0,
      animation2Hue: 0,
      position,
      frames: series(frames, (number) => [[number - 1, 0, 0, size, 0, 0, 255]]),
      timings: lands
        ? [
            { frame: 1, flashScope: 0, flashColor: [0, 0, 0, 0], flashDuration: 0, se: heard },
            { frame: Math.round(frames * lands), ...strike, se: null },
          ]
        : [{ frame: 1, ...strike, se: heard }],
    };
  }),
);
