/** The level of some land, on a red plate in the corner of its picture. */
import { ground, row } from '../../../engine/index';
import type { Text } from '../../../engine/text/Text';

export const levelBadge = (words: Text) =>
  row({ height: 62, padding: [0, 22] }, ground('primaryPlain'), words).at({ left: 18, top: 18 });
