/**
 * 江陵: grain, arrows and boats, which the master of the Yangtze
 * needs. Three of the lights on the river belong to fishermen.
 */
import { placeIds } from '../../../../tables/places';
import { cityLife, sparring } from '../../../events/city';
import { asks, says, tells, when } from '../../../events/commands';
import { appears, event, folk, hero, person, soldier } from '../../../events/events';
import { marauder } from '../../../events/fights';
import { sideStory } from '../../../events/sideStories';
import type { Spot } from '../../../land/Land';
import type { MapPlan } from '../../../MapPlan';
import { city } from './ground';

const place = placeIds.jiangling;
const at = city.stands;

const lights = sideStory('江上渔火');
const fisher = folk('elder', '老渔公');
const pirate = soldier('水寨兵', '水匪');

/** A pirate. He comes ashore when the fisherman has told the player about him. */
const pirateAt = (spot: Spot, cry: string) =>
  marauder(pirate, spot, place, {
    cry,
    won: when(lights.isAt(1), lights.counts(1, tells('江面上只剩下三盏灯，安安静静地亮着。'))),
    comes: lights.during(1),
    flees: lights.since(1),
  });

const people = [
  event(
    fisher.name,
    at.fisher,
    appears(
      fisher,
      {},
      asks(says(fisher, '入夜以后你往江上看，点点灯火。\n三盏是渔家，其余的……都是水匪。'), {
        我去会会他们: lights.accepts(says(fisher, '小心水！他们打不过，就往江里跳！')),
        灯火真美: says(fisher, '是啊，要是都是渔家的，就更美了。'),
      }),
    ),
    appears(fisher, {}, says(fisher, '他们就在码头上晃。专挑卖鱼的收“平安钱”，\n自己最不让人平安。'), lights.during(1)),
    appears(fisher, {}, says(fisher, '昨夜江上多了两盏灯。是邻村的，也敢出来打鱼了！'), lights.since(1)),
  ),
  pirateAt(at.pirates, '平安钱！保你平安，不保我打你！'),
  pirateAt(at.barges, '这条江是我家的！我爷爷在这儿淹死的！'),
  pirateAt(at.steps, '不给钱？那鱼给我一条！……两条！'),
  pirateAt(at.pier, '大哥说，看见带剑的要躲。我偏不——哎你别拔剑啊！'),
  person(hero('徐晃'), at.soldier, { faces: 4 }, '长驱直入，谈何容易。\n先得问清路，江陵的巷子比战阵还绕。'),
  person(folk('maid', '渔家女'), at.fisherGirl, { faces: 4 }, '鱼要趁活的卖，话要趁热的说。\n阿爹总说反。'),
  person(folk('merchant', '粮官'), at.master, {}, '江陵的粮，够吃三年。\n所以谁都想来江陵吃三年。'),
  person(folk('boy', '摸鱼小儿'), at.child, { habit: 'strolls' }, '我摸到一只鞋！上回摸到另一只！\n就是两只都是左脚。'),
  person(
    folk('scholar', '说客'),
    at.talker,
    { habit: 'strolls' },
    '我三寸不烂之舌，能说得江水倒流！\n……今日嗓子不舒服，改日倒。',
  ),
  person(
    folk('grandmother', '纳凉婆婆'),
    at.shade,
    {},
    '换旗子的时候，我就在这儿纳凉。\n曹家的，刘家的，孙家的，风都是一样的风。',
  ),
  person(folk('maiden', '采莲女'), at.singer, { habit: 'strolls' }, '江南可采莲……\n可惜这儿是江北。'),
];

export const jiangling: MapPlan = {
  name: '江陵',
  land: city.land,
  music: 'river',
  battlefield: 'Ship',
  encounters: sparring(place),
  events: [
    ...cityLife(place, city, {
      smith: '造船要钉，打仗要箭。我这铺子，两头烧。',
      apothecary: '晕船的药，一日卖三十副。\n北边来的将士，买得最多。',
      guard: folk('guardWei', '守门军士'),
      guards: [
        '北面长坂坡，百姓跑散了一地的鞋。',
        '进城右手第三家，别吃鱼，是我小舅子开的。',
        '南门出去就是官道。',
        '曹将军守城，水都泼不进来。下雨除外。',
        '往东便是赤壁。江上起雾，走路当心。',
        '你听，江声。听久了，会想家。',
      ],
      general: {
        greeting: '曹子孝在此。守城如守心，\n你攻得破哪一个？',
        won: '城破了，心还在。再来！',
        lost: '回去练练。江陵的门，我替你留着。',
      },
      captain: [folk('captain', '水军都伯'), '陆上站稳了，船上才站得稳。来，推我一把试试？'],
      holdings: [1, 12],
      recruits: ['我是并州人，生平头一回见这么多水。', '船一晃，我就想起我娘摇我睡觉……呼……'],
    }),
    ...people,
  ],
};
