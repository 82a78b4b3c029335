/**
 * The small plate with a name: lacquer for people and cities, red for the leader, jade with an arrow for a way to
 * another map. A city's level follows its name. A red disc before the name marks people for whom a mission waits, and
 * enemies who attack.
 */
import { DisplayNode } from '../../../engine/display/DisplayNode';
import { DrawList } from '../../../engine/display/DrawList';
import { Text } from '../../../engine/text/Text';
import { theme } from '../../../engine/theme/theme';

export type TagKind = 'person' | 'player' | 'city' | 'way';
export type TagMark = 'mission' | 'foe' | keyof typeof TURNS;

const { color } = theme;
/** Rotation of the arrow on the sign of a way. */
const TURNS = { up: 0, right: 90, down: 180, left: 270 } as const;
const LOOKS: Readonly<Record<TagKind, { ground: string; line: string }>> = {
  person: { ground: 'rgba(58,30,23,0.84)', line: color.gold },
  player: { ground: 'rgba(169,50,42,0.95)', line: color.goldLight },
  city: { ground: color.lacquer, line: color.gold },
  way: { ground: color.jade, line: color.goldLight },
};
const LETTERS = { font: 'cukai', color: '#ffffff', stroke: 3, strokeColor: '#333333' } as const;
const LEVEL_COLOR = '#fbd282';
/** Measures of the plate, as parts of the letters' size. */
const SIDE = 0.5;
const HEIGHT = 1.4;
const CORNER = 0.25;
const INSET = 0.1;
/**
 * A city's level, in parts of the letters' size: its disc, its digits, and the room that the disc takes in the plate.
 */
const LEVEL = { radius: 0.85, size: 0.8, room: 1 };

/**
 * A mark, in parts of the letters' size: its disc, the room that it takes, and the middle of a disc and of an arrow.
 */
const MARK = { radius: 0.72, room: 0.85, disc: 0.4, arrow: 0.9 };
/** A sword. Two of them cross on the disc of an enemy. */
const SWORD = [
  -1.5, -9, 0, -12, 1.5, -9, 1.5, 4, 5, 4, 5, 6.5, 1.5, 6.5, 1.5, 11, -1.5, 11, -1.5, 6.5, -5, 6.5, -5, 4, -1.5, 4,
];

/** An arrow that points up. */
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

/** Drawings of plates. Plates of the same size share one. */
const plates = new Map<string, DrawList>();

function plateOf(kind: TagKind, width: number, size: number): DrawList {
  const key = `${kind},${width},${size}`;
  const known = plates.get(key);
  if (known) return known;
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
  /** Mark before the name; null for none. */
  set mark(mark: TagMark | null) {
    if (mark === this.shownMark) return;
    this.shownMark = mark;
    if (this.text) this.show(...this.shown);
  }

  /**
   * Shows a name. A level of 0 is left out. `camp` is the colour of the level's disc, by the camp that holds the city.
   */
  show(name: string, size: number, level = 0, camp: string = color.seal): void {
    const { words, shownMark } = this;
    this.shown = [name, size, level, camp];
    words.set({ text: name, fontSize: size });
    const height = Math.round(size * HEIGHT);
    const room = level ? LEVEL.room : shownMark ? MARK.room : 0;
    const width = Math.ceil(words.textWidth + size * (SIDE * 2 + room));
    this.graphics = plateOf(this.kind, width, size);
    this.setSize(width, height);
    const left = level ? size * SIDE : width - size * SIDE - words.textWidth;
    words.place(left, (height - words.textHeight) / 2);
    if (level || this.level) this.showLevel(level, size, camp);
    this.disc?.destroy();
    const inset = this.kind === 'way' ? MARK.arrow : MARK.disc;
    this.disc = shownMark && this.addChild(markOf(shownMark, size).place(size * inset, height / 2));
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
