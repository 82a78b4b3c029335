/** The player's team against the barbarians. The server keeps it, and the heroes' wounds. */
import { toast } from '../../../app/popups/toast';
import { showScreen } from '../../../app/screens/openScreens';
import { playClose } from '../../../app/sound/playChoice';
import { stage } from '../../../engine/display/stage';
import type { Game_Actor } from '../../../party/heroes/Game_Actor';
import { services } from '../../../services';
import { Functions } from '../../../state/Functions';
import { GameDataManager } from '../../../state/GameDataManager';
import { perLogin } from '../../../state/login';
import { ObjectManager } from '../../../state/ObjectManager';
import type { InvasionRoster } from '../../../state/rows';
import { ManZuRuQinActorSelectLayer } from './ManZuRuQinActorSelectLayer';

const spareHeroes = () => ObjectManager.$gameParty.spareMembers();

function setTeam(team: Game_Actor[]): void {
  GameDataManager.setManZuRuQinActors(team);
  Functions.setFormationActors(team);
}
const warnOfNobody = (team: readonly Game_Actor[]) => {
  if (!team.length) toast('布阵武将不可为空');
};

export class ManZuRuQinActorSelectController {
  static readonly getInstance = perLogin(() => new ManZuRuQinActorSelectController());
  private _manZuRuQinActorSelectLayer: ManZuRuQinActorSelectLayer | null = null;

  showLayer(): void {
    if (this._manZuRuQinActorSelectLayer) stage.addChild(this._manZuRuQinActorSelectLayer);
    this.loadRoster((rosters, roster) => {
      if (!rosters) return this.open(spareHeroes(), []);
      const isChosen = ({ _actorId }: Game_Actor) => !!roster?.actors.some(({ actorID }) => actorID === _actorId);
      const team = spareHeroes().filter(isChosen);
      setTeam(team);
      warnOfNobody(team);
      this.open(
        spareHeroes().filter((hero) => !isChosen(hero)),
        [...team],
      );
    });
  }

  private loadRoster(loaded?: (rosters?: readonly InvasionRoster[], own?: InvasionRoster) => void): void {
    const type = GameDataManager.isManZuRuQin;
    services.HttpManager.getManZuRuQinActors(type, (reply) => {
      if (reply.state !== 0) return;
      const roster = reply.data.actors?.find(({ typeName }) => typeName === type);
      if (roster) GameDataManager.manZuRuQinActorsHPMP = roster;
      loaded?.(reply.data.actors, roster);
    });
  }
  private open(free: Game_Actor[], team: Game_Actor[]): void {
    const close = () => this.removeManZuRuQinLayer();
    const accept = (ids: readonly number[]) => {
      void this.AcceptManZuRuQinActors(ids);
      close();
    };
    this._manZuRuQinActorSelectLayer ??= showScreen(new ManZuRuQinActorSelectLayer(free, team, accept, close), close);
  }

  async AcceptManZuRuQinActors(ids: readonly number[]): Promise<void> {
    const team = spareHeroes().filter(({ _actorId }) => ids.includes(_actorId));
    warnOfNobody(team);
    setTeam(team);
    await services.HttpManager.addManZuRuQinActor([...ids], GameDataManager.isManZuRuQin);
    this.loadRoster();
  }
  ResetManZuRuQinActors(): void {
    setTeam([]);
    void services.HttpManager.clearManZuRuQinActors(GameDataManager.isManZuRuQin);
  }

  removeManZuRuQinLayer(): void {
    if (!this._manZuRuQinActorSelectLayer) return;
    playClose();
    this._manZuRuQinActorSelectLayer.destroy();
    this._manZuRuQinActorSelectLayer = null;
  }
}

declare module '../../../services' {
  interface Services {
    ManZuRuQinActorSelectController: typeof ManZuRuQinActorSelectController;
  }
}
services.ManZuRuQinActorSelectController = ManZuRuQinActorSelectController;
