/** 许昌: an emperor behind red walls, a chancellor behind the emperor, and plums that taste of thunder. */
import { placeIds } from '../../../../tables/places';
import { cityLife, sparring } from '../../../events/city';
import { asks, says, sounds, story, tells, weather } from '../../../events/commands';
import { appears, event, folk, gone, hero, person } from '../../../events/events';
import { since } from '../../../events/mainStory';
import type { MapPlan } from '../../../MapPlan';
import { city } from './ground';
import { happenings, hostPages } from './story';

const place = placeIds.xuchang;
const at = city.stands;
const caoCao = hero('曹操');

const wine = asks(says(caoCao, '不是说好，下回见面便是对面么？……坐。\n喝完再打。你说说，当今天下，谁是英雄？'), {
  袁绍: says(caoCao, '袁本初色厉胆薄，好谋无断。……听说他还没想好今天吃什么。'),
  刘备: story(
    sounds('thunder'),
    weather('storm', 5),
    tells('一声惊雷。你手里的筷子，掉在了地上。'),
    says(caoCao, '大丈夫亦畏雷乎？……捡起来罢，我只当没看见。'),
    weather('none', 0),
  ),
  你我面前这坛酒: says(caoCao, '哈哈哈哈！妙！何以解忧，唯有杜康！满上！'),
});

const emperor = folk('emperor', '天子');
const tiger = folk('guardWei', '殿前虎贲');
/** The emperor comes to live here while the story is between 虎牢关 and the plums. */
const emperorCame = since(8, 4);

const people = [
  event(caoCao.name, at.host, ...hostPages, appears(caoCao, { faces: 8 }, wine, since(9, 3))),
  person(
    hero('郭嘉'),
    at.guest,
    { faces: 6 },
    '算尽天下，算不出自己哪天不咳。',
    '明公十胜，袁绍十败。第十一条是：我在这边。',
  ),
  person(folk('guardWei', '虎士'), at.guard, { faces: 4 }, '丞相说好梦中杀人，叫我们别靠近。\n我们都懂，他是踢被子。'),
  event(
    emperor.name,
    at.emperor,
    gone(),
    appears(
      emperor,
      {},
      says(emperor, '朕……我……你站着罢，不必跪了。\n外面的桃花，开了没有？', '这条玉带，你觉不觉得，比寻常的沉一些？'),
      emperorCame,
    ),
  ),
  person(hero('荀攸'), at.official, { faces: 4 }, '奇策十二，都在肚子里。烂了也不说。'),
  event(
    tiger.name,
    at.tiger,
    appears(tiger, { faces: 6 }, says(tiger, '殿是新的，位子还空着。\n叫我先站好。……等谁，没说。')),
    appears(tiger, { faces: 6 }, says(tiger, '保护陛下！……也看着陛下。'), emperorCame),
  ),
  person(folk('healer', '太医'), at.healer, { faces: 8 }, '丞相头风又犯了。华元化说要开颅。\n他就是太实诚。'),
  person(hero('蔡文姬'), at.poet, {}, '十二年胡沙，归来只剩一肚子书。\n父亲的四千卷，我背出了四百篇。'),
  person(folk('merchant', '屯田官'), at.farmer, { faces: 2 }, '打仗打的是粮。种地的，才是头一路先锋。'),
  person(
    folk('boy', '背书童子'),
    at.child,
    { habit: 'strolls' },
    '对酒当歌，人生……人生什么来着？\n先生说背不出，不许吃梅子！',
    '我偷含了一颗。……酸！嘴都张不开，更背不出了。',
  ),
];

export const xuchang: MapPlan = {
  name: '许昌',
  land: city.land,
  music: 'palace',
  battlefield: 'Town',
  encounters: sparring(place),
  events: [
    ...cityLife(place, city, {
      smith: '七星刀？真的，不敢卖。仿的，卖光了。',
      apothecary: '头风药断货。梅子也断货，都送去梅亭了。',
      guard: folk('guardWei', '许都守军'),
      guards: ['进城下马，踏坏麦子要割头发。丞相割过。', '南门外官道四通八达。条条大路，都缴粮。'],
      general: {
        greeting: '荀文若。我更愿与你论天下大势。\n……非要动手？那请先容我熏一熏衣。',
        won: '君子不争，争必有度。……今日失度了。',
        lost: '留香三日，留你三思。请回。',
      },
      captain: [hero('典韦'), '双戟八十斤。你挑一支，咱俩一人一支，公平！'],
      holdings: [1, 14],
      recruits: ['虎卫军选人，先看能吃几碗。', '许将军脱了上衣练。大冬天的，我也脱了。……阿嚏！'],
    }),
    ...people,
    ...happenings,
  ],
};
