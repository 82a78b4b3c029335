/** People of 新野 who have no part in the main story. */
import { placeIds } from '../../../tables/places';
import { says, tells } from '../../events/commands';
import { actor, appears, called, folk, hero, person, soldier, thing } from '../../events/events';
import { general, stele } from '../../events/fights';
import { holding } from '../../events/holdings';
import { during, since } from '../../events/mainStory';
import { courierAt, forges, guards, innkeeper } from '../../events/services';
import { COUNCIL } from './story';

const place = placeIds.xinye;
const smith = folk('smith', '铁匠');
const laundress = folk('maid', '洗衣女');

export const townsfolk = [
  general(place, [37, 11], {
    greeting: '新野太静，静得俺手痒！\n四弟，来来来，陪俺过两招！',
    won: '痛快！再来！……哎，你别走啊，真不来了？',
    lost: '哈哈！脚下虚了！回去多吃两碗饭再来！',
    faces: 4,
    comes: during(3, 1),
    // He sits in the council then.
    falls: called(COUNCIL),
  }),
  stele(place, [36, 30]),
  courierAt(place, [28, 20]),
  holding(place, [8, 12], 1),
  holding(place, [39, 14], 5),
  actor(smith, [21, 27], {}, forges(smith, '军师要的箭镞，一天打三百枚。\n你要的兵器，插个队，行！')),
  innkeeper(folk('innkeeper', '客栈掌柜'), [22, 20]),
  person(folk('merchant', '果贩'), [19, 11], {}, '新野的梨，脆！刘皇叔吃了都说好。\n……他没给钱，我没要。'),
  ...guards(
    [
      [23, 5],
      [23, 32],
    ],
    folk('guardShu', '守门军士'),
    '北门外就是博望坡。近来常有曹军斥候出没。',
    '军师说，夜里听见马蹄声莫慌，先数数有几匹。',
  ),
  ...guards(
    [
      [5, 18],
      [5, 23],
    ],
    folk('guardShu', '守门军士'),
    '西门通襄阳。刘景升待客极厚，就是爱叹气。',
    '出入登记！姓名？……\\N[1]？怎么写？\n算了，我画个圈。',
  ),
  person(
    folk('peddler', '货郎'),
    [18, 11],
    { habit: 'strolls' },
    '针头线脑，胭脂水粉！\n……城里尽是大老爷们，胭脂卖不动啊。',
  ),
  person(
    hero('貂蝉'),
    [31, 10],
    { faces: 2 },
    '有人说我死在长安，有人说我死在下邳。\n死来死去，倒在这桥上看起了流水。',
    '将军若遇着温侯……算了，不必提起我。',
  ),
  person(folk('guardShu', '队率'), [38, 28], { faces: 6 }, '一二一！一二一！\n……你，对，就是你，顺拐了！'),
  person(folk('farmhand', '新卒'), [40, 30], { habit: 'waits' }, '前日我还在插秧，今日学扎枪。\n都是弯腰的活，不难。'),
  actor(
    laundress,
    [35, 15],
    { faces: 4 },
    says(laundress, '河水从博望坡那边流下来的。\n清得很，就是凉。'),
    appears(
      laundress,
      { faces: 4 },
      says(laundress, '河水从博望坡那边流下来的。\n军师叫我们留心，水里若漂下灰来，就是得手了。'),
      since(4, 1),
    ),
    appears(
      laundress,
      { faces: 4 },
      says(laundress, '水里漂下灰来了！军师得手了！\n……这一盆，又得重洗。'),
      since(4, 3),
    ),
  ),
  person(
    folk('scholar', '县学先生'),
    [29, 22],
    { faces: 4 },
    '皇叔每日来听蒙童读书。\n读错了，他比孩子还着急。',
    '过桥往南，校场边有块英灵碑。\n关将军的名字也在上头，他路过都绕着走。',
  ),
  person(
    soldier('白毦兵', '亲卫'),
    [31, 27],
    { faces: 4 },
    '府衙重地。……不过主公说了，百姓随便进。\n那我站在这儿，到底守什么？',
  ),
  thing([27, 19], tells('告示：凡来归流民，计口授田，三年不税。刘备。')),
  thing([28, 19], tells('告示背面，有人用炭笔写着：是真的，我家分到了。')),
  person(
    folk('grandmother', '缝衣婆婆'),
    [10, 29],
    { habit: 'waits' },
    '从汝南走到这里，鞋走烂了七双。\n如今我给人家纳鞋底，一双一文。',
  ),
  person(folk('boy', '流民小童'), [13, 27], { habit: 'strolls' }, '娘说，这里晚上可以睡着。'),
];
