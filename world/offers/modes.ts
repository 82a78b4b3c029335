/**
 * Differences between the two kinds of realm, beside their tables: rules for the server, and other texts for the story.
 * Both kinds have the same maps; what happens there only on realms of wars stands in `maps/events/warsStory.ts`.
 */
import { MissionKind } from '../../src/state/missionCodes';
import type { StoryStage, StoryTask } from '../../src/state/rows';
import { type Announcement, announcements } from './announcements';
import type { GameMode } from './realms';
import { missions } from './stories/missions';

interface Mode {
  announcements(weekday: number): Announcement[];
  missions: readonly StoryTask[];
  /** True if small fights are fought in formation. Only then are there formations, and farms that players fight for. */
  fightsInLine: boolean;
  /** True if there are daily tasks and tasks for the first seven days. */
  hasDailyTasks: boolean;
  /** True if the experience for a level depends on the hero's class. Otherwise all heroes share one table. */
  levelsByClass: boolean;
  /**
   * True if the first companions begin with weapon and armour. On realms of wars, they earn these in their first
   * battles.
   */
  friendsAreArmed: boolean;
  /** True if newer pieces keep the traits of their row in the table. */
  keepsTraits: boolean;
  /** True if battles give food. A sweep then costs and gives the same as its battle. */
  battlesBringFood: boolean;
}

/**
 * Other texts for the steps of a chapter, because wars tell it in another way. `picture` replaces the chapter's own. One
 * war decides each of these steps, so nothing is counted. Texts that are left out stay.
 */
interface Retelling {
  picture?: number;
  steps: Readonly<Record<number, readonly [name?: string, short?: string, story?: string]>>;
}

const inWars: Readonly<Record<number, Retelling>> = {
  1: {
    picture: 10,
    steps: {
      1: ['榜文之下', '到涿县城门看榜文', '十六年后，你会往乌巢送柴。眼下你只想知道，这榜文管不管饭。'],
      2: ['张飞的肉', '到张飞家吃肉', '张飞说，肉管够。他还没说，肉在哪儿。'],
      3: ['夺肉', '从山贼手里把肉夺回来', '山贼劫了张飞的肉。为了这顿饭，打一仗。'],
      4: ['桃园结义', '赴桃园之约', '香案上有酒，有牛，还有马。张飞说，牛和马是来作见证的，不能吃。'],
    },
  },
  2: { steps: { 2: [] } },
  9: { steps: { 3: ['夜袭乌巢', '梅亭夜半，有客来访', '你终于讲到了今夜。曹操说：“后头的我都在场。……接着讲。”'] } },
};

function retold(task: StoryTask): StoryTask {
  const { type, data } = task;
  const telling = type === MissionKind.MAIN ? inWars[data.missionid] : undefined;
  if (!telling) return task;
  const stage = data.stage.map((step): StoryStage => {
    const words = telling.steps[step.id];
    if (!words) return step;
    const { AllRate, ...once } = step;
    const [name = step.name, shortmessage = step.shortmessage, info = step.info] = words;
    return { ...once, name, shortmessage, info, Explain: '' };
  });
  return { type, data: { ...data, chapter: String(telling.picture ?? data.chapter), stage } };
}

export const modes: Readonly<Record<GameMode, Mode>> = {
  map: {
    announcements: announcements.map,
    missions,
    fightsInLine: true,
    hasDailyTasks: true,
    levelsByClass: true,
    friendsAreArmed: true,
    keepsTraits: false,
    battlesBringFood: true,
  },
  tactics: {
    announcements: announcements.tactics,
    missions: missions.map(retold),
    fightsInLine: false,
    hasDailyTasks: false,
    levelsByClass: false,
    friendsAreArmed: false,
    keepsTraits: true,
    battlesBringFood: false,
  },
};
