/**
 * Lessons at the round board, where the leader passes experience on. Events of houses and of the quiet room open it.
 */
import { TipsLayer } from '../../app/popups/TipsLayer';
import { toast } from '../../app/popups/toast';
import { showScreen } from '../../app/screens/openScreens';
import { services } from '../../services';
import { Functions } from '../../state/Functions';
import { GameDataManager } from '../../state/GameDataManager';
import { LEADER, mapIds } from '../../state/ids';
import { perLogin } from '../../state/login';
import { ObjectManager } from '../../state/ObjectManager';
import { levelRow, passesLeft, trainLayer } from './trainLayer';

/** Place before the altar, where the player arrives without turning. */
const QUIET_ROOM = [mapIds.quietRoom, 8, 6, 0, 0] as const;

const words = (index: number, usual: string) => Functions.getMultilingualString(51, index, usual);
const team = () => ObjectManager.$gameParty.battleMembers();

export class trainController {
  static readonly getInstance = perLogin(() => new trainController());
  private layer: trainLayer | null = null;
  /** Level of the manor when the screen was opened. */
  private level = 0;

  showLayer(): void {
    const ids = team().map((hero) => hero.actorId());
    services.HttpManager.getzhuangyuandetail((reply) => {
      if (reply.state !== 0) return;
      this.level = reply.data.level;
      if (!levelRow(this.level)?.chuandaoOpened) return toast(words(2, '庄园传道未开启'));
      if (ids.length === 1 && ids[0] === LEADER) return toast(words(1, '请添加除了明月的武将到阵型'));
      if (ids.length) this.enter();
    });
  }

  private enter(): void {
    services.HttpManager.getchuandaodata((reply) => {
      if (reply.state !== 0) return;
      this.layer ??= this.openLayer();
      this.layer.showInfo(this.level);
      this.layer.showCount(this.level, reply.data.useCount);
      this.layer.showHeroIfon();
      const isBusy = ObjectManager.$gameParty.inBattle() || GameDataManager.gameMessage.isBusy();
      if (!isBusy) ObjectManager.$gamePlayer.reserveTransfer(...QUIET_ROOM);
    });
  }

  private openLayer(): trainLayer {
    const close = () => this.removeTrainLayer();
    return showScreen(new trainLayer(() => this.refreshInfo(), close), close);
  }

  removeTrainLayer(): void {
    this.layer?.stop();
    this.layer?.destroy();
    this.layer = null;
  }

  // -------------------------------------------------------------- lessons

  /**
   * Begins a lesson. Heroes who have reached the leader's level learn nothing, so the player is asked first if there
   * are any.
   */
  refreshInfo(): void {
    services.HttpManager.getchuandaodata((reply) => {
      if (reply.state !== 0) return;
      if (passesLeft(this.level, reply.data.useCount) === 0) return toast(words(3, '传道次数已消耗完'));
      this.layer?.closeButton();
      const top = ObjectManager.$gameActors.getLeaderLevel();
      const grown = team().filter((hero) => hero.actorId() !== LEADER && hero.level === top);
      if (!grown.length) return this.showPro();
      const names = grown.map((hero) => `${GameDataManager.getActorsData(hero.actorId())?.name ?? ''} `).join('');
      TipsLayer.getInstance().showConfirmDialog(
        `${words(4, '武将')} ${names}${words(5, '等级与明月相同，本次传道将不会获得经验，是否继续?')}`,
        () => this.showPro(),
        () => this.openButton(),
      );
    });
  }

  openButton(): void {
    TipsLayer.getInstance().hideTips();
    this.layer?.openButton();
  }

  showPro(): void {
    services.HttpManager.chuandao(
      team().map((hero) => hero.actorId()),
      (reply) => {
        if (reply.state !== 0) return this.openButton();
        const { useCount, actorsData } = reply.data;
        ObjectManager.$gameActors.refreshActors(actorsData);
        this.layer?.setData(useCount, actorsData);
        this.layer?.begin();
      },
    );
  }
}

declare module '../../services' {
  interface Services {
    trainController: typeof trainController;
  }
}
services.trainController = trainController;
