/**
 * A card of a hero, a flag or soldiers who can join a legion or have been chosen for it. An empty one is a free place.
 */
import {
  area,
  ComponentButton,
  column,
  type DisplayNode,
  label,
  shownOn,
  type Text,
  theme,
} from '../../../../engine/index';
import type { Shadow } from '../../../../plans/drill/troops';
import { cardGround } from '../../frame/parts';
import { vacant } from '../../frame/vacant';

export const CARD = { width: 340, height: 150 };
export const PICTURE = 122;
const EDGE = (CARD.height - PICTURE) / 2;
export const TEXTS = CARD.width - PICTURE - EDGE * 2 - 16;
const QUALITIES = 7;
const [FILLED, EMPTY] = [0, 1];

export abstract class MemberCard<Member> extends ComponentButton {
  private readonly words = label({ size: 32, fit: TEXTS }).at({ name: 'title' });
  private readonly texts = column({ gap: 4, align: 'start' }, this.words);
  private readonly filled = area(CARD, cardGround(CARD), this.texts.at({ left: EDGE + PICTURE + 14, centerY: 0 }));
  /** Background of a free place. It is pale, since it lies over the camp's fence. */
  private readonly free = area(
    CARD,
    cardGround(CARD).at({ alpha: 0.8 }),
    vacant(CARD, 56, theme.color.inkSoft, this.shadow),
  );
  private framed: { quality: number } | null = null;
  private member: Member | null = null;
  protected isSelect = false;

  readonly isNone = this.controller('isNone', 2, shownOn(FILLED, this.filled), shownOn(EMPTY, this.free));
  readonly quality = this.controller('quality', QUALITIES, (page) => {
    if (this.framed) this.framed.quality = page;
  });

  /** `shadow` is the figure that shows in a free place. */
  constructor(private readonly shadow: Shadow = 'soldier') {
    super(CARD);
    this.compose(this.filled, this.free);
  }

  /** Adds the picture in its frame, and the texts under the name. */
  protected show(framed: DisplayNode & { quality: number }, ...texts: readonly Text[]): void {
    this.framed = framed;
    this.filled.addChild(framed.at({ left: EDGE, top: EDGE }));
    this.texts.addChildren(...texts);
  }

  initItem(_index: number, member: Member | null | undefined, isSelect: boolean): void {
    this.member = member ?? null;
    this.isSelect = isSelect;
    this.isNone.selectedIndex = member ? FILLED : EMPTY;
    if (member) this.draw(member);
  }

  onItemClick(): void {
    if (this.member) this.pick(this.member);
  }

  getItemData(): Member | null {
    return this.member;
  }

  protected abstract draw(member: Member): void;
  protected abstract pick(member: Member): void;
}
