/**
 * The equipment tab of the older bag: a list, the description of one piece, and buttons for one piece or for many at
 * once. For other features the player picks a piece here, to sell it or to wear it.
 */
import { playChoice } from '../../../app/sound/playChoice';
import type { Button } from '../../../engine/index';
import { Functions } from '../../../state/Functions';
import type { EquipStats } from '../../../state/rows';
import type { BagCell } from '../../../things/shelves/BagCell';
import { showPiece } from '../../bag/pages/showPiece';
import { DECOMPOSE, RESTORE } from '../../bag/popups/BagDecomposePopupView';
import type { EquipsItemData } from '../../bag/queries/types';
import type { UI_EquipUI } from '../layout/UI_EquipUI';
import type { EquipListEntry } from './PlayerEquipData';

export type SaleKind = typeof DECOMPOSE | typeof RESTORE;

const TEXTS = 91;

/** Operations that the tab needs from its controller. */
export interface EquipTabOwner {
  clickSellCallback(pieces: readonly EquipStats[], kind: SaleKind, isBatch: boolean): void;
  batchDecomposition(): void;
  cancelDecomposition(): void;
  showEquipLevelupLayer(piece: EquipStats): void;
  showResetLayer(piece: EquipStats): void;
  showEquipDetailLayer(piece: EquipStats): void;
}

type Mode = 'usual' | 'batch' | 'trade' | 'change';
type Labelled = (entry: EquipListEntry, button: Button) => void;

const text = (index: number, usual: string) => Functions.getMultilingualString(TEXTS, index, usual);

export class PlayerEquipLayer {
  private entries: readonly EquipListEntry[] = [];
  private cursor = -1;
  /** Pieces that are ticked to be taken apart, in the order in which they were chosen. */
  private readonly selection = new Set<EquipStats>();
  private mode: Mode = 'usual';
  /** Labels the button that puts the shown piece on or takes it off. */
  private labelChange: Labelled | null = null;

  constructor(
    private readonly controller: EquipTabOwner,
    private readonly ui: UI_EquipUI,
  ) {
    const { ListView_parent, Button_allsell, details } = ui.Panel_equip;
    ListView_parent.array = [];
    ListView_parent.renderHandler = (cell, index) => this.onRender(cell, index);
    ListView_parent.clickHandler = (index) => this.clickEntry(index);
    Button_allsell.onClick(null, () =>
      this.mode === 'batch' ? controller.cancelDecomposition() : controller.batchDecomposition(),
    );
    const tools = [
      [details.Button_equipup, () => (this.mode === 'batch' ? this.selectAll() : this.with('showEquipLevelupLayer'))],
      [details.Button_reset, () => this.with('showResetLayer')],
      [details.Buttton_info, () => this.with('showEquipDetailLayer')],
      [details.Button_sell, () => this.sell(DECOMPOSE)],
      [details.Button_restore, () => this.sell(RESTORE)],
    ] as const;
    for (const [button, act] of tools) {
      button.onClick(null, () => {
        playChoice();
        act();
      });
    }
  }

  show(): void {
    this.ui.Panel_equip.visible = true;
  }
  hide(): void {
    this.ui.Panel_equip.visible = this.ui.Button_click.visible = false;
  }

  private get current(): EquipListEntry | undefined {
    return this.entries[this.cursor];
  }
  private with(act: 'showEquipLevelupLayer' | 'showResetLayer' | 'showEquipDetailLayer'): void {
    if (this.current) this.controller[act](this.current.equipData);
  }

  // ---------------------------------------------------------------- the list

  /** Lists entries. The same piece stays described, as long as it is listed. */
  setEquipData(entries: readonly EquipListEntry[]): void {
    const shown = this.current?.equipData;
    const index = entries.findIndex(({ equipData }) => equipData === shown);
    this.entries = entries;
    this.cursor = index >= 0 ? index : Math.min(Math.max(this.cursor, 0), entries.length - 1);
    if (this.mode === 'batch') this.keepListed();
    else this.defaultSelect();
    const { ListView_parent } = this.ui.Panel_equip;
    ListView_parent.array = entries;
    ListView_parent.addSelection(this.cursor, true);
    this.showDetail();
  }

  /** Unticks pieces that are no longer listed. Nothing may be taken apart that the player can't see. */
  private keepListed(): void {
    const listed = new Set(this.entries.map(({ equipData }) => equipData));
    for (const piece of this.selection) if (!listed.has(piece)) this.selection.delete(piece);
  }
  /** Chooses the shown piece, unless a hero wears it: it would have to be taken off first. */
  private defaultSelect(): void {
    const { current } = this;
    this.selection.clear();
    if (current && !current.actorData) this.selection.add(current.equipData);
  }

  private onRender(cell: BagCell, index: number): void {
    const { equipData: piece, actorData } = this.entries[index]!;
    const { id, itemtype = 'weapon', quality, lv = 1 } = piece;
    const thing = { itemID: id, type: itemtype, quality, name: actorData?.name ?? '' };
    cell.show(thing, { count: lv > 1 ? `+${lv - 1}` : '', selected: index === this.cursor });
    cell.tick(this.mode === 'batch' ? this.selection.has(piece) : null);
  }

  private clickEntry(index: number): void {
    playChoice();
    this.select(index);
  }
  private select(index: number): void {
    const entry = this.entries[index];
    if (!entry) return;
    this.cursor = index;
    if (this.mode !== 'batch') this.defaultSelect();
    else if (!this.selection.delete(entry.equipData)) this.selection.add(entry.equipData);
    this.ui.Panel_equip.ListView_parent.refresh();
    this.showDetail();
  }

  // ---------------------------------------------------------------- one piece

  showDetail(): void {
    const { details } = this.ui.Panel_equip;
    const { current } = this;
    showPiece(details, (current?.equipData as EquipsItemData | undefined) ?? null);
    this.offer();
    if (current && this.mode === 'change') this.labelChange?.(current, details.Button_sell);
  }

  /** Shows the buttons that make sense now. */
  private offer(): void {
    const { mode, ui } = this;
    const { details, Button_allsell } = ui.Panel_equip;
    const { Button_equipup, Button_reset, Button_restore, Button_sell } = details;
    const recasts = Functions.isRPG() && (mode === 'usual' || mode === 'change');
    const tools = [Button_equipup, Button_sell, Button_restore, ...(recasts ? [Button_reset] : [])];
    if (!this.current) details.offers();
    else if (mode === 'trade') details.offersSale(ui.Button_click);
    else details.offers(...tools);
    Button_allsell.visible = mode === 'usual' || mode === 'batch';
  }

  // ---------------------------------------------------------------- taking apart, restoring

  private sell(kind: SaleKind): void {
    const isBatch = this.mode === 'batch';
    const chosen = isBatch ? [...this.selection] : this.current ? [this.current.equipData] : [];
    this.controller.clickSellCallback(chosen, kind, isBatch);
  }

  // ---------------------------------------------------------------- several pieces at once

  setBatch(isBatch: boolean): void {
    const { details, Button_allsell, ListView_parent } = this.ui.Panel_equip;
    this.mode = isBatch ? 'batch' : 'usual';
    details.Button_equipup.label = isBatch ? text(31, '一键选中') : text(33, '强化');
    Button_allsell.label = isBatch ? text(32, '取消') : text(34, '批量');
    if (!isBatch) this.defaultSelect();
    ListView_parent.refresh();
    this.offer();
  }
  /** Ticks all pieces, or unticks them when all are ticked. */
  private selectAll(): void {
    const all = this.entries.map(({ equipData }) => equipData);
    const isFull = all.every((piece) => this.selection.has(piece));
    this.selection.clear();
    if (!isFull) for (const piece of all) this.selection.add(piece);
    this.ui.Panel_equip.ListView_parent.refresh();
  }

  // ---------------------------------------------------------------- picking one piece

  showTradeEquipButton(callback: (piece: EquipStats) => void): void {
    const { Button_click } = this.ui;
    this.mode = 'trade';
    Button_click.label = text(23, '寄 售');
    this.ui.Panel_equip.showSale(Button_click);
    Button_click.onClick(null, () => {
      if (this.current && !this.current.actorData) callback(this.current.equipData);
    });
    this.offer();
  }

  /** Lets the player pick a piece to wear. The callback gets the piece, or null to take off what the hero wears. */
  showChangeEquipButton(callback: (piece: EquipStats | null) => void, label: Labelled | null): void {
    const { Button_sell } = this.ui.Panel_equip.details;
    this.mode = 'change';
    this.labelChange = label;
    Button_sell.label = text(22, '换 装');
    Button_sell.onClick(null, () => {
      if (this.current) callback(this.current.actorData ? null : this.current.equipData);
    });
    this.showDetail();
  }
}
