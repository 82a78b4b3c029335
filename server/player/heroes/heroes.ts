/** The player's heroes: how they join, learn and grow. */
import { formulaIds } from '../../../src/state/formulaIds';
import { LEADER } from '../../../src/state/ids';
import type { HeroRecord, IdCount } from '../../../src/state/rows';
import { offers } from '../../../world/index';
import { type Player, perPlayer } from '../../Realm';
import { refuse } from '../../refuse';
import { configValue, formula } from '../tables';
import { chooseSkill } from './skills';

const none = (count: number) => Array<number>(count).fill(0);
const SLOTS = 6;

/** A hero without any training. */
export function newHero(player: Player, actorID: number): HeroRecord {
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
  chooseSkill(player.realm, hero);
  return hero;
}

export const heroes = perPlayer<Record<number, HeroRecord>>('heroes', (player) =>
  Object.fromEntries(offers.startHeroes.map((id) => [id, newHero(player, id)])),
);

export const heroOf = (player: Player, actorID: number): HeroRecord =>
  heroes(player)[actorID] ?? refuse('你还没有这位武将');

export const leaderLevel = (player: Player) => heroOf(player, LEADER).lv;

/** Number of levels by which a new hero is below the leader. */
const BEHIND_LEADER = 2;

/** A new hero already has some levels, so that he can fight beside the others at once. */
export function addHero(player: Player, actorID: number): HeroRecord {
  const hero = newHero(player, actorID);
  const ownHeroes = heroes(player);
  hero.lv = Math.max(hero.lv, (ownHeroes[LEADER]?.lv ?? 0) - BEHIND_LEADER);
  hero.exp = experienceFor(player, hero, hero.lv);
  ownHeroes[actorID] = hero;
  return hero;
}

type OfClass = Pick<HeroRecord, 'classID'>;

/** The experience at which a hero of this class reaches a level, counted from the very beginning. */
export const experienceFor = (player: Player, hero: OfClass, level: number): number =>
  offers.modes[player.realm.mode].levelsByClass
    ? experienceOnMaps(player, hero, level)
    : player.realm.tables.$dic_level_exp.slice(1, level + 1).reduce((sum, row) => sum + row!.exp, 0);

function experienceOnMaps({ realm }: Player, { classID }: OfClass, level: number): number {
  if (formula(realm, formulaIds.isHighLevel, { level }))
    return formula(realm, formulaIds.highLevelExp, { actorLevel: level });
  const [basis, extra, a, b] = realm.tables.$dataClasses[classID]!.expParams as [number, number, number, number];
  const steep = basis * (level - 1) ** (0.9 + a / 250) * level * (level + 1);
  return Math.floor(steep / (6 + level ** 2 / 50 / b) + (level - 1) * extra + 0.5);
}

/**
 * Converts experience from the measure of the maps. A level costs far more there than in the realms of wars. So the
 * same reward brings as many levels in both, not as many points.
 */
export function fromMapExperience(player: Player, hero: HeroRecord, amount: number): number {
  if (offers.modes[player.realm.mode].levelsByClass) return amount;
  type Measure = (level: number) => number;
  const here: Measure = (level) => experienceFor(player, hero, level);
  const onMaps: Measure = (level) => experienceOnMaps(player, hero, level);
  const highest = player.realm.tables.$dic_level_exp.length - 1;
  let level = Math.min(hero.lv, highest - 1);
  /** Part of the way to the next level, and the experience at such a part. */
  const partAt = (measure: Measure, experience: number) =>
    (experience - measure(level)) / (measure(level + 1) - measure(level));
  const experienceAt = (measure: Measure, part: number) =>
    measure(level) + part * (measure(level + 1) - measure(level));

  const reached = experienceAt(onMaps, partAt(here, hero.exp)) + amount;
  while (level < highest - 1 && reached >= onMaps(level + 1)) level += 1;
  const part = Math.min(partAt(onMaps, reached), 1);
  return Math.max(0, Math.round(experienceAt(here, part) - hero.exp));
}

/** Sorts the leader to the front. No hero may pass his level, so he has to learn first. */
export const leaderFirst = (a: number, b: number) => Number(b === LEADER) - Number(a === LEADER);

/** Adds as much experience as the hero can use, and returns it. Heroes stop at the leader's level. */
export function addHeroExperience(
  player: Player,
  hero: HeroRecord,
  amount: number,
  leadersLevel = leaderLevel(player),
): number {
  const highest = player.realm.tables.$dataActors[hero.actorID]!.maxLevel;
  const mayPassLeader = hero.actorID === LEADER || configValue(player.realm, 'wujiangdengjishifouchaoguozhujue');
  const lastLevel = mayPassLeader ? highest : Math.min(highest, leadersLevel);
  const next = experienceFor(player, hero, lastLevel + 1);
  // At the highest level nothing is left to learn.
  const most = lastLevel < highest ? next - 1 : experienceFor(player, hero, highest);
  const gained = Math.max(0, Math.min(Math.floor(amount), most - hero.exp));
  hero.exp += gained;
  while (hero.lv < lastLevel && hero.exp >= experienceFor(player, hero, hero.lv + 1)) hero.lv += 1;
  return gained;
}

/** The experience that heroes could really use of a reward now. Heroes who can use nothing are left out. */
export function usableExperience(player: Player, reward: readonly IdCount[]): IdCount[] {
  let leadersLevel = leaderLevel(player);
  const gains = new Map<number, number>();
  for (const { id, count } of reward.toSorted((a, b) => leaderFirst(a.id, b.id))) {
    const original = heroes(player)[id];
    if (!original) continue;
    const hero = { ...original };
    gains.set(id, addHeroExperience(player, hero, fromMapExperience(player, hero, count), leadersLevel));
    if (id === LEADER) leadersLevel = hero.lv;
  }
  return reward.map(({ id, count }) => ({ id, count: gains.get(id) ?? count })).filter(({ count }) => count > 0);
}
