/** Skills of a hero: those that he can use, and the one that he uses by himself in automatic fights. */
import { BattlerCodes } from '../../../src/state/battlerCodes';
import { DamageType } from '../../../src/state/effectCodes';
import { ATTACK_SKILL } from '../../../src/state/ids';
import type { HeroRecord } from '../../../src/state/rows';
import type { Realm } from '../../Realm';

type World = Pick<Realm, 'tables'>;

/** What a skill has to do so that a hero uses it by himself. */
const WORKS: readonly number[] = [DamageType.HEALTH, DamageType.HEALS];

const learntBy = ({ tables }: World, { classID, lv }: HeroRecord): number[] =>
  tables.$dataClasses[classID]!.learnings.filter(({ level }) => level <= lv).map(({ skillId }) => skillId);

/**
 * Every hero can strike, and he learns skills from his class. A special effect can also give one, which comes last: his
 * own, his class's or his magic weapon's.
 */
export function skillsOf(world: World, hero: HeroRecord): number[] {
  const { $dataActors, $dataClasses, $dataSpecialEffect } = world.tables;
  const { actorID, classID, grailAddAttr } = hero;
  const sources = [$dataClasses[classID]!.seid, $dataActors[actorID]!.seid, ...(grailAddAttr?.skillAdd ?? [])];
  const effects = sources.join('&').split('&');
  const gifts = $dataSpecialEffect
    .flatMap((row) => (row && effects.includes(String(row.seid)) ? row.traits : []))
    .filter(({ code }) => code === BattlerCodes.TRAIT_SKILL_ADD);
  return [ATTACK_SKILL, ...learntBy(world, hero), ...gifts.map(({ dataId }) => dataId)];
}

/**
 * The skill that a hero uses by himself until the player chooses another one: his own, else the newest of his class. One
 * that only strengthens somebody is no use, as he would do nothing else all fight long: then he strikes.
 */
function usualSkill(world: World, hero: HeroRecord): number {
  const newest = [skillsOf(world, hero), learntBy(world, hero)].flatMap((skills) => skills.slice(-1));
  return newest.find((id) => WORKS.includes(world.tables.$dataSkills[id]!.damage.type)) ?? ATTACK_SKILL;
}

/** Gives the usual skill to a hero who has none for automatic fights, or one that he can't use any more. */
export function chooseSkill(world: World, hero: HeroRecord): void {
  if (!skillsOf(world, hero).includes(hero.escrowSkillId)) hero.escrowSkillId = usualSkill(world, hero);
}

/** Changes the class of a hero. Unless the player has chosen a skill for him, he then uses that of the new class. */
export function changeClass(world: World, hero: HeroRecord, classID: number): void {
  if (hero.escrowSkillId === usualSkill(world, hero)) hero.escrowSkillId = 0;
  hero.classID = classID;
  chooseSkill(world, hero);
}
