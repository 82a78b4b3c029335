/**
 * Features that the main story opens, in this order: one after each chapter of the first evening, then about two with
 * the chapter of each day. When a player finishes several chapters in one day, people only hint at the features beyond
 * `MOST_IN_A_DAY`. These open on the next day, wherever the player is.
 */
import type { PlotGuide } from '../../../src/screens/menu/guide/PlotGuide';
import type { UI_Shy_MainUI } from '../../../src/screens/menu/hud/UI_Shy_MainUI';
import type { RewardObject } from '../../../src/state/rows';
import type { AdviceTitle } from '../../tables/advice';
import { goods } from '../../tables/build';
import { itemIds } from '../../tables/items/ids';
import { placeIds } from '../../tables/places';
import type { DailyDeed } from '../days';

export const MOST_IN_A_DAY = 3;

/** Operations that open the screens of towns: the drill of legions, the carnival of lanterns, the furnace. */
export const townScreens = ['showManoeuvre', 'showCarnivalView', 'showEquipSmelt'] as const;
export type TownScreen = (typeof townScreens)[number];

type Guide = keyof typeof PlotGuide extends infer Name
  ? Name extends `set${infer Guide}Visible`
    ? Guide
    : never
  : never;

export interface Opening {
  /** Step of the main story after which it opens. */
  after: string;
  /** Button of the main menu, which appears in front of the player and flies to its place. */
  button?: keyof UI_Shy_MainUI & `Button_${string}`;
  /** Parts of the menu that `PlotGuide` unlocks: the button itself, and parts that belong to it. */
  guides?: readonly Guide[];
  /** True for something that only fights in formation need. On realms of wars, it appears without a word. */
  isForLines?: true;
}

/** Openings that the first fights need. They never wait for the next day. */
export const tools: readonly Opening[] = [
  { after: '1-1', button: 'Button_hero', guides: ['Hero'] },
  { after: '1-2', button: 'Button_soldier', guides: ['Formation'], isForLines: true },
  { after: '1-3', button: 'Button_equipment', guides: ['Equip'] },
];

/** Deeds that the server counts only for first errands. */
export type FirstDeed =
  | 'openingGift'
  | 'search'
  | 'sign'
  | 'notice'
  | 'plant'
  | 'post'
  | 'seePacks'
  | 'seeCarnival'
  | 'tower'
  | 'enlist'
  | 'worldBoss'
  | 'mine'
  | 'seeFurnace';

/** A short errand for which the player uses the new feature once. The mission book shows it and leads there. */
export interface FirstErrand {
  name: string;
  /** The task in a few words. */
  short: string;
  story: string;
  deed: DailyDeed | FirstDeed;
  reward: RewardObject;
  /** Map and tile where somebody waits. */
  place?: [map: number, x: number, y: number];
  /** True if the errand doesn't exist in the tactics mode, which has other battles. */
  onMapsOnly?: boolean;
}

export interface Feature extends Opening {
  /** Number by which the maps ask the server whether the feature may open today. */
  id: number;
  /** Screen that people in the towns open from then on. */
  screen?: TownScreen;
  /** True if the feature doesn't exist in the tactics mode. */
  onMapsOnly?: boolean;
  /** Number of the player's first days after which it is over; missing for what stays. */
  days?: number;
  /** Texts that say why it opens now, and what to try first. */
  reason: readonly string[];
  /** Other texts for realms of wars, where `reason` would promise what doesn't exist there. */
  reasonInWars?: readonly string[];
  /** Text that hints at the feature when it has to wait for the next day. */
  rumour: string;
  errand: FirstErrand;
  /** Advice that comes with the feature. */
  advice?: AdviceTitle;
  /** Daily tasks that need the feature. */
  tasks?: readonly DailyDeed[];
}

/** Number by which the maps ask the server whether a feature is over. */
export const endNumberOf = (feature: number): number => 700 + feature;

/**
 * Number by which smiths tell the server that the player has seen their furnace. The first errand asks for no more:
 * for weeks he doesn't own four pieces that it takes.
 */
export const FURNACE_SEEN = 900;

/** Number of days with gifts for a new player. */
export const GIFT_DAYS = 7;

const { strengthenStone, expFruit, bronzeOrder, meritScroll, sweepOrder, fertiliser, firstSeedling } = itemIds;
const things = (...pairs: [number, number][]): RewardObject => ({ items: goods(...pairs) });

export const features: readonly Feature[] = [
  {
    id: 104,
    after: '1-4',
    button: 'Button_activity',
    guides: ['Activity'],
    reason: ['关羽留下一本日课：点卯，练兵，喂马。\n做完一样勾一样，军需官见勾发赏。'],
    reasonInWars: ['关羽留下一本日课，只写了一条：点卯。\n天天画押，军需官天天发赏。'],
    rumour: '关羽灯下写着什么，见你来，合上了本子：\n“墨还没干。明日给你。”',
    errand: {
      name: '头一回点卯',
      short: '在「活动」里签到',
      story: '日课第一条：点卯。关羽在旁边批了两个小字：“勿迟。”',
      deed: 'sign',
      reward: { addGold: 1500, ...things([bronzeOrder, 3]) },
    },
  },
  {
    id: 101,
    after: '2-4',
    button: 'Button_XingXia',
    guides: ['FastGo', 'XingXia'],
    reason: ['破黄巾的名声一传开，求助的帖子贴满了行侠驿。\n四弟脚程快，点开「神行」，去行侠驿揭一张榜罢。'],
    rumour: '一个驿卒跑来，弯着腰喘了半天：\n“有……有榜……明日，明日再说！”',
    errand: {
      name: '第一张榜',
      short: '揭行侠驿的榜，把事办妥',
      story: '点「神行」，一抬脚就到。榜上求的是“会跑腿、不怕累、不多问”的侠士。你三样占了两样，够了。',
      deed: 'notice',
      reward: { addGold: 1000, ...things([sweepOrder, 3]) },
    },
  },
  {
    id: 102,
    after: '7-3',
    button: 'Button_QiTianLe',
    guides: ['QiTianLe'],
    days: GIFT_DAYS,
    reason: ['涿县父老托人追到洛阳：七日的贺礼，一日一份。\n“天天来啊！不来，可就便宜张屠户了。”'],
    rumour: '涿县来人抱着箱子躲进了巷口：\n“别看别看，明日才轮到你看！”',
    onMapsOnly: true,
    errand: {
      name: '却之不恭',
      short: '在「七天乐」领一份礼',
      story: '父老们说了，礼不收，人不散。这会儿门口已站了三十多位。',
      deed: 'openingGift',
      reward: { addFood: 1000, ...things([expFruit, 2]) },
    },
  },
  {
    id: 103,
    after: '8-1',
    button: 'Button_set_0',
    guides: ['Auto'],
    reason: ['西凉游骑三五成群，专等落单的人。\n与其等他们找来，不如先找上门去。'],
    rumour: '联军的老斥候磨着一双新靴：\n“找敌人，也有找敌人的门道。明日教你。”',
    onMapsOnly: true,
    errand: {
      name: '先下手为强',
      short: '在虎牢关「寻敌」，胜一场',
      story:
        '老斥候说，野地里的敌人，你不找他，他找你。累了就点「离线」去睡，弟兄们替你接着打。体力歇五个时辰，自会养满。',
      deed: 'search',
      reward: { addGold: 1500, ...things([strengthenStone, 5]) },
    },
  },
  {
    id: 105,
    after: '8-3',
    button: 'Button_ZhuangYuan',
    guides: ['ZhuangYuan'],
    reason: ['诸侯散了，涿县父老凑出城外一座荒庄，硬要塞给你：\n“种点什么罢。地闲着，人心就慌。”'],
    rumour: '父老们围着一张地契按手印，按到一半天黑了：\n“剩下的，明日接着按！”',
    advice: '经营庄园',
    tasks: ['train'],
    errand: {
      name: '种下去再说',
      short: '在庄园种下一棵树苗',
      story: '庄头看了看你的手，又看了看锄头：“东家，那头是柄。北头挨着路的两块地，开荒不要钱。”',
      deed: 'plant',
      reward: { addFood: 2000, ...things([fertiliser, 3], [firstSeedling, 2]) },
    },
  },
  {
    id: 107,
    after: '9-1',
    button: 'Button_guanzhi',
    guides: ['GuanZhi'],
    reason: ['曹操翻着功劳簿，忽然抬起头：\n“你打了这许多仗，竟还没有一官半职？”'],
    rumour: '曹操翻着功劳簿，在你的名字下画了一道，又放下了笔：\n“此事……明日再议。”',
    onMapsOnly: true,
    errand: {
      name: '一官半职',
      short: '升任一级官职',
      story: '文职管笔，武职管刀，都没有俸禄。曹操说，贵在有印。',
      deed: 'post',
      reward: { addGold: 3000, ...things([meritScroll, 2]) },
    },
  },
  {
    id: 114,
    after: '9-3',
    screen: 'showEquipSmelt',
    reason: ['官渡一仗，折断的刀枪堆成了山。各城铁匠连夜砌起了熔炉。\n旧兵刃别扔，炼得好，便是神兵。'],
    rumour: '城里的铁匠都关了门，门缝里透着火光：\n“砌炉子呢！旧刀留着，明日来看！”',
    errand: {
      name: '旧刀别扔',
      short: '看铁匠开炉熔炼',
      story: '老铁匠拍拍新炉子：“四件进去，一件出来。少的三件？在那一件里头。”',
      deed: 'seeFurnace',
      place: [placeIds.zhuoxian, 30, 13],
      reward: { addGold: 5000, ...things([strengthenStone, 20]) },
    },
  },
  {
    id: 106,
    after: '3-2',
    button: 'Button_LeiTai',
    guides: ['LeiTai', 'Achieve'],
    reason: [
      '新兵争着比谁力气大，谁也不服谁。\n演武场的鼓已经敲响，那里专治不服。',
      '天下英雄的榜单，则挂在官道上。\n出了城门，右下角便能看见「排行」。',
    ],
    rumour: '校场边有人在蒙一面新鼓，越敲越不满意：\n“今夜再紧一紧，明日开擂！”',
    advice: '演武扬名',
    tasks: ['arena'],
    errand: {
      name: '专治不服',
      short: '到演武场挑战一次',
      story: '上了台，胜负都算数。下了台，只算谁请客。',
      deed: 'arena',
      onMapsOnly: true,
      reward: { addGold: 2000, ...things([meritScroll, 2]) },
    },
  },
  {
    id: 108,
    after: '3-4',
    button: 'Button_TeHuiLiBao',
    guides: ['TeHuiLiBao'],
    reason: ['新野收留流民，也招来了四方的生意。\n商贩们摆出压箱底的好货，看看又不要钱。'],
    rumour: '商队在城外扎了营，箱子上盖着油布：\n“明日开箱。今日偷看的，加价！”',
    errand: {
      name: '看看又不要钱',
      short: '打开「礼包」看一眼',
      story: '掌柜的说：“进来的都是客，走的时候手别空着就行。”',
      deed: 'seePacks',
      reward: things([expFruit, 3]),
    },
  },
  {
    id: 109,
    after: '4-3',
    screen: 'showCarnivalView',
    reason: ['打了胜仗，家家都想点灯。涿县灯市重开，\n掌柜托人带话：“最亮的那一盏，等你来点。”'],
    rumour: '听说涿县的竹篾和油纸都卖空了。\n问买去做什么，人人都说：“明晚就知道。”',
    errand: {
      name: '最亮的一盏',
      short: '到涿县灯市看灯',
      story: '灯市掌柜守着一盏没点的灯，谁来借火都不给。',
      deed: 'seeCarnival',
      place: [placeIds.zhuoxian, 22, 20],
      reward: { addFood: 2000, ...things([expFruit, 3]) },
    },
  },
  {
    id: 110,
    after: '5-1',
    button: 'Button_zhengLianTa',
    guides: ['ZhenNianTa'],
    onMapsOnly: true,
    reason: ['过了江的老僧回头合十：\n“心里放不下的，去镇念塔里打一架，便放下了。”'],
    rumour: '过了江的老僧回头看你，欲言又止：\n“施主今日太累。有座塔，明日再说与你听。”',
    tasks: ['sweep'],
    errand: {
      name: '放不下的',
      short: '在镇念塔打一场，输了也算',
      story: '守塔人说，来的人都想赢。赢了的，都还会再来。',
      deed: 'tower',
      reward: { addGold: 4000, ...things([sweepOrder, 5]) },
    },
  },
  {
    id: 111,
    after: '5-3',
    screen: 'showManoeuvre',
    reason: ['天子在西园点兵，各路军团都要派人比试。\n涿县的校尉托人捎话：你那二十名弓手，等急了！'],
    rumour: '快马自洛阳来，信上只有半句：“天子欲于西园……”\n后半句，说是明日的马送。',
    advice: '西园点兵',
    errand: {
      name: '等急了的弓手',
      short: '到涿县点兵，训练一批士兵',
      story: '校尉说，弓手们闲得把校场的麻雀都数清了，一共四十一只。',
      deed: 'enlist',
      place: [placeIds.zhuoxian, 24, 18],
      reward: { addFood: 4000, ...things([bronzeOrder, 5]) },
    },
  },
  {
    id: 112,
    after: '6-2',
    button: 'Button_QingLong',
    guides: ['QingLong'],
    reason: ['送箭的渔夫说，青龙潭近来夜夜水响。\n会看天象的都去过了，还差一个会打架的。'],
    rumour: '送箭的渔夫收了船钱，压低声音：\n“我见过一样东西……不说了，说了你今夜别想睡。”',
    advice: '讨伐战魂',
    errand: {
      name: '水响的缘故',
      short: '到青龙潭讨伐一次战魂',
      story: '渔夫在潭边立了块牌子：“此处无鱼。”下面又添了一行：“鱼也怕。”',
      deed: 'worldBoss',
      onMapsOnly: true,
      reward: { addGold: 5000, ...things([meritScroll, 3]) },
    },
  },
  {
    id: 113,
    after: '6-4',
    button: 'Button_PengLai',
    guides: ['PengLai'],
    onMapsOnly: true,
    reason: ['江上漂来一片竹简，画着海外仙山：\n“五座宝矿，先到先得。看门的童子很凶。”'],
    rumour: '江上漂来半片竹简，画着半座山。\n看水势，另外半片明日才到。',
    errand: {
      name: '先到先得',
      short: '在蓬莱占下一座矿',
      story: '看门的童子说，上一个来的人也说自己只是看看。',
      deed: 'mine',
      reward: { addGold: 5000, ...things([expFruit, 5]) },
    },
  },
];
