/** Layout of the player's page: information, settings, and binding the account to a phone. */
import { REG } from '../../engine/base/registry';
import {
  area,
  Box,
  Button,
  button,
  checkBox,
  closeButton,
  column,
  type DisplayNode,
  dimmed,
  frame,
  ground,
  headFrame,
  Image,
  input,
  Layout,
  label,
  list,
  note,
  primaryButton,
  progress,
  rim,
  row,
  sideTab,
  smallButton,
  theme,
  title,
} from '../../engine/index';
import { framedPicture, LEAVES_AT, PAGE, pagedFrame, welcomePicture } from '../layouts/leaves';
import { bustOf, STRONGEST } from './facts';

/** Drawing order above everything else, including toasts. */
export const ABOVE_ALL = 100_000;
const GAP = 24;
const HALF = (PAGE.width - GAP) / 2;
const THIRD = (PAGE.width - 2 * GAP) / 3;

/** Positions of the player's portrait in his picture. */
const BUST = { centerX: 0, bottom: 3, width: 570, height: 532 };
const HEAD = { centerX: 0, bottom: 60, width: 400, height: 400 };

/** A value with its name and a picture of a person who stands for it. */
const factRow = (person: string, name: string, value: DisplayNode) =>
  area(
    { width: HALF, height: 170 },
    ground('row'),
    welcomePicture(`${person}.png`).at({ left: 2, bottom: 2, width: 156, height: 166 }),
    note(name, { size: 30 }).at({ left: 168, top: 34 }),
    value.at({ left: 168, top: 80 }),
  );
const value = () => label({ size: 38, fit: HALF - 184 });

/** A button that opens another page, with a picture of that. */
function wayButton(text: string, name: string): Button {
  const node = smallButton(text, { width: THIRD, height: 390, plain: true });
  node.labelLook = { ...node.labelLook, fontSize: 38, lift: -148 };
  const view = welcomePicture(`${name}.jpg`).at({ left: 16, right: 16, top: 16, height: 282 });
  return node.addChildren(view) as Button;
}

/** A button that opens one of the agreements. */
function paperPlate(text: string, name: string): Button {
  const node = new Button();
  node.setSize(THIRD, 176);
  node.addChildren(
    ground('row'),
    welcomePicture(`${name}.png`).at({ centerX: 0, top: 24, width: 76, height: 76 }),
    label(text, { size: 36 }).at({ centerX: 0, top: 110 }),
  );
  return node;
}

/** A switch on a separate plate. */
function switchPlate(box: ReturnType<typeof checkBox>): DisplayNode {
  box.labelLook = { ...box.labelLook, colors: [theme.color.goldLight] };
  return area(
    { width: 300, height: 226 },
    ground('buttonPlain'),
    box.at({ centerX: 0, centerY: 0, scaleX: 1.25, scaleY: 1.25 }),
  );
}

const field = (name: DisplayNode, ...fields: readonly DisplayNode[]) =>
  row({ width: PAGE.width, gap: 20 }, area({ width: 210, height: 72 }, name.at({ left: 0, centerY: 0 })), ...fields);

export class UI_PlayerInfoPopUI extends Layout {
  readonly Panel_Mask = dimmed(0.7);
  readonly Button_close = closeButton();
  readonly Button_01 = sideTab('个人信息');
  readonly Button_02 = sideTab('系统设置');
  readonly Button_03 = sideTab('绑定手机');
  readonly Panel_btn = column({ gap: 14 }, this.Button_01, this.Button_02, this.Button_03);

  // information
  readonly image_head = new Image();
  readonly Text_name = title({ size: 68, fit: 400 });
  readonly Button_changeName = smallButton('改名');
  readonly Text_level = label({ size: 36, color: 'paper' });
  readonly Text_exp = label({ size: 30, color: 'paper', outline: 4 });
  readonly Progress_exp = progress('green', { width: 390, height: 50 });
  readonly Text_3 = label('战斗力', { size: 36 });
  readonly Text_power_1 = label({ size: 76, color: 'seal' });
  /** The heroes whose power is added up. */
  readonly strongest = list(() => headFrame({ size: 144 }), { columns: STRONGEST, gap: 16, scroll: 'off' });
  readonly Text_01 = note('用户ID', { size: 32 });
  readonly Text_uid = label({ size: 40 });
  readonly Text_heroCnt = value();
  readonly Text_vip = value();
  readonly Text_wen = value();
  readonly Text_wu = value();
  private readonly who = [
    framedPicture(welcomePicture('morning.jpg'), 560, this.image_head),
    row({ width: 632, height: 84, gap: 20, justify: 'center' }, this.Text_name, this.Button_changeName).at({
      left: 0,
      top: 590,
    }),
    row(
      { width: 632, gap: 18, justify: 'center' },
      this.Text_level,
      area({ width: 390, height: 50 }, this.Progress_exp, this.Text_exp.at({ centerX: 0, centerY: 0 })),
    ).at({ left: 0, top: 704 }),
  ];
  readonly Panel_info = area(
    PAGE,
    area(
      { width: PAGE.width, height: 262 },
      ground('row', 1),
      this.Text_3.at({ left: 32, top: 28 }),
      this.Text_power_1.at({ right: 32, top: 4 }),
      this.strongest.at({ left: 32, top: 98 }),
    ).at({ left: 0, top: 0 }),
    factRow('nobility', '爵位', this.Text_vip).at({ left: 0, top: 286 }),
    factRow('heroes', '武将数量', this.Text_heroCnt).at({ right: 0, top: 286 }),
    factRow('civil', '官职(文)', this.Text_wen).at({ left: 0, top: 480 }),
    factRow('military', '官职(武)', this.Text_wu).at({ right: 0, top: 480 }),
    row(
      { width: PAGE.width, height: 94, justify: 'between', padding: [0, 32] },
      ground('row'),
      this.Text_01,
      this.Text_uid,
    ).at({ left: 0, top: 676 }),
  );

  readonly Button_close_Rename = closeButton();
  readonly TextInput_name = input('', { width: 460 });
  readonly Button_determine = primaryButton('确 认', { width: 264 });
  readonly image_Rename = area(
    {},
    dimmed(0.4),
    frame(
      '改 名',
      { padding: [86, 48, 8, 8] },
      row(
        { gap: 40 },
        welcomePicture('makers.jpg').at({ width: 290, height: 330 }),
        column({ gap: 28 }, label('新的名字', { size: 40 }), this.TextInput_name, this.Button_determine),
      ),
      rim(),
      this.Button_close_Rename,
    ).at({ centerX: 0, centerY: 0 }),
  );

  // settings
  readonly CheckBox_install_1 = checkBox('开启音乐');
  readonly CheckBox_install_2 = checkBox('开启音效');
  readonly Button_1 = wayButton('游戏公告', 'news');
  readonly Button_2 = wayButton('制作团队', 'makers');
  readonly Button_VersionSet = wayButton('查看版本', 'version');
  readonly Button_3 = primaryButton('切换账号', { width: 2 * THIRD + GAP, height: 96 });
  readonly Button_PrivacySet = paperPlate('隐私协议', 'privacy');
  readonly Button_ChildSet = paperPlate('儿童隐私', 'children');
  readonly Button_UserSet = paperPlate('用户协议', 'agreement');
  readonly Button_CancelSet = button('注销账号', { width: THIRD, height: 96 });
  private readonly sounds = [
    framedPicture(welcomePicture('music.jpg'), 560),
    switchPlate(this.CheckBox_install_1).at({ left: 10, top: 588 }),
    switchPlate(this.CheckBox_install_2).at({ left: 322, top: 588 }),
  ];
  readonly Panel_setting = area(
    PAGE,
    row({ gap: GAP }, this.Button_1, this.Button_2, this.Button_VersionSet).at({ left: 0, top: 0 }),
    row({ gap: GAP }, this.Button_PrivacySet, this.Button_ChildSet, this.Button_UserSet).at({ left: 0, top: 428 }),
    row({ gap: GAP }, this.Button_CancelSet, this.Button_3).at({ left: 0, top: 664 }),
  );

  // the account's phone
  readonly Text_05 = label('手机号码：', { size: 36 });
  readonly TextInput_1 = input('', { width: 618, type: 'number', restrict: '0-9', maxChars: 16 });
  readonly Text_07 = label('获取验证码', { size: 36 });
  readonly Button_send = button('点击发送', { width: 400, height: 84 });
  readonly Text_08 = label('60s', { size: 42, color: 'seal' });
  readonly Text_06 = label('输入验证码', { size: 36 });
  readonly TextInput_2 = input('', { width: 618, type: 'number', restrict: '0-9', maxChars: 16 });
  readonly Button_confirm = primaryButton('绑 定', { width: 558, height: 96 });
  readonly Button_cancel = button('取 消').at({ visible: false });
  readonly Text_get_code = note('*绑定手机号后即可在不同设备上使用手机号和验证码登陆游戏', {
    size: 30,
    width: 560,
    leading: 12,
  });
  private readonly post = [framedPicture(welcomePicture('post.jpg'), 796)];
  readonly Panel_mobileBinding = area(
    PAGE,
    column(
      { gap: 56, align: 'start' },
      field(this.Text_05, this.TextInput_1),
      field(this.Text_07, this.Button_send, this.Text_08),
      field(this.Text_06, this.TextInput_2),
      this.Text_get_code,
    ).at({ left: 0, top: 70 }),
    row({ gap: GAP }, this.Button_cancel, this.Button_confirm).at({ right: 0, top: 664 }),
  );

  readonly heading = title();
  /** Left halves, pages and tabs, in the same order. */
  private readonly leaves = [this.who, this.sounds, this.post].map((parts) => area({}, ...parts));
  private readonly pages = [this.Panel_info, this.Panel_setting, this.Panel_mobileBinding];
  private readonly tabs = [this.Button_01, this.Button_02, this.Button_03];
  readonly image_bg = area(
    {},
    this.Panel_Mask,
    pagedFrame(this.heading, {
      left: this.leaves,
      pages: this.pages,
      tabs: this.Panel_btn,
      close: this.Button_close,
    }).at(LEAVES_AT),
  );

  // agreements as web pages
  readonly yinsiClose = closeButton();
  readonly yinsiLayer = new Box().at({ left: 0, right: 0, top: 0, bottom: 0, solid: true, zOrder: ABOVE_ALL });

  constructor() {
    super();
    this.image_Rename.visible = false;
    this.yinsiLayer.visible = false;
    this.yinsiLayer.fill = 'rgba(42,28,20,0.9)';
    this.yinsiLayer.addChild(this.yinsiClose.at({ right: 24, top: 24 }));
    this.compose(this.image_bg, this.image_Rename, this.yinsiLayer);
  }

  /** Shows the player's portrait: a bust without background for the game's icons, otherwise the picture as it is. */
  protected showHead(head: string): void {
    const bust = bustOf(head);
    this.image_head.skin = bust ?? head;
    this.image_head.at(bust ? BUST : HEAD);
  }

  /** Shows one of the three pages. */
  protected show(pageIndex: number): void {
    for (const [index, tab] of this.tabs.entries()) {
      tab.selected = this.pages[index]!.visible = this.leaves[index]!.visible = index === pageIndex;
    }
    this.heading.text = this.tabs[pageIndex]!.label;
  }
}

REG('ui.UI_PlayerInfoPopUI', UI_PlayerInfoPopUI);
