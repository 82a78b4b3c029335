/**
 * Base class of the screens, panels and list rows of the newer views: a layout with controllers and transitions, which
 * can also be looked up by name.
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
  /** Plays the sound of a click on any button in a component. For other buttons their screens do that. */
  buttonSound: null as (() => void) | null,
};

export class Component extends Layout {
  private readonly controllers = new Map<string, Controller>();
  private readonly transitions = new Map<string, Transition>();

  /** Runs once, when all children exist. */
  onConstruct(): void {}

  /** Finds a child by name: first among the component's fields, then in the whole subtree. */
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

  /**
   * Adds a controller. Kept in a field, it needs no look-up by name: `readonly quality = this.controller('quality',
   * 7)`.
   */
  protected controller(name: string, pageCount: number, ...bindings: readonly PageBinding[]): Controller {
    const controller = new Controller(name, pageCount, bindings);
    this.controllers.set(name, controller);
    return controller;
  }

  protected transition(name: string, plan: TransitionPlan): Transition {
    const transition = new Transition(name, plan);
    this.transitions.set(name, transition);
    return transition;
  }
}

/** A component that acts as one button, and that a list can mark as selected. */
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
    // A button inside has already played the sound.
    if (!isOnButton(event.target, this)) componentSettings.buttonSound?.();
    super.clicked(event);
  }

  /** Overridden by subclasses that look different while selected. */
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
