/** Base of the pages in the drill's hub, and the operations of the hub that they call. */
import { DrillPage } from '../frame/DrillPage';

export type { Reply } from '../frame/DrillPage';

export const PAGE = { width: 1560, height: 900 };

export interface Hub {
  /** Turns to a page: 0 ladder, 1 research, 2 tasks. */
  showPage(page: number): void;
  refreshTopItemCount(): void;
  /** Leads to the research that opens the soldiers' tasks. */
  openTasks(): void;
}

export abstract class HubPage extends DrillPage {
  hub!: Hub;

  constructor() {
    super(PAGE);
  }
}
