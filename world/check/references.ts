/** Checks that the rows exist which other rows name by number. */
import { NO_EFFECT } from '../../src/state/ids';
import type { TableName } from '../../src/state/store/tableSlots';
import type { Tables } from '../index';
import * as offers from '../offers';
import type { Problem } from './Problem';

/** Fields that hold ids in every table: a list of things, one id, or ids joined by "&". */
const LISTS: Readonly<Record<string, TableName>> = {
  items: '$dataItems',
  weapons: '$dataWeapons',
  armors: '$dataArmors',
  weaponpiece: '$dataWeapons',
  armorpiece: '$dataArmors',
  souls: '$dataActors',
  actors: '$dataActors',
  cost: '$dataItems',
  costup: '$dataItems',
  levelupcost: '$dataItems',
  itemtask: '$dataItems',
  itemscost: '$dataItems',
  item: '$dataItems',
};

const IDS: Readonly<Record<string, TableName>> = {
  classId: '$dataClasses',
  jobid: '$dataClasses',
  nextClass: '$dataClasses',
  changeClass: '$dataClasses',
  actorlLimit: '$dataActors',
  enemyId: '$dataEnemies',
  enemyId1: '$dataEnemies',
  enemyId2: '$dataEnemies',
  enemyId3: '$dataEnemies',
  enemyId4: '$dataEnemies',
  enemyId5: '$dataEnemies',
  formationID: '$gameFormations',
  warid: '$dic_gk',
  skillId: '$dataSkills',
  weapon: '$dataWeapons',
  armor: '$dataArmors',
  horse: '$dataArmors',
  book: '$dataArmors',
  accessory: '$dataArmors',
  assistant: '$dataArmors',
  soul: '$dataActors',
  actorId: '$dataActors',
  itemid: '$dataItems',
  changeto: '$dataItems',
  reitemid: '$dataItems',
  itemList: '$dataItems',
  Mainresourcesid: '$dataItems',
  Secondaryresourcesid: '$dataItems',
  hero: '$dataTroops',
  herogenie1: '$dataTroops',
  herogenie2: '$dataTroops',
  herogenie3: '$dataTroops',
  monster: '$dataTroops',
  hero1: '$dataTroops',
  hero2: '$dataTroops',
  batman: '$dataTroops',
  troopId: '$dataTroops',
  partyMembers: '$dataActors',
};

/** Tables in which such a field means something else. */
const EXCEPT: Partial<Record<TableName, readonly string[]>> = {
  $dic_job_class: ['jobid'],
  $suiteffect: ['weapon', 'armor'],
  $constData: Object.keys(IDS),
};

/** Tables by the type of a thing, for lists of mixed goods. */
const KINDS: Readonly<Record<string, TableName>> = {
  item: '$dataItems',
  weapon: '$dataWeapons',
  armor: '$dataArmors',
  soul: '$dataActors',
};

/** Tables whose rows name special effects, joined by "&". */
const WITH_EFFECTS = ['$dataActors', '$dataClasses'] as const;

function missingEffects(tables: Tables): Problem[] {
  const known = new Set(tables.$dataSpecialEffect.map((effect) => effect?.seid));
  return WITH_EFFECTS.flatMap((table) =>
    tables[table].flatMap((entry, row) =>
      (entry?.seid.split('&').filter(Boolean).map(Number) ?? [])
        .filter((id) => id !== NO_EFFECT && !known.has(id))
        .map((id) => ({ table, row, field: 'seid', text: `there is no special effect ${id}` })),
    ),
  );
}

export function checkReferences(tables: Tables): Problem[] {
  const problems: Problem[] = [];
  const exists = (target: TableName, id: number) => !!(tables[target] as readonly unknown[])[id];

  const test = (table: string, row: number | undefined, field: string, target: TableName, value: unknown) => {
    for (const id of [value].flat()) {
      if (typeof id === 'number' && id > 0 && !exists(target, id)) {
        problems.push({ table, row, field, text: `there is no ${id} in ${target}` });
      }
    }
  };

  const walk = (table: string, row: number | undefined, value: unknown, path: string): void => {
    if (Array.isArray(value)) return value.forEach((entry) => walk(table, row, entry, path));
    if (typeof value !== 'object' || value === null) return;
    const record = value as Record<string, unknown>;
    const kind = KINDS[String(record.type)];
    // Costs in shards name no hero: they are always shards of the hero who pays.
    if (kind && record.type !== 'soul') test(table, row, path, kind, record.id ?? record.itemID);
    for (const [key, member] of Object.entries(record)) {
      const field = path ? `${path}.${key}` : key;
      if (EXCEPT[table as TableName]?.includes(key)) continue;
      if (LISTS[key] && Array.isArray(member)) {
        for (const entry of member) test(table, row, field, LISTS[key], (entry as { id?: number }).id);
      } else if (IDS[key]) test(table, row, field, IDS[key], member);
      walk(table, row, member, field);
    }
  };

  // Offers of the server name rows of the tables, too.
  for (const [name, content] of Object.entries(offers)) walk(`offers.${name}`, undefined, content, '');

  for (const [table, content] of Object.entries(tables) as [TableName, unknown][]) {
    if (!Array.isArray(content)) walk(table, undefined, content, '');
    else content.forEach((entry, row) => walk(table, row, entry, ''));
  }
  return [...problems, ...missingEffects(tables)];
}
