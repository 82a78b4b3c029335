/** Command window of the title. It contains no commands, because the game continues automatically. */
import { Window_Command } from '../app/windows/list/Window_Command';

const FROM_BOTTOM = 96;

export class Window_TitleCommand extends Window_Command {
  private static _lastCommandSymbol: string | null = null;

  static initCommandPosition(): void {
    Window_TitleCommand._lastCommandSymbol = null;
  }
  static get lastCommandSymbol(): string | null {
    return Window_TitleCommand._lastCommandSymbol;
  }

  override init(): this {
    super.init();
    this.updatePlacement();
    this.openness = 0;
    return this;
  }

  override windowWidth(): number {
    return 0;
  }

  updatePlacement(): void {
    this.place((this.stageWidth - this.width) / 2, this.stageHeight - this.height - FROM_BOTTOM);
  }

  override processOk(): void {}
}
