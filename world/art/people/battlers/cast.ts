/** Looks of the people on numbered sheets: heroes, heroes in other clothes, common enemies, and strangers. */
import { commonFigures } from '../../../tables/battle/commonEnemies';
import type { HeroKind } from '../../../tables/heroes/people';
import { heroNames } from '../../../tables/heroes/roster';
import { completeLooks } from '../looks/complete';
import type { Coat, Looks } from '../looks/Looks';
import { heroLooks } from '../officers';
import { looksOfFolk } from '../townsfolk';

const FIRST_HERO = 1000;
/**
 * Number before the sheets of other clothes: first each hero's own, then each hero in the armour of the highest star.
 */
const FIRST_SKIN = 4000;

export const kindLooks: Readonly<Record<HeroKind, Partial<Looks>>> = {
  枪兵: { clothes: 'armour', headgear: 'helmet', weapon: 'spear' },
  刀盾兵: { clothes: 'armour', headgear: 'brim', weapon: 'sabre', shield: true },
  弓兵: { clothes: 'tunic', headgear: 'headband', weapon: 'bow' },
  谋士: { clothes: 'robe', headgear: 'scholar', weapon: 'featherFan', cape: 'none' },
  骑兵: { clothes: 'armour', headgear: 'helmet', weapon: 'spear', horse: 'bay' },
  将军: { clothes: 'armour', headgear: 'plumes', over: 'mirror', weapon: 'halberd', trim: 'gold', cape: 'red' },
  医者: { clothes: 'robe', headgear: 'wrap', weapon: 'staff', cape: 'none' },
};

const yellowTurban = { camp: '群', headgear: 'turban', cap: 'gold', main: 'hemp', trim: 'gold', skin: 'tan' } as const;
const wei = { camp: '魏', main: 'camp' } as const;
const wu = { camp: '吴', main: 'camp' } as const;
const shu = { camp: '蜀', main: 'camp' } as const;
const western = { camp: '群', main: 'lacquer', metal: 'iron', plume: 'black', skin: 'tan' } as const;
const jing = { camp: '群', main: 'jade', metal: 'bronze' } as const;

const enemies: Readonly<Record<string, Partial<Looks>>> = {
  黄巾力士: { ...yellowTurban, clothes: 'tunic', beard: 'bristle', weapon: 'axe', shield: false, build: 1.1 },
  黄巾弓手: { ...yellowTurban, clothes: 'tunic', beard: 'stubble' },
  黄巾术士: { ...yellowTurban, main: 'gold', trim: 'black', beard: 'goatee', weapon: 'staff' },
  山贼: { clothes: 'tunic', headgear: 'headband', main: 'lacquer', beard: 'bristle', skin: 'tan', weapon: 'sabre' },
  曹军步卒: wei,
  曹军弓手: wei,
  虎豹骑: { ...wei, horse: 'black', plume: 'gold', metal: 'iron', trim: 'gold' },
  虎卫军: { ...wei, headgear: 'brim', over: 'none', weapon: 'axe', build: 1.1 },
  西凉铁骑: { ...western, horse: 'sand' },
  西凉弓手: { ...western, headgear: 'feathers', plume: 'white' },
  飞熊军: { ...western, headgear: 'brim', beard: 'bristle', build: 1.1, metal: 'lacquer' },
  水寨兵: { ...jing, main: 'sky', headgear: 'headband', clothes: 'tunic' },
  方士: { camp: '群', main: 'violet', headgear: 'scholar', beard: 'long', hair: 'grey' },
  荆州兵: jing,
  荆州弓手: jing,
  陷阵营: { camp: '群', main: 'red', metal: 'iron', plume: 'red', trim: 'gold' },
  江东水军: { ...wu, headgear: 'headband' },
  江东弓手: wu,
  鬼卒: { camp: '群', main: 'black', headgear: 'hood', cap: 'black', skin: 'fair', beard: 'goatee', weapon: 'staff' },
  大戟士: { camp: '群', main: 'gold', metal: 'bronze', weapon: 'halberd' },
  先登弓手: { camp: '群', main: 'orange', headgear: 'brim', clothes: 'armour' },
  白毦兵: { ...shu, plume: 'white', headgear: 'helmet', cape: 'white', metal: 'steel', over: 'none', weapon: 'spear' },
  元戎弩手: { ...shu, headgear: 'brim', clothes: 'armour' },
  藤甲兵: {
    camp: '群',
    headgear: 'headband',
    clothes: 'armour',
    main: 'jade',
    metal: 'bronze',
    plume: 'red',
    skin: 'tan',
    over: 'pelt',
    weapon: 'axe',
  },
  守矿力士: {
    camp: '隐',
    clothes: 'tunic',
    headgear: 'none',
    main: 'hemp',
    beard: 'bristle',
    weapon: 'axe',
    build: 1.12,
  },
};

/** Changes to a hero's looks by his own second set of clothes. */
const ownSkins: Readonly<Record<string, Partial<Looks>>> = {
  明月: { main: 'white', scarf: 'sky', cape: 'sky', metal: 'steel' },
  赵云: { main: 'white', plume: 'white', scarf: 'sky', metal: 'steel' },
  关羽: { main: 'red', cap: 'gold', metal: 'gold', trim: 'gold', cape: 'red' },
  诸葛亮: { main: 'night', cap: 'night', over: 'none', trim: 'gold' },
  貂蝉: { main: 'night', scarf: 'sky', trim: 'gold' },
  小乔: { main: 'jade', scarf: 'pink', trim: 'gold' },
};

/** Name of the wolf, which has sheets as people do. */
export const WOLF = '野狼';
const troops = new Map(commonFigures.map((figure) => [figure.number, figure]));

export const heroNumbers = heroNames.map((_, index) => FIRST_HERO + index + 1);
export const skinNumbers = [
  ...heroNames.flatMap((name, index) => (name in ownSkins ? [FIRST_SKIN + index + 1] : [])),
  ...heroNames.map((_, index) => FIRST_SKIN + heroNames.length + index + 1),
];
export const enemyNumbers = [...troops.keys()];

/** Changes to a hero's looks by the armour of the highest star: gold on the hero's own colours. */
const dressed = ({ clothes, horse, cape, weapon }: Looks): Partial<Looks> => ({
  trim: 'gold',
  metal: 'gold',
  plume: 'white',
  ...(clothes === 'robe' || clothes === 'gown' ? { main: 'white' } : { cape: cape === 'white' ? 'red' : 'white' }),
  ...(horse ? { horse: 'white' satisfies Coat } : {}),
  weapon,
});

export function looksOf(number: number): Looks {
  const figure = troops.get(number);
  if (figure)
    return completeLooks(figure.name, {
      woman: false,
      age: 'adult',
      ...kindLooks[figure.kind],
      ...enemies[figure.name],
    });
  const skin = number - FIRST_SKIN - 1;
  const hero = heroLooks[number - FIRST_HERO - 1] ?? heroLooks[skin];
  if (hero) return skin < 0 ? hero : { ...hero, ...ownSkins[hero.id] };
  const officer = heroLooks[skin - heroLooks.length];
  return officer ? { ...officer, ...dressed(officer) } : completeLooks(`sheet ${number}`);
}

/** Changes that tell the second and third soldier of a troop from the first. Headgear and camp stay the same. */
const comrades: readonly Partial<Record<'beard' | 'main' | 'weapon' | 'skin', Readonly<Record<string, string>>>>[] = [
  {
    beard: {
      none: 'moustache',
      stubble: 'short',
      bristle: 'moustache',
      moustache: 'bristle',
      goatee: 'long',
      short: 'none',
    },
    main: {
      hemp: 'lacquer',
      lacquer: 'hemp',
      camp: 'campDark',
      jade: 'hemp',
      gold: 'bronze',
      red: 'lacquer',
      black: 'night',
    },
    weapon: { sabre: 'axe', axe: 'sabre', spear: 'glaive' },
    skin: { tan: 'normal', normal: 'tan', fair: 'tan' },
  },
  {
    beard: {
      none: 'short',
      stubble: 'none',
      bristle: 'none',
      moustache: 'none',
      goatee: 'moustache',
      short: 'stubble',
      long: 'short',
    },
    main: { lacquer: 'black', gold: 'hemp' },
    weapon: { sabre: 'spear', axe: 'spear' },
    skin: { normal: 'fair' },
  },
];
const BUILDS = [0.94, 1.06];

function comradeOf(looks: Looks, place: number): Looks {
  const changes = comrades[place - 1];
  if (!changes) return looks;
  const others = Object.entries(changes).map(([part, swap]) => {
    const own = looks[part as keyof typeof changes];
    return [part, swap[own] ?? own];
  });
  return { ...looks, ...Object.fromEntries(others), build: looks.build * BUILDS[place - 1]! };
}

/** Looks by the name of a sheet: "$1003_1" has a number, "$guard" is one of the townsfolk, others are strangers. */
export function looksOfSheet(name: string): Looks {
  const [, word = name, place = 1] = /^!?\$?(\w+?)(?:_(\d+))?$/.exec(name) ?? [];
  if (!/^\d+$/.test(word)) return looksOfFolk(word) ?? completeLooks(name);
  const looks = looksOf(Number(word));
  return troops.has(Number(word)) ? comradeOf(looks, Number(place) - 1) : looks;
}
