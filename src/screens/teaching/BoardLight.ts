/** Light between the teacher and his pupils. It flows only during a lesson, to all heroes who learn. */
import { DisplayNode, ease, Image, stopTween, tween } from '../../engine/index';
import { inStream, PUPIL_ANGLES, ROUND_BOARD } from '../../plans/teaching';

const picture = (name: string) =>
  new Image(`image/teaching/${name}.png`).at({ anchorX: 0.5, anchorY: 0.5, mouseEnabled: false });

const SPARKS = 4;
/** Seconds from the teacher to a pupil, and the longest time that a lesson could take. */
const FLOWS = 1.6;
const LONGEST = 60;
/** Speed of the halo, in degrees a second. */
const TURNS = 12;

interface Spark {
  image: Image;
  place: number;
  ahead: number;
}

export class BoardLight extends DisplayNode {
  private readonly halo = picture('halo');
  private readonly streams = PUPIL_ANGLES.map((degrees) => picture('stream').at({ rotation: degrees }));
  private readonly sparks: readonly Spark[] = PUPIL_ANGLES.flatMap((_, place) =>
    Array.from({ length: SPARKS }, (_, index) => ({ image: picture('spark'), place, ahead: index / SPARKS })),
  );
  private readonly clock = { seconds: 0 };
  private flow: ReturnType<typeof tween> | null = null;

  constructor() {
    super();
    this.setSize(ROUND_BOARD.size, ROUND_BOARD.size);
    const nodes = [...this.streams, this.halo, ...this.sparks.map(({ image }) => image)];
    for (const image of nodes) image.place(ROUND_BOARD.size / 2, ROUND_BOARD.size / 2);
    this.addChildren(...nodes);
    this.rest();
  }

  /** Shows the streams that lead to a pupil. `isTaken` tells for each place whether a hero sits there. */
  leadTo(isTaken: readonly boolean[]): void {
    for (const [index, stream] of this.streams.entries()) stream.visible = !!isTaken[index];
  }

  run(): void {
    this.rest();
    this.flow = tween(this.clock, { seconds: LONGEST }, LONGEST * 1000, ease.linear, { onUpdate: () => this.draw() });
  }

  rest(): void {
    stopTween(this.flow);
    this.clock.seconds = 0;
    for (const { image } of this.sparks) image.visible = false;
  }

  private draw(): void {
    const { seconds } = this.clock;
    this.halo.rotation = seconds * TURNS;
    for (const { image, place: index, ahead } of this.sparks) {
      const phase = (seconds / FLOWS + ahead) % 1;
      const [x, y] = inStream(PUPIL_ANGLES[index]!, phase);
      image.visible = this.streams[index]!.visible;
      image.place(ROUND_BOARD.size / 2 + x, ROUND_BOARD.size / 2 + y);
      image.scale(0.5 + 0.6 * Math.sin(phase * Math.PI));
      image.alpha = Math.sin(phase * Math.PI);
    }
  }
}
