/** The player's commands before a unit acts: showing its reach, moving it, and undoing the move. */
import { services } from '../../services';
import { Const } from '../Const';
import { ONLY_MOVES } from '../combat/choice/Comparison';
import { SIEGE_BEGINS } from '../combat/codes';
import { SRPGApp } from '../SRPGApp';
import { Sprite_SBattlerMove } from '../unit/Sprite_SBattlerMove';
import type { BattleControler } from './BattleControler';
import { WarState } from './states';
import { waiting } from './surroundings';

const Command = { ATTACK: 0, STAND_BY: 3, TAKE_BACK: 4, SIEGE: 5 } as const;

export const PlayerCommands = {
  /** Shows the reach of the current unit. The player can look at units of all sides. */
  ShowMoveRegion(): void {
    this.battle_state = WarState.SHOW_ATTACK_REGION;
    if (services.BattleControler.auto_running) {
      this.autorun_wait_frame = Const.TIMER_SHOW_MOVE_REGION;
      return;
    }
    const unit = SRPGApp.history.cur_actor!;
    this.ai.GenerateMoveList(unit);
    this.ai.ClearGainList();
    if (unit.action_finished || unit.actor_only_move === ONLY_MOVES) return;
    Sprite_SBattlerMove.moveList?.forEach((_, index) => {
      this.ai.GenerateAttackGainList(index);
    });
  },
  /** Lets the unit act from its tile. Only targets within reach of that tile stay marked. */
  standsToAct(): void {
    this.isMoveEnd = true;
    this.ai.ClearGainList();
    const { action_finished, actor_only_move } = SRPGApp.history.cur_actor!;
    if (!action_finished && actor_only_move !== ONLY_MOVES)
      this.ai.GenerateAttackGainList(Sprite_SBattlerMove.move_index);
  },
  MoveActor(index: number): void {
    Sprite_SBattlerMove.setMoveIndex(index);
    this.autorun_wait_frame = 0;
    this.setLastPoint();
    SRPGApp.history.cur_actor!.setState(Const.ACTOR_STATE_MOVE);
    waiting()?.setWaitMode('route');
    this.battle_state = WarState.ACTOR_MOVE;
  },
  CancelMoveRegion(): void {
    Sprite_SBattlerMove.clearMoveList();
    this.ai.ClearGainList();
    this.battle_state = WarState.WAIT_COMMAND;
  },
  CancelMoveActor(): void {
    Object.assign(SRPGApp.history.cur_actor!, { x: this.last_x, y: this.last_y });
    this.isMoveEnd = false;
  },
  /** Stores the unit's tile, to which it returns if the player undoes the move. */
  setLastPoint(): void {
    const { x, y } = SRPGApp.history.cur_actor!;
    this.last_x = x;
    this.last_y = y;
  },

  /**
   * Ends the unit's turn without an action. Additional attacks from earlier kills are lost, and a skill that was only
   * selected has no effect.
   */
  FinishActorAction(): void {
    this.endSiege();
    this.ai.ClearFollowUps();
    this.curSkill = this.curGood = null;
    if (this.ai.mostGain) this.ai.mostGain.iRealKillNum = 0;
    this.SetActionfinish();
    Sprite_SBattlerMove.clearMoveList();
    this.runEvents();
  },
  SelectAction(action: number): void {
    if (action === Command.SIEGE) {
      if (!SRPGApp.modConst.MERIDO_WEIGONG) return;
      this.ai.need_siege = SIEGE_BEGINS;
      if (this.ai.curActor) this.ai.curActor.siege_state = true;
    } else this.endSiege();
    if (action === Command.ATTACK || action === Command.SIEGE) {
      this.ai.ClearGainList();
      this.ai.GenerateAttackGainList(Sprite_SBattlerMove.move_index);
      this.battle_state = WarState.SHOW_ATTACK_REGION;
    } else if (action === Command.STAND_BY) this.FinishActorAction();
    else if (action === Command.TAKE_BACK) this.CancelMoveActor();
  },
  cancelSelectGood(): void {
    this.curGood = null;
  },

  /** Message that tells why one of the player's units can't act, or "" if it can. */
  refusal(isSkill = false): string {
    const unit = SRPGApp.history.cur_actor;
    if (!unit || unit.relation !== Const.ACTOR_RELATION_OWN) return '';
    // Additional attacks from a skill can't be used for another skill.
    const isSpent =
      unit.action_finished || unit.actor_only_move === ONLY_MOVES || (isSkill && this.ai.skill_double_hit);
    if (isSpent) return '行动结束！';
    if (unit.state_puzzle) return '混乱';
    if (unit.state_obfuscation) return '昏迷';
    return isSkill && unit.state_stun ? '禁咒' : '';
  },
} satisfies ThisType<BattleControler>;
