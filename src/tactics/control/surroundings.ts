/** What a battle needs around it: the runner of its lists of commands, the field on which it is seen, and the signs beside it. */
import { services } from '../../services';
import type { SRPGHistory } from '../campaign/SRPGHistory';
import type { BattleAI } from '../combat/BattleAI';
import type { StateChange } from '../unit/codes';
import type { HistoryActor } from '../unit/HistoryActor';

export interface CommandRunner {
  /** True: nothing runs any more, and every list counts as running. */
  isEnd: boolean;
  /** Tells whether the stage's script and ground have come. */
  LoadSFile(stage: number, loaded: (script: unknown) => void): void;
  SetScriptList(list: number): void;
  ClearScriptList(): void;
  /** The command of this number comes next. */
  SkipScript(number: number): void;
  /** True while the list goes on. */
  RunScript(): boolean;
  GenerateScriptListFromAI(ai: BattleAI): void;
  GenerateScriptListActorState(relation: number, history: SRPGHistory): void;
  GenerateScriptListSpecialOccuActorState(relation: number, history: SRPGHistory): void;
}

export interface BattleField {
  /** As if the player had tapped on this pixel of the map. */
  autopointClicked(x: number, y: number): void;
  /** Ends the player's last choice; false when he is choosing nothing. */
  takesBack(): boolean;
  /** Makes the pictures of all units. */
  GenerateActorList(): void;
  showInfo(words: string, type: number, actorId: number): void;
  showStateChange(unit: HistoryActor, change: StateChange): void;

  // What a script points at: tiles that blink, in pixels of the map, from step 0 on (-1 for none), and the unit there.
  rect_highlight: { x: number; y: number; width: number; height: number };
  highlight_frame: number;
  curPointActor: HistoryActor | null;
  /** The one that a script has just pointed at is whom a question is about: he stays marked until it is answered. */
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
  /** That of skills or of things; false when none is open. */
  closesList(): boolean;
  /** The windows that tell more of a unit. */
  closeSomeLayer(): void;
  setActoridByPosition(actorId: number): void;
  showLandInfo(x: number, y: number): void;
  hideLandInfo(): void;
  updateLand(x: number, y: number): void;
  /** Nothing plays by itself any more. */
  resetAutoMenu(): void;
  remove(): void;
}

/** Makes the signs when there are none: whoever only wants to change them asks first. */
export const signs = (): Signs | undefined => services.NewSBattleMenuController?.getInstance();

/** The mode in which a script waits for something; some of them hold the whole battle. */
export const waiting = (): { setWaitMode(mode: string): void; updateWaitMode(): boolean } | undefined =>
  services.Script;
