/** 官渡烽烟: plums and thunder, a debt that is paid with a sword, and a visitor who asks how much grain is left. */
import { catchesUp, mendsArmour } from '../../../events/apprentice';
import {
  asks,
  fadeIn,
  fadeOut,
  nightFalls,
  plays,
  remember,
  type Story,
  says,
  sounds,
  story,
  sunRises,
  tells,
  weather,
} from '../../../events/commands';
import {
  appears,
  arrive,
  depart,
  type EventPlan,
  event,
  gone,
  guest,
  hero,
  remembered,
  soldier,
} from '../../../events/events';
import { fightsChallenger, goesToWar, handsOut } from '../../../events/fights';
import { during, endsStep, since } from '../../../events/mainStory';
import { momentOf } from '../../../events/moments';
import { endsTheTale, interrupts } from '../../../events/warsStory';
import { city } from './ground';

const [liuBei, guanYu, caoCao] = [hero('刘备'), hero('关羽'), hero('曹操')];
const [guoJia, xuChu, yanLiang] = [hero('郭嘉'), hero('许褚'), hero('颜良')];
const xuYou = { ...soldier('方士', '许攸') };

const [hostX, hostY] = city.stands.host;
const [drillX, drillY] = city.stands.general;

/** Numbers of the calls that bring guests: the visitor by night, and 关羽 with news in the morning. */
const [VISITOR, NEWS] = [1, 2];

// -------------------------------------------------------------- plums

const plums = story(
  says(caoCao, '梅子青青，酒正温。坐。\n玄德，听说你在后园种菜？'),
  says(liuBei, '……白菜。明公爱吃，改日送一筐。'),
  says(caoCao, '天下英雄，唯使君与操耳。'),
  sounds('thunder'),
  weather('storm', 5),
  tells('一声惊雷。刘备手里的筷子，掉在了地上。'),
  asks(tells('曹操的目光，慢慢从筷子上抬了起来。'), {
    把自己的也扔了: says(caoCao, '……你们一家子，都怕打雷？'),
    替大哥捡起来: says(caoCao, '大丈夫也畏雷？……好弟弟，手倒是不抖。'),
  }),
  weather('none', 0),
  says(liuBei, '菜地该浇了，告辞。……（走！今夜就走！）\n二弟护着两位嫂嫂，走不脱。四弟，你留下帮他。'),
  handsOut('plums', tells('曹操把剩下的梅子，全塞进了你的袖子里。\n“路上吃。”'), []),
  interrupts('火边的曹操，半天没有说话。\n“……原来那双筷子，是故意掉的。”'),
  tells('兄弟们就这样走散了。关羽暂住曹营，人在城东南的校场。'),
  endsStep(9, 1),
);

// -------------------------------------------------------------- a debt

const duel = fightsChallenger(
  '颜良',
  16,
  {
    won: story(
      says(yanLiang, '我……还没报完名号……'),
      says(guanYu, '四弟好剑。曹公的人情，还了一半。'),
      says(guanYu, '另一半，他今夜自会来讨。军中断粮了，他睡不着。\n你去梅亭守着，某去打听大哥的消息。'),
      endsStep(9, 2),
    ),
    lost: story(
      says(guanYu, '歇口气。他报一遍名号要半个时辰，不急。'),
      tells(
        '校场边，背书的童子含着一颗梅子：\n“他嘴张得那么大，怎么没人往里扔一颗？\n我含着梅子，连《诗》都背不下去！”',
      ),
      mendsArmour,
    ),
  },
  '他报到第三个官衔时，剑光一闪。\n第四个官衔，是躺着报完的。',
);

const pays = story(
  says(guanYu, '曹公送某袍子、金子、赤兔马。某只舍不得马。\n还清这个人情，便去寻大哥。'),
  says(yanLiang, '河北上将颜良！官拜……封……领……兼……\n（他清了清嗓子）……你们怎么还不上？'),
  remember('A'),
  duel,
);

// -------------------------------------------------------------- a visitor

const lies = (words: string): Story => story(says(caoCao, words), says(xuYou, '不老实。要不，我还是回袁本初那儿去？'));

const raid = goesToWar('乌巢劫粮', {
  won: story(
    momentOf('granary', story(plays('siege'), sounds('fire')), '四下里火起，烟迷太空。\n十万人的饭，烧了整整一夜。'),
    endsTheTale,
    plays('palace'),
    fadeOut,
    arrive(NEWS),
    fadeIn,
    says(caoCao, '人情还清了。走罢，我不拦。\n……下回见面，就是对面了。替我把鞋捡回来。'),
    says(guanYu, '四弟！大哥有信了，在荆州，一个叫新野的小城！\n今夜先睡个好觉，明日动身。'),
    fadeOut,
    depart,
    fadeIn,
    endsStep(9, 3),
  ),
  lost: says(caoCao, '天还没亮。再来！'),
});

const visit = story(
  fadeOut,
  nightFalls,
  fadeIn,
  tells('三更。梅亭外，有人踩断了一根树枝。'),
  fadeOut,
  arrive(VISITOR),
  fadeIn,
  says(xuChu, '站住！三更半夜，什么人？'),
  says(xuYou, '去告诉阿瞒，南阳许攸来看他了。'),
  says(caoCao, '子远！子远来了，我的事成了！'),
  says(guoJia, '明公，鞋……您没穿鞋。'),
  says(xuYou, '先问一句：军中的粮，还能吃多久？'),
  asks(tells('曹操拿眼睛问你。'), {
    一年: lies('一年，绰绰有余！'),
    半年: lies('……半年，总是有的。'),
    说实话罢: says(caoCao, '附耳过来。……只够一个月。'),
  }),
  says(xuYou, '别瞒了。你的伙头军在门口煮皮带，我闻见了。\n袁绍的粮全在乌巢，守将淳于琼，逢酒必醉。'),
  says(caoCao, '打袁军的旗号，人衔枚，马缚口，每人背一捆柴！\n……谁先把我的鞋拿来。'),
  // However the raid ends, nobody walks on by night.
  sunRises,
  depart,
  remember('A'),
  raid,
);

export const happenings: readonly EventPlan[] = [
  event(
    liuBei.name,
    [hostX - 1, hostY],
    gone(),
    appears(liuBei, { faces: 6 }, says(liuBei, '坐稳，少说话，多吃梅子。'), during(9, 1)),
    gone(since(9, 1)),
  ),
  guest(xuYou, [hostX + 1, hostY + 1], 8, VISITOR),
  guest(xuChu, [hostX - 1, hostY + 1], 6, VISITOR),
  guest(guanYu, [hostX + 1, hostY + 1], 8, NEWS),
  event(
    guanYu.name,
    [drillX, drillY + 1],
    gone(),
    appears(guanYu, { faces: 6, habit: 'calls' }, pays, during(9, 2)),
    appears(guanYu, { faces: 6, habit: 'calls' }, story(says(guanYu, '他刚报到祖父那一辈。请。'), duel), {
      ...during(9, 2),
      ...remembered(),
    }),
    gone(since(9, 2)),
  ),
  catchesUp(
    [drillX - 2, drillY],
    [9, 2],
    '颜良开始报名号了。照这个念法，够我打一口剑。\n四爷，趁热？',
    '关二爷的账，笔笔都清。\n张三爷的账，换第二本了。',
  ),
  event(
    yanLiang.name,
    [drillX + 2, drillY + 1],
    gone(),
    appears(yanLiang, { faces: 4 }, says(yanLiang, '河北上将！官拜……你等我说完！'), during(9, 2)),
    gone(since(9, 2)),
  ),
];

/** Pages of 曹操, the host of the pavilion, for the steps that need him. */
export const hostPages = [
  appears(caoCao, { faces: 8, habit: 'calls' }, plums, during(9, 1)),
  appears(
    caoCao,
    { faces: 8 },
    handsOut(
      'plums',
      says(caoCao, '梅子吃完了？还有，拿着。\n往他嘴里扔？……哈哈哈哈！妙！'),
      says(caoCao, '云长在校场。我送的袍子，他穿在旧袍子里头。\n……颜良？此人话多，嘴一张，就合不上了。'),
    ),
    during(9, 2),
  ),
  appears(caoCao, { faces: 8, habit: 'calls' }, visit, during(9, 3)),
  appears(caoCao, { faces: 8, habit: 'calls' }, raid, { ...during(9, 3), ...remembered() }),
];
