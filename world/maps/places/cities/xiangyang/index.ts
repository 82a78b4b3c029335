/** 襄阳, the gate of the south; and in its western corner 隆中, where a man sleeps while the country breaks in three. */
import { placeIds } from '../../../../tables/places';
import { cityLife, sparring } from '../../../events/city';
import {
  asks,
  fadeIn,
  fadeOut,
  pause,
  type Story,
  says,
  story,
  tells,
  titles,
  weather,
  when,
} from '../../../events/commands';
import {
  appears,
  arrive,
  depart,
  event,
  folk,
  gone,
  guest,
  hero,
  person,
  thing,
  witness,
} from '../../../events/events';
import { countsFor, during, hasCounted, since } from '../../../events/mainStory';
import type { MapPlan } from '../../../MapPlan';
import { city } from './ground';

const place = placeIds.xiangyang;

// -------------------------------------------------------------- three visits

const [zhugeLiang, liuBei, zhangFei, pangTong] = [hero('诸葛亮'), hero('刘备'), hero('张飞'), hero('庞统')];
const page = folk('boy', '童子');

const later = (words: string): Story => story(fadeOut, titles(words), weather('none', 0), pause(20), fadeIn);

const first = story(
  says(page, '先生今早少出。归期亦不定，或三五日，或十数日。'),
  says(zhangFei, '既不见，自归去罢了！俺肚子都叫了三回了！'),
  says(liuBei, '烦你传语：刘备拜访。……四弟，我们改日再来。'),
  later('数日后，天气严寒。'),
);
// The snow falls only within the second visit: weather would follow a player who leaves the town.
const second = story(
  weather('snow', 4),
  tells('朔风凛凛，瑞雪霏霏。'),
  says(page, '先生昨日与崔州平闲游去了。或驾小舟游于江湖，\n或访僧道于山岭……反正不在。'),
  says(zhangFei, '什么大贤！待俺一条麻绳缚将来！'),
  says(liuBei, '三弟，你且在外头等着。……再往外一点。'),
  later('光阴荏苒，又早新春。'),
);
const third = story(
  says(page, '今日先生虽在家，但在草堂上昼寝未醒。'),
  asks(tells('刘备拱立阶下。屋里传来均匀的呼吸声。'), {
    静静地等: tells('日影移过了三块阶石。一只蝴蝶停在你的剑柄上。'),
    咳嗽一声: says(liuBei, '嘘——！'),
  }),
  says(zhangFei, '等我去屋后放一把火，看他起不起！'),
  tells('屋里有人翻了个身，吟道：\n“大梦谁先觉？平生我自知。草堂春睡足，窗外日迟迟。”'),
  arrive(),
  says(zhugeLiang, '……可有俗客来否？'),
  says(liuBei, '汉室倾颓，备不量力。……先生不出，如苍生何！'),
  says(zhugeLiang, '曹操，争不得；孙权，图不得。先取荆州，再取西川。\n……这一程，够走半辈子。您带干粮了么？'),
  says(zhangFei, '带了！俺背着呢！……路上吃了一半。'),
  says(zhugeLiang, '那便走罢。这位小友，在阶下站了半日？\n很好。能等者，方能成事。'),
  says(zhugeLiang, '只是下回莫叫那位黑脸将军在屋后转悠，\n我梦里都闻见烟味。'),
);

const visits = story(
  when(hasCounted(3, 4, 2), countsFor(3, 4, story(third, depart))),
  when(hasCounted(3, 4, 1), story(second, countsFor(3, 4))),
  when(hasCounted(3, 4, 0), story(first, countsFor(3, 4))),
);

// -------------------------------------------------------------- people

const at = city.stands;

const people = [
  guest(zhugeLiang, at.door),
  event(
    page.name,
    at.gate,
    appears(page, {}, says(page, '先生不在。在也不在。你问哪位先生？')),
    appears(page, { habit: 'calls' }, visits, during(3, 4)),
    appears(page, {}, says(page, '先生下山那天，把扫帚交给了我。\n他说，天下也是这么扫的，从门口开始。'), since(3, 4)),
  ),
  event(
    liuBei.name,
    at.hut,
    appears(liuBei, { faces: 6 }, says(liuBei, '轻声些。四弟，你去叩门。'), during(3, 4)),
    gone(since(3, 4)),
  ),
  event(
    zhangFei.name,
    at.table,
    appears(zhangFei, { faces: 4 }, says(zhangFei, '量一村夫，何必哥哥自去！……这石凳真凉。'), during(3, 4)),
    gone(since(3, 4)),
  ),
  witness(
    hero('黄月英'),
    at.brook,
    { faces: 8 },
    '夫君睡着的时候，我就做木头人。\n他睡得久，已经做了一屋子。',
    since(3, 4),
    '夫君说走就走，留下一屋子木头人。\n你瞧，这一个会磨面，那一个会叹气。',
  ),
  person(
    hero('刘表'),
    at.lord,
    {},
    '荆州带甲十万，粮草可支十年。\n……可我这两个儿子啊，唉。',
    '玄德说他髀肉复生。我摸了摸自己的，生了三圈了。',
  ),
  person(folk('guard', '荆州侍卫'), at.guard, { faces: 6 }, '主公又在叹气。今日第十七声。'),
  person(folk('elder', '水镜先生'), at.guest, { habit: 'strolls' }, '好，好。……你丢了剑？好，好。找着了？好，好。'),
  event(
    pangTong.name,
    at.drinker,
    appears(
      pangTong,
      { faces: 4 },
      says(pangTong, '都说伏龙凤雏，得一可安天下。\n结果人人去找那条龙，没人问这只鸟在哪儿喝酒。'),
    ),
    gone(since(6, 1)),
  ),
  person(folk('merchant', '盐商'), at.salt, {}, '襄阳是个好地方，南来北往都得从我铺前过。\n打仗的也是。'),
  person(
    folk('girl', '城中小女'),
    at.girl,
    { habit: 'strolls' },
    '诸葛先生上回给我做了一只会走的木头鸭子。\n它自己走回隆中去了。',
  ),
  thing([23, 19], tells('鼓楼的基石上刻着“忠义”二字，凿痕犹新。')),
];

export const xiangyang: MapPlan = {
  name: '襄阳',
  land: city.land,
  music: 'market',
  battlefield: 'Town',
  encounters: sparring(place),
  events: [
    ...cityLife(place, city, {
      smith: '荆州多年不打仗，铁器都生了锈。\n你来得正好，我手也快生锈了。',
      apothecary: '刘荆州的叹气病，我开过七副药。\n药没用，可他爱喝。',
      guard: folk('guard', '守门军士'),
      guards: [
        '北门外是长坂坡，再往北，曹军的马蹄都听得见了。',
        '进城可以，别提借荆州的事。',
        '南门外便是官道。',
        '汉水的鱼肥，守城的日子淡。',
        '东去新野，半日脚程。刘皇叔的兵，买菜都给钱。',
        '隆中就在城西南角。去的人多，回来都说不在家。',
      ],
      general: {
        greeting: '吾乃庞令明。看见这口棺材么？\n今日不是装你，就是装我。',
        won: '好！棺材……你先替我看着，我还用不上。',
        lost: '抬回去罢。棺材借你躺一会儿，不收钱。',
      },
      captain: [folk('captain', '荆州校尉'), '久不经战，骨头都酥了。陪弟兄们活动活动？'],
      holdings: [3, 11],
      recruits: ['扎枪要狠……枪呢？哦，在家晾衣裳。', '听说曹操要来。听说三年了。'],
    }),
    ...people,
  ],
};
