/**
 * The fields of tactics battles, one letter for each tile. Pictures and terrain come from the same letters, so a wood
 * slows whoever seems to walk through one.
 */
import { groundNumber } from '../../../tables/tactics/ground';

/** Which ground stands behind a letter. */
export const letters: Readonly<Record<string, string>> = {
  '.': '草地',
  r: '平地',
  F: '树林',
  M: '山地',
  a: '荒地',
  s: '浅滩',
  B: '桥梁',
  T: '营寨',
  V: '村庄',
  G: '关隘',
  n: '雪地',
  m: '沼泽',
  S: '船舶',
  X: '城墙',
  W: '河流',
  C: '悬崖',
};

/** By the number of the battlefield, counted from 1. */
export const battlefields: readonly (readonly string[])[] = [
  // A camp behind palisades, taken by night from the woods.
  [
    'FFFMMMFFF..FFFMMFFFF',
    'FF.MM...F....F.M..FF',
    'F...XXXXXXXXXXX...FF',
    'F...XT.T.a.T.TX....F',
    'F...X..aaaaa..X.....',
    'M...XT.aaTaa.TX...MM',
    'MM..X..aaaaa..X..MMM',
    'M...XXXXXGXXXXX...MM',
    '.........r..........',
    'F...F....r....FF...F',
    'FF.FFF...r...FFFF.FF',
    'FF..F....rr...F...FF',
    'F.........r.......FF',
    'FFF..V....r...V..FFF',
  ],
  // The walls of a town, and the fields before them.
  [
    '..V....V....V....V..',
    '...V......T......V..',
    'XXXXXXXXXXGXXXXXXXXX',
    '..........r.........',
    'FF....aa..r..aa...FF',
    'F....aaaa.r.aaaa...F',
    '......aa..r..aa.....',
    '..........r.........',
    'WWWWWWWWWWBWWWWWWWWW',
    '..F.......r......F..',
    '.FFF..T...r...T.FFF.',
    '..F.......r......F..',
    'M......T..r..T.....M',
    'MMM.......r......MMM',
  ],
  // A road through a narrow valley full of dry wood.
  [
    'MMMMMMMMMMMMMMMMMMMM',
    'MMMCCCMMMMFMMMCCCMMM',
    'MFFFFCMFFFFFFMCFFFFM',
    'FFFFFFFFFFFFFFFFFFFF',
    'F..FF...FF..F...FF.F',
    '....................',
    'rrrrrrrrrrrrrrrrrrrr',
    'rrrrrrrrrrrrrrrrrrrr',
    '....................',
    'F.FF..F....FF..F..FF',
    'FFFFFFFFFFFFFFFFFFFF',
    'MFFFCMFFFFFMCFFFFFFM',
    'MMMCCMMMFFMMCCMMMMMM',
    'MMMMMMMMMMMMMMMMMMMM',
  ],
  // People flee to the bridge, riders behind them.
  [
    'MMM....FF...WWW..FFM',
    'MM......F...sWW...FM',
    'M...V.......WWs.....',
    '......V.....WWW...T.',
    '...V........WWW.....',
    '............WWW..F..',
    'rrrrrrrrrrrrBBBrrrrr',
    '............WWW.....',
    '..FF....M...WWW...T.',
    '.FFFF..MMM..WWW.....',
    '..FF....M...sWW..F..',
    '..........mmWWWs.FF.',
    'M....V...mmmWWW...F.',
    'MMM.......mmWWW..FFM',
  ],
  // Ships chained together on the great river.
  [
    'MM..FF..T..rr..T..FF',
    'M..T...T...rr....T.F',
    '.......rrrrrrrrr....',
    'sssss..r..rr..r.ssss',
    'WWWWWWWBWWBBWWBWWWWW',
    'WWSSSSSSSSSSSSSSSSWW',
    'WWSSSSSSSSSSSSSSSSWW',
    'WWWWSSWWWSSWWWSSWWWW',
    'WWWSSSSWWSSWWSSSSWWW',
    'WWWWWWWWWWWWWWWWWWWW',
    'WWWWWWSSSSSSSSWWWWWW',
    'WWWWWWWWBBWWWWWWWWWW',
    'ssss....rr......ssss',
    'FF..T...rr...T...FFF',
  ],
];

/** The plan of a battlefield; numbers that nobody has drawn share the others' plans. */
export const battlefieldRows = (number: number) =>
  battlefields[(Math.max(1, Math.floor(number) || 1) - 1) % battlefields.length]!;

/** Terrain of a battlefield as the game reads it. */
export function battlefieldTerrain(number: number) {
  const rows = battlefieldRows(number);
  return {
    map_width: rows[0]!.length,
    map_height: rows.length,
    map_value: rows.map((row) => [...row].map((letter) => groundNumber(letters[letter]!))),
  };
}
