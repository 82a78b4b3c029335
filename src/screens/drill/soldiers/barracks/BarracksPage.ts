/** The barracks: everybody who has enlisted, on parade and in a list. */
import { definePackage } from '../../../../engine/component/packages';
import { fillList, Image, list } from '../../../../engine/index';
import { MUSTER } from '../../../../plans/drill/muster';
import { ManoeuvreDataManage } from '../../data/ManoeuvreDataManage';
import { DRILL_PACKAGE } from '../../hub/ManoeuvreUI';
import { PAGE, SoldierPage } from '../SoldierPage';
import { ManoeuvreSoldierByItem } from './ManoeuvreSoldierByItem';
import { Parade } from './Parade';

definePackage(DRILL_PACKAGE, { barracksItem: ManoeuvreSoldierByItem });

const COLUMNS = 5;
const BELOW = { left: 38, top: MUSTER.height + 8 };

export class BarracksPage extends SoldierPage {
  private readonly parade = new Parade();
  readonly byList = list(ManoeuvreSoldierByItem, {
    columns: COLUMNS,
    gap: 12,
    height: PAGE.height - BELOW.top - 24,
    empty: '兵营中还没有士兵',
  });

  constructor() {
    super();
    this.byList.itemClick = (card) => card.itemClickFun();
    this.compose(new Image('image/drill/muster.jpg'), this.parade, this.byList.at(BELOW));
  }

  override opened(): void {
    this.refreshbyList();
  }
  /** Soldiers may have enlisted since. */
  override entered(): void {
    this.refreshbyList();
  }

  refreshbyList(): void {
    const kinds = ManoeuvreDataManage.getInstance().getSoldierData();
    this.parade.muster(kinds);
    fillList(this.byList, kinds, (card, entry, index) => card.initItem(index, entry));
  }
}
