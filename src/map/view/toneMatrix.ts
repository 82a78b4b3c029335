/** Creates the colour matrix for the tone of a scene. */
import { clamp } from '../../engine/base/num';

/** Weights of red, green and blue in the perceived brightness. */
const LUMINANCE = [0.3086, 0.6094, 0.082];

/**
 * The first three values of the tone are added to red, green and blue; the fourth removes colour. Null if the tone
 * changes nothing.
 */
export function toneMatrix(tone: readonly number[]): number[] | null {
  if (tone.every((value) => value === 0)) return null;
  const saturation = 1 - clamp(tone[3]!, 0, 255) / 255;
  const row = (channel: number) => [
    ...LUMINANCE.map((share, source) => share * (1 - saturation) + (source === channel ? saturation : 0)),
    0,
    clamp(tone[channel]!, -255, 255),
  ];
  return [...row(0), ...row(1), ...row(2), 0, 0, 0, 1, 0];
}
