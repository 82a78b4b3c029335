/** Behaviour that is attached to a node. A node can have several scripts. */
import type { DisplayNode } from './DisplayNode';

let made = 0;

export class ComponentScript {
  /** Increases in order of creation. Drawing orders use it to break ties. */
  readonly id = ++made;
  owner!: DisplayNode;

  /** Runs the first time the owner is added to the stage. */
  onAwake(): void {}
  /** Runs every time the owner is added to the stage. */
  onEnable(): void {}
  /** Runs before the first frame after `onEnable`. */
  onStart(): void {}
  onUpdate(): void {}
  onDisable(): void {}
  onDestroy(): void {}
}
