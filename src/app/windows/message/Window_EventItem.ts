/** Lets the player choose an item that a person in a story has asked for. */
import { darkPanel } from '../../../engine/controls/sheets';
import { DataController } from '../../../state/DataController';
import { GameDataManager } from '../../../state/GameDataManager';
import type { ItemRow } from '../../../state/rows';
import { Window_ItemList } from '../list/Window_ItemList';
import type { MessageOwner } from './MessageOwner';

/** Distance from the edge of the stage. */
const EDGE = 14;

export class Window_EventItem extends Window_ItemList {
  private _messageWindow!: MessageOwner;

  initMessageWindow(messageWindow: MessageOwner): this {
    this._messageWindow = messageWindow;
    return this;
  }

  override init(): this {
    super.init();
    const { panelLeft } = this._messageWindow;
    this.move(panelLeft, 0, this.stageWidth - panelLeft * 2, this.windowHeight());
    this.layPanel(darkPanel().at({ left: 0, right: 0, top: 0, bottom: 0 }));
    this.openness = 0;
    this.deactivate();
    this.setHandler('ok', () => this.onOk());
    this.setHandler('cancel', () => this.onCancel());
    return this;
  }

  windowHeight(): number {
    return this.fittingHeight(this.numVisibleRows());
  }
  numVisibleRows(): number {
    return 4;
  }

  start(): void {
    this.refresh();
    this.updatePlacement();
    this.select(0);
    this.open();
    this.activate();
  }

  updatePlacement(): void {
    const isAbove = this._messageWindow.y >= this.stageHeight / 2;
    this.y = isAbove ? EDGE : this.stageHeight - this.height - EDGE;
  }

  override includes(item: ItemRow | null): boolean {
    return GameDataManager.isItem(item) && item.itypeId === GameDataManager.gameMessage.itemChoiceItypeId();
  }
  override isEnabled(): boolean {
    return true;
  }

  /** With an empty list, a tap continues the story, since a mouse has no way to cancel. */
  override onTouch(triggered: boolean): void {
    if (triggered && !this.maxItems()) this.processCancel();
    else super.onTouch(triggered);
  }

  onOk(): void {
    this.finish(this.item()?.id ?? 0);
  }
  onCancel(): void {
    this.finish(0);
  }

  private finish(id: number): void {
    DataController.setVariablesValue(GameDataManager.gameMessage.itemChoiceVariableId(), id);
    this._messageWindow.terminateMessage();
    this.close();
  }
}
