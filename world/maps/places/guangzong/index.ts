/** 广宗: a starving town that still believes, and the altar from which its teacher calls the yellow sky. */
import { placeIds } from '../../../tables/places';
import { catchesUp } from '../../events/apprentice';
import { fadeIn, fadeOut, says, sounds, story, tells } from '../../events/commands';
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
  type Person,
  person,
  soldier,
  thing,
  witness,
} from '../../events/events';
import { general, handsOut, marauder, roaming, stele } from '../../events/fights';
import { endsStep, since } from '../../events/mainStory';
import { passages } from '../../events/passages';
import { courierAt } from '../../events/services';
import type { Spot } from '../../land/Land';
import type { MapPlan } from '../../MapPlan';
import { land } from './ground';
import { blindWoman, porridge } from './porridge';

const place = placeIds.guangzong;

// -------------------------------------------------------------- people

const tinker = folk('smith', '补锅匠');
/** Lowest level of their teacher, 张角, also for a player who comes early. */
const LEAST = 10;
const heard = handsOut(
  'ironPot',
  says(tinker, '满坛的人念着咒护他，砍有什么用？\n喏，漏底的锅。他看天时扣上！雷只认铁！'),
  says(tinker, '满坛的人念着咒护他，砍有什么用？\n锅在你背上呢！他看天时扣上！雷只认铁！'),
);

const teacher = hero('张角');

const ending = story(
  says(teacher, '咳咳……我也曾举茂才，也曾治病救人……\n看天下人病得太重，才想换一片天。'),
  says(teacher, '少年人，这天，我没换成。你若能换……\n记得，给他们一口饭吃。'),
  tells('九节杖落地。坛下数万人，先是鸦雀无声，继而一片哭声。'),
  fadeOut,
  sounds('hooves'),
  arrive(),
  fadeIn,
  says(hero('刘备'), '老师，这便是我信中说的四弟，\\N[1]。\n话不多，饭量不小。'),
  says(
    hero('卢植'),
    '好孩子。……洛阳来人说，宫里出了大事，夜里都看得见火。\n我走不开。你们上官道往西南，替我去北宫看一眼。',
  ),
  fadeOut,
  depart,
  fadeIn,
  endsStep(2, 4),
);

/** A believer, with other words after the teacher's defeat. */
const believer = (who: Person, at: Spot, faces: 2 | 4 | 6 | 8, before: string, after: string): EventPlan =>
  event(
    who.name,
    at,
    appears(who, { faces }, says(who, before)),
    appears(who, { faces }, says(who, after), since(2, 4)),
  );

/** Once their teacher has fallen, his soldiers fight nobody who doesn't ask them to. */
const calms = { since: since(2, 4), offer: '路引还没轮到我们。……粥倒是喝了两碗。\n有力气了，练两手？' };

const people = [
  guest(hero('卢植'), [23, 11], 6),
  guest(hero('刘备'), [27, 11], 4),
  general(place, [25, 9], {
    greeting: '苍天已死，黄天当立。我已病入膏肓，犹能唤雷。\n少年人，你可知自己为谁而战？',
    won: '雷……不应我了……',
    lost: '天命未绝于我。回去，把你的剑磨利，把你的心想清楚。',
    decides: { step: [2, 4], ends: ending, least: LEAST, heard },
    greetsAgain: '又来了。……那句话，你答过，我记得。\n今日不问了。让雷来问。',
    answers: [
      ['为饿着肚子的人', '……三十年前，我也是这么答的。\n那就来罢。看这句话，在谁手里更稳。'],
      ['还没想好', '肯想，就不算白来。\n慢慢想。雷等得起，我等不起。'],
    ],
    falls: since(2, 4),
  }),
  stele(place, [40, 24]),
  catchesUp(
    [26, 19],
    [2, 4],
    '四爷！等等！……铺子太沉，我跑岔气了。\n城里那位会打雷。您这身，要不要换件厚的？',
    '师父说，跟着欠账的人走，饿不死。\n张三爷的账，我记到第三页了。',
  ),
  courierAt(place, [30, 27]),
  believer(
    folk('farmer', '老信徒'),
    [20, 13],
    8,
    '嘘，天公将军讲经呢。讲什么？我也听不见。\n……他要是抬头看天，你就往后坐坐。',
    '他救过我儿的命。不管史书怎么写，我记得。',
  ),
  believer(
    folk('matron', '抱符妇人'),
    [29, 13],
    8,
    '符要烧成灰，和水喝。心诚则灵。\n……上回不灵，定是我灶上有油。',
    '官军开了粥棚。粥比符水稠。',
  ),
  believer(
    folk('farmhand', '黄巾少年'),
    [22, 15],
    8,
    '等打下洛阳，我要去看看皇宫的屋顶漏不漏。',
    '我把头巾洗了，用来包种子。',
  ),
  blindWoman,
  believer(
    folk('healer', '符医'),
    [12, 11],
    2,
    '符水里我偷偷加了甘草和柴胡。\n别说出去，信比药好使。',
    '如今光明正大开方子了，倒没人信了。',
  ),
  believer(
    folk('merchant', '粮贩'),
    [17, 31],
    6,
    '米？三个月没见过米了。\n我在这儿摆摊，是为了不忘记自己是卖米的。',
    '米到了！官军运来的，不让卖。\n……让我摸一把就行。',
  ),
  witness(
    folk('boy', '小力士'),
    [16, 22],
    { habit: 'strolls' },
    '我长大要当黄巾力士！力气大，吃得多！\n……先吃得多，再力气大。',
    since(2, 4),
    '娘说，往后没有黄巾力士了。\n……那粥还有没有？',
  ),
  person(
    folk('captain', '汉军降卒'),
    [33, 29],
    { faces: 4 },
    '城外的汉军也饿，城里的黄巾也饿。\n后来两边在城墙根下，换着烤了一只老鼠。',
  ),
  thing([27, 23], tells('告示：即日起，每日一餐。\n“一餐”旁边，有人画了一个圆圈，大概是饼。')),
  thing([28, 23], tells('告示：天公将军偶感风寒，无大碍。\n日期已是三个月前。')),
  marauder(soldier('黄巾力士'), [33, 21], place, { cry: '广宗城里，还有三千不怕死的！……两千九？', calms }),
  marauder(soldier('黄巾力士'), [42, 15], place, { cry: '站住！今天的饭，你是不是多领了一份！', calms }),
  marauder(soldier('黄巾术士'), [9, 25], place, { cry: '看我撒豆成兵！……豆呢？谁吃了！', role: 'patrol', calms }),
  marauder(soldier('黄巾术士'), [37, 31], place, {
    cry: '此地有黄天庇佑，箭不能伤！你那是剑？那不一样！',
    role: 'patrol',
    calms,
  }),
];

/** The tinker has joined the map last, so that he changes nobody's number. */
const mends = event(
  tinker.name,
  [32, 12],
  appears(
    tinker,
    { faces: 4 },
    handsOut(
      'ironPot',
      says(
        tinker,
        '漏底的锅，要不要？白送。\n打雷天可别顶着走。上回有人顶了，头发到今天还是卷的。',
        '大贤良师一看天，我就把锅都扔远些。\n……雷这东西，专打铁。',
      ),
      says(tinker, '天要黑了。谁手里还有锅，离我远点！'),
    ),
  ),
  appears(tinker, { faces: 4 }, says(tinker, '雷停了，锅也补完了。\n这一口不漏，他们拿去煮粥了。'), since(2, 4)),
);

/** 卢植 has said that he can't leave. He stays until 董卓 has taken the capital. */
const luZhi = event(
  '卢植',
  [23, 23],
  gone(),
  appears(
    hero('卢植'),
    { faces: 6 },
    says(hero('卢植'), '几万人要回家，一人一张路引，都得我来写。\n……洛阳的火，你们快去看看。'),
    since(2, 4),
  ),
  gone(since(7, 3)),
);

export const guangzong: MapPlan = {
  name: '广宗',
  land,
  music: 'sorrow',
  battlefield: 'Square',
  encounters: roaming(place),
  events: [...passages(place), ...people, ...porridge, mends],
  later: [luZhi, thing([29, 26], tells('酒肆的门闩着，贴了张纸条：\n“米都没了，哪来的酒。”'))],
};
