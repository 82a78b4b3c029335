/** 站着别动, a side story: a boy stands where his mother told him to wait, and she looks for him in another town. */
import { asks, fadeIn, fadeOut, type Story, says, sounds, story, tells } from '../../events/commands';
import { appears, type EventPlan, event, folk, gone } from '../../events/events';
import { since } from '../../events/mainStory';
import { sideStory } from '../../events/sideStories';
import type { Spot } from '../../land/Land';

const [boy, mother] = [folk('boy', '站着的孩子'), folk('matron', '寻亲妇人')];
const lost = sideStory('站着别动');

const asked: Story = story(
  lost.accepts(),
  says(boy, '我娘在洛阳。人太多，她一松手，我就给挤到这儿了。\n她说过：走散了，就站着别动。……我没动，是他们挤的。'),
);

const meets = story(
  says(boy, '娘，我没动。'),
  says(mother, '……娘动了。娘不该松手。'),
  fadeOut,
  sounds('cloth'),
  fadeIn,
  tells('粥热了三回，终于有人来喝了。'),
  lost.ends(2),
);

/** The boy and his mother before the gate. He is there from the day on which the lords have gone home. */
export const lostBoy: readonly EventPlan[] = [
  event(
    boy.name,
    [29, 31],
    gone(),
    appears(
      boy,
      {},
      asks(says(boy, '别挡着我。我娘回来，要一眼就看得见我。'), {
        你娘在哪儿: asked,
        先来喝口粥: story(says(boy, '不去。去了，就动了。'), asked),
      }),
      since(8, 3),
    ),
    appears(boy, {}, says(boy, '左脚有点麻。……不算动。'), lost.during(1)),
    appears(boy, { habit: 'calls' }, meets, lost.during(2)),
    appears(boy, {}, says(boy, '我现在可以动了罢？'), lost.since(2)),
  ),
  event(
    mother.name,
    [31, 31],
    gone(),
    appears(mother, { faces: 4 }, says(mother, '他站着。你看，他真的站着。\n……我腿软，你先过去。'), lost.during(2)),
    appears(mother, { faces: 4 }, says(mother, '我拿绳子把我俩拴一块儿了。绳子是他挑的。'), lost.since(2)),
  ),
];

/** The mother in 洛阳, where she lost him. */
export const mourner = (at: Spot): EventPlan =>
  event(
    mother.name,
    at,
    appears(mother, {}, says(mother, '百万人西迁，我一松手，他就不见了。\n我每天来这儿等。'), since(8, 3)),
    appears(
      mother,
      { habit: 'calls' },
      story(
        says(mother, '红衣裳？左边的鞋带，老也系不牢？'),
        tells('你说：他站在虎牢关前，谁拉也不走。'),
        says(mother, '他……还站着？！'),
        tells('她没等你说第二句，已经跑出了巷口。'),
        lost.ends(1),
      ),
      lost.during(1),
    ),
    gone(lost.since(1)),
  );
