/** Base of the older screens: a layer with one layout, shown and removed by its controller. */
import { GameSprite } from '../scene/GameSprite';
import { Common } from '../util/Common';

export class BaseLayer extends GameSprite {
  _name = '';

  /** Does nothing: no layer has anything to load. */
  onLoaded(): void {}

  display(): void {
    Common.log(`BaseLayer displayScreen!${this._name}`);
    this.visible = true;
  }

  hide(): void {
    Common.log(`BaseLayer hideScreen!${this._name}`);
    this.visible = false;
  }

  hideAndRemove(): void {
    Common.log(`BaseLayer hideAndRemove!${this._name}`);
    this.visible = false;
    this.removeSelf();
  }
}
