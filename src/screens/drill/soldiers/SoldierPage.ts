/** Base of the pages in the soldiers' screen, and the operations of the screen that they call. */
import { PAGE_SHEET } from '../../../plans/page';
import { DrillPage } from '../frame/DrillPage';

export interface SoldierScreen {
  /** Closes the screen, and lets the hub show the research that opens a page. `event` is a name from `MessageConst`. */
  leadTo(event: string): void;
  /** Shows the number of legions anew. */
  refreshCorpsNum(): void;
}

export abstract class SoldierPage extends DrillPage {
  screen!: SoldierScreen;

  constructor() {
    super(PAGE_SHEET);
  }

  /** Called when the player has turned to this page. */
  entered(): void {}
}
