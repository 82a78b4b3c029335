/** Special effects by their numbers, and their traits on the rows that name them. */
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

const always: Rule = () => true;

/** Effects that every hero has. Bonds with friends wait until the player opens them. */
const forHeroes: Rule = ({ fetterType, traits }) =>
  fetterType === 0 || (fetterType === 1 && traits.length > 0 && !traits.some(({ friend }) => friend));

/** The traits of one effect; nothing when it is none, unknown, or not in force. */
function traitsOf(id: string | number, rule: Rule): Trait[] | undefined {
  const seid = Number.parseInt(String(id), 10);
  const effect = seid === NO_EFFECT ? undefined : GameData.$dataSpecialMap?.get(seid);
  return effect?.realize === 1 && rule(effect) ? effect.traits : undefined;
}

interface Gifted {
  seid: string;
  traits: Trait[];
}

/** Appends the traits of the effects that rows name. It may run only once for each loading of the tables. */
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
  addTraits(table, always);
}

export const loadWeaponsData = () => loadGear(GameData.$dataWeapons);
export const loadArmorsData = () => loadGear(GameData.$dataArmors);
export const loadItemsData = () => addTraits(GameData.$dataItems, always, (id) => console.log(`${id}未找到！`));
export const loadActorsData = () => addTraits(GameData.$dataActors, forHeroes);
export const loadClassesData = () => addTraits(GameData.$dataClasses, always);

/** Traits that the leader's magic weapon adds. */
export const getGrailTraits = (ids: readonly (string | number)[]): Trait[] =>
  ids.flatMap((id) => traitsOf(id, forHeroes) ?? []);
