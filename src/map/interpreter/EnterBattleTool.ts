/**
 * Starts a battle of the tactics mode from the map: prepares the stage, its fixed heroes, and the strength of all
 * heroes.
 */
import { toast } from '../../app/popups/toast';
import { SceneManager } from '../../app/scene/SceneManager';
import { services } from '../../services';
import { GameDataManager } from '../../state/GameDataManager';
import { lasting } from '../../state/login';
import { ObjectManager } from '../../state/ObjectManager';

const ROUNDS = 20;
/** Variables of the campaign, with their values at the beginning of a battle. */
const FLAGS: Readonly<Record<number, number>> = { 2021: 1, 2022: 0, 2023: 0, 2024: 0 };

export class EnterBattleTool {
  static readonly getinstance = lasting(() => new EnterBattleTool());

  /** Starts the battle. False when the campaign has no stage for it. */
  enterBattle(iWarId: number): boolean {
    if (!this.prepare(iWarId)) return false;
    SceneManager.goto(services.Scene_SBattle);
    return true;
  }

  /**
   * Prepares the battle without starting it, since a story may come first. False when the campaign has no stage for it.
   */
  prepare(iWarId: number): boolean {
    const campaign = services.SRPGApp;
    const history = campaign?.history;
    const stages: Map<number, { warId: number; fixHid: string; enemyLv: number[] }> | undefined =
      campaign?.trData?.GkInfo;
    const warId = stages?.has(iWarId) ? iWarId : 0;
    const stage = [...(stages?.values() ?? [])].find((candidate) => candidate.warId === warId);
    if (!stage) {
      toast('找不到此战役，无法出征');
      return false;
    }
    history.game_scene = warId;
    history.SetMaxRound(ROUNDS);
    this.addFixedHeroes(history, stage.fixHid);
    this.bringHeroes(history, stage.enemyLv[0]);
    Object.assign(history.var1, FLAGS);
    GameDataManager.$dataDispatch = null;
    GameDataManager.loadWarHeroData(iWarId);
    return true;
  }

  private addFixedHeroes(history: { AddBattleOwn(unit: number): void }, fixHid: string): void {
    const heroes = ObjectManager.$gameParty.allMembers();
    for (const id of String(fixHid).split('&').map(Number)) {
      if (heroes.some((hero) => hero.actorId() === id)) history.AddBattleOwn(id - 1);
    }
  }

  /**
   * Copies the strength of the player's heroes to the units. A hero who is busy elsewhere gets the level of the stage.
   * Ids of units start at 0, ids of heroes at 1.
   */
  private bringHeroes(history: { battleOwn: TacticsUnit[] }, enemyLevel?: number): void {
    const freeHeroes = ObjectManager.$gameParty.spareMembers();
    for (const unit of history.battleOwn) {
      const hero = freeHeroes.find((candidate) => candidate.actorId() === unit.actor_id + 1);
      if (!hero) {
        if (enemyLevel !== undefined) unit.SetActorLv(enemyLevel);
        continue;
      }
      unit.SetActorLv(hero.currentLevel());
      Object.assign(unit, {
        Rm_power: hero.atk,
        Rm_defence: hero.def,
        Rm_intellegence: hero.ints,
        Rm_explosion: hero.burst,
        Rm_fortune: hero.fortune,
        Rm_Hp: hero.mhp,
        Rm_Mp: hero.mmp,
        occupation_id: hero.getClassId() - 1,
      });
    }
  }
}

interface TacticsUnit {
  actor_id: number;
  SetActorLv(level: number): void;
}

declare module '../../services' {
  interface Services {
    EnterBattleTool: typeof EnterBattleTool;
  }
}
services.EnterBattleTool = EnterBattleTool;
