/** Things that are used up in battle: medicines, drinks, charms and fire. */
import { EffectCode } from '../../../src/state/effectCodes';
import type { UsableEffect } from '../../../src/state/rows';
import { Scope } from '../../../src/state/scopes';
import { thrown } from '../../maps/events/throws';
import { gradedState } from '../battle/states';
import { type Line, lines, type Thing } from './Thing';

const effect = (code: number, value1: number, value2 = 0, dataId = 0): UsableEffect => ({
  code,
  dataId,
  value1,
  value2,
});
const gains = {
  hp: (rate: number, points = 0) => effect(EffectCode.HEALTH, rate, points),
  mp: (rate: number, points = 0) => effect(EffectCode.MANA, rate, points),
};
const brings = (state: number) => effect(EffectCode.ADD_STATE, 1, 0, state);
const cures = (...states: readonly number[]) => states.map((state) => effect(EffectCode.REMOVE_STATE, 1, 0, state));

/** Numbers of the uses that an item can have in the tactics battles: health, mana, cures, harm. */
const USE = { hp: 1, mp: 2, confusion: 3, poison: 4, all: 7, damage: 60, weaken: 61, poisons: 68, confuses: 71 };

type Battle = NonNullable<Thing['battle']>;
const medicine = (line: Line, battle: Battle): Thing => ({ ...lines([line])[0]!, battle });

export const medicines: Thing[] = [
  medicine([1, '金创药', '行军必备，恢复三百点生命。', 'jar', 1, 50], {
    scope: Scope.ONE_FRIEND,
    effects: [gains.hp(0, 300)],
    power: 60,
    use: USE.hp,
  }),
  medicine([2, '上品金创药', '药力醇厚，恢复一千二百点生命。', 'jar', 2, 180], {
    scope: Scope.ONE_FRIEND,
    effects: [gains.hp(0, 1200)],
    power: 150,
    use: USE.hp,
  }),
  medicine([3, '大还丹', '恢复三成半生命。', 'pill', 3, 600], {
    scope: Scope.ONE_FRIEND,
    effects: [gains.hp(0.35)],
    power: 300,
    use: USE.hp,
  }),
  medicine([4, '九转还魂丹', '救回倒下的同伴，并恢复三成生命。', 'pill', 5, 3000], {
    scope: Scope.ONE_FALLEN,
    effects: [...cures(1), gains.hp(0.3)],
    power: 500,
    use: USE.hp,
  }),
  medicine([5, '清心散', '恢复一百点法力。', 'powder', 1, 60], {
    scope: Scope.ONE_FRIEND,
    effects: [gains.mp(0, 100)],
    power: 20,
    use: USE.mp,
  }),
  medicine([6, '凝神丹', '恢复五百点法力。', 'pill', 2, 220], {
    scope: Scope.ONE_FRIEND,
    effects: [gains.mp(0, 500)],
    power: 50,
    use: USE.mp,
  }),
  medicine([7, '太乙丹', '恢复一半法力。', 'pill', 3, 700], {
    scope: Scope.ONE_FRIEND,
    effects: [gains.mp(0.5)],
    power: 100,
    use: USE.mp,
  }),
  medicine([8, '解毒散', '解除中毒。', 'powder', 1, 80], {
    scope: Scope.ONE_FRIEND,
    effects: cures(gradedState('中毒', 4), gradedState('中毒', 8)),
    use: USE.poison,
  }),
  medicine([9, '醒神香', '解除混乱与眩晕。', 'incense', 1, 90], {
    scope: Scope.ONE_FRIEND,
    effects: cures(3, 4, 5),
    use: USE.confusion,
  }),
  medicine([10, '百草露', '恢复两成生命，神志清明。', 'jar', 3, 800], {
    scope: Scope.ONE_FRIEND,
    effects: [gains.hp(0.2), ...cures(3, 4, 5, 6)],
    use: USE.all,
  }),
  medicine([11, '虎骨酒', '饮之气血翻涌，物攻大增。', 'wine', 2, 260], {
    scope: Scope.ONE_FRIEND,
    effects: [brings(gradedState('鼓舞', 6))],
    power: 30,
    use: USE.hp,
  }),
  medicine([12, '铁衣膏', '涂于肌肤，刀剑难入。', 'jar', 2, 260], {
    scope: Scope.ONE_FRIEND,
    effects: [brings(gradedState('坚壁', 6))],
    power: 30,
    use: USE.hp,
  }),
  medicine([13, '神行符', '缚于腿上，日行八百。', 'talisman', 2, 260], {
    scope: Scope.ONE_FRIEND,
    effects: [brings(gradedState('疾行', 6))],
    power: 10,
    use: USE.mp,
  }),
  medicine([14, '明心茶', '一盏入喉，计上心来。', 'tea', 2, 260], {
    scope: Scope.ONE_FRIEND,
    effects: [brings(gradedState('明智', 6))],
    power: 30,
    use: USE.mp,
  }),
  medicine([15, '行军干粮', '全军各恢复二百点生命。', 'bread', 1, 160], {
    scope: Scope.ALL_FRIENDS,
    effects: [gains.hp(0, 200)],
    power: 40,
    use: USE.hp,
  }),
  medicine([16, '得胜酒', '全军各恢复两成生命。', 'wine', 3, 900], {
    scope: Scope.ALL_FRIENDS,
    effects: [gains.hp(0.2)],
    power: 120,
    use: USE.hp,
  }),
  medicine([17, '火油罐', '砸向面前一名敌人，烈焰焚身。', 'jar', 2, 200], {
    ...thrown('火油罐'),
    power: 120,
    use: USE.damage,
  }),
  medicine([18, '毒烟筒', '毒烟弥漫，敌人多半中毒。', 'bomb', 2, 300], {
    ...thrown('毒烟筒'),
    power: 40,
    use: USE.poisons,
  }),
  medicine([19, '霹雳弹', '声如霹雳，或令敌人眩晕。', 'bomb', 3, 500], {
    ...thrown('霹雳弹'),
    power: 200,
    use: USE.damage,
  }),
  medicine([20, '迷魂香', '异香飘向面前一名敌人，教他敌我难分。', 'incense', 3, 500], {
    ...thrown('迷魂香'),
    power: 1,
    use: USE.confuses,
  }),
];
