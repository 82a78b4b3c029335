/** The page of saved campaigns. A tap loads a save or overwrites it. */
import { BaseLayer } from '../../app/screens/BaseLayer';
import { CAMPAIGN_PLACES } from '../../state/sharedRules';
import { ConfirmPanel } from '../../things/ConfirmPanel';
import { isInBattle } from '../script/talk/speak';
import type { CunDangController } from './CunDangController';
import { type SaveSlot, UI_CunDangUI } from './UI_CunDangUI';

const [READ, SAVE] = [1, 2];

export class CunDangLayer extends BaseLayer {
  private readonly ui = this.addChild(new UI_CunDangUI());
  private readonly _MAX_NUM = CAMPAIGN_PLACES;
  private _flag = READ;
  private _data: SaveSlot[] | null = null;
  private readonly question = new ConfirmPanel('读 档');

  constructor(private readonly _controller: CunDangController) {
    super();
    const { List_achieve, dudang, cundang, Button_close } = this.ui;
    Button_close.onClick(null, () => _controller.remove());
    dudang.onClick(this, this.choose, READ);
    cundang.onClick(this, this.choose, SAVE);
    List_achieve.clickHandler = (index) => this.onSlot(index);
    this.choose(READ);
  }

  private choose(flag: number): void {
    this._flag = flag;
    this.ui.dudang.selected = flag === READ;
    this.ui.cundang.selected = flag === SAVE;
    this.refresh();
  }

  /** Loads or overwrites a save. Loading ends a running battle, so the player is asked first. */
  private onSlot(ID: number): void {
    const reads = () => {
      this.question.dismiss();
      this._controller.download(ID);
    };
    if (this._flag === SAVE) this._controller.upload(ID);
    else if (this._data![ID]!.time && isInBattle())
      this.question.ask('放下眼下这一仗么？', reads, '算作撤退，军粮照旧消耗');
    else this._controller.download(ID);
  }
  override onDestroy(): void {
    this.question.destroy();
  }

  private refresh(): void {
    if (this._data) this.ui.List_achieve.show(this._data, this._flag === SAVE);
  }

  setData(slots: readonly SaveSlot[]): void {
    this._data = Array.from({ length: this._MAX_NUM }, (_, ID) => ({
      ID,
      time: slots.find((slot) => slot.ID === ID)?.time ?? '',
    }));
    this.refresh();
  }
  setDataWithID(ID: number, { time }: { time: string }): void {
    if (!this._data) return;
    this._data[ID]!.time = time;
    this.refresh();
  }
}
