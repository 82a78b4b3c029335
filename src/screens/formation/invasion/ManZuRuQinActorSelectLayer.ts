/** Moves heroes between the team of the invasion and the others. */
import { BaseLayer } from '../../../app/screens/BaseLayer';
import { playChoice } from '../../../app/sound/playChoice';
import type { Game_Actor } from '../../../party/heroes/Game_Actor';
import { GameDataManager } from '../../../state/GameDataManager';
import { MOST_IN_INVASION } from '../../../state/sharedRules';
import { UI_BuZhen1UI } from './UI_BuZhen1UI';

const qualityOf = (hero: Game_Actor) => Number(GameDataManager.getActorsData(hero._actorId)?.quality ?? 0);

export class ManZuRuQinActorSelectLayer extends BaseLayer {
  private readonly ui = this.addChild(new UI_BuZhen1UI());

  constructor(
    private readonly free: Game_Actor[],
    private readonly team: Game_Actor[],
    accept: (ids: number[]) => void,
    close: () => void,
  ) {
    super();
    const { ui } = this;
    ui.Button_buzheng_close.onClick(null, close);
    ui.Button_Accept.onClick(null, () => accept(this.team.map(({ _actorId }) => _actorId)));
    ui.ListView_parent.renderHandler = (cell, index) => void cell.show(this.free[index]!);
    ui.ListView_parent1.renderHandler = (cell, index) => void cell.show(this.team[index]!);
    ui.ListView_parent.clickHandler = (index) => {
      this.change(this.free, this.team, index, this.team.length < MOST_IN_INVASION);
    };
    ui.ListView_parent1.clickHandler = (index) => this.change(this.team, this.free, index);
    // Strength is worked out anew: the stored value may be older than a hero's gear.
    for (const hero of [...free, ...team]) hero.getActorCE(true);
    this.refresh();
  }

  private change(from: Game_Actor[], to: Game_Actor[], index: number, hasRoom = true): void {
    playChoice();
    if (hasRoom) to.push(...from.splice(index, 1));
    this.refresh();
  }

  sortActor(): void {
    this.free.sort((a, b) => b.getActorCE() - a.getActorCE() || qualityOf(b) - qualityOf(a) || b._actorId - a._actorId);
  }
  private refresh(): void {
    this.sortActor();
    this.ui.heroes.show(this.free);
    this.ui.team.show(this.team);
    this.ui.Text_team.text = `出征武将 ${this.team.length}/${MOST_IN_INVASION}`;
  }
}
