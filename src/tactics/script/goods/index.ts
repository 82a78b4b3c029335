/** Commands that give goods, take them away, and equip them. */
import { codes } from '../codes';
import type { CommandClasses } from '../Script';
import { Script61_3d_GetGood } from './Script61_3d_GetGood';
import { Script62_3e_GoodSet } from './Script62_3e_GoodSet';
import { Script72_48_SetEnemyGoods } from './Script72_48_SetEnemyGoods';
import { Script111_6f_GoodThrow } from './Script111_6f_GoodThrow';

export const goods: CommandClasses = {
  [codes.CMD_GET_GOOD]: Script61_3d_GetGood,
  [codes.CMD_GOOD_SET]: Script62_3e_GoodSet,
  [codes.CMD_SET_ENEMY_GOODS]: Script72_48_SetEnemyGoods,
  [codes.CMD_GOOD_THROW]: Script111_6f_GoodThrow,
};
