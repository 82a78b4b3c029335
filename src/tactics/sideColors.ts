/** The colours of the three sides, on the field and on the small map. */
import { theme } from '../engine/theme/theme';
import { Const } from './Const';

export const sideColors: Readonly<Record<number, string>> = {
  [Const.ACTOR_RELATION_OWN]: theme.color.jade,
  [Const.ACTOR_RELATION_FRIEND]: theme.quality[4]!,
  [Const.ACTOR_RELATION_ENEMY]: theme.color.seal,
};
