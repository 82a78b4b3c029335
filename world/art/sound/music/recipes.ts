/** Recipes for music that starts over at its end. */
import type { Recipe } from '../../Recipe';
import { inFolder, listed, nameIn } from '../files';
import { encodeOpus } from '../opus';
import { playPiece } from '../score/perform';
import { RATE } from '../synth/filters';
import { type PieceName, pieces } from './index';
import { BATTLE_COUNT, battleMusicFor, pieceFor, trackFor } from './names';
import { type Tune, trackOf, tunes } from './tracks';

/** Most bytes of encoded music in a file, and bits per second. A long piece gets fewer bits. */
const LARGEST = 680_000;
const BITS = 64_000;

function file(name: PieceName): Uint8Array {
  const channels = playPiece(name, pieces[name]);
  const seconds = channels[0].length / RATE;
  return encodeOpus(channels, Math.min(BITS, (LARGEST * 8) / seconds), true);
}

/** Parts that all recipes of music share. A piece with several addresses is made once and then copied. */
const playing = (pieceAt: (address: string) => PieceName): Pick<Recipe, 'source' | 'sameAs' | 'make'> => ({
  source: import.meta.url,
  sameAs: (address) => `GameResource/audio/bgm/${pieceAt(address)}.mp3`,
  make: (address) => file(pieceAt(address)),
});

const fileOf = (tune: Tune): string => {
  const number = String(trackOf(tune)).padStart(2, '0');
  return `${number}-AudioTrack ${number}`;
};

export const musicRecipes: Recipe[] = [
  {
    ...playing((address) => trackFor(Number.parseInt(nameIn(address), 10))),
    kind: 'music of the tactics battles',
    matches: /(^|\/)audio\/bgm\/\d+-AudioTrack[ +]\d+\.\w+$/,
    addresses: () => listed('bgm', tunes.map(fileOf), 'mp3'),
  },
  {
    ...playing((address) => battleMusicFor(Number(nameIn(address)))),
    kind: 'music of the battles',
    matches: /(^|\/)audio\/bgm\/\d+\.\w+$/,
    addresses: () =>
      listed(
        'bgm',
        Array.from({ length: BATTLE_COUNT }, (_, i) => String(i + 1)),
        'mp3',
      ),
  },
  {
    ...playing((address) => pieceFor(nameIn(address))),
    kind: 'music',
    matches: inFolder('(bgm|music)'),
    addresses: () => [
      ...listed('bgm', Object.keys(pieces), 'mp3'),
      ...listed('music', ['xiyuanbgm', 'xiyuanbattlewin', 'xiyuanbattlelose'], 'mp3'),
      'GlobalRes/audio/bgm/ui_104.m4a',
    ],
  },
];
