/** 下邳: two rivers stand in its streets, and on the white gate tower a general drinks alone. */
import { placeIds } from '../../../../tables/places';
import { cityLife, sparring } from '../../../events/city';
import { tells } from '../../../events/commands';
import { folk, hero, hides, person, thing } from '../../../events/events';
import type { MapPlan } from '../../../MapPlan';
import { city } from './ground';

const place = placeIds.xiapi;
const at = city.stands;

const people = [
  person(
    hero('陈宫'),
    at.lord,
    {},
    '当年捉放曹操，是我一生最大的错。\n如今跟着温侯，是第二大的。',
    '我献十计，他听三计，做一计，还做反了。',
  ),
  person(folk('guard', '亲兵'), at.guard, { faces: 6 }, '将军又在找方天画戟。\n……在他手里拿着呢，谁敢说？'),
  person(
    folk('lady', '严夫人'),
    at.lady,
    { habit: 'strolls' },
    '他说要出城决战，我哭了一场，他就不去了。\n史书大概要怪我。',
  ),
  person(folk('fisher', '撑船汉'), at.boatman, {}, '过街三文，过巷五文。\n要是掉下去，打捞另算。'),
  person(folk('girl', '木盆小女'), at.child, { habit: 'strolls' }, '我坐着洗脚盆去看外婆！\n外婆住在隔壁。'),
  person(folk('elder', '水中老翁'), at.elder, { faces: 4 }, '我在这巷子住了六十年，头一回在门口钓到鱼。'),
  hides('floodedCellar', at.chest, 'chest', 'chestOpen', tells('箱子浮在水面上，敲了敲，里头叮当作响。')),
  person(folk('merchant', '船贩'), at.merchant, {}, '从前我卖车，如今我卖船。\n曹公淹了城，也算照顾我生意。'),
  person(folk('scholar', '幕僚'), at.guest, { faces: 4 }, '曹公在城外，刘使君在小沛。温侯说谁都不怕。\n我怕。'),
  thing([23, 27], tells('白门楼。楼上有人把盏独饮，楼下没人敢抬头。')),
  thing([26, 27], tells('墙上一道戟痕，从楼顶一直划到墙根。\n旁边有人用炭写：手滑。')),
];

export const xiapi: MapPlan = {
  name: '下邳',
  land: city.land,
  music: 'siege',
  battlefield: 'Town',
  encounters: sparring(place),
  events: [
    ...cityLife(place, city, {
      smith: '方天画戟崩了个口子，天下只有我会补。\n所以我才活到今天。',
      apothecary: '风寒药、脚气药，早卖光了。谁叫满城是水呢。',
      guard: folk('guard', '守门军士'),
      guards: ['沂水、泗水，都在城里了。脚底下当心。', '温侯射过辕门的戟。如今那戟借给人晾鱼。'],
      general: {
        greeting: '我乃吕布。……又一个来送剑的。\n放下罢，我这儿剑多得没处搁。',
        won: '赤兔！赤兔何在！……罢了，是我自己慢了。',
        lost: '弱。回去告诉他们，人中吕布，今日仍是。',
      },
      captain: [hero('高顺'), '陷阵营七百人，每攻必破。\n你一个人？那我也只出五个。'],
      holdings: [5, 10],
      recruits: ['陷阵之志，有死无生！……靴子里全是水。', '高将军从不喝酒，从不笑。我们替他笑。'],
    }),
    ...people,
  ],
};
