/** Opens the roster, and remembers its filters. */
import { actorImgClear } from '../../../app/resources/preload';
import { showScreen } from '../../../app/screens/openScreens';
import { playChoice, playClose } from '../../../app/sound/playChoice';
import { services } from '../../../services';
import { perLogin } from '../../../state/login';
import { HeroRedPoint } from '../HeroRedPoint';
import { HeroMainData } from './HeroMainData';
import { HeroMainLayer } from './HeroMainLayer';

export class HeroMainController {
  static readonly getInstance = perLogin(() => new HeroMainController());
  private _heroMainLayer: HeroMainLayer | null = null;
  private _heroData: HeroMainData | null = null;
  private _quality = 0;
  private _comp = 0;
  private _isFirstTime = true;

  show(): void {
    HeroRedPoint.getInstance().compareAll();
    this._heroMainLayer ??= showScreen(new HeroMainLayer(this), () => this.remove());
    this._heroData ??= new HeroMainData(this);
    this.list();
    if (this._isFirstTime) this._heroMainLayer.TouchDefault();
  }

  remove(): void {
    if (this._heroMainLayer) {
      playClose();
      this._heroMainLayer.destroy();
      this._heroMainLayer = null;
      this._heroData = null;
      this._quality = this._comp = 0;
      this._isFirstTime = true;
      actorImgClear();
    }
    HeroRedPoint.getInstance().compareAll();
    services.MainMenuController.getInstance().showHeroRedPoint();
  }

  // ---------------------------------------------------------------- filters

  filterData(quality: number, comp: number, _filterType = ''): void {
    this._quality = quality;
    this._comp = comp;
    playChoice();
    this.list();
    this._heroMainLayer?.selectFilterButton(quality, comp);
  }
  private list(): void {
    if (this._heroData) this._heroMainLayer?.setHeroData(this._heroData.sorHeroData(this._quality, this._comp));
  }
  showHeroDefault(): void {
    this._heroMainLayer?.TouchDefault();
    this.filterData(0, 0);
  }
  showHeroByQuality(): void {
    playChoice();
    this._heroMainLayer?.TouchQuality();
    this.filterData(1, 0);
  }
  showHeroByRace(): void {
    playChoice();
    this._heroMainLayer?.TouchRace();
    this.filterData(0, 0);
  }

  // ---------------------------------------------------------------- for the page of a hero

  isExistLayer(): boolean {
    return !!this._heroMainLayer;
  }
  isVisible(): boolean {
    return this._heroMainLayer?.getVisble() ?? false;
  }
  refreshList(): void {
    this._heroMainLayer?.list.refresh();
  }
  /** Scroll position of the list. The hero's page restores it when the heroes are listed again. */
  getListScrollBar(): number {
    return this._heroMainLayer?.list.scrollY ?? 0;
  }
  setListScrollBar(scrolled: number): void {
    this._heroMainLayer?.list.scrollTo(scrolled);
  }
  isNotFirstTime(): void {
    this._isFirstTime = false;
  }
}

declare module '../../../services' {
  interface Services {
    HeroMainController: typeof HeroMainController;
  }
}
services.HeroMainController = HeroMainController;
