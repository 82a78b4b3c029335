/** Screens and services of other features that stories open. */

import { TipsLayer } from '../../app/popups/TipsLayer';
import { instanceOf, service } from '../../services';
import { GameDataManager } from '../../state/GameDataManager';
import { holdEvent } from '../interpreter/holdEvent';
import type { EventApi } from './Command';

export const FeatureCalls = {
  BattleConfig(troopId: number): void {
    const screen = instanceOf('BattleConfigController');
    if (!screen) return;
    if (!GameDataManager.getIsSRPG()) service('Chess').startOver();
    const campaign = service('SRPGApp').history;
    if (!campaign) return TipsLayer.getInstance().displayTips('找不到此战役，无法出征');
    const warId = GameDataManager.$dataTroops[troopId]?.warid ?? 0;
    holdEvent();
    campaign.game_scene = warId;
    screen.show(warId);
  },

  exercise(): void {
    service('ScreenManager')?.getScreen('newTrainLayer')?.displayScreen();
  },

  openPvpRank: () => instanceOf('AchievementLayer')?.showPvpRank(),
  openPvpRewards: () => instanceOf('PvpController')?.displayPvpReward(),
  seePveBossRank: () => instanceOf('PveController')?.displayRank(),
  seePveBossRewards: () => instanceOf('PveController')?.displayRewards(),
  getResetState: (resetId = 0) => instanceOf('PveController')?.getResetState(resetId),
  getCanResetState: (resetId = 0) => !!instanceOf('PveController')?.getCanResetState(resetId),
  setResetState: (resetId = 0) => instanceOf('PveController')?.setResetState(resetId),

  getCircleMissionData: () => instanceOf('MissionController')?.getCircleMissionData(false),
  getCircleMission: () => instanceOf('MissionController')?.getCircleMissionData(true),
  clearCircleMission: () => instanceOf('MissionController')?.clearCircleMission(),
  completeMission: () => instanceOf('MissionController')?.completeCircleMission(),
  getCanCircleMission: () => instanceOf('MissionController')?.getCanCircleMission(),
  canCircle: () => !!instanceOf('MissionController')?.canCircle(),
  hasCircleTask: () => !!instanceOf('MissionController')?.hasTask(),
  taskIndex: () => instanceOf('MissionController')?.taskIndex() ?? 0,
  maxTaskCount: () => instanceOf('MissionController')?.maxTaskCount() ?? 0,
  taskType: () => instanceOf('MissionController')?.taskType() ?? 0,
  isCurrentIsTargetMap: () => !!instanceOf('MissionController')?.isCurrentIsTargetMap(),

  manorVisitFinish: () => instanceOf('ManorController')?.manorVisitFinish(),
  hasVisitManor: () => !!instanceOf('ManorController')?.isVisit(),
} satisfies ThisType<EventApi>;
