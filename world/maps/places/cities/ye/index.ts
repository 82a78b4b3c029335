/** 邺城 in the snow: three towers above a frozen pond, and a lord who can't decide which of his advisers is right. */
import { placeIds } from '../../../../tables/places';
import { cityLife, sparring } from '../../../events/city';
import { tells } from '../../../events/commands';
import { folk, hero, hides, person, thing } from '../../../events/events';
import { since } from '../../../events/mainStory';
import type { MapPlan } from '../../../MapPlan';
import { city } from './ground';

const place = placeIds.ye;
const at = city.stands;

const people = [
  person(
    folk('official', '田丰'),
    at.official,
    { faces: 4 },
    '臣谏主公缓战，主公说：容我想想。\n臣谏主公速战，主公说：容我再想想。',
  ),
  person(folk('official', '郭图'), at.rival, { faces: 8 }, '田丰说缓，我就说速。\n不为别的，就为他是田丰。'),
  person(folk('guard', '殿前侍卫'), at.guard, { faces: 6 }, '殿里吵了三天，雪都化了两回。'),
  person(hero('甄姬'), at.lady, { faces: 4 }, '翩若惊鸿……是谁写的？\n写得真好。可他从未同我说过一句话。'),
  person(folk('scholar', '赋客'), at.poet, { faces: 6 }, '登高必赋！一上高台，我便……有点恐高。'),
  person(folk('boy', '溜冰小儿'), at.child, { habit: 'strolls' }, '看我！不用走路！\n……哎，停不下来！'),
  hides('bronzeBird', at.chest, 'chest', 'chestOpen', tells('雪堆里露出一角红漆。楼上有人轻轻笑了一声。')),
  person(folk('merchant', '皮货商'), at.furrier, {}, '貂皮！狐皮！冀州冬天，皮比脸要紧。'),
  person(folk('grandmother', '烤火婆婆'), at.grandmother, { faces: 8 }, '四世三公？我四世种菜。\n他家开会，我家开饭。'),
  person(folk('peddler', '糖葫芦贩'), at.sweets, { faces: 4 }, '山里红，裹冰糖！\n不用裹，往外一站，自己就冻上了。'),
  thing([27, 26], tells('长凳上落着雪，有人用手指写了个“官渡”，又抹了。')),
];

export const ye: MapPlan = {
  name: '邺城',
  land: city.land,
  music: 'night',
  battlefield: 'Snowfield',
  encounters: sparring(place),
  events: [
    ...cityLife(place, city, {
      smith: '天寒铁脆，得哄着打。',
      apothecary: '冻疮膏？文丑将军全买走了，你别说出去。',
      guard: folk('guard', '守门军士'),
      guards: ['河北四庭柱，今日两根在校场，两根在喝酒。', '城南官道雪深，跟着前人的脚印走。'],
      general: {
        greeting: '吾家四世三公，带甲百万！你是何人门下？\n……无门无派？那打，还是不打？容我想想……',
        won: '我方才若选另一招……唉，又选错了。',
        lost: '哈哈！你看，多想一会儿，总是对的！',
      },
      captain: [
        hero('颜良'),
        '听说南边有个红脸的，刀快。\n你先来，让我热热身。',
        [since(9, 2), '那一剑没要命，要了我三个月。\n……这回先打，后报名号。'],
      ],
      holdings: [8, 10],
      recruits: ['大戟士的大戟，结了冰就更大了。', '主公说今日练步阵，又说练骑阵。我们先练站着。'],
    }),
    ...people,
  ],
};
