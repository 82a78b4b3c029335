/**
 * A small plate with a name: dark for people and cities, red for the leader, and green with an arrow for a way to
 * another map. The level of a city follows its name. A red disc in front of the name marks enemies who attack, and
 * people who belong to an open mission.
 */
import { DisplayNode } from '../../../engine/display/DisplayNode';
import { DrawList } from '../../../engine/display/DrawList';
import { Text } from '../../../engine/text/Text';
import { theme } from '../../../engine/theme/theme';

export type TagKind = 'person' | 'player' | 'city' | 'way';
export type TagMark = 'mission' | 'foe' | keyof typeof TURNS;

const { color } = theme;
/** Rotation of the arrow on the plate of a way to another map. */
const TURNS = { up: 0, right: 90, down: 180, left: 270 } as const;
const LOOKS: Readonly<Record<TagKind, { ground: string; line: string }>> = {
  person: { ground: 'rgba(58,30,23,0.84)', line: color.gold },
  player: { ground: 'rgba(169,50,42,0.95)', line: color.goldLight },
  city: { ground: color.lacquer, line: color.gold },
  way: { ground: color.jade, line: color.goldLight },
};
const LETTERS = { font: 'cukai', color: '#ffffff', stroke: 3, strokeColor: '#333333' } as const;
const LEVEL_COLOR = '#fbd282';
/** Measures of the plate, relative to the font size. */
const SIDE = 0.5;
const HEIGHT = 1.4;
const CORNER = 0.25;
const INSET = 0.1;
/**
 * Level of a city, relative to the font size: radius of its disc, size of its digits, and additional width of the
 * plate.
 */
const LEVEL = { radius: 0.85, size: 0.8, room: 1 };

/**
 * Mark in front of the name, relative to the font size: radius of its disc, additional width of the plate, and the
 * horizontal middle of a disc and of an arrow.
 */
const MARK = { radius: 0.72, room: 0.85, disc: 0.4, arrow: 0.9 };
/** Outline of a sword. Two of them are crossed on the disc of an enemy. */
const SWORD = [
  -1.5, -9, 0, -12, 1.5, -9, 1.5, 4, 5, 4, 5, 6.5, 1.5, 6.5, 1.5, 11, -1.5, 11, -1.5, 6.5, -5, 6.5, -5, 4, -1.5, 4,
];

/** Outline of an arrow that points up. */
const ARROW = [0, -12, 12, 1, 5, 1, 5, 11, -5, 11, -5, 1, -12, 1];

function markOf(mark: TagMark, size: number): DisplayNode {
  if (mark !== 'mission' && mark !== 'foe') {
    const arrow = new DisplayNode().at({ rotation: TURNS[mark] });
    arrow.graphics.drawPath(ARROW, color.goldLight);
    return arrow;
  }
  const radius = size * MARK.radius;
  const disc = new DisplayNode();
  const isMission = mark === 'mission';
  disc.graphics
    .drawCircle(0, 0, radius, isMission ? color.paper : color.goldLight)
    .drawCircle(0, 0, radius * 0.86, color.seal);
  if (isMission) {
    const sign = disc.addChild(new Text({ font: theme.font.strong, color: '#ffffff', text: '!', fontSize: size }));
    sign.place(-sign.textWidth / 2, -sign.textHeight / 2);
  } else {
    const sword = new DrawList().drawPath(SWORD, color.paper);
    for (const rotation of [-45, 45]) {
      const blade = disc.addChild(new DisplayNode()).at({ rotation });
      blade.scale(size / 26);
      blade.graphics = sword;
    }
  }
  return disc;
}

/** Drawings of plates. Plates of the same kind and size share one. */
const plates = new Map<string, DrawList>();

function plateOf(kind: TagKind, width: number, size: number): DrawList {
  const key = `${kind},${width},${size}`;
  const cached = plates.get(key);
  if (cached) return cached;
  const { ground, line } = LOOKS[kind];
  const [height, inset] = [Math.round(size * HEIGHT), size * INSET];
  const plate = new DrawList();
  plate.drawRoundRect(0, 0, width, height, size * CORNER, ground);
  plate.drawRoundRect(inset, inset, width - 2 * inset, height - 2 * inset, size * CORNER - inset / 2, null, line, 1.5);
  plates.set(key, plate);
  return plate;
}

export class NameTag extends DisplayNode {
  private readonly words: Text;
  private level: Text | null = null;
  private disc: DisplayNode | null = null;
  private shownMark: TagMark | null = null;
  private shown: Parameters<NameTag['show']> = ['', 0];

  constructor(private readonly kind: TagKind) {
    super();
    this.mouseEnabled = false;
    this.words = this.addChild(new Text(LETTERS));
  }

  get text(): string {
    return this.words.text;
  }

  get isMarked(): boolean {
    return !!this.shownMark;
  }
  /** Mark in front of the name, or null. */
  set mark(mark: TagMark | null) {
    if (mark === this.shownMark) return;
    this.shownMark = mark;
    if (this.text) this.show(...this.shown);
  }

  /**
   * Shows a name, and a level unless it is 0. `camp` is the colour of the level's disc; it stands for the camp that
   * holds the city.
   */
  show(name: string, size: number, level = 0, camp: string = color.seal): void {
    const { words, shownMark } = this;
    this.shown = [name, size, level, camp];
    words.set({ text: name, fontSize: size });
    const height = Math.round(size * HEIGHT);
    const extraWidth = level ? LEVEL.room : shownMark ? MARK.room : 0;
    const width = Math.ceil(words.textWidth + size * (SIDE * 2 + extraWidth));
    this.graphics = plateOf(this.kind, width, size);
    this.setSize(width, height);
    const left = level ? size * SIDE : width - size * SIDE - words.textWidth;
    words.place(left, (height - words.textHeight) / 2);
    if (level || this.level) this.showLevel(level, size, camp);
    this.disc?.destroy();
    const discOffset = this.kind === 'way' ? MARK.arrow : MARK.disc;
    this.disc = shownMark && this.addChild(markOf(shownMark, size).place(size * discOffset, height / 2));
  }

  private showLevel(level: number, size: number, camp: string): void {
    this.level ??= this.addChild(new Text({ ...LETTERS, color: LEVEL_COLOR }));
    const digits = this.level.set({ text: String(level), fontSize: size * LEVEL.size });
    const [x, y] = [digits.textWidth / 2, digits.textHeight / 2];
    digits.graphics.clear().drawCircle(x, y, size * LEVEL.radius, camp, color.goldLight, 3);
    digits.visible = level > 0;
    digits.place(this.width - size * 0.25 - x, this.height / 2 - y);
  }
}
