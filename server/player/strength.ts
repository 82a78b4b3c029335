/** How strong a hero is without equipment: enough to compare players by. */
import type { Eight, HeroRecord } from '../../src/state/rows';
import type { Player } from '../Realm';
import { config, formula } from './tables';

const STATISTICS = ['hp', 'mp', 'atk', 'def', 'ints', 'intsdef', 'burst', 'fortune'] as const;
const FIRST_FORMULA = 30;

export function statistics({ realm }: Player, hero: HeroRecord): Eight {
  const { $dataActors, $dataClasses, $pinjie } = realm.tables;
  const actorData = $dataActors[hero.actorID];
  const grade = $pinjie.find((row) => row?.quality === hero.qualityLV && row.order === hero.gradeLV);
  const names = {
    ...actorData,
    actorData,
    classData: $dataClasses[hero.classID],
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
  const values = STATISTICS.map((name, index) => [name, Math.floor(formula(realm, FIRST_FORMULA + index, names))]);
  return Object.fromEntries(values);
}

export const combatPower = (player: Player, hero: HeroRecord): number =>
  Math.floor(formula(player.realm, 1, { ...statistics(player, hero) }));
