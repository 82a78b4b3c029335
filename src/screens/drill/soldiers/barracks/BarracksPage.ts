/** The barracks: all enlisted soldiers on parade before the gate. The fewer kinds there are, the larger they show. */
import { definePackage } from '../../../../engine/component/packages';
import { area, darkPanel, fillList, Image, list, shownOn, title } from '../../../../engine/index';
import { IDLE, MUSTER } from '../../../../plans/drill/muster';
import { ManoeuvreDataManage } from '../../data/ManoeuvreDataManage';
import { DRILL_PACKAGE } from '../../hub/ManoeuvreUI';
import { SoldierPage } from '../SoldierPage';
import { ManoeuvreSoldierByItem, type Places } from './ManoeuvreSoldierByItem';

definePackage(DRILL_PACKAGE, { barracksItem: ManoeuvreSoldierByItem });

const COLUMNS = 5;
const FEW = 3;
const GAPS: Record<Places, number> = { few: 50, row: 12, rows: 12 };
const ROWS = 2;
const FULL_RANKS = 15;
/** Smallest number of soldiers for whom one man stands there. */
const LEAST = 8;
const [SOME, NOBODY] = [0, 1];

export class BarracksPage extends SoldierPage {
  private places: Places = 'rows';
  readonly byList = list(() => new ManoeuvreSoldierByItem(this.places), {
    columns: COLUMNS,
    rows: ROWS,
    gap: 12,
    fit: true,
  });
  private readonly nobody = area(
    MUSTER,
    new Image('image/drill/idle.png').at({ left: (MUSTER.width - IDLE.width) / 2, top: 320 }),
    darkPanel({ padding: [10, 60, 14, 60] }, title('兵营中还没有士兵', { size: 58 })).at({ centerX: 0, top: 700 }),
  );
  private readonly state = this.controller('state', 2, shownOn(SOME, this.byList), shownOn(NOBODY, this.nobody));

  constructor() {
    super();
    this.byList.itemClick = (card) => card.itemClickFun();
    this.compose(
      new Image('image/drill/muster.jpg'),
      this.nobody.at({ left: 0, top: 0 }),
      this.byList.at({ centerX: 0, bottom: 28 }),
    );
  }

  override opened(): void {
    this.refreshbyList();
  }
  /** Refreshes the list, since soldiers may have enlisted on another page. */
  override entered(): void {
    this.refreshbyList();
  }

  refreshbyList(): void {
    const kinds = ManoeuvreDataManage.getInstance().getSoldierData();
    this.state.selectedIndex = kinds.length ? SOME : NOBODY;
    const places: Places = kinds.length > COLUMNS ? 'rows' : kinds.length > FEW ? 'row' : 'few';
    if (places !== this.places) {
      this.places = places;
      this.byList.itemRender = () => new ManoeuvreSoldierByItem(places);
      Object.assign(this.byList, { spaceX: GAPS[places], repeatY: places === 'rows' ? ROWS : 1 });
    }
    // The largest kind fills its ranks. The others are measured by it.
    const most = Math.max(...kinds.map(({ soldierTrainItemData }) => soldierTrainItemData.soliderNum));
    const each = Math.max(LEAST, most / FULL_RANKS);
    fillList(this.byList, kinds, (card, entry) => card.initItem(entry, each));
  }
}
