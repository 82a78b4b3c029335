/** The small plate with a name: lacquer over people, red over the player, paper with the level under a city. */
import { DisplayNode } from '../../../engine/display/DisplayNode';
import { DrawList } from '../../../engine/display/DrawList';
import { Text } from '../../../engine/text/Text';
import { theme } from '../../../engine/theme/theme';

export type TagKind = 'person' | 'player' | 'city';

const { color } = theme;
const LOOKS: Readonly<Record<TagKind, { ground: string; line: string; words: string }>> = {
  person: { ground: 'rgba(58,30,23,0.84)', line: color.gold, words: '#ffffff' },
  player: { ground: 'rgba(169,50,42,0.95)', line: color.goldLight, words: '#ffffff' },
  city: { ground: color.paper, line: color.gold, words: color.ink },
};
/** Parts of the letters' size. */
const [SIDE, HEIGHT, CORNER, INSET] = [0.5, 1.4, 0.25, 0.1];
/** Of a city's level: how large its disc and its digits are, and how far the disc reaches into the plate. */
const LEVEL = { radius: 0.85, size: 0.8, room: 1 };

/** Plates of the same size are one drawing. */
const plates = new Map<string, DrawList>();

function plateOf(kind: TagKind, width: number, size: number): DrawList {
  const key = `${kind},${width},${size}`;
  const known = plates.get(key);
  if (known) return known;
  const { ground, line } = LOOKS[kind];
  const [height, inset] = [Math.round(size * HEIGHT), size * INSET];
  const plate = new DrawList();
  if (kind === 'city') plate.drawRoundRect(-3, -3, width + 6, height + 6, size * CORNER, color.lacquer);
  plate.drawRoundRect(0, 0, width, height, size * CORNER, ground);
  plate.drawRoundRect(inset, inset, width - 2 * inset, height - 2 * inset, size * CORNER - inset / 2, null, line, 1.5);
  plates.set(key, plate);
  return plate;
}

export class NameTag extends DisplayNode {
  private readonly words: Text;
  private level: Text | null = null;

  constructor(private readonly kind: TagKind) {
    super();
    this.mouseEnabled = false;
    this.words = this.addChild(new Text({ font: 'cukai', color: LOOKS[kind].words }));
  }

  get text(): string {
    return this.words.text;
  }

  /** A level of 0 is not told. */
  show(name: string, size: number, level = 0): void {
    const { words } = this;
    words.set({ text: name, fontSize: size });
    const height = Math.round(size * HEIGHT);
    const width = Math.ceil(words.textWidth + size * (SIDE * 2 + (level ? LEVEL.room : 0)));
    this.graphics = plateOf(this.kind, width, size);
    this.setSize(width, height);
    words.place(width - size * SIDE - words.textWidth, (height - words.textHeight) / 2);
    if (level || this.level) this.showLevel(level, size);
  }

  private showLevel(level: number, size: number): void {
    this.level ??= this.addChild(new Text({ font: 'cukai', color: color.paper }));
    const digits = this.level.set({ text: String(level), fontSize: size * LEVEL.size });
    const [x, y] = [digits.textWidth / 2, digits.textHeight / 2];
    digits.graphics.clear().drawCircle(x, y, size * LEVEL.radius, color.seal, color.gold, 2);
    digits.visible = level > 0;
    digits.place(size * 0.25 - x, this.height / 2 - y);
  }
}
