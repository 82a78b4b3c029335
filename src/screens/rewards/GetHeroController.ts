/** Announces heroes who have joined: one card after another, until the player has seen them all. */

import { TouchInput } from '../../app/input/TouchInput';
import { loadFace } from '../../app/resources/addresses';
import { BaseLayer } from '../../app/screens/BaseLayer';
import { showScreen } from '../../app/screens/openScreens';
import { UtilsFunction } from '../../app/util/UtilsFunction';
import { REG } from '../../engine/base/registry';
import { area, column, dimmed, hint, Image, Layout, label, part, row, title } from '../../engine/index';
import { letGoAfterPage } from '../../map/holdEvent';
import { services } from '../../services';
import { Functions } from '../../state/Functions';
import { GameDataManager } from '../../state/GameDataManager';
import { perLogin } from '../../state/login';
import { growFromLight, Rays } from '../../things/Rays';
import { portraitOf } from '../hero/cards/HeroCard';
import { RewardsListLayer } from './RewardsListLayer';

const PAGE = [37, '获得武将'] as const;
const CARD = { width: 560, height: 784 };
/** Size of the ribbon. Its middle is stretched for the words, both ends keep their shape. */
const RIBBON = { width: 1000, height: 150, end: 250, words: 640 };

interface Hero {
  _actorId: number;
  _classId: number;
  getQuality(): number;
}

export class UI_Forge_HeroUI extends Layout {
  readonly Image_head = new Image();
  readonly Image_item = part('qualityFrame');
  readonly image_troops = new Image();
  readonly Text_name = title({ size: 92, color: 'paper', outline: 7, fit: 380 });
  readonly Text_Arms = label({ size: 36, color: 'goldLight', outline: 4 });
  readonly Text_advise = title({ size: 56, outline: 5, fit: RIBBON.words });
  readonly Text_tips = hint('点击屏幕关闭');
  readonly Panel_show = dimmed(0.7);
  private readonly card = area(
    CARD,
    this.Image_head.at({ left: 12, right: 12, top: 12, bottom: 12 }),
    new Image('image/heroes/board.png').at({ left: 12, right: 12, bottom: 12, height: 150 }),
    this.Image_item.at({ left: 0, right: 0, top: 0, bottom: 0 }),
    this.image_troops.at({ left: 22, top: 22, width: 84, height: 84 }),
    row({ gap: 18, align: 'end' }, this.Text_name, this.Text_Arms).at({ centerX: 0, bottom: 24 }),
  );

  constructor() {
    super();
    const stand = area(CARD, this.card.at({ anchorX: 0.5, anchorY: 0.5, x: CARD.width / 2, y: CARD.height / 2 }));
    const cloth = new Image('image/heroes/ribbon.png').at({ left: 0, right: 0, top: 0, bottom: 0 });
    cloth.sizeGrid = [0, RIBBON.end, 0, RIBBON.end];
    const ribbon = area(RIBBON, cloth, this.Text_advise.at({ centerX: 0, centerY: -4 }));
    const content = column({ gap: 14 }, ribbon, stand, this.Text_tips).at({ centerX: 0, centerY: 0 });
    this.compose(this.Panel_show.addChildren(new Rays().at({ centerX: 0, centerY: 0 }), content));
  }

  /** Lets the card grow out of its middle. Call it for each hero, since the screen stays open between them. */
  present(): void {
    growFromLight(this.card);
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
    scene.Image_item.state = hero.getQuality();
    scene.Image_head.skin = portraitOf(loadFace(row?.faceName ?? ''));
    scene.Text_name.text = name;
    scene.Text_Arms.text = UtilsFunction.getArmType(hero._classId) ?? '';
    scene.image_troops.skin = UtilsFunction.getCompImageName(row?.camp ?? 0);
    scene.Text_advise.text = Functions.getMultilingualString(75, 1, '恭喜主公获得武将：') + name;
    scene.present();
  }
}

export class GetHeroController {
  static readonly getInstance = perLogin(() => new GetHeroController());
  private readonly _heros: Hero[] = [];
  private _isBusy = false;
  private _getHeroLayer: GetHeroScreen | null = null;
  private readonly _afterwards: (() => void)[] = [];

  isBusy(): boolean {
    return this._isBusy;
  }

  addHero(hero: Hero): void {
    this._heros.push(hero);
  }

  /** Announces a hero. While another one is on show, he waits for his turn. */
  getHero(hero: Hero): void {
    this.addHero(hero);
    this.GetAllHero();
  }

  /** The first hero comes once the player has read what he won. */
  GetAllHero(): void {
    if (this._isBusy || !this._heros.length) return;
    this._isBusy = true;
    RewardsListLayer.getInstance().whenRead(() => this.removeHero());
  }

  /** Runs `show` when no hero is on show any more. */
  whenSeen(show: () => void): void {
    if (this._getHeroLayer) this._afterwards.push(show);
    else show();
  }

  /** Shows the next hero in place of this one, or closes the card. */
  removeHero(): void {
    const next = this._heros.shift();
    if (!next) return this.close();
    if (!this._getHeroLayer) {
      this._getHeroLayer = showScreen(new GetHeroScreen(this), () => this.forgetAll());
      services.TADataManager.trackPage(1, ...PAGE);
    }
    this._getHeroLayer.GetHero(next);
  }

  /** Closes the card, and forgets the heroes who still wait to be shown. */
  private forgetAll(): void {
    this._heros.length = this._afterwards.length = 0;
    this.close();
  }

  private close(): void {
    if (!this._getHeroLayer) return;
    this._getHeroLayer.destroy();
    this._getHeroLayer = null;
    services.TADataManager.trackPage(0, ...PAGE);
    letGoAfterPage();
    this._isBusy = false;
    for (const show of this._afterwards.splice(0)) show();
  }
}

declare module '../../services' {
  interface Services {
    GetHeroController: typeof GetHeroController;
  }
}
services.GetHeroController = GetHeroController;
