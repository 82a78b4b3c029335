/** Describes one thing: a page for equipment, items, souls and flags each. */
import { shownOn } from '../../engine/component/Controller';
import { definePackage } from '../../engine/component/packages';
import { Component, closeButton, column, rich } from '../../engine/index';
import { Passage } from './Passage';
import { ThingStage } from './ThingStage';
import { thingSheet } from './thingSheet';

/** Pages of the controller "type". */
export const PAGES = { equipment: 0, item: 1, soul: 2, flag: 3 };

const page = (...texts: readonly Passage[]) => column({ gap: 10, align: 'start' }, ...texts);

export class CommonInfoUI extends Component {
  readonly closeBtn = closeButton();
  readonly item = new ThingStage();
  readonly kind = rich('', { size: 32 });
  readonly equip = new Passage('equipTitle1', 'equipDetail').asSaying();
  readonly thing = new Passage('ItemTitle1', 'ItemDetail');
  readonly soul = [
    new Passage('soulTitle1', 'soulDetail1_1', 200, 'soulDetail1_2', 'soulDetail1_3', 'soulDetail1_4'),
    new Passage('soulTitle2', 'soulDetail2', 120),
    new Passage('soulTitle3', 'soulDetail3', 80),
  ] as const;
  readonly soulPage = page(...this.soul);
  readonly flag = [new Passage('flagTitle1', 'flagDetail1'), new Passage('flagTitle2', 'flagDetail2')] as const;
  readonly flagPage = page(...this.flag);
  readonly type = this.controller(
    'type',
    4,
    shownOn(PAGES.equipment, this.equip),
    shownOn(PAGES.item, this.thing),
    shownOn(PAGES.soul, this.soulPage),
    shownOn(PAGES.flag, this.flagPage),
  );

  constructor() {
    super({ width: 848, height: 900 });
    this.item.Text_name.name = 'name';
    this.kind.name = 'type';
    const pages = [this.kind, this.equip, this.thing, this.soulPage, this.flagPage];
    this.compose(
      this.item.borereffect.at({ centerX: 0, centerY: -200 }),
      thingSheet(this.item, pages, [this.closeBtn]),
    );
  }
}

definePackage('commoninfoview', { CommonInfoView: CommonInfoUI });
