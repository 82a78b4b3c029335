/**
 * What opens at which step of the main story, as soon as the step has ended. A chapter is about what somebody plays in a
 * day, so none of them brings more than two new things; what the first fights need anyway doesn't count.
 */
export interface Opening {
  /** The main menu's sign that appears before the player and flies to its place. */
  button: string;
  /** What `PlotGuide` unlocks for it: the button itself, and for a place the panel where all of them lie. */
  guides: readonly string[];
  /** Why it opens now, and what to try there first. */
  reason?: readonly string[];
  /** Belongs to every fight. */
  isTool?: boolean;
  /** The tactics mode has nothing behind it. */
  onMapsOnly?: boolean;
}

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
      guides: ['LeiTai'],
      reason: ['新兵争着比谁力气大，谁也不服谁。\n演武场的鼓已经敲响，那里专治不服。'],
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
      button: 'Button_search',
      guides: ['Achieve'],
      reason: ['博望一把火，把你的名字也烧上了天下英雄榜。', '榜单只挂在官道上。\n出了城门，右下角便能看见「排行」。'],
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
      button: 'Button_TeHuiLiBao',
      guides: ['TeHuiLiBao'],
      reason: ['随军商贩也挤过了桥，怀里抱着几箱存货：\n“特惠！不是我大方，是扛不动了！”'],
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
      reason: ['江上漂来一片竹简，画着海外仙山：\n“五座宝矿，先到先得。看门的童子很凶。”'],
    },
  ],
};
