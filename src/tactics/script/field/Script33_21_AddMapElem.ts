/** Sets a tile on fire, or puts it out. */
import { MapElem } from '../../campaign/MapElem';
import { codes } from '../codes';
import { ElementCommand } from './elements';

export class Script33_21_AddMapElem extends ElementCommand {
  /** Other than 0 removes the fire. */
  elem_id = 0;

  constructor() {
    super(codes.CMD_ADD_MAP_ELEM);
  }

  protected change(): void {
    if (this.elem_id) this.remove();
    else this.add(new MapElem(this.x, this.y));
  }
}
