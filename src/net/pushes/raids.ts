/** Tells the player about attacks on farms, mines and trees. Each message stays until he taps it. */
import { TipsLayer } from '../../app/popups/TipsLayer';
import { host } from '../../engine/host/host';
import { services } from '../../services';
import { GameDataManager } from '../../state/GameDataManager';
import { mineNames } from '../../state/ids';
import { onLoginEnd } from '../../state/login';
import { ObjectManager } from '../../state/ObjectManager';
import type { Pushes, Raid } from '../routes';

/** Name for the maps of the islands, which belong to no city. */
const ISLAND = '蓬莱';

const LOOK_AGAIN = 200;

type Callback = (() => void) | null;

const waiting: [text: string, callback: Callback][] = [];
let watching = false;
onLoginEnd(() => {
  waiting.length = 0;
});

/** Shows the next message as soon as the toast layer is idle, since it has only one callback at a time. */
function showNext(): void {
  const tips = TipsLayer.getInstance();
  const [text, callback] = (tips.isIdle() && waiting.shift()) || [];
  if (text) tips.displayTips(text, '#ffffff', callback, 0);
  watching = waiting.length > 0;
  if (watching) host.after(LOOK_AGAIN, showNext);
}

export function showSeizedMessage({ data }: { data: Raid }, callback: Callback = null): void {
  const city = GameDataManager.$dataCities?.findLast((row) => row?.id == data.mapID);
  const cityName = city?.mapname ?? ISLAND;
  const target = city ? data.treeName : (mineNames[data.mapID] ?? '野外树苗');
  const raid = `${data.nickname}偷袭了你位于${cityName}的${target}`;
  waiting.push(data.isSuccess ? [`${raid}，你失去了${target}`, callback] : [`${raid}, 但被你轻松击败了`, null]);
  if (!watching) showNext();
}

function publicFarmFailed(raid: Pushes['publicFarmFailed']): void {
  const { mapID, eventID, nickname, isSuccess } = raid.data;
  const farms = GameDataManager.$gameFarms;
  const farm = farms.getFarmById(mapID, eventID);
  if (farm) showSeizedMessage(raid, () => farms.forceGainFood(farm));
  const map = ObjectManager.$gameMap;
  // After a failed attack, the mine keeps its owner.
  if (isSuccess && map.mapId() === mapID) map.setEventName(eventID, nickname);
}

function treeActivityFailed(raid: Pushes['treeActivityFailed']): void {
  showSeizedMessage(raid, () => {
    ObjectManager.$gameActors.refreshActors(raid.data.actorsData);
    // A formation that was chosen for a single battle stays until that battle has ended.
    if (services.FormationsData.isTmp() || ObjectManager.$gameMap.getIsTempFormation()) return;
    services.BattleManager.setHeroFormation(null);
    ObjectManager.$gameParty.setBattleMembers();
    ObjectManager.$gamePlayer.refresh();
  });
}

export const raids = { publicFarmFailed, treeActivityFailed };
