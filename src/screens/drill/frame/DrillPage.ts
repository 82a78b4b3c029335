/**
 * A page of one of the drill's screens: what fills the frame, and what it does. A page hears its replies as long as its
 * screen is open, whichever page shows.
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

  /** The screen has opened, and whoever opened it has fetched what the pages show first. */
  opened(): void {}

  /** Once a second, or with all that have passed while the page was in the background. */
  tick(_seconds: number): void {}
}
