/** 虎牢关: eighteen lords before a gate, one man behind it, and a cup of wine that is still warm. */
import { placeIds } from '../../../tables/places';
import { bossClerk, worldBoss } from '../../events/bosses';
import { says, tells } from '../../events/commands';
import { appears, event, folk, gone, hero, soldier, thing, witness } from '../../events/events';
import { general, marauder, roaming, stele } from '../../events/fights';
import { ranksTheNewcomer } from '../../events/firstSteps';
import { during, since } from '../../events/mainStory';
import { passages } from '../../events/passages';
import { courierAt } from '../../events/services';
import type { MapPlan } from '../../MapPlan';
import { land } from './ground';
import { lostBoy } from './lostBoy';
import { happenings } from './story';

const place = placeIds.hulaoPass;

// -------------------------------------------------------------- people

const [guanYu, yuanShao] = [hero('关羽'), hero('袁绍')];
const sentry = folk('captain', '联军哨官');

/** Moment from which on the boss is here, and the clerk who pays for him. Bosses open at this step of the story. */
const rises = since(6, 2);

const people = [
  general(place, [25, 10], {
    greeting: '三英？今日又来了第四个？\n一起上，省得我换手！',
    won: '再来！……不，明日再来。戟说它累了。',
    lost: '下一个！……没有下一个了？那我睡会儿。',
  }),
  stele(place, [30, 19]),
  courierAt(place, [20, 35]),
  event(
    guanYu.name,
    [31, 32],
    gone(),
    appears(guanYu, { faces: 4 }, says(guanYu, '温酒一杯，足矣。四弟要去，我替你看着炉子。'), since(8, 1)),
    gone(during(8, 3)),
    appears(guanYu, { faces: 4 }, says(guanYu, '酒凉了。人也散了。'), since(8, 3)),
    gone(since(8, 4)),
  ),
  event(
    yuanShao.name,
    [11, 33],
    appears(
      yuanShao,
      { faces: 6 },
      says(yuanShao, '可惜吾上将颜良、文丑未至！得一人在此，何惧华雄！\n……他们总是未至。'),
    ),
    appears(
      yuanShao,
      { faces: 6 },
      says(yuanShao, '华雄倒了。颜良、文丑若至，何用旁人！\n……他们还是未至。'),
      since(8, 1),
    ),
    gone(since(8, 3)),
  ),
  witness(
    sentry,
    [23, 34],
    {},
    '关上有一将，骑赤兔，画戟比旗杆还长。谁去谁知道。',
    since(8, 3),
    '诸侯都回家了。没人叫我撤，我就接着站。',
  ),
  witness(
    sentry,
    [26, 34],
    {},
    '盟主说，明日攻关。他昨天也这么说，前天也是。',
    since(8, 3),
    '盟主说，明日攻关。\n……盟主呢？',
  ),
  thing([27, 29], tells('盟书：凡我同盟，齐心戮力，以致臣节！\n签名处，有几个名字墨迹特别浅。')),
  thing([28, 29], tells('先登虎牢者，赏千金。赏金栏写着：暂由袁术保管。')),
  marauder(soldier('西凉铁骑'), [16, 17], place, { cry: '关东鼠辈！……等等，你不是鼠辈？那是什么辈？' }),
  marauder(soldier('西凉铁骑'), [34, 16], place, { cry: '马让开！让我……吁！吁！停不住了！' }),
  marauder(soldier('飞熊军'), [29, 15], place, { cry: '熊！飞！军！……口号是不是喊反了？', role: 'patrol' }),
  marauder(soldier('西凉弓手'), [12, 19], place, { cry: '百步穿杨！你站远点！再远点！哎别跑啊！', role: 'patrol' }),
  ...worldBoss(
    place,
    hero('吕布'),
    [18, 27],
    '关里那个我，打累了便睡。关前这个我，不睡。\n三个？三百个也行，一起上！',
    rises,
  ),
  bossClerk(
    folk('official', '录功吏'),
    [20, 26],
    '谁砍了几刀，我都记着。战魂一倒，来领封赏。\n他每个时辰站起来一回，我每个时辰磨一回墨。',
    rises,
  ),
  thing([14, 27], tells('木牌：潘凤之墓。供着半碗酒，酒是热的。')),
  thing([15, 27], tells('木牌：俞涉之墓。有人添了一行：他先上的，是条好汉。')),
];

export const hulaoPass: MapPlan = {
  name: '虎牢关',
  land,
  music: 'siege',
  battlefield: 'Pass',
  encounters: roaming(place),
  events: [...passages(place), ...people, ...happenings, ...lostBoy],
  later: [ranksTheNewcomer],
};
