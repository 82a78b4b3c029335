/**
 * Technologies of the interior. Those in the middle column open the pages of the drill; all others save time or money.
 */
import { chineseNumber } from '../../build';
import { costs, HOUR, rising, standsAt, type Tech, type TechPlan } from './tech';

/** Bonuses that every player has without research. */
export const firstInterior: Readonly<Record<string, number>> = { legionpositionlimit: 2 };

/**
 * The whole object later serves as the plan of its technology, so the text stays on it next to the
 * effect.
 */
interface Opening extends TechPlan {
  explain: string;
}

/**
 * The minutes are listed level by level, and value is what one level adds, which is 1 unless
 * stated.
 */
const opens = (member: string, explain: string, minutes: readonly number[], value = 1): Opening => {
  return { member, explain, minutes, value };
};

/**
 * Used for both the effect and its text, so the two agree. The text multiplies it by 100 without
 * rounding: 0.02 gives exactly 2, but 0.07 would give 7.000000000000001.
 */
const SAVED = 0.02;
/**
 * The keys are the bonus members, and they also limit what an entry may name as its saving.
 */
const SAVINGS = {
  traincosrperred: '操练花费降低',
  traintimereduce: '操练时间缩短',
  traintimeaccelerated: '操练速度加快',
  techcosrperred: '科研花费降低',
  medicalcosrperred: '医治花费降低',
  medicaltimereduce: '医治时间缩短',
  medicaltimeaccelerated: '医治速度加快',
} as const;
/** Research time for the first level of a saving, by rank. */
const MINUTES = [6, 30, 90, 4 * HOUR];

const training = opens('trainlimit', '开放操练，每级增加一处操练位置，并可操练更高一阶的部曲。', [
  2,
  30,
  3 * HOUR,
  8 * HOUR,
]);
const hunting = opens('tasklimit', '开放围田秋猎，可遣士卒外出执行任务。', [15]);
/**
 * The only opening whose level counts for 2, which its text states as well; change both together.
 */
const legions = opens(
  'legionlimit',
  '开放军团，每级可多立两军。',
  [1, 4, 8, 16, 24].map((hours) => hours * HOUR),
  2,
);
/**
 * This member also stands in firstInterior, with 2 for players who have researched nothing.
 */
const mixing = opens(
  'legionpositionlimit',
  '每军可多编入一种士卒。',
  [3, 12, 24].map((hours) => hours * HOUR),
);
const healing = opens(
  'medicallimit',
  '开放医馆，每级增加一处病榻。',
  [2, 6, 12, 24].map((hours) => hours * HOUR),
);

/**
 * Rank and row are separate because a rank may fill two rows, as rank 2 does with rows 1 and 2.
 * The last element is either the name of a saving or a whole opening.
 */
type Entry = readonly [
  id: number,
  name: string,
  rank: number,
  column: number,
  row: number,
  needs: readonly number[],
  brings: keyof typeof SAVINGS | Opening,
];

/**
 * All technologies of the tree. The client knows numbers 3, 18, 41
 * and 50: it sends players there who lack a page of the drill.
 */
const ENTRIES: readonly Entry[] = [
  [1, '旗鼓', 1, 0, 0, [2], 'traintimereduce'],
  [2, '屯田', 1, 1, 0, [3], 'traincosrperred'],
  [3, '操练场', 1, 2, 0, [], training],
  [4, '太学', 1, 3, 0, [3], 'techcosrperred'],
  [5, '兵甲坊', 1, 4, 0, [4], 'traintimeaccelerated'],

  [16, '束伍', 2, 0, 1, [17], 'traintimereduce'],
  [17, '义仓', 2, 1, 1, [18], 'traincosrperred'],
  [18, '围猎令', 2, 2, 1, [3], hunting],
  [19, '察举', 2, 3, 1, [18], 'techcosrperred'],
  [20, '弓弩坊', 2, 4, 1, [19], 'traintimeaccelerated'],
  [21, '军法', 2, 0, 2, [16], 'traintimereduce'],
  [22, '平准', 2, 1, 2, [17], 'traincosrperred'],
  [23, '律令', 2, 3, 2, [19], 'techcosrperred'],
  [24, '马政', 2, 4, 2, [20], 'traintimeaccelerated'],

  [39, '阵图', 3, 0, 3, [40], 'traintimereduce'],
  [40, '均输', 3, 1, 3, [41], 'traincosrperred'],
  [41, '立军令', 3, 2, 3, [18], legions],
  [42, '编伍令', 3, 3, 3, [41], mixing],
  [43, '征辟', 3, 4, 3, [42], 'techcosrperred'],
  [44, '夜战', 3, 0, 4, [39], 'traintimereduce'],
  [45, '盐官', 3, 1, 4, [40], 'traincosrperred'],
  [46, '车船坊', 3, 3, 4, [42], 'traintimeaccelerated'],
  [47, '刻石', 3, 4, 4, [43], 'techcosrperred'],

  [48, '金疮局', 4, 0, 5, [49], 'medicaltimereduce'],
  [49, '药圃', 4, 1, 5, [50], 'medicalcosrperred'],
  [50, '医馆', 4, 2, 5, [41], healing],
  [51, '医官', 4, 3, 5, [50], 'medicaltimeaccelerated'],
  [52, '修史', 4, 4, 5, [51], 'techcosrperred'],
];

/**
 * Number 22, for example, has rank 2, stands in column 1 of row 2, needs 17 and saves 0.02 a
 * level, with 30 minutes for the first. Number 3 needs nothing and so gets no ahead field.
 */
export const interiorTree: readonly Tech[] = ENTRIES.map(([id, name, rank, column, row, needs, brings]) => {
  // An opening is an object and a saving a string, so the type alone tells them apart. It also
  // decides the text, the costs and the plan.
  const isOpening = typeof brings === 'object';
  return {
    id,
    name,
    explain: isOpening ? brings.explain : `${SAVINGS[brings]}，每级百分之${chineseNumber(SAVED * 100)}。`,
    rank,
    ...standsAt(column, row, rank),
    ...costs(rank, isOpening),
    techface: `interior_${id}`,
    hidetype: 0,
    ...(needs.length && { ahead: { techinteriorid: [...needs] } }),
    plan: isOpening ? brings : { member: brings, value: SAVED, minutes: rising(MINUTES[rank - 1]!) },
  };
});
