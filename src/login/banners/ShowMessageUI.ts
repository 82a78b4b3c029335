/** Strips for messages about other players, one for each type of message. */
import { REG } from '../../engine/base/registry';
import { area, Image, Layout, Text } from '../../engine/index';
import type { TextProperties } from '../../engine/text/Text';

const STRIP = { width: 1440, height: 80, x: 240, y: 199 };
const LINE = { y: 10, height: 60 };
const WHITE = '#ffffff';
const PALE = '#f7e9b0';
const PLAYER = '#6fe3ef';
const RED = '#ff6a55';
const PLACE = '#a8e6a1';

interface Words extends Partial<Pick<TextProperties, 'align' | 'font' | 'bold'>> {
  x: number;
  width?: number;
  color?: string;
}

function bannerText(text: string, { x, width, color = PALE, ...look }: Words): Text {
  const node = new Text({ text, fontSize: 40, valign: 'middle', font: 'cukai', color, ...look });
  return node.setSize(width ?? null, LINE.height).at({ x, y: LINE.y });
}

const strip = (picture: 1 | 2, ...texts: Text[]) => {
  const back = new Image(`image/UI_Public2_PList.Dir/global_boxbg${picture}.png`);
  return back.at({ ...STRIP, visible: false }).addChildren(...texts);
};

export class ShowMessageUI extends Layout {
  readonly Text_gE1 = bannerText('恭喜玩家', { x: 344, width: 160, align: 'right' });
  readonly Text_playerName = bannerText('', { x: 512, align: 'center', bold: true, color: PLAYER });
  readonly Text_gE2 = bannerText('获得', { x: 806 });
  readonly Text_equipName = bannerText('', { x: 894, width: 333, bold: true, color: RED });
  readonly Image_getEquip = strip(1, this.Text_gE1, this.Text_playerName, this.Text_gE2, this.Text_equipName);

  readonly Text_hero = bannerText('', { x: 301, width: 339, align: 'right', font: 'KaiTi', color: RED });
  readonly Text_level = bannerText('', { x: 645, color: PLAYER });
  readonly Text_getPlace = bannerText('', { x: 920, width: 333, color: PLACE });
  readonly Image_heroAppear = strip(
    2,
    this.Text_hero,
    this.Text_level,
    bannerText('出现在', { x: 795 }),
    this.Text_getPlace,
  );

  readonly Text_hero_leave = bannerText('', {
    x: 342,
    width: 339,
    align: 'right',
    font: 'KaiTi',
    bold: true,
    color: RED,
  });
  readonly Text_hL1 = bannerText('得意洋洋，开心的离开了', { x: 681 });
  readonly Image_heroLeave = strip(2, this.Text_hero_leave, this.Text_hL1);

  readonly Text_heroName = bannerText('', { x: 257, width: 333, align: 'right', bold: true, color: RED });
  readonly Text_playerName1 = bannerText('', { x: 673, bold: true, color: PLAYER });
  readonly Text_pN1 = bannerText('效犬马之劳', { x: 1001 });
  readonly Image_getHero = strip(
    1,
    this.Text_heroName,
    bannerText('愿为', { x: 592 }),
    this.Text_playerName1,
    this.Text_pN1,
  );

  readonly Text_1 = bannerText('', { x: 170, width: 1100, align: 'center', color: WHITE });
  readonly Image_1 = strip(1, this.Text_1);

  readonly Text_sp_1 = bannerText('恭喜', { x: 84 });
  readonly Text_sp_2 = bannerText('', { x: 170, color: PLAYER });
  readonly Text_sp_3 = bannerText('成功将', { x: 403 });
  readonly Text_sp_4 = bannerText('', { x: 532, color: RED });
  readonly Text_sp_5 = bannerText('升品为', { x: 772 });
  readonly Text_sp_6 = bannerText('', { x: 885, color: RED });
  readonly Text_sp_7 = bannerText('实力大增，震动天地', { x: 1048 });
  readonly Image_shengpin = strip(
    1,
    this.Text_sp_1,
    this.Text_sp_2,
    this.Text_sp_3,
    this.Text_sp_4,
    this.Text_sp_5,
    this.Text_sp_6,
    this.Text_sp_7,
  );

  readonly Panel_1 = area(
    { width: 1920, height: 1280 },
    this.Image_1,
    this.Image_getEquip,
    this.Image_heroAppear,
    this.Image_heroLeave,
    this.Image_getHero,
    this.Image_shengpin,
  );

  constructor() {
    super();
    this.compose(this.Panel_1.at({ centerX: 0, centerY: 0 }));
  }
}

REG('ui.ShowMessageUI', ShowMessageUI);
