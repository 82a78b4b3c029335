/**
 * The animation on a hero's page when he has gained a star, a class, a grade or a quality. Light breaks out behind his
 * card, which grows, and a ribbon names the success. Meanwhile the sheet shows old and new values. The tab comes back
 * after some seconds, or at the player's tap.
 */
import { area, type DisplayNode, Image, title } from '../../../engine/index';
import { pointer } from '../../../engine/input/pointer';
import { sound } from '../../../engine/sound';
import { timer } from '../../../engine/time/frames';
import { ease, tween } from '../../../engine/time/tween';
import { GameDataManager } from '../../../state/GameDataManager';
import type { HeroCard } from '../cards/HeroCard';
import type { UI_Hero_infoUI } from '../page/UI_Hero_infoUI';
import { type Risen, RisePanel } from './RisePanel';

const GROWS = 1600;
/** Milliseconds in which the values show. */
const LASTS = 3000;
/** Milliseconds before a tap can end it. A hasty second tap on the button that raised the hero ends nothing. */
const ENDS_AFTER = 700;
const GROWN = 1.04;
const RIBBON = { width: 486, height: 96 };
const BURST = 1180;
const FADES = 220;
/** A new star falls onto the card. It stays larger than the others while the panel shows. */
const STAR = { from: 5, to: 1.9, ms: 420 };

const ribbon = (words: string) =>
  area(
    RIBBON,
    new Image('image/heroes/ribbon.png').at({ left: 0, top: 0, ...RIBBON }),
    title([...words].join(' '), { size: 56, outline: 6 }).at({ centerX: 0, centerY: -2 }),
  );

export class HeroRise {
  private nodes: DisplayNode[] = [];
  private next: (() => void) | null = null;

  constructor(private readonly ui: UI_Hero_infoUI) {}

  /** Shows the success. `next` runs afterwards, also if the player has turned to another tab by then. */
  show(risen: Risen, next: () => void): void {
    this.end();
    this.next = next;
    const { card, Panel_hero } = this.ui;
    const panel = new RisePanel(risen);
    const burst = new Image('image/heroes/burst.png').at({ anchorX: 0.5, anchorY: 0.5, mouseEnabled: false });
    const words = ribbon(risen.words).at({ anchorX: 0.5, anchorY: 0.5, mouseEnabled: false });
    this.nodes = [panel, burst, words];
    this.ui.open(panel);
    Panel_hero.addChildAt(burst.place(card.x, card.y), Panel_hero.getChildIndex(card));
    Panel_hero.addChild(words.place(card.x, card.y + card.height * 0.24));
    burst.at({ width: BURST, height: BURST, alpha: 0 }).scale(0.4);
    words.scale(1.5).alpha = 0;
    tween(burst, { scaleX: 1, scaleY: 1, alpha: 1, rotation: 12 }, GROWS, ease.quintOut);
    tween(card, { scaleX: GROWN, scaleY: GROWN }, FADES, ease.backOut);
    tween(words, { scaleX: 1, scaleY: 1, alpha: 1 }, FADES, ease.backOut, { delay: 80 });
    if (risen.star) this.landStar(card);
    sound.playSound(GameDataManager.$SND_FILE_TABLE);
    timer.once(ENDS_AFTER, panel, () => pointer.onAnyClick(this, this.goOn));
    timer.once(LASTS, panel, () => this.goOn());
  }

  private goOn(): void {
    const { next } = this;
    // The same tap may have closed the whole page.
    if (this.ui.destroyed) return;
    this.end();
    next?.();
  }
  /** Called when the page has closed: what was to follow still does. */
  leave(): void {
    const { next } = this;
    pointer.offAnyClick(this, this.goOn);
    this.next = null;
    next?.();
  }

  /** Lets a star fall onto the last one that the hero has now. */
  private landStar(card: HeroCard): void {
    const { List_star: stars } = card;
    const star = stars.children.at(-1);
    if (!(star instanceof Image)) return;
    const { width, height, skin } = star;
    const falling = new Image(skin).at({ width, height, anchorX: 0.5, anchorY: 0.5, alpha: 0 }).scale(STAR.from);
    falling.place(stars.x + star.x + width / 2, stars.y + star.y + height / 2);
    this.nodes.push(card.addChild(falling));
    tween(falling, { scaleX: STAR.to, scaleY: STAR.to, alpha: 1 }, STAR.ms, ease.quadIn, { delay: 160 });
  }

  /** Removes everything that was shown. */
  private end(): void {
    pointer.offAnyClick(this, this.goOn);
    this.next = null;
    for (const part of this.nodes) part.destroy();
    this.nodes = [];
    tween(this.ui.card as DisplayNode, { scaleX: 1, scaleY: 1 }, FADES, ease.quadOut, { replace: true });
  }
}
