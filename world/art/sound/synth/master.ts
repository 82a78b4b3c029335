/** Finishes a piece or an effect: the right loudness, no rumble, no sample that is cut off. */
import { decibels, filter, RATE } from './filters';

type Stereo = readonly Float32Array[];

/** Loudness as the ear hears it, in decibels below full scale. Silent parts don't count. */
export function loudnessOf(channels: Stereo): number {
  const block = RATE * 0.4;
  const weighed = channels.map((channel) =>
    filter(channel.slice(), { kind: 'highshelf', at: 1680, gain: 4, q: 0.71 }, { kind: 'highpass', at: 38, q: 0.5 }),
  );
  const powers: number[] = [];
  for (let start = 0; start === 0 || start + block <= weighed[0]!.length; start += block / 4) {
    let power = 0;
    for (const channel of weighed) {
      const end = Math.min(channel.length, start + block);
      let sum = 0;
      for (let i = start; i < end; i++) sum += channel[i]! * channel[i]!;
      power += sum / (end - start);
    }
    powers.push(power);
  }
  const level = (power: number) => -0.691 + 10 * Math.log10(power + 1e-12);
  const mean = (list: number[]) => list.reduce((sum, power) => sum + power, 0) / Math.max(1, list.length);
  const audible = powers.filter((power) => level(power) > -70);
  const floor = level(mean(audible)) - 10;
  return level(mean(audible.filter((power) => level(power) > floor)));
}

/** Makes loud moments softer, so that no sample is above `ceiling`. The gain changes slowly and in advance. */
function limit(channels: Stereo, ceiling: number, loops: boolean): void {
  const length = channels[0]!.length;
  const ahead = 240;
  const release = Math.exp(-1 / (0.18 * RATE));
  const gains = new Float32Array(length);
  const wanted = (i: number) => {
    let peak = 0;
    for (const channel of channels) peak = Math.max(peak, Math.abs(channel[i]!));
    return peak > ceiling ? ceiling / peak : 1;
  };
  let gain = 1;
  const start = loops ? -Math.min(length, RATE) : 0;
  for (let i = start; i < length; i++) {
    const at = (i + length) % length;
    gain = Math.min(wanted(at), 1 - (1 - gain) * release);
    gains[at] = gain;
  }
  // Each sample gets the lowest gain of the next moment. An average over the same time makes the change smooth.
  const lowest = new Float32Array(length);
  const queue = new Int32Array(length + ahead);
  let head = 0;
  let tail = 0;
  const gainAt = (i: number) => (i < length ? gains[i]! : loops ? gains[i - length]! : 1);
  for (let i = 0; i < length + ahead - 1; i++) {
    while (tail > head && gainAt(queue[tail - 1]!) >= gainAt(i)) tail--;
    queue[tail++] = i;
    if (queue[head]! <= i - ahead) head++;
    if (i >= ahead - 1) lowest[i - ahead + 1] = gainAt(queue[head]!);
  }
  const lowestAt = (i: number) => (i >= 0 ? lowest[i]! : loops ? lowest[i + length]! : lowest[0]!);
  let sum = 0;
  for (let i = -ahead; i < 0; i++) sum += lowestAt(i);
  for (let i = 0; i < length; i++) {
    sum += lowest[i]! - lowestAt(i - ahead);
    const eased = Math.min(1, sum / ahead);
    for (const channel of channels) channel[i]! *= eased;
  }
}

/** Makes the sound a little brighter and removes rumble. A loop is filtered as if its end had just been played. */
function polish(channel: Float32Array, loops: boolean): void {
  const before = loops ? Math.min(channel.length, RATE / 2) : 0;
  const run = new Float32Array(before + channel.length);
  run.set(channel.subarray(channel.length - before));
  run.set(channel, before);
  filter(run, { kind: 'highpass', at: 32 }, { kind: 'highshelf', at: 2400, gain: 4, q: 0.6 });
  channel.set(run.subarray(before));
}

/** Brings the channels to a loudness in decibels. Changes the samples themselves. */
export function master(channels: Stereo, loudness: number, loops: boolean): void {
  for (const channel of channels) polish(channel, loops);
  const gain = decibels(loudness - loudnessOf(channels));
  for (const channel of channels) for (let i = 0; i < channel.length; i++) channel[i]! *= gain;
  limit(channels, 0.8, loops);
}

export function fadeOut(channels: readonly Float32Array[], seconds: number): void {
  const length = seconds * RATE;
  for (const channel of channels) {
    const from = Math.max(0, channel.length - length);
    for (let i = from; i < channel.length; i++) channel[i]! *= (channel.length - i) / length;
  }
}
