/** The heroes who fight on a stage. */
import { SRPGApp } from '../SRPGApp';

/** The heroes that a stage asks for or keeps at home, as its row lists them: ids from 1, joined by "&". */
export const stageHeroes = (list: string | number): number[] =>
  String(list)
    .split('&')
    .map((id) => Number.parseInt(id, 10))
    .filter(Boolean);

/** True when the current stage lends an army of another time or lord. The player's own heroes learn nothing there. */
export const isArmyLent = (): boolean => SRPGApp.trData.GkInfo.get(SRPGApp.history.game_scene)?.numberLimit === 0;
