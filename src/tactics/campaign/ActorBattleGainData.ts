/** Experience that heroes gain in a battle. It is added up until it is sent to the server. */
import { MaskedNumbers } from '../masked';

export class ActorBattleGainData {
  /** Totals by hero id. Hero ids start at 1. */
  private readonly sums = new Map<number, MaskedNumbers>();

  /** Adds the amount to the hero's total. */
  setActorGetExpData(actorId: number, amount: number): void {
    const sum = this.sums.get(actorId) ?? new MaskedNumbers(1);
    sum.set(0, sum.get(0) + amount);
    this.sums.set(actorId, sum);
  }
  getActorExp(): Record<number, number> {
    return Object.fromEntries([...this.sums].map(([actorId, sum]) => [actorId, sum.get(0)]));
  }
  clearData(): void {
    this.sums.clear();
  }
}
