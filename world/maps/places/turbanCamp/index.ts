/** 黄巾大营: rows of tents behind stakes, sentries on their rounds, and two brothers who command the weather. */
import { placeIds } from '../../../tables/places';
import { catchesUp, mendsArmour } from '../../events/apprentice';
import {
  asks,
  balloon,
  remember,
  type Story,
  says,
  sounds,
  story,
  tells,
  turnOff,
  turnOn,
  weather,
  when,
} from '../../events/commands';
import {
  appears,
  event,
  folk,
  gone,
  guest,
  hero,
  joined,
  page,
  person,
  remembered,
  soldier,
  thing,
  unnamed,
  witness,
} from '../../events/events';
import { fightsChallenger, handsOut, marauder, roaming, stele, wages } from '../../events/fights';
import { countsFor, countsWins, during, forgetsWins, isAtStep, since } from '../../events/mainStory';
import { inTactics, onlyInWars } from '../../events/modes';
import { passages } from '../../events/passages';
import { sideStory } from '../../events/sideStories';
import { switches } from '../../events/variables';
import type { Spot } from '../../land/Land';
import type { MapPlan } from '../../MapPlan';
import { land } from './ground';
import { cook, eatersArrive, isAwayThen, keepsBowlWarm, sharesLastBowl } from './lastBowl';

const place = placeIds.turbanCamp;

// -------------------------------------------------------------- what there is to find out

const giant = soldier('黄巾力士', '巡营力士');
/** Numbers of the calls that bring guests. */
const [LIU_BEI, SENTRY] = [1, 2];

const found = (clue: Story) =>
  story(
    clue,
    remember('A'),
    countsFor(
      2,
      1,
      joined(
        SENTRY,
        tells('粮草、哨位、军令，俱已看清。正要抽身，身后一声断喝。'),
        says(giant, '什么人！……哦，换岗的。口令？\n口令是……是什么来着？算了，你走你的，我也没睡！'),
        [balloon(-1, 'sweat', true)],
      ),
    ),
  );

/** Crates with a clue about the camp, during the step in which the player spies on it. */
const clue = (at: Spot, words: Story) =>
  event(
    '可疑之处',
    at,
    page({ thing: 'crates', when: during(2, 1), does: found(words) }),
    gone(remembered()),
    gone(since(2, 1)),
  );

const [chatty, sleepy] = [soldier('黄巾弓手', '话多的哨兵'), soldier('黄巾力士', '打盹的哨兵')];

const clues = [
  clue([12, 26], tells('一囤囤粮草，紧挨着干草垛，草垛紧挨着帐篷。\n你默默记下：此处，宜放火。')),
  clue([34, 16], tells('投石车的绳索磨断了一半，用腰带系着。\n箱底压着一张换岗图：三更，东墙无人。')),
  event(
    chatty.name,
    [19, 14],
    appears(chatty, { faces: 6 }, says(chatty, '去去去，别挡着我烤火！')),
    appears(
      chatty,
      { faces: 6, habit: 'calls' },
      found(
        says(
          chatty,
          '哎，新来的？跟你说，地公将军作法，要披发仗剑，\n站在大帐前头，那风呼——就来了！',
          '就怕泼猪羊血，一泼就破。这事可千万别往外说，\n我只告诉了你，还有昨天那十几个。',
        ),
      ),
      during(2, 1),
    ),
    appears(
      chatty,
      { faces: 6 },
      says(chatty, '怎么还不去站岗？粮囤在西南，投石车在东头，\n军令都压在箱底……等等，你的黄巾呢？'),
      remembered(),
    ),
    gone(since(2, 1)),
  ),
  event(sleepy.name, [28, 31], appears(sleepy, {}, says(sleepy, '呼……苍天……已死……呼……再睡一刻……')), gone(since(2, 1))),
];

// -------------------------------------------------------------- those who fight

const giantsFall = story(
  tells('力士们东倒西歪。中军帐前忽然狂风大作，飞沙走石。'),
  weather('storm', 5),
  tells('营门外传来关羽的声音：\n“妖法而已。四弟，随我破阵！”'),
  weather('none', 0),
);

const GIANTS = 3;
/** On realms of wars, one war with a patrol ends the step. */
const patrolFalls = when(inTactics, when(isAtStep(2, 2), countsFor(2, 2, giantsFall, GIANTS)));

/** Giants around the camp. Some lead archers and sorcerers into the fight. */
const giants: readonly (readonly [at: Spot, cry: string, role?: 'patrol'])[] = [
  [[22, 24], '俺力能扛鼎！……鼎呢？谁把鼎扛走了？'],
  [[29, 20], '刀枪不入！刀枪不……哎哟！等等，还没开始念咒呢！', 'patrol'],
  [[16, 20], '黄天在上！天上那个是你请来的？'],
  [[33, 21], '站住！投降还是投军？两个都管饭！', 'patrol'],
  [[38, 19], '此路不通！……往左一点就通了，可我不能告诉你！'],
  [[25, 14], '再往前就是中军大帐，踏我尸身过去！\n……要不，踏他的也行。'],
  [[11, 20], '岁在甲子，天下大吉！吉时已到，看打！'],
];

/** Once the commanders are beaten, the patrols fight nobody who doesn't ask them to. */
const calms = { since: since(2, 3), offer: '都说回家。……家在哪头来着？\n先练两手，活动活动？' };

const brothers = joined(
  LIU_BEI,
  tells('风停了。满营黄巾望着倒下的帅旗，一个接一个，放下了手里的锄头。'),
  says(hero('刘备'), '都回家去罢，地里还等着人呢。……张角困守广宗，\n出东门便是。四弟，这一战，该了结了。'),
  when(inTactics, sharesLastBowl),
);

/** Lowest level of both commanders, also for a player who comes early. */
const LEAST = 10;

const outgrown = story(tells('营里的巡兵还在换岗。\n先赢他们几阵，长了本事再来。'), mendsArmour);

/** Talk before the fight with 张梁. Asked for the lent sabre, he hides it for a while. */
const admires = asks(says(hero('张梁'), '怎么样？这刀，大不大？'), {
  大: story(turnOff(switches.askedForSabre), says(hero('张梁'), '那是！站近些，给你看个仔细！')),
  也就那样: story(turnOff(switches.askedForSabre), says(hero('张梁'), '……你别走。你站着，别走。')),
  几时还: story(turnOn(switches.askedForSabre), tells('他的脸，从额头红到了脖子。')),
});

const punished = soldier('黄巾力士', '罚站的盾兵');

interface Commander {
  laughs: string;
  greets: string;
  yields: string;
  /** Words of a witness, after the player has lost. */
  heard: Story;
  /** Talk right before the fight. */
  begins?: Story;
}

/**
 * One of the two commanders. He laughs at the player until the giants are beaten, and disappears after his own defeat.
 */
const commander = (name: '张梁' | '张宝', at: Spot, { laughs, greets, yields, heard, begins = [] }: Commander) => {
  const who = hero(name);
  return event(
    name,
    at,
    appears(who, {}, says(who, laughs)),
    appears(
      who,
      { habit: 'calls' },
      story(
        says(who, greets),
        wages(
          '阵前单挑',
          { won: countsFor(2, 3, brothers, 2), lost: outgrown },
          story(
            begins,
            fightsChallenger(name, LEAST, {
              won: story(says(who, yields), remember('A'), countsFor(2, 3, brothers)),
              lost: story(says(who, '天命在黄！退下罢！'), heard, mendsArmour),
            }),
          ),
        ),
      ),
      during(2, 3),
    ),
    gone(remembered()),
    gone(since(2, 3)),
    isAwayThen,
  );
};

/** People of the camp who know the weaknesses of the commanders. */
const insiders = [
  event(
    cook.name,
    [22, 13],
    appears(cook, { faces: 6 }, says(cook, '今日有汤。汤里有什么？有热水。')),
    appears(
      cook,
      { faces: 6 },
      handsOut(
        'pigBlood',
        says(
          cook,
          '刚宰了猪。血要不要？拿去，汤里没人敢放。\n地公将军见了它就发脾气，说风不肯来。',
          '两桶，泼干净了再来拿。……泼哪儿？我可什么都没说。',
        ),
        says(cook, '方才有位红脸的将军，也提走了一桶。\n……你那份呢？泼出去呀，又不是汤。'),
      ),
      during(2, 3),
    ),
    gone(since(2, 3)),
    appears(cook, { faces: 6 }, keepsBowlWarm, { ...since(2, 3), ...onlyInWars }),
    isAwayThen,
  ),
  event(
    punished.name,
    [28, 13],
    appears(punished, { faces: 4 }, says(punished, '别跟我说话，我在罚站。')),
    appears(
      punished,
      { faces: 4 },
      says(
        punished,
        '别跟我说话，我在罚站。……人公将军那刀，是借的。\n我问了他一句：“几时还？”就一句！',
        '他把刀藏到背后，半天没敢拿出来。',
      ),
      during(2, 3),
    ),
    gone(since(2, 3)),
  ),
];

// -------------------------------------------------------------- friends before the gate, and iron for a sword

const [liuBei, guanYu, zhangFei] = [hero('刘备'), hero('关羽'), hero('张飞')];
const iron = sideStory('铁匠的心愿');
const ironAt = (at: Spot, find: string) =>
  event(
    '玄铁',
    at,
    page({
      thing: 'rockFlat',
      when: iron.during(1),
      does: story(
        sounds('rocks'),
        tells(find),
        remember('A'),
        iron.counts(1, tells('五块玄铁齐了。老铁匠怕是已把炉火烧旺。')),
      ),
    }),
    gone(remembered()),
    gone(iron.since(1)),
  );

/** Guards along the way. They keep silent until their commanders are beaten. */
const ranks = [12, 14, 16].flatMap((y) =>
  ([23, 27] as const).map((x) =>
    unnamed(
      [x, y],
      appears(folk('turban', '黄巾军'), { faces: x < 25 ? 6 : 4 }, tells('他目不斜视。额上的汗，滴在黄巾上。')),
      appears(folk('turban', '黄巾军'), { faces: 2 }, tells('他解下黄巾，擦了擦汗，望着家的方向。'), since(2, 3)),
    ),
  ),
);

const people = [
  ...ranks,
  countsWins(2, 2, giantsFall),
  ...clues,
  guest(giant, [12, 28], 8, SENTRY),
  guest(liuBei, [25, 11], 8, LIU_BEI),
  event(
    liuBei.name,
    [14, 36],
    appears(
      liuBei,
      { faces: 6 },
      says(liuBei, '营中虚实未明，不可轻进。\n四弟先混进去，看清粮草、哨位与军令。'),
      during(2, 1),
    ),
    appears(liuBei, { faces: 6 }, says(liuBei, '先除去营外巡弋的力士。……能劝降的，便劝一劝。'), during(2, 2)),
    appears(
      liuBei,
      { faces: 6 },
      when(
        inTactics,
        says(liuBei, '张宝在帐前作法。猪羊血我已备下，你只管上前！'),
        says(liuBei, '张宝在帐前作法，张梁替他把门。\n营里的人怕他们，也烦他们。先去听听，再动手。'),
      ),
      during(2, 3),
    ),
    gone(since(2, 3)),
  ),
  event(
    guanYu.name,
    [19, 34],
    appears(guanYu, { faces: 4 }, says(guanYu, '依草结营，兵家大忌。此辈多是饥民，不是兵。'), during(2, 1)),
    gone(since(2, 3)),
  ),
  event(
    zhangFei.name,
    [17, 36],
    appears(
      zhangFei,
      { faces: 6 },
      says(zhangFei, '俺说一把火烧了便是，大哥非要先看看营里有没有妇孺！\n……好罢，他说得对。'),
      during(2, 1),
    ),
    gone(since(2, 3)),
  ),
  thing([27, 33], tells('黄榜：入我教门，有饭吃，有符喝。\n“有符喝”三字，被人划掉了。')),
  thing([28, 33], tells('黄榜：捉得刘关张者，赏粮百石。\n底下添了一行：四弟多少？')),
  witness(
    folk('matron', '随军妇人'),
    [17, 14],
    { faces: 6 },
    '我男人喝了符水，病没好。\n可除了这里，没人给我们饭吃。',
    since(2, 3),
    '那位将军说，都回家去，地里等着人呢。\n等我男人退了烧，就走。',
  ),
  person(folk('girl', '黄巾小妹'), [13, 13], { habit: 'strolls' }, '娘把黄窗帘拆了，给爹做的头巾。\n现在屋里好亮。'),
  ironAt([36, 10], '兵器架底下压着一块：黑沉沉的，入手冰凉，重得出奇。'),
  ironAt([41, 14], '投石车的配重。\n搬走了它，这车往后只投得动稻草。'),
  ironAt([16, 27], '垫锅用的。锅歪了一歪，粥没洒。好险。'),
  ironAt([31, 26], '压帐角用的。帐篷晃了晃，里头的人翻了个身。'),
  ironAt([9, 18], '半截埋在土里，上头晾着一双小草鞋。\n你把鞋摆正了，才动手去挖。'),
  commander('张宝', [24, 9], {
    laughs: '哈哈哈！起风了！先过了外头力士那一关，再来见我！',
    greets: '天地之力，岂是凡铁能挡！都站稳了，\n等我把词念完！',
    yields: '兄长……风，停了。',
    heard: handsOut(
      'pigBlood',
      says(cook, '沙子护着他，砍不进去罢？……喏，两桶猪血。\n泼他！沙子一湿，就掉了。别尝，生的。'),
      says(cook, '沙子护着他，砍不进去罢？\n猪血还在你行囊里晃荡呢！泼他呀！留着过年？'),
    ),
  }),
  commander('张梁', [26, 9], {
    laughs: '二哥作法的时候别说话，他会念错！',
    greets: '二哥唤风，我来唤刀！看刀！',
    yields: '刀……借我的，还没还钱呢……',
    begins: admires,
    heard: says(punished, '（不敢回头）……那么大的刀挡着，谁砍得着他？\n下回你问他，刀几时还。我罚站，就是为这个。'),
  }),
  // The apprentice comes here only in the tactics mode. In the
  // other kind of realm he sells armour in 涿县 before this step.
  catchesUp(
    [27, 17],
    [2, 3],
    '里头那位使刀，他哥哥管刮风。\n四爷，您几位这一身，是去打仗，还是去吹风？',
    '甲要穿，剑要敲。强化石压在行囊底下，\n可不长力气！',
    onlyInWars,
  ),
  ...giants.map(([at, cry, role]) =>
    marauder(giant, at, place, { cry, role, won: patrolFalls, awaits: during(2, 2), calms }),
  ),
  marauder(soldier('黄巾术士'), [38, 28], place, {
    cry: '急急如律令！……这张符贴反了。',
    role: 'patrol',
    won: patrolFalls,
    calms,
  }),
  marauder(soldier('黄巾弓手'), [13, 17], place, {
    cry: '放箭！放……箭呢？昨晚烤兔子当柴烧了？',
    role: 'patrol',
    won: patrolFalls,
    manner: { round: ['right', 'right', 'right', 'right', 'left', 'left', 'left', 'left'] },
    calms,
  }),
  ...insiders,
];

export const turbanCamp: MapPlan = {
  name: '黄巾大营',
  land,
  music: 'tense',
  battlefield: 'NightCamp',
  encounters: roaming(place),
  events: [...passages(place), ...people],
  later: [stele(place, [22, 34]), forgetsWins, ...eatersArrive],
};
