/**
 * Chooses the heroes for a loaded campaign, because saves don't contain them. The heroes that the stage requires come
 * first, then the line-up, then the strongest ones.
 */
import { ObjectManager } from '../../state/ObjectManager';
import { stageHeroes } from '../campaign/stageHeroes';
import { SRPGApp } from '../SRPGApp';

export function musterArmy(): void {
  const { history, trData } = SRPGApp;
  history.ClearBattleUnits();
  const { fixHid, avoidHid, numberLimit } = trData.GkInfo.get(history.game_scene)!;
  const party = ObjectManager.$gameParty;
  const line = party.battleMembers();
  const excluded = stageHeroes(avoidHid);
  const others = party
    .spareMembers()
    .filter((hero) => !excluded.includes(hero.actorId()))
    .sort((a, b) => Number(line.includes(b)) - Number(line.includes(a)) || b.level - a.level)
    .map((hero) => hero.actorId());
  for (const id of stageHeroes(fixHid)) if (history.actors[id - 1]) history.AddBattleOwn(id - 1);
  for (const id of others) if (history.battleOwn.length < numberLimit) history.AddBattleOwn(id - 1);
}
