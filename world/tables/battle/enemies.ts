/**
 * The table of enemies. It begins with the heroes themselves, each at its own id, for
 * sides that the server builds. Then come their spirits, from whom players win shards,
 * then common soldiers and beasts, and last the fighters of the great fights.
 */
import { BattlerCodes } from '../../../src/state/battlerCodes';
import type { EnemyRow, Table, Trait } from '../../../src/state/rows';
import { perStatistic } from '../../../src/state/statistics';
import { numbered } from '../build';
import { gearId } from '../equipment/gear';
import { actors, sheetOf } from '../heroes/actors';
import { classes, classId, heroKinds, STAR_LEVEL } from '../heroes/classes';
import { specialEffects } from '../heroes/effects';
import { type HeroKind, people } from '../heroes/people';
import { heroId, heroNames } from '../heroes/roster';
import { places } from '../places';
import { commonEnemies, commonNames, commonPlace, FIRST_COMMON_SHEET } from './commonEnemies';
import { actionsOf, type Fighter, traitsOf } from './greatFights/GreatFight';
import { fighters } from './greatFights/index';

interface Draft {
  name: string;
  text: string;
  kind: HeroKind;
  star?: number;
  values: readonly number[];
  sheet: string;
  face: number;
  hero?: string;
  general?: boolean;
  quality?: number;
  drops?: { soul: number; piece: number; full: number };
  /** Whether it wears no gear. */
  beast?: boolean;
}

function enemy({
  name,
  text,
  kind,
  star = 1,
  values,
  sheet,
  face,
  hero,
  general,
  quality,
  drops,
  beast,
}: Draft): Omit<EnemyRow, 'id'> {
  const actorid = hero ? heroId(hero) : 0;
  const job = classId(kind, star);
  const [weapon, armor] = [heroKinds[kind].weapons[0]!, heroKinds[kind].armor];
  const grade = general ? 4 : 1;
  return {
    ...perStatistic('', (_, index) => values[index]!),
    name,
    profile: text,
    actorid,
    general: general ? 1 : 0,
    jobid: job,
    sex: 1,
    quality: quality ?? 0,
    maxLevel: 99,
    params: [...values],
    weapon: beast ? 0 : gearId(weapon, grade),
    armor: beast ? 0 : gearId(armor, grade),
    horse: general ? gearId('坐骑', 1) : 0,
    book: general ? gearId('书籍', 1) : 0,
    accessory: general ? gearId('辅助', 1) : 0,
    assistant: general ? gearId('饰品', 1) : 0,
    traits: [],
    actions: [
      { skillId: 1, rating: 5, conditionType: 0, conditionParam1: 0, conditionParam2: 0 },
      ...classes[job]!.learnings.map(({ skillId }, index) => ({
        skillId,
        rating: 4 + Math.min(index, 2),
        conditionType: 1 as const,
        conditionParam1: 2 + index,
        conditionParam2: 3,
      })),
    ],
    battlerIMG: sheet,
    battlerName: sheet,
    battlerHue: 0,
    svActorName: sheet,
    faceName: String(face),
    exp: general ? 40 : 15,
    gold: general ? 15 : 10,
    food: general ? 6 : 3,
    foodprobability: general ? 60 : 20,
    soulprobability: drops?.soul ?? 0,
    goodpieceprobability: drops?.piece ?? (general ? 8 : 3),
    goodfullprobability: drops?.full ?? (general ? 3 : 1),
    soul: actorid,
  };
}

const heroValues = (name: string) => {
  const [, , , gifts] = people[name]!;
  return [260 + gifts[1] * 3, 60 + gifts[2], ...gifts];
};

/** Traits that a hero always has. Bonds with others are added when a side is mustered. */
function talentsOf(hero: number): Trait[] {
  const named = actors[hero]!.seid.split('&').map(Number);
  const effects = specialEffects.filter((effect) => effect && named.includes(effect.seid));
  return effects.flatMap((effect) => effect!.traits).filter(({ friend, enemy: rival }) => !friend && !rival);
}

const heroRows = heroNames.map((name) => {
  const [, kind, quality, , , text] = people[name]!;
  const id = heroId(name);
  const row = enemy({
    name,
    text,
    kind,
    quality,
    values: heroValues(name),
    sheet: sheetOf(id),
    face: id,
    hero: name,
    general: true,
  });
  return { ...row, traits: talentsOf(id) };
});

const spirits = heroNames.map((name) => {
  const [, kind, quality] = people[name]!;
  const id = heroId(name);
  return enemy({
    name: `${name}(灵)`,
    text: `${name}的英灵，击败它有望得其将魂。`,
    kind,
    star: 2,
    quality,
    values: heroValues(name),
    sheet: sheetOf(id),
    face: id,
    hero: name,
    drops: { soul: 84 - quality * 9, piece: 2, full: 1 },
  });
});

const MEAN_VALUES = [460, 120, 72, 70, 60, 60, 66, 50];
/** Extra statistics of beasts, worth as much as the gear of soldiers. */
const BEASTS: Readonly<Record<string, readonly number[]>> = { 野狼: [74, 0, 13, 8, 0, 0, 7, 0] };

/**
 * Stars of a common enemy: as many as heroes have at the level of the place where
 * players first meet it. Enemies without a place, such as guests, have the most.
 */
const starOf = (name: string) => {
  const level = places.find(({ troops }) => troops?.includes(name))?.level ?? Number.POSITIVE_INFINITY;
  return STAR_LEVEL.findLastIndex((least) => level >= least) + 1;
};

const commonRows = commonNames.map((name, index) => {
  const [kind, strength, text] = commonEnemies[name]!;
  const number = FIRST_COMMON_SHEET + index + 1;
  return enemy({
    name,
    text,
    kind,
    star: starOf(name),
    values: MEAN_VALUES.map((value, index) => Math.round(value * strength) + (BEASTS[name]?.[index] ?? 0)),
    beast: name in BEASTS,
    sheet: `$${number}_1`,
    face: number,
  });
});

/**
 * Number of different looks that a common enemy has. Each further look has rows of its own, behind those of the first.
 */
export const COMRADES = 3;
const comrades = Array.from({ length: COMRADES - 1 }, (_, index) =>
  commonRows.map((row) => ({ ...row, svActorName: row.svActorName.replace(/1$/, String(index + 2)) })),
);

const likeOf = (name: string) =>
  heroNames.includes(name) ? heroRows[heroId(name) - 1]! : commonRows[commonPlace(name)]!;
/** Rows of the fighters in great fights. They do what the fight says, and use a hero's own skill only if it says so. */
const opponents = fighters.map((fighter) => {
  const row = likeOf(fighter.like);
  const { name = row.name } = fighter;
  const traits = [...row.traits.filter(({ code }) => code !== BattlerCodes.TRAIT_SKILL_ADD), ...traitsOf(fighter)];
  // Nobody beats a great opponent and leaves with empty hands.
  const soulprobability = row.general ? 100 : 0;
  // Without an `actorid`, the row has its own traits. With one, it would have the hero's traits and no others.
  return { ...row, actorid: 0, name, traits, actions: actionsOf(fighter), soulprobability };
});

const known = [...heroRows, ...spirits, ...commonRows, ...comrades.flat()];
export const enemies: Table<EnemyRow> = numbered([...known, ...opponents]);

export const fighterId = (fighter: Fighter): number => known.length + fighters.indexOf(fighter) + 1;

export const spiritId = (hero: string) => heroNames.length + heroNames.indexOf(hero) + 1;

/** Id of a common enemy. `comrade` counts those in one troop, who take turns in their looks. */
export const commonEnemyId = (name: string, comrade = 0): number =>
  heroNames.length * 2 + (comrade % COMRADES) * commonNames.length + commonPlace(name) + 1;
