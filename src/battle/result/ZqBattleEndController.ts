/** Shows the result of a tactics battle. When it closes, the heroes are fully healed. */
import { services } from '../../services';
import { DataController } from '../../state/DataController';
import { perLogin } from '../../state/login';
import { ObjectManager } from '../../state/ObjectManager';
import { isArmyLent } from '../../tactics/campaign/stageHeroes';
import { ResultController } from './ResultController';

type Report = readonly { actorID: number }[];

export class ZqBattleEndController extends ResultController {
  static readonly getInstance = perLogin(() => new ZqBattleEndController());
  private _actor: Report = [];
  /** Leads the player back to the map. */
  private callBackFunction: (() => void) | null = null;

  /** Sets everybody who has fought, including lent fighters. */
  setActorData(actors: Report): void {
    this._actor = actors;
  }
  getActorData(): Report {
    return this._actor;
  }

  protected override heroes() {
    return this._actor.flatMap(({ actorID }) => DataController.getActor(actorID) ?? []);
  }

  protected override isLent(): boolean {
    return isArmyLent();
  }

  override show(isVictory: boolean, callBack: (() => void) | null = null): void {
    if (callBack) this.callBackFunction = callBack;
    super.show(isVictory);
  }

  override remove(): void {
    super.remove();
    const party = ObjectManager.$gameParty;
    party.restoreFullHp();
    party.restoreFullMp();
    const goOn = this.callBackFunction;
    this.callBackFunction = null;
    goOn?.();
  }
}

declare module '../../services' {
  interface Services {
    ZqBattleEndController: typeof ZqBattleEndController;
  }
}
services.ZqBattleEndController = ZqBattleEndController;
