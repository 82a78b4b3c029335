/** Layouts of the camp's buildings, one at a time, and of the choice of the hero who looks after one. */
import { definePackage } from '../../../engine/component/packages';
import { stageSize } from '../../../engine/display/stageSize';
import {
  backdrop,
  Component,
  ComponentButton,
  closeButton,
  column,
  type DisplayNode,
  frame,
  ground,
  header,
  headFrame,
  Image,
  label,
  lacquerBand,
  list,
  onPage,
  part,
  primaryButton,
  rim,
  row,
  title,
} from '../../../engine/index';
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
      backdrop('drill'),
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
const bonus = (size: number, isLight = false) =>
  new Fact({ words: 'beside', size, isLight, color: isLight ? 'jadeLight' : 'jade' });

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

/** Part of the building's yard in which the chosen hero stands. */
const YARD = { width: 560, height: 736, zoom: 0.84, x: 534, y: 84 };
const HERO = { x: 280, y: 562, size: 2.3 };
/** Height of the band below the hero, with his name and bonuses. */
const BAND = 164;

class Keeper extends Component {
  private readonly yard = new Image();
  private readonly figure = new Trooper().place(HERO.x, HERO.y).scale(HERO.size);

  constructor(...told: readonly DisplayNode[]) {
    super(YARD);
    const { width, height, zoom, x, y } = YARD;
    const picture = { width: 1920 * zoom, height: 1080 * zoom, left: -x * zoom, top: -y * zoom };
    this.clip = true;
    this.compose(
      this.yard.at(picture),
      this.figure,
      lacquerBand(width, BAND, column({ gap: 14 }, ...told).at({ centerX: 0, centerY: 0 })).at({
        left: 0,
        top: height - BAND,
      }),
    );
  }

  /** `sheet` is the name of the hero's battle pictures, "" for no hero. */
  show(background: string, sheet: string): void {
    this.yard.skin = background;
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
  readonly actorLoader = new Image();
  readonly checkItem = headFrame({ icon: this.actorLoader, size: 96 }).at({ name: 'checkItem' });
  readonly actorName = title({ size: 52, fit: 360 });
  readonly add = bonus(40, true);
  readonly limit = bonus(40, true);
  readonly keeper = new Keeper(
    row(
      { gap: 20 },
      this.checkItem,
      column({ gap: 6, align: 'start' }, this.actorName, row({ gap: 26 }, this.add, this.limit)),
    ),
  );
  readonly confirmBtn = primaryButton('确 定', { width: 320, height: 92 });

  constructor() {
    super();
    this.compose(
      frame(
        '选择武将',
        { padding: [86, 32, 8, 8] },
        row({ gap: 30 }, this.keeper, column({ gap: 24 }, this.changeActorList, this.confirmBtn)),
        rim(),
        this.closeBtn,
      ),
    );
  }
}

definePackage(DRILL_PACKAGE, {
  ManoeuvreSoldierBuildingView: ManoeuvreSoldierBuildingUI,
  ManoeuvreSoldierBuildingChangeActorView: ManoeuvreSoldierBuildingChangeActorUI,
});
