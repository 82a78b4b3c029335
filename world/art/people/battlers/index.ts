/** Fighters: in formation, on the tiles of the tactics battles, and alone as enemies. */
import { createCanvas } from '@napi-rs/canvas';
import { COMRADES } from '../../../tables/battle/enemies';
import { series } from '../../../tables/build';
import { classes } from '../../../tables/heroes/classes';
import type { HeroKind } from '../../../tables/heroes/people';
import { toPng } from '../../encode';
import { folder } from '../../places/folder';
import type { Recipe } from '../../Recipe';
import { completeLooks } from '../looks/complete';
import type { Dye, Looks } from '../looks/Looks';
import { enemyNumbers, heroNumbers, kindLooks, looksOf, looksOfSheet, skinNumbers, WOLF } from './cast';
import { paintFigure } from './drawing';
import { poseOf } from './poses';
import { fighterSheet, type Strip, unitStrip } from './sheets';
import { sideFigure } from './side';
import { wearOf } from './wearOf';
import { wolfSheet, wolfStrip } from './wolf';

const sheet = (number: number, comrade = 0) => `$${number}_${comrade + 1}`;
const fighters = folder('img/sv_actors', 'png');
const units = folder('img/UnitS', 'png');

/** Looks of the three sides: own troops, friends, enemies. */
const SIDES: readonly Partial<Looks>[] = [{ camp: '蜀' }, { camp: '魏' }, { camp: '吴' }];
const STAR_METAL: readonly Dye[] = ['hemp', 'iron', 'steel', 'bronze', 'gold'];
/** First set of pictures with colours of its own. Sets below it come in the colours of the three sides. */
const FIRST_OWN_COLORS = 400;

function soldier(set: number, side: number): Looks {
  const row = classes[set];
  const star = row?.classlevel ?? 1;
  return completeLooks(`soldier ${set}`, {
    woman: false,
    age: 'adult',
    hair: 'black',
    beard: star > 2 ? 'short' : 'none',
    main: 'camp',
    plume: 'red',
    scarf: 'campLight',
    cap: 'campDark',
    cape: 'none',
    ...kindLooks[(row?.classtype ?? '枪兵') as HeroKind],
    ...SIDES[side - 1],
    metal: STAR_METAL[star - 1],
    trim: star > 3 ? 'gold' : 'campLight',
  });
}

function unit(name: string): Uint8Array {
  const [, set, side, strip] = /^(\d+)_(\d)_(mov|atk|spc)$/.exec(name) ?? [];
  const number = Number(set);
  const looks = number < FIRST_OWN_COLORS ? soldier(number, Number(side)) : looksOf(number);
  const kind = (strip ?? 'mov') as Strip;
  return toPng(looks.id === WOLF ? wolfStrip(kind) : unitStrip(wearOf(looks), kind));
}

const STRIPS: readonly Strip[] = ['mov', 'atk', 'spc'];
const everyone = [...heroNumbers, ...enemyNumbers, ...skinNumbers];

/** A single fighter, standing: the enemy of a battle that is seen from the front. */
function alone(name: string): Uint8Array {
  const wear = wearOf(looksOfSheet(name));
  const canvas = createCanvas(288, 264);
  const pen = canvas.getContext('2d');
  pen.translate(144, 246);
  pen.scale(-1, 1);
  paintFigure(pen, sideFigure(wear, poseOf(wear, 'stand')), 1.7);
  return toPng(canvas);
}

function aloneIn(path: string, kind: string): Recipe {
  const { matches, address, name } = folder(path, 'png');
  return {
    kind,
    source: import.meta.url,
    matches,
    addresses: () => enemyNumbers.map((number) => address(sheet(number))),
    make: (at) => alone(name(at)),
  };
}

export const battlerRecipes: Recipe[] = [
  {
    kind: 'fighters',
    source: import.meta.url,
    matches: fighters.matches,
    addresses: () =>
      [
        ...everyone.map((number) => sheet(number)),
        ...enemyNumbers.flatMap((number) => series(COMRADES - 1, (comrade) => sheet(number, comrade))),
      ].map(fighters.address),
    make(address) {
      const looks = looksOfSheet(fighters.name(address));
      return toPng(looks.id === WOLF ? wolfSheet() : fighterSheet(wearOf(looks)));
    },
  },
  {
    kind: 'units on tiles',
    source: import.meta.url,
    matches: units.matches,
    addresses: () =>
      [...heroNumbers, ...enemyNumbers].flatMap((number) =>
        STRIPS.map((strip) => units.address(`${number}_1_${strip}`)),
      ),
    make: (address) => unit(units.name(address)),
  },
  aloneIn('img/enemies', 'enemies'),
  aloneIn('img/sv_enemies', 'enemies from the side'),
];
