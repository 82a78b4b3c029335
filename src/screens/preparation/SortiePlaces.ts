/** A frame for each hero who may go into the battle: his face once he is chosen. Free ones call for somebody. */

import { headFrame, Layout, label, row } from '../../engine/index';
import { timer } from '../../engine/time/frames';

const SIZE = 66;
const GAP = 8;
/** Larger armies have no room for them: there the count alone tells. */
const MOST = 9;
const PULSE = { every: 2, step: 0.04, least: 0.35 };

class Place extends Layout {
  readonly frame = headFrame({ size: SIZE });
  readonly plus = label('+', { size: 60, color: 'seal' });

  constructor() {
    super({ width: SIZE, height: SIZE });
    this.compose(this.frame, this.plus.at({ centerX: 0, centerY: -2 }));
  }
}

export class SortiePlaces extends Layout {
  readonly places = Array.from({ length: MOST }, () => new Place());
  private isFading = true;

  constructor() {
    super({ height: SIZE });
    this.compose(row({ gap: GAP }, ...this.places));
  }

  /** `free` heroes could still be chosen. */
  show(faces: readonly string[], limit: number, free: number): void {
    this.visible = limit <= MOST;
    this.setSize(limit * (SIZE + GAP) - GAP, SIZE);
    for (const [index, place] of this.places.entries()) {
      place.visible = index < limit;
      place.frame.picture.skin = faces[index] ?? '';
      place.plus.visible = index >= faces.length && index < faces.length + free;
    }
    timer.clear(this, this.pulse);
    for (const { plus } of this.places) plus.alpha = 1;
    if (free && faces.length < limit) timer.frameLoop(PULSE.every, this, this.pulse);
  }

  private pulse(): void {
    const alpha = this.places[0]!.plus.alpha + (this.isFading ? -PULSE.step : PULSE.step);
    if (alpha <= PULSE.least) this.isFading = false;
    else if (alpha >= 1) this.isFading = true;
    for (const { plus } of this.places) plus.alpha = alpha;
  }

  override onDisable(): void {
    timer.clear(this, this.pulse);
  }
}
