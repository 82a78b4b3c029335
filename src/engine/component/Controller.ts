/** A set of pages, of which a component shows one: its tabs, the colour of a quality, whether something is locked. */
import { EventDispatcher } from '../base/EventDispatcher';
import { clamp, leading } from '../base/num';
import type { DisplayNode } from '../display/DisplayNode';
import type { Button } from '../widgets/Button';

/** Follows the page of a controller: called whenever it changes, and once at the beginning. */
export interface PageBinding {
  (page: number): void;
  /** Takes back what the last page has set. */
  undo?(): void;
}

const list = (pages: number | readonly number[]) => (typeof pages === 'number' ? [pages] : pages);

/** Nodes that are seen on these pages alone. */
export function shownOn(pages: number | readonly number[], ...nodes: readonly DisplayNode[]): PageBinding {
  return (page) => {
    for (const node of nodes) node.visible = list(pages).includes(page);
  };
}

/** Values that a node has on these pages; on the others it has its own again. */
export function setOn<T extends DisplayNode>(
  pages: number | readonly number[],
  node: T,
  values: Partial<T>,
): PageBinding {
  let own: Partial<T> = {};
  const apply = (page: number) => {
    if (!list(pages).includes(page)) return;
    own = Object.fromEntries(Object.keys(values).map((key) => [key, node[key as keyof T]])) as Partial<T>;
    Object.assign(node, values);
  };
  const undo = () => {
    Object.assign(node, own);
    own = {};
  };
  return Object.assign(apply, { undo });
}

/** Sends "change" with the page when the player has changed it; what code sets stays silent. */
export class Controller extends EventDispatcher {
  private page = 0;
  private readonly bindings: PageBinding[];

  constructor(
    readonly name: string,
    readonly pageCount: number,
    bindings: readonly PageBinding[] = [],
  ) {
    super();
    this.bindings = [...bindings];
    this.apply();
  }

  /** Anything that is no number is page 0, a number past the end the last page. */
  get selectedIndex(): number {
    return this.page;
  }
  set selectedIndex(page: number) {
    const next = clamp(Math.floor(leading(page)), 0, this.pageCount - 1);
    if (next === this.page) return;
    this.page = next;
    this.apply();
  }

  /** Each button switches to the page of its place, before its own action runs, and looks selected there. */
  switchedBy(...buttons: readonly Button[]): this {
    buttons.forEach((button, page) => {
      button.beforeClick = () => this.choose(page);
    });
    this.bindings.push((page) => {
      buttons.forEach((button, index) => {
        button.selected = index === page;
      });
    });
    this.apply();
    return this;
  }

  private choose(page: number): void {
    if (page === this.page) return;
    this.selectedIndex = page;
    this.event('change', page);
  }

  private apply(): void {
    // In reverse order: where several pages change the same node, its own values are the last to come back.
    for (const binding of [...this.bindings].reverse()) binding.undo?.();
    for (const binding of this.bindings) binding(this.page);
  }
}
