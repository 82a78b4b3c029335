/**
 * How strong a hero is by himself: what he has grown to, what he wears, and the traits of both. Friends, posts and
 * formations add to it in a fight alone. The client works out the same.
 */
import type { Eight, EquipInstance, HeroRecord, Trait } from '../../../src/state/rows';
import type { Player, Realm } from '../../Realm';
import { config, formula, gearRow } from '../tables';
import { LEADER } from './heroes';

const STATISTICS = ['hp', 'mp', 'atk', 'def', 'ints', 'intsdef', 'burst', 'fortune'] as const;
const FIRST_FORMULA = 30;
/** Health and mana come before it. */
const FIRST_FIGHTING = 2;
/** Kinds of traits: a part of a statistic, and points that are added before. */
const [SHARE, POINTS] = [21, 109];
/** A value that stays as it is in the table. */
const AS_IN_TABLE = -1;
const ALL_IN_FORCE = 1;

/** Traits that special effects bring to the rows which name them; bonds wait for friends. */
const effectsOf = new WeakMap<object, readonly Trait[]>();

function traitsOfRow({ tables }: Realm, row: { seid: string; traits: Trait[] }): readonly Trait[] {
  const known = effectsOf.get(row);
  if (known) return known;
  const named = new Set(row.seid.split('&').map(Number));
  const effects = tables.$dataSpecialEffect.filter(
    (effect) => effect?.realize === ALL_IN_FORCE && named.has(effect.seid),
  );
  const traits = [...row.traits, ...effects.flatMap((effect) => effect!.traits)];
  effectsOf.set(row, traits);
  return traits;
}

/** What a piece adds to each statistic, and its traits. */
function worth({ realm }: Player, { type, itemID, lv, baseAttribute, fixEffect, randomEffects }: EquipInstance) {
  const row = gearRow(realm, type, itemID);
  if (!row) return { values: STATISTICS.map(() => 0), traits: [] };
  const values = STATISTICS.map((name, place) => {
    const own = baseAttribute[place];
    if (own === undefined || own === AS_IN_TABLE) return row[name];
    return row.newequip ? own + row[`${name}up`] * (lv - 1) : own * lv;
  });
  const drawn: Trait[] = [...(fixEffect ?? []), ...(randomEffects ?? [])].flatMap((effect) => effect?.traits ?? []);
  const isPlain = !row.newequip || realm.mode === 'tactics';
  return { values, traits: isPlain ? [...traitsOfRow(realm, row), ...drawn] : drawn };
}

const wornBy = (player: Player, hero: HeroRecord) =>
  hero.equips.flatMap((piece) => (piece ? [worth(player, piece)] : []));

/** Everything that is in force for him whoever stands beside him. */
export function traitsOf(player: Player, hero: HeroRecord, worn = wornBy(player, hero)): Trait[] {
  const { $dataActors, $dataClasses } = player.realm.tables;
  const rows = [$dataActors[hero.actorID], $dataClasses[hero.classID]];
  return [...rows.map((row) => traitsOfRow(player.realm, row)), ...worn.map(({ traits }) => traits)]
    .flat()
    .filter(({ user, friend, enemy }) => !friend && !enemy && (!user || user === hero.actorID));
}

export function statistics(player: Player, hero: HeroRecord): Eight {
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
    plusAttributeRate: config(realm, 'liuweiguochiyigejiadeshuxing'),
    battletype: 0,
    enemyTroopId: 0,
    TroopId: 0,
    baseValue: 0,
  };
  const worn = wornBy(player, hero);
  const traits = traitsOf(player, hero, worn);
  const sum = (kind: number, place: number) =>
    traits.reduce(
      (total, { code, dataId, value, valuemin }) =>
        code === kind && dataId === place ? total + (Number(value || valuemin) || 0) : total,
      0,
    );
  const weapon = hero.actorID === LEADER ? hero.grailAddAttr : undefined;
  const values = STATISTICS.map((name, place) => {
    const gear = worn.reduce((total, piece) => total + piece.values[place]!, 0);
    const fixed = weapon?.fixAddAttr[place - FIRST_FIGHTING] ?? 0;
    const magic = (names.growth * fixed + (weapon?.growAttr[place] ?? 0)) * hero.lv + fixed;
    const grown = formula(realm, FIRST_FORMULA + place, names) + magic;
    const added = weapon?.baseAttrAdd[place - FIRST_FIGHTING] ?? 0;
    return [name, Math.floor((grown + gear + sum(POINTS, place)) * (1 + sum(SHARE, place)) + added + 0.5)];
  });
  return Object.fromEntries(values);
}

export const combatPower = (player: Player, hero: HeroRecord): number =>
  Math.floor(formula(player.realm, 1, { ...statistics(player, hero) }));
