/** 镇念塔: a hall above a hall, and on each floor a hero who grows with every defeat. */
import { mapIds } from '../../../../../src/state/ids';
import { troopId } from '../../../../tables/battle/troops';
import { placeIds, places, towerGuardians } from '../../../../tables/places';
import { asks, fightsTroop, says, script, setTo, story, when } from '../../../events/commands';
import { actor, type EventPlan, folk, hero, person } from '../../../events/events';
import { inTactics } from '../../../events/modes';
import { outside } from '../../../events/passages';
import { ferry } from '../../../events/services';
import { variables } from '../../../events/variables';
import { threshold } from '../../../land/rooms';
import type { MapPlan } from '../../../MapPlan';
import { land } from './ground';

/** Game variable with a guardian's level, for his words. */
const LEVEL = variables.towerLevel;

const guardian = (id: number, at: readonly [number, number], words: string): EventPlan => {
  const home = towerGuardians[id - 1]!;
  const who = hero(places.find((place) => place.id === home)!.generals![0]!);
  const troop = troopId(home, 'guard');
  const does = story(
    setTo(LEVEL, `$gameMap.getNpcLevel(${mapIds.tower}, ${id})`),
    asks(says(who, `第\\V[${LEVEL}]重。${words}`), {
      挑战: fightsTroop(troop, { won: says(who, '好。下回，我会更强。') }),
      扫荡: script(`$gameMap.sweepTianTi(${troop})`),
      告退: [],
    }),
  );
  // These fights exist only in the formation battle, not in the tactics mode.
  const meets = when(inTactics, says(who, `${words}\n塔里只论心，不动刀兵。请回。`), does);
  return { ...actor(who, at, {}, meets), id, note: 'auto11' };
};

const monk = folk('monk', '守塔人');

export const tower: MapPlan = {
  name: '镇念塔',
  land,
  music: 'tense',
  battlefield: 'Clouds',
  events: [
    ...outside(threshold(land), placeIds.luoyang),
    guardian(1, [10, 5], '能走到这里的人，不多。'),
    guardian(2, [5, 14], '塔里没有日月，只有输赢。'),
    guardian(3, [14, 14], '我在此处，等一个能让我尽兴的人。'),
    guardian(4, [5, 23], '来来来！打完这一场，再打一场！'),
    guardian(5, [14, 23], '魂不老，弓也不老。'),
    actor(
      monk,
      [7, 24],
      {},
      asks(says(monk, '塔中英灵，遇强则强。你胜一次，他长一重。\n若是太强了，贫道可为顶层那位诵一卷经。'), {
        镇抚顶层: script('$gameMap.resetNpcLv()'),
        不必了: [],
      }),
    ),
    person(folk('scholar', '抄经人'), [4, 26], { faces: 6 }, '我替他们记战绩。写到第三百卷，\n他们还不肯停。'),
    ferry(folk('priest', '引路道人'), [12, 24], '塔有来路，也有归路。施主要往何处去？'),
  ],
};
