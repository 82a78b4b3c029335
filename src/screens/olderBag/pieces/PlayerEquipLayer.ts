/**
 * The equipment tab of the older bag: a list, what there is to know about one piece, and what can be done with it or with
 * many at once. Other features have a piece picked here, to sell it or to wear it.
 */
import { playChoice } from '../../../app/sound/playChoice';
import type { Button } from '../../../engine/index';
import { Functions } from '../../../state/Functions';
import type { EquipStats } from '../../../state/rows';
import type { BagCell } from '../../../things/shelves/BagCell';
import { BagDataManage } from '../../bag/BagDataManage';
import { showPiece } from '../../bag/pages/showPiece';
import { DECOMPOSE, RESTORE } from '../../bag/popups/BagDecomposePopupView';
import type { EquipsItemData } from '../../bag/queries/types';
import type { UI_EquipUI } from '../layout/UI_EquipUI';
import type { EquipListEntry } from './PlayerEquipData';

export type SaleKind = typeof DECOMPOSE | typeof RESTORE;

const TEXTS = 91;

/** What the tab asks of its controller. */
export interface EquipTabOwner {
  clickSellCallback(pieces: readonly EquipStats[], kind: SaleKind, isBatch: boolean): void;
  batchDecomposition(): void;
  cancelDecomposition(): void;
  showEquipLevelupLayer(piece: EquipStats): void;
  showResetLayer(piece: EquipStats): void;
  showEquipDetailLayer(piece: EquipStats): void;
}

type Mode = 'usual' | 'batch' | 'trade' | 'change';
/** Where the line-up is asked whether a piece would be worth wearing. */
const SHOWS_BETTER: readonly Mode[] = ['usual', 'trade'];
type Labelled = (entry: EquipListEntry, button: Button) => void;

const text = (index: number, usual: string) => Functions.getMultilingualString(TEXTS, index, usual);

export class PlayerEquipLayer {
  private entries: readonly EquipListEntry[] = [];
  private cursor = -1;
  /** What is ticked while many are taken apart, in the order in which it was chosen. */
  private readonly selection = new Set<EquipStats>();
  private mode: Mode = 'usual';
  /** Names the button by which the entry that shows is put on or taken off. */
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

  /** Goes on telling of the same piece while it is listed. */
  setEquipData(entries: readonly EquipListEntry[]): void {
    const shown = this.current?.equipData;
    const place = entries.findIndex(({ equipData }) => equipData === shown);
    this.entries = entries;
    this.cursor = place >= 0 ? place : Math.min(Math.max(this.cursor, 0), entries.length - 1);
    if (this.mode === 'batch') this.keepListed();
    else this.defaultSelect();
    const { ListView_parent } = this.ui.Panel_equip;
    ListView_parent.array = entries;
    ListView_parent.addSelection(this.cursor, true);
    this.showDetail();
  }

  /** Nothing is taken apart that the player can't see. */
  private keepListed(): void {
    const listed = new Set(this.entries.map(({ equipData }) => equipData));
    for (const piece of this.selection) if (!listed.has(piece)) this.selection.delete(piece);
  }
  /** What a hero wears has to be taken off first. */
  private defaultSelect(): void {
    const { current } = this;
    this.selection.clear();
    if (current && !current.actorData) this.selection.add(current.equipData);
  }

  private onRender(cell: BagCell, index: number): void {
    const { equipData: piece, actorData } = this.entries[index]!;
    const { id, itemtype = 'weapon', quality, lv = 1 } = piece;
    const thing = { itemID: id, type: itemtype, quality, name: actorData?.name ?? '' };
    const isBetter = !actorData && SHOWS_BETTER.includes(this.mode) && BagDataManage.getInstance().isBetter(piece);
    const mark = isBetter ? '优' : '';
    cell.show(thing, { count: lv > 1 ? `+${lv - 1}` : '', selected: index === this.cursor, mark });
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

  /** The buttons that make sense now. */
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

  // ---------------------------------------------------------------- many at once

  setBatch(isBatch: boolean): void {
    const { details, Button_allsell, ListView_parent } = this.ui.Panel_equip;
    this.mode = isBatch ? 'batch' : 'usual';
    details.Button_equipup.label = isBatch ? text(31, '一键选中') : text(33, '强化');
    Button_allsell.label = isBatch ? text(32, '取消') : text(34, '批量');
    if (!isBatch) this.defaultSelect();
    ListView_parent.refresh();
    this.offer();
  }
  /** Ticks all, or none once all are ticked. */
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

  /** Hands on the piece to put on, or null to take off what the hero wears. */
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
