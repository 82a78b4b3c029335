/** Opens the result of a battle, and leads on when the player has seen it. */
import { actorImgClear } from '../../app/resources/preload';
import { timer } from '../../engine/frames';
import { sound } from '../../engine/sound';
import { stage } from '../../engine/stage';
import { services } from '../../services';
import { BattleState } from '../BattleState';
import { replayBgmAndBgs } from '../flow/setup';
import { FormationsData } from '../formation/FormationsData';
import { BattleEndLayer } from './BattleEndLayer';

const PAGE = [29, '战斗结束页面'] as const;
/** Whoever walks by himself need not tap. */
const OWN_WAY = 1500;

export class BattleEndController {
  private static _battleEndController: BattleEndController | null = null;
  private _battleEndLayer: BattleEndLayer | null = null;

  static getInstance(): BattleEndController {
    BattleEndController._battleEndController ??= new BattleEndController();
    return BattleEndController._battleEndController;
  }

  init(): BattleEndLayer {
    this._battleEndLayer ??= stage.addChild(new BattleEndLayer(() => this.remove()));
    return this._battleEndLayer;
  }

  show(isVictory: boolean): void {
    const layer = this.init();
    BattleState.showBattleEndLayer(true);
    if (isVictory) layer.showVictory();
    else layer.showDefeat();
    if (BattleState.isAutomaticWalk()) timer.once(OWN_WAY, this, this.remove);
    services.TADataManager.trackPage(1, ...PAGE);
  }

  remove(): void {
    timer.clear(this, this.remove);
    FormationsData.setFarmType(0);
    BattleState.showBattleEndLayer(false);
    this._battleEndLayer?.destroy();
    this._battleEndLayer = null;
    sound.stopAll();
    replayBgmAndBgs();
    services.TADataManager.trackPage(0, ...PAGE);
    actorImgClear();
  }
}

declare module '../../services' {
  interface Services {
    BattleEndController: typeof BattleEndController;
  }
}
services.BattleEndController = BattleEndController;
