/** Draws a flat form with shade on one side and a line of ink around it: the look of all solid things. */
import { mix } from '../../../src/engine/theme/mix';
import { theme } from '../../../src/engine/theme/theme';
import { group, inside, path, type Shape } from './shapes';

const { ink } = theme.color;

/** `light` moves the lit face. The rest of the form is in the shade. */
export const cel = (fill: string, outline: string, light: readonly [x: number, y: number], width = 3): Shape =>
  group(
    [0, 0],
    path(outline, { fill: mix(fill, ink, 0.28) }),
    inside(outline, path(outline, { fill }, light)),
    path(outline, { line: ink, width }),
  );
