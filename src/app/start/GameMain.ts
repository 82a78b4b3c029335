/** The start scene: an empty background on which the script shows the logo. */
import { returnToPool } from '../../engine/base/pool';
import { REG } from '../../engine/base/registry';
import { ComponentScript } from '../../engine/display/ComponentScript';
import { stageSize } from '../../engine/display/stageSize';
import { Layout } from '../../engine/layout/Layout';
import { Box } from '../../engine/widgets/Box';
import { services } from '../../services';
import { registerScene } from './openScene';

class HelloWorldSceneUI extends Layout {
  readonly background = new Box().at({ left: 0, right: 0, top: 0, bottom: 0 });

  constructor() {
    super();
    this.background.fill = '#f4e4e4';
    this.compose(this.background);
  }
}

export class GameMain extends ComponentScript {
  override onEnable(): void {
    console.log('GameMain Start');
    this.owner.setSize(stageSize.width, stageSize.height);
    const HelloWorldLayer = services.HelloWorldLayer;
    if (HelloWorldLayer) this.owner.addChild(new HelloWorldLayer());
  }
}

/** Returns the tab buttons of lists to their pool when they leave the stage. */
export class titleCell extends ComponentScript {
  override onDisable(): void {
    returnToPool('titleCell', this.owner);
  }
}

REG('ui.HelloWorldSceneUI', HelloWorldSceneUI);
REG('GameUI/GameMain', GameMain);
REG('PrefabScript/titleCell', titleCell);
registerScene('HelloWorldScene.scene', 'ui.HelloWorldSceneUI', 'GameUI/GameMain');
