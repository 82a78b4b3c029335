/** The dialog that starts the automatic search, and the strips that are visible while the hero walks automatically. */
import { REG } from '../../engine/base/registry';
import type { DisplayNode } from '../../engine/display/DisplayNode';
import {
  area,
  Button,
  closeButton,
  column,
  dimmed,
  divider,
  frame,
  Image,
  Layout,
  label,
  note,
  primaryButton,
  progress,
  row,
} from '../../engine/index';

const PICTURES = 'image/UI_Public2_PList.Dir';
const SIGN = 150;
const RIGHT = 34;
const BOTTOM = 40;
const GAP = 22;

const picture = (name: string) => new Image(`${PICTURES}/${name}.png`);

/** A button at the right edge, where no fighter stands. `position` counts from the bottom, starting at 0. */
function sign(name: string, position: number): Button {
  const button = new Button(`${PICTURES}/${name}.png`, 1).setSize(SIGN, SIGN);
  return button.at({ right: RIGHT, bottom: BOTTOM + position * (SIGN + GAP) });
}

/** A strip at the bottom of the screen, below the hero and the battles. */
function bannerStrip(words: readonly string[], ...buttons: Button[]): DisplayNode {
  const banner = row({ width: 900, height: 110, gap: 30, justify: 'center' }, ...words.map(picture));
  banner.addChildAt(picture('Tips_BG_New').at({ left: 0, right: 0, top: 0, bottom: 0 }), 0);
  return area({}, banner.at({ centerX: 0, bottom: 22, mouseThrough: true }), ...buttons).at({ mouseThrough: true });
}

export class UI_Main_DetectingUI extends Layout {
  readonly ProgressBar_1 = progress('green', { width: 520, height: 40 });
  readonly Text_number = this.ProgressBar_1.title;
  readonly Text_money = label({ color: 'seal' });
  readonly Text_01 = note({ width: 620 });
  readonly Text_02 = note({ width: 620 });
  readonly Button_confirm = primaryButton('开始寻敌', { width: 270 });
  readonly Button_close = closeButton();
  private readonly sheet = frame(
    '自动寻敌',
    { width: 860, gap: 22 },
    new Image('image/scenes/scouting.jpg').at({ width: 812, height: 260 }),
    row({ gap: 24 }, label('体力'), this.ProgressBar_1),
    row(
      { gap: 12 },
      note('预计回满需要花费'),
      new Image('image/UI_Public_PList.Dir/icon_coin.png').at({ width: 44, height: 44 }),
      this.Text_money,
    ),
    divider(),
    column({ gap: 12, align: 'start' }, label('体力回复与消耗', { color: 'seal' }), this.Text_01, this.Text_02),
    this.Button_confirm,
    this.Button_close,
  );
  readonly image_auto_panel = area({}, dimmed(), this.sheet.at({ centerX: 0, centerY: 0 }));

  readonly Button_cancel = sign('autoCancel2', 0);
  readonly Button_quitGame = sign('guajiButton', 1);
  readonly Panel_autoBattle_BG = bannerStrip(['auto11', 'explainText'], this.Button_quitGame, this.Button_cancel);
  readonly Button_cancel1 = sign('autoCancel2', 0);
  readonly Panel_findWay = bannerStrip(['findway'], this.Button_cancel1);

  constructor() {
    super();
    this.mouseThrough = true;
    this.compose(this.Panel_autoBattle_BG, this.Panel_findWay, this.image_auto_panel);
  }

  /** True while the hero walks automatically, even if the dialog covers the strip. */
  get isWalking(): boolean {
    return this.Panel_autoBattle_BG.visible || this.Panel_findWay.visible;
  }

  /** Shows one of the three parts, or none. */
  showOnly(part: DisplayNode | null): void {
    for (const each of [this.image_auto_panel, this.Panel_autoBattle_BG, this.Panel_findWay]) {
      each.visible = each === part;
    }
  }
}

REG('ui.UI_Main_DetectingUI', UI_Main_DetectingUI);
