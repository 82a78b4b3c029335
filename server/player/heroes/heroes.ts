/** The player's heroes, and how they join and grow. */
import { LEADER } from '../../../src/state/ids';
import type { HeroRecord, IdCount } from '../../../src/state/rows';
import { offers } from '../../../world/index';
import { owned, type Player } from '../../Realm';
import { refuse } from '../../refuse';
import { config, formula } from '../tables';

const none = (count: number) => Array<number>(count).fill(0);
const SLOTS = 6;

/** A hero as he is before anybody has trained him. */
export function newcomer(player: Player, actorID: number): HeroRecord {
  const row = player.realm.tables.$dataActors[actorID] ?? refuse('没有这位武将');
  const hero: HeroRecord = {
    actorID,
    classID: row.classId,
    lv: row.initialLevel,
    exp: 0,
    hp: row.hp,
    mp: row.mp,
    qualityLV: row.quality,
    gradeLV: 0,
    plusAttribute: none(8),
    plusAttributeStandard: none(6),
    equips: Array<null>(SLOTS).fill(null),
    isFarmer: 0,
    resetClassTimes: 0,
    escrowSkillId: 0,
    isHealthy: true,
    actorSkin: [],
    dressedSkin: 0,
    dressedSkinType: 1,
  };
  hero.exp = experienceFor(player, hero, hero.lv);
  return hero;
}

export const heroes = owned<Record<number, HeroRecord>>('heroes', (player) =>
  Object.fromEntries(offers.startHeroes.map((id) => [id, newcomer(player, id)])),
);

export const heroOf = (player: Player, actorID: number): HeroRecord =>
  heroes(player)[actorID] ?? refuse('你还没有这位武将');

export const leaderLevel = (player: Player) => heroOf(player, LEADER).lv;

/** A hero who joins is this many levels below the leader. */
const BEHIND_LEADER = 2;

/** Whoever joins has seen some fights himself, so that he can stand beside the others at once. */
export function join(player: Player, actorID: number): HeroRecord {
  const hero = newcomer(player, actorID);
  const own = heroes(player);
  hero.lv = Math.max(hero.lv, (own[LEADER]?.lv ?? 0) - BEHIND_LEADER);
  hero.exp = experienceFor(player, hero, hero.lv);
  own[actorID] = hero;
  return hero;
}

type OfClass = Pick<HeroRecord, 'classID'>;

/** All experience that a hero of this class has at the beginning of a level. */
export const experienceFor = (player: Player, hero: OfClass, level: number): number =>
  offers.modes[player.realm.mode].levelsByClass
    ? experienceOnMaps(player, hero, level)
    : player.realm.tables.$dic_level_exp.slice(1, level + 1).reduce((sum, row) => sum + row!.exp, 0);

function experienceOnMaps({ realm }: Player, { classID }: OfClass, level: number): number {
  if (formula(realm, 120, { level })) return formula(realm, 109, { actorLevel: level });
  const [basis, extra, a, b] = realm.tables.$dataClasses[classID]!.expParams as [number, number, number, number];
  const steep = basis * (level - 1) ** (0.9 + a / 250) * level * (level + 1);
  return Math.floor(steep / (6 + level ** 2 / 50 / b) + (level - 1) * extra + 0.5);
}

/**
 * What experience counts for a hero that is given as on the maps, where each level costs far more than in the tactics
 * realms: there it brings him as many levels, not as many points.
 */
export function lesson(player: Player, hero: HeroRecord, amount: number): number {
  if (offers.modes[player.realm.mode].levelsByClass) return amount;
  const here = (level: number) => experienceFor(player, hero, level);
  const there = (level: number) => experienceOnMaps(player, hero, level);
  const highest = player.realm.tables.$dic_level_exp.length - 1;
  let level = Math.min(hero.lv, highest - 1);
  const done = (hero.exp - here(level)) / (here(level + 1) - here(level));
  const reached = there(level) + done * (there(level + 1) - there(level)) + amount;
  while (level < highest - 1 && reached >= there(level + 1)) level += 1;
  const part = Math.min((reached - there(level)) / (there(level + 1) - there(level)), 1);
  return Math.max(0, Math.round(here(level) + part * (here(level + 1) - here(level)) - hero.exp));
}

/** Sorts heroes who learn from the same fight: as nobody outgrows the leader, he has to learn before the others. */
export const leaderFirst = (a: number, b: number) => Number(b === LEADER) - Number(a === LEADER);

/** Adds experience as far as the hero may grow and tells how much that was. Nobody outgrows the leader. */
export function grow(player: Player, hero: HeroRecord, amount: number, leads = leaderLevel(player)): number {
  const highest = player.realm.tables.$dataActors[hero.actorID]!.maxLevel;
  const free = hero.actorID === LEADER || config(player.realm, 'wujiangdengjishifouchaoguozhujue');
  const lastLevel = free ? highest : Math.min(highest, leads);
  const most = experienceFor(player, hero, lastLevel + 1) - 1;
  const gained = Math.max(0, Math.min(Math.floor(amount), most - hero.exp));
  hero.exp += gained;
  while (hero.lv < lastLevel && hero.exp >= experienceFor(player, hero, hero.lv + 1)) hero.lv += 1;
  return gained;
}

/** What the heroes would really learn from a reward now; those who can't learn anything are left out. */
export function lessonsOf(player: Player, reward: readonly IdCount[]): IdCount[] {
  let leads = leaderLevel(player);
  const gains = new Map<number, number>();
  for (const { id, count } of reward.toSorted((a, b) => leaderFirst(a.id, b.id))) {
    const known = heroes(player)[id];
    if (!known) continue;
    const hero = { ...known };
    gains.set(id, grow(player, hero, lesson(player, hero, count), leads));
    if (id === LEADER) leads = hero.lv;
  }
  return reward.map(({ id, count }) => ({ id, count: gains.get(id) ?? count })).filter(({ count }) => count > 0);
}
