/** Makes the colour matrix of a scene's tone. */
import { clamp } from '../../engine/base/num';

/** Shares of red, green and blue in the brightness that the eye sees. */
const LUMINANCE = [0.3086, 0.6094, 0.082];

/** Adds the tone's red, green and blue; its fourth value takes colour away. Null when the tone changes nothing. */
export function toneMatrix(tone: readonly number[]): number[] | null {
  if (tone.every((value) => value === 0)) return null;
  const kept = 1 - clamp(tone[3]!, 0, 255) / 255;
  const row = (channel: number) => [
    ...LUMINANCE.map((share, from) => share * (1 - kept) + (from === channel ? kept : 0)),
    0,
    clamp(tone[channel]!, -255, 255),
  ];
  return [...row(0), ...row(1), ...row(2), 0, 0, 0, 1, 0];
}
