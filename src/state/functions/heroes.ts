/**
 * Look-ups of many screens about the player's heroes: their order, the formation, the places where shards are found.
 */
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

/** Troops of a city, and places in a troop, in the order in which shards are looked for. */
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

const heroOf = (id: number): Hero | undefined => ObjectManager.getGame_Actors()?.actor(id);
const liking = (id: number) => GameDataManager.getGameDicMilk()?.getMilk(id, LEADER) ?? 0;
const isSpirit = ({ name }: EnemyRow) => name.includes('(灵)') || name.includes('(靈)');

/** Hero ids by row and column, 0 for an empty cell; the very lists that the formation holds. */
export const currentGrid = (): number[][] => services.FormationsData?.getCurrentFormation()?.formation ?? [];
const inFormation = (hero: Hero) => currentGrid().some((line) => line.includes(hero.actorId()));
const isLeader = (hero: Hero) => hero.actorId() === LEADER;

function enemiesIn(city: CityRow): EnemyRow[] {
  const { $dataTroops, $dataEnemies } = GameDataManager;
  const troops = CITY_TROOPS.flatMap((field) => (city[field] && $dataTroops[city[field]]) || []);
  return troops.flatMap((troop) => TROOP_PLACES.flatMap((place) => (troop[place] && $dataEnemies[troop[place]]) || []));
}

/** For each hero the cities where his spirit is met, which leaves his shards. */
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

/** Ids of the player's heroes by level, liking of the leader and quality, the highest first. */
export function BucketSort(ids: readonly number[]): number[] {
  return groupsBy(ids, (id) => heroOf(id)?._level ?? 0)
    .reverse()
    .flatMap((group) => sortByMilk(group).reverse());
}

/** Orders hero ids by liking of the leader. Heroes who dislike him stand first, as they come. */
export function sortByMilk(ids: readonly number[]): number[] {
  const disliking = [...new Set(ids.map(liking).filter((value) => value < 0))];
  const rest = ids.filter((id) => liking(id) >= 0);
  const groups = [...disliking.map((value) => ids.filter((id) => liking(id) === value)), ...groupsBy(rest, liking)];
  return groups.flatMap((group) => sortByQuilty(group));
}

export function sortByQuilty(ids: readonly number[]): number[] {
  return groupsBy(ids, (id) => heroOf(id)?.getQuality() ?? 0).flatMap((group) => group.reverse());
}

/** Orders heroes: the leader, then by quality, experience and liking, the highest first. */
export function sortActorData(list: Hero[]): Hero[] {
  return list.sort(
    (a, b) =>
      Number(isLeader(b)) - Number(isLeader(a)) ||
      b.getQuality() - a.getQuality() ||
      b.currentExp() - a.currentExp() ||
      liking(b.actorId()) - liking(a.actorId()) ||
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

/** Only the listed heroes keep their places in the formation. The others lose the bonuses of their places. */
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

/**
 * Number of experience fruits that lift a hero to the leader's level. There is no limit when the fruit has no value.
 */
export function getHeroCanEatExpNum(actorID: number): number {
  const level = ObjectManager.getGame_Map().getLeaderLevel();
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

/** Map ids by hero: the places where the hero's spirit leads a troop. Another server may have other troops. */
export const allSoulData = perLogin(findSpirits);

/** The war that can be swept on the current map. */
export function getWarID(): number | undefined {
  const mapId = ObjectManager.getGame_Map().mapId();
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
