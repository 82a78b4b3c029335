/** Tabs of which one is selected, in a row above a panel or in a column at its right side. */
import { Flow } from '../layout/flow';
import { theme } from '../theme/theme';
import type { Button } from '../widgets/Button';
import { sideTab, tab } from './buttons';

export class Tabs extends Flow {
  /** Runs when the player has selected another tab. */
  selectHandler: ((index: number) => void) | null = null;
  private _selectedIndex = 0;

  constructor(
    private readonly side: 'above' | 'right',
    readonly buttons: readonly Button[],
  ) {
    super(side === 'above' ? 'row' : 'column', { gap: side === 'above' ? 8 : theme.step }, buttons);
    buttons.forEach((button, index) => {
      button.onClick(this, this.choose, index);
    });
    this.selectedIndex = 0;
  }

  get selectedIndex(): number {
    return this._selectedIndex;
  }
  set selectedIndex(selected: number) {
    this._selectedIndex = selected;
    this.buttons.forEach((button, index) => {
      button.selected = index === selected;
    });
  }

  private choose(index: number): void {
    if (index === this._selectedIndex) return;
    this.selectedIndex = index;
    this.selectHandler?.(index);
  }

  /** Draws the line beneath tabs above a panel. */
  protected override sizeChanged(): void {
    super.sizeChanged();
    if (this.side !== 'above') return;
    this.graphics.clear().drawRect(0, this.layoutHeight, this.layoutWidth, 2, theme.color.seal);
  }
}

/** `tabs('全部', '前军', '中军')`. */
export const tabs = (...names: readonly string[]) =>
  new Tabs(
    'above',
    names.map((name) => tab(name)),
  );

export const sideTabs = (...names: readonly string[]) => new Tabs('right', names.map(sideTab));
