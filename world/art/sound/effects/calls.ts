/** Short calls of heroes in battle. They have no words, but each hero has his own voice. */
import { chance } from '../../chance';
import type { Call, Vowel } from '../synth/voice';
import type { Effect } from './Effect';

const MOUTHS: readonly (readonly [Vowel, Vowel])[] = [
  ['a', 'a'],
  ['e', 'i'],
  ['o', 'a'],
  ['a', 'e'],
  ['u', 'o'],
];

export function callOf(hero: string): Effect {
  const [from, to] = MOUTHS[Math.floor(chance(hero, 'mouth') * MOUTHS.length)]!;
  const call: Call = {
    from,
    to,
    pitch: 105 + 75 * chance(hero, 'voice'),
    rise: 2 + 4 * chance(hero, 'rise'),
    fall: -3 - 4 * chance(hero, 'fall'),
    length: 0.3 + 0.3 * chance(hero, 'breath'),
  };
  return { seconds: call.length + 0.5, loudness: -20, room: 0.2, layers: [{ call, force: 0.8 }] };
}
