/** A picture that is shown over the map: its position, colours and movement. */
import { stepTowards } from '../../engine/base/num';

interface Moving {
  x: number;
  y: number;
  scaleX: number;
  scaleY: number;
  opacity: number;
}

const AT_REST: Moving = { x: 0, y: 0, scaleX: 100, scaleY: 100, opacity: 255 };

export class Game_Picture {
  private _name = '';
  private _origin = 0;
  private _blendMode = 0;
  private current: Moving = { ...AT_REST };
  private target: Moving = { ...AT_REST };
  private _duration = 0;
  private _tone: number[] | null = null;
  private _toneTarget: number[] | null = null;
  private _toneDuration = 0;
  private _angle = 0;
  private _rotationSpeed = 0;

  name(): string {
    return this._name;
  }
  /** 0 if the position is that of the upper left corner, anything else for the centre. */
  origin(): number {
    return this._origin;
  }
  x(): number {
    return this.current.x;
  }
  y(): number {
    return this.current.y;
  }
  scaleX(): number {
    return this.current.scaleX;
  }
  scaleY(): number {
    return this.current.scaleY;
  }
  opacity(): number {
    return this.current.opacity;
  }
  blendMode(): number {
    return this._blendMode;
  }
  tone(): number[] | null {
    return this._tone;
  }
  angle(): number {
    return this._angle;
  }

  show(
    name: string,
    origin: number,
    x: number,
    y: number,
    scaleX: number,
    scaleY: number,
    opacity: number,
    blendMode: number,
  ): void {
    this._name = name;
    this._origin = origin;
    this._blendMode = blendMode;
    this.current = { x, y, scaleX, scaleY, opacity };
    this.settle();
  }

  move(
    origin: number,
    x: number,
    y: number,
    scaleX: number,
    scaleY: number,
    opacity: number,
    blendMode: number,
    duration: number,
  ): void {
    this._origin = origin;
    this._blendMode = blendMode;
    this.target = { x, y, scaleX, scaleY, opacity };
    this._duration = duration;
  }

  rotate(speed: number): void {
    this._rotationSpeed = speed;
  }

  tint(tone: readonly number[], duration: number): void {
    this._tone ??= [0, 0, 0, 0];
    this._toneTarget = [...tone];
    this._toneDuration = duration;
    if (duration === 0) this._tone = [...tone];
  }

  erase(): void {
    this._name = '';
    this._origin = 0;
    this.settle();
  }

  update(): void {
    this.updateMove();
    this.updateTone();
    if (this._rotationSpeed !== 0) this._angle += this._rotationSpeed / 2;
  }

  /** Ends movement, tint and rotation. */
  private settle(): void {
    this.target = { ...this.current };
    this._duration = 0;
    this._tone = null;
    this._toneTarget = null;
    this._toneDuration = 0;
    this._angle = 0;
    this._rotationSpeed = 0;
  }

  private updateMove(): void {
    const stepsLeft = this._duration;
    if (stepsLeft <= 0) return;
    for (const key of Object.keys(this.current) as (keyof Moving)[]) {
      this.current[key] = stepTowards(this.current[key], this.target[key], stepsLeft);
    }
    this._duration = stepsLeft - 1;
  }

  private updateTone(): void {
    const stepsLeft = this._toneDuration;
    if (stepsLeft <= 0 || !this._tone) return;
    this._tone = this._tone.map((value, index) => stepTowards(value, this._toneTarget![index]!, stepsLeft));
    this._toneDuration = stepsLeft - 1;
  }
}
