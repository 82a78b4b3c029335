/** Settings of the drill. */
import { GameDataManager } from '../../../../state/GameDataManager';
import type { SundryRow } from '../../../../state/rows';
import { DrillTable } from './DrillTable';

const CHALLENGES = 5;

export class SoldiersundryCfg extends DrillTable<SundryRow> {
  constructor() {
    super(() => GameDataManager.$soldiersundry);
  }

  /** Free attempts on the ladder each day. */
  getInitChallengeCount(): number {
    return this.getItemCfgById(CHALLENGES)?.sundry[0]?.value ?? 0;
  }
}
