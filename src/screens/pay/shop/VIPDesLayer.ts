/** Lists what a VIP level brings. */
import { BaseLayer } from '../../../app/screens/BaseLayer';
import { showScreen } from '../../../app/screens/openScreens';
import { playClose } from '../../../app/sound/playChoice';
import { Common } from '../../../app/util/Common';
import { REG } from '../../../engine/base/registry';
import { closeButton, dimmed, frame, ground, Image, Layout, label, lacquerBand, list } from '../../../engine/index';

export interface Privilege {
  title: string;
  message: string;
}

const LINE = { width: 620, height: 84 };
const GAP = 10;
const ROWS = 5;
const BADGE = { width: 180, height: 95 };

class PrivilegeRow extends Layout {
  readonly Text_1 = label({ size: 34 });
  readonly Text_2 = label({ size: 34, color: 'jade' });

  constructor() {
    super(LINE);
    this.compose(ground('row'), this.Text_1.at({ left: 32, centerY: 0 }), this.Text_2.at({ right: 32, centerY: 0 }));
  }
}

export class UI_Recharge_vipUI extends Layout {
  readonly badge = new Image().at({ ...BADGE, centerX: 0, centerY: 0 });
  readonly List_1 = list(PrivilegeRow, { rows: ROWS, gap: GAP, scroll: 'arrows', empty: '暂无特权' });
  readonly Button_close = closeButton();
  readonly Panel_1 = dimmed();
  readonly image_BG = frame(
    'VIP特权',
    { padding: [86, 8, 52, 8], gap: 36 },
    lacquerBand(LINE.width + 44, 124, this.badge),
    this.List_1,
    this.Button_close,
  );

  constructor() {
    super();
    this.compose(this.Panel_1, this.image_BG);
  }
}

REG('ui.UI_Recharge_vipUI', UI_Recharge_vipUI);

export class VIPDesLayer extends BaseLayer {
  constructor(level: number, privileges: readonly Privilege[]) {
    super();
    const ui = this.addChild(new UI_Recharge_vipUI());
    ui.badge.skin = Common.getVipImage(level);
    ui.List_1.renderHandler = (cell, index) => {
      cell.Text_1.text = privileges[index]!.title;
      cell.Text_2.text = privileges[index]!.message;
    };
    ui.List_1.array = privileges;
    ui.Button_close.onClick(this, this.clickClose);
  }

  show(): void {
    showScreen(this, () => this.clickClose());
  }

  private clickClose(): void {
    playClose();
    this.destroy();
  }
}
