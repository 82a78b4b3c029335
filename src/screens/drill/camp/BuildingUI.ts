/** The camp's buildings, one at a time, and the choice of the hero who looks after one. */
import { definePackage } from '../../../engine/component/packages';
import { stageSize } from '../../../engine/display/stageSize';
import {
  area,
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
import { shadowAddress } from '../../../plans/drill/troops';
import { Fact } from '../../../things/Fact';
import { helpButton, roundButton } from '../frame/parts';
import { Trooper } from '../frame/Trooper';
import { DRILL_PACKAGE } from '../hub/ManoeuvreUI';
import { CampItem } from './CampItem';

export class ManoeuvreSoldierBuildingUI extends Component {
  readonly heading = title({ size: 68 }).at({ name: 'title' });
  readonly closeBtn = closeButton();
  readonly explainBtn = helpButton();
  readonly leftBtn = roundButton('left');
  readonly rightBtn = roundButton('right');
  /** Shown while a store of the next building on this side is full. */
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

/** Text of one of a hero's two bonuses for the building: for its output or its storage. */
const bonus = (size: number) => new Fact({ words: 'beside', size, color: 'jade' });

/** A free hero, with the bonuses that he would bring. */
export class CampHero extends ComponentButton {
  private readonly back = ground('row');
  readonly face = new Image();
  private readonly head = headFrame({ icon: this.face, size: 110 });
  readonly quality = this.controller('quality', 7, (page) => {
    this.head.quality = page;
  });
  readonly actorName = label({ size: 30 });
  readonly addtxt = bonus(34);
  readonly limittxt = bonus(34);

  constructor() {
    super({ width: 400, height: 134 });
    this.compose(
      this.back,
      this.head.at({ left: 14, top: 12 }),
      column({ gap: 0, align: 'start' }, this.actorName, this.addtxt, this.limittxt).at({ left: 144, centerY: 0 }),
    );
  }
  protected override selectionChanged(selected: boolean): void {
    this.back.state = selected ? 1 : 0;
  }
}

/** Part of the building's yard in which the chosen hero stands. Without a hero a shadow stands there. */
const YARD = { width: 372, height: 372, zoom: 0.5, x: 330, y: 100 };
const HERO = { x: 186, y: 352, size: 1.3 };

class Keeper extends Component {
  private readonly yard = new Image();
  private readonly figure = new Trooper().place(HERO.x, HERO.y).scale(HERO.size);
  private readonly shadow = new Image(shadowAddress('soldier'));

  constructor() {
    super(YARD);
    const { width, height, zoom, x, y } = YARD;
    const picture = { width: 1920 * zoom, height: 1080 * zoom, left: -x * zoom, top: -y * zoom };
    this.compose(
      area({ width, height }, this.yard.at(picture)).at({ left: 0, top: 0, clip: true }),
      this.shadow.at({ x: HERO.x, y: HERO.y, anchorX: 0.5, anchorY: 1, alpha: 0.4 }),
      this.figure,
      part('ring').at({ left: 0, right: 0, top: 0, bottom: 0, mouseEnabled: false }),
    );
  }

  /** `sheet` is the name of the hero's battle pictures, "" for no hero. */
  show(background: string, sheet: string): void {
    this.yard.skin = background;
    this.shadow.visible = !sheet;
    this.figure.visible = !!sheet;
    if (sheet) this.figure.lead(sheet);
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
  readonly keeper = new Keeper();
  readonly actorLoader = new Image();
  readonly checkItem = headFrame({ icon: this.actorLoader, size: 96 }).at({ name: 'checkItem' });
  readonly actorName = label({ size: 36, fit: 260 });
  readonly add = bonus(44);
  readonly limit = bonus(44);
  readonly confirmBtn = primaryButton('确 定', { width: 280 });

  constructor() {
    super();
    this.compose(
      frame(
        '选择武将',
        { padding: [112, 36, 36, 36] },
        row(
          { gap: 26, align: 'start' },
          this.changeActorList,
          column(
            { gap: 16, width: YARD.width },
            this.keeper,
            row({ gap: 16 }, this.checkItem, this.actorName),
            row({ gap: 30 }, this.add, this.limit),
            this.confirmBtn,
          ),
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
