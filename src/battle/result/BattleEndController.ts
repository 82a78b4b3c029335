/** Shows the result of a formation battle. */
import { actorImgClear } from '../../app/resources/preload';
import { services } from '../../services';
import { perLogin } from '../../state/login';
import { ObjectManager } from '../../state/ObjectManager';
import { ResultController } from './ResultController';

const PAGE = [29, '战斗结束页面'] as const;

export class BattleEndController extends ResultController {
  static readonly getInstance = perLogin(() => new BattleEndController());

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
