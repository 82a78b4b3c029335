/**
 * A page of the drill's hub: what fills the frame, and what it does. A page hears its replies as long as the hub is open,
 * whichever page shows.
 */
import { Component } from '../../../engine/component/Component';

export const PAGE = { width: 1560, height: 900 };

export interface Reply {
  state: number;
  data: unknown;
  [member: string]: unknown;
}

export interface Hub {
  /** 0 ladder, 1 research, 2 tasks. */
  showPage(page: number): void;
  refreshTopItemCount(): void;
  /** Leads to the research that opens the soldiers' tasks. */
  openTasks(): void;
}

export abstract class HubPage extends Component {
  hub!: Hub;

  constructor() {
    super(PAGE);
  }

  /** Handlers by the names of replies and events. */
  readonly hears: Readonly<Record<string, (reply: Reply) => void>> = {};

  /** The hub has opened, and the launcher has fetched what the pages show first. */
  opened(): void {}

  /** Once a second. */
  tick(): void {}
}
