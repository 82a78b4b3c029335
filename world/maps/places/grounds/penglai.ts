/** 蓬莱: an island among clouds, with five mines and five children who guard them. */
import { mapIds } from '../../../../src/state/ids';
import { skies } from '../../../art/places/daylight';
import { placeIds } from '../../../tables/places';
import { asks, goesTo, says } from '../../events/commands';
import { actor, type EventPlan, folk, person } from '../../events/events';
import { outside } from '../../events/passages';
import { lively } from '../../events/scenery';
import { ferry } from '../../events/services';
import type { Spot } from '../../land/Land';
import { landOf } from '../../land/landscape';
import type { MapPlan } from '../../MapPlan';
import { mineEntrance } from './mines';

/** A child who guards one of the mines, and lets every player in who asks. */
const gatekeeper = (name: string, girl: boolean, at: Spot, mine: number, words: string): EventPlan => {
  const who = folk(girl ? 'girl' : 'boy', name);
  return actor(
    who,
    at,
    {},
    asks(says(who, words), {
      进去看看: [goesTo(mine, mineEntrance, 8)],
      不了: says(who, '那我接着看门。门又不会跑。'),
    }),
  );
};

const land = landOf('Island')
  .lit(skies.immortals, { x: 11.5, y: 5, reach: 5, tone: '#ffe0b0', lamp: '#fff8e8', power: 0.8 })
  .carries('petals');

export const penglai: MapPlan = {
  name: '蓬莱',
  land,
  picture: '!Island',
  music: 'journey',
  battlefield: 'Clouds',
  events: [
    ...outside(
      [
        [10, 13],
        [11, 13],
      ],
      placeIds.jianye,
    ),
    gatekeeper('金童', false, [6, 6], mapIds.goldMine, '金矿在左边洞里。亮得睡不着觉。'),
    gatekeeper('木童', false, [9, 11], mapIds.woodMine, '木矿！石头里挖出木头来，你说怪不怪？'),
    gatekeeper('水童', true, [14, 11], mapIds.waterMine, '水矿凉凉的。别喝，喝了打水嗝。'),
    gatekeeper('火童', false, [17, 6], mapIds.fireMine, '火矿在右边洞里。进去记得把胡子收好。'),
    gatekeeper('土童', true, [17, 10], mapIds.earthMine, '土矿最老实，挖多少给多少。'),
    lively('$crane', [15, 6]),
    lively('$crane', [4, 8]),
    person(
      folk('monk', '蓬莱仙翁'),
      [11, 8],
      { habit: 'strolls' },
      '占了矿的，四个时辰来收。\n被人抢了的，笑一笑，再抢回来。',
    ),
    ferry(folk('priest', '驾鹤人'), [12, 12], '鹤已喂饱。坐稳，别揪毛。'),
  ],
};
