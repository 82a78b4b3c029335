/** Sends heroes to the fields and carts of the manor, in a line-up that the player has picked only for this. */
import { toast } from '../../app/popups/toast';
import { FormationsData } from '../../battle/formation/FormationsData';
import { inFormation } from '../../map/battlePlan';
import { holdEvent } from '../../map/holdEvent';
import { services } from '../../services';
import { GameDataManager } from '../../state/GameDataManager';
import { ObjectManager } from '../../state/ObjectManager';
import type { FarmServerRecord } from '../../state/rows';

type Garrison = FarmServerRecord & { begintime: number };

/**
 * Books heroes as workers on their holdings and starts the count-down. They leave the player's line-up, and don't
 * return to it by themselves when they come home.
 */
export function beginWork(garrisons: readonly Garrison[]): void {
  for (const garrison of garrisons) {
    GameDataManager.$gameFarms.addFarms([garrison], garrison.begintime);
    for (const id of garrison.actorsid) ObjectManager.$gameParty.setFarmerWithActorid(id, garrison.farmType);
  }
}

/** Ends the choice of heroes, after which the usual line-up is in force again. */
export function endPicking(): void {
  FormationsData.forgetFarm();
  FormationsData.dropTmp();
  // Heroes who have gone to work no longer stand in the line-up.
  ObjectManager.$gameParty.setBattleMembers();
  ObjectManager.$gamePlayer.refresh();
  services.PlayerInfoController?.getInstance().setRefreshCe();
}

/**
 * Sends a garrison; null when the server refuses. The event waits until the answer is booked, and goes
 * on in both cases.
 */
export async function sendGarrison(
  mapId: number,
  eventId: number,
  formation: number[][],
  formationType: number,
): Promise<Garrison | null> {
  const letGo = holdEvent();
  const reply = await services.HttpManager.manorGarrison(mapId, eventId, inFormation(formation), formationType);
  const garrison = (reply.state === 0 && reply.data.farmland) || null;
  if (reply.state !== 0) toast(reply.data);
  if (garrison) beginWork([garrison]);
  endPicking();
  letGo();
  return garrison;
}
