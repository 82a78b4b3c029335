/** Light around the technology that is being studied, and a ring that closes as its time goes by. */
import { DisplayNode, Image, theme, tween } from '../../../engine/index';
import { NODE } from './linkBars';

const SIZE = 320;
const RADIUS = 110;
const TURN = 60_000;
/** Number of corners with which the whole ring is drawn. */
const CORNERS = 72;

export class StudyHalo extends DisplayNode {
  private readonly rays = new Image('image/drill/study_rays.png').at({ anchorX: 0.5, anchorY: 0.5 });
  private readonly ring = new DisplayNode();

  constructor() {
    super();
    const glow = new Image('image/drill/study_glow.png').at({ anchorX: 0.5, anchorY: 0.5 });
    this.at({ x: NODE.width / 2, y: NODE.height / 2, mouseEnabled: false }).addChildren(glow, this.rays, this.ring);
    for (const light of [glow, this.rays]) light.setSize(SIZE, SIZE);
    this.turn();
  }

  /** The part of the ring that is closed, from 0 to 1. */
  set share(share: number) {
    const corners = Math.round(share * CORNERS);
    const points = Array.from({ length: corners + 1 }, (_, corner) => {
      const angle = (corner / CORNERS) * Math.PI * 2 - Math.PI / 2;
      return [Math.cos(angle) * RADIUS, Math.sin(angle) * RADIUS];
    }).flat();
    const { ink, goldLight, jade } = theme.color;
    this.ring.graphics.clear().drawCircle(0, 0, RADIUS, null, ink, 14).drawCircle(0, 0, RADIUS, null, goldLight, 2);
    if (corners) this.ring.graphics.drawPath(points, null, goldLight, 10).drawPath(points, null, jade, 5);
  }

  private turn(): void {
    this.rays.rotation = 0;
    tween(this.rays, { rotation: 360 }, TURN, undefined, { onDone: () => this.turn() });
  }
}
