/** A list of commands. The symbol of a command determines its handler. */
import { Window_Selectable } from './Window_Selectable';

interface Command {
  name: string;
  symbol: string;
  enabled: boolean;
  ext: unknown;
}

export class Window_Command extends Window_Selectable {
  _list: Command[] = [];

  override init(): this {
    super.init();
    this.clearCommandList();
    this.makeCommandList();
    this.move(0, 0, this.windowWidth(), this.windowHeight());
    this.refresh();
    this.select(0);
    this.activate();
    return this;
  }

  windowWidth(): number {
    return 240;
  }
  windowHeight(): number {
    return this.fittingHeight(this.numVisibleRows());
  }
  numVisibleRows(): number {
    return Math.ceil(this.maxItems() / this.maxCols());
  }
  override maxItems(): number {
    return this._list.length;
  }

  clearCommandList(): void {
    this._list = [];
  }
  makeCommandList(): void {}
  addCommand(name: string, symbol: string, enabled = true, ext: unknown = null): void {
    this._list.push({ name, symbol, enabled, ext });
  }

  commandName(index: number): string {
    return this._list[index]!.name;
  }
  commandSymbol(index: number): string {
    return this._list[index]!.symbol;
  }
  isCommandEnabled(index: number): boolean {
    return this._list[index]!.enabled;
  }
  currentData(): Command | null {
    return this._list[this.index()] ?? null;
  }
  override isCurrentItemEnabled(): boolean {
    return this.currentData()?.enabled ?? false;
  }
  currentSymbol(): string | null {
    return this.currentData()?.symbol ?? null;
  }
  currentExt(): unknown {
    return this.currentData()?.ext ?? null;
  }

  findSymbol(symbol: string): number {
    return this._list.findIndex((command) => command.symbol === symbol);
  }
  selectSymbol(symbol: string): void {
    this.select(Math.max(this.findSymbol(symbol), 0));
  }
  findExt(ext: unknown): number {
    return this._list.findIndex((command) => command.ext === ext);
  }
  selectExt(ext: unknown): void {
    this.select(Math.max(this.findExt(ext), 0));
  }

  override drawItem(index: number): void {
    const { x, y, width } = this.itemRectForText(index);
    this.resetTextColor();
    this.changePaintOpacity(this.isCommandEnabled(index));
    this.drawText(this.commandName(index), x, y, width, this.itemTextAlign());
  }
  itemTextAlign(): 'left' | 'center' | 'right' {
    return 'left';
  }

  /** Always true. A command without any handler can be confirmed, too; the window then stays active. */
  override isOkEnabled(): boolean {
    return true;
  }
  override callOkHandler(): void {
    const symbol = this.currentSymbol();
    if (symbol && this.isHandled(symbol)) this.callHandler(symbol);
    else if (this.isHandled('ok')) super.callOkHandler();
    else this.activate();
  }

  override refresh(): void {
    this.clearCommandList();
    this.makeCommandList();
    this.createContents();
    super.refresh();
  }
}
