/**
 * Heroes, classes and equipment as the tactics servers hand them out. Their battles count in hundreds where the
 * formation battle counts in thousands.
 */
import type { ActorRow, ClassRow, Eight, EnemyRow, EquipRow, Growth, ItemRow, Table } from '../../../src/state/rows';
import { STATISTICS } from '../../../src/state/statistics';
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

/** What a smith sells for the coins of an evening is felt in the next war: each grade adds about a twentieth. */
const GEAR: Scale = { hp: 10, mp: 12, others: 2.5 };
const WHOLE = 1;

export const tacticsGear = (gear: Table<EquipRow>) =>
  each(gear, (row) => {
    const grown = scaled<EquipRow & Growth>(scaled(row, GEAR, '', WHOLE), GEAR, 'up');
    const effect = effectOf(row);
    // The values with which each new piece begins.
    const params = STATISTICS.map((name) => grown[name]);
    return { ...grown, params, ...(effect && { seid: String(tacticsEffect(effect)) }) };
  });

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
