/**
 * What differs between the two kinds of realm beside their tables: rules that the server asks for, and words in which they
 * are told. Maps are the same for both; what happens there in one of them only stands in `maps/events/warsStory.ts`.
 */
import type { StoryStage, StoryTask } from '../../src/state/rows';
import { type Announcement, announcements } from './announcements';
import type { GameMode } from './realms';
import { missions } from './stories/missions';

interface Mode {
  announcements(weekday: number): Announcement[];
  missions: readonly StoryTask[];
  /** Small fights are fought in line, so that there are formations, and holdings that somebody has to be beaten for. */
  fightsInLine: boolean;
  /** Each day and each of the first seven brings tasks. */
  hasDailyTasks: boolean;
  /** What a level costs depends on the hero's class; else one table serves them all. */
  levelsByClass: boolean;
  /** The friends of the beginning have a weapon and armour already; in wars their first battles earn them these. */
  friendsAreArmed: boolean;
  /** Pieces of the newer kind keep the traits that their table gives to every one of them. */
  keepsTraits: boolean;
  /** Battles bring food, and a sweep brings and costs as much as the battle that it stands for. */
  battlesBringFood: boolean;
}

/** Steps of a chapter in other words, each of which one war decides, and a picture that isn't the one of its number. */
interface Retelling {
  picture?: number;
  steps: Readonly<Record<number, readonly [name: string, short: string, story: string]>>;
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
  9: { steps: { 3: ['夜袭乌巢', '官渡夜半，有客来访', '你终于讲到了今夜。曹操说：“后头的我都在场。……接着讲。”'] } },
};

function retold(task: StoryTask): StoryTask {
  const { type, data } = task;
  const telling = type === 1 ? inWars[data.missionid] : undefined;
  if (!telling) return task;
  const stage = data.stage.map((step): StoryStage => {
    const words = telling.steps[step.id];
    if (!words) return step;
    const { AllRate, ...once } = step;
    const [name, shortmessage, info] = words;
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
