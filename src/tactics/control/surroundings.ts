/**
 * The surroundings of a battle: the runner of its commands, the field that shows it, and the signs and buttons over the
 * field.
 */
import { services } from '../../services';
import type { SRPGHistory } from '../campaign/SRPGHistory';
import type { BattleAI } from '../combat/BattleAI';
import type { StateChange } from '../unit/codes';
import type { HistoryActor } from '../unit/HistoryActor';

export interface CommandRunner {
  /** True after the end of the battle. No command runs then, and every list counts as still running. */
  isEnd: boolean;
  /** Loads the stage's script and ground. Calls `loaded` with null if one of them is missing. */
  LoadSFile(stage: number, loaded: (script: unknown) => void): void;
  SetScriptList(list: number): void;
  ClearScriptList(): void;
  /** Jumps to the command with this number. */
  SkipScript(number: number): void;
  /** Runs the list. Returns true while it goes on. */
  RunScript(): boolean;
  GenerateScriptListFromAI(ai: BattleAI): void;
  GenerateScriptListActorState(relation: number, history: SRPGHistory): void;
  GenerateScriptListSpecialOccuActorState(relation: number, history: SRPGHistory): void;
}

export interface BattleField {
  /** Acts as if the player had tapped on this pixel of the map. */
  autopointClicked(x: number, y: number): void;
  /** Makes the pictures of all units. */
  GenerateActorList(): void;
  showInfo(words: string, type: number, actorId: number): void;
  showStateChange(unit: HistoryActor, change: StateChange): void;

  // The place at which a script points: blinking tiles in pixels of the map, their steps (-1 for none), and the unit
  // there.
  rect_highlight: { x: number; y: number; width: number; height: number };
  highlight_frame: number;
  curPointActor: HistoryActor | null;
  /** Marks the unit at which a script has just pointed until the question about it is answered. */
  pointAtSubject(): void;
  forgetSubject(): void;
}

interface Signs {
  updateTopRound(round: number, most: number): void;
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
  /** Switches off the button that lets the computer play. */
  resetAutoMenu(): void;
  remove(): void;
}

/** The signs over the field. They are made if there are none, so code that only wants to change them asks first. */
export const signs = (): Signs | undefined => services.NewSBattleMenuController?.getInstance();

/** The mode in which a script waits. Some modes stop the whole battle. */
export const waiting = (): { setWaitMode(mode: string): void; updateWaitMode(): boolean } | undefined =>
  services.Script;
