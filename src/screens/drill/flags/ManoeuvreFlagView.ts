/** All flags of the player, the best first, and the effects of the chosen one. */
import { MessageHelper } from '../../../app/bus/MessageHelper';
import { NetMessageConst } from '../../../app/bus/NetMessageConst';
import { ViewConst } from '../../../app/bus/ViewConst';
import { loadItem } from '../../../app/resources/addresses';
import { BaseView } from '../../../app/screens/BaseView';
import { registerView } from '../../../app/screens/RegClassController';
import { LanguageManager } from '../../../app/util/LanguageManager';
import { timer } from '../../../engine/time/frames';
import { SECOND } from '../../../engine/time/units';
import { services } from '../../../services';
import { FlagType } from '../../../state/drill/flagTypes';
import { itemIds } from '../../../state/ids';
import { FlagCfg } from '../../../state/readers/FlagCfg';
import type { FlagItemData } from '../data/legions/FlagItemData';
import { ManoeuvreDataBranchManage } from '../data/ManoeuvreDataBranchManage';
import { DRILL_PACKAGE } from '../hub/ManoeuvreUI';
import type { ManoeuvreFlagUI } from './FlagsUI';
import './FlagsUI'; // registers the layout

const COINS = 1;

export class ManoeuvreFlagView extends BaseView {
  private ui!: ManoeuvreFlagUI;
  private flags: FlagItemData[] = [];

  override getResourceList(): string[] {
    return [...super.getResourceList(), DRILL_PACKAGE];
  }

  override initView(): void {
    const ui = this.showInMiddle(this.createComponent<ManoeuvreFlagUI>(DRILL_PACKAGE, 'ManoeuvreFlagView'));
    this.ui = ui;
    MessageHelper.on(NetMessageConst.NETMESSAGEEVENT, this, this.refreshTopItemCount);
    this.flags = ManoeuvreDataBranchManage.getInstance().getFlagData();
    ui.heading.text = LanguageManager.getlocal('ManoeuvreFlagViewTitle');
    ui.coins.show(itemIds.coins);
    ui.rags.show(itemIds.brokenFlag);
    ui.coins.more.onClick(null, () => services.ExchangeController.getInstance().showExchangeLayer(COINS));
    ui.closeBtn.onClick(this, this.closeView);
    ui.list.itemRenderer = (index, item) => item.initItem(index, this.flags[index]!);
    ui.list.itemClick = () => this.refreshRightView();
    ui.list.setVirtual();
    ui.list.numItems = this.flags.length;
    ui.list.addSelection(0);
    this.refreshRightView();
    timer.loop(SECOND, this, this.tick);
  }

  override dispose(): void {
    timer.clear(this, this.tick);
    MessageHelper.offAllCaller(this);
    super.dispose();
  }

  private get shown(): FlagItemData | undefined {
    return this.flags[this.ui.list.selectedIndex];
  }

  private refreshTopItemCount(): void {
    this.ui.coins.refresh();
    this.ui.rags.refresh();
  }

  private tick(): void {
    if (this.shown?.flagType === FlagType.FOR_TIME) this.ui.time.text = this.shown.getUseTimeByType();
  }

  private refreshRightView(): void {
    const { ui, shown: flag } = this;
    ui.hasFlag.selectedIndex = Number(!!flag);
    const row = flag && FlagCfg.getInstance().getItemCfgById(flag.flagID);
    if (!row) return;
    ui.picture.skin = loadItem(row.imageid);
    ui.flagItem.quality = flag.quality;
    ui.flagName.text = row.name;
    ui.time.text = flag.getUseTimeByType();
    ui.flagGetWay.text = row.getway;
    ui.flagInfo.text = row.description;
    ui.flagTraits.title = flag.getEffectTraits();
  }
}

declare module '../../../services' {
  interface Views {
    ManoeuvreFlagView: ManoeuvreFlagView;
  }
}
registerView(ViewConst.Common.MANOEUVREFLAGVIEW, ManoeuvreFlagView);
