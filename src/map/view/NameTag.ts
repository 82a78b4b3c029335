/** The small plate with a name: lacquer over people, red over the player, paper with the level under a city. */
import { DisplayNode } from '../../engine/DisplayNode';
import { DrawList } from '../../engine/DrawList';
import { Text } from '../../engine/text/Text';
import { theme } from '../../engine/theme/theme';

export type TagKind = 'person' | 'player' | 'city';

const { color } = theme;
const LOOKS: Readonly<Record<TagKind, { ground: string; line: string; words: string }>> = {
  person: { ground: 'rgba(58,30,23,0.84)', line: color.gold, words: '#ffffff' },
  player: { ground: 'rgba(169,50,42,0.95)', line: color.goldLight, words: '#ffffff' },
  city: { ground: color.paper, line: color.gold, words: color.ink },
};
/** Parts of the letters' size. */
const [SIDE, HEIGHT, CORNER, INSET] = [0.5, 1.4, 0.25, 0.1];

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
    this.words.set({ text: name, fontSize: size });
    const disc = level ? size * HEIGHT : 0;
    const width = Math.ceil(this.words.textWidth + size * SIDE * 2 + disc * 0.7);
    const height = Math.round(size * HEIGHT);
    this.graphics = plateOf(this.kind, width, size);
    this.setSize(width, height);
    this.words.place(width - size * SIDE - this.words.textWidth, (height - this.words.textHeight) / 2);
    this.showLevel(level, size, disc);
  }

  private showLevel(level: number, size: number, disc: number): void {
    if (!level && !this.level) return;
    this.level ??= this.addChild(new Text({ font: 'cukai', color: color.paper }));
    this.level.visible = level > 0;
    this.level.set({ text: String(level), fontSize: size * 0.8 });
    this.level.graphics.clear();
    const { textWidth, textHeight } = this.level;
    this.level.graphics.drawCircle(textWidth / 2, textHeight / 2, disc * 0.62, color.seal, color.gold, 2);
    this.level.place(disc * 0.1 - textWidth / 2 + size * 0.1, (this.height - textHeight) / 2);
  }
}
