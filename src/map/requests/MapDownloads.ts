/** Loads the player's complete state from the server after a log-in, and saves the progress of his story there. */
import { TouchInput } from '../../app/input/TouchInput';
import { toast } from '../../app/popups/toast';
import { Common } from '../../app/util/Common';
import { reportError } from '../../engine/host/report';
import { takeExpired, tellSales } from '../../net/consignments';
import { services } from '../../services';
import { DataController } from '../../state/DataController';
import { Functions } from '../../state/Functions';
import { GameDataManager } from '../../state/GameDataManager';
import { sameLogin } from '../../state/login';
import { ObjectManager } from '../../state/ObjectManager';
import type { SaveContents } from '../../state/rows';
import { variableIds } from '../../state/variableIds';
import type { Game_Map } from '../world/Game_Map';
import { isSameId, setVariable } from './storyTools';
import { mapText } from './text';

type Downloaded = (success: boolean, value: SaveContents | string | null) => void;

async function downloadEquipment(): Promise<void> {
  const reply = await services.HttpManager.downloadUserEquips();
  Common.log(reply.state === 0 ? '获取玩家装备列表成功' : '获取玩家装备列表失败');
  if (reply.state === 0) ObjectManager.$gameParty.restoreEquipsFormServer(reply.data);
}

async function downloadHeroes(): Promise<void> {
  const reply = await services.HttpManager.getActors();
  Common.log(reply.state === 0 ? '获取玩家武将列表成功' : '获取玩家武将列表失败');
  if (reply.state !== 0) return;
  const heroes = ObjectManager.$gameActors;
  GameDataManager.setJCTrait(reply.JCItemTrait);
  ObjectManager.$gameParty.restoreActorsFormServer(reply.data);
  heroes.resetActors(reply.data);
  ObjectManager.$gameParty.updatePartyFormationBuff();
  ObjectManager.$gamePlayer.refresh();
  const { uid, nickname, kelmoOpenID } = GameDataManager.$playerInfo;
  const profile = [uid, GameDataManager.getServerID(), nickname, kelmoOpenID, heroes.getLeaderLevel()].map(String);
  services.WebviewBind.notifyTD(...(profile as [string, string, string, string, string]));
}

async function downloadAffection(): Promise<void> {
  const reply = await services.HttpManager.getMilkData();
  Common.log(reply.state === 0 ? '获取玩家好感度数据成功' : '获取玩家好感度数据失败');
  if (reply.state === 0) GameDataManager.$gameDicMilk.restoreMilkFromServer(reply.data);
}

async function downloadItems(): Promise<void> {
  const reply = await services.HttpManager.downloadUserItems();
  Common.log(reply.state === 0 ? '获取玩家物品列表成功' : '获取玩家物品列表失败');
  if (reply.state !== 0) return;
  ObjectManager.$gameParty.restoreUserItemsFromServer(reply.data);
  GameDataManager.setJCData();
}

function startTraining(): void {
  GameDataManager.$gameTrainData = new services.Game_TrainData();
  GameDataManager.$gameTrainData.exerciseState();
}

export const MapDownloads = {
  /** Runs all downloads one after another. If one fails, the others still run and the waiting event continues. */
  async updatePlayerInfo(): Promise<void> {
    const steps = [
      async () => services.LoginController?.getInstance().whenClaimed(),
      () => restoreSave(this),
      downloadEquipment,
      downloadHeroes,
      downloadAffection,
      downloadItems,
      () => downloadErrand(this),
      () => downloadDeeds(this),
      tellSales,
      takeExpired,
    ];
    // If the player logs out meanwhile, the remaining downloads are skipped.
    const isSame = sameLogin();
    await this.whileEventWaits(async () => {
      for (const step of steps) if (isSame()) await step().catch(reportError);
      if (isSame()) startTraining();
    });
    if (isSame()) finishLogin(this);
  },

  /** Passes the contents of the save to the callback, null if there is no save yet, or the reason of a failure. */
  download(callback: Downloaded): void {
    void services.HttpManager.download((reply) => {
      if (reply.state !== 0) {
        Common.log('下载存档失败');
        callback(false, '下载存档失败');
      } else if (reply.data?.gamedata) {
        Common.log('下载存档成功');
        callback(true, reply.data.gamedata);
      } else {
        Common.log('没有存档');
        callback(false, null);
      }
    });
  },

  async uploadGameData(): Promise<void> {
    await this.whileEventWaits(async () => {
      const { state } = await services.HttpManager.upload(DataController.makeSaveContents());
      if (state !== 0) toast(mapText(31, '存档失败'));
      TouchInput.clear();
    });
  },

  async statistic(point: unknown, addValue: number): Promise<void> {
    Common.log('statistic', await services.HttpManager.addPointStatistics(point, addValue));
  },

  // -------------------------------------------------------------- levels of the heroes, for stories

  getLeaderLevel(): number {
    return ObjectManager.$gameActors.getLeaderLevel();
  },
  getActorMaxLevel(): number {
    return ObjectManager.$gameActors.getActorMaxLevel();
  },
} satisfies ThisType<Game_Map>;

async function restoreSave(map: Game_Map): Promise<void> {
  const [success, value] = await new Promise<Parameters<Downloaded>>((done) => {
    map.download((...answer) => done(answer));
  });
  if (!success) {
    if (value) toast(value);
    return;
  }
  const { switches, variables, selfSwitches, mapID, mapX, mapY } = value as SaveContents;
  GameDataManager.gameSwitches = switches as never;
  GameDataManager.gameVariables = variables as never;
  GameDataManager.gameSelfSwitches = selfSwitches as never;
  // The stages of missions may already have been read from the empty variables of a new game.
  services.Command?.clearMissionInfo();
  if (mapID && mapX && mapY) {
    setVariable(variableIds.lastMap, mapID);
    setVariable(variableIds.lastX, mapX);
    setVariable(variableIds.lastY, mapY);
  }
  map.requestRefresh();
}

async function downloadErrand(map: Game_Map): Promise<void> {
  const reply = await services.HttpManager.getcircleactivitydata(false);
  if (reply.state !== 0) return toast(reply.data);
  map._data = reply.data;
  await map.setMission(false);
}

async function downloadDeeds(map: Game_Map): Promise<void> {
  const reply = await services.HttpManager.downloadhouseitems();
  if (reply.state !== 0) return;
  for (const house of reply.data) {
    if (house.isSell || !isSameId(house.uid, GameDataManager.$playerInfo.uid)) continue;
    ObjectManager.$gameParty.gainHouseItem(house.mapID, house.eventID, house.count, house);
  }
  map.setAllHouseData(reply.data);
}

function finishLogin(map: Game_Map): void {
  services.PlayerInfoController?.getInstance().setRefreshCe();
  if (Functions.getConfigValue('redpointkaiqi')) {
    const menu = services.MainMenuController?.getInstance();
    services.HeroRedPoint?.getInstance().setAllHeroRedPoint();
    menu?.showHeroRedPoint();
    map.getActivityRedPoint(() => {
      menu?.showQiTianLeRedPoint();
      menu?.showActivityRedPoint();
      menu?.showLiBaoRedPoint();
    });
  }
  if (Functions.getConfigValue('xingxiazhangyikaiqi')) services.Command?.getCircleMissionData();
  services.HttpManager.warLordTimer();
}
