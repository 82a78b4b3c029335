/** Opens the question of a script, and stores the answer for the following blocks. */
import { showScreen } from '../../app/screens/openScreens';
import { services } from '../../services';
import { perLogin } from '../../state/login';
import { Script } from '../script/Script';
import { ChoiceBoxLayer } from './ChoiceBoxLayer';

export class ChoiceBoxController {
  static readonly getInstance = perLogin(() => new ChoiceBoxController());
  private layer: ChoiceBoxLayer | null = null;
  /** Number of the last answer, starting at 1, or -1 if there has been none. */
  private _index = -1;

  showChoiceBoxLayer(actor_id: number, info: string): void {
    if (this.layer) return;
    this.layer = showScreen(new ChoiceBoxLayer(this), () => this.remove());
    this.layer.setData(actor_id, info);
    Script.setWaitMode('choiceBox');
  }

  /** Stores the answer and closes the question. If the question stayed open, the next one could not appear. */
  setIndex(index: number): void {
    this._index = index;
    Script.setWaitMode('');
    this.remove();
  }
  getIndex(): number {
    return this._index;
  }

  remove(): void {
    this.layer?.destroy();
    this.layer = null;
  }
}

declare module '../../services' {
  interface Services {
    ChoiceBoxController: typeof ChoiceBoxController;
  }
}
services.ChoiceBoxController = ChoiceBoxController;
