/** Opens the choice of heroes for a map event that waits, and lets the event go on to its battle or ends it. */

import { toast } from '../../app/popups/toast';
import { showScreen } from '../../app/screens/openScreens';
import { playClose } from '../../app/sound/playChoice';
import { DisplayNode } from '../../engine/display/DisplayNode';
import { host } from '../../engine/host/host';
import { pointer } from '../../engine/input/pointer';
import { letGoAfterPage } from '../../map/holdEvent';
import { brokenWar, NO_WAR, warStartPlace } from '../../map/interpreter/lastWar';
import { setWarCounts } from '../../map/requests/storyTools';
import { services } from '../../services';
import { GameDataManager } from '../../state/GameDataManager';
import { perLogin } from '../../state/login';
import { ObjectManager } from '../../state/ObjectManager';
import { stageHeroes } from '../../tactics/campaign/stageHeroes';
import { SRPGApp } from '../../tactics/SRPGApp';
import { HeroMainData } from '../hero/roster/HeroMainData';
import { BattleConfigLayer } from './BattleConfigLayer';

const PAGE = [28, '必出战显示页面'] as const;
/** Shield against the second tap of a double tap: its size around the first tap, and the milliseconds that it lasts. */
const SECOND_TAP = { size: 150, lasts: 400 };

export class BattleConfigController {
  static readonly getInstance = perLogin(() => new BattleConfigController());
  private _BattleConfigLayer: BattleConfigLayer | null = null;
  private _heroData: HeroMainData | null = null;
  /**
   * True until the server has answered whether the war begins. If its reply is lost, the war may have begun already.
   * Then leaving would be a retreat that costs food, and other heroes would cost another of the day's wars.
   */
  private isBeginning = false;

  show(SMapId = 0, proposesBest = false): void {
    const row = SRPGApp.trData.GkInfo.get(SMapId);
    if (!row) {
      toast('找不到此战役，无法出征');
      return this.leave();
    }
    // A war for which an army is lent needs no choice of heroes.
    if (!row.numberLimit) return this.begin([]);
    if (!this._BattleConfigLayer) {
      this._BattleConfigLayer = showScreen(new BattleConfigLayer(this), () => this.remove());
      takeSecondTap(this._BattleConfigLayer);
      services.TADataManager.trackPage(1, ...PAGE);
    }
    this.reload();
    this._BattleConfigLayer.tellWar(row);
    this._BattleConfigLayer.setMustActor(row.numberLimit, stageHeroes(row.fixHid), stageHeroes(row.avoidHid));
    if (brokenWar.id === SMapId) this._BattleConfigLayer.add(brokenWar.heroes);
    else if (proposesBest) this._BattleConfigLayer.addBest();
  }

  /** Called when something about the heroes has changed. */
  reload(): void {
    this._heroData = new HeroMainData();
    this._BattleConfigLayer?.setItemsData(this._heroData);
  }

  remove(): void {
    this.isBeginning = false;
    if (!this._BattleConfigLayer) return;
    this._BattleConfigLayer.destroy();
    this._BattleConfigLayer = null;
    services.TADataManager.trackPage(0, ...PAGE);
  }

  /** From now on the bag no longer tells this screen of changed pieces. */
  forgetGear(): void {
    services.PlayerEquipController.getInstance()._BattleConfigLayerCallBack = null;
  }

  // -------------------------------------------------------------- beginning the battle, or leaving

  begin(heroes: readonly number[]): void {
    if (this.isBeginning) return;
    const { history } = SRPGApp;
    this.forgetGear();
    const page = this._BattleConfigLayer;
    this.isBeginning = !!page;
    services.HttpManager.SBattleBegin(history.game_scene, [...heroes], warStartPlace(), (reply) => {
      // The player has left the page meanwhile, and with it the story of this battle.
      if (page !== this._BattleConfigLayer) return;
      this.isBeginning = false;
      if (reply.state !== 0) {
        toast(reply.data);
        // Without a page there is no button to leave by, so the event has to end here.
        if (!this._BattleConfigLayer) this.leave();
        return;
      }
      setWarCounts(reply.data);
      brokenWar.id = NO_WAR;
      this.remove();
      history.ClearBattleUnits();
      for (const id of heroes) {
        if (!history.actors[id - 1]) continue;
        // In a map realm the units were made when this screen opened. Heroes may have changed their gear since.
        if (!GameDataManager.getIsSRPG()) history.loadRmHeroData(id);
        history.AddBattleOwn(id - 1);
      }
      letGoAfterPage();
    });
  }

  giveUp(): void {
    if (this.isBeginning) return;
    playClose();
    this.forgetGear();
    this.leave();
  }
  /** Ends the event without its battle. */
  private leave(): void {
    this.remove();
    ObjectManager.$gameMap.getInterpreter().clear();
    letGoAfterPage();
  }
}

/**
 * Catches the second tap of a double tap. The player meant it for the dialogue before, not for what the page shows
 * there.
 */
function takeSecondTap(page: BattleConfigLayer): void {
  const { size, lasts } = SECOND_TAP;
  const place = { x: pointer.x - size / 2, y: pointer.y - size / 2, width: size, height: size };
  const shield = page.addChild(new DisplayNode().at(place).onClick(null, () => {}));
  host.after(lasts, () => shield.destroy());
}

declare module '../../services' {
  interface Services {
    BattleConfigController: typeof BattleConfigController;
  }
}
services.BattleConfigController = BattleConfigController;
