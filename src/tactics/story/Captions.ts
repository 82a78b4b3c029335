/** What is told over the map of the realm, written letter by letter. */
import { GameSprite } from '../../app/scene/GameSprite';
import { Layout } from '../../engine/layout/Layout';
import { part } from '../../engine/theme/pictures';
import { note } from '../../engine/theme/texts';

const LINES = 4;
const TEXT = { color: 'paper', size: 38, leading: 14 } as const;
const BOX = { width: 1500, height: 290 };

export class Captions extends GameSprite {
  private readonly words = note(TEXT);
  private readonly box = new Layout(BOX);

  constructor() {
    super();
    this.setSize(null, null);
    this.box.addChildren(
      part('toast').at({ left: 0, right: 0, top: 0, bottom: 0 }),
      this.words.at({ left: 120, right: 120, centerY: 0 }),
    );
    this.addChild(this.box.at({ centerX: 0, bottom: 40 }));
    this.visible = false;
  }

  /** The last line only as far as it is written. */
  show(lines: readonly string[], letters: number): void {
    const before = lines.slice(0, -1).filter(Boolean);
    const last = lines.at(-1)?.slice(0, letters) ?? '';
    this.words.text = [...before, last].slice(-LINES).join('\n');
    this.visible = this.words.text !== '';
  }
}
