/** Two lines for a slip: what is about to be bought, and its price. */
import { column, type DisplayNode, divider, Image, label, note, row, stretch } from '../../engine/index';

const WIDTH = 640;

const line = (name: string, value: ReturnType<typeof label>): DisplayNode =>
  stretch(row({ width: WIDTH, height: 64, justify: 'between' }, note(name, { size: 32 }), value));

export class Receipt {
  readonly Text_order = label({ size: 36, fit: 420 });
  readonly Text_price = label({ size: 44, color: 'seal' });
  readonly node = column(
    { gap: 18, width: WIDTH },
    divider(),
    line('订单商品：', this.Text_order),
    line('商品价格：', this.Text_price),
    divider(),
  );

  write(order: string, price: string): void {
    this.Text_order.text = order;
    this.Text_price.text = price;
  }
}

/** Heap of ingots on the upper edge of a slip. */
export const ingots = (): DisplayNode => new Image('image/pay/ingots.png').at({ centerX: 0, top: -122 });
