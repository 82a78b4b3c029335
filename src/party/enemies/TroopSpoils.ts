/** Rewards for defeating a troop. */
import { ObjectManager } from '../../state/ObjectManager';
import type { ActorRow, EquipRow, ItemRow } from '../../state/rows';
import type { Game_Enemy } from './Game_Enemy';
import type { Game_Troop } from './Game_Troop';

export const TroopSpoils = {
  expTotal(): number {
    return total(this, (enemy) => enemy.exp());
  },
  goldTotal(): number {
    return total(this, (enemy) => enemy.gold()) * this.goldRate();
  },
  foodTotal(): number {
    return total(this, (enemy) => enemy.food());
  },
  goldRate(): number {
    return ObjectManager.$gameParty.hasGoldDouble() ? 2 : 1;
  },
  makeDropItems(): ItemRow[] {
    return lootOfFallen(this, (enemy) => enemy.makeDropItems());
  },
  makeSoulItems(): ActorRow[] {
    return lootOfFallen(this, (enemy) => enemy.makeSoulItem());
  },
  makeEquipFragments(): EquipRow[] {
    return lootOfFallen(this, (enemy) => enemy.makeEquipFragments());
  },
  makeEquipSuits(): EquipRow[] {
    return lootOfFallen(this, (enemy) => enemy.makeEquipSuits());
  },
} satisfies ThisType<Game_Troop>;

function lootOfFallen<Loot>(troop: Game_Troop, rewardsOf: (enemy: Game_Enemy) => Loot[]): Loot[] {
  return troop._enemies.filter((enemy) => enemy.isDead()).flatMap(rewardsOf);
}

function total(troop: Game_Troop, amount: (enemy: Game_Enemy) => number): number {
  return lootOfFallen(troop, (enemy) => [amount(enemy)]).reduce((sum, value) => sum + value, 0);
}
