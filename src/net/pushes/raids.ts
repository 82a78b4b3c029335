/** Tells the player of raids on farms, mines and trees. Each notice is seen and tapped away by itself. */
import { TipsLayer } from '../../app/popups/TipsLayer';
import { host } from '../../engine/host/host';
import { services } from '../../services';
import { GameDataManager } from '../../state/GameDataManager';
import { mineNames } from '../../state/ids';
import { onLoginEnd } from '../../state/login';
import { ObjectManager } from '../../state/ObjectManager';
import type { Pushes, Raid } from '../routes';

/** Name for all maps of the islands, which belong to no city. */
const ISLAND = '蓬莱';

const LOOK_AGAIN = 200;

type Callback = (() => void) | null;

const waiting: [text: string, callback: Callback][] = [];
let watching = false;
onLoginEnd(() => {
  waiting.length = 0;
});

/** The toast layer holds one callback at a time, so the next notice waits until it has nothing left to show. */
function showNext(): void {
  const tips = TipsLayer.getInstance();
  const [text, callback] = (tips.isIdle() && waiting.shift()) || [];
  if (text) tips.displayTips(text, '#ffffff', callback, 0);
  watching = waiting.length > 0;
  if (watching) host.after(LOOK_AGAIN, showNext);
}

export function showSeizedMessage({ data }: { data: Raid }, callback: Callback = null): void {
  const city = GameDataManager.$dataCities?.findLast((row) => row?.id == data.mapID);
  const place = city?.mapname ?? ISLAND;
  const lost = city ? data.treeName : (mineNames[data.mapID] ?? '野外树苗');
  const raid = `${data.nickname}偷袭了你位于${place}的${lost}`;
  waiting.push(data.isSuccess ? [`${raid}，你失去了${lost}`, callback] : [`${raid}, 但被你轻松击败了`, null]);
  if (!watching) showNext();
}

function publicFarmFailed(raid: Pushes['publicFarmFailed']): void {
  const { mapID, eventID, nickname, isSuccess } = raid.data;
  const farms = GameDataManager.getGameFarms();
  const farm = farms.getFarmById(mapID, eventID);
  if (farm) showSeizedMessage(raid, () => farms.forceGainFood(farm));
  const map = ObjectManager.getGame_Map();
  // After a raid that failed the mine still belongs to its holder.
  if (isSuccess && map.mapId() === mapID) map.setEventName(eventID, nickname);
}

function treeActivityFailed(raid: Pushes['treeActivityFailed']): void {
  showSeizedMessage(raid, () => {
    ObjectManager.getGame_Actors().refreshActors(raid.data.actorsData);
    // A line-up that was chosen for one battle stays until that battle is over.
    if (services.FormationsData.isTmp() || ObjectManager.getGame_Map().getIsTempFormation()) return;
    services.BattleManager.setHeroFormation(null);
    ObjectManager.getGame_Party().setBattleMembers();
    ObjectManager.getGame_Player().refresh();
  });
}

export const raids = { publicFarmFailed, treeActivityFailed };
