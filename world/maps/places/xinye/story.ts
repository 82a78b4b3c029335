/** The story of 新野: the elders' troubles, the recruits, 徐庶's farewell, and the first council of 诸葛亮. */
import { shopIds } from '../../../tables/features/shops';
import { placeIds } from '../../../tables/places';
import { catchesUp } from '../../events/apprentice';
import {
  asks,
  balloon,
  fadeIn,
  fadeOut,
  remember,
  type Story,
  says,
  sounds,
  story,
  tells,
  when,
} from '../../events/commands';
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
  joined,
  type Person,
  remembered,
} from '../../events/events';
import { fights, goesToWar, wages } from '../../events/fights';
import { countsFor, during, endsStep, isAtStep, since } from '../../events/mainStory';
import { inTactics } from '../../events/modes';
import { trades } from '../../events/services';
import { sideStory } from '../../events/sideStories';
import { eats } from '../../events/warsStory';
import type { Spot } from '../../land/Land';

const [liuBei, guanYu, zhangFei] = [hero('刘备'), hero('关羽'), hero('张飞')];
const [zhugeLiang, xuShu, guanPing] = [hero('诸葛亮'), hero('徐庶'), hero('关平')];

// -------------------------------------------------------------- the elders

const seeds = sideStory('春耕粮种');
const herbs = sideStory('药铺缺药');
const child = sideStory('走失的小童');

/**
 * Numbers of the calls that bring guests. 刘备 comes when three of the four troubles have
 * been heard, to the place of the person who told the last one. 张飞 comes to the council.
 */
const [FARMER, DRUGGIST, MOTHER, REFUGEE] = [1, 2, 3, 4];
export const COUNCIL = 5;
const guests = [
  guest(liuBei, [17, 20], 8, FARMER),
  guest(liuBei, [26, 10], 6, DRUGGIST),
  guest(liuBei, [25, 15], 4, MOTHER),
  guest(liuBei, [13, 30], 4, REFUGEE),
  guest(zhangFei, [28, 10], 4, COUNCIL),
];

/** Tells the player somebody's trouble. The third one ends the step. */
const listens = (who: Person, call: number, trouble: string, more: Story = []): Story =>
  story(
    says(who, trouble),
    more,
    when(
      isAtStep(3, 1),
      countsFor(
        3,
        1,
        joined(
          call,
          tells('你把父老们的难处一一记下，一回头，刘备就站在身后。'),
          eats,
          says(liuBei, '都听见了？四弟，这便是我等为何要打仗。\n东岸营中正招乡勇，你去帮坦之一把。'),
        ),
      ),
    ),
  );

const farmer = folk('farmer', '老农');
const druggist = folk('doctor', '药铺掌柜');
const mother = folk('matron', '小童的娘');
const refugee = folk('elder', '逃难老者');
const boy = folk('boy', '小童');
const herbShop = trades(druggist, shopIds.apothecary, '金创药见底之前，要买快买。');

const elders = [
  event(
    farmer.name,
    [17, 17],
    appears(farmer, {}, says(farmer, '这地种了三代人。换了八个太守，地还是这块地。')),
    appears(
      farmer,
      { habit: 'calls' },
      listens(
        farmer,
        FARMER,
        '地翻好了，种子却叫乱兵抢了去！\n城里还有三家卖种的，我这把老骨头走不动，讲不动价。',
        seeds.accepts(),
      ),
      during(3, 1),
    ),
    appears(farmer, {}, says(farmer, '五袋，五袋就够。剩下的，交给老天爷。'), seeds.during(1)),
    appears(farmer, { habit: 'strolls' }, says(farmer, '出苗啦！等秋收，头一碗新米给你留着。'), seeds.since(1)),
  ),
  event(
    druggist.name,
    [28, 8],
    appears(druggist, {}, herbShop),
    appears(
      druggist,
      { habit: 'calls' },
      listens(
        druggist,
        DRUGGIST,
        '伤兵一日多过一日，止血的草药都用尽了！\n博望坡上倒是长着不少，可谁敢去采？',
        herbs.accepts(),
      ),
      during(3, 1),
    ),
    appears(druggist, {}, story(says(druggist, '叶子带锯齿、结红果的便是。六株，拜托了！'), herbShop), herbs.during(1)),
    appears(
      druggist,
      { habit: 'calls' },
      story(says(druggist, '好药！还带着露水。……这株是韭菜。\n不打紧，中午包饺子。'), herbs.ends(2)),
      herbs.during(2),
    ),
    appears(
      druggist,
      {},
      trades(druggist, shopIds.apothecary, '药柜满了，伤兵少了。\n……韭菜也还有一把。要点什么？'),
      herbs.since(2),
    ),
  ),
  event(
    mother.name,
    [23, 14],
    appears(mother, {}, says(mother, '我家那小子，见着会动的东西就追。\n上回追一只鸡，追到了襄阳。')),
    appears(
      mother,
      { habit: 'calls' },
      listens(mother, MOTHER, '你可见着我家小子？追着一只蝴蝶，出了北门，\n到现在都没回来！', child.accepts()),
      during(3, 1),
    ),
    appears(mother, {}, says(mother, '他穿红衣裳，手里攥着风车。\n北门外……那可是博望坡啊……'), child.during(1)),
    appears(
      mother,
      { habit: 'calls' },
      story(
        says(mother, '回来了！自己跑回来的，说有位神仙哥哥给他指路！\n我先骂了他一顿，又抱着哭了一场。'),
        says(boy, '神仙哥哥！蝴蝶没追着，可是我看见好多芦苇！\n军师先生听了，眼睛亮得跟灯一样！'),
        child.ends(2),
      ),
      child.during(2),
    ),
    appears(mother, {}, says(mother, '如今我拿绳子拴着他。……绳子呢？人呢？！'), child.since(2)),
  ),
  event(
    '小童',
    [22, 14],
    gone(),
    appears(boy, { habit: 'waits' }, says(boy, '神仙哥哥！等我长大了，我也给人指路！'), child.during(2)),
    appears(boy, { habit: 'strolls' }, says(boy, '嘘！别告诉我娘。\n……绳子在我兜里。'), child.since(2)),
  ),
  event(
    refugee.name,
    [11, 30],
    appears(refugee, {}, says(refugee, '走了八百里，就为听人说一句：坐下歇歇罢。')),
    appears(
      refugee,
      { habit: 'calls' },
      listens(refugee, REFUGEE, '我没什么难处。有口粥，有片瓦，够了。\n只求将军一件事：这回，别再让我们往南跑了。', [
        remember('A'),
      ]),
      during(3, 1),
    ),
    appears(refugee, {}, says(refugee, '你听过了，记在心里，就比什么都强。'), remembered()),
    gone(since(4, 4)),
    appears(refugee, {}, says(refugee, '又往南跑了一趟，又走回来了。\n你也走累了罢？坐下歇歇。'), since(5, 3)),
  ),
];

/** A person who has some of the five sacks of seeds. */
const seller = (who: Person, at: Spot, sacks: number, usual: string, deal: Story): EventPlan =>
  event(
    who.name,
    at,
    appears(who, {}, says(who, usual)),
    appears(
      who,
      { habit: 'calls' },
      story(deal, sounds('coins'), remember('A'), seeds.counts(1, [], sacks)),
      seeds.during(1),
    ),
    appears(who, {}, says(who, '种子下地之前，先浸一夜水。'), remembered()),
  );

const [grocer, widow, hoarder] = [folk('merchant', '粮商'), folk('maid', '米铺娘子'), folk('peddler', '布贩')];
const sellers = [
  seller(
    grocer,
    [23, 24],
    2,
    '粟米三十文一斗！……别这么看我，昨日是二十九文。',
    asks(says(grocer, '种子？五十文一袋，不二价！'), {
      是给老农买的: says(grocer, '嗐，怎不早说！他当年赊过我爹一担米。\n拿去拿去，两袋，一文不要！'),
      打个对折: says(grocer, '成！……等等，你怎么答应得这么快？\n我是不是亏了？两袋，拿走！'),
    }),
  ),
  seller(
    widow,
    [14, 9],
    2,
    '仓里的米，先紧着粥棚。卖的，只有这些了。',
    says(widow, '种子不能卖，卖了就没有明年了。\n……可不种下去，也没有明年。两袋，你带走。'),
  ),
  seller(
    hoarder,
    [17, 24],
    1,
    '蜀锦！吴绫！……都没有。只有粗布。',
    says(hoarder, '我一个卖布的哪来种子？哦，枕头里塞的就是！\n拿去，我今晚枕胳膊。'),
  ),
];

// -------------------------------------------------------------- recruits, a farewell, a council

/** Stories after the fight for the granary. The player has to win it before the step ends. */
const guarded = {
  won: story(
    says(
      guanPing,
      '新兵初阵，一个没跑！……跑得最快的，是去追粮车的。\n四叔，徐军师要走了，父亲请你去北门酒肆前，送一送他。',
    ),
    endsStep(3, 2),
  ),
  lost: says(guanPing, '粮车还没出城，喘口气，再来！'),
};
const raid = wages('新野守粮', guarded, fights(placeIds.xinye, 'patrol', guarded, 15));

const [strong, young] = [folk('farmhand', '壮汉'), folk('farmhand', '少年')];
const recruits = story(
  says(guanPing, '榜张了三日，来看的人不少，个个都先问一句：\n投军有什么好处？四叔，你来答罢。'),
  asks(tells('几十双眼睛望着你。'), {
    管饭: says(strong, '管饱么？管饱！弟兄们，管饱！都来都来！'),
    护着身后这座城: says(young, '我娘就在城里。算我一个。'),
    没什么好处: says(strong, '嘿，头一个说实话的官！就冲这个，跟你干了！'),
  }),
  fadeOut,
  sounds('drums'),
  fadeIn,
  says(guanPing, '三千二百人！……其中三百个是来问饭点的。'),
  remember('A'),
  sounds('drums'),
  says(strong, '长官！曹军斥候翻墙进来抢粮了！那可是我们的晚饭！'),
  raid,
);

const farewell = story(
  says(xuShu, '老母被执，方寸已乱。元直纵有千计，不能再为使君\n画一策了。'),
  says(liuBei, '元直去矣，备将奈何！……林木蔽目，看不见他的马了。\n来人，把这片林子都砍了！'),
  balloon(-1, 'sweat', true),
  tells('蹄声忽又折返，徐庶勒马回到面前。'),
  says(xuShu, '心绪如麻，忘了一句要紧话！襄阳城外二十里隆中，\n有一奇士，复姓诸葛，名亮。得此人，如周得吕望。'),
  says(xuShu, '只是此人不可屈致，使君须亲往求之。\n……林子，还是留着罢，夏天有荫。'),
  fadeOut,
  sounds('hooves'),
  fadeIn,
  endsStep(3, 3),
);

/**
 * The farewell of 徐庶. Outside the tactics mode, the player first
 * wins a war with him, since that kind of realm has few wars.
 */
const partsWith = when(
  inTactics,
  farewell,
  story(
    says(xuShu, '老母在曹营，庶今日便要走。偏偏曹仁追到城外，\n布下了八门金锁阵。……走之前，先替使君破了它！'),
    goesToWar('八门金锁', {
      won: story(says(liuBei, '破了！元直指哪儿，四弟便打哪儿，真乃天作之合！\n……元直，你怎么不笑？'), farewell),
      lost: says(xuShu, '阵还在，庶也还在。养足精神，再从生门进去。'),
    }),
  ),
);

const council = story(
  sounds('drums'),
  fadeOut,
  arrive(COUNCIL),
  fadeIn,
  says(zhugeLiang, '夏侯惇引兵十万，已过宛城，不日便到白河。'),
  says(zhangFei, '哥哥得了军师，如鱼得水！何不使“水”去迎敌？'),
  says(guanYu, '我等皆出迎敌，未审军师却作何事？'),
  says(zhugeLiang, '我只坐守县城。'),
  says(zhangFei, '哈！我们都去厮杀，你倒在家里坐地，好自在！'),
  says(zhugeLiang, '博望之左有山，右有林，道旁尽是芦苇。\n关将军伏山，张将军伏林。\\N[1]，你去诱敌。'),
  says(zhugeLiang, '记着：只许败，不许胜。\n他追得越快，这把火，就烧得越旺。'),
  fadeOut,
  depart,
  fadeIn,
  endsStep(4, 1),
);

const moments = [
  event(
    guanPing.name,
    [41, 26],
    appears(guanPing, {}, says(guanPing, '父亲教我读《春秋》，三叔教我喝酒。\n我都只学会了一半。')),
    appears(guanPing, { habit: 'calls' }, recruits, during(3, 2)),
    appears(guanPing, { habit: 'calls' }, story(says(guanPing, '斥候还在粮仓那边。新兵们都看着你呢。'), raid), {
      ...during(3, 2),
      ...remembered(),
    }),
    appears(guanPing, {}, says(guanPing, '新兵已经会列阵了。就是一喊开饭，阵就散了。'), since(3, 2)),
  ),
  catchesUp(
    [38, 26],
    [3, 2],
    '三千新兵，两千根扁担！四爷，我打铁打得手都圆了。\n……给您留了一件好的。看看？',
    '新兵问我，投军发不发刀。\n我说发。先发扁担，自己磨。',
  ),
  event(
    strong.name,
    [39, 27],
    gone(),
    appears(strong, { faces: 6 }, says(strong, '我能扛两袋米，走三里地。算不算本事？'), during(3, 2)),
    appears(strong, { faces: 6 }, says(strong, '真管饱！我娘问还收不收人，她也能扛。'), since(3, 2)),
  ),
  event(
    young.name,
    [43, 27],
    gone(),
    appears(young, { faces: 4 }, says(young, '那榜上的字，我都认得。就是凑一块儿，不知说的啥。'), during(3, 2)),
    appears(young, { faces: 4 }, says(young, '站岗第三天。从这儿，看得见我家的烟囱。'), since(3, 2)),
  ),
  event(xuShu.name, [23, 8], appears(xuShu, { habit: 'calls' }, partsWith, during(3, 3)), gone(since(3, 3))),
  event(liuBei.name, [22, 8], appears(liuBei, { faces: 6 }, partsWith, during(3, 3)), gone(since(3, 3))),
  event(
    liuBei.name,
    [28, 27],
    gone(),
    appears(
      liuBei,
      {},
      says(liuBei, '四弟，一路辛苦。新野地方小，却是我们的家了。\n先去城中走走，听听父老说话。'),
      during(3, 1),
    ),
    gone(during(3, 3)),
    appears(liuBei, {}, says(liuBei, '我得孔明，犹鱼之得水也。\n……二弟三弟不大高兴，你替我哄哄。'), since(3, 4)),
    appears(
      liuBei,
      {},
      says(liuBei, '曹操大军将至，百姓扶老携幼，都往当阳去了。\n四弟，你先去长坂，护着他们。'),
      since(4, 3),
    ),
    gone(since(4, 4)),
  ),
  event(
    guanYu.name,
    [22, 11],
    gone(),
    appears(
      guanYu,
      { faces: 6 },
      says(guanYu, '夜读《春秋》，灯油用得快了些。\n粮官问起，就说是三弟喝了。'),
      during(3, 1),
    ),
    appears(guanYu, { faces: 6 }, says(guanYu, '那先生年方二十七。……且看他如何用兵。'), during(4, 1)),
    gone(since(4, 1)),
    appears(guanYu, { faces: 6 }, says(guanYu, '孔明，真英杰也。这话，别告诉三弟是我先说的。'), since(4, 3)),
    gone(since(4, 4)),
  ),
  event(
    zhugeLiang.name,
    [26, 8],
    appears(zhugeLiang, { faces: 4, habit: 'calls' }, council, during(4, 1)),
    appears(
      zhugeLiang,
      { faces: 4 },
      says(zhugeLiang, '出北门便是博望坡。佯败三阵，引夏侯惇入谷。\n放心，庆功酒我已温上了。'),
      since(4, 1),
    ),
    appears(
      zhugeLiang,
      { faces: 4 },
      says(zhugeLiang, '博望一火，曹操必亲来。新野小县，不可久居。\n主公不忍弃民，这一程，怕是难走。'),
      since(4, 3),
    ),
    gone(since(4, 4)),
  ),
];

export const happenings = [...guests, ...elders, ...sellers, ...moments];
