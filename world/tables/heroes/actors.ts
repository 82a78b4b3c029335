/** The table of heroes, made from the facts about each person. */
import type { ActorRow, Table } from '../../../src/state/rows';
import { table } from '../build';
import { classId } from './classes';
import { voiceOf } from './cries';
import { heroEffects, type TalentName, talentId } from './effects';
import { campNumber, type Gifts, isWoman, people } from './people';
import { heroId, heroNames } from './roster';

/**
 * Talents that belong to the six gifts: weapons, defence, wit,
 * spirit, speed, luck. A hero has that of his highest gift.
 */
const TALENT_OF_GIFT: readonly TalentName[] = ['武勇', '铁骨', '神算', '静心', '神行', '洪福'];
const OWN_TALENTS: Readonly<Record<string, TalentName>> = { 明月: '龙胆', 赵云: '龙胆', 刘备: '仁心', 周泰: '哀兵' };

const talentOf = (name: string, gifts: Gifts): TalentName =>
  OWN_TALENTS[name] ?? TALENT_OF_GIFT[gifts.indexOf(Math.max(...gifts))]!;

/** Number of shards that recruit a hero, and the price of a shard between players, by quality. */
const SHARDS = [0, 10, 20, 30, 60, 80, 100];
const SHARD_PRICE = [0, 200, 500, 1200, 3000, 6000, 12000];

/** Name of a hero's sheets: 1000 plus his id. */
export const sheetOf = (id: number) => `$${1000 + id}_1`;

function actor(name: string): ActorRow {
  const id = heroId(name);
  const [style, kind, quality, gifts, title, story] = people[name]!;
  const [atk, def, ints, intsdef, burst, fortune] = gifts;
  return {
    id,
    name,
    nickname: title,
    profile: style ? `字${style}。${story}` : story,
    classId: classId(kind),
    initialLevel: 1,
    maxLevel: 99,
    gender: isWoman(name) ? 2 : 1,
    quality,
    camp: campNumber(name),
    hp: 260 + def * 3,
    mp: 60 + ints,
    atk,
    def,
    ints,
    intsdef,
    burst,
    fortune,
    characterName: sheetOf(id),
    characterIndex: 0,
    battlerName: sheetOf(id),
    faceName: id,
    faceIndex: 0,
    seid: [talentId(talentOf(name, gifts)), ...heroEffects(name)].join('&'),
    seid_learn: `3&${talentId(TALENT_OF_GIFT[gifts.indexOf(Math.max(...gifts))]!)}|6&${talentId('会心')}`,
    traits: [],
    enemyId: id,
    piece: SHARDS[quality]!,
    soulsprice: SHARD_PRICE[quality]!,
    level: 1,
    weapon_id: 0,
    coat_id: 0,
    assist_id: 0,
    ...voiceOf(name, kind),
    good_id: '',
    tujian_id: id,
    level_max: 99,
    up_ex: 0,
    skill: 0,
    isCollected: 0,
    collectFrom: 0,
    collectGK: 0,
  };
}

export const actors: Table<ActorRow> = table(heroNames.map(actor));
