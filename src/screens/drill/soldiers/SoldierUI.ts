/**
 * Layout of the soldiers' screen: four pages in one frame, tabs at the left, and above them the player's men and food.
 */
import { definePackage } from '../../../engine/component/packages';
import { backdrop, Component, closeButton, column, header, onPage, shownOn, title } from '../../../engine/index';
import { PAGE_SHEET } from '../../../plans/page';
import { LegionCounter } from '../frame/LegionCounter';
import { framedPaper, pageTab } from '../frame/parts';
import { Supplies } from '../frame/Supplies';
import { DRILL_PACKAGE } from '../hub/ManoeuvreUI';
import { LegionPage } from '../legions/LegionPage';
import { BarracksPage } from './barracks/BarracksPage';
import { HospitalPage } from './hospital/HospitalPage';
import { TrainingPage } from './training/TrainingPage';

const tab = (name: string) => pageTab(name, 198);

export class SoldierUI extends Component {
  readonly heading = title({ size: 68 }).at({ name: 'title' });
  readonly closeBtn = closeButton();
  readonly legions = new LegionCounter();
  readonly supplies = new Supplies();

  readonly clBtn = tab('操练');
  readonly byBtn = tab('兵营');
  readonly ysBtn = tab('医师');
  readonly jtBtn = tab('军团');

  readonly pages = [new TrainingPage(), new BarracksPage(), new HospitalPage(), new LegionPage()] as const;
  readonly page = this.controller(
    'page',
    this.pages.length,
    ...this.pages.map((page, index) => shownOn(index, page)),
  ).switchedBy(this.clBtn, this.byBtn, this.ysBtn, this.jtBtn);

  constructor() {
    super();
    this.compose(
      backdrop('drill'),
      framedPaper(PAGE_SHEET, ...this.pages).at(onPage(180, 144)),
      column({ gap: 12 }, this.clBtn, this.byBtn, this.ysBtn, this.jtBtn).at(onPage(48 + 143, 168)),
      header(
        this.heading,
        this.legions.at({ right: 752, top: 24 }),
        this.supplies.at({ right: 158, top: 24 }),
        this.closeBtn,
      ),
    );
  }
}

definePackage(DRILL_PACKAGE, { ManoeuvreSoldierView: SoldierUI });
