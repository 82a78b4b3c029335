/** Events during a battle, as described by the pages of the troop. */
import { DataController } from '../../state/DataController';
import { GameDataManager } from '../../state/GameDataManager';
import type { TroopPage } from '../../state/rows';
import { battle } from '../battle';
import type { Game_Troop } from './Game_Troop';

/** Id of the troop whose events run when the enemies come from the server. */
const TROOP_OF_PLAYERS = 1;
const ONCE_A_TURN = 1;

/** True in turns a, a + b, a + 2b ...; only in turn a if b is 0. */
function isTurn(turn: number, a: number, b: number): boolean {
  return b === 0 ? turn === a : turn >= 1 && turn >= a && turn % b === a % b;
}

export const TroopEvents = {
  isEventRunning(): boolean {
    return this._interpreter.isRunning();
  },
  updateInterpreter(): void {
    this._interpreter.update();
  },
  turnCount(): number {
    return this._turnCount;
  },

  /** Tests the conditions of a page. A page without conditions never runs. */
  meetsConditions({ conditions: c }: TroopPage): boolean {
    const isWeak = (battler: { hpRate(): number } | null | undefined, percent: number) =>
      !!battler && battler.hpRate() * 100 <= percent;
    const checks: readonly (readonly [isUsed: boolean, isMet: () => boolean])[] = [
      [c.turnEnding, () => battle().isTurnEnd()],
      [c.turnValid, () => isTurn(this._turnCount, c.turnA, c.turnB)],
      [c.enemyValid, () => isWeak(this._enemies[c.enemyIndex], c.enemyHp)],
      [c.actorValid, () => isWeak(DataController.getActor(c.actorId), c.actorHp)],
      [c.switchValid, () => GameDataManager.gameSwitches.value(c.switchId)],
    ];
    const tests = checks.filter(([isUsed]) => isUsed);
    return tests.length > 0 && tests.every(([, isMet]) => isMet());
  },

  setupBattleEvent(): void {
    if (this._interpreter.isRunning() || this._interpreter.setupReservedCommonEvent()) return;
    const pages = pagesOf(this);
    const pageIndex = pages.findIndex((page, index) => !this._eventFlags[index] && this.meetsConditions(page));
    const page = pages[pageIndex];
    if (!page) return;
    this._interpreter.setup(page.list, 0, true);
    if (page.span <= ONCE_A_TURN) this._eventFlags[pageIndex] = true;
  },

  increaseTurn(): void {
    pagesOf(this).forEach((page, index) => {
      if (page.span === ONCE_A_TURN) this._eventFlags[index] = false;
    });
    this._turnCount += 1;
  },
} satisfies ThisType<Game_Troop>;

function pagesOf(troop: Game_Troop): readonly TroopPage[] {
  return (troop.troop() ?? GameDataManager.$dataTroops[TROOP_OF_PLAYERS])?.pages ?? [];
}
