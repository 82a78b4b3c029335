/** Base of the older bag's tabs for items, shards and fragments, which share one sheet. */
import { playChoice } from '../../../app/sound/playChoice';
import type { Thing } from '../../../things/thing';
import type { PropPanel, UI_EquipUI } from '../layout/UI_EquipUI';

/** Texts that describe an entry. */
export interface Told {
  name: string;
  caption: string;
  value: string;
  about: string;
  /** Place where more of the thing is found; empty if that is not known. */
  source?: string;
  /** Picture of the field that it becomes; only seedlings have one. */
  field?: string;
}

export abstract class GoodsTab<Entry> {
  protected readonly panel: PropPanel;
  private entries: readonly Entry[] = [];
  private selectedIndex = -1;

  constructor(protected readonly ui: UI_EquipUI) {
    this.panel = ui.Panel_prop;
    const { ListView_parent_prop: list, details } = this.panel;
    // The sheet still shows the goods of the tab before this one.
    list.array = [];
    list.renderHandler = (cell, index) => {
      cell.show(this.thingOf(this.entries[index]!), { selected: index === this.selectedIndex });
    };
    list.clickHandler = (index) => {
      playChoice();
      this.select(index);
    };
    details.Buttton_info_2.onClick(null, () => {
      if (this.selected) this.explain(this.selected);
    });
    ui.Button_click.visible = false;
  }

  /** Picture and count of an entry in the list. */
  protected abstract thingOf(entry: Entry): Thing;
  protected abstract tell(entry: Entry): Told;
  /** Opens the details of an entry. Only some tabs have more to tell. */
  protected explain(_entry: Entry): void {}
  /** Shows the buttons that make sense for an entry. */
  protected abstract offer(entry: Entry | undefined): void;

  get selected(): Entry | undefined {
    return this.entries[this.selectedIndex];
  }

  /** Lists the entries. The selection keeps its place, or moves up if that was the last entry. */
  setEntries(entries: readonly Entry[]): void {
    const { ListView_parent_prop: list } = this.panel;
    const scrollBar = list.scrollBar;
    this.entries = entries;
    list.array = entries;
    this.select(Math.min(Math.max(this.selectedIndex, 0), entries.length - 1));
    list.scrollBar = scrollBar;
    this.panel.visible = true;
  }
  hide(): void {
    this.panel.visible = this.ui.Button_click.visible = false;
  }

  private select(index: number): void {
    this.selectedIndex = index;
    this.panel.ListView_parent_prop.refresh();
    this.showDetail();
  }
  private showDetail(): void {
    const { details } = this.panel;
    const { selected } = this;
    details.showsAny(!!selected);
    this.offer(selected);
    if (!selected) return;
    const { name, caption, value, about, source = '', field = '' } = this.tell(selected);
    details.Image_Actor.show(this.thingOf(selected));
    details.Text_name_1_prop.text = name;
    details.Text_attr_bg_prop.text = caption;
    details.Text_attr_prop.text = value;
    details.about.write('简介', about);
    details.source.visible = source !== '';
    details.source.write('获取途径', source);
    details.showField(field);
  }
}
