/** The player's own page: who they are, how loud the game is, and the phone that their account hangs on. */

import { REG } from '../../engine/base/registry';
import {
  area,
  Box,
  button,
  checkBox,
  closeButton,
  column,
  dimmed,
  frame,
  ground,
  headFrame,
  Image,
  input,
  Layout,
  label,
  note,
  paper,
  primaryButton,
  progress,
  row,
  sideTab,
  smallButton,
  title,
} from '../../engine/index';
import type { Text } from '../../engine/text/Text';

const SHEET = { width: 1200, height: 800 };
const PAGE = { width: 1104, height: 620 };
const ABOVE_ALL = 100_000;

/** A name at the left of a line, its value at the right. */
const fact = (name: Text, value: Text) =>
  row({ width: 600, height: 80, justify: 'between', padding: [0, 30] }, ground('row'), name, value);

const choice = (text: string) => button(text, { width: 258, height: 84 });
const name = (text = '') => note(text, { size: 32 });
const value = () => label({ size: 36 });
/** A switch on a plate of its own. */
const plate = (box: ReturnType<typeof checkBox>) =>
  row({ width: 540, height: 130, justify: 'center' }, ground('row'), box.scale(1.3));

export class UI_PlayerInfoPopUI extends Layout {
  readonly Panel_Mask = dimmed(0.7);
  readonly Button_close = closeButton();
  readonly Button_01 = sideTab('个人信息');
  readonly Button_02 = sideTab('系统设置');
  readonly Button_03 = sideTab('绑定手机');
  readonly Panel_btn = column({ gap: 18 }, this.Button_01, this.Button_02, this.Button_03);

  // who the player is
  readonly image_head = new Image();
  readonly image_frame = headFrame({ icon: this.image_head, size: 290, quality: 5 });
  readonly Text_name = title({ size: 60, color: 'ink', fit: 300 });
  readonly Button_changeName = smallButton('改名');
  readonly image_name_bg = row({ height: 76, gap: 20 }, this.Text_name, this.Button_changeName);
  readonly Text_3 = name('战斗力');
  readonly Text_power_1 = label({ size: 54, color: 'seal' });
  readonly Text_level = label({ size: 34 });
  readonly Text_exp = label({ size: 26, color: 'paper', outline: 4 });
  readonly Progress_exp = progress('green', { width: 300, height: 40 });
  readonly Text_01 = name('用户ID');
  readonly Text_uid = value();
  readonly Text_heroCnt = value();
  readonly Text_vip = value();
  readonly Text_wen = value();
  readonly Text_wu = value();
  readonly Panel_info_1 = column(
    fact(this.Text_01, this.Text_uid),
    fact(name('武将数量'), this.Text_heroCnt),
    fact(name('爵位'), this.Text_vip),
    fact(name('官职(文)'), this.Text_wen),
    fact(name('官职(武)'), this.Text_wu),
  );

  readonly Button_close_Rename = closeButton();
  readonly TextInput_name = input('', { width: 420 });
  readonly Button_determine = primaryButton('确 认');
  readonly image_Rename = area(
    {},
    dimmed(0.4),
    frame(
      '改 名',
      { width: 720, gap: 36 },
      row({ gap: 18 }, label('新的名字'), this.TextInput_name),
      this.Button_determine,
      this.Button_close_Rename,
    ).at({ centerX: 0, centerY: 0 }),
  );

  readonly Panel_info = area(
    PAGE,
    row(
      { gap: 54 },
      column(
        { gap: 16, width: 430 },
        this.image_frame,
        this.image_name_bg,
        row({ gap: 14 }, this.Text_3, this.Text_power_1),
        row(
          { gap: 16 },
          this.Text_level,
          area({ width: 300, height: 40 }, this.Progress_exp, this.Text_exp.at({ centerX: 0, centerY: 0 })),
        ),
      ),
      this.Panel_info_1,
    ).at({ centerX: 0, centerY: 0 }),
  );

  // how the game behaves
  readonly CheckBox_install_1 = checkBox('开启音乐');
  readonly CheckBox_install_2 = checkBox('开启音效');
  readonly Button_1 = choice('游戏公告');
  readonly Button_2 = choice('制作团队');
  readonly Button_VersionSet = choice('查看版本');
  readonly Button_3 = choice('切换账号');
  readonly Button_PrivacySet = choice('隐私协议');
  readonly Button_ChildSet = choice('儿童隐私');
  readonly Button_UserSet = choice('用户协议');
  readonly Button_CancelSet = choice('注销账号');
  readonly Panel_setting = area(
    PAGE,
    column(
      { gap: 24 },
      row({ gap: 24 }, plate(this.CheckBox_install_1), plate(this.CheckBox_install_2)),
      row({ gap: 24 }, this.Button_1, this.Button_2, this.Button_VersionSet, this.Button_3),
      row({ gap: 24 }, this.Button_PrivacySet, this.Button_ChildSet, this.Button_UserSet, this.Button_CancelSet),
    ).at({ centerX: 0, centerY: 0 }),
  );

  // the account's phone
  readonly Text_05 = label('手机号码：');
  readonly TextInput_1 = input('', { width: 480, type: 'number', restrict: '0-9', maxChars: 16 });
  readonly Text_07 = label('获取验证码');
  readonly Button_send = button('点击发送', { width: 216, height: 64 });
  readonly Text_08 = label('60s', { width: 90 });
  readonly Text_06 = label('输入验证码');
  readonly TextInput_2 = input('', { width: 480, type: 'number', restrict: '0-9', maxChars: 16 });
  readonly Button_confirm = primaryButton('绑 定');
  readonly Button_cancel = button('取 消').at({ visible: false });
  readonly Text_get_code = note('*绑定手机号后即可在不同设备上使用手机号和验证码登陆游戏', { size: 26 });
  readonly Panel_mobileBinding = area(
    PAGE,
    column(
      { gap: 36 },
      row({ gap: 24 }, this.Text_05, this.TextInput_1),
      row({ gap: 24 }, this.Text_07, this.Button_send, this.Text_08),
      row({ gap: 24 }, this.Text_06, this.TextInput_2),
      row({ gap: 48 }, this.Button_confirm, this.Button_cancel),
      this.Text_get_code,
    ).at({ centerX: 0, centerY: 0 }),
  );

  readonly image_bg1 = paper(
    SHEET,
    new Image('image/popups/hills.png').at({ left: 8, bottom: 8 }),
    ground('frame'),
    this.Panel_info.at({ centerX: 0, top: 36 }),
    this.Panel_setting.at({ centerX: 0, top: 36 }),
    this.Panel_mobileBinding.at({ centerX: 0, top: 36 }),
    this.Button_close,
    this.Panel_btn.at({ right: -168, top: 72 }),
  );
  readonly image_bg = area({}, this.Panel_Mask, this.image_bg1.at({ centerX: 0, centerY: 0 }));

  // the maker's pages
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
}

REG('ui.UI_PlayerInfoPopUI', UI_PlayerInfoPopUI);
