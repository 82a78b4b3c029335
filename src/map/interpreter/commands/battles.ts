/** Commands that start a battle, and the branches that follow it. */

import { EventManager } from '../../../app/bus/EventManager';
import { TouchInput } from '../../../app/input/TouchInput';
import { stage } from '../../../engine/display/stage';
import { services } from '../../../services';
import { Outcome } from '../../../state/battleTypes';
import { GameDataManager } from '../../../state/GameDataManager';
import { designatedTroop, isSparring, startEventBattle } from '../battleEntry';
import { EnterBattleTool } from '../EnterBattleTool';
import type { Game_Interpreter } from '../Game_Interpreter';
import { type Commands, inBattle } from './command';

/** Troop of a fight that is only shown as an animation. */
const SHOWN_FIGHT = 301;

function enterTacticsBattle(interpreter: Game_Interpreter): void {
  const troop = designatedTroop(interpreter._params);
  if (interpreter._params[1] === SHOWN_FIGHT) {
    const Overlay = services.BattleSceeFightAnimComponent;
    if (Overlay && !stage.getComponent(Overlay)) stage.addComponent(Overlay);
    EventManager.event('game_BattleSceeFightAnimStart');
    return;
  }
  const clouds = services.InterludeLayer?.getInstance();
  clouds?.show();
  const entered = EnterBattleTool.getinstance().enterBattle(GameDataManager.$dataTroops[troop]?.warid ?? 0);
  if (!entered) interpreter.setBranch(Outcome.LEFT);
  clouds?.disappear();
  TouchInput.clear();
}

/**
 * Tells whether the command starts a battle of the tactics mode. Fights between players never do. On a realm without
 * that mode the command does so only if heroes have been chosen for the battle, or if the stage lends the player its
 * army.
 */
function isWar(interpreter: Game_Interpreter): boolean {
  if (GameDataManager.getIsSRPG()) return !isSparring(interpreter);
  const { history: campaign, trData } = services.SRPGApp ?? {};
  const war = GameDataManager.$dataTroops[designatedTroop(interpreter._params)]?.warid;
  if (!campaign || war !== campaign.game_scene) return false;
  return campaign.battleOwn.length > 0 || trData?.GkInfo.get(war ?? 0)?.numberLimit === 0;
}

const after = (result: number) => (interpreter: Game_Interpreter) => {
  if (interpreter._branch[interpreter._indent] !== result) interpreter.skipBranch();
};

export const battleCommands: Commands = {
  command301: (interpreter) => {
    if (isWar(interpreter)) enterTacticsBattle(interpreter);
    else if (!inBattle()) startEventBattle(interpreter);
  },
  command601: after(Outcome.WON),
  command602: after(Outcome.LEFT),
  command603: after(Outcome.LOST),
};
