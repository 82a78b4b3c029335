/** Frames of items and portraits, with numbers, marks and stars. */
import { clamp } from '../base/num';
import { DisplayNode } from '../display/DisplayNode';
import { type Flow, row } from '../layout/flow';
import type { Text } from '../text/Text';
import { type Hex, mix } from '../theme/mix';
import { theme } from '../theme/theme';
import { Image } from '../widgets/Image';
import { part } from '../widgets/pictures';
import { label, readableSize } from './texts';

/** Text colour for a quality, dark enough for paper. */
export const qualityInk = (quality: number): Hex =>
  mix(theme.quality[quality] ?? theme.color.ink, theme.color.ink, 0.38);

/** Content of a frame. A screen can pass nodes that it wants to keep, or only the address and text for them. */
interface FrameContent {
  quality?: number;
  /** Address of the picture. */
  icon?: Image | string;
  /** Number at the lower right. Its plate is hidden while it is empty. */
  count?: Text | string;
  /** The red dot that marks something new. */
  dot?: boolean;
  size?: number;
}

/** Drawing order of number and dot: in front of a glow that a screen may add to the frame. */
const ABOVE_LIGHTS = 1;

/**
 * A text on a dark plate of the same width, at the right of its frame. If it is wider than the frame, it is centred.
 */
class NumberPlate extends DisplayNode {
  constructor(
    private readonly words: Text,
    private readonly frame: number,
    private readonly edge: number,
  ) {
    super();
    const back = part('plate').at({ left: 0, right: 0, top: 0, bottom: 0 });
    this.addChildren(back, words.at({ centerX: 0, centerY: 0 }));
  }

  override childChanged(): void {
    const { text, textWidth, fontSize } = this.words;
    this.visible = text !== '';
    const width = textWidth + fontSize / 2;
    this.setSize(width, fontSize * 1.12);
    this.at({ right: width > this.frame ? (this.frame - width) / 2 : this.edge });
  }
}

const numberOf = (count: Text | string = '') =>
  typeof count === 'string' ? label(count, { size: theme.size.caption, color: 'paper' }) : count;
const imageOf = (icon: Image | string = '') => (typeof icon === 'string' ? new Image(icon) : icon);

/** Base of item and portrait frames: coloured by quality, with a number, a red dot and a ring while selected. */
abstract class Framed extends DisplayNode {
  readonly picture: Image;
  readonly count: Text;
  readonly dot = part('dot');
  private ring: Image | null = null;

  /** The frame is drawn for `designSize`. For another size, everything on it is scaled. */
  constructor(
    protected readonly frame: Image,
    designSize: number,
    { icon, count, dot = false, quality = 0, size = designSize }: FrameContent,
  ) {
    super();
    const zoom = size / designSize;
    this.setSize(size, size);
    this.picture = imageOf(icon);
    this.count = numberOf(count);
    this.count.fontSize = readableSize(Math.round(this.count.fontSize * zoom));
    this.count.fit ||= size - 14 * zoom - this.count.fontSize / 2;
    this.quality = quality;
    this.dot.visible = dot;
    this.addChildren(
      this.picture,
      frame.setSize(designSize, designSize).scale(zoom),
      new NumberPlate(this.count, size, 10 * zoom).at({ bottom: 9 * zoom, zOrder: ABOVE_LIGHTS }),
      this.dot.scale(zoom).at({ right: 0, top: 0, zOrder: ABOVE_LIGHTS }),
    );
  }

  get quality(): number {
    return this.frame.state;
  }
  set quality(quality: number) {
    this.frame.state = clamp(quality, 0, theme.quality.length - 1);
  }

  get selected(): boolean {
    return this.ring?.visible ?? false;
  }
  set selected(selected: boolean) {
    if (!selected && !this.ring) return;
    this.ring ??= this.addChild(part('ring').at({ left: -7, right: -7, top: -7, bottom: -7 }));
    this.ring.visible = selected;
  }
}

class ItemFrame extends Framed {
  constructor(content: FrameContent) {
    super(part('item'), 120, content);
    const { width } = this;
    // The picture of an item's frame includes a background, so it lies behind the item.
    this.setChildIndex(this.frame, 0);
    this.picture.at({ width: width * 0.6, height: width * 0.6, centerX: 0, centerY: width * -0.04 });
  }
}

class HeadFrame extends Framed {
  constructor(content: FrameContent) {
    super(part('qualityFrame'), 140, content);
    const edge = this.width * 0.043;
    this.picture.at({ left: edge, right: edge, top: edge, bottom: edge });
  }
}

/** `itemFrame({ quality: 5, icon: 'img/...', count: '62' })`. */
export const itemFrame = (content: FrameContent = {}) => new ItemFrame(content);
export const headFrame = (content: FrameContent = {}) => new HeadFrame(content);
export type { HeadFrame, ItemFrame };

export const stars = (lit: number, all = 5): Flow =>
  row({ gap: 1 }, ...Array.from({ length: all }, (_, index) => part('star', index < lit ? 1 : 0)));

/** A small icon on a round lacquer plate. */
export function iconPlate(sign: Image): Image {
  const plate = part('disc').at({ width: 56, height: 56 });
  plate.addChild(sign.at({ centerX: 0, centerY: 0 }));
  return plate;
}
