/** The colours of the great cities. Roofs differ most, since they show from afar. */
import { theme } from '../../../../src/engine/theme/theme';
import {
  brick,
  cinnabar,
  gold,
  goldLight,
  ink,
  inkSoft,
  jade,
  lacquer,
  lacquerLight,
  mist,
  mix,
  night,
  orange,
  paper,
  seal,
  straw,
  violet,
} from '../paint/colors';
import type { TownLook } from '../things/house';

export const townLooks = {
  /** 襄阳 */
  Violet: { roof: mix(violet, mix(inkSoft, mist, 0.4), 0.5) },
  /** 江陵 */
  Grain: { roof: mix(gold, lacquerLight, 0.3), wall: mix(straw, paper, 0.6) },
  /** 长沙 */
  Orange: { roof: mix(orange, lacquerLight, 0.42) },
  /** 柴桑 */
  Red: { roof: mix(seal, inkSoft, 0.3), wall: paper, post: mix(lacquer, ink, 0.3) },
  /** 下邳 */
  Pale: { roof: mix(brick, mist, 0.62), wall: mix(mist, paper, 0.5), post: mix(night, mist, 0.3) },
  /** 汉中 */
  Moss: { roof: mix(jade, inkSoft, 0.56), post: mix(lacquerLight, gold, 0.2) },
  /** 邺城 */
  Blue: { roof: mix(theme.camp.魏, night, 0.3) },
  /** 许昌 */
  Ink: { roof: mix(night, ink, 0.5), wall: mix(paper, mist, 0.3), post: mix(night, inkSoft, 0.3) },
  /** 成都 */
  Jade: { roof: mix(jade, mist, 0.16), post: mix(cinnabar, lacquer, 0.3) },
  /** 建业 */
  Teal: { roof: mix(mix(theme.camp.魏, jade, 0.55), night, 0.25), wall: paper },
  /** 长安 */
  Sand: { roof: mix(lacquerLight, orange, 0.35), wall: mix(goldLight, paper, 0.35), clay: mix(straw, orange, 0.16) },
  /** 洛阳 */
  Gold: { roof: mix(gold, orange, 0.2), wall: mix(seal, paper, 0.64), post: mix(seal, lacquer, 0.2) },
} satisfies Record<string, TownLook>;

export type TownColour = keyof typeof townLooks;
