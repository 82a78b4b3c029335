/** A set of pages, of which a component shows one: its tabs, the colour of a quality, whether something is locked. */
import { EventDispatcher } from '../base/EventDispatcher';
import { clamp, leadingNumber } from '../base/num';
import type { DisplayNode } from '../display/DisplayNode';
import type { Button } from '../widgets/Button';

/** Applies the page of a controller to nodes. Called once at the beginning and after every change of page. */
export interface PageBinding {
  (page: number): void;
  /** Undoes what the previous page has set. */
  undo?(): void;
}

const list = (pages: number | readonly number[]) => (typeof pages === 'number' ? [pages] : pages);

/** Shows the nodes on these pages only. */
export function shownOn(pages: number | readonly number[], ...nodes: readonly DisplayNode[]): PageBinding {
  return (page) => {
    for (const node of nodes) node.visible = list(pages).includes(page);
  };
}

/** Gives a node other property values on these pages, and its original ones on the rest. */
export function setOn<T extends DisplayNode>(
  pages: number | readonly number[],
  node: T,
  values: Partial<T>,
): PageBinding {
  let original: Partial<T> = {};
  const apply = (page: number) => {
    if (!list(pages).includes(page)) return;
    original = Object.fromEntries(Object.keys(values).map((key) => [key, node[key as keyof T]])) as Partial<T>;
    Object.assign(node, values);
  };
  const undo = () => {
    Object.assign(node, original);
    original = {};
  };
  return Object.assign(apply, { undo });
}

/** Sends "change" with the page's number when the player has changed the page, not when code has. */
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

  /** Values that are no numbers select page 0, numbers past the end the last page. */
  get selectedIndex(): number {
    return this.page;
  }
  set selectedIndex(page: number) {
    const next = clamp(Math.floor(leadingNumber(page)), 0, this.pageCount - 1);
    if (next === this.page) return;
    this.page = next;
    this.apply();
  }

  /** Makes button number n switch to page n, before its own click action, and look selected there. */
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
    // In reverse order, so that a node changed by several bindings gets its original values back.
    for (const binding of [...this.bindings].reverse()) binding.undo?.();
    for (const binding of this.bindings) binding(this.page);
  }
}
