/** 虎牢关: eighteen lords before a gate, one man behind it, and a cup of wine that is still warm. */
import { placeIds } from '../../../tables/places';
import { bossClerk, worldBoss } from '../../events/bosses';
import { asks, remember, says, story, tells } from '../../events/commands';
import { appears, event, folk, hero, person, remembered, soldier, thing } from '../../events/events';
import { fights, general, marauder, roaming, stele } from '../../events/fights';
import { since } from '../../events/mainStory';
import { passages } from '../../events/passages';
import { courierAt, guards } from '../../events/services';
import type { MapPlan } from '../../MapPlan';
import { land } from './ground';

const place = placeIds.hulaoPass;

// -------------------------------------------------------------- people

const [caoCao, guanYu, huaXiong] = [hero('曹操'), hero('关羽'), hero('华雄')];

/** From then on the pool of the first spirit is open, and with it word of the others. */
const rises = since(6, 2);

const people = [
  general(place, [25, 10], {
    greeting: '三英？今日又来了第四个？\n一起上，省得我换手！',
    won: '好……好！方天画戟，今日头一回觉得沉。',
    lost: '下一个！……没有下一个了？那我睡会儿。',
  }),
  stele(place, [30, 19]),
  courierAt(place, [22, 30]),
  event(
    huaXiong.name,
    [25, 17],
    appears(
      huaXiong,
      {},
      asks(says(huaXiong, '潘凤？斩了。俞涉？斩了。\n你叫什么？报大声些，我好记账。'), {
        看剑: fights(place, 'deputy', {
          won: story(says(huaXiong, '酒……他们说，你出来的时候，酒还是热的……'), remember('A')),
          lost: says(huaXiong, '回去把酒喝完再来！'),
        }),
        走错路了: says(huaXiong, '……关在那边。下回看清楚！'),
      }),
    ),
    appears(huaXiong, {}, says(huaXiong, '我躺一会儿。等那红脸的走了再起来。'), remembered()),
  ),
  person(
    caoCao,
    [13, 32],
    {},
    '酒已酾下，将军请满饮此杯。\n……不喝？打完再喝？这话我是不是听谁说过？',
    '十八路诸侯，十八条心。置酒高会，日饮千杯，\n无一人肯前。竖子不足与谋！',
  ),
  person(guanYu, [31, 32], { faces: 4 }, '温酒一杯，足矣。四弟要去，我替你看着炉子。'),
  person(hero('公孙瓒'), [33, 33], { faces: 4 }, '玄德是我同窗。他坐末席，我心里过不去，\n把自己的垫子给了他。'),
  person(hero('袁绍'), [11, 33], { faces: 6 }, '可惜吾上将颜良、文丑未至！得一人在此，何惧华雄！\n……他们总是未至。'),
  person(hero('袁术'), [38, 33], { faces: 6 }, '粮草？什么粮草？谁说粮草在我这儿？\n……这蜜饯是我自己带的。'),
  person(hero('孙坚'), [18, 32], { faces: 4 }, '先锋我当了，粮没人给。\n江东的虎，也不能饿着咬人。'),
  ...guards(
    [
      [23, 27],
      [26, 27],
    ],
    folk('captain', '联军哨官'),
    '关上有一将，骑赤兔，画戟比旗杆还长。谁去谁知道。',
    '盟主说，明日攻关。他昨天也这么说，前天也是。',
  ),
  person(folk('farmhand', '伙头军'), [14, 35], { faces: 4 }, '十八路人马，十八种口味。\n我干脆都煮成一锅，谁也别挑。'),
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
  battlefield: 'Wasteland',
  encounters: roaming(place),
  events: [...passages(place), ...people],
};
