/** Turns an effect into samples. */
import { filter, RATE } from '../synth/filters';
import { playInstrument } from '../synth/instruments';
import { fadeOut, master } from '../synth/master';
import { semitones } from '../synth/Note';
import type { Random } from '../synth/random';
import { reverberate, rooms } from '../synth/room';
import { playStruck, rustle } from '../synth/struck';
import { playCall } from '../synth/voice';
import type { Effect, Layer } from './Effect';

function playOnce({ seconds, layers }: Effect, random: Random): Float32Array {
  const out = new Float32Array(Math.round(seconds * RATE));
  for (const layer of layers) {
    const { at = 0, force = 0.7 } = layer;
    const start = at + random() * 0.004;
    if ('air' in layer) rustle(out, start, force, layer.air, random);
    else if ('call' in layer) playCall(out, start, force, layer.call, random);
    else if ('strike' in layer) {
      playStruck(out, [{ at: start, length: 0.1, pitch: layer.pitch, force }], layer.strike, random);
    } else {
      const { play, length = 0.3, ...how } = layer;
      const played = playInstrument(play, [{ ...how, at: start, length, force }], out.length, random);
      for (let i = 0; i < out.length; i++) out[i]! += played[i]! * 2;
    }
  }
  return out;
}

/** Plays an effect in one channel, or in two if the sound comes from all sides. */
export function playEffect(effect: Effect, random: Random): Float32Array[] {
  const { loudness = -19, room = 0.1, wide } = effect;
  const first = playOnce(effect, random);
  const channels = wide ? [first, playOnce(effect, random)] : [first];
  if (room) {
    const answer = reverberate([channels[0]!, channels[1] ?? channels[0]!], rooms.court, false);
    channels.forEach((channel, side) => {
      for (let i = 0; i < channel.length; i++) channel[i]! += answer[side]![i]! * room * 2;
    });
  }
  for (const channel of channels) filter(channel, { kind: 'highshelf', at: 7000, gain: -3 });
  master(channels, loudness, false);
  fadeOut(channels, Math.min(1.5, effect.seconds * 0.3));
  return channels;
}

/** Moves an effect up or down by some semitones. */
export function tuned(effect: Effect, steps: number): Effect {
  const factor = semitones(steps);
  const layers = effect.layers.map((layer): Layer => {
    if ('air' in layer) {
      const { from, to = from } = layer.air;
      return { ...layer, air: { ...layer.air, from: from * factor, to: to * factor } };
    }
    return 'pitch' in layer ? { ...layer, pitch: layer.pitch * factor } : layer;
  });
  return { ...effect, layers };
}
