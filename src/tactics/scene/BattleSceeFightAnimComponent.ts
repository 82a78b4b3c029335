/** Shows a staged fight over the whole page for some seconds when an event asks for it. */

import { EventManager } from '../../app/bus/EventManager';
import { loadParallaxJpg } from '../../app/resources/addresses';
import { BaseLayer } from '../../app/screens/BaseLayer';
import { ComponentScript } from '../../engine/display/ComponentScript';
import { stageSize } from '../../engine/display/stageSize';
import { host } from '../../engine/host/host';
import { Image } from '../../engine/widgets/Image';
import { services } from '../../services';
import { BattleSceneAnimViewUI } from './BattleSceneAnimViewUI';

const EVENT = 'game_BattleSceeFightAnimStart';
const SHOWN_MS = 10_000;
const DEEDS = ['attack', 'move', 'death', 'stand', 'skill', 'breathe'] as const;

export class BattleSceeFightAnimComponent extends ComponentScript {
  readonly _bg = new BaseLayer();
  /** Created for the first staged fight, because most battles have none. */
  _animViewUI: BattleSceneAnimViewUI | null = null;

  override onAwake(): void {
    this._bg.at({ visible: false, solid: true }).setSize(stageSize.width, stageSize.height);
    this.owner.addChild(this._bg);
  }
  override onEnable(): void {
    EventManager.regEvent(EVENT, this, this.game_BattleSceeFightAnimStart);
  }
  override onDisable(): void {
    EventManager.rmEvent(EVENT, this, this.game_BattleSceeFightAnimStart);
  }
  override onDestroy(): void {
    console.log('BattleSceeFightAnimComponent onDestroy');
  }

  private build(): void {
    const ground = new Image(loadParallaxJpg('BattleScenebg')).at({ anchorX: 0.5, anchorY: 0.5 });
    ground.place(stageSize.width / 2, stageSize.height / 2);
    this._animViewUI = new BattleSceneAnimViewUI();
    this._bg.addChildren(ground, this._animViewUI);
    this.loadAnim(this._animViewUI);
  }
  private loadAnim(view: BattleSceneAnimViewUI): void {
    for (const motion of DEEDS) view[`ani_${motion}`].source = `res/atlas/animation/girl/${motion}.atlas`;
  }

  game_BattleSceeFightAnimStart(fight?: unknown): void {
    if (!this._animViewUI) this.build();
    this._bg.visible = true;
    console.log(EVENT, fight);
    host.after(SHOWN_MS, () => {
      if (this._bg.destroyed) return;
      this._bg.visible = false;
      console.log('game_BattleSceeFightAnimEnd');
    });
  }
}

declare module '../../services' {
  interface Services {
    BattleSceeFightAnimComponent: typeof BattleSceeFightAnimComponent;
  }
}
services.BattleSceeFightAnimComponent = BattleSceeFightAnimComponent;
