/** Colours of the quiet room at night, with the moon shining into it. */
import { mix } from '../../../src/engine/theme/mix';
import { theme } from '../../../src/engine/theme/theme';

const { ink, night, paper, mist, gold, goldLight, lacquerLight } = theme.color;

export const wall = mix(night, ink, 0.42);
export const moon = mix(paper, goldLight, 0.22);
/** Colour of things before the moon. Nearer things are darker. */
export const haze = (share: number) => mix(moon, mix(night, mist, 0.3), share);
export const glow = '#fff6d8';
export const bronze = mix(gold, lacquerLight, 0.35);
export const bronzeLight = mix(bronze, paper, 0.35);
export const bronzeDark = mix(bronze, ink, 0.35);
export const edge = mix(gold, lacquerLight, 0.3);
