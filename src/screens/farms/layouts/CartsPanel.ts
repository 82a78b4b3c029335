/** Layout of the working mine carts: the heroes at each, the time that they still need, and the ore so far. */
import {
  area,
  closeButton,
  column,
  dimmed,
  fillList,
  frame,
  ground,
  Layout,
  label,
  list,
  note,
  primaryButton,
  row,
  setPrimary,
  smallButton,
} from '../../../engine/index';
import { MINE_CART } from '../../../state/farmTypes';
import { landIcon } from '../farmNames';
import { LandPicture } from './LandPicture';
import { workerList } from './WorkerHead';

const ROW = { width: 1640, height: 194 };
const ROWS = 3;

export class CartRow extends Layout {
  readonly image_cart = new LandPicture('image_mine', { width: 340 });
  readonly Text_carrier_info = label({ size: 36 });
  readonly Text_currentzhen1 = note({ size: 26 });
  readonly Text_time = label({ size: 46, color: 'seal' });
  readonly Button_addTime = smallButton('增加时间', { width: 190 });
  readonly Text_outPut = note('已采集铁矿', { size: 26 });
  readonly Text_outPutCount = label({ size: 40, color: 'jade' });
  readonly Button_Stop = smallButton('停止采矿', { width: 190 });
  readonly List_hero_zhuangyuan = workerList(4);

  constructor() {
    super(ROW);
    const words = column({ width: 190, gap: 4 }, this.Text_carrier_info, this.Text_currentzhen1);
    const times = column({ width: 220, gap: 10 }, this.Text_time, this.Button_addTime);
    const output = column({ width: 200, gap: 4 }, this.Text_outPut, this.Text_outPutCount, this.Button_Stop);
    this.compose(
      ground('row'),
      row({ gap: 14 }, this.image_cart, words, this.List_hero_zhuangyuan, times, output).at({ left: 24, centerY: 0 }),
    );
  }
}

export class CartsPanel extends Layout {
  readonly List_Carrier = list(CartRow, { rows: ROWS, rowGap: 12, scroll: 'hidden' });
  readonly Button_get_2 = primaryButton('全部停止', { width: 340, height: 84 });
  readonly Button_close2 = closeButton();
  private readonly mountain = new LandPicture('image_mine');
  /** Shown in place of the list while no cart works. */
  private readonly rest = column(
    { gap: 10 },
    this.mountain,
    area({ width: 0, height: 14 }),
    label('没有正在采矿的矿车', { size: 38 }),
    note('到庄园后山的矿山去，派武将推车采铁。', { size: 30 }),
  );

  constructor() {
    super();
    this.mountain.show(landIcon(MINE_CART));
    this.compose(
      dimmed(0.7),
      frame(
        '矿车信息',
        { gap: 22, padding: [112, 36, 32, 36] },
        this.rest,
        this.List_Carrier,
        this.Button_get_2,
        this.Button_close2,
      ),
    );
  }

  /** Lists the carts. The panel is as high as its rows need. */
  show<Cart>(carts: readonly Cart[], draw: (row: CartRow, cart: Cart, index: number) => void): void {
    const { scrollValue } = this.List_Carrier;
    this.List_Carrier.array = [];
    this.List_Carrier.repeatY = Math.min(Math.max(carts.length, 1), ROWS);
    fillList(this.List_Carrier, carts, draw);
    this.List_Carrier.scrollTo(scrollValue);
    this.rest.visible = !carts.length;
    this.List_Carrier.visible = !this.rest.visible;
    setPrimary(this.Button_get_2, carts.length > 0);
  }
}
