/** 涿县: the first town, where a notice hangs at the gate and three brothers have not met yet. */
import type { Page } from '../../../../src/state/rows';
import { shopIds } from '../../../tables/features/shops';
import { itemIds } from '../../../tables/items/ids';
import { placeIds } from '../../../tables/places';
import { comesHome } from '../../events/apprentice';
import { asks, equals, fadeIn, fadeOut, pause, says, script, sounds, story, tells, when } from '../../events/commands';
import {
  appears,
  arrive,
  depart,
  event,
  folk,
  gone,
  guest,
  hero,
  type Person,
  person,
  remembered,
  thing,
  witness,
} from '../../events/events';
import { opensTheBook, porter } from '../../events/firstSteps';
import { askedForMeal, cameForFame, cameForPeace, drewTheSword, onlyPassedBy } from '../../events/firstWords';
import { handsOutGifts } from '../../events/gifts';
import { holding } from '../../events/holdings';
import { entrance } from '../../events/interiors';
import { during, endsStep, since } from '../../events/mainStory';
import { PROGRESS } from '../../events/missionSteps';
import { inTactics } from '../../events/modes';
import { firstErrandAt, showsFirst } from '../../events/news';
import { passages } from '../../events/passages';
import {
  celebrates,
  courierAt,
  forges,
  guards,
  innkeeper,
  keeper,
  musters,
  peddler,
  stall,
} from '../../events/services';
import { sideStory } from '../../events/sideStories';
import { goesToEat, losesTheMeal } from '../../events/warsStory';
import type { MapPlan } from '../../MapPlan';
import { land } from './ground';

const [liuBei, guanYu, zhangFei] = [hero('刘备'), hero('关羽'), hero('张飞')];
const smith = folk('smith', '老铁匠');
const eastGuard = folk('guard', '守门军士');
const drillmaster = folk('guard', '募兵校尉');
const veteran = folk('elder', '老兵');
const lampkeeper = folk('merchant', '灯市掌柜');
const sword = sideStory('铁匠的心愿');
const wine = sideStory('一坛旧酒');
/** Number of the exchange by which the smith takes ore that the player has bought. */
const ORE = 5;
const makesSword = story(
  says(smith, '好铁！好铁！你且退后三步。'),
  fadeOut,
  sounds('forge'),
  pause(60),
  sounds('forge'),
  fadeIn,
  says(smith, '成了。……原来剑跟锄头一样，都得顺着铁的脾气。\n拿去罢。我明日起，还打锄头。'),
  sword.ends(2),
  says(smith, '剑在你行囊里。别让它睡着，点开「武将」，\n挑个手稳的，给他换上。'),
);
const melts = { awaits: firstErrandAt('showEquipSmelt') };
const smithy = forges(smith, '打了一辈子锄头，如今倒人人要剑。挑一口？');

const readsNotice = story(
  tells('榜文：黄巾贼张角聚众作乱，幽州太守刘焉招募义兵。\n凡有勇力者，不问出身，皆可应募。'),
  says(liuBei, '唉……有志破贼安民，恨力不能。'),
  says(zhangFei, '大丈夫不与国家出力，何故长叹！\n俺有钱，你有志，只差一口好剑。……咦，那位小友背着的是什么？'),
  asks(tells('满街的人都回头看你。\n答话怕生，先红了脸，再点一下才出口。'), {
    拔剑: story(drewTheSword, sounds('draw'), says(zhangFei, '好剑！好胆！就是你了！')),
    先问管不管饭: story(askedForMeal, says(zhangFei, '哈哈哈！管！俺庄上别的没有，肉管够！')),
  }),
  tells('人堆里挤出周仓、廖化、韩当、蒋琬：\n“小哥敢去，我们四个也敢去！……嗝。听说还管饭？”'),
  when(
    inTactics,
    goesToEat,
    story(says(zhangFei, '走，喝酒去！顺着大街一直往南，快到南门时往东，\n门前有桃花的便是俺家。'), endsStep(1, 1)),
  ),
);

const drinksTogether = story(
  says(zhangFei, '来得正好！酒已烫热，肉也切下了。\n……哎，喝了半碗了，还不知道你叫什么！'),
  script('Command.askName()'),
  says(zhangFei, '好名字！……俺记不住。你师父怎么喊你？\n\\N[1]？\\N[1]！俺多念两遍，省得酒醒了忘。'),
  says(guanYu, '某姓关名羽，字云长。因本处势豪倚势凌人，被某杀了，\n逃难江湖，五六年矣。'),
  says(liuBei, '今日相逢，岂非天意。小友负剑下山，又是为何？'),
  asks(tells('三人都望着你。'), {
    为太平: story(cameForPeace, says(zhangFei, '好！就冲这两个字，再满上！')),
    为扬名: story(cameForFame, says(zhangFei, '痛快！男儿何必藏着掖着，满上！')),
    只是路过: story(onlyPassedBy, says(liuBei, '路过之人，最肯在路边停下。且饮此杯。')),
  }),
  says(zhangFei, '城东桃园近来山贼出没，没人敢走。拿他们试试手，如何？\n云长使刀，这口剑闲着，归你！'),
  endsStep(1, 2),
  fadeOut,
  arrive(),
  fadeIn,
  says(zhangFei, '你这身衣裳可挡不住刀！俺把街北的老铁匠喊来了，\n挑一件重铠，俺请客！……钱你先垫着。'),
  says(
    smith,
    '张屠户又请客了？阿锤！背上铺子，跟他们走！\n账不结清，人别回来！',
    '小哥，甲买了要穿，别抱着跑！\n点开「武将」，找到自己，点那些空格子。',
  ),
  depart,
  script(`shopController.displayShop(${shopIds.smith})`),
);
const drinksWithThem = when(inTactics, losesTheMeal, drinksTogether);

const waitsAtHome = (who: Person, words: string): Page => appears(who, {}, says(who, words), since(1, 2));

const people = [
  event('刘备', [26, 9], appears(liuBei, { habit: 'calls' }, readsNotice, during(1, 1)), gone(since(1, 1))),
  event('张飞', [29, 9], appears(zhangFei, { faces: 4 }, readsNotice), gone(since(1, 1))),
  event(
    '张飞',
    [28, 32],
    appears(zhangFei, { habit: 'calls' }, drinksWithThem, during(1, 2)),
    waitsAtHome(zhangFei, '山贼就在城东桃园一带。你先去，俺牵了马随后就到！'),
    gone(since(1, 3)),
  ),
  event(
    '刘备',
    [30, 32],
    appears(liuBei, {}, drinksWithThem, during(1, 2)),
    waitsAtHome(liuBei, '乡勇已有三百。只是刀枪不齐，还有人扛着扁担来。'),
    gone(since(1, 3)),
  ),
  event(
    '关羽',
    [32, 32],
    appears(guanYu, {}, drinksWithThem, during(1, 2)),
    waitsAtHome(guanYu, '兵贵精，不贵多。剑出之前，先看清敌人站在哪一排。'),
    gone(since(1, 3)),
  ),
  guest(smith, [33, 33], 4),
  thing([27, 8], when(equals(PROGRESS, 0), readsNotice, tells('榜文的墨迹被雨水洇开了，仍有人一遍遍地读。'))),
  thing([28, 8], when(equals(PROGRESS, 0), readsNotice, tells('“……不问出身，皆可应募。”'))),

  person(porter, [23, 9], { faces: 6 }, '上头写的什么？管饭么？管饭我就去。'),
  witness(
    folk('matron', '抱娃妇人'),
    [23, 11],
    { faces: 6 },
    '他爹昨日应了募，连被褥都没带。',
    since(2, 4),
    '他爹回来了。我就说嘛，\n没带被褥的，走不远。',
  ),
  person(folk('grandmother', '卖饼婆婆'), [21, 9], { faces: 6 }, '热饼！投军的半价！……回来的，不要钱。'),
  person(
    folk('scholar', '看榜书生'),
    [31, 9],
    { faces: 4 },
    '募兵，募兵……百无一用，果是书生。',
    '不过替将士们写写家书，我倒还成。',
  ),
  person(
    folk('official', '邹县丞'),
    [7, 13],
    { habit: 'waits' },
    '太守有令：凡募得义兵者，粮草由县中拨给。\n你若招得将士，记得去布下阵型，莫让弓手站在头排。',
  ),
  ...guards(
    [
      [23, 5],
      [26, 5],
    ],
    folk('guard', '守门军士'),
    '北门近日不开。城外流民太多，太守怕混进奸细。',
    '要出城？东门外是桃园，南门外便是官道。',
  ),
  ...guards(
    [
      [23, 32],
      [26, 32],
    ],
    folk('guard', '守门军士'),
    '出了南门便上官道，天下州郡都走得。',
    '官道上城池各有强弱，城名旁边的数目，可看仔细了。',
  ),
  witness(eastGuard, [46, 18], {}, '桃园有山贼，结伴再去罢。', since(1, 3), '山贼散了。桃园里只剩桃花，\n……跟几条狼。'),
  witness(
    eastGuard,
    [46, 22],
    {},
    '上回进去的樵夫，到现在还没回来。',
    since(1, 3),
    '樵夫捎话来了：人没事。\n柴没劈完，先不回。',
  ),

  showsFirst(
    'showManoeuvre',
    drillmaster,
    [24, 18],
    { habit: 'waits' },
    asks(
      says(drillmaster, '天子在西园点兵，天下军团按周比试，排得上名的都有赏。\n练兵费粮，输了折人，赢了能吹。去么？'),
      {
        去点兵: musters,
        是真打么: says(drillmaster, '真打！伤了有医馆，饿了有伙房。\n……输了，有我骂。'),
        告辞: [],
      },
    ),
  ),

  showsFirst(
    'showCarnivalView',
    lampkeeper,
    [22, 20],
    {},
    asks(says(lampkeeper, '河上放莲灯，天上升孔明灯。\n灯越多，全城人分到的彩头越厚。'), {
      去看灯: celebrates,
      改日再来: [],
    }),
  ),

  courierAt(placeIds.zhuoxian, [34, 19]),
  handsOutGifts([27, 18]),
  holding(placeIds.zhuoxian, [10, 29], 1),
  holding(placeIds.zhuoxian, [33, 10], 3),
  event(
    smith.name,
    [30, 13],
    appears(smith, {}, smithy),
    appears(
      smith,
      melts,
      asks(says(smith, '收山之前，我想打一口真正的剑。\n缺玄铁。黄巾贼的大营里，堆着不少……'), {
        我去取来: sword.accepts(says(smith, '五块就够！炉子我先烧上！')),
        先谈生意: smithy,
        告辞: [],
      }),
      since(1, 4),
    ),
    appears(
      smith,
      melts,
      when(
        sword.hasRest(1, itemIds.darkIron),
        asks(says(smith, '慢着！你行囊里沉甸甸的，可是玄铁？\n营里捡的，当铺买的，进了炉子都一样。'), {
          拿去打剑: story(sword.takesRest(1, ORE), makesSword),
          另有用处: smithy,
        }),
        story(says(smith, '炉火不等人，可我等得起。'), smithy),
      ),
      sword.during(1),
    ),
    appears(smith, { habit: 'calls' }, makesSword, sword.during(2)),
    appears(smith, melts, smithy, sword.since(2)),
    appears(smith, {}, smithy, { ...sword.since(2), ...remembered() }),
  ),
  comesHome([33, 15], '师父说我黑了，也壮了。头一件事，叫我打把锄头。\n天下太平，锄头好卖。'),
  person(
    folk('official', '管库书吏'),
    [35, 13],
    {},
    '义军的行装都寄在库里，按年头编号，今年的是184。\n往后在「活动」里找「兑换码」，报这个号，就归你了。',
  ),
  keeper(folk('doctor', '药铺掌柜'), [14, 20], shopIds.apothecary, '金创药、解毒散，出门在外少不得。'),
  innkeeper(folk('innkeeper', '客栈掌柜'), [19, 32]),
  peddler(folk('peddler', '走方货郎'), [28, 24]),
  stall(folk('peddler', '寄卖掌柜'), [22, 23], '谁家没有几件用不着的东西？\n放我这儿，总有人要。'),
  person(folk('merchant', '果贩'), [20, 16], {}, '新摘的桃子，甜过三月春风！', '要买兵器药材，得去街上的铺子。'),
  person(folk('maid', '布庄娘子'), [20, 21], {}, '这匹青布，原是给出征的儿郎裁战袍的。'),
  person(folk('doctor', '卖酒翁'), [29, 19], {}, '张爷庄上的酒，都是从我这儿打的。\n他一个人，喝三个人的量。'),
  person(folk('boy', '小童'), [26, 23], { habit: 'strolls' }, '看我的风车！跑得越快，它转得越快！'),
  person(
    folk('girl', '小妹'),
    [28, 21],
    { habit: 'strolls' },
    '哥哥说，长大了要去当将军。\n我说，那我要当管将军的人。',
  ),
  person(folk('farmer', '老农'), [9, 31], { habit: 'strolls' }, '这两年雨水少，菜长得慢。人呐，也跟着瘦。'),
  event(
    veteran.name,
    [31, 19],
    appears(
      veteran,
      { faces: 4 },
      asks(says(veteran, '当年同袍十人，约好太平之日，共饮一坛杜康。\n如今就剩我这把老骨头，还记得这话。'), {
        我去替您寻一坛: wine.accepts(says(veteran, '小友有心了。城里的酒肆，或许还有陈的。')),
        默默听着: [],
      }),
    ),
    appears(veteran, { faces: 4 }, says(veteran, '不急。他们等了二十年，不差这一会儿。'), wine.during(1)),
    appears(
      veteran,
      { faces: 4, habit: 'calls' },
      story(
        tells('老兵在地上摆开十只碗，一只一只斟满。'),
        says(veteran, '老大，慢点喝。小六，不许抢。……阿牛，你娘我送走了，走得安稳。'),
        says(veteran, '这一碗，本该是我的。小友，你替我喝。\n我啊，留着，等真太平了再喝。'),
        wine.ends(2),
      ),
      wine.during(2),
    ),
    appears(
      veteran,
      { faces: 4 },
      says(veteran, '昨夜梦见他们了。说酒不错，问我几时去。\n我说，早着呢！'),
      wine.since(2),
    ),
  ),
  person(
    folk('musician', '歌女'),
    [22, 14],
    { habit: 'waits' },
    '♪ 苍天已死，黄天当立……\n哎呀，这支曲子如今可唱不得。',
  ),
  person(folk('elder', '渔翁'), [43, 25], { faces: 4 }, '河水通着四方。从这儿放一只纸船，\n说不定能漂到江东去。'),
  person(folk('matron', '浣衣妇'), [37, 25], { faces: 6 }, '桥那边清静。打仗的事，少一句是一句。'),
];

export const zhuoxian: MapPlan = {
  name: '涿县',
  land,
  music: 'town',
  battlefield: 'Town',
  events: [
    opensTheBook,
    ...passages(placeIds.zhuoxian),
    ...entrance(placeIds.zhuoxian, 'tavern', 19, 12),
    ...entrance(placeIds.zhuoxian, 'inn', 18, 31),
    ...people,
  ],
};
