/** Special effects by number. Their traits are added to the table rows that refer to them. */
import { NO_EFFECT } from '../ids';
import type { EquipRow, SpecialEffectRow, Table, Trait } from '../rows';
import { STATISTICS } from '../statistics';
import { GameData } from './GameData';

const bySeid = <Row extends { seid: number }>(table: Table<Row>) =>
  new Map(table.slice(1).flatMap((row) => (row ? [[row.seid, row] as const] : [])));

export function setSpecialMap(): void {
  GameData.$dataSpecialMap = bySeid(GameData.$dataSpecialEffect);
}

export function setNewSpecialMap(): void {
  GameData.$dataFixEffectMap = bySeid(GameData.$fixeffect);
  GameData.$dataRandomEffectMap = bySeid(GameData.$randomeffect);
}

type Rule = (effect: SpecialEffectRow) => boolean;

const everyEffect: Rule = () => true;

/**
 * For heroes: ordinary effects, and bonds without friends. Bonds with friends count only after the player has unlocked
 * them.
 */
const forHeroes: Rule = ({ fetterType, traits }) =>
  fetterType === 0 || (fetterType === 1 && traits.length > 0 && !traits.some(({ friend }) => friend));

/** Traits of an effect; undefined if it is missing, inactive or excluded by `rule`. */
function traitsOf(id: string | number, rule: Rule): Trait[] | undefined {
  const seid = Number.parseInt(String(id), 10);
  const effect = seid === NO_EFFECT ? undefined : GameData.$dataSpecialMap?.get(seid);
  return effect?.realize === 1 && rule(effect) ? effect.traits : undefined;
}

interface Gifted {
  seid: string;
  traits: Trait[];
}

/**
 * Adds the traits of special effects to the rows that refer to them. Must run only once after the tables were loaded.
 */
function addTraits(table: Table<Gifted>, rule: Rule, onMissing?: (id: string) => void): void {
  for (const row of table) {
    for (const id of row?.seid?.split('&').filter(Boolean) ?? []) {
      const traits = traitsOf(id, rule);
      if (traits) row!.traits.push(...traits);
      else onMissing?.(id);
    }
  }
}

function loadGear(table: Table<EquipRow>): void {
  for (const row of table) if (row?.params) STATISTICS.forEach((name, index) => (row.params[index] = row[name]));
  addTraits(table, everyEffect);
}

export const loadWeaponsData = () => loadGear(GameData.$dataWeapons);
export const loadArmorsData = () => loadGear(GameData.$dataArmors);
export const loadItemsData = () => addTraits(GameData.$dataItems, everyEffect, (id) => console.log(`${id}未找到！`));
export const loadActorsData = () => addTraits(GameData.$dataActors, forHeroes);
export const loadClassesData = () => addTraits(GameData.$dataClasses, everyEffect);

/** Traits of the special effects of the leader's magic weapon. */
export const getGrailTraits = (ids: readonly (string | number)[]): Trait[] =>
  ids.flatMap((id) => traitsOf(id, forHeroes) ?? []);
