/** Colours of the materials in a shop. */
import { mix } from '../../../src/engine/theme/mix';
import { theme } from '../../../src/engine/theme/theme';

export const { gold, goldLight, ink, inkSoft, jade, lacquer, lacquerLight, mist, night, paper, paperDeep, seal } =
  theme.color;
export const violet = theme.quality[3]!;
export const orange = theme.quality[4]!;
export const wood = mix(lacquerLight, gold, 0.14);
export const wine = mix(seal, lacquer, 0.45);
export const iron = mix(mist, night, 0.45);
export const steel = mix(mist, night, 0.15);
export const brick = mix(inkSoft, lacquer, 0.35);
export const straw = mix(gold, paperDeep, 0.35);
export { mix };
