/** Describes one thing: a page for equipment, items, souls and flags each. */

import { shownOn } from '../../../engine/component/Controller';
import { definePackage } from '../../../engine/component/packages';
import { Component, closeButton, column, frame, rich, title } from '../../../engine/index';
import { besidePicture, DETAILS, ItemIcon, Section } from './shared';

/** Pages of the controller "type". */
export const PAGES = { equipment: 0, item: 1, soul: 2, flag: 3 };

export class CommonInfoUI extends Component {
  readonly closeBtn = closeButton();
  readonly item = new ItemIcon();
  readonly heading = title();
  readonly kind = rich();
  readonly equip = new Section('equipTitle1', 'equipDetail');
  readonly thing = new Section('ItemTitle1', 'ItemDetail');
  readonly soul = [
    new Section('soulTitle1', 'soulDetail1_1', 'soulDetail1_2'),
    new Section('soulTitle2', 'soulDetail2'),
    new Section('soulTitle3', 'soulDetail3'),
  ] as const;
  readonly soulPage = column({ gap: 14 }, ...this.soul);
  readonly flag = [new Section('flagTitle1', 'flagDetail1'), new Section('flagTitle2', 'flagDetail2')] as const;
  readonly flagPage = column({ gap: 14 }, ...this.flag);
  readonly type = this.controller(
    'type',
    4,
    shownOn(PAGES.equipment, this.equip),
    shownOn(PAGES.item, this.thing),
    shownOn(PAGES.soul, this.soulPage),
    shownOn(PAGES.flag, this.flagPage),
  );

  constructor() {
    super({ width: 840, height: 480 });
    this.heading.name = 'name';
    this.kind.name = 'type';
    const pages = [this.equip, this.thing, this.soulPage, this.flagPage];
    this.compose(frame(this.heading, DETAILS, besidePicture(this.item, this.kind, ...pages), this.closeBtn));
  }
}

definePackage('commoninfoview', { CommonInfoView: CommonInfoUI });
