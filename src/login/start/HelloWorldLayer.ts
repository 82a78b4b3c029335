/** The logo at the start of the program. Hosts with their own loading screen have shown one already. */
import { Common } from '../../app/util/Common';
import { DisplayNode } from '../../engine/display/DisplayNode';
import { stageSize } from '../../engine/display/stageSize';
import { host } from '../../engine/host/host';
import { getItem } from '../../engine/host/storage';
import { Image } from '../../engine/widgets/Image';
import { services } from '../../services';
import { LoginController } from '../LoginController';
import { preloadStartScreen } from './StartLayer';

const SHOWN = 2500;
const GROUND = '#f8f8f8';
/** The logo's picture is a square of this size. */
const LOGO_SIZE = 1080;

export class HelloWorldLayer extends DisplayNode {
  constructor() {
    super();
    const { width, height } = stageSize;
    if (host.loadingView) {
      this.graphics.drawRect(0, 0, width, height, '#000000');
      host.loadingView.hide();
      this.enterGame();
      return;
    }
    this.graphics.drawRect(0, 0, width, height, GROUND);
    const logo = this.addChild(new Image('GlobalRes/res/LOGO.png'));
    logo.at({ pivotX: LOGO_SIZE / 2, pivotY: LOGO_SIZE / 2, x: width / 2, y: height / 2 });
    logo.scale(height / 2 / LOGO_SIZE);
    preloadStartScreen();
    host.after(SHOWN, () => this.enterGame());
  }

  enterGame(): void {
    this.showWMLogo();
    this.removeSelf();
  }

  /** Opens the start screen. On Android, the first start shows the privacy guide before it. */
  showWMLogo(): void {
    const controller = LoginController.getInstance();
    if (!getItem('privacy') && Common.platformType() === 'android') controller.showPrivacyLayer();
    else controller.showStartLayer();
  }
}

declare module '../../services' {
  interface Services {
    HelloWorldLayer: typeof HelloWorldLayer;
  }
}
services.HelloWorldLayer = HelloWorldLayer;
