/**
 * Items that help against one great opponent and have no other use. People near him give them away, as often as needed.
 */
import { stateId } from '../battle/states';
import { itemIds } from './ids';
import type { Thing } from './Thing';

const ONE_ENEMY = 1;
/** Number of the common event that tells the fight of the throw, so that the opponent can act on it at once. */
const HAS_THROWN = 3;
const brings = (state: number) => [
  { code: 21, dataId: state, value1: 1, value2: 0 },
  { code: 44, dataId: HAS_THROWN, value1: 1, value2: 0 },
];
const ends = (...states: readonly number[]) => states.map((dataId) => ({ code: 22, dataId, value1: 1, value2: 0 }));

export const ruses: readonly Thing[] = [
  {
    id: itemIds.pigBlood,
    name: '猪血',
    text: '一桶，还温着。泼向一名敌人，再大的法术也施不出来。',
    icon: 'jar',
    quality: 1,
    battle: { scope: ONE_ENEMY, effects: brings(stateId('血污')) },
  },
  {
    id: itemIds.ironPot,
    name: '破铁锅',
    text: '漏了底，煮不成粥。扣在一名敌人头上，正合适。',
    icon: 'pot',
    quality: 1,
    battle: { scope: ONE_ENEMY, effects: brings(stateId('顶锅')) },
  },
  {
    id: itemIds.abuse,
    name: '骂阵稿',
    text: '张飞亲笔，四个字，错了两个。念给一名敌人听，他便只追着一个人打。',
    icon: 'letter',
    quality: 1,
    battle: { scope: ONE_ENEMY, effects: brings(stateId('暴怒')) },
  },
  {
    id: itemIds.plum,
    name: '青梅',
    text: '望之口舌生津。掷入口中，话便说不下去了。',
    icon: 'plum',
    quality: 1,
    price: 20,
    battle: {
      scope: ONE_ENEMY,
      effects: [...ends(stateId('报名'), stateId('末句')), ...brings(stateId('含梅'))],
    },
  },
];
