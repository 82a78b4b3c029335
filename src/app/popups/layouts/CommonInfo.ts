/** Describes one thing: a page for equipment, items, souls and flags each. */

import { shownOn } from '../../../engine/component/Controller';
import { definePackage } from '../../../engine/component/packages';
import { Component, closeButton, column, frame, rich, row, title } from '../../../engine/index';
import { ItemIcon, Section } from './shared';

/** Pages of the controller "type". */
export const PAGES = { equipment: 0, item: 1, soul: 2, flag: 3 };

const TALL = 360;
const HALF = 130;

export class CommonInfoUI extends Component {
  readonly closeBtn = closeButton();
  readonly item = new ItemIcon();
  readonly heading = title({ size: 44, color: 'ink' });
  readonly kind = rich();
  readonly equip = new Section(TALL);
  readonly thing = new Section(TALL);
  readonly soul = [new Section(HALF), new Section(HALF), new Section(60)] as const;
  readonly soulPage = column({ gap: 8 }, ...this.soul);
  readonly flag = [new Section(HALF), new Section(HALF)] as const;
  readonly flagPage = column({ gap: 12 }, ...this.flag);
  readonly type = this.controller(
    'type',
    4,
    shownOn(PAGES.equipment, this.equip),
    shownOn(PAGES.item, this.thing),
    shownOn(PAGES.soul, this.soulPage),
    shownOn(PAGES.flag, this.flagPage),
  );

  constructor() {
    super({ width: 820, height: 760 });
    this.heading.name = 'name';
    this.kind.name = 'type';
    const top = row({ gap: 24, width: 700 }, this.item, column({ align: 'start' }, this.heading, this.kind));
    const pages = [this.equip, this.thing, this.soulPage, this.flagPage];
    this.compose(frame('详情', { width: 820, height: 760, gap: 18 }, top, ...pages, this.closeBtn));
  }
}

definePackage('commoninfoview', { CommonInfoView: CommonInfoUI });
