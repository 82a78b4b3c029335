/** Shapes that the drawings of all animals share. */
import { mix } from '../../../../src/engine/theme/mix';
import { theme } from '../../../../src/engine/theme/theme';
import { oval } from '../../places/paint/paths';
import { type Path, shape } from '../battlers/drawing';

const { ink, gold, lacquerLight } = theme.color;

export const thin = { edge: 1 } as const;
/** An eye or a nose. */
export const dot = (x: number, y: number, radius = 1.6) => shape(oval(x, y, radius), ink, { soft: true, inner: true });
/** Look of a shape with one surface in another colour. */
export const tone = (path: Path, color: string) => ({ ...thin, shade: [[path, color]] as const });

export const orange = mix(gold, lacquerLight, 0.3);
