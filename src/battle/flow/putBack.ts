/**
 * Puts back everything that a battle has changed outside its own field: before the map shows again, however the battle has
 * ended, and also when a prepared battle never begins.
 */
import { GameDataManager } from '../../state/GameDataManager';
import { ObjectManager } from '../../state/ObjectManager';
import { state } from '../BattleState';
import { FormationsData } from '../formation/FormationsData';

export function putBack(): void {
  const { $gameMap: map, $gameParty: party } = ObjectManager;
  state._tmpLevel = 0;
  // A running story has set the limit of rounds, and takes it back itself.
  if (!map.isEventRunning()) GameDataManager.isShenShou = false;
  map.endTempFormation();
  FormationsData.dropTmp();
  FormationsData.forgetFarm();
  party.setBattleMembers();
  party.reviveBattleMembers();
}
