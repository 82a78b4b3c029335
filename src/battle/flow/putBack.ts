/**
 * Restores everything that a battle has changed outside itself. Called before the map appears again, and also if a
 * prepared battle never starts.
 */
import { GameDataManager } from '../../state/GameDataManager';
import { ObjectManager } from '../../state/ObjectManager';
import { state } from '../BattleState';
import { FormationsData } from '../formation/FormationsData';

export function restoreAfterBattle(): void {
  const { $gameMap: map, $gameParty: party } = ObjectManager;
  state._tmpLevel = 0;
  // A running story that has set the limit of rounds also resets it.
  if (!map.isEventRunning()) GameDataManager.isShenShou = false;
  map.endTempFormation();
  FormationsData.dropTmp();
  FormationsData.forgetFarm();
  party.setBattleMembers();
  party.reviveBattleMembers();
}
