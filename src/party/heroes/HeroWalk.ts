/** Effects of the player's steps on a hero: harmful ground, and states that end after some steps. */
import { GameDataManager } from '../../state/GameDataManager';
import { ObjectManager } from '../../state/ObjectManager';
import type { Game_Actor } from './Game_Actor';

const inBattle = () => ObjectManager.$gameParty.inBattle();

export const HeroWalk = {
  onPlayerWalk(): void {
    const player = ObjectManager.$gamePlayer;
    this.clearResult();
    if (ObjectManager.$gameMap.isDamageFloor(player.x, player.y) && !player.isInAirship()) this.executeFloorDamage();
    if (!player.isNormal()) return;
    if (ObjectManager.$gameParty.steps() % this.stepsForTurn() === 0) {
      this.onTurnEnd();
      if (this._result.hpDamage > 0) this.performMapDamage();
    }
    for (const { id, removeByWalking } of this.states()) if (removeByWalking) this.updateStateSteps(id);
    tellStates(this);
  },

  stepsForTurn(): number {
    return 20;
  },
  updateStateSteps(stateId: number): void {
    if (!((this._stateSteps[stateId] ?? 0) > 0)) return;
    this._stateSteps[stateId]! -= 1;
    if (this._stateSteps[stateId] === 0) this.removeState(stateId);
  },

  executeFloorDamage(): void {
    const damage = Math.min(Math.floor(this.basicFloorDamage() * this.fdr), this.maxFloorDamage());
    this.gainHp(-damage);
    if (damage > 0) this.performMapDamage();
  },
  basicFloorDamage(): number {
    return 10;
  },
  maxFloorDamage(): number {
    return GameDataManager.$dataSystem.optFloorDeath ? this.hp : Math.max(this.hp - 1, 0);
  },
  performMapDamage(): void {
    if (!inBattle()) ObjectManager.$gameScreen.startFlashForDamage();
  },
} satisfies ThisType<Game_Actor>;

function tellStates(hero: Game_Actor): void {
  const texts = [
    ...hero._result.addedStateObjects().map(({ message1 }) => message1),
    ...hero._result.removedStateObjects().map(({ message4 }) => message4),
  ];
  for (const message of texts) if (message) GameDataManager.gameMessage.add(hero.name + message);
}
