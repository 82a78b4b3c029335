/** Base class of the commands that place objects on the field or remove them, with a pause before and after. */
import { services } from '../../../services';
import type { MapElem } from '../../campaign/MapElem';
import { SRPGApp } from '../../SRPGApp';
import { Script } from '../Script';

export abstract class ElementCommand extends Script {
  x = 0;
  y = 0;
  delay1 = 0;
  delay2 = 0;

  /** Changes the object after the first pause. In stories nothing happens, because they have no field. */
  override HandleScript(): number {
    if (!services.BattleControler.sBattleCtrl) return 0;
    const before = Math.max(this.delay1, 0);
    if (this.frame === 0) this.need_frame = before + 1;
    if (this.frame === before) {
      this.change();
      this.need_frame = before + Math.max(this.delay2, 0);
    }
    return this.wait();
  }

  protected abstract change(): void;

  protected add(element: MapElem): void {
    SRPGApp.history.elem_list.push(element);
  }
  /** Removes the first object on the tile. Returns false if there is none. */
  protected remove(): boolean {
    const { elem_list } = SRPGApp.history;
    const index = elem_list.findIndex(({ xx, yy }) => xx === this.x && yy === this.y);
    if (index >= 0) elem_list.splice(index, 1);
    return index >= 0;
  }
}
