/** The pages of the soldiers' screen, and what they ask of it. */
import { DrillPage } from '../frame/DrillPage';

export const PAGE = { width: 1692, height: 900 };

export interface SoldierScreen {
  /** Closes the screen and has the hub lead to the research that opens something: `event` of `MessageConst`. */
  leadTo(event: string): void;
  /** Tells anew how many legions there are. */
  refreshCorpsNum(): void;
}

export abstract class SoldierPage extends DrillPage {
  screen!: SoldierScreen;

  constructor() {
    super(PAGE);
  }

  /** The player has turned to this page. */
  entered(): void {}
}
