/** Recipes for sounds that are played once: effects, fanfares, voices and weather. */
import { chance } from '../../chance';
import type { Recipe } from '../../Recipe';
import { inFolder, listed, nameIn } from '../files';
import { type JingleName, jingles } from '../music/jingles';
import { encodeOpus } from '../opus';
import { playPiece } from '../score/perform';
import { randomFrom } from '../synth/random';
import { callOf } from './calls';
import type { Effect } from './Effect';
import { type EffectName, effects } from './index';
import { ambienceFor, ambiences, effectFor, jingleFor, SKILLS, TACTICS_COUNTS, tacticsSound } from './names';
import { playEffect, tuned } from './perform';

const JINGLE_BITS = 64_000;
const EFFECT_BITS = 56_000;
/** Bits per second for weather and water. These sounds are long and soft, so fewer are enough. */
const AROUND_BITS = 40_000;

const jingle = (name: JingleName) => encodeOpus(playPiece(name, jingles[name]), JINGLE_BITS, false);

function heard(name: string, effect: Effect): Uint8Array {
  const channels = playEffect(effect, randomFrom(chance(name, 'effect') * 2 ** 32));
  return encodeOpus(channels, effect.wide ? AROUND_BITS : EFFECT_BITS, false);
}

const effect = (name: EffectName | JingleName) =>
  name in jingles ? jingle(name as JingleName) : heard(name, effects[name as EffectName]);

const twoDigits = (count: number, before: string) =>
  Array.from({ length: count }, (_, i) => before + String(i).padStart(2, '0'));

/** Other names of effects, which the tables and the client's code use. */
const OTHER_NAMES = `
  save load enemy_attack enemy_hurt enemy_fall boss_fall boss_fall2 hero_hurt hero_fall recovery evasion
  magic_evasion reflection shop use_item shield shout level_up`;

export const effectRecipes: Recipe[] = [
  {
    kind: 'fanfares',
    source: import.meta.url,
    matches: inFolder('me'),
    addresses: () => listed('me', [...Object.keys(jingles), 'victory', 'defeat'], 'm4a'),
    make: (address) => jingle(jingleFor(nameIn(address))),
  },
  {
    kind: 'surroundings',
    source: import.meta.url,
    matches: inFolder('bgs'),
    addresses: () => listed('bgs', ambiences, 'm4a'),
    make: (address) => effect(ambienceFor(nameIn(address))),
  },
  {
    kind: 'sounds of the tactics battles',
    source: import.meta.url,
    matches: /(^|\/)audio\/Sounds\/Se_?(m_)?\d+\.\w+$/,
    addresses: () =>
      listed('Sounds', [...twoDigits(TACTICS_COUNTS[0], 'Se'), ...twoDigits(TACTICS_COUNTS[1], 'Se_m_')], 'mp3'),
    make: (address) => effect(tacticsSound(Number(/\d+$/.exec(nameIn(address))![0]), address.includes('Se_m_'))),
  },
  {
    kind: 'skill sounds',
    source: import.meta.url,
    matches: inFolder('skills'),
    addresses: () => [],
    make(address) {
      const name = nameIn(address);
      const known = SKILLS[Math.floor(chance(name, 'skill') * SKILLS.length)]!;
      return heard(name, tuned(effects[known], Math.round(chance(name, 'pitch') * 8 - 4)));
    },
  },
  {
    kind: 'voices of heroes',
    source: import.meta.url,
    matches: inFolder('actor'),
    addresses: () => listed('actor', ['levelUp'], 'mp3'),
    make(address) {
      const name = nameIn(address);
      return Object.hasOwn(jingles, name) ? jingle(name as JingleName) : heard(name, callOf(name));
    },
  },
  {
    kind: 'effects',
    source: import.meta.url,
    matches: inFolder('[^/]+'),
    addresses: () => [
      ...listed('se', [...Object.keys(effects).filter((name) => !ambiences.includes(name as EffectName))], 'm4a'),
      ...listed('se', OTHER_NAMES.trim().split(/\s+/), 'm4a'),
      ...listed('effect', ['click', 'xiyuanactorbattle', 'xiyuanlegionbattle'], 'wav'),
      ...['table', 'cancel', 'reward', 'compose'].map((name) => `GlobalRes/audio/ui/${name}.m4a`),
    ],
    make(address) {
      const name = nameIn(address);
      if (/shout|voice|cry/i.test(name)) return heard(name, callOf(name));
      return /level_?up/i.test(name) ? jingle('levelUp') : effect(effectFor(name));
    },
  },
];
