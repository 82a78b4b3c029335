/** The roster: cards of all free heroes in the usual order, and buttons that filter them. */
import { BaseLayer } from '../../../app/screens/BaseLayer';
import { UtilsFunction } from '../../../app/util/UtilsFunction';
import type { Button } from '../../../engine/index';
import { timer } from '../../../engine/time/frames';
import { services } from '../../../services';
import { Functions } from '../../../state/Functions';
import { GameDataManager } from '../../../state/GameDataManager';
import { LEADER } from '../../../state/ids';
import { portraitOf } from '../cards/HeroCard';
import { HeroRedPoint } from '../HeroRedPoint';
import { inListOrder } from '../listOrder';
import { HeroInfoController } from '../page/HeroInfoController';
import type { HeroMainController } from './HeroMainController';
import type { Hero } from './HeroMainData';
import { type RosterCell, UI_Shy_HeroUI } from './UI_Shy_HeroUI';

const COLUMNS = 5;
const ROWS_IN_VIEW = 2;
const PULSE = { step: 0.01, least: 0.5 };

type Name = keyof UI_Shy_HeroUI;

/** Filter buttons and their values, which count from 1. */
const QUALITIES = [
  ['Button_all', 1],
  ['Button_red', 7],
  ['Button_glod', 6],
  ['Button_orange', 5],
  ['Button_purple', 4],
  ['Button_blue', 3],
  ['Button_green', 2],
] as const satisfies readonly (readonly [Name, number])[];
const CAMPS = [
  ['Button_yin', 1],
  ['Button_wei', 2],
  ['Button_shu', 3],
  ['Button_wu', 4],
  ['Button_qun', 5],
] as const satisfies readonly (readonly [Name, number])[];

export class HeroMainLayer extends BaseLayer {
  private readonly ui = this.addChild(new UI_Shy_HeroUI());
  private heroes: readonly Hero[] = [];
  private flag = true;

  constructor(private readonly _controller: HeroMainController) {
    super();
    const ui = this.ui;
    ui.Button_close.onClick(this, this.closeLayer);
    ui.Button_default.onClick(null, () => _controller.showHeroDefault());
    ui.Button_quality.onClick(null, () => _controller.showHeroByQuality());
    ui.Button_race.onClick(null, () => _controller.showHeroByRace());
    for (const [name, quality] of QUALITIES) ui[name].onClick(null, () => _controller.filterData(quality, 0));
    for (const [name, camp] of CAMPS) ui[name].onClick(null, () => _controller.filterData(0, camp));
    ui.List_hero.renderHandler = (cell, index) => this.onRender(cell, index);
    ui.List_hero.selectHandler = (index) => this.onSelect(index);
    this.diselectAllButton();
  }

  getVisble(): boolean {
    return this.ui.visible;
  }
  get list() {
    return this.ui.List_hero;
  }

  // ---------------------------------------------------------------- the list

  setHeroData(heroes: readonly Hero[]): void {
    this.heroes = GameDataManager.isManZuRuQin ? GameDataManager.manZuRuQinActors : inListOrder(heroes);
    HeroInfoController.getInstance().setLeftHeroData([...heroes]);
    this.showHeroLayer();
  }

  showHeroLayer(): void {
    if (Functions.getConfigValue('skinkaiqi')) for (const hero of this.heroes) wearFace(hero);
    this.ui.List_hero.array = this.heroes;
    timer.clear(this, this.doTipAnimation);
    this.ui.codeText.visible = this.ui.shade.visible = Math.ceil(this.heroes.length / COLUMNS) > ROWS_IN_VIEW;
    if (this.ui.codeText.visible) timer.frameLoop(2, this, this.doTipAnimation);
  }

  doTipAnimation(): void {
    const tip = this.ui.codeText;
    tip.alpha += this.flag ? -PULSE.step : PULSE.step;
    if (tip.alpha <= PULSE.least) this.flag = false;
    else if (tip.alpha >= 1) this.flag = true;
  }

  override onDisable(): void {
    timer.clear(this, this.doTipAnimation);
  }

  onRender(cell: RosterCell, index: number): void {
    const hero = this.heroes[index];
    if (!hero) return;
    const row = GameDataManager.getActorsData(hero._actorId);
    cell.show({
      portrait: portraitOf(hero.FaceName()),
      name: hero.name,
      grade: hero.getGradeLV(),
      quality: hero.getQuality(),
      camp: Number(row?.camp ?? 0),
      classId: hero._classId,
    });
    cell.Image_hint.visible = HeroRedPoint.getInstance().actorHasRedPoint(hero._actorId);
    cell.Text_lv.text = String(hero._level);
    cell.Text_arms.text = UtilsFunction.getArmType(hero._classId) ?? '';
    cell.Text_zhanli.text = Functions.getMultilingualString(82, 1, '战力：') + hero.getActorCE(true);
    cell.image_heart.visible = hero._actorId !== LEADER && Functions.isRPG();
    cell.showAffection(GameDataManager.$gameDicMilk.getMilk(hero._actorId, LEADER));
  }

  onSelect(index: number): void {
    const hero = this.heroes[index];
    if (!hero) return this.ui.List_hero.clearSelection();
    const page = HeroInfoController.getInstance();
    page.showActorInfo(hero, false, false, false);
    page.setHeroArrayIndex(page.getLeftHeroData().indexOf(hero));
    this.ui.List_hero.clearSelection();
  }

  // ---------------------------------------------------------------- tabs and filters

  private openTab(tab: Button): void {
    this.diselectAllButton();
    tab.selected = true;
  }
  TouchDefault(): void {
    this.openTab(this.ui.Button_default);
  }
  TouchQuality(): void {
    this.openTab(this.ui.Button_quality);
    this.ui.Panel_quality.visible = true;
  }
  TouchRace(): void {
    this.openTab(this.ui.Button_race);
    this.ui.Panel_troop.visible = true;
  }

  diselectAllButton(): void {
    const ui = this.ui;
    for (const tab of [ui.Button_default, ui.Button_quality, ui.Button_race]) tab.selected = false;
    ui.Panel_quality.visible = ui.Panel_troop.visible = false;
  }
  diselectAllSelect(): void {
    for (const [name] of [...QUALITIES, ...CAMPS]) this.ui[name].selected = false;
  }
  selectFilterButton(quality: number, comp: number): void {
    for (const [name, value] of QUALITIES) this.ui[name].selected = value === quality;
    for (const [name, value] of CAMPS) this.ui[name].selected = value === comp;
  }

  closeLayer(): void {
    this._controller.remove();
    services.PlayerInfoController.getInstance().setRefreshCe();
  }
}

/** Gives a hero the face of the skin that he wears. A class's skin comes before his own ones. */
function wearFace(hero: Hero): void {
  if (!hero._dressskin || !hero._dressSkinType) return;
  const skins = GameDataManager.$pifu.find((row) => row?.actorId === hero._actorId);
  const worn = [...(skins?.personelSkin ?? []), ...(skins?.careerSkin ?? [])].filter(
    ({ id, face }) => id === hero._dressskin && face,
  );
  const face = worn.at(-1)?.face;
  if (face) hero._faceName = String(face);
}
