/** Checks links between tables that are not simple ids: effects, pools, suits and exchanges of equipment, states. */
import type { EquipRow, Table } from '../../src/state/rows';
import type { Tables } from '../index';
import type { Problem } from './Problem';

/** Codes of effects that add or remove a state. */
const STATE_EFFECTS = new Set([21, 22]);

export function checkLinks(tables: Tables): Problem[] {
  const problems: Problem[] = [];
  const seids = (table: Table<{ seid: number }>) => new Set(table.map((row) => row?.seid));
  const fixed = seids(tables.$fixeffect);
  const suits = seids(tables.$suiteffect);
  const pools = new Set(tables.$randomeffect.map((row) => row?.randomType));
  const exchanges = new Set(tables.$exchange.map((row) => row?.changetype));

  const need = (table: string, row: number, field: string, known: ReadonlySet<unknown>, ids: readonly number[]) => {
    for (const id of ids) if (!known.has(id)) problems.push({ table, row, field, text: `there is no ${id}` });
  };
  const some = (id: number) => (id ? [id] : []);

  const checkGear = (table: string, gear: Table<EquipRow>) =>
    gear.forEach((piece, row) => {
      if (!piece) return;
      need(table, row, 'fixeffect', fixed, piece.fixeffect);
      need(table, row, 'randomeffect', pools, piece.randomeffect);
      need(table, row, 'suitid', suits, some(Number.parseInt(piece.suitid, 10) || 0));
      need(table, row, 'changetype', exchanges, some(piece.changetype));
    });
  checkGear('$dataWeapons', tables.$dataWeapons);
  checkGear('$dataArmors', tables.$dataArmors);

  tables.$suiteffect.forEach((suit, row) => {
    for (const { effect_seid } of suit?.traits ?? []) {
      need('$suiteffect', row, 'traits.effect_seid', fixed, effect_seid.split('&').filter(Boolean).map(Number));
    }
  });

  const states = new Set(tables.$dataStates.map((state) => state?.id));
  for (const [table, usables] of [
    ['$dataSkills', tables.$dataSkills],
    ['$dataItems', tables.$dataItems],
  ] as const) {
    usables.forEach((usable, row) => {
      const ids = usable?.effects.filter(({ code }) => STATE_EFFECTS.has(code)).map(({ dataId }) => dataId) ?? [];
      need(table, row, 'effects.dataId', states, ids);
    });
  }
  return problems;
}
