/** 成都: brocade in the sun, and a maze of stones in which a single man holds up a hundred thousand. */
import { placeIds } from '../../../../tables/places';
import { cityLife, sparring } from '../../../events/city';
import { says } from '../../../events/commands';
import { appears, event, folk, gone, hero, type Manner, type Person, person } from '../../../events/events';
import { southernRevolt } from '../../../events/invasion';
import { since } from '../../../events/mainStory';
import type { Spot } from '../../../land/Land';
import type { MapPlan } from '../../../MapPlan';
import { city } from './ground';

const place = placeIds.chengdu;
const at = city.stands;

/** A person who lives here only when the story has been told. Until then the player meets him elsewhere. */
const settler = (who: Person, at: Spot, manner: Manner, ...words: string[]) =>
  event(who.name, at, gone(), appears(who, manner, says(who, ...words), since(6, 4)));

const people = [
  settler(
    hero('刘备'),
    at.lord,
    {},
    '四弟！坐。如今有宫殿了，我却总惦记\n涿县那张草席。',
    '二弟三弟都老了。你怎么还是那副模样？',
  ),
  person(hero('蒋琬'), at.official, { faces: 4 }, '丞相事必躬亲。我们就负责，\n劝他吃饭。'),
  person(folk('guardShu', '殿前白毦'), at.guard, { faces: 6 }, '帽上白毦，是主公亲手结的。'),
  settler(
    folk('boy', '阿斗'),
    at.heir,
    { habit: 'strolls' },
    '赵将军！……不是啊。你会斗蛐蛐么？\n相父说不许，所以小声点。',
  ),
  settler(hero('赵云'), at.rider, { faces: 4 }, '分田宅？匈奴未灭，无用家为。\n……不过那棵桂花树，确实好看。'),
  person(folk('merchant', '火锅掌柜'), at.cook, {}, '红油是后世的事。如今先尝花椒！\n……舌头还在不？'),
  person(folk('matron', '织锦娘'), at.weaver, {}, '蜀锦一匹，军粮一月。\n我这梭子，也算上过战场。'),
  person(folk('merchant', '吴地客商'), at.buyer, {}, '两国打归打，锦还是要买的。我娘子只认蜀锦。'),
  person(folk('maid', '浣锦女'), at.washer, { faces: 2 }, '锦在江里一濯，颜色就亮了。\n所以叫锦江呀。'),
  person(folk('girl', '追蝶小女'), at.child, { habit: 'strolls' }, '蝴蝶停在布上，飞不走了！\n……哦，是绣的。'),
];

export const chengdu: MapPlan = {
  name: '成都',
  land: city.land,
  music: 'village',
  battlefield: 'Bamboo',
  encounters: sparring(place),
  events: [
    ...cityLife(place, city, {
      smith: '连弩的机括，差一分都不响。丞相亲自量的。',
      apothecary: '丞相食少事烦。安神的药，我天天往府里送。',
      guard: folk('guardShu', '守门军士'),
      guards: ['八阵图里转不出来，就喊一声。我们天黑前收一遍人。', '出南门上官道。蜀道难，歇着走。'],
      general: {
        greeting: '休、生、伤、杜、景、死、惊、开。\n\\N[1]，你竟从生门走进来了？……从石头上翻过来的？',
        won: '阵可破，理不可破。好，这一局，算你的。',
        lost: '不妨。出去左转，左转，再左转……然后右转。',
      },
      captain: [hero('姜维'), '丞相教我二十四篇。今日练第三篇，还请指教。'],
      holdings: [9, 11],
      recruits: ['我进来三天了。你看见出口没有？', '别问我，我在这儿等他等了两天。'],
    }),
    ...southernRevolt(at.envoy),
    ...people,
  ],
};
