/** Screens and services of other features that stories open. */
import { toast } from '../../app/popups/toast';
import { loadPicture, loadTileset } from '../../app/resources/addresses';
import { ScreenManager } from '../../app/screens/ScreenManager';
import { loader } from '../../engine/loader/loader';
import { services } from '../../services';
import { GameDataManager } from '../../state/GameDataManager';
import { holdEvent, holdForPage } from '../holdEvent';
import { resumeLastWar } from '../interpreter/lastWar';
import type { EventApi } from './Command';

export const FeatureCalls = {
  /** Opens the choice of heroes for a war. With `proposesBest`, the best ones are chosen already. */
  BattleConfig(troopId: number, proposesBest = false): void {
    const screen = services.BattleConfigController?.getInstance();
    if (!screen) return;
    if (!GameDataManager.getIsSRPG()) services.Chess.startOver();
    const campaign = services.SRPGApp.history;
    if (!campaign) return toast('找不到此战役，无法出征');
    const warId = GameDataManager.$dataTroops[troopId]?.warid ?? 0;
    holdForPage();
    campaign.game_scene = warId;
    screen.show(warId, proposesBest);
  },

  takeUpWar: () => void resumeLastWar(),

  /** Loads tiles of maps to which the story will lead, while the network has nothing else to bring. */
  loadTiles(tilesetId: number): void {
    loader.loadAhead(GameDataManager.$dataTilesets[tilesetId]?.tilesetNames.map(loadTileset) ?? []);
  },

  /** The same for pictures that the story will show. */
  loadPictures(...names: string[]): void {
    loader.loadAhead(names.map(loadPicture));
  },

  /** Opens the page on which the player chooses a name. The story continues when the page is closed. */
  askName(): void {
    const page = services.PlayerInfoController?.getInstance();
    if (!page) return;
    page.askName(holdEvent());
  },

  exercise(): void {
    ScreenManager.getScreen('newTrainLayer')?.displayScreen();
  },

  openPvpRank: () => services.AchievementLayer?.getInstance().showPvpRank(),
  openPvpRewards: () => services.PvpController?.getInstance().displayPvpReward(),
  seePveBossRank: () => services.PveController?.getInstance().displayRank(),
  seePveBossRewards: () => services.PveController?.getInstance().displayRewards(),
  getResetState: (resetId = 0) => services.PveController?.getInstance().getResetState(resetId),
  getCanResetState: (resetId = 0) => !!services.PveController?.getInstance().getCanResetState(resetId),
  setResetState: (resetId = 0) => services.PveController?.getInstance().setResetState(resetId),

  getCircleMissionData: () => services.MissionController?.getInstance().getCircleMissionData(false),
  getCircleMission: () => services.MissionController?.getInstance().getCircleMissionData(true),
  clearCircleMission: () => services.MissionController?.getInstance().clearCircleMission(),
  completeMission: () => services.MissionController?.getInstance().completeCircleMission(),
  getCanCircleMission: () => services.MissionController?.getInstance().getCanCircleMission(),
  canCircle: () => !!services.MissionController?.getInstance().canCircle(),
  hasCircleTask: () => !!services.MissionController?.getInstance().hasTask(),
  taskIndex: () => services.MissionController?.getInstance().taskIndex() ?? 0,
  maxTaskCount: () => services.MissionController?.getInstance().maxTaskCount() ?? 0,
  taskType: () => services.MissionController?.getInstance().taskType() ?? 0,
  followMission: (missionId = 0) => services.MissionController?.getInstance().follow(missionId),
  isCurrentIsTargetMap: () => !!services.MissionController?.getInstance().isCurrentIsTargetMap(),

  manorVisitFinish: () => services.ManorController?.getInstance().manorVisitFinish(),
  hasVisitManor: () => !!services.ManorController?.getInstance().isVisit(),
} satisfies ThisType<EventApi>;
