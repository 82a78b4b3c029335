/** The maps that the server hands out when a player comes to a place. */
import { mapIds } from '../../src/state/ids';
import type { MapRecord } from '../../src/state/rows';
import { placeIds } from '../tables/places';
import { mornings } from './events/mornings';
import { news } from './events/news';
import { townLife } from './events/townLife';
import type { Land } from './land/Land';
import { type MapPlan, mapRecord } from './MapPlan';
import { bowang } from './places/bowang/index';
import { changban } from './places/changban/index';
import { chaisang } from './places/cities/chaisang/index';
import { changan } from './places/cities/changan/index';
import { changsha } from './places/cities/changsha/index';
import { chengdu } from './places/cities/chengdu/index';
import { hanzhong } from './places/cities/hanzhong/index';
import { jiangling } from './places/cities/jiangling/index';
import { jianye } from './places/cities/jianye/index';
import { luoyang } from './places/cities/luoyang/index';
import { xiangyang } from './places/cities/xiangyang/index';
import { xiapi } from './places/cities/xiapi/index';
import { xuchang } from './places/cities/xuchang/index';
import { ye } from './places/cities/ye/index';
import { country } from './places/country';
import { arena } from './places/grounds/arena/index';
import { errandsYard } from './places/grounds/errands/index';
import { houses } from './places/grounds/houses/index';
import { manor } from './places/grounds/manor/index';
import { mineMountain } from './places/grounds/mineMountain/index';
import { mines } from './places/grounds/mines';
import { northPalace } from './places/grounds/northPalace/index';
import { penglai } from './places/grounds/penglai';
import { qinglong } from './places/grounds/qinglong/index';
import { quietRoom } from './places/grounds/quietRoom/index';
import { tower } from './places/grounds/tower/index';
import { guangzong } from './places/guangzong/index';
import { hulaoPass } from './places/hulaoPass/index';
import { inn } from './places/inn/index';
import { orchard } from './places/orchard/index';
import { redCliffs } from './places/redCliffs/index';
import { start } from './places/start';
import { tavern } from './places/tavern/index';
import { turbanCamp } from './places/turbanCamp/index';
import { xinye } from './places/xinye/index';
import { zhuoxian } from './places/zhuoxian/index';

const plans: readonly (readonly [id: number, plan: MapPlan])[] = [
  [mapIds.country, country],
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

/** All maps by their ids. */
export const maps: ReadonlyMap<number, MapRecord> = new Map(
  plans.map(([id, plan]) => {
    const ofAllMaps = plan === start ? [] : [mornings, news, ...townLife(id)];
    return [id, mapRecord(id, { ...plan, events: [...plan.events, ...ofAllMaps, ...(plan.later ?? [])] })];
  }),
);

/** Land of the maps that have another light than plain day. */
export const litLands: ReadonlyMap<number, Land> = new Map(
  plans.flatMap(([id, { land }]) => (land.daylight ? [[id, land] as const] : [])),
);
