/** Interfaces to what surrounds a battle: the runner of its commands, the field that displays it, and the HUD. */
import { services } from '../../services';
import type { SRPGHistory } from '../campaign/SRPGHistory';
import type { BattleAI } from '../combat/BattleAI';
import type { StateChange } from '../unit/codes';
import type { HistoryActor } from '../unit/HistoryActor';

export interface CommandRunner {
  /** True after the end of the battle. No command runs then, and every list is reported as still running. */
  isEnd: boolean;
  /** Loads the script and the ground of the stage. Calls `loaded` with null if one of them is missing. */
  LoadSFile(stage: number, loaded: (script: unknown) => void): void;
  SetScriptList(list: number): void;
  ClearScriptList(): void;
  /** Jumps to the command with this number. */
  SkipScript(number: number): void;
  /** Runs the list. Returns true while it continues. */
  RunScript(): boolean;
  GenerateScriptListFromAI(ai: BattleAI): void;
  GenerateScriptListActorState(relation: number, history: SRPGHistory): void;
  GenerateScriptListSpecialOccuActorState(relation: number, history: SRPGHistory): void;
}

export interface WarField {
  /** Acts as if the player had tapped this pixel of the map. */
  autopointClicked(x: number, y: number): void;
  /** Creates the sprites of all units. */
  GenerateActorList(): void;
  showInfo(words: string, type: number, actorId: number): void;
  showStateChange(unit: HistoryActor, change: StateChange): void;

  // What a script points at: an area that blinks, in pixels of the map, its steps (-1 for none), and the unit there.
  rect_highlight: { x: number; y: number; width: number; height: number };
  highlight_frame: number;
  curPointActor: HistoryActor | null;
  /** Marks the unit that a script has just pointed at, until the player has answered the question about it. */
  pointAtSubject(): void;
  forgetSubject(): void;
}

interface Signs {
  updateTopRound(round: number, maximum: number): void;
  updateWeather(): void;
  paintActor(): void;
  showActorButton(unit: HistoryActor): void;
  showBattleTurn(round: number, side: number): void;
  showLeftButton(): void;
  onlyAutoButton(): void;
  hideAllLayer(): void;
  /** Closes the windows with details of a unit. */
  closeSomeLayer(): void;
  setActoridByPosition(actorId: number): void;
  showLandInfo(x: number, y: number): void;
  hideLandInfo(): void;
  updateLand(x: number, y: number): void;
  /** Switches off the button for automatic play. */
  resetAutoMenu(): void;
  remove(): void;
}

/** The HUD over the field. It is created if there is none, so code that only wants to change it checks first. */
export const warHud = (): Signs | undefined => services.NewSBattleMenuController?.getInstance();

/** The mode in which a script waits. Some modes pause the whole battle. */
export const waiting = (): { setWaitMode(mode: string): void; updateWaitMode(): boolean } | undefined =>
  services.Script;
