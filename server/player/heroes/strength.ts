/**
 * Computes a hero's strength from his level, his gear and the traits of both. In a line-up, the formation adds its
 * bonus. Friends and posts help him only in a fight, and don't count here. The client computes the same values.
 */
import { BattlerCodes } from '../../../src/state/battlerCodes';
import { formulaIds } from '../../../src/state/formulaIds';
import { LEADER } from '../../../src/state/ids';
import type {
  EffectRow,
  Eight,
  EquipInstance,
  FormationRecord,
  HeroRecord,
  Table,
  Trait,
} from '../../../src/state/rows';
import { skinsOf } from '../../../src/state/skinTypes';
import { AS_IN_TABLE, STATISTICS } from '../../../src/state/statistics';
import { modes } from '../../../world/offers/modes';
import type { Player, Realm } from '../../Realm';
import { configValue, formula, gearRow } from '../tables';

/** The first two statistics are health and mana. */
export const FIRST_FIGHTING = 2;

const ALL_IN_FORCE = 1;

/** Traits of a row and of the special effects that it names. Bonds are not among them, since they need friends. */
const effectsOf = new WeakMap<object, readonly Trait[]>();

function traitsOfRow({ tables }: Realm, row: { seid: string; traits: Trait[] }): readonly Trait[] {
  const cached = effectsOf.get(row);
  if (cached) return cached;
  const named = new Set(row.seid.split('&').map(Number));
  const effects = tables.$dataSpecialEffect.filter(
    (effect) => effect?.realize === ALL_IN_FORCE && named.has(effect.seid),
  );
  const traits = [...row.traits, ...effects.flatMap((effect) => effect!.traits)];
  effectsOf.set(row, traits);
  return traits;
}

/** A piece keeps only the values of its effects. The table tells which heroes they serve. */
function drawnTraits(table: Table<EffectRow>, effects?: EquipInstance['fixEffect'] | null): Trait[] {
  return (effects ?? []).flatMap((effect) => {
    const rowTraits = table.find((row) => row?.seid === effect?.seid)?.traits ?? [];
    return (effect?.traits ?? []).map((trait) => {
      const { user, friend, enemy } =
        rowTraits.find(({ code, dataId }) => code === trait.code && dataId === trait.dataId) ?? {};
      return { ...trait, user, friend, enemy };
    });
  });
}

/** The values that a piece adds to each statistic, and its traits. */
function valuesOfPiece(
  { realm }: Player,
  { type, itemID, lv, baseAttribute, fixEffect, randomEffects }: EquipInstance,
) {
  const row = gearRow(realm, type, itemID);
  if (!row) return { values: STATISTICS.map(() => 0), traits: [] };
  const values = STATISTICS.map((name, index) => {
    const basis = baseAttribute[index];
    if (basis === undefined || basis === AS_IN_TABLE) return row[name];
    return row.newequip ? basis + row[`${name}up`] * (lv - 1) : basis * lv;
  });
  const { $fixeffect, $randomeffect } = realm.tables;
  const drawn = [...drawnTraits($fixeffect, fixEffect), ...drawnTraits($randomeffect, randomEffects)];
  const isPlain = !row.newequip || modes[realm.mode].keepsTraits;
  return { values, traits: isPlain ? [...traitsOfRow(realm, row), ...drawn] : drawn };
}

const fixedEffects = ({ tables }: Realm, ids: readonly (number | string)[]): Trait[] =>
  ids.flatMap((id) => tables.$fixeffect.find((effect) => effect?.seid === Number(id))?.traits ?? []);

/** Only pieces whose suit was opened count. An effect without a fixed value gives the highest one of its range. */
function traitsOfSuits({ realm }: Player, { equips }: HeroRecord): Trait[] {
  const worn = equips.flatMap((piece) =>
    piece?.suitEffect ? Number.parseInt(gearRow(realm, piece.type, piece.itemID)?.suitid || '0', 10) : [],
  );
  if (!worn.length) return [];
  return realm.tables.$suiteffect.flatMap((suit) => {
    const pieces = worn.filter((id) => id === suit?.seid).length;
    const reached = pieces ? suit!.traits.filter(({ seid_num }) => seid_num <= pieces) : [];
    const effects = reached.flatMap(({ effect_seid }) => String(effect_seid).split('&'));
    return fixedEffects(realm, effects).map((trait) => ({ ...trait, value: trait.value || trait.valuemax || 0 }));
  });
}

function traitsOfSkin({ realm }: Player, { actorID, dressedSkin, dressedSkinType }: HeroRecord): Trait[] {
  if (!dressedSkin || !configValue(realm, 'skinkaiqi')) return [];
  const row = realm.tables.$pifu.find((skins) => skins?.actorId === actorID);
  const skin = skinsOf(row, dressedSkinType)?.find(({ id }) => id === dressedSkin);
  return fixedEffects(realm, skin?.skinSeid ?? []);
}

const wornBy = (player: Player, hero: HeroRecord) =>
  hero.equips.flatMap((piece) => (piece ? [valuesOfPiece(player, piece)] : []));

/** All traits that work for the hero himself, whoever stands beside him. */
export function traitsOf(player: Player, hero: HeroRecord, worn = wornBy(player, hero)): Trait[] {
  const { $dataActors, $dataClasses } = player.realm.tables;
  const rows = [$dataActors[hero.actorID]!, $dataClasses[hero.classID]!];
  const traitLists = [...rows.map((row) => traitsOfRow(player.realm, row)), ...worn.map(({ traits }) => traits)];
  return [...traitLists.flat(), ...traitsOfSkin(player, hero), ...traitsOfSuits(player, hero)].filter(
    ({ user, friend, enemy }) => !friend && !enemy && (!user || user === hero.actorID),
  );
}

/** Sum of the traits of one kind. */
export const sumOfTraits = (traits: readonly Trait[], kind: number, index: number): number =>
  traits.reduce(
    (total, { code, dataId, value, valuemin }) =>
      code === kind && dataId === index ? total + (Number(value || valuemin) || 0) : total,
    0,
  );

/** Points that better fruit and higher qualities add, for all levels of the hero. */
function pointsFromGrowth(hero: HeroRecord, growth: number, index: number): number {
  if (index < FIRST_FIGHTING) return 0;
  const eaten = hero.plusAttributeStandard?.[index - FIRST_FIGHTING] ?? 0;
  return (growth * eaten + (hero.plusAttributeGrade?.[index] ?? 0)) * hero.lv;
}

/** The bonus of the formation, as a part of each statistic. It is empty for a hero who doesn't stand in it. */
function formationBonus({ realm }: Player, { actorID }: HeroRecord, lineup?: FormationRecord): Partial<Eight> {
  const isThere = modes[realm.mode].fightsInLine && lineup?.formation.flat().includes(actorID);
  return (isThere && realm.tables.$gameFormations[lineup!.formationType]!.buff[0]) || {};
}

export function statistics(player: Player, hero: HeroRecord, lineup?: FormationRecord): Eight {
  const { realm } = player;
  const { $dataActors, $dataClasses, $pinjie } = realm.tables;
  const actorData = $dataActors[hero.actorID];
  const classData = $dataClasses[hero.classID];
  const grade = $pinjie.find((row) => row?.quality === hero.qualityLV && row.order === hero.gradeLV);
  const names = {
    ...actorData,
    actorData,
    classData,
    growth: grade?.growth ?? 1,
    growthUP: grade?.growthUP ?? 0,
    level: hero.lv,
    plusAttribute: hero.plusAttribute,
    plusAttributeRate: configValue(realm, 'liuweiguochiyigejiadeshuxing'),
    battletype: 0,
    enemyTroopId: 0,
    TroopId: 0,
    baseValue: 0,
  };
  const worn = wornBy(player, hero);
  const traits = traitsOf(player, hero, worn);
  const gain = formationBonus(player, hero, lineup);
  const weapon = hero.actorID === LEADER ? hero.grailAddAttr : undefined;
  const values = STATISTICS.map((name, index) => {
    const gear = worn.reduce((total, piece) => total + piece.values[index]!, 0);
    const fixed = weapon?.fixAddAttr[index - FIRST_FIGHTING] ?? 0;
    const magic = (names.growth * fixed + (weapon?.growAttr[index] ?? 0)) * hero.lv + fixed;
    const grown =
      formula(realm, formulaIds.heroStatistics + index, names) + magic + pointsFromGrowth(hero, names.growth, index);
    const added = weapon?.baseAttrAdd[index - FIRST_FIGHTING] ?? 0;
    const share = sumOfTraits(traits, BattlerCodes.TRAIT_PARAM, index) + (gain[name] ?? 0);
    return [
      name,
      Math.floor(
        (grown + gear + sumOfTraits(traits, BattlerCodes.TRAIT_ASSIST_ATTR, index)) * (1 + share) + added + 0.5,
      ),
    ];
  });
  return Object.fromEntries(values);
}

export const powerBy = (realm: Realm, values: Eight): number =>
  Math.floor(formula(realm, formulaIds.combatPower, { ...values }));

export const combatPower = (player: Player, hero: HeroRecord): number =>
  powerBy(player.realm, statistics(player, hero));
