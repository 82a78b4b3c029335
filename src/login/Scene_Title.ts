/** An empty scene behind the closed clouds, until the player's data have arrived and the map opens. */
import { Scene_Base } from '../app/scene/Scene_Base';
import { SceneManager } from '../app/scene/SceneManager';
import { services } from '../services';
import { DataController } from '../state/DataController';
import { Window_TitleCommand } from './Window_TitleCommand';

export class Scene_Title extends Scene_Base {
  private _commandWindow!: Window_TitleCommand;

  override create(): void {
    super.create();
    this.createWindowLayer();
    this.createCommandWindow();
  }

  override start(): void {
    super.start();
    SceneManager.clearStack();
  }

  override update(): void {
    if (!this.isBusy()) this._commandWindow.open();
    super.update();
  }

  override isBusy(): boolean {
    return this._commandWindow.isClosing() || super.isBusy();
  }

  createCommandWindow(): void {
    this._commandWindow = new Window_TitleCommand().init();
    this._commandWindow.setHandler('newGame', () => this.commandNewGame());
    this._commandWindow.setHandler('continue', () => {});
    this._commandWindow.setHandler('options', () => {});
    this.addWindow(this._commandWindow);
  }

  commandNewGame(): void {
    DataController.setupNewGame();
    this._commandWindow.close();
    this.fadeOutAll();
    SceneManager.goto(services.Scene_Map);
  }
}
