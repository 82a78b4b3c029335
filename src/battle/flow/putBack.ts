/**
 * What a battle changes outside its own field is put back here: before the map shows again, whichever way the battle has
 * ended, and when one that was prepared never begins.
 */
import { GameDataManager } from '../../state/GameDataManager';
import { ObjectManager } from '../../state/ObjectManager';
import { state } from '../BattleState';
import { FormationsData } from '../formation/FormationsData';

export function putBack(): void {
  const { $gameMap: map, $gameParty: party } = ObjectManager;
  state._tmpLevel = 0;
  // A story that goes on takes its limit of rounds back itself.
  if (!map.isEventRunning()) GameDataManager.isShenShou = false;
  map.endTempFormation();
  FormationsData.dropTmp();
  FormationsData.setFarmType(0);
  party.setBattleMembers();
  party.reviveBattleMembers();
}
