/** Base of the pages in the soldiers' screen, and the operations of the screen that they call. */
import { DrillPage } from '../frame/DrillPage';

export const PAGE = { width: 1692, height: 900 };

export interface SoldierScreen {
  /** Closes the screen, and lets the hub show the research that opens a page. `event` is a name from `MessageConst`. */
  leadTo(event: string): void;
  /** Shows the number of legions anew. */
  refreshCorpsNum(): void;
}

export abstract class SoldierPage extends DrillPage {
  screen!: SoldierScreen;

  constructor() {
    super(PAGE);
  }

  /** Called when the player has turned to this page. */
  entered(): void {}
}
