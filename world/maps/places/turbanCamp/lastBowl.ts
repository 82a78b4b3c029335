/**
 * The last bowl of porridge, on realms of wars: three heroes have no home to go to, and the player chooses one of them.
 * So he has more heroes than the next war has places.
 */
import { bowlFor, type Stray, strays } from '../../../offers/stories/lastBowl';
import { spiritsOf } from '../../../offers/stories/steles';
import { heroId } from '../../../tables/heroes/roster';
import { places } from '../../../tables/places';
import {
  asks,
  completes,
  fadeIn,
  fadeOut,
  holds,
  type RouteStep,
  type Story,
  says,
  story,
  tells,
  walks,
  when,
} from '../../events/commands';
import { arrive, called, depart, type EventPlan, gone, guest, hero, soldier } from '../../events/events';
import type { Spot } from '../../land/Land';

export const cook = soldier('黄巾力士', '营中伙夫');
/** Number of the call that brings the cook and the three. */
const STRAYS = 3;
/** For the cook, who is away from his fire meanwhile, and for the beaten commanders. */
export const isAwayThen = gone(called(STRAYS));

const eaters: Readonly<Record<Stray, { at: Spot; arm: string; says: string; eats: Story }>> = {
  王平: {
    at: [23, 11],
    arm: '长枪',
    says: '王平。识字不满十个，“粥”不在里头。\n我枪长。桥再窄，站第二排也够得着。',
    eats: says(hero('王平'), '……这个字念“粥”？记下了。\n如今识得十个了。'),
  },
  严颜: {
    at: [25, 11],
    arm: '弓箭',
    says: '严颜。老夫只会断头，不会讨饭。\n……广宗城头有人射箭？老夫也会。',
    eats: says(hero('严颜'), '老夫先替各位尝尝，烫不烫。\n……烫。走罢。'),
  },
  马谡: {
    at: [27, 11],
    arm: '计策',
    says: '马谡。兵书背过三遍。坛下人挤人，宜用火。\n……粥，宜趁热。',
    eats: tells('马谡端着碗，先爬上了粮车：\n“居高临下，势如破竹！……上头风大，粥凉了。”'),
  },
};

/** The town at whose stele the player can win this hero later. */
const homeOf = (name: Stray) =>
  places.find(({ id }) => spiritsOf(id).some(({ spirits }) => spirits.some(({ soul }) => soul === heroId(name))))!.name;

const joins = (name: Stray): Story => {
  const others = strays.filter((other) => other !== name).map((other) => `${other}往${homeOf(other)}`);
  return story(
    eaters[name].eats,
    completes(bowlFor(name)),
    tells(`${others.join('，')}，各自上路。\n到那儿的英灵碑前喊一声，还能再见。`),
    says(cook, '出东门便是广宗。人比位子多了，谁上谁歇，四爷定。\n……碗，记得还我。'),
  );
};

/** Whether none of the three is with the player yet. */
const isLeft = holds(strays.map((name) => `!$gameParty.containActor(${heroId(name)})`).join(' && '));

/** Ends with everybody still there. `turns` lets the player look at the three. */
const offersBowl = (turns: RouteStep) =>
  story(
    fadeOut,
    arrive(STRAYS),
    walks(turns),
    fadeIn,
    says(cook, '都散了。就剩这三位没处去，都想跟四爷走。\n粥也剩了。……剩一碗。'),
    ...strays.map((name) => says(hero(name), eaters[name].says)),
    asks(says(cook, '四爷，这碗粥，端给谁？'), {
      ...Object.fromEntries(strays.map((name) => [`${name}（${eaters[name].arm}）`, joins(name)])),
      再想想: says(cook, '那我温着。想好了，来灶边找我。\n出东门便是广宗，别饿着肚子去。'),
    }),
  );
export const sharesLastBowl: Story = when(isLeft, offersBowl('turnDown'));

/** The cook after the player's victory. Whoever hasn't chosen yet still can. */
export const keepsBowlWarm: Story = when(
  isLeft,
  story(offersBowl('turnUp'), fadeOut, depart, fadeIn),
  says(cook, '锅洗了三遍。……还是有粥味。'),
);

export const eatersArrive: readonly EventPlan[] = [
  guest(cook, [21, 10], 6, STRAYS),
  ...strays.map((name) => guest(hero(name), eaters[name].at, 4, STRAYS)),
];
