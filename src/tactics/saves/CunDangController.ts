/** Saves campaigns on the server, and continues a saved campaign in its story or battle. */
import { toast } from '../../app/popups/toast';
import { SceneManager } from '../../app/scene/SceneManager';
import { showScreen } from '../../app/screens/openScreens';
import { services } from '../../services';
import { perLogin } from '../../state/login';
import { ObjectManager } from '../../state/ObjectManager';
import { Const } from '../Const';
import { disband } from '../control/leaveBattle';
import { SRPGApp } from '../SRPGApp';
import { isInBattle } from '../script/talk/speak';
import { CunDangLayer } from './CunDangLayer';
import { musterArmy } from './musterArmy';
import { readSave, restore, type Save, writeSave } from './saveText';

const PAGE = [30, '存档页面'] as const;

export class CunDangController {
  static readonly getInstance = perLogin(() => new CunDangController());
  private _cunDangLayer: CunDangLayer | null = null;

  showCunDangLayer(): void {
    if (this._cunDangLayer) return;
    this._cunDangLayer = showScreen(new CunDangLayer(this), () => this.remove());
    services.TADataManager.trackPage(1, ...PAGE);
    this.gethistory();
  }
  remove(): void {
    if (!this._cunDangLayer) return;
    this._cunDangLayer.destroy();
    this._cunDangLayer = null;
    services.TADataManager.trackPage(0, ...PAGE);
  }

  gethistory(): void {
    services.HttpManager.getallhistory((reply) => {
      if (reply.state === 0) this._cunDangLayer?.setData(reply.data);
    });
  }

  upload(ID: number): void {
    if (!demandCampaign()) return;
    services.HttpManager.uploadhistory(ID, writeSave(SRPGApp.history), (reply) => {
      if (reply.state === 0) this._cunDangLayer?.setDataWithID(ID, reply.data);
    });
  }

  download(ID: number): void {
    if (!demandCampaign()) return;
    // The reply about a battle that has just ended would lead the player out of the next one.
    if (SRPGApp.history.game_isFinish) return toast('这一仗已分胜负，看过战果再来读');
    services.HttpManager.downloadhistory(ID, (reply) => {
      if (reply.state !== 0) return toast(reply.data);
      const save = readSave(reply.data?.data);
      if (!save) return toast('存档已损坏');
      // This save contains no battle. The running one would continue with the variables of another campaign.
      if (isInBattle() && !sceneOf(save)) return toast('这一页还没有战事，打完眼下这一仗再来读');
      const isSameScene = save.game_scene === SRPGApp.history.game_scene;
      restore(SRPGApp.history, save);
      this.remove();
      continueCampaign(isSameScene);
    });
  }
}

/** Shows a message if the campaign's files are missing. Loading may have failed; the next log-in tries again. */
function demandCampaign(): boolean {
  const isThere = !!SRPGApp.history;
  if (!isThere) toast('战役数据尚未载入，请重新登录后再试');
  return isThere;
}

const SCENES: Readonly<Record<number, 'Scene_Rede' | 'Scene_SBattle'>> = {
  [Const.GAME_STATE_REDE]: 'Scene_Rede',
  [Const.GAME_STATE_BATTLE]: 'Scene_SBattle',
};

/**
 * The scene in which a saved campaign continues, or none before the first battle. If a save doesn't contain the state,
 * the current state is used.
 */
function sceneOf(save: Save): 'Scene_Rede' | 'Scene_SBattle' | undefined {
  const state = 'game_state' in save ? save.game_state : SRPGApp.history.game_state;
  return SRPGApp.trData.GkInfo.has(save.game_scene) ? SCENES[state] : undefined;
}

/**
 * Ends the running battle, and the event on the map that has started it. If the next battle is the same one, the event
 * waits for its result instead.
 */
function endWar(isSameNext: boolean): void {
  services.BattleControler.sBattleCtrl!.script_handler.isEnd = true;
  if (!isSameNext) ObjectManager.$gameMap.getInterpreter().clear();
  disband();
}

/** Continues the campaign. If it was saved before its first scene, the player stays on the map. */
function continueCampaign(isSameScene: boolean): void {
  const scene = sceneOf(SRPGApp.history);
  if (!scene) return;
  services.MainMenuController.getInstance().remove();
  if (isInBattle()) endWar(isSameScene);
  musterArmy();
  services.EnterBattleTool.getinstance().prepare(SRPGApp.history.game_scene);
  SceneManager.goto(services[scene]);
}

declare module '../../services' {
  interface Services {
    CunDangController: typeof CunDangController;
  }
}
services.CunDangController = CunDangController;
