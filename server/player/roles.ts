/** Makes the roles of new players and of computer players. */
import { LEADER } from '../../src/state/ids';
import type { ClassRow, Table } from '../../src/state/rows';
import { offers } from '../../world/index';
import { portraitOfRival } from '../../world/tables/heroes/wanderers';
import type { Player, Realm } from '../Realm';
import { measureEverybody, measureSoon, strengthOf } from './fights/standings';
import { purse } from './goods/goods';
import { dress } from './heroes/dress';
import { addHero, experienceFor, heroes } from './heroes/heroes';
import { formations } from './heroes/lineup';
import { firstName, profile, rename, roll } from './profile';

const FIRST_UID = 10_001;

function create(realm: Realm, account: string, name: string, userIcon: number): Player {
  const ids = realm.store.value('uids', () => ({ next: FIRST_UID }));
  const player = { uid: ids.next, realm };
  ids.next += 1;
  roll(realm).players.push(player.uid);
  Object.assign(profile(player), { account, userIcon });
  rename(player, name);
  measureSoon(player);
  return player;
}

/** The computer players are made together with the first real one. */
export function newRole(realm: Realm, account: string): Player {
  const { players } = roll(realm);
  if (!players.length) {
    offers.rivals.forEach((rival, index) => settle(realm, rival, index));
    realm.store.afterCommit(() => measureEverybody(realm));
  }
  const { names } = roll(realm);
  let number = players.length - offers.rivals.length + 1;
  while (Object.hasOwn(names, firstName(number))) number += 1;
  const player = create(realm, account, firstName(number), LEADER);
  const friends = Object.values(heroes(player)).filter(({ actorID }) => actorID !== LEADER);
  if (offers.modes[realm.mode].friendsAreArmed) for (const friend of friends) dress(player, friend);
  // Counts until the client reports the strength that it has computed.
  Object.assign(profile(player), strengthOf(player));
  return player;
}

const ARMY = 5;
const LEVELS_OF_A_GUEST = 5;

/** Follows the promotions of a class as far as this level allows. */
function classAt(classes: Table<ClassRow>, id: number, level: number): number {
  const { nextClass } = classes[id]!;
  return nextClass && classes[nextClass]!.levellLimit <= level ? classAt(classes, nextClass, level) : id;
}

/** Makes a computer player: a team of five equal heroes in good gear, and some more heroes for the rankings. */
function settle(realm: Realm, { name, level }: offers.Rival, index: number): void {
  const player = create(realm, '', name, portraitOfRival(index));
  const { $dataActors, $dataClasses } = realm.tables;
  const others = $dataActors.filter((row) => row?.enemyId).length - 1;
  const ownHeroes = heroes(player);
  const heroAt = (place: number) => (place ? ((index * 7 + place * 13) % others) + 2 : LEADER);
  const ids = Array.from({ length: ARMY }, (_, index) => heroAt(index));
  for (const id of Object.keys(ownHeroes)) delete ownHeroes[Number(id)];
  for (const id of ids) {
    const hero = ownHeroes[id] ?? addHero(player, id);
    hero.classID = classAt($dataClasses, hero.classID, level);
    hero.lv = level;
    hero.exp = experienceFor(player, hero, level);
    dress(player, hero);
  }
  for (let place = ARMY; place < ARMY + level / LEVELS_OF_A_GUEST; place++) {
    const guest = heroAt(place);
    if (!ownHeroes[guest]) addHero(player, guest);
  }
  const wealth = level ** 3 * (5 + (index % 7));
  Object.assign(purse(player), { gold: wealth, food: Math.round(wealth / 3) });
  const [first, second, third, fourth, fifth] = [...new Set(ids)];
  formations(player).kept[0]!.formation = [
    [first!, 0, second ?? 0],
    [0, third ?? 0, 0],
    [fourth ?? 0, 0, fifth ?? 0],
  ];
}
