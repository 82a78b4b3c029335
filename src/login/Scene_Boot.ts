/** The first scene: prepares the tables and a new game, then opens the title. */
import { ImageManager } from '../app/resources/ImageManager';
import { Scene_Base } from '../app/scene/Scene_Base';
import { SceneManager } from '../app/scene/SceneManager';
import { SoundManager } from '../app/sound/SoundManager';
import { host } from '../engine/host/host';
import { DataController } from '../state/DataController';
import { GameDataManager } from '../state/GameDataManager';
import { Scene_Title } from './Scene_Title';
import { Window_TitleCommand } from './Window_TitleCommand';

export class Scene_Boot extends Scene_Base {
  override create(): void {
    super.create();
    ImageManager.reserveSystem('Window');
  }

  override isReady(): boolean {
    return super.isReady() && GameDataManager.isDatabaseLoaded();
  }

  override start(): void {
    super.start();
    DataController.postProcessDatabase();
    SoundManager.preloadImportantSounds();
    this.checkPlayerLocation();
    DataController.setupNewGame();
    SceneManager.goto(Scene_Title);
    Window_TitleCommand.initCommandPosition();
    this.updateDocumentTitle();
  }

  checkPlayerLocation(): void {
    if (!GameDataManager.$dataSystem.startMapId) throw new Error("Player's starting position is not set");
  }

  updateDocumentTitle(): void {
    host.setTitle(GameDataManager.$dataSystem.gameTitle);
  }
}
