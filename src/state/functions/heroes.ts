/** Look-ups about the player's heroes: sort orders, formation, and where shards can be found. */
import { services } from '../../services';
import { GameDataManager } from '../GameDataManager';
import { LEADER } from '../ids';
import { perLogin } from '../login';
import { ObjectManager } from '../ObjectManager';
import type { CityRow, ClassRow, EnemyRow } from '../rows';
import type { Live } from '../store/live';
import { getActorIDByConfige, getExpAttributeValue, getMultilingualString } from './config';
import { groupsBy } from './ordering';

type Hero = Live<'Game_Actor'>;

/** Troops of a city, and positions in a troop, in the order in which they are searched for shards. */
const CITY_TROOPS = [
  'herogenie1',
  'herogenie2',
  'herogenie3',
  'monster',
  'hero1',
  'hero2',
  'batman',
  'hero',
] as const satisfies (keyof CityRow)[];
const TROOP_PLACES = ['enemyId5', 'enemyId4', 'enemyId3', 'enemyId2', 'enemyId1'] as const;

const heroOf = (id: number): Hero | undefined => ObjectManager.$gameActors?.actor(id);
const affectionWith = (id: number) => GameDataManager.$gameDicMilk?.getMilk(id, LEADER) ?? 0;
const isSpirit = ({ name }: EnemyRow) => name.includes('(灵)') || name.includes('(靈)');

/** Ids of the heroes in the formation by row and column, 0 for an empty cell. Changes apply to the formation itself. */
export const currentGrid = (): number[][] => services.FormationsData?.getCurrentFormation()?.formation ?? [];
const inFormation = (hero: Hero) => currentGrid().some((line) => line.includes(hero.actorId()));
const isLeader = (hero: Hero) => hero.actorId() === LEADER;

function enemiesIn(city: CityRow): EnemyRow[] {
  const { $dataTroops, $dataEnemies } = GameDataManager;
  const troops = CITY_TROOPS.flatMap((field) => (city[field] && $dataTroops[city[field]]) || []);
  return troops.flatMap((troop) =>
    TROOP_PLACES.flatMap((position) => (troop[position] && $dataEnemies[troop[position]]) || []),
  );
}

/** Finds for each hero the cities in which his spirit appears. Defeating it gives shards of the hero. */
function findSpirits(): Map<number, number[]> {
  const found = new Map<number, number[]>();
  for (const city of GameDataManager.$dataCities ?? []) {
    if (!city) continue;
    const heroes = new Set(
      enemiesIn(city)
        .filter(isSpirit)
        .map(({ actorid }) => actorid),
    );
    for (const hero of heroes) found.set(hero, [...new Set([...(found.get(hero) ?? []), city.id])]);
  }
  return found;
}

// ---------------------------------------------------------------- order

/** Sorts hero ids by level, affection for the leader and quality, highest first. */
export function BucketSort(ids: readonly number[]): number[] {
  return groupsBy(ids, (id) => heroOf(id)?._level ?? 0)
    .reverse()
    .flatMap((group) => sortByMilk(group).reverse());
}

/** Sorts hero ids by affection for the leader. Heroes with a negative value come first, in their previous order. */
export function sortByMilk(ids: readonly number[]): number[] {
  const disliking = [...new Set(ids.map(affectionWith).filter((value) => value < 0))];
  const rest = ids.filter((id) => affectionWith(id) >= 0);
  const groups = [
    ...disliking.map((value) => ids.filter((id) => affectionWith(id) === value)),
    ...groupsBy(rest, affectionWith),
  ];
  return groups.flatMap((group) => sortByQuilty(group));
}

export function sortByQuilty(ids: readonly number[]): number[] {
  return groupsBy(ids, (id) => heroOf(id)?.getQuality() ?? 0).flatMap((group) => group.reverse());
}

/** Sorts heroes: first the leader, then by quality, experience and affection, highest first. */
export function sortActorData(list: Hero[]): Hero[] {
  return list.sort(
    (a, b) =>
      Number(isLeader(b)) - Number(isLeader(a)) ||
      b.getQuality() - a.getQuality() ||
      b.currentExp() - a.currentExp() ||
      affectionWith(b.actorId()) - affectionWith(a.actorId()) ||
      a.actorId() - b.actorId(),
  );
}

// ---------------------------------------------------------------- the current formation

export function getRoduvedActors(list: readonly Hero[]): Hero[] {
  return list.filter(isLeader);
}
export function getFormationActors(list: readonly Hero[]): Hero[] {
  return list.filter((hero) => !isLeader(hero) && inFormation(hero));
}
export function getNormalActors(list: readonly Hero[]): Hero[] {
  return list.filter((hero) => !isLeader(hero) && !inFormation(hero));
}

export function getIsFormationActorsData(): boolean {
  return currentGrid().flat().some(Boolean);
}

/** Removes all heroes from the formation who are not in the list. They lose the bonuses of their positions. */
export function setFormationActors(list: readonly Hero[]): void {
  for (const line of currentGrid()) {
    line.forEach((id, index) => {
      if (!id || list.some((hero) => hero.actorId() === id)) return;
      line[index] = 0;
      heroOf(id)?.resetFormationBuff();
    });
  }
}

// ---------------------------------------------------------------- growth and shards

/** Number of experience fruits that bring a hero to the leader's level. Infinite when a fruit has no value. */
export function getHeroCanEatExpNum(actorID: number): number {
  const level = ObjectManager.$gameMap.getLeaderLevel();
  const hero = heroOf(actorID);
  if (!hero || level <= hero._level) return 0;
  const fruit = getExpAttributeValue();
  if (!fruit) return Number.POSITIVE_INFINITY;
  return Math.max(0, Math.ceil((hero.actorExpForLevel(level) - hero.currentExp()) / fruit));
}

export function findSoulMapInfo(actorID: number): string {
  const byStory = getActorIDByConfige().split('&');
  if (byStory.some((id) => Number.parseInt(id, 10) === actorID)) {
    return getMultilingualString(59, 4, '剧情获得');
  }
  const maps = allSoulData().get(actorID);
  if (!maps) return getMultilingualString(59, 3, '活动获得');
  const cities = maps.flatMap((id) => GameDataManager.$dataCities.filter((city) => city?.id === id));
  return cities.map((city) => `${city!.mapname} `).join('');
}

/** For each hero, the ids of the maps on which his spirit appears. It depends on the server. */
export const allSoulData = perLogin(findSpirits);

/** Number of the war on the current map, for "sweeping" it. */
export function getWarID(): number | undefined {
  const mapId = ObjectManager.$gameMap.mapId();
  const city = GameDataManager.$dataCities?.find((row) => row?.id === mapId);
  return city ? GameDataManager.$dataTroops[city.hero]?.warid : undefined;
}

export function getUpGradeConsume(classID: number): ClassRow['advance'] | undefined {
  return GameDataManager.getClassesData(classID)?.advance;
}
export function getUpGradeCosumeSoul(classID: number): ClassRow['advance'][number] | undefined {
  return getUpGradeConsume(classID)?.find(({ type }) => type === 'soul');
}

export function getSoulRemain(actorID: number): number {
  return GameDataManager.$playerInfo?.soulitems?.find(({ actorid }) => actorid === actorID)?.count ?? 0;
}
