/** Commands that give, take and put on goods. */
import type { Commands } from '../commands';
import { Script61_3d_GetGood } from './Script61_3d_GetGood';
import { Script62_3e_GoodSet } from './Script62_3e_GoodSet';
import { Script72_48_SetEnemyGoods } from './Script72_48_SetEnemyGoods';
import { Script111_6f_GoodThrow } from './Script111_6f_GoodThrow';

export const goods: Commands = {
  61: Script61_3d_GetGood,
  62: Script62_3e_GoodSet,
  72: Script72_48_SetEnemyGoods,
  111: Script111_6f_GoodThrow,
};
