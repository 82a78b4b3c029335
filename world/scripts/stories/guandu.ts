/** 官渡: an old friend visits 曹操 by night and asks how much grain is left. Only the third answer is true. */
import { heroId } from '../../tables/heroes/roster';
import { soldierIds } from '../../tables/tactics/soldiers';
import type { Suite } from '../assemble';
import { captions, enters, folk, hero, leadsTo, showsPlace, speaks, turns } from '../stage';
import { asks, plays, tells, waits, walks } from '../steps';

const caoCao = hero(heroId('曹操'), '曹操');
const xuChu = hero(heroId('许褚'), '许褚');
const guoJia = hero(heroId('郭嘉'), '郭嘉');
const xuYou = folk(soldierIds('方士', 1)[0]!, '许攸', 'scholar');

const meeting = [
  ...enters(xuChu, [43, 53], 'south'),
  ...enters(guoJia, [51, 43], 'south'),
  ...enters(xuYou, [66, 66], 'north'),
  walks(xuYou.id, [57, 57], 'north'),
  ...speaks(xuChu, '站住！三更半夜，什么人？'),
  ...speaks(xuYou, '去告诉阿瞒，南阳许攸来看他了。'),
  ...enters(caoCao, [42, 44], 'south'),
  walks(caoCao.id, [49, 50], 'south'),
  ...speaks(caoCao, '子远！子远来了，我的事成了！'),
  ...speaks(guoJia, '主公，鞋……您没穿鞋。'),
  turns(xuYou, 'north', 'bows'),
  waits(40),
  turns(xuYou, 'north'),
];

const lie = (words: string) => [...speaks(caoCao, words), ...speaks(xuYou, '不老实。要不，我还是回袁本初那儿去？')];

const question = [
  ...speaks(xuYou, '先问一句：军中的粮，还能吃多久？'),
  ...asks(caoCao.id, {
    一年: lie('一年，绰绰有余！'),
    半年: lie('……半年，总是有的。'),
    实话告诉他: speaks(caoCao, '附耳过来。……只够一个月。'),
  }),
  ...speaks(xuYou, '别瞒了，你的粮今天就吃完了！\n伙头军在门口煮皮带，我闻见了。'),
  ...speaks(caoCao, '……子远教我。'),
  ...speaks(xuYou, '袁绍的粮草，全在乌巢。守将淳于琼，逢酒必醉。\n扮作他的援兵，一把火，十万大军不战自乱。'),
  ...speaks(xuChu, '主公，去不去？'),
  ...speaks(caoCao, '去。仲康备马，奉孝随行，打袁军的旗号。\n……谁先把孤的鞋拿来。'),
  tells('五千精骑，人衔枚，马缚口，每人背一捆柴。'),
  leadsTo(1),
];

export const guandu: readonly Suite[] = [
  [[plays('sorrow'), ...captions('建安五年，官渡。', '袁绍兵十万，曹操兵不满万。', '相持半年，曹军粮尽。')]],
  [[plays('night'), showsPlace('camp'), ...meeting], question],
];
