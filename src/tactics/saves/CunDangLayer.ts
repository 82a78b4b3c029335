/** Lists the kept campaigns. A tap acts at once: it reads the save, or writes over it. */
import { BaseLayer } from '../../app/screens/BaseLayer';
import type { CunDangController } from './CunDangController';
import { type SlotRow, UI_CunDangUI } from './UI_CunDangUI';

const [READ, SAVE] = [1, 2];

interface Slot {
  ID: number;
  /** Empty where nothing is kept. */
  time: string;
}

export class CunDangLayer extends BaseLayer {
  private readonly ui = this.addChild(new UI_CunDangUI());
  private readonly _MAX_NUM = 10;
  private _flag = READ;
  private _data: Slot[] | null = null;

  constructor(private readonly _controller: CunDangController) {
    super();
    const { List_achieve, dudang, cundang, Button_close } = this.ui;
    Button_close.onClick(null, () => _controller.remove());
    dudang.onClick(this, this.choose, READ);
    cundang.onClick(this, this.choose, SAVE);
    List_achieve.renderHandler = (row, index) => this.onRender(row, index);
    List_achieve.clickHandler = (index) => this.onSlot(index);
    this.choose(READ);
  }

  private choose(flag: number): void {
    this._flag = flag;
    this.ui.dudang.selected = flag === READ;
    this.ui.cundang.selected = flag === SAVE;
  }

  private onSlot(ID: number): void {
    if (this._flag === READ) this._controller.download(ID);
    else this._controller.upload(ID);
  }

  private onRender(row: SlotRow, index: number): void {
    const { ID, time } = this._data![index]!;
    row.show(ID, time);
  }

  setData(kept: readonly Slot[]): void {
    this._data = Array.from({ length: this._MAX_NUM }, (_, ID) => ({
      ID,
      time: kept.find((slot) => slot.ID === ID)?.time ?? '',
    }));
    this.ui.List_achieve.array = this._data;
  }
  setDataWithID(ID: number, { time }: { time: string }): void {
    if (!this._data) return;
    this._data[ID]!.time = time;
    this.ui.List_achieve.refresh();
  }
}
