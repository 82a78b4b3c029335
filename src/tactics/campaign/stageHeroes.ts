/** Who fights on a stage. */
import { SRPGApp } from '../SRPGApp';

/** The heroes that a stage asks for or keeps at home, as its row lists them: ids from 1, joined by "&". */
export const stageHeroes = (list: string | number): number[] =>
  String(list)
    .split('&')
    .map((id) => Number.parseInt(id, 10))
    .filter(Boolean);

/** An army of another time or of another lord fights the battle at hand. The player's own heroes learn nothing from it. */
export const isArmyLent = (): boolean => SRPGApp.trData.GkInfo.get(SRPGApp.history.game_scene)?.numberLimit === 0;
