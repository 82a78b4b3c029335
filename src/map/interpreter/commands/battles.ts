/** Commands that begin a battle, and the branches behind it. */
import { TouchInput } from '../../../app/input/TouchInput';
import { stage } from '../../../engine/display/stage';
import { services } from '../../../services';
import { Outcome } from '../../../state/battleTypes';
import { GameDataManager } from '../../../state/GameDataManager';
import { EventManager } from '../../events/EventManager';
import { designatedTroop, isSparring, startEventBattle } from '../battleEntry';
import { EnterBattleTool } from '../EnterBattleTool';
import type { Game_Interpreter } from '../Game_Interpreter';
import { type Commands, inBattle } from './command';

/** Troop of a fight that is only shown. */
const SHOWN_FIGHT = 301;

function enterTacticsBattle(run: Game_Interpreter): void {
  const troop = designatedTroop(run._params);
  if (run._params[1] === SHOWN_FIGHT) {
    const Overlay = services.BattleSceeFightAnimComponent;
    if (Overlay && !stage.getComponent(Overlay)) stage.addComponent(Overlay);
    EventManager.event('game_BattleSceeFightAnimStart');
    return;
  }
  const clouds = services.InterludeLayer?.getInstance();
  clouds?.show();
  const entered = EnterBattleTool.getinstance().enterBattle(GameDataManager.$dataTroops[troop]?.warid ?? 0);
  if (!entered) run.setBranch(Outcome.LEFT);
  clouds?.disappear();
  TouchInput.clear();
}

/**
 * Tells whether the command begins a war on tiles. Fights between players never are one. On a realm without wars there
 * is one only when heroes have been chosen for it, or when an army is lent to it.
 */
function isWar(run: Game_Interpreter): boolean {
  if (GameDataManager.getIsSRPG()) return !isSparring(run);
  const { history: campaign, trData } = services.SRPGApp ?? {};
  const war = GameDataManager.$dataTroops[designatedTroop(run._params)]?.warid;
  if (!campaign || war !== campaign.game_scene) return false;
  return campaign.battleOwn.length > 0 || trData?.GkInfo.get(war ?? 0)?.numberLimit === 0;
}

const after = (result: number) => (run: Game_Interpreter) => {
  if (run._branch[run._indent] !== result) run.skipBranch();
};

export const battleCommands: Commands = {
  command301: (run) => {
    if (isWar(run)) enterTacticsBattle(run);
    else if (!inBattle()) startEventBattle(run);
  },
  command601: after(Outcome.WON),
  command602: after(Outcome.LEFT),
  command603: after(Outcome.LOST),
};
