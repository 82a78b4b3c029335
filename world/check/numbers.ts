/**
 * Checks that everything keeps its number. Players' data know heroes, gear and more by numbers that follow from an
 * order, so whatever is put into the middle turns all behind it into something else. `numbers.json` remembers the
 * numbers, and `npm test world` adds new ones. Correct it by hand when a name changes, or for what no player has yet.
 */
import { readFileSync, writeFileSync } from 'node:fs';
import { Code } from '../../src/state/commandCodes';
import type { EventRecord } from '../../src/state/rows';
import type { Tables } from '../index';
import { kindHeldAt } from '../maps/events/holdings';
import type { Maps } from './maps';
import type { Problem } from './Problem';

/** Names by number, for each kind of thing and for each map. */
type Numbers = Record<string, Record<string, string>>;

const FILE = new URL('numbers.json', import.meta.url);
const known: Numbers = JSON.parse(readFileSync(FILE, 'utf8'));

const isRemembered = (event: EventRecord) =>
  !!kindHeldAt(event) || event.pages.some(({ list }) => list.some(({ code }) => code === Code.SET_OWN_SWITCH));

function numbersIn(tables: Tables, maps: Maps): Numbers {
  const lists: Record<string, readonly ({ name?: string; sename?: string } | null | undefined)[]> = {
    // Behind the heroes stand the soldiers of wars, whom nobody owns.
    heroes: tables.$dataActors.map((row) => (row?.enemyId ? row : null)),
    bonds: tables.$dataSpecialEffect.map((row) => (row?.fetterType ? row : null)),
    items: tables.$dataItems,
    classes: tables.$dataClasses,
    weapons: tables.$dataWeapons,
    armors: tables.$dataArmors,
    'effects of gear': tables.$fixeffect,
    soldiers: tables.$solider,
    flags: tables.$flag,
    research: tables.$tech05interior,
    wars: tables.$dic_gk,
  };
  for (const [id, { events }] of maps) {
    lists[`map ${id}`] = events.map((event) => (event && isRemembered(event) ? event : null));
  }
  const numbers: Numbers = {};
  for (const [kind, rows] of Object.entries(lists)) {
    const named = rows.flatMap((row, number) => (row ? [[number, row.name ?? row.sename]] : []));
    if (named.length) numbers[kind] = Object.fromEntries(named);
  }
  return numbers;
}

export function checkNumbers(tables: Tables, maps: Maps): Problem[] {
  const now = numbersIn(tables, maps);
  return Object.entries(known).flatMap(([table, names]) => {
    const number = Object.keys(names).find((one) => now[table]?.[one] !== names[one]);
    if (!number) return [];
    const change = `was ${names[number]} and is ${now[table]?.[number] ?? 'nothing'} now`;
    const advice = 'Players know it by its number: put new ones at the end, or correct a new name in numbers.json';
    return [{ table, row: Number(number), text: `${change}. ${advice}` }];
  });
}

/** Adds what is new. */
export function rememberNumbers(tables: Tables, maps: Maps): void {
  const text = `${JSON.stringify(numbersIn(tables, maps), null, 2)}\n`;
  if (text !== readFileSync(FILE, 'utf8')) writeFileSync(FILE, text);
}
