/** An effect: some short sounds, each with its own time and strength. */
import type { InstrumentName } from '../synth/instruments';
import type { Rustle, Struck } from '../synth/struck';
import type { Call } from '../synth/voice';

interface Moment {
  /** Seconds from the beginning; 0 by default. */
  at?: number;
  /** Strength from 0 to 1; 0.7 by default. */
  force?: number;
}

export type Layer = Moment &
  (
    | { air: Rustle }
    | { strike: Struck; pitch: number }
    | { play: InstrumentName; pitch: number; length?: number; slideIn?: number; slideOut?: number; rolled?: boolean }
    | { call: Call }
  );

export interface Effect {
  seconds: number;
  layers: readonly Layer[];
  /** Loudness in decibels; -19 by default. */
  loudness?: number;
  /** Loudness of the echo, from 0 to 1. */
  room?: number;
  /** True for a sound from all sides, like weather. */
  wide?: boolean;
}

/** Repeats a sound at several times, each time a little softer or louder. */
export const at = (moments: readonly number[], layer: Layer): Layer[] =>
  moments.map((moment, i) => ({
    ...layer,
    at: moment,
    force: (layer.force ?? 0.7) * (0.85 + 0.15 * Math.cos(i * 2.3)),
  }));

/** Irregular times from `start` on. They are the same in every build. */
export const scattered = (count: number, span: number, start = 0): number[] =>
  Array.from({ length: count }, (_, i) => start + ((1 + i * 0.6180339887 + 0.12 * Math.sin(i * i * 1.7)) % 1) * span);
