/**
 * Common soldiers for the tactics battles. A unit can stand on a field only once, so there are several of
 * each kind. Their rows come behind those of the heroes, and the server never gives them to players.
 */
import type { ActorRow } from '../../../src/state/rows';
import { commonFigures } from '../battle/commonEnemies';
import { commonEnemyId, enemies } from '../battle/enemies';
import { series } from '../build';
import { actors } from '../heroes/actors';
import { classes, classId } from '../heroes/classes';
import { tacticsFaces } from './faces';

/** Number of soldiers of each kind. */
const counts: Readonly<Record<string, number>> = {
  黄巾力士: 10,
  黄巾弓手: 6,
  黄巾术士: 4,
  曹军步卒: 12,
  曹军弓手: 8,
  虎豹骑: 8,
  虎卫军: 4,
  荆州兵: 8,
  荆州弓手: 6,
  水寨兵: 8,
  江东水军: 8,
  江东弓手: 6,
  白毦兵: 6,
  方士: 2,
  山贼: 8,
  大戟士: 8,
  先登弓手: 4,
  西凉铁骑: 4,
  西凉弓手: 4,
};

const names = Object.entries(counts).flatMap(([name, count]) => series(count, () => name));

function soldier(name: string, index: number): ActorRow {
  const id = actors.length + index;
  const enemy = enemies[commonEnemyId(name)]!;
  const { number, kind } = commonFigures.find((figure) => figure.name === name)!;
  // Every soldier begins at the first star. More stars come with the level of the war.
  const job = classId(kind);
  return {
    // Only for the fields in which heroes don't differ. All that is the first hero's own has to be replaced below.
    ...actors[1]!,
    id,
    name,
    nickname: classes[job]!.name,
    profile: enemy.profile,
    classId: job,
    quality: 1,
    camp: 0,
    hp: enemy.hp,
    mp: enemy.mp,
    atk: enemy.atk,
    def: enemy.def,
    ints: enemy.ints,
    intsdef: enemy.intsdef,
    burst: enemy.burst,
    fortune: enemy.fortune,
    characterName: enemy.battlerName,
    battlerName: enemy.battlerName,
    faceName: tacticsFaces.first(number),
    seid: '',
    seid_learn: '',
    enemyId: 0,
    piece: 0,
    soulsprice: 0,
    killid: 0,
    kill: '',
    retreat: '',
    tujian_id: 0,
  };
}

export const commonSoldiers: readonly ActorRow[] = names.map(soldier);

/** Numbers of the sheets of these soldiers. */
export const soldierFigures = commonFigures.filter(({ name }) => name in counts).map(({ number }) => number);

/** Ids of `count` soldiers of a kind. `from` leaves out those before it. */
export function soldierIds(name: string, count: number, from = 0): number[] {
  const ids = commonSoldiers.filter((row) => row.name === name).map(({ id }) => id);
  if (ids.length < from + count) throw new Error(`There are no ${from + count} of ${name}`);
  return ids.slice(from, from + count);
}
