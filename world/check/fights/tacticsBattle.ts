/** Plays a battle of the tactics mode to its end without a screen: the computer moves both sides, and nobody reads a word. */
import { services } from '../../../src/services';
import { GameDataManager } from '../../../src/state/GameDataManager';
import { ObjectManager } from '../../../src/state/ObjectManager';
import { Chess } from '../../../src/tactics/Chess';
import { Const } from '../../../src/tactics/Const';
import { MapGenerate } from '../../../src/tactics/campaign/MapGenerate';
import { BattleAI } from '../../../src/tactics/combat/BattleAI';
import { BattleControler } from '../../../src/tactics/control/BattleControler';
import { BattleState } from '../../../src/tactics/control/states';
import type { BattleField } from '../../../src/tactics/control/surroundings';
import { SRPGApp } from '../../../src/tactics/SRPGApp';
import { Script } from '../../../src/tactics/script/Script';
import { ScriptHandler } from '../../../src/tactics/script/ScriptHandler';
import type { ScriptLoaded } from '../../../src/tactics/script/ScriptParser';
import { Sprite_SBattlerMove } from '../../../src/tactics/unit/Sprite_SBattlerMove';
import { battlefieldTerrain } from '../../art/places/battlefields/plans';
import { startHeroes } from '../../offers/newPlayer';
import { type BattlePlan, battleScript, fightersTable, warOf } from '../../scripts/battle';

export interface Outcome {
  isWon: boolean;
  /** Nobody has won in all the steps that there were. */
  isEndless: boolean;
  rounds: number;
  /** Own heroes who left the field. */
  fallen: number;
  /** What each hero has learned. */
  experience: number;
}

const MOST_STEPS = 400_000;
const TILE = Const.SCENE_TILE_WIDTH;

/** The campaign as it is when a player signs in. */
export function startCampaign(): void {
  Object.assign(services, { ScriptHandler: HeadlessRunner });
  MapGenerate.getMapInfo = (index) => battlefieldTerrain(index + 1);
  new Chess().didFinishLaunching();
  SRPGApp.history.InitHistory();
}

let playing: BattlePlan;

/** Has the script at hand. */
class HeadlessRunner extends ScriptHandler {
  override LoadSFile(_stage: number, loaded: ScriptLoaded): void {
    this.script_parser.DecodeScenes(battleScript(playing));
    this.script_lists = this.script_parser.script_lists;
    loaded(this.script_lists);
  }
}

/** Taps of the computer, and walks that take no time. */
function tap(battle: BattleControler, x: number, y: number): void {
  const { history } = SRPGApp;
  if (battle.battle_state === BattleState.WAIT_COMMAND) {
    history.cur_actor = history.FindActorPosition(Math.floor(x / TILE), Math.floor(y / TILE));
    battle.ShowMoveRegion();
  } else if (battle.battle_state === BattleState.SHOW_ACTION_GAIN) battle.ActorDoAction();
  else {
    const place = battle.ai.mostGain!.moveIndex;
    battle.MoveActor(place);
    Object.assign(history.cur_actor!, Sprite_SBattlerMove.moveList![place]!.point, {
      style: Const.ACTOR_STATE_NORMAL,
    });
    Script.setWaitMode('');
  }
}

/** A field that nobody looks at. */
const unseen = (autopointClicked: BattleField['autopointClicked']): BattleField => ({
  autopointClicked,
  GenerateActorList: () => {},
  showInfo: () => {},
  showStateChange: () => {},
  rect_highlight: { x: 0, y: 0, width: 0, height: 0 },
  highlight_frame: -1,
  curPointActor: null,
});

function chooseHeroes({ heroes, mustCome = [] }: BattlePlan): void {
  const { history } = SRPGApp;
  for (const id of startHeroes) history.loadRmHeroData(id);
  for (const id of new Set([...mustCome, ...startHeroes]))
    if (history.battleOwn.length < heroes) history.AddBattleOwn(id - 1);
}

export function fight(plan: BattlePlan, answer: number): Outcome {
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

  chooseHeroes(plan);
  services.EnterBattleTool.getinstance().prepare(war);
  GameDataManager.$dataDispatch = fightersTable(plan) as never;
  const battle = new BattleControler();
  battle.onInit();
  battle.ai = new BattleAI();
  battle.scr = unseen((x, y) => tap(battle, x, y));
  BattleControler.tuoGuan = true;

  for (let step = 0; step < MOST_STEPS && isWon === undefined; step++) {
    battle.Ontimer();
    GameDataManager.getGameMessage().clear();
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
