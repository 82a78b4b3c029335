/** Lists what a VIP level brings. */
import { BaseLayer } from '../../../app/screens/BaseLayer';
import { showScreen } from '../../../app/screens/openScreens';
import { playClose } from '../../../app/sound/playChoice';
import { REG } from '../../../engine/base/registry';
import { area, closeButton, dimmed, fadeAtEnd, frame, ground, Layout, label, list, theme } from '../../../engine/index';

export interface Privilege {
  title: string;
  message: string;
}

const LINE = { width: 620, height: 84 };
const GAP = 10;
const ROWS = 5;
const LINES = { width: LINE.width, height: ROWS * (LINE.height + GAP) - GAP };

class PrivilegeRow extends Layout {
  readonly Text_1 = label({ size: 34 });
  readonly Text_2 = label({ size: 34, color: 'jade' });

  constructor() {
    super(LINE);
    this.compose(ground('row'), this.Text_1.at({ left: 32, centerY: 0 }), this.Text_2.at({ right: 32, centerY: 0 }));
  }
}

export class UI_Recharge_vipUI extends Layout {
  readonly List_1 = list(PrivilegeRow, { rows: ROWS, gap: GAP, scroll: 'hidden', empty: '暂无特权' });
  /** Fade at the end of the list, the only sign that more lines follow. */
  private readonly end = fadeAtEnd(this.List_1, theme.color.paper, { width: LINE.width, height: LINE.height });
  readonly Button_close = closeButton();
  readonly Panel_1 = dimmed();
  readonly image_BG = frame(
    'VIP特权',
    { padding: [112, 30, 42, 30] },
    area(LINES, this.List_1.at({ left: 0, top: 0 }), this.end.at({ left: 0, bottom: 0 })),
    this.Button_close,
  );

  constructor() {
    super();
    this.compose(this.Panel_1, this.image_BG);
  }
}

REG('ui.UI_Recharge_vipUI', UI_Recharge_vipUI);

export class VIPDesLayer extends BaseLayer {
  constructor(privileges: readonly Privilege[]) {
    super();
    const ui = this.addChild(new UI_Recharge_vipUI());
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
