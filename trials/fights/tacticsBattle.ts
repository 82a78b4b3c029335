/** Fights a battle of the tactics mode to its end without a screen. The computer can lead both sides. */
import { vi } from 'vitest';
import { services } from '../../src/services';
import { GameDataManager } from '../../src/state/GameDataManager';
import { ObjectManager } from '../../src/state/ObjectManager';
import { Chess } from '../../src/tactics/Chess';
import { MapGenerate } from '../../src/tactics/campaign/MapGenerate';
import { BattleAI } from '../../src/tactics/combat/BattleAI';
import { BattleControler } from '../../src/tactics/control/BattleControler';
import { SRPGApp } from '../../src/tactics/SRPGApp';
import { Script74_4a_ConfigOwnForce } from '../../src/tactics/script/deployment/Script74_4a_ConfigOwnForce';
import { ScriptHandler } from '../../src/tactics/script/ScriptHandler';
import type { ScriptLoaded } from '../../src/tactics/script/ScriptParser';
import { unseenField } from '../../src/tactics/testing';
import { Way } from '../../src/tactics/unit/ways';
import { battlefieldTerrain } from '../../world/art/places/battlefields/plans';
import { startHeroes } from '../../world/offers/newPlayer';
import { battleScript, fightersTable, type WarPlan, warOf } from '../../world/scripts/battle';

export interface WarOutcome {
  isWon: boolean;
  /** True if the battle had no winner within `MOST_STEPS`. */
  isEndless: boolean;
  rounds: number;
  /** Number of own heroes who have left the field. */
  fallen: number;
  /** Average experience of a hero. */
  experience: number;
}

const MOST_STEPS = 400_000;

/** Makes a campaign, as at a player's log-in. */
export function startCampaign(): void {
  Object.assign(services, { ScriptHandler: HeadlessRunner });
  MapGenerate.getMapInfo = (index) => battlefieldTerrain(index + 1);
  // Otherwise the first sound would make the campaign anew in the middle of a battle.
  Chess.getInstance();
  new Chess().didFinishLaunching();
  Script74_4a_ConfigOwnForce.scene_flag = -1;
  SRPGApp.history.InitHistory();
}

let playing: WarPlan;

/** A runner that gets the script at once, without a file. */
class HeadlessRunner extends ScriptHandler {
  override LoadSFile(_stage: number, loaded: ScriptLoaded): void {
    this.script_parser.DecodeScenes(battleScript(playing));
    this.script_lists = this.script_parser.script_lists;
    loaded(this.script_lists);
  }
}

/** Chooses the heroes of a battle. `order` decides who takes the first places. */
function chooseHeroes({ heroes, mustCome = [] }: WarPlan, order: readonly number[]): void {
  const { history } = SRPGApp;
  for (const id of order) history.loadRmHeroData(id);
  const chosen = [...new Set([...mustCome, ...order])].slice(0, heroes);
  for (const id of order) if (chosen.includes(id)) history.AddBattleOwn(id - 1);
}

/**
 * The leader of the own side: the computer, another way to choose actions, or nobody, in which case the heroes do
 * nothing.
 */
export type Leader = 'computer' | 'nobody' | (() => BattleAI);

export function fightWar(plan: WarPlan, answer: number, leader: Leader = 'computer', order = startHeroes): WarOutcome {
  playing = plan;
  const war = warOf(plan);
  const { history } = SRPGApp;
  Object.assign(history, { battleOwn: [], battleFriend: [], battleEnemy: [], elem_list: [], game_isFinish: false });
  let isWon: boolean | undefined;
  const ends = (result: boolean) => () => {
    isWon = result;
  };
  Object.assign(services.BattleManager, {
    old_processVictoryzhanqi: ends(true),
    processDefeatzhanqi: ends(false),
  });
  Object.assign(ObjectManager.$gameMap, { _interpreter: { setBranch: () => {} } });
  const box = { getInstance: () => ({ showChoiceBoxLayer: () => {}, getIndex: () => answer, remove: () => {} }) };
  Object.assign(services, { ChoiceBoxController: box });
  vi.spyOn(services.HttpManager, 'consumeItem').mockReturnValue(new Promise(() => {}));

  chooseHeroes(plan, order);
  services.EnterBattleTool.getinstance().prepare(war);
  GameDataManager.$dataDispatch = fightersTable(plan) as never;
  const battle = new BattleControler();
  battle.onInit();
  battle.ai = typeof leader === 'function' ? leader() : new BattleAI();
  battle.scr = unseenField(battle);
  BattleControler.tuoGuan = true;

  for (let step = 0; step < MOST_STEPS && isWon === undefined; step++) {
    if (leader === 'nobody') for (const unit of history.battleOwn) unit.ai_type = Way.WATCHES;
    battle.Ontimer();
    GameDataManager.gameMessage.clear();
  }
  const learned = Object.values(history.actorBattleGainData.getActorExp());
  const outcome = {
    isWon: !!isWon,
    isEndless: isWon === undefined,
    rounds: history.GetCurRound(),
    fallen: history.battleOwn.filter(({ hide }) => hide === 1).length,
    experience: learned.reduce((sum, amount) => sum + amount, 0) / (learned.length || 1),
  };
  for (const unit of [...history.battleOwn, ...history.battleFriend, ...history.battleEnemy]) unit.recoverState();
  history.actorBattleGainData.clearData();
  return outcome;
}
