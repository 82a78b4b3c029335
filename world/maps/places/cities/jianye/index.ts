/** 建业: a palace above the river, ships behind the wall, and a princess whose maids all carry swords. */
import { placeIds } from '../../../../tables/places';
import { cityLife, sparring } from '../../../events/city';
import { says, tells } from '../../../events/commands';
import { appears, event, folk, gone, hero, person, thing } from '../../../events/events';
import { since } from '../../../events/mainStory';
import type { MapPlan } from '../../../MapPlan';
import { city } from './ground';

const place = placeIds.jianye;
const at = city.stands;
const huangGai = hero('黄盖');

const people = [
  person(hero('孙尚香'), at.lord, {}, '我的婢女都佩刀。新郎进门时，脸都白了。\n……后来他走了，刀还挂着。'),
  person(folk('maid', '佩刀婢女'), at.guard, { faces: 6 }, '请留步。兵器寄存在左，胆子自己带着。'),
  person(folk('maid', '佩刀婢女'), at.guard2, { faces: 4 }, '我会绣花。绣花针也能使。'),
  person(hero('吕蒙'), at.official, { faces: 4 }, '士别三日，当刮目相待。\n我昨晚又读了三页，你刮一下？'),
  person(hero('大乔'), at.widow, {}, '伯符走的那年，院里的梨花没有开。'),
  event(
    huangGai.name,
    at.sailor,
    gone(),
    appears(
      huangGai,
      { faces: 4 },
      says(huangGai, '周瑜打黄盖，一个愿打，一个愿挨。\n……说真的，他打得也太认真了。'),
      since(6, 4),
    ),
  ),
  person(folk('fisher', '造船匠'), at.builder, {}, '这船能载三千人，去夷洲都够。\n去干什么？不知道，主公爱看地图。'),
  person(folk('merchant', '海商'), at.trader, {}, '珊瑚、玳瑁、大秦琉璃！\n那个？那是我早饭。'),
  person(folk('boy', '数船小儿'), at.child, { habit: 'strolls' }, '一、二、三……它又开走了！重来！'),
  person(folk('scholar', '青衣书生'), at.scholar, {}, '陆伯言也是书生，一把火烧了七百里。\n我……我连灶都点不着。'),
  person(folk('dancer', '吴舞娘'), at.dancer, { habit: 'strolls' }, '吴侯爱看舞，张公不让看。\n所以我跳得很快。'),
  person(folk('merchant', '绸缎商'), at.silk, { faces: 8 }, '吴绫蜀锦，天下两绝。\n我这儿的……是第三绝。'),
];

export const jianye: MapPlan = {
  name: '建业',
  land: city.land,
  music: 'river',
  battlefield: 'NightShip',
  encounters: sparring(place),
  events: [
    ...cityLife(place, city, {
      smith: '吴钩，弯的。别问为什么弯，问就是好用。',
      apothecary: '于神仙的符水，我这儿不代卖。……无效，要退的。',
      guard: folk('guardWu', '石头城守军'),
      guards: ['石头城，虎踞。紫金山，龙盘。我呢，站着。', '魏文帝望江而叹，说固天所以隔南北。我们说，慢走。'],
      general: {
        greeting: '孤便是孙仲谋。骑过虎，射过虎。\n你……你像只什么？来，让孤看看！',
        won: '生子当如……不，交友当如卿！',
        lost: '哈哈！喝三杯再走，这是江东的规矩！',
      },
      captain: [hero('太史慈'), '大丈夫生于乱世，当带三尺剑。\n我带了弓，还带了双戟。手不够用。'],
      holdings: [6, 13],
      recruits: ['左桨！右桨！……这是陆上啊。', '周幼平将军身上的疤，比我认的字还多。'],
    }),
    ...people,
  ],
  later: [thing([45, 23], tells('碑上刻着半首诗。后半首，刻碑的人喝酒去了。'))],
};
