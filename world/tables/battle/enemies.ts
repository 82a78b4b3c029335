/**
 * Enemies. First the heroes themselves, each at its own id, for sides that the server builds; then their spirits, from
 * whom shards are won; then common soldiers and beasts.
 */
import type { EnemyRow, Table, Trait } from '../../../src/state/rows';
import { perStatistic } from '../../../src/state/statistics';
import { numbered } from '../build';
import { gearId } from '../equipment/gear';
import { actors, sheetOf } from '../heroes/actors';
import { classes, classId, STAR_LEVEL, soldiers } from '../heroes/classes';
import { specialEffects } from '../heroes/effects';
import { type HeroKind, people } from '../heroes/people';
import { heroId, heroNames } from '../heroes/roster';
import { places } from '../places';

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
  /** Wears nothing. */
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
  const [weapon, armor] = [soldiers[kind].weapons[0]!, soldiers[kind].armor];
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
  const [, , , talents] = people[name]!;
  return [260 + talents[1] * 3, 60 + talents[2], ...talents];
};

/** What a hero's effects give him whoever stands beside him. Bonds are added where a side is mustered. */
function talentsOf(hero: number): Trait[] {
  const named = actors[hero]!.seid.split('&').map(Number);
  const effects = specialEffects.filter((effect) => effect && named.includes(effect.seid));
  return effects.flatMap((effect) => effect!.traits).filter(({ friend, enemy: rival }) => !friend && !rival);
}

const portraits = heroNames.map((name) => {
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
    text: `${name}的英灵，击败它可得其将魂。`,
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

/** Common enemies: what they fight like, and how strong they are beside a hero. */
const common: Readonly<Record<string, readonly [kind: HeroKind, strength: number, text: string]>> = {
  黄巾力士: ['刀盾兵', 0.7, '头裹黄巾，力大无穷。'],
  黄巾弓手: ['弓兵', 0.68, '昨日猎户，今日黄巾。'],
  黄巾术士: ['谋士', 0.7, '口诵符咒，自言刀枪不入。'],
  山贼: ['枪兵', 0.66, '此山是我开。'],
  野狼: ['骑兵', 0.6, '荒野饿狼，成群而行。'],
  曹军步卒: ['刀盾兵', 0.78, '号令严明，进退有度。'],
  曹军弓手: ['弓兵', 0.76, '青州精锐，箭阵如雨。'],
  虎豹骑: ['骑兵', 0.86, '天下骁锐，百里挑一。'],
  虎卫军: ['将军', 0.9, '许都宿卫，皆虎士也。'],
  西凉铁骑: ['骑兵', 0.84, '铁甲重骑，踏破关山。'],
  西凉弓手: ['弓兵', 0.78, '马上开弓，左右皆能。'],
  飞熊军: ['枪兵', 0.88, '董卓亲军，凶悍异常。'],
  水寨兵: ['刀盾兵', 0.8, '荆州降卒，初习舟楫。'],
  方士: ['医者', 0.8, '炼丹画符，能医能咒。'],
  荆州兵: ['枪兵', 0.8, '久不经战，器甲尚新。'],
  荆州弓手: ['弓兵', 0.8, '汉水之滨的射手。'],
  陷阵营: ['枪兵', 0.92, '每所攻击，无不破者。'],
  江东水军: ['刀盾兵', 0.86, '横江铁锁，如履平地。'],
  江东弓手: ['弓兵', 0.85, '吴中子弟，弓马娴熟。'],
  鬼卒: ['谋士', 0.84, '五斗米道徒，装神弄鬼。'],
  大戟士: ['枪兵', 0.9, '张郃所练，河北精锐。'],
  先登弓手: ['弓兵', 0.88, '界桥一战，大破白马。'],
  白毦兵: ['将军', 0.92, '西方上兵，帐下叔至所督。'],
  元戎弩手: ['弓兵', 0.92, '一弩十矢俱发。'],
  守矿力士: ['刀盾兵', 0.8, '蓬莱仙山的守护者。'],
  藤甲兵: ['刀盾兵', 0.9, '南中藤甲，刀箭不入，唯独怕火。'],
};

const commonNames = Object.keys(common);
const FIRST_COMMON_SHEET = 2000;
const MEAN_VALUES = [460, 120, 72, 70, 60, 60, 66, 50];
/** Teeth and hide are worth what soldiers carry. */
const BEASTS: Readonly<Record<string, readonly number[]>> = { 野狼: [74, 0, 13, 8, 0, 0, 7, 0] };

/** Common enemies have the stars that heroes have by the level of the place where they are met first; guests the most. */
const starOf = (name: string) => {
  const level = places.find(({ troops }) => troops?.includes(name))?.level ?? Number.POSITIVE_INFINITY;
  return STAR_LEVEL.findLastIndex((least) => level >= least) + 1;
};

const soldiersOfFortune = commonNames.map((name, index) => {
  const [kind, strength, text] = common[name]!;
  const number = FIRST_COMMON_SHEET + index + 1;
  return enemy({
    name,
    text,
    kind,
    star: starOf(name),
    values: MEAN_VALUES.map((value, place) => Math.round(value * strength) + (BEASTS[name]?.[place] ?? 0)),
    beast: name in BEASTS,
    sheet: `$${number}_1`,
    face: number,
  });
});

/** How many of a troop look different, each with a row of his own behind those of the first. */
export const COMRADES = 3;
const comrades = Array.from({ length: COMRADES - 1 }, (_, index) =>
  soldiersOfFortune.map((row) => ({ ...row, svActorName: row.svActorName.replace(/1$/, String(index + 2)) })),
);

export const enemies: Table<EnemyRow> = numbered([...portraits, ...spirits, ...soldiersOfFortune, ...comrades.flat()]);

export const spiritId = (hero: string) => heroNames.length + heroNames.indexOf(hero) + 1;

/** The first, second or third who looks like that, and then from the start again. */
export function commonEnemyId(name: string, comrade = 0): number {
  const place = commonNames.indexOf(name);
  if (place < 0) throw new Error(`There is no common enemy named ${name}`);
  return heroNames.length * 2 + (comrade % COMRADES) * commonNames.length + place + 1;
}

/** Sheets and faces of common enemies by number, and the kind of soldier that they show. */
export const commonFigures = commonNames.map((name, index) => ({
  number: FIRST_COMMON_SHEET + index + 1,
  name,
  kind: common[name]![0],
}));
