import { Decoder } from '@evan/opus/wasm/index.mjs';
import { expect, it } from 'vitest';
import { effectFor } from './effects/names';
import { pieceFor } from './music/names';
import { encodeOpus } from './opus';
import { readLine } from './score/notation';
import type { Piece } from './score/Piece';
import { playPiece } from './score/perform';

it('reads notes as they are counted', () => {
  const { notes, beats } = readLine("5--6 1'~ - 0 | (13) b% xX 0", 4);
  expect(beats).toBe(8);
  expect(notes.map(({ at, length, steps, tone, marks }) => [at, length, tone ?? steps, marks])).toEqual([
    [0, 0.75, [7], ''],
    [0.75, 0.25, [9], ''],
    [1, 2, [12], '~'],
    [4, 1, [0, 4], ''],
    [5, 1, 1, '%'],
    [6, 0.5, [0], ''],
    [6.5, 0.5, [0], ''],
  ]);
  expect(() => readLine('1 2 3', 4)).toThrow('3 beats, not 4');
  expect(() => readLine('1 2 9 4', 4)).toThrow('"9" is no note');
});

const round: Piece = {
  key: 'D4',
  tempo: 120,
  beats: 4,
  room: 'hall',
  form: 'only',
  sections: { only: { bars: 1, force: 0.9, erhu: "1 3 5 1'", drum: 'X x X X' } },
};

/** The largest difference between two neighbouring samples. The first sample follows the last one. */
const largestStep = (samples: Float32Array, from: number, to: number) => {
  let largest = 0;
  for (let i = from; i < to; i++) {
    largest = Math.max(largest, Math.abs(samples.at(i % samples.length)! - samples.at((i + 1) % samples.length)!));
  }
  return largest;
};

it('plays a round whose end runs on into its beginning, also as a file', () => {
  const [left] = playPiece('round', round);
  const usual = largestStep(left, 0, left.length - 1);
  expect(left.every((sample) => Math.abs(sample) <= 0.81)).toBe(true);
  expect(largestStep(left, left.length - 2, left.length + 1)).toBeLessThan(usual);

  const file = Buffer.from(encodeOpus([left], 64_000, true));
  const decoder = new Decoder({ channels: 1, sample_rate: 48_000 });
  const decoded: number[] = [];
  const HOLDERS = ['18538067', '1654ae6b', 'ae', '1f43b675', 'a0'];
  let [skipped, surplus] = [0, 0];
  for (let at = 0; at < file.length; ) {
    const idLength = Math.clz32(file[at]!) - 23;
    const id = file.toString('hex', at, at + idLength);
    const start = at + idLength + 4;
    at = HOLDERS.includes(id) ? start : start + file.readUInt32BE(start - 4) - 2 ** 28;
    const content = file.subarray(start, at);
    const samples = () => Math.round(content.readUInt32BE() * 48e-6);
    if (id === '56aa') skipped = samples();
    if (id === '75a2') surplus = samples();
    if (id !== 'a1' && id !== 'a3') continue;
    const bytes = decoder.decode(content.subarray(4));
    for (const sample of new Int16Array(bytes.buffer, 0, bytes.length / 2)) decoded.push(sample / 32768);
  }
  const heard = Float32Array.from(decoded.slice(skipped, decoded.length - surplus));
  expect(heard.length).toBe(left.length);
  expect(largestStep(heard, heard.length - 2, heard.length + 1)).toBeLessThan(usual);
  const power = left.reduce((sum, sample) => sum + sample * sample, 0);
  const error = left.reduce((sum, sample, i) => sum + (sample - heard[i]!) ** 2, 0);
  expect(error / power).toBeLessThan(0.1);
});

it('finds a fitting sound for every name', () => {
  const names = ['table', 'shop', 'enemy_hurt', 'recovery', 'magic_evasion', 'xiyuanactorbattle', 'Sword3', 'slash'];
  expect(names.map(effectFor)).toEqual(['choose', 'coins', 'hurt', 'heal', 'smoke', 'duel', 'slash', 'slash']);
  expect(['ui_104', 'xiyuanbattlelose', 'Town2', 'battle'].map(pieceFor)).toEqual([
    'title',
    'defeat',
    'town',
    'battle',
  ]);
  expect(pieceFor('未名')).toBe(pieceFor('未名'));
});
