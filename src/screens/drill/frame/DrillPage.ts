/**
 * A page of one of the drill's screens. It hears its replies as long as its screen is open, also while another page
 * shows.
 */
import { Component } from '../../../engine/component/Component';

export interface Reply {
  state: number;
  data: unknown;
  [member: string]: unknown;
}

export abstract class DrillPage extends Component {
  /** Handlers by the names of replies and events. */
  readonly hears: Readonly<Record<string, (reply: Reply) => void>> = {};

  /** Called when the screen has opened. The data that the pages show first has been fetched by then. */
  opened(): void {}

  /** Called once a second, or with all seconds that have passed while the page was in the background. */
  tick(_seconds: number): void {}
}
