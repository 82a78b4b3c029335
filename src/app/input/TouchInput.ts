/** The pointer as game logic sees it: each press, release and move belongs to exactly one step. */
import { ComponentScript } from '../../engine/display/ComponentScript';
import { stage } from '../../engine/display/stage';
import { host } from '../../engine/host/host';
import type { PressEvent } from '../../engine/input/PressEvent';
import { services } from '../../services';

interface StepEvents {
  triggered: boolean;
  cancelled: boolean;
  moved: boolean;
  released: boolean;
  wheelX: number;
  wheelY: number;
}

const noEvents = (): StepEvents => ({
  triggered: false,
  cancelled: false,
  moved: false,
  released: false,
  wheelX: 0,
  wheelY: 0,
});

export class TouchInput extends ComponentScript {
  static readonly keyRepeatWait = 24;
  static readonly keyRepeatInterval = 6;

  /** Set by `Input`: while a key controls the touch point, the mouse must not move it. */
  static isHeldByKey: () => boolean = () => false;

  /** Ids of the fingers and mouse buttons that are down. */
  private static readonly held = new Set<number>();
  private static _pressedTime = 0;
  private static _events = noEvents();
  private static _current = noEvents();
  private static _x = 0;
  private static _y = 0;
  private static _date = 0;
  private static quietUntil = 0;

  static initialize(): void {
    TouchInput.clear();
  }

  static clear(): void {
    TouchInput.held.clear();
    TouchInput._pressedTime = 0;
    TouchInput._events = noEvents();
    TouchInput._current = noEvents();
    TouchInput._x = 0;
    TouchInput._y = 0;
    TouchInput._date = 0;
  }

  /** Ignores presses for a while after something has closed by itself, since they were meant for that. */
  static ignoreFor(milliseconds: number): void {
    TouchInput.quietUntil = host.now() + milliseconds;
  }

  static update(): void {
    TouchInput._current = TouchInput._events;
    TouchInput._events = noEvents();
    if (TouchInput.isPressed()) TouchInput._pressedTime += 1;
  }

  static isPressed(): boolean {
    return TouchInput.held.size > 0;
  }
  static isTriggered(): boolean {
    return TouchInput._current.triggered;
  }
  static isCancelled(): boolean {
    return TouchInput._current.cancelled;
  }
  static isMoved(): boolean {
    return TouchInput._current.moved;
  }
  static isReleased(): boolean {
    return TouchInput._current.released;
  }

  /** True for a press that is held and repeats, and in the step of a new press. */
  static isRepeated(): boolean {
    const time = TouchInput._pressedTime;
    const repeats = time >= TouchInput.keyRepeatWait && time % TouchInput.keyRepeatInterval === 0;
    return TouchInput.isTriggered() || (TouchInput.isPressed() && repeats);
  }

  static isLongPressed(): boolean {
    return TouchInput.isPressed() && TouchInput._pressedTime >= TouchInput.keyRepeatWait;
  }

  static get wheelX(): number {
    return TouchInput._current.wheelX;
  }
  static get wheelY(): number {
    return TouchInput._current.wheelY;
  }
  static get x(): number {
    return TouchInput._x;
  }
  static get y(): number {
    return TouchInput._y;
  }
  static get date(): number {
    return TouchInput._date;
  }
  static setX(x: number): void {
    TouchInput._x = x;
  }
  static setY(y: number): void {
    TouchInput._y = y;
  }

  override onEnable(): void {
    this.owner.on('mousedown', this, this.onMouseDown);
    this.owner.on('mousemove', this, this.onMouseMove);
    this.owner.on('mouseup', this, this.onMouseUp);
    this.owner.on('wheel', this, this.onWheel);
    // A press that began on the scene can end over a screen or a menu.
    stage.on('mouseup', this, this.onReleaseAnywhere);
  }

  override onDisable(): void {
    this.owner.offAll(this);
    stage.offAll(this);
  }

  /** A second finger counts as "cancel". */
  onMouseDown({ stageX, stageY, pointer }: PressEvent): void {
    if (host.now() < TouchInput.quietUntil) return;
    TouchInput.held.add(pointer);
    TouchInput._pressedTime = 0;
    if (TouchInput.held.size > 1) TouchInput._onCancel(stageX, stageY);
    else TouchInput._onTrigger(stageX, stageY);
  }

  onMouseUp({ stageX, stageY, pointer }: PressEvent): void {
    TouchInput.held.delete(pointer);
    TouchInput._onRelease(stageX, stageY);
  }

  onReleaseAnywhere(event: PressEvent): void {
    if (TouchInput.held.has(event.pointer)) this.onMouseUp(event);
  }

  onMouseMove({ stageX, stageY }: PressEvent): void {
    if (!TouchInput.isHeldByKey()) TouchInput._onMove(stageX, stageY);
  }

  onWheel({ wheel }: PressEvent): void {
    TouchInput._events.wheelY += wheel;
  }

  static _onTrigger(x: number, y: number): void {
    TouchInput._events.triggered = true;
    TouchInput._date = host.now();
    moveTo(x, y);
  }
  static _onCancel(x: number, y: number): void {
    TouchInput._events.cancelled = true;
    moveTo(x, y);
  }
  static _onMove(x: number, y: number): void {
    TouchInput._events.moved = true;
    moveTo(x, y);
  }
  static _onRelease(x: number, y: number): void {
    TouchInput._events.released = true;
    moveTo(x, y);
  }
}

function moveTo(x: number, y: number): void {
  TouchInput.setX(x);
  TouchInput.setY(y);
}

declare module '../../services' {
  interface Services {
    TouchInput: typeof TouchInput;
  }
}
services.TouchInput = TouchInput;
