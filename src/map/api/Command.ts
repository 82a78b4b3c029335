/** What stories of the map can ask of the game by name. */
import { TipsLayer } from '../../app/popups/TipsLayer';
import { service, services } from '../../services';
import { Functions } from '../../state/Functions';
import { GameDataManager } from '../../state/GameDataManager';
import { ObjectManager } from '../../state/ObjectManager';
import { setVariable } from '../services/MapMemory';
import { Missions } from './missions';

const PICTURES = { battlers: 541, faces: 542 };
const FOLLOWERS = 13;

type Names = (string | undefined)[];

const toast = (content: unknown) => TipsLayer.getInstance().displayTips(String(content));
const http = () => services.HttpManager;
const of = (name: string) => service(name)?.getInstance();
const pictures = (id: number): Names => {
  const kept = GameDataManager.getGameVariables().value(id) as unknown;
  return Array.isArray(kept) ? kept : [];
};

export class Command extends Missions {
  static _serverTime = 0;
  static _canEntry = false;
  static enableSkipGuild = false;

  // -------------------------------------------------------------- asked of the server

  static actorqualityup(actorId: number, quality: number): void {
    http().actorqualityup(actorId, quality, (reply) => {
      if (reply.state !== 0) return toast(reply.data);
      for (const { itemID, count } of reply.data.addItems ?? []) {
        ObjectManager.$gameParty.gainUserItem(GameDataManager.$dataItems[itemID], count);
      }
      ObjectManager.$gameActors.refreshActors([reply.data.actor]);
    });
  }

  static actorChangeClass(actorId: number, classId: number): void {
    http().actorchangeclass(actorId, classId, (reply) => {
      if (reply.state === 0) services.DataController.getActor(actorId)?.setClassId(classId);
      else toast(reply.data);
    });
  }

  static addvipexp(exp: number): void {
    http().addvipexp(exp, (reply) => {
      if (reply.state !== 0) return;
      Object.assign(GameDataManager.$playerInfo, { vip_EXP: reply.data.vip_EXP, vip_lv: reply.data.vipLV });
    });
  }

  static addYuanbao(count: number, message: string): void {
    http().addyuanbao(count, message, (reply) => {
      if (reply.state !== 0) return;
      GameDataManager.$playerInfo.yuanbao = reply.data.yuanbao;
      of('MenuTopController')?.refreshUserInfo();
    });
  }

  static checkBossStatus(): void {
    const map = ObjectManager.$gameMap;
    const bosses = of('PveController');
    map.setMapTaskExcute(true);
    map.getInterpreter().setWaitMode('executeTask');
    http().getbigbossdetail(bosses?.getBossID() ?? 0, (reply) => {
      map.setMapTaskExcute(false);
      if (reply.state !== 0) return toast(reply.data);
      if (reply.data.activityID) bosses?.setActivityID(reply.data.activityID);
      bosses?.setFallenActors(reply.data.actors);
    });
  }

  static getServerTime(eventId = 0): void {
    Functions.pauseEvent(eventId);
    http().getservertime((reply) => {
      Functions.resumeEvent();
      Command._serverTime = reply.state === 0 ? reply.data : 0;
      if (reply.state !== 0) toast(reply.data);
    });
  }
  static isTimeUp(stamp?: number): boolean {
    return !!stamp && Command._serverTime !== 0 && Command._serverTime >= stamp;
  }

  static entercity(): void {
    Functions.pauseEvent();
    http().entercity(ObjectManager.$gameMap.mapId(), (reply) => {
      Functions.resumeEvent();
      Command._canEntry = reply.state === 0 && reply.data.success;
      if (reply.state !== 0) toast(reply.data);
    });
  }
  static canEntryCity(): boolean {
    return Command._canEntry;
  }

  static getYueKaTime(eventId = 0): void {
    const cards = of('RechargeController');
    if (!cards) return;
    Functions.pauseEvent(eventId);
    cards.getYueKaData(() => Functions.resumeEvent());
  }
  static getYueKaIsInExpiration(type: number): boolean {
    return !!of('RechargeController')?.getYueKaIsInExpiration(type);
  }

  // -------------------------------------------------------------- how heroes look

  static setCharatorPic(actorId: number, battlerImage: string, faceImage: string): void {
    const [battlers, faces] = [pictures(PICTURES.battlers), pictures(PICTURES.faces)];
    battlers[actorId] = battlerImage;
    faces[actorId] = faceImage;
    setVariable(PICTURES.battlers, battlers);
    setVariable(PICTURES.faces, faces);
    services.DataController.getActor(actorId)?.initImages();
    ObjectManager.$gamePlayer.refresh();
  }
  static getBattlerImage(actorId: number): string | undefined {
    return pictures(PICTURES.battlers)[actorId];
  }
  static getHeadImage(actorId: number): string | undefined {
    return pictures(PICTURES.faces)[actorId];
  }

  /** Kept for the line-up's screen; on the map nobody follows the player. */
  static setFollowersVisible(flag: boolean): void {
    setVariable(FOLLOWERS, flag);
  }
  static getIsFollowersVisible(): boolean {
    return false;
  }

  static setSkipGuild(): void {
    Command.enableSkipGuild = true;
  }
  static cancelSkipGuild(): void {
    Command.enableSkipGuild = false;
  }
  static getSkipGuild(): boolean {
    return Command.enableSkipGuild;
  }

  // -------------------------------------------------------------- screens and services of other features

  static BattleConfig(troopId: number): void {
    const screen = of('BattleConfigController');
    if (!screen) return;
    const map = ObjectManager.$gameMap;
    const warId = GameDataManager.$dataTroops[troopId]?.warid;
    map.setMapTaskExcute(true);
    map.getInterpreter().setWaitMode('executeTask');
    service('SRPGApp').history.game_scene = warId;
    screen.show(warId);
  }

  static exercise(): void {
    service('ScreenManager')?.getScreen('newTrainLayer')?.displayScreen();
  }

  static openPvpRank = () => of('AchievementLayer')?.showPvpRank();
  static openPvpRewards = () => of('PvpController')?.displayPvpReward();
  static seePveBossRank = () => of('PveController')?.displayRank();
  static seePveBossRewards = () => of('PveController')?.displayRewards();
  static getResetState = (resetId = 0) => of('PveController')?.getResetState(resetId);
  static getCanResetState = (resetId = 0) => !!of('PveController')?.getCanResetState(resetId);
  static setResetState = (resetId = 0) => of('PveController')?.setResetState(resetId);

  static getCircleMissionData = () => of('MissionController')?.getCircleMissionData(false);
  static getCircleMission = () => of('MissionController')?.getCircleMissionData(true);
  static clearCircleMission = () => of('MissionController')?.clearCircleMission();
  static completeMission = () => of('MissionController')?.completeCircleMission();
  static getCanCircleMission = () => of('MissionController')?.getCanCircleMission();
  static canCircle = () => !!of('MissionController')?.canCircle();
  static hasCircleTask = () => !!of('MissionController')?.hasTask();
  static taskIndex = () => of('MissionController')?.taskIndex() ?? 0;
  static maxTaskCount = () => of('MissionController')?.maxTaskCount() ?? 0;
  static taskType = () => of('MissionController')?.taskType() ?? 0;
  static isCurrentIsTargetMap = () => !!of('MissionController')?.isCurrentIsTargetMap();

  static manorVisitFinish = () => of('ManorController')?.manorVisitFinish();
  static hasVisitManor = () => !!of('ManorController')?.isVisit();

  // -------------------------------------------------------------- told to the statistics

  static eventTD(): void {}
  static onPurchase(): void {}
  static onUse(): void {}
  static onRewards(): void {}
  static onMissionBegin(missionId: unknown): void {
    services.TADataManager.trackDeal('missionStart', { missionInfo: missionId });
  }
  static onMissionCompleted(missionId: unknown): void {
    services.TADataManager.trackDeal('missionSuccess', { missionInfo: missionId });
  }
  static onMissionFailed(missionId: unknown, reason: unknown): void {
    services.TADataManager.trackDeal('missionFail', { missionInfo: missionId, reason });
  }
}

declare module '../../services' {
  interface Services {
    Command: typeof Command;
  }
}
services.Command = Command;
