/** Ways in which heroes grow: grades, qualities, fruits, posts and levels. */
import type {
  LevelExpRow,
  PinjieRow,
  PostRow,
  Quality,
  QualityControlRow,
  QualityUpRow,
  SeniorFruitRow,
  Table,
} from '../../../src/state/rows';
import { goods, numbered, rounded, series, table } from '../build';
import { itemIds } from '../items/ids';

const QUALITIES: readonly Quality[] = [1, 2, 3, 4, 5, 6];
const GRADES = 10;
/** Growth at the first grade of each quality. */
const QUALITY_GROWTH = [0, 1, 1.06, 1.13, 1.22, 1.33, 1.46];

export const grades: Table<PinjieRow> = numbered(
  QUALITIES.flatMap((quality) =>
    series(GRADES, (number) => ({
      quality,
      order: number - 1,
      fruit: number * number * 2 * quality,
      growth: Math.round((QUALITY_GROWTH[quality]! + (number - 1) * 0.03) * 100) / 100,
      // Added to every growth of a unit in the tactics battles.
      growthUP: Math.round((quality * 0.1 + (number - 1) * 0.05) * 100) / 100,
    })),
  ),
);

/** Conditions and costs of the next quality, by the hero's present one. */
export const qualityPrices: Table<QualityUpRow> = table(
  QUALITIES.map((quality) => ({
    pinjie: GRADES - 1,
    gold: 20_000 * quality * quality,
    food: 10_000 * quality * quality,
    items: goods([itemIds.gradeScroll, quality * 10]),
  })),
);

export const qualityBreaks: Table<QualityControlRow> = numbered(
  QUALITIES.map((quality) => ({
    itcost: {
      yuanbao: quality * 100,
      item: goods([itemIds.gradeScroll, quality * 10], [itemIds.coins, quality * 50_000]),
    },
    reitem: { reitemid: itemIds.fruitBox, rate: 1, efficiency: 1 },
  })),
);

export const seniorFruits: Table<SeniorFruitRow> = numbered(
  (
    [
      ['atk', itemIds.atkFruit],
      ['def', itemIds.defFruit],
      ['ints', itemIds.intsFruit],
      ['intsdef', itemIds.intsdefFruit],
      ['burst', itemIds.burstFruit],
      ['fortune', itemIds.fortuneFruit],
    ] as const
  ).map(([type, id]) => ({
    type,
    fruit: { effect: [{ id, attribute: 'show', value: 1, limit: 999, limittype: 0 }] },
  })),
);

const CIVIL = ['书佐', '县丞', '县令', '主簿', '郡丞', '太守', '别驾', '刺史', '尚书', '侍中', '御史大夫', '丞相'];
const MILITARY = [
  '伍长',
  '什长',
  '都伯',
  '军侯',
  '都尉',
  '校尉',
  '偏将军',
  '中郎将',
  '征东将军',
  '车骑将军',
  '骠骑将军',
  '大将军',
];

function posts(names: readonly string[], seal: string, gifts: readonly (keyof PostRow & string)[]): Table<PostRow> {
  return numbered(
    names.map((name, index) => {
      const bonus = (statistic: string, value: number) => (gifts.includes(statistic as keyof PostRow) ? value : 0);
      return {
        name,
        image: `${seal}_${index + 1}`,
        gold: index ? rounded(2000 * index * index * index + 3000) : 0,
        food: index ? rounded(1000 * index * index * index + 2000) : 0,
        items: index ? goods([itemIds.meritScroll, index * index * 2]) : [],
        hp: index * 120,
        mp: bonus('mp', index * 40),
        atk: bonus('atk', index * 15),
        def: bonus('def', index * 15),
        ints: bonus('ints', index * 15),
        intsdef: bonus('intsdef', index * 15),
        burst: index * 5,
        fortune: index * 5,
      };
    }),
  );
}

export const civilPosts = posts(CIVIL, 'civil_seal', ['mp', 'ints', 'intsdef']);
export const militaryPosts = posts(MILITARY, 'military_seal', ['atk', 'def']);

const LEVEL_CAP = 99;

/** Experience from each level to the next. The first level needs none. */
export const levelExperience: Table<LevelExpRow> = table(
  series(LEVEL_CAP, (lv) => ({ lv, exp: lv === 1 ? 0 : 60 + lv * 20 })),
);
