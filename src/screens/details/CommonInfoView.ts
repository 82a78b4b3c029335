/** The popup that describes one thing. */
import { ViewConst } from '../../app/bus/ViewConst';
import { type FlagRecord, getEffectTraits, getFlagType } from '../../app/popups/flagTexts';
import { ActorsCfg } from '../../app/readers/ActorsCfg';
import { ArmorsCfg, WeaponsCfg } from '../../app/readers/EquipCfg';
import { descriptionRun } from '../../app/readers/effectTexts';
import { ItemsCfg } from '../../app/readers/ItemsCfg';
import { loadItem } from '../../app/resources/addresses';
import { BaseView } from '../../app/screens/BaseView';
import { registerView } from '../../app/screens/RegClassController';
import { LanguageManager } from '../../app/util/LanguageManager';
import { UtilsFunction } from '../../app/util/UtilsFunction';
import { services } from '../../services';
import { Functions } from '../../state/Functions';
import { ClassesCfg } from '../../state/readers/ClassesCfg';
import { FlagCfg } from '../../state/readers/FlagCfg';
import { type CommonInfoUI, PAGES } from './CommonInfo';

export interface InfoParameters {
  itemId: number | string;
  itemType: string;
  flagStateData?: FlagRecord;
}

/** Columns for the eight values of a hero. */
const COLUMNS = 4;
const PACKAGE = 'view/commonview/commoninfoview/commoninfoview';
const text = (key: string, ...values: unknown[]) => LanguageManager.getlocal(`CommonInfoView${key}`, values);

export class CommonInfoView extends BaseView<InfoParameters> {
  itemId = 0;
  itemType = '';

  override getResourceList(): string[] {
    return [...super.getResourceList(), PACKAGE];
  }

  /** Lies above the item details and the popups that open it. */
  override getZOrder(): number {
    return 200;
  }

  override initView(): void {
    this.itemId = Number(this.viewData.itemId);
    this.itemType = this.viewData.itemType;
    const popup = this.showInMiddle(this.createComponent<CommonInfoUI>(PACKAGE, 'CommonInfoView'));
    popup.closeBtn.onClick(this, this.closeView);
    const pages: Record<string, (popup: CommonInfoUI) => void> = {
      weapon: this.initEquipView,
      armor: this.initEquipView,
      item: this.initItemView,
      soul: this.initSoulView,
      flag: this.initFlagView,
    };
    pages[this.itemType]?.call(this, popup);
  }

  private initEquipView(popup: CommonInfoUI): void {
    const row =
      this.itemType === 'weapon'
        ? WeaponsCfg.getInstance().getWeaponsItemCfgById(this.itemId)
        : ArmorsCfg.getInstance().getArmorsItemCfgById(this.itemId);
    if (!row) return;
    const kind = UtilsFunction.getEquipType({ ...row, itemtype: this.itemType });
    this.fillTop(popup, PAGES.equipment, row.quality, row.name, text('EquipType', kind));
    popup.equip.write(text('Title1'), descriptionRun(row.description));
  }

  private initItemView(popup: CommonInfoUI): void {
    const row = ItemsCfg.getInstance().getItemById(this.itemId);
    if (!row) return;
    const kind = text('ItemType', LanguageManager.getlocal(`common-ItemType-${row.itypeId}`));
    this.fillTop(popup, PAGES.item, row.quality, row.name, kind);
    popup.thing.write(text('ItemTitle1'), descriptionRun(row.info));
  }

  private initSoulView(popup: CommonInfoUI): void {
    const heroes = ActorsCfg.getInstance();
    const row = heroes.getActorsItemCfgById(this.itemId);
    if (!row) return;
    const job = text('ActorClassType', ClassesCfg.getInstance().getClassesCfgForId(row.classId)?.name ?? '');
    this.fillTop(popup, PAGES.soul, row.quality, Functions.getItemName(this.itemId, 'soul'), job);
    const [values, story, source] = popup.soul;
    const seconds = heroes.getActorAttribute2(this.itemId);
    const all = heroes
      .getActorAttribute1(this.itemId)
      .flatMap((first, index) => [first, ...seconds.slice(index, index + 1)]);
    const [column, ...columns] = Array.from({ length: COLUMNS }, (_, at) =>
      all.filter((_, index) => index % COLUMNS === at).join('<br>'),
    );
    values.write(text('SoulTitle1'), column!, false, ...columns);
    story.write(text('SoulTitle2'), descriptionRun(row.profile));
    source.write(text('SoulTitle3'), descriptionRun(Functions.findSoulMapInfo(this.itemId)));
  }

  private initFlagView(popup: CommonInfoUI): void {
    const drill = services.ManoeuvreDataBranchManage?.getInstance();
    const flag: FlagRecord | undefined =
      this.viewData.flagStateData ?? drill?.getFlagDataBySelfId(String(this.viewData.itemId));
    const row = flag && FlagCfg.getInstance().getItemCfgById(flag.flagID);
    if (!row) return;
    this.fillTop(popup, PAGES.flag, flag.quality, row.name, getFlagType(flag));
    popup.item.image_item_2.skin = loadItem(row.imageid);
    const [effects, story] = popup.flag;
    effects.write(text('FlagTitle1'), getEffectTraits(flag));
    story.write(text('FlagTitle2'), descriptionRun(row.description));
  }

  private fillTop(popup: CommonInfoUI, page: number, quality: number, name: string, kind: string): void {
    popup.type.selectedIndex = page;
    popup.item.show({ itemID: this.itemId, type: this.itemType }, quality, name, '');
    popup.kind.text = kind;
  }
}

declare module '../../services' {
  interface Views {
    CommonInfoView: CommonInfoView;
  }
}
registerView(ViewConst.Popup.COMMONINFOVIEW, CommonInfoView);
