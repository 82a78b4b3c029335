/**
 * All panels between the start screen and the server list: the invitation to tap, the log-in form, and the verification
 * of the real name.
 */
import { REG } from '../../engine/base/registry';
import type { DisplayNode } from '../../engine/display/DisplayNode';
import {
  area,
  Box,
  button,
  checkBox,
  closeButton,
  dimmed,
  fadeAtEnd,
  frame,
  ground,
  Image,
  input,
  Layout,
  label,
  note,
  primaryButton,
  row,
  scrollPane,
  type TextInput,
  theme,
  title,
  toastPlate,
} from '../../engine/index';
import { Button } from '../../engine/widgets/Button';

const FORM_WIDTH = 920;
const CAPTION = 150;
/** Distance of the form below the middle of the page, where the picture of a gate frames it. */
const FORM_DOWN = 78;
/** Size of the privacy guide. Its lower end fades. */
const GUIDE = { width: 1390, height: 560 };
const FADE = { width: 1360, height: 110 };

/** A text that works like a link. */
function link(text: string): Button {
  const node = new Button();
  const words = note(text, { color: 'seal', size: 30 });
  node.addChild(words);
  node.graphics.drawRect(0, words.height + 1, words.width, 2, theme.color.seal);
  return node.setSize(words.width, words.height);
}

/** A field with large digits, high enough to be tapped. */
function field(width: number): TextInput {
  const node = input('', { width });
  node.height = 80;
  for (const words of [node.textNode, node.promptNode]) words.fontSize = 36;
  return node;
}

const withCaption = (caption: DisplayNode, ...fields: DisplayNode[]) =>
  row({ gap: 18 }, area({ width: CAPTION, height: 64 }, caption.at({ right: 0, centerY: 0 })), ...fields);

export class UI_LoginUI extends Layout {
  // the log-in form
  readonly telText = label('手机：', { size: 34 });
  readonly telNumber = field(560);
  readonly codeNumber = field(344);
  readonly Button_sms = button('验证码', { width: 198, height: 80, plain: true });
  readonly Button_login = primaryButton('注册/登录', { width: 420, height: 96 });
  readonly Button_guest = button('境外用户登录', { width: 288 });
  readonly CheckBox_install_1 = checkBox();
  readonly userAgreement = link('《用户协议》');
  readonly yinsi = link('《隐私政策》');
  readonly yinsi_box = row(
    { gap: 6 },
    this.CheckBox_install_1,
    note('同意'),
    this.userAgreement,
    note('和'),
    this.yinsi,
  );
  readonly Panel_login = area(
    {},
    new Image('image/welcome/gate.png').at({ centerX: 0, centerY: FORM_DOWN - 56 }),
    frame(
      '登 录',
      { width: FORM_WIDTH, gap: 30 },
      withCaption(this.telText, this.telNumber),
      withCaption(label('验证码：', { size: 34 }), this.codeNumber, this.Button_sms),
      this.yinsi_box,
      row({ gap: 48 }, this.Button_login, this.Button_guest),
    ).at({ centerX: 0, centerY: FORM_DOWN }),
  );

  // tap to start
  readonly image_titelbg = toastPlate(title('点击任意区域开始', { size: 44 }));
  readonly Pannel_warning = area({}, this.image_titelbg.at({ centerX: 0, bottom: 150 }));

  // agreements as web pages
  readonly yinsiClose = closeButton();
  readonly yinsiLayer = new Box().at({ left: 0, right: 0, top: 0, bottom: 0, solid: true });

  // the privacy guide
  readonly Button_Service = link('游戏用户协议');
  readonly Button_Privacy = link('隐私保护指引');
  readonly Button_Child = link('儿童保护指引');
  readonly Text_PrivacyAgreement = note('', { width: 1340, size: 34, leading: 12, color: 'ink' });
  readonly Button_refuse = button('拒 绝');
  readonly Button_agree = primaryButton('接 受');
  private readonly guide = scrollPane(this.Text_PrivacyAgreement, GUIDE);
  readonly privacyLayer = area(
    {},
    dimmed(),
    frame(
      '隐私协议',
      { width: 1500, gap: 24, padding: [118, 24, 26, 24] },
      row({ gap: 40 }, note('详情请查看：'), this.Button_Service, this.Button_Privacy, this.Button_Child),
      area(
        { width: GUIDE.width + 48, height: GUIDE.height + 38 },
        ground('field'),
        this.guide.at({ left: 24, top: 26 }),
        fadeAtEnd(this.guide, theme.color.paper, FADE).at({ left: 20, bottom: 5 }),
      ),
      row({ gap: 90 }, this.Button_refuse, this.Button_agree),
    ).at({ centerX: 0, centerY: 0 }),
  );

  // permissions
  readonly Text_AuthDetail = note('', { width: 1000, size: 26, leading: 6 });
  readonly Button_AuthConfirm = primaryButton('确 定');
  readonly authLayer = area(
    {},
    dimmed(),
    frame(
      '权限说明',
      { width: 1100 },
      scrollPane(this.Text_AuthDetail, { width: 1020, height: 640 }),
      this.Button_AuthConfirm,
    ).at({ centerX: 0, centerY: 0 }),
  );

  // the real name
  readonly Mask_IDRegister = dimmed(0.7);
  readonly Text_tips_IDRegister = label('', { width: 700, align: 'center', leading: 8 });
  readonly Button_321 = primaryButton('前往认证', { width: 264 });
  readonly image_Tips_IDRegister = frame('提示', { width: 840, gap: 36 }, this.Text_tips_IDRegister, this.Button_321);
  readonly Text_CurrentCount_IDRegister = note();
  readonly nameText = input('', { width: 480 });
  readonly IDNumber = input('', { width: 480 });
  readonly Button_IDRegister = primaryButton('认 证');
  readonly Text_hint_IDRegister = label('*身份证信息错误*', { color: 'seal', size: 26 });
  readonly image_bg_IDRegister = frame(
    '实名认证',
    { width: FORM_WIDTH, gap: 24 },
    this.Text_CurrentCount_IDRegister,
    withCaption(label('姓名：'), this.nameText),
    withCaption(label('身份证：'), this.IDNumber),
    this.Button_IDRegister,
    this.Text_hint_IDRegister,
  );
  readonly Pannel_IDRegister = area(
    {},
    this.Mask_IDRegister,
    this.image_Tips_IDRegister.at({ centerX: 0, centerY: 0 }),
    this.image_bg_IDRegister.at({ centerX: 0, centerY: 0 }),
  );

  constructor() {
    super();
    Object.assign(this.telNumber, { maxChars: 16, restrict: '0-9', type: 'number' });
    Object.assign(this.codeNumber, { maxChars: 16, restrict: '0-9', type: 'number' });
    this.nameText.maxChars = 16;
    this.IDNumber.maxChars = 18;
    this.yinsiLayer.fill = 'rgba(42,28,20,0.9)';
    this.yinsiLayer.addChild(this.yinsiClose.at({ right: 24, top: 24 }));
    this.Pannel_warning.solid = true;
    this.Panel_login.solid = true;
    this.compose(
      this.Pannel_warning,
      this.Panel_login,
      this.Pannel_IDRegister,
      this.privacyLayer,
      this.authLayer,
      this.yinsiLayer,
    );
  }

  /** Shows none of the panels. */
  hideAll(): void {
    const panels = [this.Pannel_warning, this.Panel_login, this.Pannel_IDRegister];
    for (const panel of [...panels, this.privacyLayer, this.authLayer, this.yinsiLayer]) panel.visible = false;
  }
}

REG('ui.UI_LoginUI', UI_LoginUI);
