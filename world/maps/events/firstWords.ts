/** Keeps the player's first answers. Two chapters later, people have heard of them. */
import { equals, type Story, says, set, story, when } from './commands';
import { hero } from './events';
import { variables } from './variables';

const { underTheNotice, overWine } = variables;

const [DREW, ASKED_FOR_MEAL] = [1, 2];
/** Answers under the notice of 涿县. */
export const drewTheSword = set(underTheNotice, DREW);
export const askedForMeal = set(underTheNotice, ASKED_FOR_MEAL);

const [FOR_PEACE, FOR_FAME, PASSING] = [1, 2, 3];
/** Answers to the question why the player came down from the mountains. In the tactics mode, nobody asks it. */
export const cameForPeace = set(overWine, FOR_PEACE);
export const cameForFame = set(overWine, FOR_FAME);
export const onlyPassedBy = set(overWine, PASSING);

const toldOf = (variable: number, replies: readonly (readonly [answer: number, reply: Story])[]): Story =>
  story(...replies.map(([answer, reply]) => when(equals(variable, answer), reply)));

const [caoCao, zhangFei] = [hero('曹操'), hero('张飞')];

/** Words in 北宫, before the burning hall. */
export const caoCaoHasHeard = toldOf(underTheNotice, [
  [DREW, says(caoCao, '你就是涿县榜下，拔剑吓着一街人的那个？\n……剑收好。今夜缺的是水。')],
  [ASKED_FOR_MEAL, says(caoCao, '你就是涿县榜下，先问管不管饭的那个？\n……问得好。满朝文武，没一个敢这么问。')],
]);

/** Words at 虎牢关, before the fight with 吕布. */
export const zhangFeiRecalls = toldOf(overWine, [
  [FOR_PEACE, says(zhangFei, '俺四弟下山，是为了太平！\n你挡着太平了，让开！')],
  [FOR_FAME, says(zhangFei, '俺四弟下山，是来扬名的！\n你往地上一躺，他就扬了！')],
  [PASSING, says(zhangFei, '俺四弟说了，他只是路过！\n……路过六年了，顺路打你！')],
]);
