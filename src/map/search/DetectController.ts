/** Lets the hero search for enemies automatically until his stamina is used up, and sells him more of it. */
import { TipsLayer } from '../../app/popups/TipsLayer';
import { toast } from '../../app/popups/toast';
import { stage } from '../../engine/display/stage';
import { trackCoins } from '../../net/analytics/trackCoins';
import { setMoney } from '../../net/bookPurse';
import { services } from '../../services';
import { Functions } from '../../state/Functions';
import { GameDataManager } from '../../state/GameDataManager';
import { perLogin } from '../../state/login';
import { ObjectManager } from '../../state/ObjectManager';
import { AStarPathFinding } from '../ways/AStarPathFinding';
import { DetectingLayer, staminaPrice } from './DetectingLayer';

/** Minimum stamina for a search. */
const NEEDED = 3;
/** Stamina assumed until the server has sent the real value. It is high enough to start a search. */
const UNKNOWN = 99_999;

const text = (index: number, defaultText: string) => Functions.getMultilingualString(34, index, defaultText);

export class DetectController {
  static readonly getInstance = perLogin(() => new DetectController());
  private readonly _detectLayer: DetectingLayer;
  private _powerData = UNKNOWN;
  private _powerMax = -1;
  private _isFindWay = false;

  constructor() {
    this._detectLayer = stage.addChild(
      new DetectingLayer(
        () => this.autoBattle(),
        () => this.cancelAutoBattle(),
      ),
    );
  }

  private loadPower(done?: () => void): void {
    services.HttpManager.autobattledetail((reply) => {
      if (reply.state !== 0) return;
      this._powerData = reply.data.count;
      this._powerMax = reply.data.maxCount;
      done?.();
    });
  }

  show(): void {
    this.loadPower(() => this._detectLayer.setData(this._powerData, this._powerMax));
  }
  hide(): void {
    this._detectLayer.closeLayer();
  }
  isVisible(): boolean {
    return this._detectLayer.isVisible();
  }

  /** Starts a search without checking the stored stamina, which may be out of date. */
  showAutoBattle(): void {
    this._powerData = UNKNOWN;
    this.loadPower();
    this._detectLayer.showAutoBattle();
  }
  autoBattle(): boolean {
    if (this._powerData < NEEDED) {
      toast(text(1, '体力不足'));
      return false;
    }
    services.BattleManager.setAutomaticWalk(true);
    return true;
  }
  cancelAutoBattle(): void {
    services.BattleManager.setAutomaticWalk(false);
  }

  setPowerData(count: number): void {
    this._powerData = count;
  }
  getPowerData(): number {
    return this._powerData;
  }

  // -------------------------------------------------------------- trips

  /**
   * Shows that the hero is on a trip, and ends a search. While he searches no events run, not even passages to other
   * maps.
   */
  showFindWay(): void {
    this.cancelAutoBattle();
    this._isFindWay = true;
    this._detectLayer.showFindWayLayer();
    this._detectLayer.setclosePFCallback(() => {
      const ways = AStarPathFinding.getInstance();
      ways.setPathFinding(false);
      ways.setHasPath(false);
      ObjectManager.$gamePlayer.clearPathFindingResult();
    });
  }
  hideFindWay(): void {
    this._isFindWay = false;
    this._detectLayer.clickCannel1();
  }
  isFindWay(): boolean {
    return this._isFindWay;
  }

  // -------------------------------------------------------------- purchase of stamina

  recover(): void {
    this.loadPower(() => {
      const missing = this._powerMax - this._powerData;
      if (missing === 0) toast(text(2, '当前体力已满'));
      if (missing <= 0) return;
      const question =
        text(3, '你将花费') + missing * staminaPrice() + text(4, '铜钱回复') + missing + text(5, '点体力，是否继续？');
      TipsLayer.getInstance().showConfirmDialog(question, () => this.clickSure());
    });
  }

  clickSure(): void {
    services.HttpManager.buytili(this._powerMax - this._powerData, (reply) => {
      if (reply.state !== 0) return toast(reply.data);
      trackCoins('铜币', GameDataManager.$playerInfo.gold, reply.data.gold, '购买体力');
      setMoney(reply.data);
      this._powerData = this._powerMax;
    });
  }
}

declare module '../../services' {
  interface Services {
    DetectController: typeof DetectController;
  }
}
services.DetectController = DetectController;
