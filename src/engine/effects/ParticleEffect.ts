/** Particle effect, described by a file: falling petals, sparks, smoke. */
import { randomLook } from '../base/random';
import { DisplayNode } from '../display/DisplayNode';
import { DrawList } from '../display/DrawList';
import type { BlendMode } from '../display/Renderer';
import { stageSize } from '../display/stageSize';
import type { Texture } from '../display/Texture';
import { loader } from '../loader/loader';
import { eachFrame } from '../time/frames';
import { Image } from '../widgets/Image';

type Range = readonly [number, number];

export interface ParticleFile {
  /** Address of the picture. Without one, particles are dots in `color`. */
  image: string;
  color: string;
  /** New particles per second. */
  rate: number;
  /** Area in which particles appear: left, top, width and height as fractions of the stage. */
  area: readonly [number, number, number, number];
  /**
   * Each particle gets random values between these limits: life in milliseconds, direction in degrees clockwise from
   * the right, speed in pixels a second.
   */
  life: Range;
  direction: Range;
  speed: Range;
  /** Rotation in degrees a second. */
  spin: Range;
  /** Acceleration to the right and down, in pixels a second squared. */
  pull: Range;
  /** Scale and opacity at the beginning and at the end of a particle's life. */
  scale: Range;
  alpha: Range;
  blend: BlendMode;
}

const DEFAULTS: ParticleFile = {
  image: '',
  color: '#ffffff',
  rate: 20,
  area: [0, 0, 1, 0],
  life: [3000, 5000],
  direction: [80, 100],
  speed: [150, 250],
  spin: [0, 0],
  pull: [0, 0],
  scale: [1, 1],
  alpha: [1, 0],
  blend: 'normal',
};

interface Particle {
  node: Image;
  age: number;
  life: number;
  speedX: number;
  speedY: number;
  spin: number;
}

const randomIn = ([from, to]: Range, part = randomLook()) => from + (to - from) * part;

export class ParticleEffect extends DisplayNode {
  private readonly settings: ParticleFile;
  private readonly particles: Particle[] = [];
  private readonly dot: DrawList | null;
  private picture: Texture | null = null;
  private pending = 0;
  private readonly stopUpdates = eachFrame('play', (ms) => this.step(ms / 1000));

  constructor(file: Partial<ParticleFile>) {
    super();
    this.settings = { ...DEFAULTS, ...file };
    this.mouseEnabled = false;
    this.dot = this.settings.image ? null : new DrawList().drawCircle(0, 0, 6, this.settings.color);
    loader.withImage(this.settings.image, (picture) => {
      this.picture = picture;
    });
  }

  override onDestroy(): void {
    this.stopUpdates();
  }

  private step(seconds: number): void {
    const { pull, scale, alpha, rate } = this.settings;
    for (let index = this.particles.length - 1; index >= 0; index--) {
      const particle = this.particles[index]!;
      const { node } = particle;
      particle.age += seconds * 1000;
      if (particle.age >= particle.life) {
        node.destroy();
        this.particles.splice(index, 1);
        continue;
      }
      particle.speedX += pull[0] * seconds;
      particle.speedY += pull[1] * seconds;
      node.place(node.x + particle.speedX * seconds, node.y + particle.speedY * seconds);
      node.rotation += particle.spin * seconds;
      node.alpha = randomIn(alpha, particle.age / particle.life);
      node.scale(randomIn(scale, particle.age / particle.life));
    }
    if (!this.dot && !this.picture) return;
    // At most one second's particles at once, however long the last frame took.
    this.pending = Math.min(this.pending + rate * seconds, rate);
    for (; this.pending >= 1; this.pending -= 1) this.emit();
  }

  private emit(): void {
    const { area, life, direction, speed, spin, scale, alpha, blend } = this.settings;
    const node = new Image();
    if (this.dot) node.graphics = this.dot;
    else node.texture = this.picture;
    const angle = (randomIn(direction) * Math.PI) / 180;
    const velocity = randomIn(speed);
    node.at({
      anchorX: 0.5,
      anchorY: 0.5,
      x: randomIn([area[0], area[0] + area[2]]) * stageSize.width,
      y: randomIn([area[1], area[1] + area[3]]) * stageSize.height,
      alpha: alpha[0],
      blendMode: blend,
    });
    node.scale(scale[0]);
    this.addChild(node);
    const [speedX, speedY] = [Math.cos(angle) * velocity, Math.sin(angle) * velocity];
    this.particles.push({ node, age: 0, life: randomIn(life), speedX, speedY, spin: randomIn(spin) });
  }
}
