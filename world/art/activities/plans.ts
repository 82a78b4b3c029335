/** Scenes of the activities' banners, by the type of the activity: the place, the hour, and a hero or a thing. */
import type { ActivityType } from '../../../src/net/routes/activities';
import { emblem } from '../emblems/emblem';
import { lots } from '../icons/forms';
import type { Scene } from './scene';

const town = [
  ['willow', 0.5, 0.8],
  ['tavern', 0.62, 0.75],
  ['lanternPost', 0.74, 0.8],
] as const;
const gate = [
  ['pine', 0.52, 0.7],
  ['cityGate', 0.66, 0.5],
  ['flagShu', 0.56, 0.7],
] as const;
const fields = [
  ['farmhouse', 0.56, 0.7],
  ['haystack', 0.66, 0.8],
  ['cart', 0.74, 0.7],
] as const;
/** This scene stands farther to the right, because two times stand in one line at its left. */
const granary = [
  ['haystack', 0.685, 0.8],
  ['farmhouse', 0.755, 0.7],
] as const;
const camp = [
  ['tentShu', 0.54, 0.75],
  ['flagShu', 0.62, 0.75],
  ['commandTent', 0.7, 0.65],
] as const;
const court = [
  ['stoneLionLeft', 0.52, 0.7],
  ['courtHall', 0.65, 0.5],
  ['blossom', 0.77, 0.7],
] as const;
const market = [
  ['fruitStall', 0.55, 0.75],
  ['clothStall', 0.68, 0.75],
  ['baskets', 0.77, 0.8],
] as const;
const garden = [
  ['blossom', 0.53, 0.85],
  ['pavilion', 0.65, 0.7],
  ['blossomWhite', 0.76, 0.8],
] as const;

export const banners: Readonly<Record<ActivityType | 'referral', Scene>> = {
  vipReward: { time: 'dusk', things: court, hero: '刘备' },
  consumeYuanbaoActivity: { time: 'night', things: town, lanterns: true, hero: '貂蝉' },
  consumeFoodActivity: { time: 'day', things: granary, hero: '张飞' },
  payRMB: { time: 'dusk', things: gate, heap: true, hero: '刘备' },
  everyDayRMBRewards: { time: 'night', things: garden, hero: '孙尚香' },
  danchong: { time: 'day', things: court, hero: '诸葛亮' },
  favorRMB: { time: 'day', things: market, hero: '小乔' },
  growGift: { time: 'day', things: camp, hero: '赵云' },
  tehuilibao: { time: 'night', things: market, lanterns: true, emblem: emblem(['present', 'red']) },
  yuekaActivity: { time: 'night', things: garden, hero: '貂蝉' },
  zhekouShop: { time: 'dusk', things: market, lanterns: true, hero: '大乔' },
  shopActivity: { time: 'day', things: market, hero: '鲁肃' },
  luckyTurnTableYuanbao: {
    time: 'night',
    things: court,
    lanterns: true,
    emblem: emblem(['ingotTop', 'goldLight'], ['ingot', 'gold']),
  },
  luckyTurnTableGold: { time: 'dusk', things: town, emblem: emblem(['coin', 'gold']) },
  luckyTurnTableItem: { time: 'snow', things: camp, emblem: emblem(['tiger-head', 'goldLight']) },
  consumeFoodRank: { time: 'day', things: fields, emblem: emblem(['laurels-trophy', 'gold']) },
  xiaoHaoRanking: { time: 'night', things: court, emblem: emblem(['laurels-trophy', 'gold']) },
  payRMBRank: { time: 'dusk', things: gate, emblem: emblem(['laurels-trophy', 'gold']) },
  sevenDays: { time: 'night', things: garden, lanterns: true, hero: '关羽' },
  huiguiVipActivity: { time: 'dusk', things: gate, hero: '诸葛亮' },
  huiguiDayActivity: { time: 'day', things: camp, hero: '黄忠' },
  holidayExchange: { time: 'night', things: market, lanterns: true, emblem: emblem(['dumpling-bao', 'paper']) },
  giftCode: { time: 'dusk', things: town, emblem: emblem(['scroll-unfurled', 'paper']) },
  referral: {
    time: 'dusk',
    moon: [-200, 0, 1],
    things: [
      ['blossom', 0.52, 0.85],
      ['blossomWhite', 0.95, 0.85],
    ],
    hero: '张飞',
  },
  giftCount: { time: 'night', things: garden, lanterns: true, emblem: emblem(...lots('red', '签')) },
};
