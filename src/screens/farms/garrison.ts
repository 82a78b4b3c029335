/** Heroes go to the fields and carts of the manor, in a line-up that the player has picked for this alone. */
import { TipsLayer } from '../../app/popups/TipsLayer';
import { toast } from '../../app/popups/toast';
import { FormationsData } from '../../battle/formation/FormationsData';
import { inFormation } from '../../map/interpreter/battlePlan';
import { holdEvent } from '../../map/interpreter/holdEvent';
import { services } from '../../services';
import { currentGrid } from '../../state/functions/heroes';
import { GameDataManager } from '../../state/GameDataManager';
import { ObjectManager } from '../../state/ObjectManager';
import type { FarmServerRecord } from '../../state/rows';

/** Names take longer to read than a usual notice shows. */
const READING_TIME = 2500;

type Garrison = FarmServerRecord & { begintime: number };

/**
 * From now on the work is counted down, and whoever does it is busy. He leaves the player's line-up, and takes no place there
 * by himself when he comes home.
 */
export function beginWork(garrisons: readonly Garrison[]): void {
  const workers = garrisons.flatMap(({ actorsid }) => actorsid);
  const leaving = currentGrid()
    .flat()
    .filter((id) => workers.includes(id));
  for (const garrison of garrisons) {
    GameDataManager.getGameFarms().addFarms([garrison], garrison.begintime);
    for (const id of garrison.actorsid) ObjectManager.$gameParty.setFarmerWithActorid(id, garrison.farmType);
  }
  const names = leaving.map((id) => ObjectManager.$gameActors.actor(id).name).join('、');
  if (names) {
    TipsLayer.getInstance().displayTips(`${names}离阵驻守，归来后请重新布阵`, undefined, null, READING_TIME);
  }
}

/** The usual line-up is in force again. */
export function endPicking(): void {
  FormationsData.setFarmType(0);
  FormationsData.dropTmp();
  // Heroes who have gone to work no longer stand in the line-up.
  ObjectManager.$gameParty.setBattleMembers();
  ObjectManager.$gamePlayer.refresh();
  services.PlayerInfoController?.getInstance().setRefreshCe();
}

/** Null when the server has refused. The event that waits goes on when this is done, whatever has come of it. */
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
