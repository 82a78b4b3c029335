/** Rain, storm and snow above the map, and the darkness that comes with them. */
import { GameSprite } from '../../app/scene/GameSprite';
import { ScreenSprite } from '../../app/scene/ScreenSprite';
import { randomLook } from '../../engine/base/random';
import { DrawList } from '../../engine/display/DrawList';
import { stage } from '../../engine/display/stage';
import { stageSize } from '../../engine/display/stageSize';

const SLANT = 22.5;
/** Direction in which drops fall. `SLANT` is used as radians here, which gives an angle of 29 degrees. */
const FALL = { x: Math.sin(SLANT), y: -Math.cos(SLANT) };
const FAINTEST = 40 / 255;

interface Kind {
  drawing: DrawList;
  width: number;
  height: number;
  speed: number;
}

const KINDS: Readonly<Record<string, Kind>> = {
  rain: { drawing: new DrawList().drawRect(0, 0, 1, 60, '#ffffff'), width: 1, height: 60, speed: 6 },
  storm: { drawing: new DrawList().drawRect(0, 0, 2, 100, '#ffffff'), width: 2, height: 100, speed: 8 },
  snow: { drawing: new DrawList().drawCircle(4, 4, 4, '#ffffff'), width: 9, height: 9, speed: 3 },
};

/** A drop or a flake. Its position is relative to the map, not to the screen. */
class Drop extends GameSprite {
  mapX = 0;
  mapY = 0;
  private kind: Kind | null = null;

  dress(kind: Kind): void {
    if (kind === this.kind) return;
    this.kind = kind;
    this.graphics = kind.drawing;
    this.at({ pivotX: kind.width / 2, pivotY: kind.height / 2, rotation: SLANT });
  }
}

const randomBelow = (max: number) => Math.floor(randomLook() * max);

export class Weather extends GameSprite {
  type = 'none';
  power = 0;
  readonly origin = { x: 0, y: 0 };
  private readonly _sprites: Drop[] = [];
  private readonly _dimmerSprite = this.addChild(new ScreenSprite());

  constructor() {
    super();
    this._dimmerSprite.setColor(80, 80, 80);
  }

  override update(): void {
    this._dimmerSprite.opacity = Math.floor(this.power * 6);
    const count = Math.floor(this.power * 10);
    while (this._sprites.length < count) this._sprites.push(stage.addChild(new Drop()).at({ alpha: 0 }));
    while (this._sprites.length > count) this._sprites.pop()!.destroy();
    for (const drop of this._sprites) this.updateDrop(drop);
  }

  private updateDrop(drop: Drop): void {
    const kind = KINDS[this.type];
    if (kind) {
      drop.dress(kind);
      drop.mapX += kind.speed * FALL.x;
      drop.mapY += kind.speed * FALL.y;
      drop.alpha -= kind.speed / 255;
    }
    if (drop.alpha < FAINTEST) {
      drop.mapX = randomBelow(stageSize.width + 100) - 100 + this.origin.x;
      drop.mapY = randomBelow(stageSize.height + 200) - 200 + this.origin.y;
      drop.alpha = (160 + randomBelow(60)) / 255;
    }
    drop.place(drop.mapX - this.origin.x, drop.mapY - this.origin.y);
  }

  clear(): void {
    for (const drop of this._sprites.splice(0)) drop.destroy();
  }
}
