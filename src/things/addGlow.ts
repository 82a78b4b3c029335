/** Adds the glow of rare items to a frame of 132 pixels. `Functions.setQualitySKbyQuality` turns it on and off. */
import { type DisplayNode, Skeleton } from '../engine/index';

export function addGlow(frame: DisplayNode, x = frame.width / 2, y = frame.height / 2, zoom = 1): void {
  for (const light of ['borereffect', 'shinestar']) {
    frame.addChild(new Skeleton().at({ name: light, mouseEnabled: false }).scale(zoom).place(x, y));
  }
}
