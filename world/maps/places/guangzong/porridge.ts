/** 一捆柴, a side story: a blind woman wants to cook for the player, who finds firewood among the remains of the war. */
import { asks, fadeIn, fadeOut, pause, remember, type Story, says, sounds, story, tells } from '../../events/commands';
import {
  appears,
  arrive,
  called,
  depart,
  type EventPlan,
  event,
  folk,
  gone,
  page,
  remembered,
  unnamed,
} from '../../events/events';
import { since } from '../../events/mainStory';
import { sideStory } from '../../events/sideStories';
import type { Spot } from '../../land/Land';

const woman = folk('grandmother', '瞎眼婆婆');
const firewood = sideStory('一捆柴');

/**
 * Number of the call that brings three hungry children. They stand too close to each other for names over their heads.
 */
const HUNGRY = 2;
const child = (kind: 'boy' | 'girl', at: Spot): EventPlan =>
  unnamed(at, gone(), appears(folk(kind, ''), { faces: 8 }, [], called(HUNGRY)), gone(called(HUNGRY + 1)));
const children = [child('boy', [29, 16]), child('girl', [30, 16]), child('boy', [32, 16])];

const cooks = story(
  says(woman, '柴放下，手伸过来，替我扶着锅。\n……火着了罢？我听见了。'),
  fadeOut,
  sounds('fire'),
  pause(60),
  arrive(HUNGRY),
  fadeIn,
  tells('一碗粥，稠得插得住筷子。\n背后站了三个孩子，一声不响地看着碗。'),
  asks(says(woman, '趁热吃。愣着做什么？'), {
    端给孩子: tells('三个孩子头碰着头。碗底舔得能照见人。'),
    先吹一吹: tells('等你把粥吹凉，碗已经在孩子手里了。'),
  }),
  says(woman, '吃得真香。……可我没听见你咽。\n孩子，我瞎，耳朵不瞎。这个你拿着。'),
  fadeOut,
  depart,
  fadeIn,
  firewood.ends(2),
);

/**
 * The blind woman. She sits among the listeners from the beginning,
 * and asks for wood when the teacher has been defeated.
 */
export const blindWoman: EventPlan = event(
  woman.name,
  [31, 15],
  appears(woman, { faces: 8 }, says(woman, '天是什么颜色，我反正看不见。\n可他们都说黄的好，那就黄的罢。')),
  appears(
    woman,
    { faces: 8 },
    asks(says(woman, '孩子，你过来，让我摸摸脸。……瘦。吃饭了没？\n我有一把米，给你煮碗粥。就是灶冷了，没柴。'), {
      我去拾柴: firewood.accepts(says(woman, '三捆就够！打过仗的地方，别的没有，木头有的是。')),
      吃过了: says(woman, '肚子都替你说实话了，你还嘴硬。'),
    }),
    since(2, 4),
  ),
  appears(woman, { faces: 8 }, says(woman, '米我数过三遍了。一粒没少，也一粒没多。'), firewood.during(1)),
  appears(woman, { faces: 8, habit: 'calls' }, cooks, firewood.during(2)),
  appears(woman, { faces: 8 }, says(woman, '你再来，我再煮。\n下回，我把门闩上。'), firewood.since(2)),
);

/** Wood from the siege: stakes, a flagpole, a ladder. */
const woodAt = (at: Spot, words: string): EventPlan =>
  event(
    '干柴',
    at,
    gone(),
    page({ thing: 'stakes', when: firewood.during(1), does: gathers(words) }),
    gone(remembered()),
    gone(firewood.since(1)),
  );
const gathers = (words: string): Story =>
  story(sounds('rocks'), tells(words), remember('A'), firewood.counts(1, tells('三捆柴，一根绳，背起来正好。')));

export const porridge: readonly EventPlan[] = [
  ...children,
  woodAt([9, 23], '拒马上削尖的木头。拔下来，尖的那头朝外背。'),
  woodAt([24, 28], '半截旗杆。旗上的字烧掉了，杆还很直。'),
  woodAt([37, 21], '云梯断成了三截。攻城没用上，烧火正好。'),
];
