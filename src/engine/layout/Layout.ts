/**
 * A screen, a panel or a list cell described as a class: its fields are its named children, its constructor composes
 * them. Without a size of its own it is as large as the stage.
 */
import { DisplayNode } from '../display/DisplayNode';
import { stageSize } from '../display/stageSize';
import { Arranged, type Child, nodes } from './flow';

/** Fields of the node itself that hold other nodes. */
const TREE_FIELDS = new Set(['parent', '_mask']);

export class Layout extends DisplayNode {
  constructor(size: { width?: number; height?: number } = {}) {
    super();
    this.setSize(size.width ?? stageSize.width, size.height ?? stageSize.height);
  }

  /**
   * Adds the children, back to front, and gives every field's node the field's name where it has none. Rows, columns and
   * panels without a place of their own stand in the middle.
   */
  protected compose(...children: readonly Child[]): this {
    for (const [field, value] of Object.entries(this)) {
      if (value instanceof DisplayNode && value.name === '' && !TREE_FIELDS.has(field)) value.name = field;
    }
    for (const node of nodes(children)) {
      const placed = node.x !== 0 || node.y !== 0 || node.hasEdges;
      if (node instanceof Arranged && !placed) node.at({ centerX: 0, centerY: 0 });
      this.addChild(node);
    }
    return this;
  }

  /** Takes the layout off the stage. */
  close(): void {
    this.removeSelf();
  }
}
