/**
 * What opens at which step of the main story, as soon as the step has ended. A chapter is about what somebody plays in a
 * day, so none of them brings more than two new things; what the first fights need anyway doesn't count.
 */
export interface Opening {
  /** The main menu's sign that appears before the player and flies to its place. */
  button?: string;
  /** What `PlotGuide` unlocks for it: the button itself, and what belongs to it. */
  guides?: readonly string[];
  /** Screens that people in the towns open from then on. */
  people?: readonly TownScreen[];
  /** Why it opens now, and what to try there first. */
  reason?: readonly string[];
  /** Belongs to every fight. */
  isTool?: boolean;
  /** The tactics mode has nothing behind it. */
  onMapsOnly?: boolean;
}

/** The drill of legions, the carnival of lanterns, the melting of old arms: as the game's manager calls them. */
export const townScreens = ['showManoeuvre', 'showCarnivalView', 'showEquipSmelt'] as const;
export type TownScreen = (typeof townScreens)[number];

export const MOST_IN_A_CHAPTER = 2;

/** By chapter and step. */
export const openings: Readonly<Record<string, readonly Opening[]>> = {
  '1-1': [{ button: 'Button_hero', guides: ['Hero'], isTool: true }],
  '1-2': [{ button: 'Button_soldier', guides: ['Formation'], isTool: true }],
  '1-3': [{ button: 'Button_equipment', guides: ['Equip'], isTool: true }],
  '1-4': [
    {
      button: 'Button_XingXia',
      guides: ['FastGo', 'XingXia'],
      reason: ['四人结义的事一传开，求助的帖子贴满了行侠驿。\n四弟脚程快，顺路揭一张榜罢。'],
    },
    {
      button: 'Button_QiTianLe',
      guides: ['QiTianLe'],
      reason: ['涿县父老凑了七日的贺礼，一日一份。\n“天天来啊！不来，可就便宜张屠户了。”'],
      onMapsOnly: true,
    },
  ],
  '2-1': [
    {
      button: 'Button_set_0',
      guides: ['Auto'],
      reason: ['巡营的力士三五成群，专等落单的人。\n与其等他们找来，不如先找上门去。'],
      onMapsOnly: true,
    },
  ],
  '2-3': [
    {
      button: 'Button_activity',
      guides: ['Activity'],
      reason: ['关羽留下一本日课：点卯，练兵，喂马。\n做完一样勾一样，军需官见勾发赏。'],
    },
  ],
  '3-1': [
    {
      button: 'Button_ZhuangYuan',
      guides: ['ZhuangYuan'],
      reason: ['父老们凑出城外一座荒庄，硬要塞给你：\n“种点什么罢。地闲着，人心就慌。”'],
    },
  ],
  '3-2': [
    {
      button: 'Button_LeiTai',
      guides: ['LeiTai', 'Achieve'],
      reason: [
        '新兵争着比谁力气大，谁也不服谁。\n演武场的鼓已经敲响，那里专治不服。',
        '天下英雄的榜单，则挂在官道上。\n出了城门，右下角便能看见「排行」。',
      ],
    },
  ],
  '4-1': [
    {
      button: 'Button_guanzhi',
      guides: ['GuanZhi'],
      reason: ['军师合上名册，忽然又翻开：\n“明月打了这许多仗，竟还没有一官半职？”'],
      onMapsOnly: true,
    },
  ],
  '4-3': [
    {
      button: 'Button_TeHuiLiBao',
      guides: ['TeHuiLiBao'],
      people: ['showCarnivalView'],
      reason: ['博望一把火，照得家家都想点灯。\n涿县灯市重开，商贩们也摆出了压箱底的好货。'],
    },
  ],
  '5-1': [
    {
      button: 'Button_zhengLianTa',
      guides: ['ZhenNianTa'],
      reason: ['过了江的老僧回头合十：\n“心里放不下的，去镇念塔里打一架，便放下了。”'],
    },
  ],
  '5-3': [
    {
      people: ['showManoeuvre'],
      reason: ['天子在西园点兵，各路军团都要派人比试。\n涿县的教头托人捎话：你那二十名弓手，等急了！'],
    },
  ],
  '6-2': [
    {
      button: 'Button_QingLong',
      guides: ['QingLong'],
      reason: ['送箭的渔夫说，青龙潭近来夜夜水响。\n会看天象的都去过了，还差一个会打架的。'],
    },
  ],
  '6-4': [
    {
      button: 'Button_PengLai',
      guides: ['PengLai'],
      people: ['showEquipSmelt'],
      reason: [
        '江上漂来一片竹简，画着海外仙山：\n“五座宝矿，先到先得。看门的童子很凶。”',
        '各城铁匠听说有矿，连夜砌起了熔炉。\n旧兵刃别扔，炼得好，便是神兵。',
      ],
    },
  ],
};
