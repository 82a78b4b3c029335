/** Maps and scripts of stories, which the client loads when it needs them, and small services for map events. */
import type { MapRecord } from '../../../src/state/rows';
import { maps } from '../../../world/maps/index';
import { stories } from '../../../world/scripts/index';
import { type Answers, PreparedReply } from '../../answers';
import { perRealm } from '../../Realm';
import { demand, refuse } from '../../refuse';

const mapTexts = new Map<number, PreparedReply>();

/** The reply for a map: the map itself, without `state` and `data` around it. Its text is made once. */
function documentOf(mapID: number, map: MapRecord): PreparedReply {
  const ready = mapTexts.get(mapID) ?? new PreparedReply(map);
  mapTexts.set(mapID, ready);
  return ready;
}

/** Counters of the whole realm, which stories raise by name. */
const points = perRealm<Record<string, number>>('points', () => ({}));
/** Stories use fewer names than this. The whole list is saved with each change, so it must not grow without limit. */
const MOST_POINTS = 300;

export const answers: Answers = {
  'download/downloadmap': (_, { mapID, type }) => {
    if (type === 'zhanqi') {
      const story = stories.get(mapID) ?? refuse(`没有剧本${mapID}`);
      return { data: { mapData: { data: [...story] } } };
    }
    return documentOf(mapID, maps.get(mapID) ?? refuse(`没有地图${mapID}`));
  },
  'game/entercity': ({ realm }, { mapID }) => ({
    data: { success: realm.tables.$dataCities.some((row) => row?.id === mapID) },
  }),
  'gamestatistics/addpointstatistics': (player, { point, addValue }) => {
    demand(typeof point === 'string' || typeof point === 'number', '请求有误');
    const counts = points(player.realm);
    const name = `${point}`.slice(0, 64);
    const isKnown = Object.hasOwn(counts, name);
    if (isKnown || Object.keys(counts).length < MOST_POINTS) counts[name] = (isKnown ? counts[name]! : 0) + addValue;
    return { data: {} };
  },
};
