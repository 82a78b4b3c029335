/**
 * Items that help against one great opponent and have no other use. People near him give them away, as often as needed.
 */
import { thrown } from '../../maps/events/throws';
import { itemIds } from './ids';
import type { Thing } from './Thing';

export const ruses: readonly Thing[] = [
  {
    id: itemIds.pigBlood,
    name: '猪血',
    text: '一桶，还温着。泼进敌阵，再大的风沙也得趴下。',
    icon: 'jar',
    quality: 1,
    battle: thrown('猪血'),
  },
  {
    id: itemIds.ironPot,
    name: '破铁锅',
    text: '漏了底，煮不成粥。扔进敌阵，谁抬头看天，就扣在谁头上。',
    icon: 'pot',
    quality: 1,
    battle: thrown('破铁锅'),
  },
  {
    id: itemIds.abuse,
    name: '骂阵稿',
    text: '张飞亲笔，四个字，错俩。念给敌阵听，恼了的只追一人打。',
    icon: 'letter',
    quality: 1,
    battle: thrown('骂阵稿'),
  },
  {
    id: itemIds.plum,
    name: '青梅',
    text: '望之口舌生津。掷进敌阵，谁张着嘴，谁的话就说不下去了。',
    icon: 'plum',
    quality: 1,
    price: 20,
    battle: thrown('青梅'),
  },
];
