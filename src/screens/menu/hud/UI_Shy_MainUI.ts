/**
 * Layout of the main menu: buttons around the map, in the form of signs. Those for every day stand along the bottom,
 * offers below the purse, journeys at the left, beside the panel of far places.
 */
import { closeHint } from '../../../app/popups/layouts/shared';
import { REG } from '../../../engine/base/registry';
import { stageSize } from '../../../engine/display/stageSize';
import { area, Box, Button, type DisplayNode, Image, Layout, phoneZoom, row, title } from '../../../engine/index';
import { type Badge, badge } from './badge';
import { Halo } from './Halo';

const EDGE = 20;
export const picture = (name: string) => `image/UI_Public2_PList.Dir/${name}.png`;

/** Height of the letters on a sign. They decide how much larger the signs are on a phone. */
const LETTERS = 28;
/** Width of the stage that has just room for all signs in their usual size. */
const FULL = 1920;
/** A length on the menu as it is on this screen. Signs grow only where a wide stage has room for larger ones. */
export const scaledLength = (side: number) => Math.round(side * Math.min(phoneZoom(LETTERS), stageSize.width / FULL));
/** Size of a sign. Its picture is larger, so that it stays sharp when a new button is announced. */
const signSize = () => ({ width: scaledLength(112), height: scaledLength(127) });
/** Size of the mission's sign, which leads on through the story and is the largest. */
const mainSignSize = () => ({ width: scaledLength(132), height: scaledLength(150) });
/** Top of the signs below the purse. */
export const UPPER_TOP = 102;
/** Distance from one sign of a column to the next. */
export const SIGN_STEP = 144;

const sign = (name: string, ...children: readonly DisplayNode[]) => {
  const button = new Button(picture(name));
  const { width, height } = signSize();
  button.setSize(width, height);
  button.addChildren(...children);
  return button;
};
/** A sign whose name turns red while something waits behind it. */
const signWithDot = (name: string, dot: Badge) => {
  const button = sign(name, dot);
  button.states = 2;
  return button;
};
/** A sign that stays lit while its panel is open. */
const litSign = (name: string, size = signSize()) => {
  const button = new Button(picture(name), 2);
  button.setSize(size.width, size.height);
  return button;
};
const coverPicture = (name: string) =>
  new Image(picture(name)).at({ ...signSize(), visible: false, mouseEnabled: false });
/** An area across the stage, but for a margin. Presses between its buttons reach the map. */
const span = (height: number, ...children: readonly DisplayNode[]) =>
  area({ width: stageSize.width - 2 * EDGE, height }, ...children).at({ left: EDGE, bottom: EDGE, mouseThrough: true });

export class UI_Shy_MainUI extends Layout {
  readonly image_hero_redpoint = badge();
  readonly image_tehuilibao_redpoint = badge();
  readonly image_activity_redpoint = badge();
  readonly image_qitianle_redpoint = badge();
  readonly image_head = coverPicture('RoduVedButton');
  readonly image_head_1 = coverPicture('GuoJiaButton');
  readonly firstPayTurn = new Halo(signSize().width);

  readonly Button_FirstPayRMB = sign('RoduVedButton', this.firstPayTurn, this.image_head, this.image_head_1);
  readonly Button_TeHuiLiBao = signWithDot('icon_TeHuiLiBao', this.image_tehuilibao_redpoint);
  readonly Button_activity = signWithDot('icon1_4', this.image_activity_redpoint);
  readonly Button_search = sign('icon_list');
  readonly Button_guanzhi = sign('guanzhi');
  readonly Button_set_0 = sign('auto');
  /** Place of two signs, of which at most one shows. */
  readonly Box_search = area(signSize(), this.Button_search, this.Button_set_0);
  readonly Button_Mission = sign('icon_mission').at(mainSignSize());
  readonly Button_equipment = sign('icon1_2');
  readonly Button_soldier = sign('icon1_3');
  readonly Button_hero = signWithDot('icon1_1', this.image_hero_redpoint);
  /** Signs in the order in which the story opens them, from the corner on. So a new sign moves none of the others. */
  readonly Bottom_box = row(
    { width: stageSize.width - 2 * EDGE, height: mainSignSize().height, gap: 10, justify: 'end', align: 'end' },
    this.Button_guanzhi,
    this.Box_search,
    this.Button_equipment,
    this.Button_soldier,
    this.Button_hero,
    this.Button_Mission,
  ).at({ left: EDGE, bottom: EDGE, mouseThrough: true });
  readonly Top_box = row({ gap: 10 }, this.Button_TeHuiLiBao, this.Button_activity, this.Button_FirstPayRMB).at({
    right: EDGE,
    top: UPPER_TOP,
    mouseThrough: true,
  });

  /** A dot that never has a number is small. */
  readonly red_point = badge().scale(0.6).at({ right: 8, top: 2 });
  readonly Button_Manoeuvre = signWithDot('mainicon_manoeuvere', this.red_point);
  readonly Button_Tips = sign('tips');
  readonly Button_FastGo = litSign('ShenXingIcon');
  readonly Bottom_box_left = span(620, this.Button_Tips, this.Button_Manoeuvre, this.Button_FastGo);

  readonly image_head_2 = coverPicture('ZhaoYunButton');
  readonly image_head_3 = coverPicture('LvBuButton');
  readonly image_ZhaoYunGettingText = wordsUnder('image_ZhaoYunGettingText');
  readonly image_ZhaoYunGotText = wordsUnder('image_ZhaoYunGotText');
  readonly image_LvBuGettingText = wordsUnder('image_LvBuGettingText');
  readonly image_LvBuGotText = wordsUnder('image_LvBuGotText');
  readonly qiTianLeHeroTurn = new Halo(signSize().width);
  readonly Button_QiTianLeHero = sign(
    'ButtonBG',
    this.qiTianLeHeroTurn,
    this.image_head_2,
    this.image_head_3,
    this.image_ZhaoYunGettingText,
    this.image_ZhaoYunGotText,
    this.image_LvBuGettingText,
    this.image_LvBuGotText,
  );
  readonly Button_QiTianLe = signWithDot('Icon_QiTianLe', this.image_qitianle_redpoint);
  readonly Button_ExchageShop = sign('Icon_ExchangeShop');
  readonly Bottom_box_right = span(
    stageSize.height - EDGE,
    this.Button_QiTianLeHero,
    this.Button_QiTianLe,
    this.Button_ExchageShop,
  );

  readonly Button_ZhuangYuan = sign('zhuangyuanButton');
  readonly Button_XingXia = sign('XingXiaButton');
  readonly Button_zhengLianTa = sign('ZhenLianTaIcon');
  readonly Button_LeiTai = sign('LeiTaiIcon');
  readonly Button_QingLong = sign('QingLongIcon');
  readonly Button_PengLai = sign('PengLaiIcon');
  readonly FastGo_bg = row(
    { gap: 14, padding: [12, 36] },
    new Image(picture('Tips_BG_New')).at({ left: 0, right: 0, top: 0, bottom: 0 }),
    this.Button_ZhuangYuan,
    this.Button_XingXia,
    this.Button_zhengLianTa,
    this.Button_LeiTai,
    this.Button_QingLong,
    this.Button_PengLai,
  );

  readonly main_hide_btn = litSign('main_hide_btn', { width: 96, height: 48 }).at({ centerX: 0, bottom: 0 });
  readonly main_show_btn = litSign('main_show_btn', { width: 96, height: 48 }).at({ centerX: 0, bottom: 0 });
  readonly panel_visibel = area(
    { width: 180, height: 50 },
    new Image(picture('main_bg')).at({ left: 0, right: 0, bottom: 0, height: 40 }),
    this.main_hide_btn,
    this.main_show_btn,
  ).at({ centerX: 0, bottom: 0 });

  /** Darkness behind a new button. It covers the whole stage, however wide or tall the window is. */
  readonly panel_newfunction = new Box().at({
    width: Math.max(2400, stageSize.width),
    height: Math.max(1710, stageSize.height),
    alpha: 0.7,
    solid: true,
    anchorX: 0.5,
    anchorY: 0.5,
  });
  readonly Image_bg_light = new Image(picture('texiao')).at({
    anchorX: 0.5,
    anchorY: 0.5,
    scaleX: 1.5,
    scaleY: 1.5,
    mouseEnabled: false,
  });
  readonly text_newfunction = title('新功能开启', { size: 72, outline: 6 }).at({
    anchorX: 0.5,
    anchorY: 0.5,
    mouseEnabled: false,
  });
  readonly hint_newfunction = closeHint().at({ anchorX: 0.5, anchorY: 0.5, mouseEnabled: false });
  readonly Bottom_box_new = area(
    {},
    this.panel_newfunction,
    this.Image_bg_light,
    this.text_newfunction,
    this.hint_newfunction,
  );
  readonly icon_big = new Image().at({ anchorX: 0.5, anchorY: 0.5, mouseEnabled: false });
  readonly Bottom_box_new_1 = area({}, this.Bottom_box_new, this.icon_big).at({ visible: false });

  constructor() {
    super();
    this.mouseThrough = true;
    this.panel_newfunction.fill = '#0c0807';
    this.compose(
      this.Bottom_box_left,
      this.Bottom_box_right,
      this.Bottom_box,
      this.Top_box,
      this.FastGo_bg.at({ left: 160, bottom: EDGE - 12 }),
      this.panel_visibel,
      this.Bottom_box_new_1.place(0, 0),
    );
  }
}

function wordsUnder(name: string): Image {
  return new Image(picture(name)).at({ centerX: 0, bottom: -4, visible: false, mouseEnabled: false });
}

REG('ui.UI_Shy_MainUI', UI_Shy_MainUI);
