/** Layout of the purse at the upper right of the map: yuanbao, copper coins and food, each with a button for more. */
import { REG } from '../../../engine/base/registry';
import { area, Button, Image, Layout, label } from '../../../engine/index';
import { showPart } from '../../../engine/widgets/pictures';

const PILL = { width: 262, height: 58 };
const GAP = 18;
const FREE = 53;
/** Heights of a pill in view, and of one that hides above the upper edge. */
export const SHOWN = 21;
export const HIDDEN = -179;

/** Amount of a currency. Large sums get smaller letters, so that they don't reach the icon. */
const amount = () => label({ size: 36, color: '#ffffff', align: 'right', fit: 138 }).at({ right: 62, centerY: 0 });
const moreButton = () => showPart(new Button(), 'plus').at({ width: 44, height: 44, right: 8, centerY: 0 });
const icon = (name: string) =>
  new Image(`image/UI_Public_PList.Dir/${name}.png`).at({ width: 50, height: 50, left: 6, centerY: 0 });

/** The dark plate of one currency, at its place from the left. */
const currencyPlate = (index: number, ...children: Parameters<typeof area>[1][]) => {
  const back = new Image('image/UI_Public_PList.Dir/Main_bg.png').at({ left: 0, right: 0, top: 0, bottom: 0 });
  back.sizeGrid = [12, 12, 12, 12];
  return area(PILL, back, ...children).place(index * (PILL.width + GAP), HIDDEN);
};

export class UI_Public_topUI extends Layout {
  readonly Text_yuanbao_number = amount();
  readonly Text_coin_number = amount();
  readonly Text_forage_number = amount();
  readonly Button_1 = moreButton();
  readonly Button_3 = moreButton();
  readonly Button_2 = moreButton();
  readonly image_yuanbao_bg = currencyPlate(0, icon('icon_gold'), this.Text_yuanbao_number, this.Button_1);
  readonly image_coin_bg = currencyPlate(1, icon('icon_coin'), this.Text_coin_number, this.Button_3);
  readonly image_forage_bg = currencyPlate(2, icon('icon_forage'), this.Text_forage_number, this.Button_2);

  constructor() {
    super();
    this.mouseThrough = true;
    // The right end of the bar stays free, since full pages have their cross there: a second tap must
    // not spend anything.
    const width = 3 * PILL.width + 2 * GAP + FREE;
    this.compose(
      area({ width, height: 100 }, this.image_yuanbao_bg, this.image_coin_bg, this.image_forage_bg).at({
        top: 11,
        right: 53,
        mouseThrough: true,
      }),
    );
  }
}

REG('ui.UI_Public_topUI', UI_Public_topUI);
