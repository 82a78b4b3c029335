/** The maps that the server hands out when a player comes to a place. */
import { mapIds } from '../../src/state/ids';
import type { MapRecord } from '../../src/state/rows';
import { placeIds } from '../tables/places';
import { news } from './events/news';
import { type MapPlan, mapRecord } from './MapPlan';
import { bowang } from './places/bowang';
import { changban } from './places/changban';
import { chaisang } from './places/cities/chaisang';
import { changan } from './places/cities/changan';
import { changsha } from './places/cities/changsha';
import { chengdu } from './places/cities/chengdu';
import { hanzhong } from './places/cities/hanzhong';
import { jiangling } from './places/cities/jiangling';
import { jianye } from './places/cities/jianye';
import { luoyang } from './places/cities/luoyang';
import { xiangyang } from './places/cities/xiangyang';
import { xiapi } from './places/cities/xiapi';
import { xuchang } from './places/cities/xuchang';
import { ye } from './places/cities/ye';
import { arena } from './places/grounds/arena';
import { errandsYard } from './places/grounds/errands';
import { houses } from './places/grounds/houses';
import { manor } from './places/grounds/manor';
import { mineMountain } from './places/grounds/mineMountain';
import { mines } from './places/grounds/mines';
import { northPalace } from './places/grounds/northPalace';
import { penglai } from './places/grounds/penglai';
import { qinglong } from './places/grounds/qinglong';
import { quietRoom } from './places/grounds/quietRoom';
import { tower } from './places/grounds/tower';
import { guangzong } from './places/guangzong';
import { hulaoPass } from './places/hulaoPass';
import { inn } from './places/inn';
import { orchard } from './places/orchard';
import { realm } from './places/realm';
import { redCliffs } from './places/redCliffs';
import { start } from './places/start';
import { tavern } from './places/tavern';
import { turbanCamp } from './places/turbanCamp';
import { xinye } from './places/xinye/index';
import { zhuoxian } from './places/zhuoxian';

const plans: readonly (readonly [id: number, plan: MapPlan])[] = [
  [mapIds.realm, realm],
  [placeIds.start, start],
  [placeIds.zhuoxian, zhuoxian],
  [placeIds.orchard, orchard],
  [placeIds.turbanCamp, turbanCamp],
  [placeIds.guangzong, guangzong],
  [placeIds.xinye, xinye],
  [placeIds.xiangyang, xiangyang],
  [placeIds.jiangling, jiangling],
  [placeIds.changsha, changsha],
  [placeIds.xiapi, xiapi],
  [placeIds.chaisang, chaisang],
  [placeIds.hanzhong, hanzhong],
  [placeIds.ye, ye],
  [placeIds.xuchang, xuchang],
  [placeIds.chengdu, chengdu],
  [placeIds.jianye, jianye],
  [placeIds.changan, changan],
  [placeIds.luoyang, luoyang],
  [placeIds.bowang, bowang],
  [placeIds.hulaoPass, hulaoPass],
  [placeIds.changban, changban],
  [placeIds.redCliffs, redCliffs],
  [placeIds.inn, inn],
  [placeIds.tavern, tavern],
  [placeIds.arena, arena],
  [placeIds.errands, errandsYard],
  [mapIds.tower, tower],
  [placeIds.qinglong, qinglong],
  [placeIds.northPalace, northPalace],
  [placeIds.penglai, penglai],
  ...mines,
  [mapIds.manor, manor],
  [mapIds.mineMountain, mineMountain],
  [mapIds.quietRoom, quietRoom],
  [mapIds.houses, houses],
];

/** By map id. */
export const maps: ReadonlyMap<number, MapRecord> = new Map(
  plans.map(([id, plan]) => [id, mapRecord(plan === start ? plan : { ...plan, events: [...plan.events, news] })]),
);
