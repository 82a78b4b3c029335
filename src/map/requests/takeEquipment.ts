/** Adds the equipment and fragments of a reply, and the pieces that were assembled from fragments. */
import type { RewardReply } from '../../net/routes/records';
import { GameDataManager } from '../../state/GameDataManager';
import { ObjectManager } from '../../state/ObjectManager';

type Equipment = Pick<RewardReply, 'addEquips' | 'addEquipPiece' | 'reduceEquipFragmentItems'>;

export function takeEquipment({ addEquips, addEquipPiece = [], reduceEquipFragmentItems = [] }: Equipment): void {
  const party = ObjectManager.$gameParty;
  const tables = { weapon: GameDataManager.$dataWeapons, armor: GameDataManager.$dataArmors };
  for (const { itemtype, itemid, count } of addEquipPiece) {
    if (Object.hasOwn(tables, itemtype)) party.gainEquipFragment(tables[itemtype]![Number(itemid)]!, count);
  }
  for (const fragments of reduceEquipFragmentItems) party.reduceEquipFragment(fragments);
  if (addEquips) party.addEquipsFromServer(addEquips);
}
