/** State of one picture shown over the map, and the steps that move, tint and turn it. */

interface Moving {
  x: number;
  y: number;
  scaleX: number;
  scaleY: number;
  opacity: number;
}

const AT_REST: Moving = { x: 0, y: 0, scaleX: 100, scaleY: 100, opacity: 255 };

/** Covers an equal share of the way in each of the `left` steps; the last one arrives exactly. */
const approach = (value: number, target: number, left: number) => (value * (left - 1) + target) / left;

export class Game_Picture {
  private _name = '';
  private _origin = 0;
  private _blendMode = 0;
  private now: Moving = { ...AT_REST };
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
  /** 0 for the upper left corner, anything else for the centre. */
  origin(): number {
    return this._origin;
  }
  x(): number {
    return this.now.x;
  }
  y(): number {
    return this.now.y;
  }
  scaleX(): number {
    return this.now.scaleX;
  }
  scaleY(): number {
    return this.now.scaleY;
  }
  opacity(): number {
    return this.now.opacity;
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
    this.now = { x, y, scaleX, scaleY, opacity };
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

  /** Ends all movement, tint and rotation. */
  private settle(): void {
    this.target = { ...this.now };
    this._duration = 0;
    this._tone = null;
    this._toneTarget = null;
    this._toneDuration = 0;
    this._angle = 0;
    this._rotationSpeed = 0;
  }

  private updateMove(): void {
    const left = this._duration;
    if (left <= 0) return;
    for (const key of Object.keys(this.now) as (keyof Moving)[]) {
      this.now[key] = approach(this.now[key], this.target[key], left);
    }
    this._duration = left - 1;
  }

  private updateTone(): void {
    const left = this._toneDuration;
    if (left <= 0 || !this._tone) return;
    this._tone = this._tone.map((value, index) => approach(value, this._toneTarget![index]!, left));
    this._toneDuration = left - 1;
  }
}
