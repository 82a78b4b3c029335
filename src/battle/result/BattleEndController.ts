/** The result of a formation battle. */
import { actorImgClear } from '../../app/resources/preload';
import { services } from '../../services';
import { ObjectManager } from '../../state/ObjectManager';
import { ResultController } from './ResultController';

const PAGE = [29, '战斗结束页面'] as const;

export class BattleEndController extends ResultController {
  private static _battleEndController: BattleEndController | null = null;

  static getInstance(): BattleEndController {
    BattleEndController._battleEndController ??= new BattleEndController();
    return BattleEndController._battleEndController;
  }

  protected override heroes() {
    return ObjectManager.$gameParty.members();
  }

  override show(isVictory: boolean): void {
    super.show(isVictory);
    services.TADataManager.trackPage(1, ...PAGE);
  }

  override remove(): void {
    super.remove();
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
