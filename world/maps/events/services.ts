/** People who do the same for the player in every town: couriers, shopkeepers, innkeepers, guards at the gates. */
import { variableIds } from '../../../src/state/variableIds';
import { errandStories } from '../../offers/stories/errands';
import { FURNACE_SEEN } from '../../offers/stories/openings';
import { shopIds } from '../../tables/features/shops';
import { placeIds } from '../../tables/places';
import type { Spot } from '../land/Land';
import { entrances } from '../land/sides';
import {
  asks,
  atLeast,
  type Condition,
  calls,
  equals,
  goesTo,
  holds,
  kept,
  mission,
  type Story,
  says,
  script,
  setTo,
  story,
  tells,
  turnOn,
  vanishes,
  when,
  word,
} from './commands';
import { REST } from './commonEvents';
import { asksServer } from './days';
import { actor, afterSwitch, type EventPlan, folk, gone, type Person, page, unnamed } from './events';
import { isNight } from './mainStory';
import { inTactics } from './modes';
import { chapterBefore, opensInTown } from './news';
import { dressesTroop, outfit } from './outfits';
import { bookIsFull } from './sideStories';
import { switches, variables } from './variables';

const courier = folk('merchant', '驿丞');

/**
 * Writes an errand into the player's book, which shows the way, or takes it out when it is over. The book is saved as
 * soon as the talk has ended.
 */
const books = (isHeld: Condition, number: number): Story =>
  story(when(isHeld, mission(2, number, 1), mission(2, number, 1, true)), turnOn(switches.changed));
const booksDelivery = books(atLeast(variableIds.errandMap, 1), errandStories.delivery);
export const booksChivalry = books(holds('Command.hasCircleTask()'), errandStories.chivalry);
/** Sets out for the place that an errand leads to. */
export const setsOut = (errand: keyof typeof errandStories): Story =>
  script(`Command.followMission(${errandStories[errand]})`);

const hasErrand = atLeast(variableIds.errandMap, 1);
const wish = `\\V[${variableIds.errandGoods}]，共\\V[${variableIds.errandCount}]件`;
const HAS_GOODS = `$gameParty.GetItemNumberById(${kept(variableIds.errandItem)}) >= ${kept(variableIds.errandCount)}`;

const { deliveryPay: PAY, deliverySource: SOURCE } = variables;
const learnsSource = setTo(SOURCE, `GameDataManager.$dataItems[${kept(variableIds.errandItem)}].source`);
const source = `\\V[${variableIds.errandGoods}]可得自\\V[${SOURCE}]`;
const tellsWay = story(learnsSource, says(courier, `${source}。\n去处记在任务册的“支线”一页，照着走便是。`));
const givesUp = story(word('CancelCircleMission'), booksDelivery);

/**
 * Hands in an errand, and thanks the player only if he was paid. Every errand is paid in food, so more food means
 * success. If something is missing, the game has told him already.
 */
const handsIn = (errand: Story, ...thanks: Story[]): Story =>
  story(
    setTo(PAY, 'GameDataManager.$playerInfo.food'),
    errand,
    setTo(PAY, `GameDataManager.$playerInfo.food - ${kept(PAY)}`),
    when(atLeast(PAY, 1), story(...thanks)),
  );

/** Kinds of errands on the notice board. All others are deliveries. */
const LETTER = 0;
const RESCUE = 1;
const isErrand = (kind: number) => holds(`Command.taskType() === ${kind}`);
const greetsHelper = when(
  isErrand(LETTER),
  says(courier, '天天替人送家书，头一回有我的。\n……你等等，我先洗个手。'),
  when(
    isErrand(RESCUE),
    says(courier, '贼人走了？……真走了？\n我在马槽里躲了一宿，马都嫌我占地方。'),
    says(courier, '可算来了！你喘得比驿马还响。\n先喝口水，东西我来点。'),
  ),
);

/** A courier. He hands out errands, and takes in goods that other couriers have asked for. */
export function courierAt(map: number, at: Spot): EventPlan {
  // A player who has seen no other town yet may get an errand for this very town.
  const tellsWish = when(
    equals(variableIds.errandMap, map),
    says(courier, `这回不必远走，缺货的便是本驿：\n${wish}。`),
    says(courier, `这回是\\V[${variableIds.errandMapName}]驿丞要货：\n${wish}。`),
  );
  const explain = story(booksDelivery, when(hasErrand, story(tellsWish, tellsWay)));
  /** The courier repeats what he has paid. The player may refuse the next errand. */
  const delivers = handsIn(
    [word('CompleteCircleMission')],
    says(courier, `分毫不差，辛苦了！\n脚钱是粮草\\V[${PAY}]，已经装上你的车。`),
    when(
      hasErrand,
      asks(says(courier, '驿路上还有人等货。再跑一趟？'), { 再跑一趟: explain, 先歇一歇: givesUp }),
      story(booksDelivery, says(courier, '今日的差事都已送完，明日再来！')),
    ),
  );
  const offer = when(
    bookIsFull,
    says(courier, '你那本任务册，写得比我的账还满！\n先了一桩旧事，再来接差。'),
    asks(says(courier, '驿路迢迢，各地都缺人手。可愿替驿站跑一趟腿？'), {
      接下差事: story(word('CircleMissionGenerate'), explain),
      改日再来: [],
    }),
  );
  const remind = asks(says(courier, `\\V[${variableIds.errandMapName}]的驿丞还在等你：\n${wish}。`), {
    这就动身: setsOut('delivery'),
    推掉差事: givesUp,
  });
  const takeIn = when(
    holds(HAS_GOODS),
    asks(says(courier, `一路辛苦！要交的货可带来了？\n${wish}。`), {
      交付: delivers,
      先留一留: [],
      推掉差事: givesUp,
    }),
    story(
      learnsSource,
      asks(says(courier, `一路辛苦！……货呢？\n说好的${wish}。`, `${source}。\n不急，备齐了再来。`), {
        这就去备: [],
        推掉差事: givesUp,
      }),
    ),
  );
  const errands = when(
    equals(variableIds.errandMap, 0),
    offer,
    story(booksDelivery, when(equals(variableIds.errandMap, map), takeIn, remind)),
  );
  const chivalry = asks(says(courier, '侠士留步！榜上所托之事，可是着落在你身上？'), {
    交差: handsIn(
      story(greetsHelper, script('Command.completeMission()')),
      booksChivalry,
      when(
        holds('Command.hasCircleTask()'),
        says(courier, '办得漂亮！又有人托事，我替你写进任务册了。\n想去时再去。'),
        says(courier, '办得漂亮！今日的榜文都已揭完。\n天下太平了一点点。'),
      ),
    ),
    另有他事: errands,
  });
  return actor(courier, at, {}, when(holds('Command.isCurrentIsTargetMap()'), chivalry, errands));
}

/**
 * Answer that opens a shop, where it isn't the usual one. The
 * person who speaks for heroes has letters instead of wares.
 */
const SHOWN: Readonly<Record<number, string>> = { [shopIds.generals]: '看看荐书' };

/** Greets the player and opens a shop. */
export const trades = (who: Person, shop: number, greeting: string): Story =>
  asks(says(who, greeting), {
    [SHOWN[shop] ?? '看看货色']: script(`shopController.displayShop(${shop})`),
    随便走走: [],
  });

const measures = (who: Person): Story =>
  dressesTroop(who, {
    nothingBetter: ['都站好，我挨个敲一遍。……行，没有要换的。', '还是那身。穿着正好，换它做什么。'],
    own: `先说一句：您行囊里有${outfit.own}件现成的，不算钱。`,
    all: `差${outfit.count}件，铜钱${outfit.price}。这就换上？`,
    part: `全换下来，铜钱${outfit.price}。您带的不够。\n先紧着钱换${outfit.offered}件，铜钱${outfit.offeredPrice}？`,
    free: `您行囊里压着${outfit.offered}件好的，没人穿。\n分下去？不收工钱。`,
    tooDear: `全换下来，铜钱${outfit.price}。……攒攒再来。`,
    done: [
      `好了。换下来的，都在您行囊里。\n全队战力，多了${outfit.gain}。`,
      `新甲硌人，三天就服帖。\n全队战力，多了${outfit.gain}。`,
      `合身。……合不合身，都得这么说。\n全队战力，多了${outfit.gain}。`,
    ],
  });

/** A smith's story: he sells weapons, dresses the troop, and melts down pieces that nobody wears. */
export const forges = (who: Person, greeting: string): Story =>
  asks(says(who, greeting), {
    看看货色: script(`shopController.displayShop(${shopIds.smith})`),
    全队换装: measures(who),
    开炉熔炼: story(
      says(who, '旧兵刃别扔！十阶往上、同阶同色的凑上四件，\n一炉炼了，火候到了，便是一件更好的。'),
      asksServer(FURNACE_SEEN),
      opensInTown(
        'showEquipSmelt',
        says(who, `……就是炉子还没砌好。\n过了${chapterBefore('showEquipSmelt')}，我托人叫你！`),
      ),
    ),
    随便走走: [],
  });

export const keeper = (who: Person, at: Spot, shop: number, greeting: string): EventPlan =>
  actor(who, at, {}, trades(who, shop, greeting));

type Answers = Parameters<typeof asks>[1];
/**
 * Asks a question with one more answer before the `last`: it sells stamina for the
 * automatic search for enemies. Realms of wars have no such search.
 */
export const asksOrRegains = (question: Story, answers: Answers, last: Answers): Story =>
  when(
    inTactics,
    asks(question, { ...answers, ...last }),
    asks(question, { ...answers, 养足体力: script('detectingController.recover()'), ...last }),
  );

/**
 * Opens the drill with its ladder. In the story, the emperor musters the legions of all counties in his western garden.
 */
export const musters = story(
  script('PlotGuide.setOpenManoeuvreFightSwitch(true)'),
  opensInTown(
    'showManoeuvre',
    tells(`西园的鼓还没有响。过了${chapterBefore('showManoeuvre')}，\n鼓一响，自有快马来寻你。`),
  ),
);

/** Opens the carnival of lanterns. */
export const celebrates = opensInTown(
  'showCarnivalView',
  tells(`灯架才搭了一半，莲灯还在糊纸。\n“过了${chapterBefore('showCarnivalView')}便亮灯，我头一个告诉你！”`),
);

export const innkeeper = (who: Person, at: Spot): EventPlan =>
  actor(
    who,
    at,
    {},
    asksOrRegains(
      says(who, '客官里边请！热水热饭都备着，要歇一晚么？'),
      {
        歇息: story(
          calls(REST),
          when(isNight, says(who, '客官起早了，鸡还没叫呢。\n您等的消息，明日才到。明日再来，粥给您留着。')),
        ),
      },
      { 不必了: says(who, '那您慢走，路上当心。') },
    ),
  );

export const guards = (places: readonly Spot[], who: Person, ...words: string[]): EventPlan[] =>
  places.map((at, index) => actor(who, at, {}, says(who, words[index % words.length]!)));

/** A ferryman. He takes a player who came to this map by the menu back to a town. */
export const ferry = (who: Person, at: Spot, words: string): EventPlan =>
  actor(
    who,
    at,
    {},
    asks(says(who, words), {
      回涿县: [goesTo(placeIds.zhuoxian, entrances.south.at, 8)],
      去新野: [goesTo(placeIds.xinye, entrances.south.at, 8)],
      去洛阳: [goesTo(placeIds.luoyang, entrances.south.at, 8)],
      再待一会儿: [],
    }),
  );

/** A peddler. If the player asks him to, he follows with his cart, and the main menu gets a button for his goods. */
export function peddler(who: Person, at: Spot): EventPlan {
  const goods = script(`shopController.displayShop(${shopIds.general})`);
  const offer = asks(says(who, '针头线脑，刀剑药酒，我这一车全有！\n就是路上不太平，一个人不敢走远。'), {
    跟着我走: story(says(who, '得嘞！往后点一点「兑换」，我就把货摆开。'), turnOn(switches.followedByPeddler)),
    看看货色: goods,
    告辞: [],
  });
  return actor(who, at, {}, offer, gone(afterSwitch(switches.followedByPeddler)));
}

/** A trader who sells goods of players to other players. */
export const stall = (who: Person, at: Spot, words: string): EventPlan =>
  actor(
    who,
    at,
    {},
    story(
      script('$gameMap.getUserShopData()'),
      asks(says(who, words), {
        看看寄卖: script('$gameMap.showTradeShop()'),
        寄卖铜钱: script("$gameMap.sellItem('gold')"),
        寄卖树苗: script("$gameMap.sellItem('item')"),
        寄卖装备: script("$gameMap.sellItem('equip')"),
        寄卖将魂: script("$gameMap.sellItem('soul')"),
        取回寄卖: script('$gameMap.cancelConsign()'),
        告辞: [],
      }),
    ),
  );

/** A story that runs when the player comes to the map, once for each visit. */
export const onArrival = (does: Story): EventPlan =>
  unnamed([0, 0], page({ starts: 'auto', does: story(does, vanishes) }));
