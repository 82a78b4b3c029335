/** The tab with the shards of heroes. Here the player also picks the hero whose shards he sells at a stall. */
import { playChoice } from '../../../app/sound/playChoice';
import { Functions } from '../../../state/Functions';
import { GameDataManager } from '../../../state/GameDataManager';
import { perLogin } from '../../../state/login';
import type { ActorRow } from '../../../state/rows';
import { openDetails } from '../../../things/openDetails';
import type { Thing } from '../../../things/thing';
import type { UI_EquipUI } from '../layout/UI_EquipUI';
import { GoodsTab, type Told } from './GoodsTab';

interface SoulEntry {
  hero: ActorRow;
  count: number;
}

const text = (index: number, usual: string) => Functions.getMultilingualString(93, index, usual);

class PlayerSoulsLayer extends GoodsTab<SoulEntry> {
  protected override thingOf({ hero, count }: SoulEntry): Thing {
    return { itemID: hero.id, type: 'soul', count };
  }
  protected override tell({ hero, count }: SoulEntry): Told {
    return {
      name: hero.name + text(2, '碎片'),
      caption: text(3, '数量'),
      value: String(count),
      about: `${hero.piece}${text(4, '个')}${hero.name}${text(5, '将魂可招募武将')}${hero.name}`,
      source: Functions.findSoulMapInfo(hero.id),
    };
  }
  protected override explain({ hero }: SoulEntry): void {
    openDetails({ itemID: hero.id, type: 'actor' });
  }
  protected override offer(entry: SoulEntry | undefined): void {
    this.panel.details.Buttton_info_2.visible = !!entry;
    this.panel.details.Button_UseItem.visible = false;
  }

  showTradeSoulLayer(callback: (hero: ActorRow) => void): void {
    const { Button_click } = this.ui;
    Button_click.label = text(6, '寄售');
    Button_click.visible = true;
    Button_click.onClick(null, () => {
      playChoice();
      if (this.selected) callback(this.selected.hero);
    });
  }
}

export class PlayerSoulsController {
  static readonly getInstance = perLogin(() => new PlayerSoulsController());
  private parent: UI_EquipUI | null = null;
  private layer: PlayerSoulsLayer | null = null;

  init(parent: UI_EquipUI): void {
    this.parent = parent;
  }
  showPlayerSoulsLayer(): void {
    if (!this.parent) return;
    this.layer ??= new PlayerSoulsLayer(this.parent);
    const entries = (GameDataManager.$playerInfo.soulitems ?? []).flatMap(({ actorid, count }) => {
      const hero = GameDataManager.getActorsData(actorid);
      return hero && count > 0 ? { hero, count } : [];
    });
    this.layer.setEntries(entries);
  }
  hidePlayerSoulsLayer(): void {
    this.layer?.hide();
    this.layer = null;
  }
  removePlayerSoulsLayer(): void {
    this.hidePlayerSoulsLayer();
    this.parent = null;
  }
  showTradeSoulLayer(callback: (hero: ActorRow) => void): void {
    this.layer?.showTradeSoulLayer(callback);
  }
}
