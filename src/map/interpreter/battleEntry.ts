/**
 * Starts the battle of an event: the server names the enemies, the battle is set up, and its result selects a branch.
 */

import { toast } from '../../app/popups/toast';
import { SceneManager } from '../../app/scene/SceneManager';
import { whenNoScreen } from '../../app/screens/openScreens';
import { ScreenManager } from '../../app/screens/ScreenManager';
import { Common } from '../../app/util/Common';
import type { ReplyOf } from '../../net/routes';
import { services } from '../../services';
import { BattleType } from '../../state/battleTypes';
import { Functions } from '../../state/Functions';
import { isOwnFarm, isPublicMine } from '../../state/farmTypes';
import { GameDataManager } from '../../state/GameDataManager';
import { ObjectManager } from '../../state/ObjectManager';
import type { EnemySide } from '../../state/rows';
import { askForEnemies, type BattlePlan } from '../battlePlan';
import { holdForPage, letGoAfterPage } from '../holdEvent';
import { variable } from './commands/command';
import type { Game_Interpreter } from './Game_Interpreter';

type Troops = ReplyOf<'game/getenemytroopid'>;

const PLAYER_NOTE = 'pvp';
const BY_NOTE: Readonly<Record<string, number>> = {
  auto1: BattleType.CITY,
  auto10: BattleType.CITY,
  auto11: BattleType.GENERAL,
};
/** Types of battle in which the enemies are a troop from the tables. */
const AGAINST_TROOPS: readonly number[] = [
  BattleType.CITY,
  BattleType.FARM,
  BattleType.STORY,
  BattleType.PUBLIC_FARM,
  BattleType.GENERAL,
  BattleType.ARENA,
  BattleType.BOSS,
];

const text = (index: number, defaultText: string) => Functions.getMultilingualString(110, index, defaultText);

/** Troop of a battle command: given by its id, by a variable, or chosen at random among the enemies of this place. */
export function designatedTroop([kind, operand]: readonly number[]): number {
  if (kind === 0) return operand!;
  return kind === 1 ? variable(operand!) : ObjectManager.$gamePlayer.makeEncounterTroopId();
}

/** Tells whether the event stands for another player. */
export const isSparring = (interpreter: Game_Interpreter): boolean =>
  !!ObjectManager.$gameMap.event(interpreter.eventId())?.event()?.note.startsWith(PLAYER_NOTE);

function battleType(note: string, farmType: number): number {
  if (BY_NOTE[note]) return BY_NOTE[note];
  if (isOwnFarm(farmType)) return BattleType.FARM;
  if (isPublicMine(farmType)) return BattleType.PUBLIC_FARM;
  return note.startsWith(PLAYER_NOTE) ? BattleType.PLAYER : BattleType.STORY;
}

/** Starts the battle of an event on the map. */
export function startEventBattle(interpreter: Game_Interpreter): void {
  // If there is no battle, the story continues without a result. The result of an earlier battle must not be used.
  interpreter._branch[interpreter._indent] = null;
  const formations = services.FormationsData;
  const farmType: number = formations?.getFarmType() ?? 0;
  if (farmType) {
    if (formations.isTmp()) commandBattle(interpreter, farmType);
    else formations.forgetFarm();
    return;
  }
  if (!ObjectManager.$gameMap.event(interpreter.eventId())?.event()) {
    if (interpreter.eventId()) tellThatHeIsGone();
    return;
  }
  const picker = isSparring(interpreter) && services.FormationController?.getInstance();
  if (!picker) return commandBattle(interpreter, 0);
  picker.showTempFormation(0, () => commandBattle(interpreter, 0), false);
  holdForPage(interpreter);
}

/** The other player may leave the map before the fight with him begins. */
const tellThatHeIsGone = () => toast(text(1, '对手已经离开地图'));

export function commandBattle(interpreter: Game_Interpreter, farmType: number): void {
  const battles = services.BattleManager;
  const troopId = designatedTroop(interpreter._params);
  const event = ObjectManager.$gameMap.event(interpreter.eventId())?.event();
  if (!event) {
    letGoAfterPage();
    tellThatHeIsGone();
    battles.putBack();
    return;
  }
  const type = battleType(event.note, farmType);
  const enemyUid = type === BattleType.PLAYER ? Number.parseInt(event.note.slice(PLAYER_NOTE.length), 10) : null;
  const formations = services.FormationsData;
  const eventId = farmType || type === BattleType.GENERAL ? ObjectManager.$gameMap.getCurrentEventId() : 0;
  const ownType = type === BattleType.GENERAL ? formations?.getCurrentFormation().formationType : 0;
  const formationType = formations?.isTmp() ? formations.getTmpFormationType() : ownType;
  const farmScreen = ScreenManager.isExist('FarmInfoLayer') ? ScreenManager.getScreen('FarmInfoLayer') : null;
  if (farmScreen && !farmScreen.canFarm()) {
    toast(text(2, '已达到最大占矿数量'));
    farmScreen.clearFarmInfo();
    services.FormationController.getInstance().removeFormationLayer();
    battles.putBack();
    return;
  }
  const formation = battles.heroFormation();
  setupBattle(interpreter, { type, formation, formationType, troopId, farmType, eventId, enemyUid });
}

/**
 * Asks the server for the enemies and starts the battle. A running event waits until the last reply has come, so that
 * it can't choose a branch before there is a result.
 */
export function setupBattle(interpreter: Game_Interpreter, plan: BattlePlan): void {
  const letGo = ObjectManager.$gameMap.holdFor(interpreter);
  ObjectManager.$gameMap.getInterpreter().setWaitMode('executeTask');
  askForEnemies(plan, (reply) => {
    if (reply.state === 0) {
      meetEnemies(interpreter, plan, reply.data, letGo);
      return;
    }
    toast(reply.data);
    Common.log('上传遇到敌方阵容失败...');
    letGo();
    interpreter.terminate();
    services.BattleManager.putBack();
  });
}

type Enemies = Extract<Troops, { state: 0 }>['data'];

function meetEnemies(interpreter: Game_Interpreter, plan: BattlePlan, data: Enemies, letGo: () => void): void {
  const battles = services.BattleManager;
  const { type } = plan;
  const troop = data.enemyTroopID;
  const sent = !!data.enemies?.length;
  battles.setEnemyTroopId(troop);
  if (type === BattleType.ARENA) services.Command?.resetPvpCount(data);
  battles.setBattleType(type);
  ObjectManager.$gameParty.calcPartyCE();
  if (type === BattleType.ARENA && troop === 0 && sent) return meetRival(interpreter, plan, data, letGo);
  if (sent && meetsSentEnemies(type, troop)) {
    battles.setupUseServerData(data as EnemySide, true, true);
    startBattle(interpreter, plan);
  } else if (troop && AGAINST_TROOPS.includes(type)) meetTroop(interpreter, plan, troop, data);
  else {
    battles.putBack();
    if (type === BattleType.PUBLIC_FARM) {
      toast(text(3, '有人正在攻占'));
      interpreter.terminate();
    }
  }
  letGo();
}

/**
 * Tells whether the server has sent the enemies as heroes: those of another player, of the owner of a mine, or of a
 * tree.
 */
function meetsSentEnemies(type: number, troop: number): boolean {
  if (type === BattleType.TREE) return troop === -1;
  return troop === 0 && (type === BattleType.PUBLIC_FARM || type === BattleType.PLAYER);
}

function meetTroop(interpreter: Game_Interpreter, plan: BattlePlan, troop: number, data: Enemies): void {
  const battles = services.BattleManager;
  const { type } = plan;
  if (type === BattleType.BOSS) {
    const boss = services.PveController.getInstance();
    // The boss may have been defeated before this reply came.
    if (!boss.isPveBegin()) return battles.putBack();
    boss.setBossRealTimeHP(data.bigBossHP ?? 0);
    boss.setBossMaxHP(data.bigBossMaxHP ?? 0);
  }
  if (!GameDataManager.$dataTroops[troop]) return battles.putBack();
  const offset = type === BattleType.GENERAL ? ObjectManager.$gameMap.tiantiType() : 0;
  battles.setTempLevel((data.enemyLevel ?? 0) + offset);
  const [, , canEscape, canLose] = interpreter._params;
  battles.setup(troop, !!canEscape, !!canLose);
  startBattle(interpreter, plan);
}

/** Starts a battle in the arena, after the server has sent the bonds between the opponent's heroes. */
function meetRival(interpreter: Game_Interpreter, plan: BattlePlan, data: Enemies, letGo: () => void): void {
  const meet = (bonds: ReplyOf<'specialskill/getskilldata'>) => {
    if (bonds.state === 0) {
      services.BattleManager.setupUseServerData(data as EnemySide, true, true, bonds.data);
      startBattle(interpreter, plan);
    } else {
      toast(bonds.data);
      services.BattleManager.putBack();
    }
    letGo();
  };
  services.HttpManager.getskilldata(data.enemyUID!).then((bonds) => whenNoScreen(() => meet(bonds)));
}

/** Starts the battle. Both sides must have been set up before, because the report names them. */
function startBattle(interpreter: Game_Interpreter, plan: BattlePlan): void {
  const indent = interpreter._indent;
  services.BattleManager.setEventCallback((result: number) => {
    interpreter._branch[indent] = result;
  });
  services.TADataManager.trackDealFight(plan.type, plan.rank ?? 0);
  ObjectManager.$gamePlayer.makeEncounterCount();
  SceneManager.push(services.Scene_Battle);
}
