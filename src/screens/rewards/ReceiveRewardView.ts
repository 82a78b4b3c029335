/** Shows what the player has just received. */
import { ViewConst } from '../../app/bus/ViewConst';
import { ArmorsCfg, WeaponsCfg } from '../../app/readers/EquipCfg';
import { ItemsCfg } from '../../app/readers/ItemsCfg';
import { loadItem } from '../../app/resources/addresses';
import { BaseView } from '../../app/screens/BaseView';
import { registerView } from '../../app/screens/RegClassController';
import { definePackage } from '../../engine/component/packages';
import { Component, fillList } from '../../engine/index';
import { services } from '../../services';
import { FlagCfg } from '../../state/readers/FlagCfg';
import { Rays } from '../../things/Rays';
import { fitTo, gainedThings, gainsEdict, onStage } from './edict';

export interface ReceivedEntry {
  /** Id in the table of its type; for a flag, the flag's own number. */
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

const ROWS: Record<ReceivedEntry['type'], (id: ReceivedEntry['itemID']) => ShownRow | undefined> = {
  item: (id) => ItemsCfg.getInstance().getItemById(id) as ShownRow | undefined,
  weapon: (id) => WeaponsCfg.getInstance().getWeaponsItemCfgById(id) as ShownRow | undefined,
  armor: (id) => ArmorsCfg.getInstance().getArmorsItemCfgById(id) as ShownRow | undefined,
  flag: (id) => {
    const flag = services.ManoeuvreDataBranchManage?.getInstance().getFlagDataBySelfId(String(id));
    const row = flag && FlagCfg.getInstance().getItemCfgById(flag.flagID);
    return row && ({ ...row, quality: flag.quality } as unknown as ShownRow);
  },
};

class ReceiveRewardUI extends Component {
  readonly rewardList = gainedThings(2, 20, {
    tap: false,
    names: { frame: 'item', count: 'itemCount', words: 'itemName' },
  });

  constructor() {
    super({ width: 1344, height: 700 });
    this.compose(new Rays().at({ centerX: 0, centerY: -250 }), onStage(gainsEdict(this.rewardList)));
  }
}

definePackage('receiverewardview', { ReceiveRewardView: ReceiveRewardUI });

export class ReceiveRewardView extends BaseView<{ data: ReceivedEntry | readonly ReceivedEntry[] }> {
  override getResourceList(): string[] {
    return [...super.getResourceList(), PACKAGE];
  }

  override initView(): void {
    const entries = [this.viewData.data].flat() as ReceivedEntry[];
    const popup = this.showInMiddle(this.createComponent<ReceiveRewardUI>(PACKAGE, 'ReceiveRewardView'));
    fitTo(popup.rewardList, entries.length);
    fillList(popup.rewardList, entries, (cell, { itemID, count, type }) => {
      const { name = '', imageid = '', quality = 0 } = ROWS[type]?.(itemID) ?? {};
      const image = imageid ? loadItem(imageid) : '';
      cell.show({ itemID: Number(itemID), type, name, quality, image }, { count: String(count) });
      cell.onClick(null, () => console.log('道具点击事件'));
    });
    this.mask?.onClick(this, this.closeView);
  }
}

declare module '../../services' {
  interface Views {
    ReceiveRewardView: ReceiveRewardView;
  }
}
registerView(ViewConst.Tips.RECEIVEREWARDVIEW, ReceiveRewardView);
