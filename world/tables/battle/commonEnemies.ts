/**
 * Common soldiers and beasts, each with the kind of soldier that it
 * fights like, its strength beside a hero's, and its figure.
 */
import type { HeroKind } from '../heroes/people';

export const commonEnemies: Readonly<Record<string, readonly [kind: HeroKind, strength: number, text: string]>> = {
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
  藤甲兵: ['刀盾兵', 0.9, '南中藤甲，油里浸过三遍，又轻又韧。'],
};

export const commonNames = Object.keys(commonEnemies);
export const FIRST_COMMON_SHEET = 2000;

/** Sheets and faces of common enemies by number, and the kind of soldier that they show. */
export const commonFigures = commonNames.map((name, index) => ({
  number: FIRST_COMMON_SHEET + index + 1,
  name,
  kind: commonEnemies[name]![0],
}));

/** Place of a common enemy in the list of names. */
export function commonPlace(name: string): number {
  const place = commonNames.indexOf(name);
  if (place < 0) throw new Error(`There is no common enemy named ${name}`);
  return place;
}

export const commonFigure = (name: string) => commonFigures[commonPlace(name)]!;
