/** 洛阳: a new palace beside the ashes of the old one, and a patient man who has never been in a hurry. */
import { placeIds } from '../../../../tables/places';
import { cityLife, sparring } from '../../../events/city';
import { says, tells } from '../../../events/commands';
import { appears, event, folk, gone, hero, hides, type Manner, person, thing, ways } from '../../../events/events';
import { since } from '../../../events/mainStory';
import type { Spot } from '../../../land/Land';
import { exits } from '../../../land/sides';
import type { MapPlan } from '../../../MapPlan';
import { palaceEntrance } from '../../grounds/northPalace/index';
import { mourner } from '../../hulaoPass/lostBoy';
import { city } from './ground';

const place = placeIds.luoyang;
const at = city.stands;
/** The city without its northern gate. That gate leads only to the old palace, and has guards of its own. */
const busyTown = { ...city, open: ['south', 'east'] } as const;

const watch = folk('guardWei', '北门守军');
/** Guards of the northern gate, with other words while the palace burns. */
const atTheOldPalace = (
  [
    [
      [23, 5],
      '北宫的火，三里外都烤脸。进去抢东西的，一车一车往外拉。',
      '门外是烧掉的旧宫，董相国的魂还坐在里头。\n一个人去是送死，要去就多叫些人。',
    ],
    [[26, 5], '里头有两个孩子跑丢了？……没人跟我们说过啊。', '旧宫的火早灭了。可夜里换岗，我的甲还是烫的。'],
  ] as const
).map(([at, early, late]) =>
  event(watch.name, at, appears(watch, {}, says(watch, early)), appears(watch, {}, says(watch, late), since(7, 4))),
);

/** A person of the new court, who is here only when 董卓 has burnt the old city and left. */
const ofTheNewCourt = (name: string, at: Spot, faces: Manner['faces'], words: string) => {
  const who = hero(name);
  return event(name, at, gone(), appears(who, { faces }, says(who, words), since(8, 4)));
};

const ashkeeper = folk('elder', '守灰老人');

const people = [
  ofTheNewCourt('曹丕', at.lord, 2, '文章，经国之大业，不朽之盛事。\n……弟弟那首煮豆的诗，写得太快了。'),
  person(folk('official', '尚书令'), at.official, { faces: 4 }, '九品中正，人分九等。\n你？容我查查……第十等。'),
  person(folk('guardWei', '虎贲郎'), at.guard, { faces: 6 }, '司马太傅病了，连粥都端不稳。\n这话，我们奉命天天说。'),
  ofTheNewCourt('钟会', at.guest, 8, '战战惶惶，汗出如浆？那是我哥。\n我是战战栗栗，汗不敢出。'),
  event(
    ashkeeper.name,
    at.elder,
    gone(),
    appears(ashkeeper, {}, says(ashkeeper, '那场大火，烧了三天。宫里的牡丹，\n第二年又从灰里长出来了。'), since(7, 4)),
  ),
  mourner(at.mourner),
  person(folk('girl', '拾瓦小女'), at.child, { habit: 'strolls' }, '这片瓦上有龙！这片也有！\n我家猪圈，现在是龙宫！'),
  hides(
    'palaceWell',
    at.well,
    'chest',
    'chestOpen',
    tells('井底曾有五色毫光，捞上来的是一方玉玺。\n如今井边，只剩一只旧匣。'),
  ),
  ofTheNewCourt('邓艾', at.surveyor, 4, '艾、艾、艾……\n有路。我、我量过了。'),
  person(
    folk('scholar', '太学生'),
    at.scholar,
    { habit: 'strolls' },
    '石经四十六碑，我抄了四十五。\n最后那块，被人拿去压咸菜了。',
  ),
  person(folk('merchant', '纸商'), at.paper, {}, '左伯纸！妍妙辉光！\n等哪天有人写篇好赋，这纸还得涨！'),
  thing([23, 29], tells('石坊新漆未干。背面还留着旧日的焦痕。')),
];

export const luoyang: MapPlan = {
  name: '洛阳',
  land: city.land,
  music: 'palace',
  battlefield: 'Ruins',
  encounters: sparring(place),
  events: [
    ...cityLife(place, busyTown, {
      smith: '天子脚下，剑要打得好看。杀人？那是边关的事。',
      apothecary: '太傅府上，天天来抓补药。他能活过我们所有人。',
      guard: folk('guardWei', '京城守军'),
      guards: [
        '南门外官道，通八方。',
        '洛阳花好，别折。折了罚抄《典论》。',
        '东门出去是虎牢关。',
        '近来风平浪静。越静，我越睡不着。',
      ],
      general: {
        greeting: '咳、咳咳……老夫年迈，耳也背了。\n你说什么？要打？……好啊。',
        won: '不急。老夫这一生，输得起。咳咳……明年再来。',
        lost: '年轻人，你知道我最擅长什么？\n……等。',
      },
      captain: [hero('张郃'), '用兵贵在巧变。你左脚先动，我便知道你要出右手。'],
      holdings: [3, 14],
      recruits: ['太傅有三千死士，散在民间。……我什么也没说。', '站岗，就是跟时间比耐心。太傅教的。'],
    }),
    ...people,
    ...ways(exits.north, placeIds.northPalace, palaceEntrance, 8),
    ...atTheOldPalace,
  ],
};
