/** The equipment tab of the older bag: decides what it lists, and serves its buttons. */
import { MessageConst } from '../../../app/bus/MessageConst';
import { MessageHelper } from '../../../app/bus/MessageHelper';
import { toast } from '../../../app/popups/toast';
import { showScreen } from '../../../app/screens/openScreens';
import { playClose } from '../../../app/sound/playChoice';
import { UtilsFunction } from '../../../app/util/UtilsFunction';
import type { Button } from '../../../engine/index';
import { services } from '../../../services';
import { Functions } from '../../../state/Functions';
import { perLogin } from '../../../state/login';
import type { EquipStats } from '../../../state/rows';
import { BagDataManage } from '../../bag/BagDataManage';
import { partWith } from '../../bag/partWith';
import type { EquipsItemData } from '../../bag/queries/types';
import { whereabouts } from '../../bag/queries/types';
import type { UI_EquipUI } from '../layout/UI_EquipUI';
import { EquipLevelupLayer } from '../workshop/EquipLevelupLayer';
import { RecastUI } from '../workshop/RecastUI';
import { FilterEquipLayer } from './FilterEquipLayer';
import { type EquipListEntry, PlayerEquipData, type SortFunction } from './PlayerEquipData';
import { type EquipTabOwner, PlayerEquipLayer, type SaleKind } from './PlayerEquipLayer';

const { WORN, IN_BAG } = whereabouts;

type Codes = readonly [state: number, type: number, quality: number];

export class PlayerEquipController implements EquipTabOwner {
  static readonly getInstance = perLogin(() => new PlayerEquipController());
  private playerEquipData: PlayerEquipData | null = null;
  private parent: UI_EquipUI | null = null;
  private layer: PlayerEquipLayer | null = null;
  private filter: FilterEquipLayer | null = null;
  /** The window in which a piece is strengthened or recast. */
  private work: EquipLevelupLayer | RecastUI | null = null;
  private codes: Codes = [0, 0, 0];
  /** Hero and slot for which pieces are listed, while a hero changes his equipment. */
  private wearer: { actorId: number; slotId: number } | null = null;
  /** Called after each change of a piece, so that the screen of heroes before a battle can show it. */
  _BattleConfigLayerCallBack: (() => void) | null = null;

  // -------------------------------------------------------------- opening and closing

  init(parent: UI_EquipUI): void {
    this.parent = parent;
    this.playerEquipData = this.newData();
    MessageHelper.on(MessageConst.MASSAGE_BAG_REFRESH_BAGVIEW, this, this.piecesChanged);
  }
  private newData(): PlayerEquipData {
    const data = new PlayerEquipData();
    data.setSortFunctionCallBack(this.equipDefaultSortFunction);
    return data;
  }

  showPlayerEquipLayer(): void {
    if (!this.parent) return;
    this.layer ??= new PlayerEquipLayer(this, this.parent);
    this.filter ??= new FilterEquipLayer(this.parent.Panel_equip, (...codes) => this.setFilterType(...codes));
    this.layer.show();
    this.cancelDecomposition();
  }
  hidePlayerEquipLayer(): void {
    this.layer?.hide();
    this.layer = this.filter = null;
  }
  removePlayerEquipLayer(): void {
    MessageHelper.offAllCaller(this);
    this.removeEquipLevelupLayer();
    this.hidePlayerEquipLayer();
    this.parent = this.playerEquipData = this.wearer = null;
    this.codes = [0, 0, 0];
  }

  // -------------------------------------------------------------- the list

  setFilterType(...codes: Codes): void {
    this.codes = codes;
    this.refresh();
  }
  private refresh(): void {
    const entries = this.wearer
      ? this.getEquipWithActorEquip(this.wearer.actorId, this.wearer.slotId, ...this.codes)
      : this.playerEquipData?.sortAllEquipsData(...this.codes);
    this.layer?.setEquipData(entries ?? []);
  }

  /** Pieces for a slot of a hero, counted from 1. The one that he wears comes first. */
  getEquipWithActorEquip(actorId: number, slotId: number, ...codes: Codes): EquipListEntry[] {
    this.playerEquipData ??= this.newData();
    return this.playerEquipData.sortEquipsDataWithActorEquip(actorId, slotId, ...codes);
  }

  /** Usual order of the list, with worn pieces first. */
  readonly equipDefaultSortFunction: SortFunction = (entries, state, type, quality) => {
    const part = (stateCode: number, isWorn: boolean) =>
      state && state !== stateCode
        ? []
        : entries.filter((entry) => !!entry.actorData === isWorn && fits(entry, type, quality));
    return [part(WORN, true), part(IN_BAG, false)].flatMap(UtilsFunction.sortByEtype) as EquipListEntry[];
  };
  /** Order for taking apart: only pieces in the bag, the least valuable first. */
  readonly equipDecompositionSortFunction: SortFunction = (entries, state, type, quality) => {
    if (state === WORN) return [];
    const keys = ['quality', 'basiclevel', 'etypeId', 'lv'] as const;
    return entries
      .filter((entry) => !entry.actorData && fits(entry, type, quality))
      .sort(({ equipData: a }, { equipData: b }) => {
        const key = keys.find((name) => a[name] !== b[name]);
        return key ? (a[key] ?? 0) - (b[key] ?? 0) : 0;
      });
  };

  batchDecomposition(): void {
    this.playerEquipData?.setSortFunctionCallBack(this.equipDecompositionSortFunction);
    this.filter?.lockMenu('state', IN_BAG, true);
    this.layer?.setBatch(true);
  }
  cancelDecomposition(): void {
    this.playerEquipData?.setSortFunctionCallBack(this.equipDefaultSortFunction);
    this.layer?.setBatch(false);
    this.filter?.lockMenu('state', 0, false);
  }

  // -------------------------------------------------------------- picking one piece

  /** Lists the pieces for a slot of a hero. Later updates of the list show the same slot. */
  setEquipWithActorEquip(actorId: number, slotId: number, ...codes: Codes): void {
    this.wearer = { actorId, slotId };
    this.filter?.hideFilterEquipLayer();
    this.setFilterType(...codes);
  }
  setEquipChangeButtton(
    callback: (piece: EquipStats | null) => void,
    label: ((entry: EquipListEntry, button: Button) => void) | null = null,
  ): void {
    this.layer?.showChangeEquipButton(callback, label);
  }
  /** Lets the player pick a piece to sell. The bag is listed in its own order until he changes a filter. */
  showTradeEquipButton(callback: (piece: EquipStats) => void): void {
    this.filter?.lockMenu('state', IN_BAG, false);
    // The list begins with its first piece, and not with the one that came first in another order.
    this.layer?.setEquipData([]);
    this.layer?.setEquipData(this.playerEquipData!.getAllEquipsWithOutWear());
    this.layer?.showTradeEquipButton(callback);
  }

  // -------------------------------------------------------------- work on pieces

  /** Updates the list, the open window, and the screen of heroes before a battle. */
  private piecesChanged(): void {
    this.refresh();
    this.work?.draw();
    this._BattleConfigLayerCallBack?.();
  }

  clickSellCallback(pieces: readonly EquipStats[], kind: SaleKind, isBatch: boolean): void {
    const bag = BagDataManage.getInstance();
    partWith(
      pieces.flatMap(({ selfID = 0 }) => bag.getEquipDataBySelfId(selfID) ?? []),
      kind,
      isBatch,
    );
  }

  showEquipLevelupLayer(piece: EquipStats): void {
    this.open((close) => new EquipLevelupLayer(piece as EquipsItemData, close));
  }
  showResetLayer(piece: EquipStats): void {
    if (!piece.newequip) return toast(Functions.getMultilingualString(46, 1, '该装备无法重铸'));
    this.open((close) => new RecastUI(piece as EquipsItemData, close));
  }
  private open(make: (close: () => void) => EquipLevelupLayer | RecastUI): void {
    const close = () => this.removeEquipLevelupLayer();
    if (!this.work) this.work = showScreen(make(close), close);
  }
  removeEquipLevelupLayer(): void {
    if (!this.work) return;
    playClose();
    this.work.destroy();
    this.work = null;
  }
  showEquipDetailLayer({ id, itemtype = 'weapon' }: EquipStats): void {
    services.EquipDetailsController.getInstance().showEquipDetailLayer(id, itemtype);
  }
}

const fits = ({ equipData }: EquipListEntry, type: number, quality: number): boolean =>
  (!type || equipData.etypeId === type) && (!quality || equipData.quality === quality);

declare module '../../../services' {
  interface Services {
    PlayerEquipController: typeof PlayerEquipController;
  }
}
services.PlayerEquipController = PlayerEquipController;
