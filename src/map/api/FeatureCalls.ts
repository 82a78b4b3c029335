/** Screens and services of other features that stories open. */
import { TipsLayer } from '../../app/popups/TipsLayer';
import { service } from '../../services';
import { GameDataManager } from '../../state/GameDataManager';
import { ObjectManager } from '../../state/ObjectManager';
import type { EventApi } from './Command';

const of = (name: string) => service(name)?.getInstance();

export const FeatureCalls = {
  BattleConfig(troopId: number): void {
    const screen = of('BattleConfigController');
    if (!screen) return;
    if (!GameDataManager.getIsSRPG()) service('Chess').startOver();
    const campaign = service('SRPGApp').history;
    if (!campaign) return TipsLayer.getInstance().displayTips('找不到此战役，无法出征');
    const map = ObjectManager.$gameMap;
    const warId = GameDataManager.$dataTroops[troopId]?.warid ?? 0;
    map.setMapTaskExcute(true);
    map.getInterpreter().setWaitMode('executeTask');
    campaign.game_scene = warId;
    screen.show(warId);
  },

  exercise(): void {
    service('ScreenManager')?.getScreen('newTrainLayer')?.displayScreen();
  },

  openPvpRank: () => of('AchievementLayer')?.showPvpRank(),
  openPvpRewards: () => of('PvpController')?.displayPvpReward(),
  seePveBossRank: () => of('PveController')?.displayRank(),
  seePveBossRewards: () => of('PveController')?.displayRewards(),
  getResetState: (resetId = 0) => of('PveController')?.getResetState(resetId),
  getCanResetState: (resetId = 0) => !!of('PveController')?.getCanResetState(resetId),
  setResetState: (resetId = 0) => of('PveController')?.setResetState(resetId),

  getCircleMissionData: () => of('MissionController')?.getCircleMissionData(false),
  getCircleMission: () => of('MissionController')?.getCircleMissionData(true),
  clearCircleMission: () => of('MissionController')?.clearCircleMission(),
  completeMission: () => of('MissionController')?.completeCircleMission(),
  getCanCircleMission: () => of('MissionController')?.getCanCircleMission(),
  canCircle: () => !!of('MissionController')?.canCircle(),
  hasCircleTask: () => !!of('MissionController')?.hasTask(),
  taskIndex: () => of('MissionController')?.taskIndex() ?? 0,
  maxTaskCount: () => of('MissionController')?.maxTaskCount() ?? 0,
  taskType: () => of('MissionController')?.taskType() ?? 0,
  isCurrentIsTargetMap: () => !!of('MissionController')?.isCurrentIsTargetMap(),

  manorVisitFinish: () => of('ManorController')?.manorVisitFinish(),
  hasVisitManor: () => !!of('ManorController')?.isVisit(),
} satisfies ThisType<EventApi>;
