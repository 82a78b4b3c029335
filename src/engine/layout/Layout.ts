/**
 * A screen, a panel or a list cell described as a class: its fields are its children, its constructor arranges them.
 * Without a given size it is as large as the stage.
 */
import { DisplayNode } from '../display/DisplayNode';
import { stageSize } from '../display/stageSize';
import { Arranged, type Child, nodes } from './flow';

/** Inherited fields that hold nodes, but no children. */
const TREE_FIELDS = new Set(['parent', '_mask']);

export class Layout extends DisplayNode {
  constructor(size: { width?: number; height?: number } = {}) {
    super();
    this.setSize(size.width ?? stageSize.width, size.height ?? stageSize.height);
  }

  /**
   * Adds the children, back to front, and names each node after the field that holds it. Rows, columns and panels
   * without a position are centred.
   */
  protected compose(...children: readonly Child[]): this {
    for (const [field, value] of Object.entries(this)) {
      if (value instanceof DisplayNode && value.name === '' && !TREE_FIELDS.has(field)) value.name = field;
    }
    for (const node of nodes(children)) {
      const hasPosition = node.x !== 0 || node.y !== 0 || node.hasEdges;
      if (node instanceof Arranged && !hasPosition) node.at({ centerX: 0, centerY: 0 });
      this.addChild(node);
    }
    return this;
  }

  /** Removes the layout from its parent. */
  close(): void {
    this.removeSelf();
  }
}
