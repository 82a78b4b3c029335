/** Rewards for defeating an enemy. */
import { randomBelow } from '../../engine/base/random';
import { GameDataManager } from '../../state/GameDataManager';
import { ObjectManager } from '../../state/ObjectManager';
import type { ActorRow, EquipRow, ItemRow } from '../../state/rows';
import type { Game_Enemy } from './Game_Enemy';

/** Equipment slots in the order in which their drops are determined. */
const DROPS = ['weapon', 'armor', 'book', 'horse', 'accessory', 'assistant'] as const;

const happens = (percent: number) => randomBelow(100) < percent;

export const EnemySpoils = {
  exp(): number {
    return this.enemy().exp * this._level;
  },
  gold(): number {
    return this.enemy().gold * this._level;
  },
  /** Food that the enemy leaves. Every call draws again. */
  food(): number {
    const { food, foodprobability } = this.enemy();
    return happens(foodprobability) ? food * this._level : 0;
  },

  /** Always empty: dropped items come from the server. */
  makeDropItems(): ItemRow[] {
    return [];
  },
  /** The hero whose shards the enemy leaves. */
  makeSoulItem(): ActorRow[] {
    const { soul, soulprobability } = this.enemy();
    const hero = happens(soulprobability) && GameDataManager.getActorsData(soul);
    return hero ? [hero] : [];
  },
  makeEquipFragments(): EquipRow[] {
    return drawnGear(this, this.enemy().goodpieceprobability);
  },
  makeEquipSuits(): EquipRow[] {
    return drawnGear(this, this.enemy().goodfullprobability);
  },

  dropItemRate(): number {
    return ObjectManager.$gameParty.hasDropItemDouble() ? 2 : 1;
  },
  itemObject(kind: number, dataId: number): ItemRow | EquipRow | ActorRow | null {
    const { $dataItems, $dataWeapons, $dataArmors, $dataActors } = GameDataManager;
    return [null, $dataItems, $dataWeapons, $dataArmors, $dataActors][kind]?.[dataId] ?? null;
  },
} satisfies ThisType<Game_Enemy>;

function drawnGear(enemy: Game_Enemy, percent: number): EquipRow[] {
  const { $dataWeapons, $dataArmors } = GameDataManager;
  return DROPS.flatMap((slot) => {
    const table = slot === 'weapon' ? $dataWeapons : $dataArmors;
    return happens(percent) ? (table[enemy.enemy()[slot]] ?? []) : [];
  });
}
