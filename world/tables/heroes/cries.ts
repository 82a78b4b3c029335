/** Words that heroes call out in wars: before a mighty blow, and when they have to leave the field. */
import type { KillRow } from '../../../src/state/rows';
import type { HeroKind } from './people';

interface Voice {
  /** The cry that is heard most often. */
  cry: string;
  others: readonly [string, string, string];
  retreat: string;
}

/** Codes that keep a cry for a second and then close it, so that the blow needs no tap. */
const GOES_BY_ITSELF = '\\|\\^';

const kinds: Readonly<Record<HeroKind, Voice>> = {
  枪兵: { cry: '看枪！', others: ['得罪了！', '看招！', '接我这一招！'], retreat: '暂退一步，来日再战！' },
  刀盾兵: { cry: '纳命来！', others: ['得罪了！', '让开！', '吃我一刀！'], retreat: '盾在人在……且退！' },
  弓兵: { cry: '着！', others: ['站着别动！', '躲也没用！', '这一箭，送你！'], retreat: '箭已尽矣，退！' },
  谋士: {
    cry: '汝已入我彀中。',
    others: ['此计一出，大局已定。', '汝已无路可退。', '你看天。……骗你的。'],
    retreat: '此乃天意……',
  },
  骑兵: { cry: '随我冲杀！', others: ['闪开！马可不长眼！', '得罪了！', '一合就够！'], retreat: '马力已疲，撤！' },
  将军: { cry: '谁敢与我决一死战！', others: ['天命在我！', '报上名来！', '看招！'], retreat: '不意竟败于此……' },
  医者: {
    cry: '医者亦有雷霆。',
    others: ['忍一忍，就好了。', '躲什么？看病呢。', '良药苦口！'],
    retreat: '恕我不能再护诸君。',
  },
};

/** Own words for the player's hero and his first four friends, who are heard in every fight. */
const friends: Readonly<Record<string, Voice>> = {
  明月: { cry: '借过。', others: ['……还没吃饭呢。', '别挡路。', '剑借你看看。'], retreat: '……先记账上。' },
  周仓: { cry: '嗝！', others: ['俺憋着气呢！', '嗝……看刀！', '别动！俺眼神不好！'], retreat: '腿还在！……先走一步！' },
  廖化: { cry: '让一让！', others: ['老骨头，硬着呢！', '我打头阵！', '站稳了！'], retreat: '盾在人在……且退！' },
  韩当: { cry: '着！', others: ['别躲，箭贵！', '中！……我蒙的。', '这支得捡回来！'], retreat: '箭没了。谁借我两支？' },
  蒋琬: {
    cry: '账上，又少一个。',
    others: ['这一下，记公账。', '别动，墨还没干。', '字歪了，人倒了。'],
    retreat: '墨洒了。……容我换支笔。',
  },
};

const voices: readonly [whose: string, voice: Voice][] = [...Object.entries(kinds), ...Object.entries(friends)];

/** Finds a hero's words, as columns of his row. */
export function voiceOf(name: string, kind: HeroKind): { killid: number; kill: string; retreat: string } {
  const place = voices.findIndex(([whose]) => whose === (name in friends ? name : kind));
  const { cry, retreat } = voices[place]![1];
  return { killid: place + 1, kill: cry + GOES_BY_ITSELF, retreat };
}

export const deadlyWords: KillRow[] = voices.map(([, { others }], index) => {
  const [first, second, third] = others.map((words) => words + GOES_BY_ITSELF) as [string, string, string];
  return { killid: index + 1, '1': first, '2': second, '3': third };
});
