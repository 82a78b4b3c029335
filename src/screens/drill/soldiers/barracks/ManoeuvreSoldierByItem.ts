/** List entry for a kind of soldiers in the barracks, who stand in ranks behind its card. A tap shows the details. */
import { ViewConst } from '../../../../app/bus/ViewConst';
import { ViewController } from '../../../../app/screens/ViewController';
import { ComponentButton } from '../../../../engine/index';
import type { OwnedSoldiers } from '../../data/records';
import { SoldierRanks } from '../../frame/SoldierRanks';
import { CARDS, KindCard } from '../KindCard';

/** Room for the men, and their size: for few kinds, for a single row, and for several rows. */
const PLACES = {
  few: { card: 'medium', above: 420, size: 1.12 },
  row: { card: 'small', above: 330, size: 0.68 },
  rows: { card: 'small', above: 158, size: 0.46 },
} as const;
export type Places = keyof typeof PLACES;

export class ManoeuvreSoldierByItem extends ComponentButton {
  private readonly men: SoldierRanks;
  private readonly card: KindCard;
  private _data: OwnedSoldiers | null = null;

  constructor(places: Places = 'rows') {
    const { card, above, size } = PLACES[places];
    const { width, height } = CARDS[card];
    super({ width, height: above + height });
    this.men = new SoldierRanks(size);
    this.card = new KindCard(card, { name: 'soldierName', picture: 'soldierLoader' });
    this.card.mouseEnabled = false;
    this.compose(this.men.at({ x: width / 2, y: above - 14 }), this.card.at({ left: 0, top: above }));
  }

  /** Shows the kind, with one man for each `each` soldiers. */
  initItem(entry: OwnedSoldiers, each: number): void {
    const { soliderID, quality, soliderNum } = entry.soldierTrainItemData;
    this._data = entry;
    this.card.show(soliderID, quality, soliderNum);
    this.men.muster(soliderID, soliderNum, each);
    this.men.march();
  }

  itemClickFun(): void {
    const id = this._data!.soldierTrainItemData.soliderID;
    ViewController.getInstance().openView(ViewConst.Common.MANOEUVRESOLDIERINFOVIEW, { id });
  }
}
