/**
 * Heroes, classes and equipment for the tactics servers. Values
 * there are about a tenth of those in the formation battle.
 */
import type { ActorRow, ClassRow, Eight, EnemyRow, EquipRow, Growth, ItemRow, Table } from '../../../src/state/rows';
import { perStatistic, STATISTICS } from '../../../src/state/statistics';
import { each, rowsOf } from '../build';
import { specialEffects, type TalentName, talentId } from '../heroes/effects';
import { itemIds } from '../items/ids';
import { FRUIT_TEACHES, fruitText, growthText, winsBy } from '../items/materials';
import { famousGoods, learntEffects, setWords, tacticsEffect } from './effects';
import { tacticsFaces } from './faces';
import { CURABLE } from './skills';

/** Divisors for the statistics. */
interface Scale {
  hp: number;
  mp: number;
  others: number;
}

function scaled<Row extends Eight>(row: Row, { hp, mp, others }: Scale, ending = '', parts = 100): Row {
  const copy = { ...row } as unknown as Record<string, number>;
  for (const name of STATISTICS) {
    const part = name === 'hp' ? hp : name === 'mp' ? mp : others;
    copy[name + ending] = Math.round((copy[name + ending]! / part) * parts) / parts;
  }
  return copy as unknown as Row;
}

const fighter = <Row extends Eight>(row: Row) => scaled(row, { hp: 4, mp: 4, others: 1 });

const bonds = new Set(rowsOf(specialEffects).flatMap(({ seid, fetterType }) => (fetterType ? [String(seid)] : [])));
/** Bonds work only in fights in formation. */
const withoutBonds = (seid: string) =>
  seid
    .split('&')
    .filter((id) => !bonds.has(id))
    .join('&');

const learnt = new Map(
  Object.entries(learntEffects).map(([talent, effect]) => [
    String(talentId(talent as TalentName)),
    String(tacticsEffect(effect)),
  ]),
);

export const tacticsActors = (actors: Table<ActorRow>) =>
  each(actors, (row) => ({
    ...fighter(row),
    faceName: tacticsFaces.first(row.id),
    seid: withoutBonds(row.seid),
    seid_learn: row.seid_learn.replace(/\d+/g, (id) => learnt.get(id) ?? id),
  }));

export const tacticsSoldiers = (soldiers: readonly ActorRow[]) => soldiers.map(fighter);

/** Enemies of the formation battle. They are scaled like the heroes who fight them. */
export const tacticsEnemies = (enemies: Table<EnemyRow>) =>
  each(enemies, (row) => {
    const enemy = fighter(row);
    return { ...enemy, params: STATISTICS.map((name) => enemy[name]) };
  });

export const tacticsClasses = (classes: Table<ClassRow>) =>
  each(classes, (row) => scaled(row, { hp: 15, mp: 20, others: 4 }));

/** Name of the effect that a piece has here. Only famous pieces and those of a suit have one. */
const effectOf = ({ name, suitid }: EquipRow) => (suitid ? '四象' : famousGoods[name]);

/**
 * Scale of plain gear. Soldiers fall after two or three blows, so a better
 * weapon should save one of these, and better armour keep one off.
 */
const GEAR: Scale = { hp: 5, mp: 12, others: 1.25 };
/** Scale of old and famous pieces. They grow with their owner, so they are weaker at first. */
const GROWING: Scale = { hp: 10, mp: 12, others: 2.5 };
const WHOLE = 1;

/** Share of a first-grade piece's values that each strengthening adds. Five of them are worth one grade. */
const STRENGTHENING = 0.2;

export function tacticsGear(gear: Table<EquipRow>): Table<EquipRow> {
  const isPlain = ({ newequip, name }: EquipRow) => !!newequip && !famousGoods[name];
  const plain = each(gear, (row) => scaled(row, isPlain(row) ? GEAR : GROWING, '', WHOLE));
  const first = (kind: number) => plain.find((row) => row?.itid === kind && isPlain(row) && row.basiclevel === 1)!;
  const growth = ({ itid }: EquipRow) => perStatistic('up', (name) => Math.round(first(itid)[name] * STRENGTHENING));
  return each(plain, (row) => {
    // Each level of an old piece adds its whole first values.
    const grown = isPlain(row)
      ? { ...row, ...growth(row) }
      : scaled<EquipRow & Growth>(row, GROWING, 'up', row.newequip ? undefined : WHOLE);
    const effect = effectOf(row);
    // Statistics of a new piece.
    const params = STATISTICS.map((name) => grown[name]);
    const words = row.suitid ? { description: setWords, info: setWords } : {};
    return { ...grown, params, ...words, ...(effect && { seid: String(tacticsEffect(effect)) }) };
  });
}

/** Uses of medicines whose power is the number of points that they restore. */
const GIVES_BACK: Readonly<Record<number, string>> = { 1: '生命', 2: '法力' };

/** Words for other things that work differently here. */
const WORDS: Readonly<Record<number, string>> = {
  9: '解除混乱。',
  10: `解除${CURABLE}。`,
  18: '毒烟扑面，一名敌人中毒。',
  19: '声如霹雳，专炸一名敌人。',
  [itemIds.atkFruit]: growthText('攻击'),
  [itemIds.defFruit]: growthText('防御'),
  [itemIds.intsFruit]: growthText('精神'),
  [itemIds.burstFruit]: growthText('爆发'),
  [itemIds.fortuneFruit]: growthText('士气'),
  // Heroes have no defence against magic here.
  [itemIds.intsdefFruit]: '清香扑鼻，只是此间武将无福消受。',
  [itemIds.fruitBox]: '六种属性果任选其一，莫选灵力果。',
  [itemIds.expFruit]: fruitText(FRUIT_TEACHES.tactics),
  [itemIds.sweepOrder]: '已胜之敌，凭此令可遣将代征；行侠的榜文，可遣人代劳。',
  // There are no posts.
  [itemIds.meritScroll]: '记录战功，酒肆的招贤使凭它换将魂。',
};

function wordsFor({ id, power, ueid, likingUp, description }: ItemRow): string | undefined {
  if (WORDS[id]) return WORDS[id];
  // Nobody can be given presents.
  if (likingUp) return description.replace(winsBy(likingUp), '');
  if (description.includes('灵力果')) return `${description}此间武将无福消受。`;
  const what = power ? GIVES_BACK[ueid] : undefined;
  return what && `战场上恢复${power}点${what}。`;
}

/** Items with descriptions that are true here. */
export const tacticsItems = (items: Table<ItemRow>) =>
  each(items, (row) => {
    const words = wordsFor(row);
    return words ? { ...row, info: words, description: words } : row;
  });
