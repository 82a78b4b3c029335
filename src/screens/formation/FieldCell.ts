/** One of the nine cells of the field: closed, open, or with a hero on it. */
import { ground, Layout } from '../../engine/index';
import type { Game_Actor } from '../../party/heroes/Game_Actor';
import { HeroHead } from '../things/HeroHead';

const SIZE = 178;
/** Their pictures are numbered from here on, row by row. */
const FIRST_PICTURE = 294;

export class FieldCell extends Layout {
  static readonly SIZE = SIZE;
  /** Takes the taps where the formation uses the cell. */
  readonly open = ground('row');
  readonly closed = ground('row');
  readonly hero = new HeroHead({ size: 134, words: 'name' });

  constructor(place: number) {
    super({ width: SIZE, height: SIZE });
    this.closed.alpha = 0.3;
    this.open.name = `image_${FIRST_PICTURE + place}`;
    this.hero.name = `image_hero_${place + 1}`;
    this.hero.mouseEnabled = false;
    this.compose(this.closed, this.open, this.hero.at({ centerX: 0, top: 4 }));
  }

  show(hero: Game_Actor | null): void {
    this.hero.visible = !!hero;
    this.hero.show(hero);
  }
}
