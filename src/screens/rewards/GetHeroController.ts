/** Announces heroes who have joined: one card after another, until the player has seen them all. */
import { TouchInput } from '../../app/input/TouchInput';
import { loadFace } from '../../app/resources/addresses';
import { BaseLayer } from '../../app/screens/BaseLayer';
import { showScreen } from '../../app/screens/openScreens';
import { UtilsFunction } from '../../app/util/UtilsFunction';
import { column, darkPanel, dimmed, headFrame, Image, Layout, label, note, row, title } from '../../engine/index';
import { REG } from '../../engine/registry';
import { services } from '../../services';
import { Functions } from '../../state/Functions';
import { GameDataManager } from '../../state/GameDataManager';
import { ObjectManager } from '../../state/ObjectManager';

const PAGE = [37, '获得武将'] as const;

interface Hero {
  _actorId: number;
  _classId: number;
  getQuality(): number;
}

export class UI_Forge_HeroUI extends Layout {
  readonly Image_head = new Image();
  readonly Image_item = headFrame({ icon: this.Image_head, size: 300 });
  readonly Text_name = title({ size: 56 });
  readonly image_troops = new Image();
  readonly Text_Arms = note({ color: 'paperDeep' });
  readonly Text_advise = label({ color: 'goldLight', size: 38 });
  readonly Text_tips = note('点击屏幕关闭', { color: 'gold', size: 24 });
  readonly Panel_show = dimmed(0.7);

  constructor() {
    super();
    const card = darkPanel(
      { gap: 24, padding: [40, 90] },
      this.Image_item,
      row({ gap: 18 }, this.image_troops, this.Text_name),
      this.Text_Arms,
    );
    const shown = column({ gap: 36 }, card, this.Text_advise, this.Text_tips).at({ centerX: 0, centerY: 0 });
    card.solid = false;
    this.compose(this.Panel_show.addChildren(shown));
  }
}

REG('ui.UI_Forge_HeroUI', UI_Forge_HeroUI);

class GetHeroScreen extends BaseLayer {
  private readonly _getHeroScene = this.addChild(new UI_Forge_HeroUI());

  constructor(controller: GetHeroController) {
    super();
    TouchInput.clear();
    this._getHeroScene.Panel_show.onClick(controller, controller.removeHero);
  }

  GetHero(hero: Hero): void {
    const scene = this._getHeroScene;
    const row = GameDataManager.getActorsData(hero._actorId);
    const name = row?.name ?? '';
    scene.Image_item.quality = hero.getQuality();
    scene.Image_head.skin = loadFace(row?.faceName ?? '');
    scene.Text_name.text = name;
    scene.Text_Arms.text = UtilsFunction.getArmType(hero._classId) ?? '';
    scene.image_troops.skin = UtilsFunction.getCompImageName(row?.camp ?? 0);
    scene.Text_advise.text = Functions.getMultilingualString(75, 1, '恭喜主公获得武将：') + name;
  }
}

export class GetHeroController {
  private static instance: GetHeroController | null = null;
  private readonly _heros: Hero[] = [];
  private _isBusy = false;
  private _getHeroLayer: GetHeroScreen | null = null;

  static getInstance(): GetHeroController {
    GetHeroController.instance ??= new GetHeroController();
    return GetHeroController.instance;
  }

  isBusy(): boolean {
    return this._isBusy;
  }

  addHero(hero: Hero): void {
    this._heros.push(hero);
  }

  GetAllHero(): void {
    const hero = this._heros.shift();
    if (hero) this.getHero(hero);
  }

  getHero(hero: Hero): void {
    this._isBusy = true;
    if (!this._getHeroLayer) {
      this._getHeroLayer = showScreen(new GetHeroScreen(this), () => this.forgetAll());
      services.TADataManager.trackPage(1, ...PAGE);
    }
    this._getHeroLayer.GetHero(hero);
  }

  /** Also those who still wait to be shown. */
  private forgetAll(): void {
    this._heros.length = 0;
    this.removeHero();
  }

  removeHero(): void {
    if (this._heros.length) return this.GetAllHero();
    if (!this._getHeroLayer) return;
    this._getHeroLayer.destroy();
    this._getHeroLayer = null;
    services.TADataManager.trackPage(0, ...PAGE);
    ObjectManager.$gameMap.setMapTaskExcute(false);
    this._isBusy = false;
  }
}

declare module '../../services' {
  interface Services {
    GetHeroController: typeof GetHeroController;
  }
}
services.GetHeroController = GetHeroController;
