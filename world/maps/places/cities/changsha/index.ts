/** 长沙: oranges on the island, a prefect who heals in his own court, and an old man with the strongest bow. */
import { placeIds } from '../../../../tables/places';
import { cityLife, sparring } from '../../../events/city';
import { tells } from '../../../events/commands';
import { folk, hero, hides, person, thing } from '../../../events/events';
import type { MapPlan } from '../../../MapPlan';
import { city } from './ground';

const place = placeIds.changsha;
const at = city.stands;
const healer = folk('healer', '张仲景');

const people = [
  person(
    healer,
    at.healer,
    {},
    '太守坐堂，问的是案；我坐堂，问的是脉。\n舌头伸出来。……嗯，少熬夜。',
    '初一十五，府门大开，看病不收钱。告状的改天来。',
  ),
  person(folk('farmhand', '候诊汉子'), at.patient, { faces: 8 }, '我没病，我来看看别人有什么病。'),
  person(
    folk('magistrate', '韩主簿'),
    at.clerk,
    { faces: 4 },
    '太守把公堂改成了药堂，惊堂木拿去捣药了。\n案子倒少了一半。',
  ),
  person(
    folk('farmer', '橘农'),
    at.farmer,
    { habit: 'strolls' },
    '橘生淮南则为橘，生于淮北则为枳。\n我挑去淮北卖，他们说，这枳真甜。',
  ),
  person(folk('girl', '偷橘小女'), at.thief, { habit: 'strolls' }, '我没偷！是它自己掉进我袖子里的！\n……掉了七个。'),
  hides('orangeGrove', at.jar, 'jar', 'baskets', tells('瓮口封泥上按着一个小小的手印。')),
  person(
    folk('scholar', '吊屈书生'),
    at.scholar,
    { faces: 4 },
    '屈子投江，贾生痛哭。到了长沙，不写两句不像话。\n……可我只想吃臭豆腐。',
  ),
  person(
    folk('merchant', '湘绣商人'),
    at.merchant,
    {},
    '这只老虎绣了八个月。官爷来收税，\n老虎瞪了他一眼，他少收了一成。',
  ),
  thing([21, 19], tells('贾太傅祠。香炉里插着三支香，一支是今早的。')),
  thing([22, 19], tells('祠门楹联缺了下句。据说谁补上，谁就得留下当庙祝。')),
];

export const changsha: MapPlan = {
  name: '长沙',
  land: city.land,
  music: 'town',
  battlefield: 'Town',
  encounters: sparring(place),
  events: [
    ...cityLife(place, city, {
      smith: '黄老将军的弓，是我爷爷打的。\n我爹修过三回，我修过五回。',
      apothecary: '太守开方，我抓药。他的字，全城只有我认得。',
      guard: folk('guard', '守门军士'),
      guards: ['黄老将军七十了，城头那面旗，他还能射下来。', '进城记得尝橘子。出城记得买橘子。'],
      general: {
        greeting: '老夫黄忠。你们年轻人，见面先问年纪。\n问它作甚？问问我的弓！',
        won: '好！老夫今日输得痛快！……腰也痛快。',
        lost: '承让。天黑路滑，年轻人走慢些。',
      },
      captain: [hero('魏延'), '给我一万兵，出子午谷……什么？\n这儿是长沙？那先跟我过两招！'],
      holdings: [4, 14],
      recruits: ['黄将军说，老当益壮。那我们当什么？', '百步穿杨？我五步，穿了教头的帽子。'],
    }),
    ...people,
  ],
};
