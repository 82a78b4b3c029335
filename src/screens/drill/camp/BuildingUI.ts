/** The camp's buildings, one at a time, and the choice of who looks after one. */
import { definePackage } from '../../../engine/component/packages';
import { stageSize } from '../../../engine/display/stageSize';
import {
  backdrop,
  Component,
  ComponentButton,
  closeButton,
  column,
  frame,
  ground,
  header,
  headFrame,
  Image,
  label,
  list,
  onPage,
  part,
  primaryButton,
  row,
  title,
} from '../../../engine/index';
import { helpButton, roundButton } from '../frame/parts';
import { DRILL_PACKAGE } from '../hub/ManoeuvreUI';
import { CampItem } from './CampItem';

export class ManoeuvreSoldierBuildingUI extends Component {
  readonly heading = title({ size: 68 }).at({ name: 'title' });
  readonly closeBtn = closeButton();
  readonly explainBtn = helpButton();
  readonly leftBtn = roundButton('left');
  readonly rightBtn = roundButton('right');
  /** Over there a store is full. */
  readonly leftDot = part('dot');
  readonly rightDot = part('dot');
  readonly campList = list(CampItem, {
    sideways: true,
    width: stageSize.width,
    height: stageSize.height,
    gap: 0,
    scroll: 'hidden',
  });

  constructor() {
    super();
    this.campList.loop = true;
    this.campList.dragEnabled = this.campList.wheelEnabled = false;
    this.compose(
      backdrop(),
      this.campList.at({ left: 0, top: 0 }),
      this.leftBtn.at(onPage(36, 256)),
      this.rightBtn.at(onPage(1788, 256)),
      this.leftDot.at(onPage(100, 252)),
      this.rightDot.at(onPage(1852, 252)),
      header(this.heading, this.explainBtn.at({ right: 144, top: 18 }), this.closeBtn),
    );
  }
}

/** A hero who is free, with what he would bring. */
export class CampHero extends ComponentButton {
  private readonly back = ground('row');
  readonly face = new Image();
  private readonly head = headFrame({ icon: this.face, size: 110 });
  readonly quality = this.controller('quality', 7, (page) => {
    this.head.quality = page;
  });
  readonly actorName = label({ size: 30 });
  readonly addtxt = label({ size: 26, color: 'jade' });
  readonly limittxt = label({ size: 26, color: 'jade' });

  constructor() {
    super({ width: 400, height: 134 });
    this.compose(
      this.back,
      this.head.at({ left: 14, top: 12 }),
      column({ gap: 2, align: 'start' }, this.actorName, this.addtxt, this.limittxt).at({ left: 144, top: 10 }),
    );
  }
  protected override selectionChanged(selected: boolean): void {
    this.back.state = selected ? 1 : 0;
  }
}

export class ManoeuvreSoldierBuildingChangeActorUI extends Component {
  readonly closeBtn = closeButton();
  readonly changeActorList = list(CampHero, {
    columns: 2,
    width: 846,
    height: 590,
    gap: 14,
    select: true,
    empty: '没有空闲的武将',
  });
  readonly actorLoader = new Image();
  readonly checkItem = headFrame({ icon: this.actorLoader, size: 190 }).at({ name: 'checkItem' });
  readonly actorName = label({ size: 36 });
  readonly add = label({ size: 30, color: 'jade' });
  readonly limit = label({ size: 30, color: 'jade' });
  readonly confirmBtn = primaryButton('确 定', { width: 280 });

  constructor() {
    super();
    this.compose(
      frame(
        '选择武将',
        { width: 1280, padding: [130, 36, 40, 36] },
        row(
          { gap: 30, align: 'start' },
          this.changeActorList,
          column({ gap: 20, width: 320 }, this.checkItem, this.actorName, this.add, this.limit, this.confirmBtn),
        ),
        this.closeBtn,
      ),
    );
  }
}

definePackage(DRILL_PACKAGE, {
  ManoeuvreSoldierBuildingView: ManoeuvreSoldierBuildingUI,
  ManoeuvreSoldierBuildingChangeActorView: ManoeuvreSoldierBuildingChangeActorUI,
});
