/** A ring that spreads on the tile to which the player walks. */
import { GameSprite } from '../../app/scene/GameSprite';
import { services } from '../../services';
import { GameDataManager } from '../../state/GameDataManager';
import { ObjectManager } from '../../state/ObjectManager';

const PULSE = 20;

export class Sprite_Destination extends GameSprite {
  private _frameCount = 0;

  constructor() {
    super();
    const radius = ObjectManager.$gameMap.tileWidth() / 4;
    this.graphics.drawCircle(0, 0, radius, '#ffffff');
    this.scale(0.5);
    this.visible = false;
  }

  override update(): void {
    const temporary = GameDataManager.gameTemp;
    this.visible = temporary.isDestinationValid();
    if (!this.visible) {
      this._frameCount = 0;
      return;
    }
    const map = ObjectManager.$gameMap;
    const x = (map.adjustX(temporary.destinationX() ?? 0) + 0.5) * map.tileWidth();
    const y = (map.adjustY(temporary.destinationY() ?? 0) + 0.5) * map.tileHeight();
    if (services.BattleManager?.isAutomaticWalk()) this.place(-100, -100);
    else this.place(x, y);
    this._frameCount = (this._frameCount + 1) % PULSE;
    this.opacity = (PULSE - this._frameCount) * 6;
    this.scale(1 + this._frameCount / PULSE);
  }
}
