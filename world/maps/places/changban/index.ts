/** 长坂坡: a people on the move, a rider who turns back, and a bridge on which one voice is enough. */
import { placeIds } from '../../../tables/places';
import { catchesUp, mendsArmour } from '../../events/apprentice';
import {
  asks,
  fadeIn,
  fadeOut,
  remember,
  type Story,
  says,
  sounds,
  story,
  tells,
  titles,
  when,
} from '../../events/commands';
import {
  appears,
  called,
  type EventPlan,
  event,
  folk,
  gone,
  guest,
  hero,
  joined,
  type Person,
  remembered,
  soldier,
  thing,
} from '../../events/events';
import { fights, fightsChallenger, general, marauder, roaming, stele, wages } from '../../events/fights';
import { countsFor, during, endsStep, isPast, onceTold, since, tellsOfStep } from '../../events/mainStory';
import { passages } from '../../events/passages';
import { courierAt } from '../../events/services';
import type { Spot } from '../../land/Land';
import type { MapPlan } from '../../MapPlan';
import { land, scenery } from './ground';

const place = placeIds.changban;

// -------------------------------------------------------------- the people

const [liuBei, zhangFei, zhaoYun] = [hero('刘备'), hero('张飞'), hero('赵云')];

/** A person who needs help to go on. After a few words he is safe, and stands beyond the river. */
const walker = (who: Person, at: Spot, safe: Spot, asksFor: string, thanks: string): EventPlan[] => [
  event(
    who.name,
    at,
    appears(
      who,
      { habit: 'calls' },
      story(
        says(who, asksFor),
        countsFor(
          5,
          1,
          story(
            says(who, '方才有位白袍将军，单骑往回杀去了！\n说是夫人和小公子，还陷在乱军里！'),
            tells('最后一批百姓过了桥。回头望去，长坂之上，尘头蔽日。'),
          ),
        ),
        remember('A'),
      ),
      during(5, 1),
    ),
    gone(remembered()),
    gone(since(5, 1)),
  ),
  event(who.name, safe, appears(who, {}, says(who, thanks), since(5, 1)), gone(since(5, 3))),
];

const walkers = [
  ...walker(
    folk('grandmother', '背锅婆婆'),
    [18, 16],
    [20, 34],
    '锅不能扔！扔了锅，到哪儿都不是家！\n……你替我背？好孩子。',
    '锅没破！今晚喝粥，算你一碗！',
  ),
  ...walker(
    folk('girl', '牵羊小女'),
    [29, 11],
    [29, 35],
    '它不肯走，我也不能丢下它呀！\n……你学狼叫？它跑了！谢谢哥哥！',
    '羊说，它不生你气了。',
  ),
  ...walker(
    folk('scholar', '抱书先生'),
    [21, 9],
    [15, 35],
    '这三车竹简，是一县的学问！\n你帮我搬一车？……半车？一卷也行！',
    '《诗》还在，《书》还在。《礼》掉河里了。',
  ),
  ...walker(
    folk('matron', '临盆妇人'),
    [32, 18],
    [33, 33],
    '我走不动了……快、快生了……\n叫什么名字？就叫……长坂罢。',
    '是个丫头，嗓门比张将军还大。',
  ),
  ...walker(
    folk('farmhand', '断腿伤兵'),
    [12, 18],
    [18, 36],
    '腿？掉坑里摔的。他们挖坑，专挖路当中。\n……别管我。你这人，怎么还背起来就跑！',
    '这路，我以后都贴着边走。\n……等我腿好了，换我背你。',
  ),
];

// -------------------------------------------------------------- the rider

const saved = story(
  tells('枯井边，土墙下，糜夫人怀抱阿斗，坐地而哭：\n“休得两误。此子性命，全在将军身上！”'),
  fadeOut,
  sounds('rocks'),
  titles('推倒土墙，掩盖枯井。', '解开勒甲绦，放下掩心镜，', '将阿斗抱护在怀。'),
  fadeIn,
  says(zhaoYun, '小主无恙！……睡着了。七进七出，他竟睡着了。\n\\N[1]，随我杀回当阳桥！'),
);

/** Words after the war of the tactics mode, which breaks through all three of the enemy's officers at once. */
const carried = story(
  tells('另外两员曹将对望一眼，拨马便走。'),
  says(
    zhaoYun,
    '小主无恙！一路颠簸，他竟没醒。\n……夫人把他交给我，自己投了枯井。',
    '我推倒土墙，盖住了井口。\n\\N[1]，张将军还在桥头，快去！',
  ),
);

/** Level of the weakest player whom the story sends here. */
const LEAST = 22;

/** One of three officers who close the road. When the last one is beaten, 赵云 comes with the child. */
const breakthrough = (
  who: Person,
  at: Spot,
  call: number,
  fight: (outcomes: Parameters<typeof fights>[2]) => Story,
  cry: string,
  yields: string,
  /** Words of a witness, after the player has lost. */
  heard: Story = [],
) =>
  event(
    who.name,
    at,
    appears(who, {}, says(who, '此路已封。插翅也休想过去！')),
    appears(
      who,
      { habit: 'calls' },
      story(
        says(who, cry),
        wages(
          '长坂救主',
          { won: countsFor(5, 2, joined(call, carried), 3) },
          fight({
            won: story(says(who, yields), remember('A'), countsFor(5, 2, joined(call, saved))),
            lost: story(says(who, '围起来！丞相有令，要活的！'), heard, mendsArmour),
          }),
        ),
      ),
      onceTold(5, 2),
    ),
    gone(remembered()),
    gone(since(5, 2)),
  );

const departs = story(
  says(hero('诸葛亮'), '主公，亮当往江东一行。\\N[1]，收拾行装，\n柴桑在赤壁之东，孙仲谋正等着有人去说服他。'),
  endsStep(5, 3),
);

const roars = story(
  says(zhangFei, '四弟，你且过桥歇着！再去马尾上绑些树枝，\n在林子里来回跑，跑得越脏越好！'),
  tells('曹军先锋已到桥边，你横剑立在张飞身旁。'),
  wages(
    '断喝当阳',
    { won: departs, lost: says(zhangFei, '退后退后！喘口气，再来！') },
    story(
      fights(place, 'patrol', { lost: says(zhangFei, '退后退后！看俺的！') }, LEAST),
      says(zhangFei, '我乃燕人张翼德也！谁敢与我决一死战！'),
      sounds('thunder'),
      says(zhangFei, '战又不战，退又不退，却是何故！！'),
      fadeOut,
      sounds('thunder'),
      titles('喊声未绝，', '曹操身边夏侯杰惊得肝胆碎裂，', '倒撞于马下。'),
      fadeIn,
      tells('曹军人如潮涌，马似山崩，自相践踏而走。'),
      says(zhangFei, '嘿！……四弟，有水没有？嗓子冒烟了。'),
      departs,
    ),
  ),
);

const scout = folk('courier', '探马');

const people = [
  ...walkers,
  general(place, [25, 6], {
    greeting: '曹仁在此。你们跑了三百里，我追了三百里。\n坐下歇会儿？……那还是打罢。',
    won: '人心……原来城墙挡得住刀，挡不住人心。',
    lost: '回去罢。告诉刘备，别再丢下妻小了。',
  }),
  courierAt(place, [21, 35]),
  stele(place, [29, 31]),
  event(
    liuBei.name,
    [23, 33],
    appears(
      liuBei,
      { faces: 6 },
      says(liuBei, '举大事者，必以人为本。今人归我，奈何弃之！\n四弟，桥北还有走散的百姓，去接一接他们。'),
      during(5, 1),
    ),
    appears(liuBei, { faces: 6 }, says(liuBei, '有人说子龙投曹去了。不会。\n子龙必不弃我！'), during(5, 2)),
    appears(liuBei, { faces: 6 }, says(liuBei, '为汝这孺子，几损我一员大将！……手滑，没真摔。'), during(5, 3)),
    gone(since(5, 3)),
  ),
  event(
    zhangFei.name,
    [25, 28],
    appears(zhangFei, { faces: 8 }, says(zhangFei, '俺守桥，你接人。磨蹭什么，后头尘土都看见了！'), during(5, 1)),
    appears(
      zhangFei,
      { faces: 8 },
      says(zhangFei, '子龙若反了，俺一矛戳死他！……\n子龙若没反，俺请他喝酒。快去！'),
      during(5, 2),
    ),
    appears(zhangFei, { faces: 8, habit: 'calls' }, roars, during(5, 3)),
    appears(zhangFei, { faces: 8 }, says(zhangFei, '桥？拆了。军师说不该拆……\n俺又一块一块给拼回去了。'), since(5, 3)),
  ),
  event(
    '诸葛亮',
    [29, 33],
    appears(
      hero('诸葛亮'),
      { faces: 4 },
      says(hero('诸葛亮'), '百姓走得慢，我们便走得更慢些。\n船已在江边候着，只差一座桥的工夫。'),
      during(5, 1),
    ),
    gone(since(5, 3)),
  ),
  event(
    zhaoYun.name,
    [22, 18],
    appears(
      zhaoYun,
      { faces: 8, habit: 'calls' },
      story(
        says(zhaoYun, '\\N[1]！夫人与小主失散在乱军之中。\n我便上天入地，也要寻来！可愿助我开路？'),
        asks(tells('他的白袍已看不出颜色。'), {
          走: says(zhaoYun, '好！前面三员曹将，截住了去路。杀过去！'),
          先喘口气: says(zhaoYun, '……喝口水。喝完，走。\n前面三员曹将，截住了去路。'),
        }),
        tellsOfStep,
      ),
      during(5, 2),
    ),
    appears(zhaoYun, { faces: 8 }, says(zhaoYun, '三员曹将，截住了去路。\n杀过去！'), onceTold(5, 2)),
    gone(since(5, 2)),
    gone(called(1)),
  ),
  catchesUp(
    [25, 17],
    [5, 2],
    '老乡们扔锅扔碗，我一件没扔。铁的，舍不得！\n四爷，七进七出，甲总得厚三分罢？',
    '赵将军那身白袍，我想给他镶块铁。\n他嫌沉。进去七趟的人，嫌沉！',
  ),
  guest(zhaoYun, [20, 14], 4, 1),
  guest(zhaoYun, [32, 18], 6, 2),
  guest(zhaoYun, [12, 13], 6, 3),
  breakthrough(
    hero('乐进'),
    [18, 13],
    1,
    (outcomes) => fightsChallenger('乐进', LEAST, outcomes),
    '擒得刘备家将，这可是头功！',
    '这白袍小将……到底有几个？',
  ),
  breakthrough(
    hero('张郃'),
    [34, 17],
    2,
    (outcomes) => fightsChallenger('张郃', LEAST + 2, outcomes),
    '土坑？我挖的。你们掉不掉？',
    '连人带马跳出来了？！……神人。',
    tells('断腿的伤兵扯着嗓子喊：\n“又掉坑里了？我怎么说的？\n路当中，别站人！”'),
  ),
  breakthrough(
    hero('夏侯渊'),
    [14, 12],
    3,
    (outcomes) => fightsChallenger('夏侯渊', LEAST + 4, outcomes),
    '三日五百，六日一千！你跑得过我？',
    '跑不过你……我认了。',
    tells('探马牵着马凑过来：\n“他一个人先到的！别管他的兵，一齐打他！\n那些兵站都站不住。等他们喘匀了，可就晚了！”'),
  ),
  thing([27, 25], tells('当阳桥。过桥请勿喧哗。\n“请勿”二字，像是被什么震裂了。')),
  thing(
    [16, 11],
    when(
      isPast(5, 2),
      tells('土墙倒了，井口压着碎砖。有人放了一束野花。'),
      tells('一口枯井，旁边半堵土墙。你记下了这个地方。'),
    ),
  ),
  event(
    scout.name,
    [27, 34],
    appears(
      scout,
      { faces: 4 },
      says(
        scout,
        '曹军一日一夜行三百里！\n我一日一夜，跑了四百里来告诉你们！',
        '跑得最快的是夏侯渊，快得把自己的兵都甩了。\n他到了，他们还趴在马脖子上喘。',
      ),
      during(5, 1),
    ),
    gone(since(5, 3)),
  ),
  marauder(soldier('虎豹骑'), [38, 19], place, { cry: '追！……追上了！然后呢？丞相没说！' }),
  marauder(soldier('虎豹骑'), [30, 14], place, { cry: '马累了，我不累！……好罢，我也累。' }),
  marauder(soldier('曹军弓手'), [8, 19], place, { cry: '丞相有令，不许放冷箭！我这是热的！', role: 'patrol' }),
  marauder(soldier('曹军步卒'), [19, 20], place, { cry: '骑兵早跑没影了！等等我们啊！' }),
];

export const changban: MapPlan = {
  name: '长坂坡',
  land,
  music: 'battle',
  battlefield: 'Flight',
  encounters: roaming(place),
  events: [...passages(place), ...people, ...scenery],
};
