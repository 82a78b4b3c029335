/**
 * The fields of tactics battles, one letter for each tile. Pictures and terrain come from the same letters, so a tile
 * that looks like a wood also slows units as a wood does.
 */
import { groundNumber } from '../../../tables/tactics/ground';

/** Ground of each letter, by its name in the table of grounds. */
const letters: Readonly<Record<string, string>> = {
  '.': '草地',
  e: '草地',
  r: '平地',
  F: '树林',
  P: '树林',
  M: '山地',
  a: '荒地',
  s: '浅滩',
  f: '浅滩',
  o: '壕沟',
  i: '烈火',
  B: '桥梁',
  p: '平地',
  c: '平地',
  T: '营寨',
  Y: '营寨',
  w: '营寨',
  h: '营寨',
  V: '村庄',
  A: '官署',
  g: '粮仓',
  H: '粮囤',
  G: '关隘',
  n: '雪地',
  m: '沼泽',
  ...Object.fromEntries([...'[S](O)'].map((letter) => [letter, '船舶'])),
  X: '城墙',
  x: '城墙',
  '#': '城墙',
  W: '河流',
  C: '悬崖',
  // The eight gates of a ring of troops.
  ...Object.fromEntries([...'休生伤杜景死惊开'].map((letter) => [letter, '荒地'])),
};

/** Fields by the war's name. The first belongs to the campaign that players find among their saves. */
const fields = {
  // A camp full of grain that is attacked by night from the woods.
  乌巢劫粮: [
    'FFFMMMFFF..FFFMMFFFF',
    'FF.MM...F....F.M..FF',
    'F...###########...FF',
    'F...#HT.H.H.TH#....F',
    'F...#..aaaaa..#.....',
    'M...#T.aaaaa.T#...MM',
    'MM..#i.aaaaa.i#..MMM',
    'M...####rrr####...MM',
    '......i.rrr.i.......',
    'F...F....r....FF...F',
    'FF.FFF...r...FFFF.FF',
    'FF..F....rr...F...FF',
    'F.........r.......FF',
    'FFF..V....r...V..FFF',
  ],
  // Blossoms to the west, the bandits' tents to the east, a road between them.
  桃园剿匪: [
    'PPPPP..PP...FFFFFF',
    'PPP....P....F..FFF',
    'PV.......F.....TFF',
    'P............T..FF',
    '.....P.......a..TF',
    'rrrrrrrrrrrraaa..F',
    'rrrrrrrrrrrrraa.TF',
    'P....PP....F....FF',
    'PP...PPP..FFF...FF',
    'PPP.PPPPP..FFFFFFF',
  ],
  // A ring of stakes, with a tent in each corner where fighters recover.
  阵前单挑: [
    'FF.Y.F.YY..Y.F.Y.F',
    'F################F',
    '.#Y.aaaaaaaaaa.Y#.',
    '.#.aaaaaaaaaaaa.#Y',
    'F#aaaaaaaaaaaaaa#.',
    'F#.aaaaaaaaaaaa.#F',
    '.#Y.aaaaaaaaaa.Y#F',
    'F#######rr#######.',
    'FFF.F...rr...F.FFF',
    'FFFFF.h.rr.h.FFFFF',
  ],
  // The walls of a town with an altar behind them, and a river before them.
  决战广宗: [
    'MMFF.V....A....V.FMM',
    'M..V....aaaaa..V..FM',
    '...g....aaaaa...V...',
    '..gg....aaaaa..V....',
    'XXXXXXXXXXGXXXXXXXXX',
    'FF........r.......FF',
    'F....aa...r...aa...F',
    '....aaaa..rr.aaaa...',
    '.....aa...rr..aa....',
    'WWWWWWfWWWBBWWWfWWWW',
    '..F.......rr......F.',
    '.FFF...h..rr..h..FFF',
    '..F.......rr......F.',
    'M.......h.rr.h.....M',
  ],
  // Grain in the middle of a town whose wall has two gaps.
  新野守粮: [
    'FFF......rr.....FFFF',
    'FXXXXXXXXrrXXXXXXXXF',
    '.X..V....rr...V..FX.',
    '.XF......rr......VX.',
    '.X..V....rr..F....X.',
    '.X......aaaa......X.',
    'rrrrrrrraggarrrrr.X.',
    'rrrrrrrraggarrrrr.XF',
    '.X......aaaa......XF',
    '.X.V....F..F...V..X.',
    'FXF......rr......FX.',
    'FX...V...rr..V....X.',
    'FXXXXXXXXXGXXXXXXXXF',
    'FFF.F.....r....FFFFF',
  ],
  // A road through a narrow valley full of dry reeds.
  火烧博望: [
    'MMMMMMMMMMMMMMMMMMMMMM',
    'MMFFMMFFFMMMMFFFMMFFMM',
    'MFeeeFeeeeFMFeeeeFeeFM',
    'eeeeeeeeeeeeeeeeeeeeee',
    '..e...ee....e...ee....',
    'rrrrrrrrrrrrrrrrrrrrrr',
    'rrrrrrrrrrrrrrrrrrrrrr',
    '...e...ee...e....ee...',
    'eeeeeeeeeeeeeeeeeeeeee',
    'MFeeFMFeeeFMMFeeeFMeeM',
    'MMFFMMMFFMMMMMFFMMMMMM',
    'MMMMMMMMMMMMMMMMMMMMMM',
  ],
  // The long way to the bridge, with holes dug on both sides of the road.
  长坂救主: [
    'MMMM.FFF..FF...MM...WWFF',
    'MM..V..F......MMM...WW.F',
    'M.....V......o.M....WW..',
    '..V.......FF.o......WW.h',
    '......a...FFo.aa....fW..',
    'rrrrrrrrrrrrrrrrrrrrBBrr',
    '.....aa.....o.aa....WW..',
    '..F.......M..o......WWh.',
    '.FFF.....MMM.o.FF...Wf..',
    '..F..V....M...FFFF..WW..',
    'M.......V......FF...WWF.',
    'MMM..FF..........FF.WWFF',
  ],
  // The bridge itself, and a ford as a slower way.
  断喝当阳: [
    'FF..F..WW..FF..F',
    'F......WW....FFF',
    '.......WW...F...',
    '..a....WW.......',
    'rrrrrrrBBrrrrrrr',
    '..a....WW.......',
    '.......WW...F.h.',
    'F.....sffs..FF..',
    'FF....sffs...FFF',
    'FFF..F.WW.F.FFFF',
    'FFFF...WW...FFFF',
  ],
  // Ships chained together on the great river.
  火烧赤壁: [
    'MM..FF..w..rr..w..FF',
    'M..w...w...rr....w.F',
    '.......rrrrrrrrr....',
    'sssss..r..rr..r.ssss',
    'WWWWWWWBWWBBWWBWWWWW',
    'WW[SS][SS][SS][SS]WW',
    'WW[SS][SS][SS][SS]WW',
    'WWWWWBWWWBBWWWBWWWWW',
    'WWW[SS][SSSS][SS]WWW',
    'WWWWWWWWWBBWWWWWWWWW',
    'WWWWWW(OO)(OO)WWWWWW',
    'WWWWWWWWBBWWWWWWWWWW',
    'ssss....rr......ssss',
    'FF..h...rr...h...FFF',
  ],
  // An army drawn up as a ring, with eight gates: at each point of the compass and between them.
  八门金锁: [
    'FFF......rr....F.FFF',
    'FF...####惊r####...FF',
    'F...死..aaaaaa..开...F',
    '...#aaaaaaaaaaaa#...',
    '..F#aaaaaaaaaaaa#F..',
    '...#aaaaawwaaaaa#...',
    'rrr景aaaaaaaaaaaa休rrr',
    '...#aaaaaaaaaaaa#...',
    '.F.#aaaaaaaaaaaa#...',
    '...#aaaaaaaaaaaa#...',
    'F...杜..aaaaaa..生..F.',
    'FF...####伤r####.....',
    'FF.......rr...h..h.F',
    'FFFF..F..rr.......FF',
  ],
  // A gate in a wall between cliffs, and room before it for a duel of one man against an army.
  虎牢关前: [
    'CCCMa..aaaaa..aMCCC',
    'CCC.aa.aaaaa.aa.CCC',
    'XXXXXXXXXGXXXXXXXXX',
    'CCC.a.aaaaaaa.a.CCC',
    'CC...aaaaaaaaa...CC',
    'C...aaaaaaaaaaa...C',
    'M..aaaaaaaaaaaaa..M',
    'F...aaaaaaaaaaa...F',
    'F.....aaarraa.....F',
    'FF......rrr......FF',
    'F..h....rrr....h..F',
    'FFF..F..rrr..F..FFF',
  ],
  // The back of the camp at night, with its kitchen and the fifth stack of grain.
  乌巢送柴: [
    'FFFFMMFFF..FFMMFF',
    'FF.F##########FFF',
    'F...#T.HHa..T#..F',
    '....#aaaaaaaa#...',
    'rrrrraaaaaaaa#...',
    '..F.#aaaaaaaa#..F',
    'F.FF#T..aa..T#.FF',
    'FFFF##########FFF',
    'FFFFF..FFF..FFFFF',
  ],
  // A hall of the burning palace. Its door is as wide as two horses.
  北宫守门: [
    'P.PP.P....P.PP.P',
    'xxxxxxxxxxxxxxxx',
    'pppppppccppppppp',
    'pppppppccppppppp',
    'pppppppccppppppp',
    'pppppppccppppppp',
    'pppppppccppppppp',
    'xxxxxxxccxxxxxxx',
    'aapppppccpppppaa',
    'aapppppppppppppa',
    'aaapppppppppaaaa',
    'aaaappppppppaaaa',
    'PaaaappppppaaaPP',
  ],
} satisfies Readonly<Record<string, readonly string[]>>;

export type FieldName = keyof typeof fields;

export const fieldNames = Object.keys(fields) as FieldName[];
/** Number of a field. The first is 1. */
export const fieldNumber = (name: FieldName) => fieldNames.indexOf(name) + 1;

/** Field of a number. Numbers beyond the last field begin again with the first. */
export const fieldName = (number: number): FieldName =>
  fieldNames[(Math.max(1, Math.floor(number) || 1) - 1) % fieldNames.length]!;

export const battlefieldRows = (number: number): readonly string[] => fields[fieldName(number)];

/** Terrain of a battlefield as the game reads it. */
export function battlefieldTerrain(number: number) {
  const rows = battlefieldRows(number);
  return {
    map_width: rows[0]!.length,
    map_height: rows.length,
    map_value: rows.map((row) => [...row].map((letter) => groundNumber(letters[letter]!))),
  };
}
