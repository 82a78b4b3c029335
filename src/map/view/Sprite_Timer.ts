/** The countdown of a story, at the top of the screen. */
import { GameSprite } from '../../app/scene/GameSprite';
import { twoDigits } from '../../engine/base/num';
import { label } from '../../engine/controls/texts';
import { stageSize } from '../../engine/display/stageSize';
import { ObjectManager } from '../../state/ObjectManager';

export class Sprite_Timer extends GameSprite {
  private _seconds = -1;
  private readonly text = this.addChild(label({ size: 64, color: 'paper', outline: 4 }));

  constructor() {
    super();
    this.text.at({ anchorX: 0.5, x: stageSize.width / 2, y: 130 });
    this.update();
  }

  override update(): void {
    const timer = ObjectManager.$gameTimer;
    this.visible = timer.isWorking();
    const seconds = timer.seconds();
    if (seconds === this._seconds) return;
    this._seconds = seconds;
    this.text.text = `${twoDigits(Math.floor(seconds / 60))}:${twoDigits(seconds % 60)}`;
  }
}
