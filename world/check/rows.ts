/** Checks that each row is at the index of its id, and that no required row is missing. */
import { NO_EFFECT } from '../../src/state/ids';
import type { TableName } from '../../src/state/store/tableSlots';
import type { Tables } from '../index';
import type { Problem } from './Problem';

/** Tables in which ids and indexes differ. */
const OWN_IDS = new Set<TableName>(['$dataCities', '$MapShopControl', '$dic_jobItem', '$dic_buff']);

/** Tables that may have empty rows. */
const WITH_GAPS = new Set<TableName>(['$tech05interior']);

/** Tables of effects. Their `seid` follows from the index of the row. */
const EFFECT_TABLES = new Set<TableName>(['$dataSpecialEffect', '$fixeffect', '$randomeffect']);

/** Rows that the code asks for by number. */
const REQUIRED: Partial<Record<TableName, readonly number[]>> = {
  $dataActors: [1, 2],
  $dataClasses: [1],
  $dataSkills: [1, 2, 3],
  $dataStates: [1, 186, 187, 194],
  $dataAnimations: [39],
  $dataTroops: [1],
  $dataTilesets: [1],
  $dataCommonEvents: [1],
  $gameFormations: [1, 2, 3],
  $zhenrong: [1, 2, 3],
  $anNiuZuoBiao: [1, 2, 3, 4, 5, 6],
  $String: [2, 3, 4, 5, 6, 7],
  $guanzhiwen: [1, 2],
  $guanzhiwu: [1, 2],
  $qualityUp: [1, 2, 3, 4, 5, 6],
  $smelt: [1, 2, 3],
  $carnival: [1, 2, 3],
  $zhuangYuanLevelUpControl: [1, 2],
  $tech05interior: [3, 18, 41, 50],
  $techquicken: [1, 2, 3],
  $soldiersundry: [5],
  $matchcost: [1],
  $matchitemcost: [1],
  $flagbegin: [1, 2],
  $flag: [1],
  $warlordcost: [1, 2, 3],
  $grailpoint: [1, 2],
  $mDataBuff: [31],
};

/** Fewest rows of tables in which the game looks by index. */
const LENGTHS: Partial<Record<TableName, number>> = { $dic_weather: 6, $dic_buff: 19, $dic_atk_se: 2, $pinjie: 61 };

type Row = Readonly<Record<string, unknown>> | null;

export function checkRows(tables: Tables): Problem[] {
  const problems: Problem[] = [];
  for (const [name, content] of Object.entries(tables) as [TableName, unknown][]) {
    if (name === '$dataSystem') continue;
    if (!Array.isArray(content)) {
      problems.push({ table: name, text: 'is no list' });
      continue;
    }
    const rows = content as Row[];
    for (const id of REQUIRED[name] ?? []) if (!rows[id]) problems.push({ table: name, row: id, text: 'is missing' });
    const least = LENGTHS[name] ?? 0;
    if (rows.length < least) problems.push({ table: name, text: `has ${rows.length} entries, but needs ${least}` });
    rows.forEach((row, index) => {
      if (!row) {
        const isGap = index && !WITH_GAPS.has(name);
        if (isGap) problems.push({ table: name, row: index, text: 'is an empty place between rows' });
        return;
      }
      if (typeof row.id === 'number' && !OWN_IDS.has(name) && row.id !== index) {
        problems.push({ table: name, row: index, field: 'id', text: `is ${row.id}, but must be its place` });
      }
      if (EFFECT_TABLES.has(name) && row.seid !== NO_EFFECT + index) {
        problems.push({ table: name, row: index, field: 'seid', text: `must be ${NO_EFFECT + index}` });
      }
    });
  }
  return [...problems, ...checkSystem(tables), ...checkHeroes(tables)];
}

function checkSystem({ $dataSystem: system }: Tables): Problem[] {
  const wrong = (field: string, text: string): Problem => ({ table: '$dataSystem', field, text });
  const problems: Problem[] = [];
  for (const field of ['switches', 'variables'] as const) {
    if (system[field].length < 2100) problems.push(wrong(field, 'must name the ids up to 2099'));
  }
  if (system.equipTypes.length !== 7) problems.push(wrong('equipTypes', 'must have an empty place and six slots'));
  if (system.sounds.length !== 24) problems.push(wrong('sounds', 'must be 24'));
  if (!system.optSideView) problems.push(wrong('optSideView', 'must be on, or no hero is seen in battle'));
  if (!system.startMapId) problems.push(wrong('startMapId', 'must name a map'));
  return problems;
}

/** Checks that the enemy of each hero has the hero's own number. The server relies on this when it builds a side. */
function checkHeroes({ $dataActors, $dataEnemies }: Tables): Problem[] {
  return $dataActors.flatMap((hero) =>
    hero?.enemyId && $dataEnemies[hero.id]?.actorid !== hero.id
      ? [{ table: '$dataEnemies', row: hero.id, field: 'actorid', text: `must stand for the hero ${hero.name}` }]
      : [],
  );
}
