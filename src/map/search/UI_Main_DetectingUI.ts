/** Stamina for the search for enemies, and the strips that show while the hero walks by himself. */
import type { DisplayNode } from '../../engine/DisplayNode';
import {
  area,
  type Button,
  button,
  closeButton,
  column,
  darkPanel,
  divider,
  frame,
  Image,
  Layout,
  label,
  note,
  primaryButton,
  progress,
  row,
  title,
} from '../../engine/index';
import { REG } from '../../engine/registry';

const strip = (words: string, ...buttons: DisplayNode[]) =>
  area(
    {},
    darkPanel({ width: 760, height: 110, padding: 0, justify: 'center' }, title(words, { size: 52 })).at({
      centerX: 0,
      top: 190,
    }),
    row({ gap: 24 }, ...buttons).at({ right: 60, bottom: 60 }),
  ).at({ mouseThrough: true });

const round = (text: string): Button => button(text, { width: 250, height: 84 });

export class UI_Main_DetectingUI extends Layout {
  readonly ProgressBar_1 = progress('green', { width: 520, height: 40 });
  readonly Text_number = label({ size: 26 });
  readonly Text_money = label({ color: 'seal' });
  readonly Text_01 = note({ width: 620 });
  readonly Text_02 = note({ width: 620 });
  readonly Button_confirm = primaryButton('开始寻敌', { width: 270 });
  readonly Button_close = closeButton();
  readonly image_auto_panel = frame(
    '自动寻敌',
    { width: 760, gap: 24 },
    row({ gap: 24 }, label('体力'), this.ProgressBar_1),
    this.Text_number,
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

  readonly Button_cancel = round('停 止');
  readonly Button_quitGame = round('离线挂机');
  readonly Panel_autoBattle_BG = strip('自动寻敌中……', this.Button_quitGame, this.Button_cancel);
  readonly Button_cancel1 = round('停 止');
  readonly Panel_findWay = strip('寻路中……', this.Button_cancel1);

  constructor() {
    super();
    this.mouseThrough = true;
    this.compose(this.image_auto_panel, this.Panel_autoBattle_BG, this.Panel_findWay);
  }

  /** One of the three parts, or none. */
  showOnly(part: DisplayNode | null): void {
    for (const each of [this.image_auto_panel, this.Panel_autoBattle_BG, this.Panel_findWay]) {
      each.visible = each === part;
    }
  }
}

REG('ui.UI_Main_DetectingUI', UI_Main_DetectingUI);
