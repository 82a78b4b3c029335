/** What the player has just received. */
import { definePackage } from '../../engine/component/packages';
import { Component, caption, column, darkPanel, list, title } from '../../engine/index';
import { service } from '../../services';
import { FlagCfg } from '../../state/readers/FlagCfg';
import { ViewConst } from '../bus/ViewConst';
import { ArmorsCfg, WeaponsCfg } from '../readers/EquipCfg';
import { ItemsCfg } from '../readers/ItemsCfg';
import { loadItem } from '../resources/addresses';
import { BaseView } from '../screens/BaseView';
import { registerView } from '../screens/RegClassController';
import { closeHint, ItemIcon } from './layouts/shared';

export interface RewardEntry {
  /** Row of the table; of a flag its own number. */
  itemID: number | string;
  count: number;
  type: 'item' | 'weapon' | 'armor' | 'flag';
}

interface ShownRow {
  name: string;
  imageid: number | string;
  quality: number;
}

const PACKAGE = 'view/receiverewardview/receiverewardview';

const ROWS: Record<RewardEntry['type'], (id: RewardEntry['itemID']) => ShownRow | undefined> = {
  item: (id) => ItemsCfg.getInstance().getItemById(id) as ShownRow | undefined,
  weapon: (id) => WeaponsCfg.getInstance().getWeaponsItemCfgById(id) as ShownRow | undefined,
  armor: (id) => ArmorsCfg.getInstance().getArmorsItemCfgById(id) as ShownRow | undefined,
  flag: (id) => {
    const flag = service('ManoeuvreDataBranchManage')?.getInstance().getFlagDataBySelfId(String(id));
    const row = flag && FlagCfg.getInstance().getItemCfgById(flag.flagID);
    return row && ({ ...row, quality: flag.quality } as unknown as ShownRow);
  },
};

class RewardCell extends Component {
  readonly item = new ItemIcon();
  readonly itemName = caption({ color: 'paper', width: 168, align: 'center' });

  constructor() {
    super({ width: 168, height: 160 });
    this.item.count.name = 'itemCount';
    this.compose(this.item.at({ centerX: 0, top: 0 }), this.itemName.at({ centerX: 0, top: 128 }));
  }
}

class ReceiveRewardUI extends Component {
  readonly rewardList = list(RewardCell, { columns: 6, rows: 2, gap: 12, rowGap: 18, fit: true });

  constructor() {
    super({ width: 1080, height: 540 });
    const panel = darkPanel({ gap: 30, padding: [30, 60, 36, 60] }, title('恭喜获得'), this.rewardList);
    this.compose(column({ gap: 24 }, panel, closeHint()));
  }
}

definePackage('receiverewardview', { ReceiveRewardView: ReceiveRewardUI });

export class ReceiveRewardView extends BaseView<{ data: RewardEntry | readonly RewardEntry[] }> {
  override getResourceList(): string[] {
    return [...super.getResourceList(), PACKAGE];
  }

  override initView(): void {
    const entries = [this.viewData.data].flat() as RewardEntry[];
    const popup = this.showInMiddle(this.createComponent<ReceiveRewardUI>(PACKAGE, 'ReceiveRewardView'));
    const { rewardList } = popup;
    rewardList.renderHandler = (cell, index) => {
      const { itemID, count, type } = entries[index]!;
      const row = ROWS[type]?.(itemID);
      cell.item.show(row?.quality ?? 0, row ? loadItem(row.imageid) : '', String(count));
      cell.itemName.text = row?.name ?? '';
    };
    rewardList.array = entries;
    this.mask?.onClick(this, this.closeView);
  }
}

registerView(ViewConst.Tips.RECEIVEREWARDVIEW, ReceiveRewardView);
