/** Shows the server's messages to all players one after another, the most important first. */
import { ComponentScript } from '../../engine/display/ComponentScript';
import { stage } from '../../engine/display/stage';
import { host } from '../../engine/host/host';
import { services } from '../../services';
import { perLogin } from '../../state/login';
import { type Broadcast, NotificationLayer } from './NotificationLayer';
import { Queue } from './Queue';

const SLOT = 10_000;

export class NoticationController extends ComponentScript {
  static readonly getInstance = perLogin(() => new NoticationController());
  private _noticationLayer: NotificationLayer | null = null;
  private _messageQueue: Queue<Broadcast> | null = null;
  private _isShowing = false;

  enqueue(message: Broadcast, level: number): void {
    this._messageQueue ??= new Queue();
    this._messageQueue.enqueue(message, level);
  }

  isShowing(): boolean {
    return this._isShowing;
  }

  showNotication(): void {
    const next = this._messageQueue?.dequeue();
    this._isShowing = !!next;
    if (!next) {
      this.removeNotication();
      return;
    }
    host.after(SLOT, () => this.showNotication());
    this._noticationLayer ??= stage.addChild(new NotificationLayer());
    this._noticationLayer.showTheMessage(next);
  }

  removeNotication(): void {
    this._noticationLayer?.destroy();
    this._noticationLayer = null;
  }
}

declare module '../../services' {
  interface Services {
    NoticationController: typeof NoticationController;
  }
}
services.NoticationController = NoticationController;
