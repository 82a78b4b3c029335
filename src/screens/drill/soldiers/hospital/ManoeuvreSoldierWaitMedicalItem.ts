/** List entry for wounded soldiers of one kind who wait for a bed. A tap chooses how many of them get one. */
import { ViewConst } from '../../../../app/bus/ViewConst';
import { ViewController } from '../../../../app/screens/ViewController';
import { ComponentButton, DisplayNode } from '../../../../engine/index';
import type { Moment } from '../../../../plans/drill/troops';
import type { SoliderTraningItemData } from '../../data/SoliderTraningItemData';
import { SoliderCfg } from '../../data/tables/SoliderCfg';
import { Trooper } from '../../frame/Trooper';
import { CARDS, KindCard } from '../KindCard';

const ABOVE = 330;
/** Places of three of the wounded, and how they show their pain. Nearer ones come later, to cover the others. */
const FIGURES: readonly (readonly [x: number, y: number, size: number, moment: Moment])[] = [
  [150, 250, 1, 'hurt'],
  [420, 292, 0.94, 'kneel'],
  [282, 306, 1, 'kneel'],
];

export class ManoeuvreSoldierWaitMedicalItem extends ComponentButton {
  private readonly men = new DisplayNode();
  private readonly card: KindCard;
  private _data: SoliderTraningItemData | null = null;

  /** A large card has room for some of the wounded above it. */
  constructor(size: keyof typeof CARDS = 'small') {
    const above = size === 'large' ? ABOVE : 0;
    const { width, height } = CARDS[size];
    super({ width, height: above + height });
    this.card = new KindCard(size, { areHurt: true });
    this.card.mouseEnabled = false;
    this.men.visible = above > 0;
    this.compose(this.men, this.card.at({ left: 0, top: above }));
  }

  initItem(_index: number, wounded: SoliderTraningItemData): void {
    this._data = wounded;
    this.card.show(wounded.soliderID, wounded.quality, wounded.soliderInHurt);
    this.men.destroyChildren();
    if (!this.men.visible) return;
    // For a machine, a soldier of its crew is hurt.
    const face = SoliderCfg.getInstance().getSoldierCfgById(wounded.soliderID)?.faceName.replace('APP', 'SOL') ?? '';
    for (const [x, y, figure, moment] of FIGURES.slice(0, wounded.soliderInHurt))
      this.men.addChild(new Trooper().dress(face, 'shu').scale(figure).place(x, y)).pose(moment);
  }

  itemClick(): void {
    const soldierData = this._data!;
    ViewController.getInstance().openView(ViewConst.Popup.MANOEUVRECHANGEMEDICALSOLDIERVIEW, {
      soldierData,
      soldierCfg: SoliderCfg.getInstance().getSoldierCfgById(soldierData.soliderID)!,
    });
  }
}
