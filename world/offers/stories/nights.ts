/**
 * Fills the nights between two chapters, when the main story rests until the next day. The mission book then offers one
 * side story after the other, and at last the pastime of the chapter itself.
 */
import { MissionKind } from '../../../src/state/missionCodes';
import type { StoryStage, StoryTask } from '../../../src/state/rows';
import { waitingReward } from './firstErrands';
import { missions, nights, taskOf } from './missions';

/**
 * Side stories in the order in which the book offers them, each from the night after chapter `since` on. A side story
 * begins at the place where it ends.
 */
const told: readonly (readonly [story: number, since: number, words: string])[] = [
  [7, 7, '广宗的瞎眼婆婆想给你煮碗粥，灶是冷的。'],
  [4, 7, '涿县的老铁匠缺铁，也缺个说话的人。'],
  [5, 7, '涿县的老兵缺一坛酒，也缺个陪他喝的人。'],
  [8, 8, '虎牢关前站着个孩子，谁拉也不走。'],
  [2, 3, '新野的药铺里，草药见了底。'],
  [3, 3, '新野有个孩子追着蝴蝶出了城，还没回来。'],
  [1, 3, '新野的老农翻好了地，在等种子。'],
  [6, 4, '江陵江面上亮着几盏灯，不全是渔火。'],
];

const chapters = missions.flatMap(({ type, data }) => (type === MissionKind.MAIN ? data.missionid : []));
const stepsOf = (story: number): readonly StoryStage[] =>
  missions.find(({ type, data }) => type === MissionKind.BRANCH && data.missionid === story)!.data.stage;

/** Steps that the player's mission book shows now. */
type Open = readonly NonNullable<StoryStage['follows']>[];

/** Text and place for the book's page of a night: the next side story, or else the pastime of the chapter. */
function pastime(chapter: number, isDone: (task: string) => boolean, open: Open): Partial<StoryStage> {
  const isTold = (since: number) => chapters.indexOf(since) <= chapters.indexOf(chapter);
  const next = told.find(
    ([story, since]) => isTold(since) && !isDone(taskOf(MissionKind.BRANCH, story, stepsOf(story).length)),
  );
  if (!next) {
    const { words, place } = nights.find((night) => night.chapter === chapter)!.awake;
    return { info: words, ...(place && { Location: [...place] }) };
  }
  const [story, , words] = next;
  const follows = open.find(({ type, missionId }) => type === MissionKind.BRANCH && missionId === story);
  const step = stepsOf(story).find(({ id }) => id === follows?.stageId);
  if (!follows || !step) return { info: words, Location: stepsOf(story).at(-1)!.Location };
  const { info, Explain, NowRate, AllRate, Location } = step;
  const { type, missionId, stageId } = follows;
  return { info, Explain, NowRate, AllRate, Location, follows: { type, missionId, stageId } };
}

/** Before any story, the book sends the player to the courier who keeps a reward for him. */
const REWARD = { info: '客栈的信使替你收着一笔赏钱。', Location: waitingReward.Location };

export function withPastime(
  { type, data }: StoryTask,
  isDone: (task: string) => boolean,
  open: Open,
  hasReward = false,
): StoryTask {
  const night = type === MissionKind.MAIN && nights.find(({ chapter }) => chapter === data.missionid);
  if (!night) return { type, data };
  const { info, ...way } = hasReward ? REWARD : pastime(night.chapter, isDone, open);
  const stage = data.stage.map((one) =>
    one.id === night.step ? { ...one, ...way, info: `${one.info}<br/><color=green>睡不着？${info}</color>` } : one,
  );
  return { type, data: { ...data, stage } };
}
