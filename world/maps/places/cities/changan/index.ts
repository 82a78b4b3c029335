/** 长安: sand in the air, merchants from the west, and a tyrant who has built himself a second city of gold. */
import { placeIds } from '../../../../tables/places';
import { cityLife, sparring } from '../../../events/city';
import { tells } from '../../../events/commands';
import { folk, hero, person, thing } from '../../../events/events';
import type { MapPlan } from '../../../MapPlan';
import { city, scenery } from './ground';

const place = placeIds.changan;
const at = city.stands;

const people = [
  person(
    folk('magistrate', '王司徒'),
    at.official,
    { faces: 4 },
    '老夫府上有一歌女……不，没什么。\n今夜月色真好，你说是不是？',
  ),
  person(folk('guard', '飞熊卫'), at.guard, { faces: 6 }, '相国胖，走得慢。我们就得站得久。'),
  person(
    folk('lady', '凤仪亭侍女'),
    at.maid,
    { faces: 8 },
    '那支戟，从亭子这头掷到那头。\n柱子上的洞还在，我天天插花。',
  ),
  person(hero('李儒'), at.adviser, {}, '我劝相国把那女子赐给温侯。\n相国说，汝之妻肯与吕布否？……天意。'),
  person(folk('merchant', '粟特商人'), at.wine, {}, '葡萄酒！夜光杯！我走了三年才到长安！\n……便宜点？你走三年试试？'),
  person(folk('dancer', '胡旋女'), at.dancer, { habit: 'strolls' }, '左旋右旋不知疲。\n……骗你的，晕。'),
  person(folk('elder', '西来僧'), at.monk, { faces: 4 }, '贫僧带来一部经。译了三页，\n还剩六百卷。不急，不急。'),
  person(
    folk('boy', '滚铁环小儿'),
    at.child,
    { habit: 'strolls' },
    '千里草，何青青！十日卜，不得生！\n大家都唱，不知道什么意思！',
  ),
  person(hero('贾诩'), at.planner, { faces: 4 }, '西凉兵要散，我说了一句话，长安就乱了。\n此后我说话，都先数到三。'),
  person(
    folk('elder', '未央老吏'),
    at.clerk,
    { habit: 'strolls' },
    '未央宫的瓦，我数过。如今少了一半，\n都在郿坞墙上。',
  ),
  person(folk('merchant', '瓜贩'), at.melons, {}, '沙瓤甜瓜！不甜不要钱！\n……你别真吃完了再说不甜啊！'),
  thing([33, 14], tells('别的铜人都熔了铸钱，钱薄得一吹就响。\n只剩这位捧露的仙人，是嫌他太沉。')),
];

export const changan: MapPlan = {
  name: '长安',
  land: city.land,
  music: 'market',
  battlefield: 'Desert',
  encounters: sparring(place),
  events: [
    ...cityLife(place, city, {
      smith: '相国要金的，温侯要快的。我给你打个结实的。',
      apothecary: '西域来的乳香，闻一闻，忘忧。结账，清醒。',
      guard: folk('guard', '西凉军士'),
      guards: ['西出阳关，都是我老家。', '南门外上官道。风大，帽子按紧。'],
      general: {
        greeting: '哈哈哈！好个细皮嫩肉的！\n我乃当朝相国！跪是不跪？不跪？打！',
        won: '我儿奉先何在！……奉先？你手里拿的什么？',
        lost: '拖下去！……等等，拖去厨房，给他弄点吃的。',
      },
      captain: [hero('华雄'), '酒且斟下。你去去就来！……哎，这话怎么有点耳熟？'],
      holdings: [4, 10],
      recruits: ['西凉的马吃得比我好。', '沙子进靴子了。沙子进饭里了。沙子是我们第三个兄弟。'],
    }),
    ...people,
    ...scenery,
  ],
  later: [thing([43, 11], tells('封条上写着“太师之物”。晃一晃，空的。'))],
};
