/** Heroes go to the fields and carts of the manor, in a line-up that the player has picked for this alone. */
import { toast } from '../../app/popups/toast';
import { FormationsData } from '../../battle/formation/FormationsData';
import { inFormation } from '../../map/interpreter/battleEntry';
import { services } from '../../services';
import { GameDataManager } from '../../state/GameDataManager';
import { ObjectManager } from '../../state/ObjectManager';
import type { FarmServerRecord } from '../../state/rows';

type Garrison = FarmServerRecord & { begintime: number };

/** From now on the work is counted down, and whoever does it is busy. */
export function beginWork(garrison: Garrison): void {
  GameDataManager.getGameFarms().addFarms([garrison], garrison.begintime);
  for (const id of garrison.actorsid) ObjectManager.$gameParty.setFarmerWithActorid(id, garrison.farmType);
}

/** The usual line-up is in force again. */
export function endPicking(): void {
  FormationsData.setFarmType(0);
  FormationsData.setTmp(false);
  services.BattleManager.setHeroFormation(null);
  ObjectManager.$gameParty.setBattleMembers();
  ObjectManager.$gamePlayer.refresh();
}

/** Null when the server has refused; the event that waits goes on in any case. */
export async function sendGarrison(
  mapId: number,
  eventId: number,
  formation: number[][],
  formationType: number,
): Promise<Garrison | null> {
  const reply = await services.HttpManager.manorGarrison(mapId, eventId, inFormation(formation), formationType);
  const garrison = (reply.state === 0 && reply.data.farmland) || null;
  if (reply.state !== 0) toast(reply.data);
  if (garrison) beginWork(garrison);
  endPicking();
  ObjectManager.$gameMap.setMapTaskExcute(false);
  return garrison;
}
