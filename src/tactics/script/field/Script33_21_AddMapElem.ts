/** Sets a tile on fire, or extinguishes the fire. */
import { MapElem } from '../../campaign/MapElem';
import { codes } from '../codes';
import { ElementCommand } from './elements';

export class Script33_21_AddMapElem extends ElementCommand {
  /** If not 0, the fire is removed. */
  elem_id = 0;

  constructor() {
    super(codes.CMD_ADD_MAP_ELEM);
  }

  protected change(): void {
    if (this.elem_id) this.remove();
    else this.add(new MapElem(this.x, this.y));
  }
}
