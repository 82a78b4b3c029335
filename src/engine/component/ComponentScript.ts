/** Behaviour that a layout attaches to a node; several may sit on one. */
import type { DisplayNode } from '../display/DisplayNode';

let made = 0;

export class ComponentScript {
  /** Grows in order of creation; drawing orders break their ties by it. */
  readonly id = ++made;
  owner!: DisplayNode;

  /** The first time the owner comes onto the stage. */
  onAwake(): void {}
  /** Every time the owner comes onto the stage. */
  onEnable(): void {}
  /** Before the first frame after that. */
  onStart(): void {}
  onUpdate(): void {}
  onDisable(): void {}
  onDestroy(): void {}
}
