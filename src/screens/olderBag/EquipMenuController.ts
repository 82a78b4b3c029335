/**
 * Opens the older bag, in which the player picks a thing: what a hero puts on before a battle, what is sold at a stall,
 * planted, handed back or given to a hero.
 */
import { showScreen } from '../../app/screens/openScreens';
import { playChoice, playClose } from '../../app/sound/playChoice';
import type { Button } from '../../engine/index';
import { services } from '../../services';
import { perLogin } from '../../state/login';
import { ObjectManager } from '../../state/ObjectManager';
import type { ActorRow, EquipStats, ItemRow } from '../../state/rows';
import { EquipMenuLayer } from './EquipMenuLayer';
import { PlayerEquipFragmentsController } from './goods/PlayerEquipFragmentsController';
import { PlayerItemController } from './goods/PlayerItemController';
import { PlayerSoulsController } from './goods/PlayerSoulsController';
import { PlayerEquipController } from './pieces/PlayerEquipController';
import type { EquipListEntry } from './pieces/PlayerEquipData';

const pieces = () => PlayerEquipController.getInstance();
const items = () => PlayerItemController.getInstance();
const souls = () => PlayerSoulsController.getInstance();
const fragments = () => PlayerEquipFragmentsController.getInstance();

export class EquipMenuController {
  static readonly getInstance = perLogin(() => new EquipMenuController());
  private layer: EquipMenuLayer | null = null;

  isVisible(): boolean {
    return !!this.layer?.isVisible();
  }

  /** Opens the bag at a tab: 0 equipment, 1 items, 2 shards, 3 fragments. */
  showMenuLayer(index: number): void {
    if (this.layer) return;
    const layer = this.open();
    for (const tab of [pieces(), items(), souls(), fragments()]) tab.init(layer.getMenuNode());
    layer.selectedMenu(index);
  }
  private open(): EquipMenuLayer {
    const close = () => this.closeMenuLayer();
    this.layer = showScreen(new EquipMenuLayer((index) => this.clickMenu(index), close), close);
    return this.layer;
  }

  closeMenuLayer(): void {
    if (!this.layer) return;
    playClose();
    this.removeLayer();
    const page = services.HeroInfoController?.getInstance();
    if (page?.isExistLayer()) {
      page.refreshBasePanel();
      page.showProPeryWithOutSound(false);
    }
    services.PlayerInfoController?.getInstance().setRefreshCe();
  }
  private removeLayer(): void {
    pieces().removePlayerEquipLayer();
    items().removePlayerItemLayer();
    souls().removePlayerSoulsLayer();
    fragments().removePlayerEquipFragmentsLayer();
    this.layer?.destroy();
    this.layer = null;
  }

  clickMenu(index: number): void {
    playChoice();
    const tabs = [
      [() => pieces().hidePlayerEquipLayer(), () => pieces().showPlayerEquipLayer()],
      [() => items().hidePlayerItemLayer(), () => items().showPlayerItemLayer()],
      [() => souls().hidePlayerSoulsLayer(), () => souls().showPlayerSoulsLayer()],
      [() => fragments().hidePlayerEquipFragmentsLayer(), () => fragments().showPlayerEquipFragmentsLayer()],
    ] as const;
    tabs.forEach(([hide], tabIndex) => {
      if (tabIndex !== index) hide();
    });
    tabs[index]?.[1]();
  }

  // -------------------------------------------------------------- a piece of equipment

  /** Lists the pieces for a slot of a hero. `state`, `type` and `quality` are codes of the filters. */
  showChangeEquipLayer(actorId: number, slotId: number, state: number, type: number, quality: number): void {
    pieces().setEquipWithActorEquip(actorId, slotId, state, type, quality);
    this.layer?.hideMenuButton();
  }
  /** Sets what happens with the picked piece. The callback gets null to take off what the hero wears. */
  setChangeButton(
    callback: (piece: EquipStats | null) => void,
    label?: (entry: EquipListEntry, button: Button) => void,
  ): void {
    pieces().setEquipChangeButtton(callback, label);
  }
  showTradeEquipLayer(callback: (piece: EquipStats) => void): void {
    pieces().showTradeEquipButton(callback);
    this.layer?.hideMenuButton();
    this.headSale();
  }

  // -------------------------------------------------------------- an item, or the shards of a hero

  /**
   * Lists the seedlings. With `callback`, the picked one is planted. Without it, the caller then calls one of the next
   * two operations, which say what a seedling is picked for.
   */
  showZhuanYuanItems(callback?: ((item: ItemRow) => void) | null | false): void {
    this.openItems();
    items().showZhuanYuanItemLayer();
    if (!callback) return;
    this.layer!.getMenuNode().heading.text = '种 植';
    items().showZhongzhiButton(callback);
  }
  showTradeItemLayer(callback: (item: ItemRow) => void): void {
    items().showTradeItemButton(callback);
    this.headSale();
  }
  showFenJieLayer(callback: (item: ItemRow) => void): void {
    items().showFenJieButton(callback);
  }
  showTreasureItems(heroId: number): void {
    this.openItems();
    this.layer!.getMenuNode().heading.text = `赠礼 · ${ObjectManager.$gameActors.actor(heroId).name}`;
    items().showTreasureItemLayer();
    items().showUseTreasureButton(heroId);
  }
  private openItems(): void {
    this.removeLayer();
    const layer = this.open();
    layer.hideMenuButton();
    items().init(layer.getMenuNode());
  }
  showTradeSoulLayer(callback: (hero: ActorRow) => void): void {
    souls().showTradeSoulLayer(callback);
    this.layer?.hideMenuButton();
    this.headSale();
  }
  private headSale(): void {
    if (this.layer) this.layer.getMenuNode().heading.text = '寄 售';
  }
}

declare module '../../services' {
  interface Services {
    EquipMenuController: typeof EquipMenuController;
  }
}
services.EquipMenuController = EquipMenuController;
