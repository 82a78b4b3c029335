/**
 * Screens, panels and list rows of the newer views: layouts with controllers and transitions, known also by their names.
 */
import { DisplayNode } from '../display/DisplayNode';
import type { PressEvent } from '../input/PressEvent';
import { Layout } from '../layout/Layout';
import type { Text } from '../text/Text';
import { Button } from '../widgets/Button';
import type { Image } from '../widgets/Image';
import { Controller, type PageBinding } from './Controller';
import { Transition, type TransitionPlan } from './Transition';

/** Settings that all components share. */
export const componentSettings = {
  /** Played at every click on a button in a component. Other buttons leave that to their screens. */
  buttonSound: null as (() => void) | null,
};

export class Component extends Layout {
  private readonly controllers = new Map<string, Controller>();
  private readonly transitions = new Map<string, Transition>();

  /** Runs once, when all children exist. */
  onConstruct(): void {}

  /** A named part: one of the component's fields before anything that lies deeper. */
  getChild<T extends DisplayNode = DisplayNode>(name: string): T | null {
    for (const part of Object.values(this)) {
      if (part instanceof DisplayNode && part.name === name && part !== this.parent) return part as T;
    }
    return this.getChildByName<T>(name);
  }

  getController(name: string): Controller | null {
    return this.controllers.get(name) ?? null;
  }

  getTransition(name: string): Transition | null {
    return this.transitions.get(name) ?? null;
  }

  /** Text of the child "title", which may hold markup. */
  get title(): string {
    return this.getChild<Text>('title')?.text ?? '';
  }
  set title(text: string) {
    const title = this.getChild<Text>('title');
    if (title) title.text = text;
  }

  /** Address of the picture in the child "icon". */
  get icon(): string {
    return this.getChild<Image>('icon')?.skin ?? '';
  }
  set icon(address: string) {
    const icon = this.getChild<Image>('icon');
    if (icon) icon.skin = address;
  }

  dispose(): void {
    this.destroy();
  }

  override destroy(withChildren = true): void {
    for (const transition of this.transitions.values()) transition.stop();
    super.destroy(withChildren);
  }

  /** Adds a controller; as a field it is also known by its type: `readonly quality = this.controller('quality', 7)`. */
  protected controller(name: string, pageCount: number, ...bindings: readonly PageBinding[]): Controller {
    const made = new Controller(name, pageCount, bindings);
    this.controllers.set(name, made);
    return made;
  }

  protected transition(name: string, plan: TransitionPlan): Transition {
    const made = new Transition(name, plan);
    this.transitions.set(name, made);
    return made;
  }
}

/** A component that is pressed as a whole, and that a list can mark as selected. */
export class ComponentButton extends Component {
  private _selected = false;

  constructor(size: { width?: number; height?: number } = {}) {
    super(size);
    this.solid = true;
    this.handCursor = true;
  }

  get selected(): boolean {
    return this._selected;
  }
  set selected(selected: boolean) {
    if (selected === this._selected) return;
    this._selected = selected;
    this.selectionChanged(selected);
  }

  override clicked(event: PressEvent): void {
    // A button in it has made its own sound.
    if (!isOnButton(event.target, this)) componentSettings.buttonSound?.();
    super.clicked(event);
  }

  /** A subclass changes its look here when it is selected, and when it no longer is. */
  protected selectionChanged(_selected: boolean): void {}
}

function isOnButton(target: DisplayNode, within: DisplayNode): boolean {
  for (let node: DisplayNode | null = target; node && node !== within; node = node.parent) {
    if (node instanceof Button || node instanceof ComponentButton) return true;
  }
  return false;
}

Button.onPress = (button) => {
  for (let node = button.parent; node; node = node.parent) {
    if (node instanceof Component) return componentSettings.buttonSound?.();
  }
};
