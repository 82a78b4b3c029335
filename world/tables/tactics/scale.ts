/**
 * Heroes, classes and equipment as the tactics servers hand them out. Their battles count in hundreds where the
 * formation battle counts in thousands.
 */
import type { ActorRow, ClassRow, Eight, EnemyRow, EquipRow, Growth, ItemRow, Table } from '../../../src/state/rows';
import { perStatistic, STATISTICS } from '../../../src/state/statistics';
import { each } from '../build';
import { itemIds } from '../items/ids';
import { FRUIT_TEACHES, fruitText } from '../items/materials';
import { famousGoods, tacticsEffect } from './effects';
import { tacticsFaces } from './faces';

/** One part of so many. */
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

export const tacticsActors = (actors: Table<ActorRow>) =>
  each(actors, (row) => ({ ...fighter(row), faceName: tacticsFaces.first(row.id) }));

export const tacticsSoldiers = (soldiers: readonly ActorRow[]) => soldiers.map(fighter);

/** Whoever stands against a hero in line is measured like him. */
export const tacticsEnemies = (enemies: Table<EnemyRow>) =>
  each(enemies, (row) => {
    const enemy = fighter(row);
    return { ...enemy, params: STATISTICS.map((name) => enemy[name]) };
  });

export const tacticsClasses = (classes: Table<ClassRow>) =>
  each(classes, (row) => scaled(row, { hp: 15, mp: 20, others: 4 }));

/** Famous goods and those of a set have effects of their own; all others are plain. */
const effectOf = ({ name, suitid }: EquipRow) => (suitid ? '四象' : famousGoods[name]);

/** A new blade saves a blow in the next war, and a new coat a wound: soldiers fall by two or three of them. */
const GEAR: Scale = { hp: 5, mp: 12, others: 1.25 };
/** Older pieces and famous ones, which grow with their owners, count for less at first. */
const GROWING: Scale = { hp: 10, mp: 12, others: 2.5 };
const WHOLE = 1;

/** What each strengthening adds, in parts of what a plain piece of the first grade gives: five of them are worth a grade. */
const STRENGTHENING = 0.2;

export function tacticsGear(gear: Table<EquipRow>): Table<EquipRow> {
  const isPlain = ({ newequip, name }: EquipRow) => !!newequip && !famousGoods[name];
  const plain = each(gear, (row) => scaled(row, isPlain(row) ? GEAR : GROWING, '', WHOLE));
  const first = (kind: number) => plain.find((row) => row?.itid === kind && isPlain(row) && row.basiclevel === 1)!;
  const growth = ({ itid }: EquipRow) => perStatistic('up', (name) => Math.round(first(itid)[name] * STRENGTHENING));
  return each(plain, (row) => {
    const grown = isPlain(row) ? { ...row, ...growth(row) } : scaled<EquipRow & Growth>(row, GROWING, 'up');
    const effect = effectOf(row);
    // The values with which each new piece begins.
    const params = STATISTICS.map((name) => grown[name]);
    return { ...grown, params, ...(effect && { seid: String(tacticsEffect(effect)) }) };
  });
}

/** Uses of medicines that give back as many points as they have power. */
const GIVES_BACK: Readonly<Record<number, string>> = { 1: '生命', 2: '法力' };

function wordsFor({ id, power, ueid }: ItemRow): string | undefined {
  if (id === itemIds.expFruit) return fruitText(FRUIT_TEACHES.tactics);
  const what = power ? GIVES_BACK[ueid] : undefined;
  return what && `战场上恢复${power}点${what}。`;
}

/** Medicines and fruit say what they do here. */
export const tacticsItems = (items: Table<ItemRow>) =>
  each(items, (row) => {
    const words = wordsFor(row);
    return words ? { ...row, info: words, description: words } : row;
  });
