/** The heroes who fight on a stage. */
import { SRPGApp } from '../SRPGApp';

/** Ids of the heroes that a stage requires or excludes. In the table they are joined by "&" and start at 1. */
export const stageHeroes = (list: string | number): number[] =>
  String(list)
    .split('&')
    .map((id) => Number.parseInt(id, 10))
    .filter(Boolean);

/** True if the current stage lends the player an army from another time. His own heroes gain no experience there. */
export const isArmyLent = (): boolean => SRPGApp.trData.GkInfo.get(SRPGApp.history.game_scene)?.numberLimit === 0;
