/** By night, the town sleeps. The player reads by lantern light who still needs help. */
import { LESSON } from '../../../../src/plans/scenes';
import type { Pen } from '../../canvas';
import { goldLight, ink, mix, night, paper, veil } from '../../places/paint/colors';
import { fill, oval, placed } from '../../places/paint/paths';
import { drawHouse } from '../../places/things/house';
import { lanternPost, noticeBoard } from '../../places/things/yard';
import { person } from '../people';
import { call } from './marks';
import { plainByNight } from './spirits';

export function drawNight(pen: Pen): void {
  const { width, height } = LESSON;
  plainByNight(pen);
  placed(pen, 48, 266, 0.8, () => drawHouse(pen, 0, 0, 300, { bays: 'wdw', seed: 3 }));
  pen.fillStyle = veil(mix(night, ink, 0.3), 0.5);
  pen.fillRect(0, 0, width, height);
  fill(pen, oval(330, 74, 34), mix(goldLight, paper, 0.5));
  const glow = pen.createRadialGradient(560, 250, 20, 560, 250, 280);
  glow.addColorStop(0, veil(goldLight, 0.7));
  glow.addColorStop(1, veil(goldLight, 0));
  pen.fillStyle = glow;
  pen.fillRect(0, 0, width, height);
  placed(pen, 540, 320, 1.7, () => noticeBoard(pen, 0, 0));
  placed(pen, 690, 330, 1.5, () => lanternPost(pen, 0, 0));
  person(pen, '明月', 400, 366, 1.36, 'side');
  call(pen, 540, 90);
}
