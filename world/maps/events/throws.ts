/**
 * Things that heroes throw in battle. The battle system lets a hero aim only gifts at an enemy. So he uses such a thing
 * on himself, and a common event brings its effect to the enemies.
 */
import type { UsableEffect } from '../../../src/state/rows';
import { Scope } from '../../../src/state/scopes';
import { ALL_ENEMIES, gets, isIn, loses, shows } from '../../tables/battle/greatFights/steps';
import { skillId } from '../../tables/battle/skills';
import type { StateName } from '../../tables/battle/states';
import { calls, pause, type Story, script, story, tells, when } from './commands';

/**
 * Number of the common event that sets the switch `hasThrown`, so that the opponent of a great fight can act on the
 * throw at once.
 */
const HAS_THROWN = 3;
/** Number of the first common event below. */
const FIRST = 10;

const USER = 'BattleManager.currentActor()';
const BEFORE_HIM = `BattleManager.defaultEnemyTargets(${USER})[0].index()`;
/** The hero goes on with a skill, against the enemy before him or all of them. It begins during the pause. */
const goesOnWith = (skill: string): Story =>
  story(
    script(`${USER}.forceAction(${skillId(skill)}, ${BEFORE_HIM})`, `BattleManager.forceAction(${USER})`),
    pause(1),
  );

const PLACES = [0, 1, 2, 3, 4];
/**
 * Hits the first enemy who is in one of these states. If there is none, the thing is wasted, and the player is told so.
 */
const hitsWhoeverIs = (states: readonly StateName[], hits: (place: number) => Story, wasted: string): Story =>
  states
    .flatMap((state) => PLACES.map((place) => [place, state] as const))
    .reduceRight((otherwise, [place, state]) => when(isIn(place, state), hits(place), otherwise), tells(wasted));

const throws = {
  火油罐: goesOnWith('火油罐'),
  毒烟筒: goesOnWith('毒烟筒'),
  霹雳弹: goesOnWith('霹雳弹'),
  迷魂香: goesOnWith('迷魂香'),
  // A state that has just ended can't come again until the result of its end is cleared, which `loses` does.
  猪血: story(shows(ALL_ENEMIES, 'blood'), loses(ALL_ENEMIES, '风墙'), gets(ALL_ENEMIES, '血污'), calls(HAS_THROWN)),
  破铁锅: story(
    hitsWhoeverIs(
      ['看天'],
      (place) => story(shows(place, 'fist'), gets(place, '顶锅')),
      '哐当！没人抬头，锅自己在地上转了三圈。',
    ),
    calls(HAS_THROWN),
  ),
  骂阵稿: story(shows(ALL_ENEMIES, 'shout'), loses(ALL_ENEMIES, '暴怒'), gets(ALL_ENEMIES, '暴怒'), calls(HAS_THROWN)),
  青梅: story(
    hitsWhoeverIs(
      ['末句', '报名', '官威'],
      (place) => story(shows(place, 'seal'), loses(place, '报名'), loses(place, '末句'), gets(place, '含梅')),
      '没人张着嘴。梅子滚进草里，便宜了蚂蚁。',
    ),
    calls(HAS_THROWN),
  ),
} satisfies Record<string, Story>;

type ThingName = keyof typeof throws;
const names = Object.keys(throws) as ThingName[];

export const throwEvents = names.map((name) => ({ name: `掷出${name}`, does: throws[name] }));

const CALLS_EVENT = 44;
/** Scope and effects of a thing that heroes throw in battle. */
export const thrown = (name: ThingName): { scope: number; effects: UsableEffect[] } => ({
  scope: Scope.USER,
  effects: [{ code: CALLS_EVENT, dataId: FIRST + names.indexOf(name), value1: 1, value2: 0 }],
});
