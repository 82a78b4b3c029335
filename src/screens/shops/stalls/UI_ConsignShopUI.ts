/** Layout of a stall on which players sell to each other: the goods on shelves, and a merchant beside them. */
import { REG } from '../../../engine/base/registry';
import { stageSize } from '../../../engine/display/stageSize';
import {
  area,
  closeButton,
  header,
  Image,
  Layout,
  label,
  list,
  onPage,
  row,
  Skeleton,
  wings,
} from '../../../engine/index';
import { GoodsCell } from '../GoodsCell';
import { purse } from '../purse';

/** Part of the picture beyond the usual screen. The picture ends at the lower edge of the stage. */
const BEYOND = 240;
const SHELVES = { width: 1240, height: 828, left: 620, bottom: 60 };
const CAT = { x: 780, y: 76, size: 2.6 };
const MERCHANT = { x: 272, y: 27, size: 0.85 };

export class UI_ConsignShopUI extends Layout {
  readonly Skeleton = new Skeleton().at({ name: 'Skeleton', mouseEnabled: false }).scale(MERCHANT.size);
  readonly coins = purse('image_coin_bg', 'Text_forage_number');
  readonly yuanbao = purse('image_gold_bg', 'Text_forage_number_1');
  readonly List_item = list(() => new GoodsCell('stall'), {
    columns: 4,
    rows: 2,
    gap: 0,
    rowGap: 28,
    scroll: 'hidden',
    select: true,
  });
  /** Cat that sits on the shelf while there are no goods. */
  private readonly cat = new Skeleton().at({ mouseEnabled: false }).scale(CAT.size).place(CAT.x, CAT.y);
  readonly Panel_empty = area(
    SHELVES,
    this.cat,
    label('摊上空空如也，过会儿再来看看吧', { size: 40, color: 'paper' }).at({ centerX: 0, top: 320 }),
  );
  readonly Button_close = closeButton();

  constructor() {
    super();
    const across = (x: number) => onPage(x, 0).left;
    const shelves = { ...SHELVES, left: across(SHELVES.left) };
    this.Skeleton.url = 'spine/keepers/hawker.sk';
    this.cat.url = 'spine/mao.sk';
    this.compose(
      new Image('image/shops/stall.jpg').at({ left: across(-BEYOND), bottom: 0, solid: true }),
      ...wings(),
      this.Skeleton.place(across(MERCHANT.x), stageSize.height + MERCHANT.y),
      this.Panel_empty.at(shelves),
      this.List_item.at(shelves),
      header('寄 售', row({ gap: 52 }, this.yuanbao, this.coins).at({ right: 180, centerY: 0 }), this.Button_close),
    );
  }
}

REG('ui.UI_ConsignShopUI', UI_ConsignShopUI);
