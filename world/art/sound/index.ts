/** Music, fanfares, effects and voices, each behind every address that can name it. */
import { chance } from '../chance';
import type { Recipe } from '../Recipe';
import { type EffectName, effects } from './effects';
import { callOf } from './effects/calls';
import type { Effect } from './effects/Effect';
import { playEffect, tuned } from './effects/perform';
import { type JingleName, jingles, pieces } from './music';
import {
  ambienceFor,
  ambiences,
  effectFor,
  jingleFor,
  pieceFor,
  SKILLS,
  TACTICS_COUNTS,
  tacticsSound,
  trackFor,
} from './names';
import { encodeOpus } from './opus';
import { playPiece } from './score/perform';
import { RATE } from './synth/filters';
import { randomFrom } from './synth/random';

/** Bytes that a piece of music may take. */
const MUSIC_SIZE = 680_000;
const MUSIC_BITS = 64_000;
const EFFECT_BITS = 56_000;
/** Weather and water go on for long, and softly. */
const AROUND_BITS = 40_000;

function music(name: keyof typeof pieces): Uint8Array {
  const channels = playPiece(name, pieces[name]);
  const seconds = channels[0].length / RATE;
  return encodeOpus(channels, Math.min(MUSIC_BITS, (MUSIC_SIZE * 8) / seconds), true);
}

const jingle = (name: JingleName) => encodeOpus(playPiece(name, jingles[name]), MUSIC_BITS, false);

const heard = (name: string, effect: Effect) =>
  encodeOpus(
    playEffect(effect, randomFrom(chance(name, 'effect') * 2 ** 32)),
    effect.wide ? AROUND_BITS : EFFECT_BITS,
    false,
  );

const effect = (name: EffectName | JingleName) =>
  name in jingles ? jingle(name as JingleName) : heard(name, effects[name as EffectName]);

/** The file's name without folder and ending. */
const nameIn = (address: string) => decodeURIComponent(/([^/]+)\.\w+$/.exec(address)![1]!);
const inFolder = (folder: string) => new RegExp(`(^|/)audio/${folder}/[^/]+\\.(mp3|m4a|ogg|wav)$`);
const listed = (folder: string, names: readonly string[], ending: string) =>
  names.map((name) => `GameResource/audio/${folder}/${name}.${ending}`);
const twoDigits = (count: number, before: string) =>
  Array.from({ length: count }, (_, i) => before + String(i).padStart(2, '0'));

/** Names under which the world's tables and the client's code ask for effects that have another name here. */
const OTHER_NAMES = `
  save load enemy_attack enemy_hurt enemy_fall boss_fall boss_fall2 hero_hurt hero_fall recovery evasion
  magic_evasion reflection shop use_item shield shout level_up`;

export const recipes: Recipe[] = [
  {
    kind: 'music of the tactics battles',
    matches: /(^|\/)audio\/bgm\/\d+-AudioTrack[ +]\d+\.\w+$/,
    addresses: () => listed('bgm', ['02-AudioTrack 02'], 'mp3'),
    make: (address) => music(trackFor(Number.parseInt(nameIn(address), 10))),
  },
  {
    kind: 'music',
    matches: inFolder('(bgm|music)'),
    addresses: () => [
      ...listed('bgm', Object.keys(pieces), 'mp3'),
      ...listed('music', ['xiyuanbgm', 'xiyuanbattlewin', 'xiyuanbattlelose'], 'mp3'),
      'GlobalRes/audio/bgm/ui_104.m4a',
    ],
    make: (address) => music(pieceFor(nameIn(address))),
  },
  {
    kind: 'fanfares',
    matches: inFolder('me'),
    addresses: () => listed('me', [...Object.keys(jingles), 'victory', 'defeat'], 'm4a'),
    make: (address) => jingle(jingleFor(nameIn(address))),
  },
  {
    kind: 'surroundings',
    matches: inFolder('bgs'),
    addresses: () => listed('bgs', ambiences, 'm4a'),
    make: (address) => effect(ambienceFor(nameIn(address))),
  },
  {
    kind: 'sounds of the tactics battles',
    matches: /(^|\/)audio\/Sounds\/Se_?(m_)?\d+\.\w+$/,
    addresses: () =>
      listed('Sounds', [...twoDigits(TACTICS_COUNTS[0], 'Se'), ...twoDigits(TACTICS_COUNTS[1], 'Se_m_')], 'mp3'),
    make: (address) => effect(tacticsSound(Number(/\d+$/.exec(nameIn(address))![0]), address.includes('Se_m_'))),
  },
  {
    kind: 'skill sounds',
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
    matches: inFolder('actor'),
    addresses: () => listed('actor', ['levelUp'], 'mp3'),
    make(address) {
      const name = nameIn(address);
      return Object.hasOwn(jingles, name) ? jingle(name as JingleName) : heard(name, callOf(name));
    },
  },
  {
    kind: 'effects',
    matches: inFolder('(se|ui|effect|[^/]+)'),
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
