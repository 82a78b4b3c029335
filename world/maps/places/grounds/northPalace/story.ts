/** 董卓乱京: a palace on fire, two boys whom nobody looks for, and a man who comes to protect them. */
import { catchesUp, mendsArmour } from '../../../events/apprentice';
import {
  asks,
  fadeIn,
  fadeOut,
  isOn,
  plays,
  remember,
  type Story,
  says,
  sounds,
  story,
  tells,
  turnOff,
  turnOn,
  when,
} from '../../../events/commands';
import {
  appears,
  arrive,
  depart,
  type EventPlan,
  event,
  folk,
  gone,
  guest,
  hero,
  page,
  remembered,
  soldier,
} from '../../../events/events';
import { fightsChallenger, wages } from '../../../events/fights';
import { caoCaoHasHeard } from '../../../events/firstWords';
import { countsFor, during, endsStep, since } from '../../../events/mainStory';
import { momentOf } from '../../../events/moments';
import { lively } from '../../../events/scenery';
import { switches } from '../../../events/variables';
import { interrupts } from '../../../events/warsStory';
import type { Spot } from '../../../land/Land';
import { hearths } from './ground';

const [caoCao, dongZhuo] = [hero('曹操'), hero('董卓')];
const [prince, emperor] = [folk('prince', '陈留王'), folk('boyEmperor', '少帝')];
const eunuch = folk('eunuch', '老宦官');
const vanguard = soldier('西凉铁骑', '西凉先锋');

/** Numbers of the calls that bring guests: the two boys, and 董卓, who wants to "protect" them. */
const [BOYS, PROTECTOR] = [1, 2];

const sees = momentOf(
  'palace',
  story(plays('sorrow'), sounds('fire')),
  '中平六年八月，北宫火起。\n大人们冲进去抢玉玺，抢屏风，抢灯油。',
  '没有人看见，有两个孩子牵着手，\n跟在萤火虫后头，走进了黑夜。',
);

const meetsCaoCao = story(
  sees,
  says(caoCao, '典军校尉曹操。……别这么看我，\n火是袁本初放的，我是提水来的。'),
  caoCaoHasHeard,
  interrupts('讲到这里，火边的曹操咳了一声：\n“说到我了？……把我说高一点。”'),
  says(caoCao, '天子十四岁，陈留王九岁，都不见了。\n玉玺有人找，孩子没人找。你找不找？'),
  asks(tells('他递过来一只漏了底的水桶。'), {
    找孩子: says(caoCao, '好。九岁的那个机灵，必定留了记号。\n先在这大殿里看看。'),
    先救火: says(caoCao, '用这桶？我提了半个时辰，只救出一地青蛙。\n找孩子去罢，先在这大殿里看看。'),
  }),
  endsStep(7, 1),
);

const found = story(
  tells('御座背后，漏出一点绿莹莹的光。'),
  fadeOut,
  arrive(BOYS),
  fadeIn,
  says(prince, '别过来！……你，有没有吃的？'),
  asks(tells('他把哥哥挡在身后，手里攥着一纱袋萤火虫。'), {
    把饼掰成两半: says(prince, '大的给皇兄。……我不饿。（咕——）'),
    自己先咬一口: says(prince, '没毒。皇兄，吃罢。……给我也留一口。'),
  }),
  says(emperor, '外头有马蹄声……是来接朕的么？'),
  says(caoCao, '三千匹马，接两个孩子？……你挡一挡，我去关门。'),
  depart,
);

/** A trace of the two boys. Each one tells a little about their way. */
const trace = (name: string, at: Spot, looks: Parameters<typeof page>[0], words: Story): EventPlan =>
  event(
    name,
    at,
    gone(),
    page({
      ...looks,
      awaits: during(7, 2).step,
      when: during(7, 2),
      does: story(words, remember('A'), countsFor(7, 2, found)),
    }),
    gone(remembered()),
    gone(since(7, 2)),
  );

const comes = story(
  tells('铁骑退到殿外，让出一条路。地砖一下一下地震。'),
  fadeOut,
  sounds('hooves'),
  arrive(PROTECTOR),
  fadeIn,
  says(dongZhuo, '天子受惊了！老臣护驾来迟！\n……哪一个是天子？'),
  says(prince, '你是来护驾，还是来劫驾？'),
  says(dongZhuo, '嘿！这孩子，比那一个强。'),
  tells('曹操按住了你拔剑的手。'),
  says(caoCao, '现在拔剑，死的是那两个孩子。\n刀要递到近前才有用。我去王司徒府上，借一把。'),
  says(caoCao, '你们先回去歇着。成了，明日无事；\n不成，明日我的檄文，自会到你手上。'),
  fadeOut,
  depart,
  fadeIn,
  endsStep(7, 3),
);

const groom = folk('farmhand', '凉州马夫');

const lost = story(says(caoCao, '门闩还撑得住一会儿。喘口气，再来！'), mendsArmour);
const holds = { won: comes, lost };

/**
 * Decides how far the door is open for the fight. Five horses
 * can't get through half a door, and none gives way to another.
 */
const withDoor = (words: string, isHalfOpen = false): Story => [
  (isHalfOpen ? turnOn : turnOff)(switches.halfOpenDoor),
  ...tells(words),
];
const shut = { 关死: withDoor('门闩是新的，门是旧的。门闩没断，门断了。') };
const halfOpen = { 开半扇: withDoor('你把左边那扇，轻轻合上。', true) };
const open = { 大开: withDoor('曹操看了你一眼，默默站到了柱子后面。') };
const asksForDoor = (answers: Readonly<Record<string, Story>>) =>
  asks(says(caoCao, '五匹马，要冲进来了！这扇殿门，你说怎么办？'), answers);
const fightsAtDoor = story(
  // Whoever has lost has heard from the groom what helps, and finds it first.
  when(
    isOn(switches.knowsAnswer),
    asksForDoor({ ...halfOpen, ...shut, ...open }),
    asksForDoor({ ...shut, ...halfOpen, ...open }),
  ),
  fightsChallenger('西凉先锋', 13, {
    won: comes,
    lost: story(lost, says(groom, '门开那么大，它们当然一起进来了！\n槽口窄的时候，五匹能挤一上午，谁也不让谁。')),
  }),
);
const blocks = story(
  says(vanguard, '奉董公之命，护驾！闲人让开！\n……护驾为什么拔刀？这个，董公没说。'),
  wages('北宫守门', holds, fightsAtDoor),
);

/** Moment at which the fire is out. From then on a spirit haunts the hall. */
export const fireIsOut = since(7, 4);

/** A great flame and a small one on each pile of rubble. When the fire is out, smoke remains. */
const flames = hearths.flatMap(([x, y], index) => [
  lively(
    '$fire',
    [x, y],
    { faces: index < 2 ? 2 : 4 },
    page({ when: fireIsOut, sheet: '$smoke', stepAnime: true, through: true }),
  ),
  lively('$fire', [x + 1, y], { faces: 8 }, gone(fireIsOut)),
]);

export const happenings: readonly EventPlan[] = [
  event(
    caoCao.name,
    [15, 10],
    gone(),
    appears(caoCao, { faces: 4, habit: 'calls' }, meetsCaoCao, during(7, 1)),
    appears(
      caoCao,
      { faces: 4 },
      says(caoCao, '灰里的脚印，缩在柱子后头的人，还有书吏丢下的布袋。\n孩子躲猫猫，就这三处。'),
      during(7, 2),
    ),
    appears(caoCao, { faces: 8 }, says(caoCao, '就差你了。那个领头的，看着挺能吃。'), during(7, 3)),
    gone(since(7, 3)),
  ),
  trace(
    '竹篓',
    [9, 11],
    { thing: 'baskets' },
    tells('竹篓后头，一只小鞋，还是温的。\n灰里有人用指头画了一个箭头，箭头上还画了一朵花。'),
  ),
  trace(
    eunuch.name,
    [18, 8],
    { sheet: eunuch.sheet, faces: 4 },
    says(eunuch, '别杀我！我只是管灯油的！……哦，你找孩子？\n小的那个跟我说：灯油钱，下月一定还。朝里头去了。'),
  ),
  trace(
    '布袋',
    [10, 13],
    { thing: 'sacks' },
    tells('书吏丢下的布袋里，竹简少了一卷，多了半块啃过的饼。\n牙印有两排，一排大，一排小。'),
  ),
  guest(prince, [12, 9], 2, BOYS),
  guest(emperor, [13, 8], 2, BOYS),
  event(
    prince.name,
    [10, 10],
    gone(),
    appears(prince, {}, says(prince, '你打你的，我捂着皇兄的眼睛。'), during(7, 3)),
    gone(since(7, 3)),
  ),
  event(
    emperor.name,
    [9, 8],
    gone(),
    appears(emperor, {}, says(emperor, '朕不怕。……萤火虫还亮着么？'), during(7, 3)),
    gone(since(7, 3)),
  ),
  event(
    vanguard.name,
    [15, 13],
    gone(),
    appears(vanguard, { faces: 8, habit: 'calls' }, blocks, during(7, 3)),
    gone(since(7, 3)),
  ),
  guest(dongZhuo, [13, 11], 8, PROTECTOR),
  catchesUp(
    [18, 13],
    [7, 3],
    '四爷！里头真暖和，正好开炉！\n外头三千铁骑，我数过了。您的甲，我也数过了：薄。',
    '别人往外跑，我往里跑。图什么？\n……张三爷还欠着呢。',
  ),
  ...flames,
  event(
    groom.name,
    [19, 11],
    gone(),
    appears(
      groom,
      { faces: 4 },
      says(groom, '我是喂马的，不打仗。……凉州马什么都好，就是不肯让。\n槽口窄一点，五匹能挤一上午，谁也不退。'),
      during(7, 3),
    ),
    gone(since(7, 3)),
  ),
];
