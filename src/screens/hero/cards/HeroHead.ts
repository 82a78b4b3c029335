/**
 * A hero's head in the frame of his quality, with his level, the stars of his class and the badge of his camp.
 *
 *     readonly List_heroes = list(HeroHead, { columns: 6, select: true });
 *     cell.show(hero, { dot: needsAttention(hero), selected: index === chosen });
 *
 * `show` takes a hero of the party, or the known facts about another player's hero. The screen decides what a tap does.
 */
import { UtilsFunction } from '../../../app/util/UtilsFunction';
import { type Color, caption, headFrame, Image, Layout } from '../../../engine/index';
import type { Game_Actor } from '../../../party/heroes/Game_Actor';
import { GameDataManager } from '../../../state/GameDataManager';
import { SealMark } from '../../../things/SealMark';
import { showStars, starRow } from './stars';

const SIZE = 132;
const NAMED = { wider: 24, higher: 38, size: 24, gap: 6 };

export interface KnownHero {
  name: string;
  /** Address of the picture. */
  face: string;
  quality: number;
  level?: number;
  camp?: number;
  classId?: number;
}

interface HeadOptions {
  size?: number;
  /** Text below the head: the hero's name or his class. */
  words?: 'name' | 'class' | null;
  /** Colour of that text: ink on paper, "paper" on lacquer. */
  color?: Color;
}

interface HeadState {
  dot?: boolean;
  selected?: boolean;
  /** One character on a seal. "阵", for example, marks a hero of the line-up. */
  mark?: string;
  /** Shows the hero paler, since he can't be chosen now. */
  dim?: boolean;
}

function known(hero: Game_Actor | KnownHero): KnownHero {
  if (!('_actorId' in hero)) return hero;
  const { name, level } = hero;
  const camp = Number(GameDataManager.getActorsData(hero._actorId)?.camp ?? 0);
  return { name, level, camp, face: hero.FaceName(), quality: hero.getQuality(), classId: hero.getClassId() };
}

export class HeroHead extends Layout {
  readonly picture = new Image();
  readonly frame: ReturnType<typeof headFrame>;
  readonly camp = new Image();
  readonly stars = starRow();
  readonly words: ReturnType<typeof caption>;
  private readonly seal: SealMark;
  private readonly below: HeadOptions['words'];
  private readonly zoom: number;

  constructor({ size = SIZE, words = null, color = 'ink' }: HeadOptions = {}) {
    super({ width: size + (words ? NAMED.wider : 0), height: size + (words ? NAMED.higher : 0) });
    this.zoom = size / SIZE;
    this.below = words;
    this.frame = headFrame({ icon: this.picture, size });
    this.words = caption({ color });
    this.seal = new SealMark(40 * this.zoom);
    const at = (pixels: number) => pixels * this.zoom;
    this.compose(
      this.frame.at({ centerX: 0, top: 0 }),
      this.camp.at({ centerX: at(-50), top: at(-4), width: at(40), height: at(40) }),
      this.seal.at({ centerX: at(50), top: at(40) }),
      this.stars.at({ left: (this.width - size) / 2 + at(9), top: at(103) }),
      this.words.at({ centerX: 0, top: size + NAMED.gap }),
    );
    this.handCursor = true;
  }

  /** Shows a hero; null for an empty frame. */
  show(
    hero: Game_Actor | KnownHero | null,
    { dot = false, selected = false, mark = '', dim = false }: HeadState = {},
  ): this {
    const { name = '', face = '', quality = 0, level, camp, classId = 0 } = hero ? known(hero) : {};
    this.picture.skin = face;
    this.picture.alpha = dim ? 0.4 : 1;
    this.frame.quality = quality;
    this.frame.count.text = level === undefined ? '' : String(level);
    this.frame.dot.visible = dot;
    this.selected = selected;
    this.camp.skin = camp === undefined ? '' : UtilsFunction.getCompImageName(camp);
    this.seal.show(mark);
    showStars(this.stars, classId, 18 * this.zoom);
    this.words.text = this.below === 'class' ? (GameDataManager.getDataClasses(classId)?.name ?? '') : name;
    this.words.visible = !!this.below;
    return this;
  }

  get selected(): boolean {
    return this.frame.selected;
  }
  set selected(selected: boolean) {
    this.frame.selected = selected;
  }
}
