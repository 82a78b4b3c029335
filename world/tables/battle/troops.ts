/**
 * The table of troops. Each place has some for its soldiers, its generals
 * and its spirits; then come those of wars, caves and challenges.
 */
import { Code } from '../../../src/state/commandCodes';
import { USUAL_FORMATION } from '../../../src/state/ids';
import type { CityRow, Table, TroopRow } from '../../../src/state/rows';
import { type FieldName, fieldNumber } from '../../art/places/battlefields/plans';
import { command, holds, when } from '../../maps/events/commands';
import { warOf } from '../../scripts/battle';
import { greatWars } from '../../scripts/battles/index';
import { patrols } from '../../scripts/battles/patrols';
import { numbered, table } from '../build';
import { heroId, heroNames } from '../heroes/roster';
import { type Place, placeIds, places } from '../places';
import { commonSoldiers } from '../tactics/soldiers';
import { warOfGeneral } from '../tactics/stages';
import { commonEnemyId, fighterId, spiritId } from './enemies';
import { afterThrow, asksWhoKnows, belowLife, type Fighter, type GreatFight } from './greatFights/GreatFight';
import { greatFights } from './greatFights/index';
import { allLeave, becomes, inPlaces, stands } from './greatFights/steps';

function troop(enemies: readonly number[], strengthening = 0, warid = 0): Omit<TroopRow, 'id'> {
  const [enemyId1 = 0, enemyId2 = 0, enemyId3 = 0, enemyId4 = 0, enemyId5 = 0] = enemies;
  return {
    enemyId1,
    enemyId2,
    enemyId3,
    enemyId4,
    enemyId5,
    qianghua: [enemyId1, enemyId2, enemyId3, enemyId4, enemyId5].map((id) => (id ? strengthening : 0)),
    formationID: USUAL_FORMATION,
    warid,
    pages: [],
  };
}

const repeated = (names: readonly string[], count: number) =>
  Array.from({ length: count }, (_, index) =>
    commonEnemyId(names[index % names.length]!, Math.floor(index / names.length)),
  );

/** Places where spirits appear. All heroes are spread over them. */
const haunted = places.filter(({ generals }) => generals);
const spiritsAt = (place: Place) => {
  const own = haunted.indexOf(place);
  return own < 0 ? [] : heroNames.filter((_, index) => index > 0 && index % haunted.length === own);
};

/**
 * Numbers of generals and soldiers who guard a place, also as bosses and in the tower, as test fights have shown
 * them to be right.
 */
const GUARDS: Readonly<Record<number, readonly [generals: number, soldiers: number]>> = {
  [placeIds.turbanCamp]: [1, 4],
  [placeIds.redCliffs]: [2, 1],
};
const USUAL_GUARD = [1, 2] as const;
/** Level to which their gear is strengthened, where it does not follow from the level of the place. */
const GUARD_GEAR: Readonly<Record<number, number>> = { [placeIds.turbanCamp]: 20, [placeIds.guangzong]: 8 };

/**
 * Strengthening of the soldiers who stroll about at the later places of the story, for each level of the place. A
 * player of that level beats them easily, and one who has come too early can't.
 */
const STROLLERS_GEAR = { wanderers: 28, patrol: 14 };
const { hulaoPass, bowang, changban, redCliffs, jiangling } = placeIds;
export const dangerousPlaces: readonly number[] = [hulaoPass, bowang, changban, redCliffs, jiangling];

type Role = 'wanderers' | 'patrol' | 'wolves' | 'general' | 'deputy' | 'guard' | 'spirit1' | 'spirit2' | 'spirit3';

function troopsAt(place: Place): Partial<Record<Role, Omit<TroopRow, 'id'>>> {
  const { troops = [], generals = [], level } = place;
  const strengthening = Math.floor(level / 4);
  const soldiers = (count: number) => repeated(troops, count);
  const strollers = (role: 'wanderers' | 'patrol', usual: number) =>
    dangerousPlaces.includes(place.id) ? level * STROLLERS_GEAR[role] : usual;
  const warWith = (role: 'wanderers' | 'patrol') => {
    const plan = patrols.find((one) => one.place === place.id && one.role === role);
    return plan && warOf(plan);
  };
  const [first, second] = generals;
  const [guards, guardsmen] = GUARDS[place.id] ?? USUAL_GUARD;
  const spirits = Object.fromEntries(
    [0, 1, 2].flatMap((index) => {
      const pair = spiritsAt(place).slice(index * 2, index * 2 + 2);
      return pair.length ? [[`spirit${index + 1}`, troop([...pair.map(spiritId), ...soldiers(2)], strengthening)]] : [];
    }),
  );
  return {
    wanderers: troop(soldiers(level < 5 ? 2 : 3), strollers('wanderers', 0), warWith('wanderers')),
    patrol: troop(soldiers(level < 5 ? 3 : 5), strollers('patrol', strengthening), warWith('patrol')),
    ...(troops.includes('野狼') && { wolves: troop(repeated(['野狼'], 3)) }),
    ...(first && {
      general: troop([...generals.slice(0, 3).map(heroId), ...soldiers(2)], strengthening, warOfGeneral(place.id)),
      guard: troop(
        [...generals.slice(0, guards).map(heroId), ...soldiers(guardsmen)],
        GUARD_GEAR[place.id] ?? strengthening,
      ),
    }),
    ...(second && { deputy: troop([heroId(second), ...soldiers(3)], strengthening) }),
    ...spirits,
  };
}

const placed = places.flatMap((place) =>
  Object.entries(troopsAt(place)).map(([role, row]) => ({ place: place.id, role: role as Role, row })),
);

const MOST = 5;
/** Id among the enemies. For heroes it is their own id. */
const enemyOf = (unit: number) => {
  const soldier = commonSoldiers.find(({ id }) => id === unit);
  return soldier ? commonEnemyId(soldier.name) : unit;
};

/** Troops that stand for the great wars. A war pays for these enemies, heroes first. */
const warriors = greatWars.map(({ fighters, ...battle }) => {
  const enemies = fighters.flatMap(({ id, isFriend }) => (isFriend ? [] : [enemyOf(id)]));
  return troop(enemies.toSorted((a, b) => a - b).slice(0, MOST), 0, warOf(battle));
});

/** Troops in the three caves of the southern revolt. */
const caves = [
  troop(repeated(['藤甲兵'], 3), 10),
  troop(repeated(['藤甲兵'], 5), 12),
  troop([heroId('孟获'), ...repeated(['藤甲兵'], 4)], 14),
];

/** Numbers of the cells in the usual formation: two in front, one in the middle, two at the back. */
const FRONT = [2, 5];
const MIDDLE = [3];
const BACK = [1, 4];
/** Places in the order in which the game numbers the members of a troop: from the last to the first. */
const PLACES = [5, 4, 3, 2, 1];

const SOMEBODY_STANDS = holds('ObjectManager.$gameTroop.aliveMembers().length > 0');

function greatTroop(leader: string, fight: GreatFight): Omit<TroopRow, 'id'> {
  const { front = [], middle = [], back = [], strengthening, happens, isOutwittedBefore, lastMenFlee } = fight;
  const lines = [
    [FRONT, front],
    [MIDDLE, [middle].flat()],
    [BACK, back],
  ] as const;
  const byPlace = new Map(
    lines.flatMap(([cells, people]) => people.map((one, index) => [cells[index]!, one] as const)),
  );
  const present = PLACES.filter((place) => byPlace.has(place));
  const nameOf = (one: Fighter | string) => (typeof one === 'string' ? one : (one.name ?? one.like));
  const placesOf = (name: string) => present.flatMap((place, at) => (nameOf(byPlace.get(place)!) === name ? [at] : []));
  const met = new Map<string, number>();
  const enemyAt = (place: number): number => {
    const one = byPlace.get(place);
    if (!one) return 0;
    if (typeof one !== 'string') return fighterId(one);
    if (heroNames.includes(one)) return heroId(one);
    met.set(one, (met.get(one) ?? 0) + 1);
    return commonEnemyId(one, met.get(one)! - 1);
  };
  const enemyIds = [1, 2, 3, 4, 5].map(enemyAt);
  const [leaderAt] = placesOf(leader);
  // What hits him counts at once, and not only in the next round.
  const notices = afterThrow(when(stands(leader), [becomes(leader, enemyIds[present[leaderAt!]! - 1]!)]));
  const told = isOutwittedBefore ? happens : [asksWhoKnows(fight), ...happens];
  const whileHeStands = told.map((page) => ({ ...page, list: when(stands(leader), page.list) }));
  const ending = lastMenFlee ? [belowLife(0, when(SOMEBODY_STANDS, [...lastMenFlee, allLeave]))] : [];
  return {
    ...troop(enemyIds, strengthening),
    pages: [notices, ...whileHeStands, ...ending].map(({ conditions, span, list }) => ({
      conditions: { ...conditions, enemyIndex: leaderAt! },
      span,
      list: [...inPlaces(list, placesOf), command(Code.END)],
    })),
  };
}

/** Troops of the captains who challenge the player in the story, with their soldiers. */
const captains = {
  李典: troop([heroId('李典'), ...repeated(['曹军步卒'], 2)], 2),
  于禁: troop([heroId('于禁'), ...repeated(['曹军弓手'], 2)], 2),
  乐进: troop([heroId('乐进'), ...repeated(['曹军步卒'], 3)], 3),
};
export type Challenger = keyof typeof captains | keyof typeof greatFights;
const challengers: Readonly<Record<string, Omit<TroopRow, 'id'>>> = {
  ...captains,
  ...Object.fromEntries(
    Object.entries<GreatFight>(greatFights).map(([leader, fight]) => [leader, greatTroop(leader, fight)]),
  ),
};

/** The table itself. Row 1 serves battles that name no troop. */
export const troops: Table<TroopRow> = numbered([
  troop(repeated(['山贼'], 3)),
  ...placed.map(({ row }) => row),
  ...warriors,
  ...caves,
  ...Object.values(challengers),
]);

const BEFORE_CAVES = 2 + placed.length + warriors.length;
export const caveTroops: readonly number[] = caves.map((_, cave) => BEFORE_CAVES + cave);

export const challengerTroopId = (name: Challenger): number =>
  BEFORE_CAVES + caves.length + Object.keys(challengers).indexOf(name);

/** Id of the troop that stands for a war. */
export const warTroopId = (war: FieldName): number => placed.length + 1 + fieldNumber(war);

/** The troop of a place in a role; 0 when it has none. */
export function troopId(place: number, role: Role): number {
  const index = placed.findIndex((entry) => entry.place === place && entry.role === role);
  return index < 0 ? 0 : index + 2;
}

export const cities: Table<CityRow> = table(
  places.map(({ id, name, level }) => {
    const of = (role: Role) => troopId(id, role);
    return {
      id,
      mapname: name,
      level,
      hero: of('general'),
      herogenie1: of('spirit1'),
      herogenie2: of('spirit2'),
      herogenie3: of('spirit3'),
      monster: of('patrol'),
      hero1: of('guard'),
      hero2: of('deputy'),
      batman: of('wanderers'),
    };
  }),
);
