/** 汉中: free rice for every traveller, charms for every illness, and plank roads along the cliffs. */
import { placeIds } from '../../../../tables/places';
import { cityLife, sparring } from '../../../events/city';
import { tells } from '../../../events/commands';
import { folk, hero, hides, person } from '../../../events/events';
import type { MapPlan } from '../../../MapPlan';
import { city } from './ground';

const place = placeIds.hanzhong;
const at = city.stands;

const people = [
  person(
    folk('priest', '张天师'),
    at.priest,
    {},
    '入我教，五斗米。病了，先想想自己做过什么错事。\n……想不起来？那再交五斗。',
    '偷吃义米者，鬼能病之。鬼很忙的，你少吃点。',
  ),
  person(
    folk('matron', '求符妇人'),
    at.patient,
    { faces: 8 },
    '三张符，一张贴门，一张压枕，一张烧灰。\n孩子他爹问，能不能换张吃的？',
  ),
  person(folk('monk', '祭酒'), at.elder, { faces: 4 }, '修路十里，可抵一过。你瞧这路，\n就知道汉中人犯了多少错。'),
  person(
    folk('innkeeper', '义舍主人'),
    [26, 21],
    { faces: 4 },
    '过路的，随便吃！量腹取足，不收一文！\n……那位带了三个口袋的，请你出去。',
  ),
  person(folk('farmhand', '栈道工'), at.builder, { faces: 6 }, '明修栈道，暗度陈仓。\n明的那条，就是我修的。累死了。'),
  person(folk('elder', '采药翁'), at.gatherer, { faces: 4 }, '山里有个洞，猴子都往里藏东西。\n你别跟猴子说是我讲的。'),
  hides('cliffCave', at.chest, 'chest', 'chestOpen', tells('洞里堆着核桃、铜钱，还有一顶官帽。猴子做过官？')),
  person(hero('马岱'), at.rider, { faces: 4 }, '兄长夜里常说梦话，喊的都是西凉的地名。'),
  person(folk('merchant', '茶马客'), at.tea, {}, '蜀道难，难于上青天。\n所以我的茶，卖得也跟上天一样贵。'),
  person(
    folk('girl', '挎篮小女'),
    at.girl,
    { habit: 'strolls' },
    '马将军的马好白！\n我摸了一下，它打了个喷嚏，我也打了个喷嚏。',
  ),
];

export const hanzhong: MapPlan = {
  name: '汉中',
  land: city.land,
  music: 'mountain',
  battlefield: 'Grassland',
  encounters: sparring(place),
  events: [
    ...cityLife(place, city, {
      smith: '马蹄铁，西凉式样，走栈道不打滑。',
      apothecary: '天师说喝符水就好。我在后门，悄悄卖药。',
      guard: folk('guard', '鬼吏'),
      guards: ['别怕，我们叫“鬼吏”，都是活人。', '出城走栈道，一步一步来，别往下看。'],
      general: {
        greeting: '西凉马孟起！家仇未报，枪先借你磨一磨！',
        won: '好枪法！……若早遇见你，潼关也许不会败。',
        lost: '起来！西凉的儿郎，摔倒了从不喊疼！',
      },
      captain: [hero('庞德'), '少将军的枪，我挡过三百合。\n你先来挡挡我的。'],
      holdings: [7, 13],
      recruits: ['白天练枪，夜里画符。符比枪难。', '天师说念咒可以不怕冷。阿、阿嚏！'],
    }),
    ...people,
  ],
};
