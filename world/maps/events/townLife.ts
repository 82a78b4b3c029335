/**
 * Reasons to walk through a town a second time: people on their way up and down the street, and something hidden off
 * the road. They are numbered after the map's own events. Whoever comes to a town now joins `later` in its plan.
 */
import type { FolkName } from '../../art/people/townsfolk';
import type { ThingName } from '../../art/places/tiles/things';
import type { FindName } from '../../offers/stories/finds';
import { placeIds } from '../../tables/places';
import type { Spot } from '../land/Land';
import { tells } from './commands';
import { type EventPlan, folk, hides, person } from './events';
import { type Move, thereAndBack } from './scenery';

type Passer = readonly [who: FolkName, name: string, from: Spot, way: Move, steps: number, words: string];

const streets: Readonly<Record<number, readonly Passer[]>> = {
  [placeIds.zhuoxian]: [
    ['farmhand', '挑水汉', [6, 14], 'right', 14, '井在东头，我家在西头。\n一桶水走到家，剩半桶。所以挑两桶。'],
    ['guard', '巡街乡勇', [5, 21], 'right', 10, '刘都尉说，巡街要昂首挺胸。\n昨天昂首，踩了一脚牛粪。'],
  ],
  [placeIds.xiangyang]: [
    ['peddler', '卖藕人', [6, 21], 'right', 14, '汉水的藕，九个孔。\n守城的弟兄说，比城门好钻。'],
    ['guard', '巡墙老卒', [29, 21], 'right', 14, '这城墙我走了三十年，一天三圈。\n墙没胖，我瘦了。'],
  ],
  [placeIds.jiangling]: [
    ['girl', '追蜻蜓的小妹', [25, 11], 'down', 9, '嘘——停在稻穗上了。\n……飞了。你赔。'],
    ['farmhand', '扛包汉', [24, 28], 'right', 6, '从船上到仓里，四十步，一文钱。\n回来那四十步，不算钱。'],
  ],
  [placeIds.changsha]: [
    ['farmhand', '挑橘汉', [25, 12], 'down', 11, '挑一担，路上吃一个。\n到了码头，正好一担差一个。'],
    ['scholar', '背书小生', [5, 20], 'right', 15, '走着背，记得牢。\n上回背到江里去了。'],
  ],
  [placeIds.chaisang]: [
    ['smith', '船匠', [29, 28], 'right', 12, '一条船，三千根钉。\n问都督要打谁，都督说：先把钉子钉完。'],
    ['courier', '送帖小校', [25, 19], 'down', 10, '让一让！军情急报！\n……是都督请人听琴的帖子。'],
  ],
  [placeIds.xiapi]: [
    ['matron', '画水痕的妇人', [25, 22], 'down', 9, '水退一寸，我就在门槛上画一道。\n今早，多了两道。'],
  ],
  [placeIds.hanzhong]: [['priest', '背米道人', [25, 22], 'down', 8, '入门五斗米，一斗不少。\n……路上饿了，少半斗。']],
  [placeIds.ye]: [
    ['girl', '溜冰小女', [8, 19], 'right', 12, '看我！脚不动，人会走！\n……哎，怎么停？'],
    ['elder', '更夫', [27, 29], 'right', 8, '天寒地冻，小心火烛——\n要是有火烛就好了。'],
  ],
  [placeIds.xuchang]: [
    ['official', '赶朝的郎官', [23, 22], 'down', 9, '迟了迟了！\n……已经散了？那不急了。'],
    ['guardWei', '屯田兵', [5, 21], 'right', 14, '上午种地，下午操练。\n有一回，我扛着锄头冲锋。'],
  ],
  [placeIds.chengdu]: [
    ['maiden', '抱锦织女', [30, 19], 'right', 9, '这一匹，江水里洗过三遍。\n你的手，洗过几遍？'],
    ['peddler', '茶贩', [25, 27], 'down', 5, '急什么？水还没开。\n……水开了也不急。'],
  ],
  [placeIds.jianye]: [
    ['lady', '放灯女郎', [38, 17], 'down', 7, '一盏灯，写一个名字。\n今晚还剩一盏，不知写谁。'],
    ['boy', '捉迷藏的孩子', [12, 17], 'down', 6, '别看我！你一看，他们就知道我在哪儿了！'],
  ],
  [placeIds.changan]: [
    ['merchant', '西域客商', [25, 23], 'down', 9, '往西走一年，是沙子。再走一年，还是沙子。\n第三年，有人买你的丝。'],
    ['guard', '巡街甲士', [27, 21], 'right', 5, '看什么看！\n……前头那家的饼，刚出炉。'],
  ],
  [placeIds.luoyang]: [
    ['guardWei', '御道巡卒', [24, 12], 'down', 17, '御道正中，只许天子走。\n我走的，是正中偏左。'],
    ['lady', '等花开的女郎', [31, 21], 'right', 12, '牡丹还没开。\n我每天来催一遍。'],
  ],
};

const hidden: Readonly<Record<number, readonly [find: FindName, at: Spot, beneath: ThingName, words: string]>> = {
  [placeIds.xiangyang]: ['fishTrap', [12, 37], 'baskets', '鱼篓里没有鱼。只有一张泡软的棋谱，压着几块石头。'],
  [placeIds.jiangling]: ['ricePot', [7, 34], 'jar', '瓮上刻着：留给明年的自己。\n……今年，是哪一年的明年？'],
  [placeIds.chaisang]: ['tarBarrel', [39, 32], 'barrel', '桶上写着“桐油”，闻着像酒。\n底下还有一层。'],
  [placeIds.xuchang]: ['royalArrow', [44, 8], 'arrows', '草里插着一支金箭。鹿早跑了，箭还没人敢捡。'],
  [placeIds.chengdu]: ['pandaHoard', [10, 4], 'stump', '树桩是空的。里头是笋，笋，笋……还有一袋钱？'],
  [placeIds.jianye]: ['lampCase', [23, 20], 'crates', '箱里有一盏没放出去的灯。\n灯上没写名字，灯下压着东西。'],
  [placeIds.changan]: ['caravanPurse', [4, 22], 'sacks', '皮囊上绣着看不懂的字。\n倒出来，一半是沙。'],
};

export const townLife = (place: number): EventPlan[] => {
  const passers = (streets[place] ?? []).map(([who, name, from, way, steps, words]) =>
    person(folk(who, name), from, { round: thereAndBack(way, steps) }, words),
  );
  if (!hidden[place]) return passers;
  const [find, at, beneath, words] = hidden[place];
  return [...passers, hides(find, at, beneath, undefined, tells(words))];
};
