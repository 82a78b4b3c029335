/** An effect is a handful of sounds, each at its moment. */
import type { InstrumentName } from '../synth/instruments';
import type { Rustle, Struck } from '../synth/struck';
import type { Call } from '../synth/voice';

interface Moment {
  /** Seconds from the beginning; 0 unless told. */
  at?: number;
  /** From 0 to 1; 0.7 unless told. */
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
  /** Decibels; a plain blow has -19. */
  loudness?: number;
  /** How much the room answers, 0 to 1. */
  room?: number;
  /** Heard from all sides, like weather. */
  wide?: boolean;
}

/** The same sound at several moments. */
export const at = (moments: readonly number[], layer: Layer): Layer[] =>
  moments.map((moment, i) => ({
    ...layer,
    at: moment,
    force: (layer.force ?? 0.7) * (0.85 + 0.15 * Math.cos(i * 2.3)),
  }));

/** Moments without order from `start` on, always the same ones. */
export const scattered = (count: number, span: number, start = 0): number[] =>
  Array.from({ length: count }, (_, i) => start + ((1 + i * 0.6180339887 + 0.12 * Math.sin(i * i * 1.7)) % 1) * span);
