/** A general command for various tasks: the number of the task, and its values as lines of text. */
import { NO_EFFECT } from '../../../state/ids';
import { Const } from '../../Const';
import { SRPGApp } from '../../SRPGApp';
import type { HistoryActor } from '../../unit/HistoryActor';
import { codes } from '../codes';
import { DispatchEnemyAddFriend } from '../deployment/warHeroes';
import { goodAt } from '../goods/stock';
import { Script } from '../Script';

/** Number of steps in which new units take their positions. */
const DEPLOYED_FOR = 5;
const MOST_EFFECTS = 15;

// Numbers of tasks. All other numbers do nothing.
const SETUP_TIMEELEM = 7;
const SETUP_ARRAYSYS = 8;
const SEID_TOGOODS = 10;
const FUNC_DISOATCH_ENEMY_AND_FRIEND = 25;
const FUNC_SCRIPT_VALIDATE = 999;

export class Script114_72_MsgTransmit extends Script {
  function_id = 0;
  msgData = '';

  private isDeploying = false;

  constructor() {
    super(codes.CMD_MSG_TRANSMIT);
  }

  override HandleScript(): number {
    if (this.frame === 0) {
      this.need_frame = 0;
      this.act(this.msgData.split('\n').filter(Boolean));
    }
    return this.isDeploying && this.frame >= this.need_frame ? 1 : this.wait();
  }

  private act([first = '', second = '', third]: readonly string[]): void {
    const { history } = SRPGApp;
    const number = Number.parseInt(first, 10);
    if (this.function_id === SEID_TOGOODS && third !== undefined)
      return changeEffects(first, Number.parseInt(second, 10) || 0, Number.parseInt(third, 10));
    if (Number.isNaN(number)) return;
    if (this.function_id === SETUP_TIMEELEM) history.cur_time = number;
    else if (this.function_id === SETUP_ARRAYSYS) {
      history.cur_array = number - 1;
      history.cur_array_times = 0;
    } else if (this.function_id === FUNC_DISOATCH_ENEMY_AND_FRIEND) this.deploy(number);
    else if (this.function_id === FUNC_SCRIPT_VALIDATE) history.setScriptValidate(number);
  }
  /** Sends the units of a stage into battle. The script waits until their table has been loaded. */
  private deploy(stage: number): void {
    this.need_frame = DEPLOYED_FOR;
    this.isDeploying = true;
    DispatchEnemyAddFriend(stage, () => {
      this.isDeploying = false;
    });
  }
}

/**
 * Gives additional effects to all goods of a type, or removes them if the mode is 0. Then units update their effects.
 */
function changeEffects(text: string, mode: number, number: number): void {
  const good = goodAt(number - 1);
  if (!good) return;
  const { history } = SRPGApp;
  const named = (text.match(/\d+/g) ?? []).map(Number).filter((seid) => seid > NO_EFFECT);
  const oldEffects = history.Good_seid[good.good_id] ?? [];
  const newEffects = mode
    ? [...new Set([...oldEffects, ...named])]
    : oldEffects.filter((seid) => !named.includes(seid));
  history.Good_seid[good.good_id] = newEffects.slice(0, MOST_EFFECTS);
  for (const unit of playing()) unit.UpdataGoodEffect();
}

function playing(): HistoryActor[] {
  const { game_state, battleOwn, battleFriend, battleEnemy, ownArmy, ownArmyNum, actors } = SRPGApp.history;
  if (game_state === Const.GAME_STATE_BATTLE) return [...battleOwn, ...battleFriend, ...battleEnemy];
  return game_state === Const.GAME_STATE_REDE ? ownArmy.slice(0, ownArmyNum).map((id) => actors[id]!) : [];
}
