/** 柴桑: the council of the south trembles, a strategist waves his fan, and a commander tunes his zither. */
import { placeIds } from '../../../../tables/places';
import { cityLife, sparring } from '../../../events/city';
import { asks, balloon, says, story, tells } from '../../../events/commands';
import { appears, event, folk, gone, hero, person } from '../../../events/events';
import { during, endsStep, since } from '../../../events/mainStory';
import type { MapPlan } from '../../../MapPlan';
import { city } from './ground';

const place = placeIds.chaisang;
const at = city.stands;

const [sunQuan, zhugeLiang, luSu] = [hero('孙权'), hero('诸葛亮'), hero('鲁肃')];
const zhangZhao = folk('official', '张昭');
const yuFan = folk('scholar', '虞翻');

const debate = story(
  says(zhangZhao, '曹公百万之众，龙骧虎视。先生自比管仲乐毅，\n奈何使君弃新野，走樊城？'),
  says(zhugeLiang, '鹏飞万里，其志岂群鸟能识哉？'),
  says(yuFan, '兵败于当阳，犹言不惧，真大言欺人也！'),
  says(zhugeLiang, '数千仁义之师，退守夏口，待时而已。\n诸君兵精粮足，却劝主降贼——谁更惧些？'),
  tells('满座之中，有人咳嗽，有人看房梁，有人忽然研究起自己的鞋。'),
  asks(says(luSu, '小友，你从当阳来。你说说，曹军当真可怕么？'), {
    可怕: says(sunQuan, '说实话的人，我信得过。……怕，也要打！'),
    他们不会游泳: story(balloon(0, 'idea'), says(sunQuan, '哈哈哈哈！好！就冲这一句！')),
    百姓更可怜: says(sunQuan, '……是啊。江东的百姓，也是百姓。'),
  }),
  tells('孙权拔剑，砍下案角。'),
  says(sunQuan, '诸将吏敢复言迎曹者，与此案同！'),
  says(luSu, '……主公，这案是我上月新买的。'),
  says(zhugeLiang, '公瑾今夜便往赤壁。\\N[1]，出西门，我们去向曹丞相借点东西。'),
  endsStep(6, 1),
);

const people = [
  event(
    sunQuan.name,
    at.lord,
    appears(sunQuan, {}, says(sunQuan, '降是他们降，我呢？我降了，往哪儿坐？')),
    appears(sunQuan, { habit: 'calls' }, debate, during(6, 1)),
    appears(sunQuan, {}, says(sunQuan, '公瑾管船，孔明管主意。我在这儿，\n替他们把张公看住。'), since(6, 1)),
  ),
  event(
    zhugeLiang.name,
    at.guest,
    appears(zhugeLiang, { faces: 8 }, says(zhugeLiang, '莫慌。人越多，话越好说。'), during(6, 1)),
    gone(since(6, 1)),
  ),
  event(
    luSu.name,
    at.left,
    appears(
      luSu,
      { faces: 6 },
      says(
        luSu,
        '人都说我老实。老实人也有老实人的打算。',
        '那年公瑾来借粮，我指了一囤给他。\n后来我才知道，那囤是我娘的嫁妆。',
      ),
    ),
    gone(since(6, 1)),
  ),
  person(zhangZhao, at.right, { faces: 4 }, '老夫主降，是为江东。老夫挨骂，也是为江东。'),
  person(yuFan, at.official, { faces: 4 }, '我说话直。主公说，直得能当标枪使。'),
  person(
    hero('小乔'),
    at.lady,
    {},
    '他弹琴从不错音。只有我故意笑一声，他才错一个。',
    '铜雀台？那是什么地方？听名字就吵。',
  ),
  person(
    hero('甘宁'),
    at.boatman,
    { faces: 4 },
    '从前我腰里挂铃，江上一响，船都靠边。\n如今不挂了，改挂在营门口，开饭用。',
  ),
  person(folk('fisher', '江东渔夫'), at.fisher, {}, '冬至前后，江上总有两天刮东南风。\n打鱼的都知道。就是没人来问。'),
  person(folk('maiden', '采茶女'), at.picker, { habit: 'strolls' }, '周都督路过，满街的人都不会走路了。'),
  person(
    folk('boy', '投石小儿'),
    at.child,
    { habit: 'strolls' },
    '我打了九个水漂！甘将军打了十个，\n他作弊，他用盾牌打。',
  ),
];

export const chaisang: MapPlan = {
  name: '柴桑',
  land: city.land,
  music: 'council',
  battlefield: 'Ship',
  encounters: sparring(place),
  events: [
    ...cityLife(place, city, {
      smith: '铁索、铁钉、铁锚。\n有人订了一百条铁索，说是送给曹丞相的。',
      apothecary: '北人晕船，南人头疼。今日张公买走了十帖头疼药。',
      guard: folk('guardWu', '江东军士'),
      guards: [
        '出南门是官道。',
        '张公要降，都督要战。\n菜贩说，都要涨价。',
        '西门出去，沿江便到赤壁。',
        '听见琴声，就知道都督心情好不好。',
      ],
      general: {
        greeting: '欲得周郎顾，时时误拂弦。\n你的剑，却不曾误。来，合奏一曲？',
        won: '妙音。……既生你，何生……不，这话不能乱说。',
        lost: '方才第三式，慢了半拍。我听得出。',
      },
      captain: [hero('凌统'), '甘兴霸在码头，我在校场。\n离得越远，江东越太平。……看招！'],
      holdings: [6, 12],
      recruits: ['船上练，岸上练。做梦都在划桨。', '都督说，风一转，咱们就赢了。风呢？'],
    }),
    ...people,
  ],
};
