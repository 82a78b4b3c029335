/** The hospital: beds in the ward, and the wounded who wait for one beside them, or below where there are many beds. */
import { MessageConst } from '../../../../app/bus/MessageConst';
import { NetMessageConst } from '../../../../app/bus/NetMessageConst';
import { LanguageManager } from '../../../../app/util/LanguageManager';
import { definePackage } from '../../../../engine/component/packages';
import { DisplayNode, fillList, hint, Image, list, primaryButton, shownOn, title } from '../../../../engine/index';
import { PHYSICIAN } from '../../../../plans/drill/ward';
import { PAGE_SHEET } from '../../../../plans/page';
import { ManoeuvreDataBranchManage } from '../../data/ManoeuvreDataBranchManage';
import { ManoeuvreDataManage } from '../../data/ManoeuvreDataManage';
import type { Reply } from '../../frame/DrillPage';
import { lockedCover } from '../../frame/lockedCover';
import { sign } from '../../frame/sign';
import { DRILL_PACKAGE } from '../../hub/ManoeuvreUI';
import { CARDS } from '../KindCard';
import { SoldierPage } from '../SoldierPage';
import { ManoeuvreSoldierMedicalItem, type Places } from './ManoeuvreSoldierMedicalItem';
import { ManoeuvreSoldierWaitMedicalItem } from './ManoeuvreSoldierWaitMedicalItem';

definePackage(DRILL_PACKAGE, {
  medicalitem: ManoeuvreSoldierMedicalItem,
  waitMedicalItem: ManoeuvreSoldierWaitMedicalItem,
});

const {
  MESSAGE_SOLIDERFIGHT_DEALSOLIDERMEDICAL: HEAL,
  MESSAGE_SOLIDERFIGHT_GIVEUPSOLIDERMEDICAL: GIVE_UP,
  MESSAGE_SOLIDERFIGHT_COMPLETESOLIDERMEDICAL: FETCH,
  MESSAGE_SOLIDERFIGHT_SOLIDERMEDICALSPEEDUP: QUICKEN,
} = NetMessageConst;
const [SHUT, OPEN] = [0, 1];
const [SOME, NONE] = [0, 1];
/** Number of waiting kinds beside each other, below a row of beds. */
const WAITING = 4;
/** Up to this number, beds are shown larger. */
const NEAR = 2;
/** Width of the room for beds, to the right of the physician. */
const WARD_WIDTH = PAGE_SHEET.width - PHYSICIAN;

const text = (key: string) => LanguageManager.getlocal(`ManoeuvreSoldierView${key}`);
const hospital = () => ManoeuvreDataBranchManage.getInstance();

export class HospitalPage extends SoldierPage {
  private places: Places = 'more';
  readonly ylTxt = title({ size: 46 });
  readonly waitylTxt = title({ size: 46 });
  private readonly signs = [sign(this.ylTxt), sign(this.waitylTxt)] as const;
  readonly ylList = list(() => new ManoeuvreSoldierMedicalItem(this.places), {
    columns: 4,
    gap: 0,
    scroll: 'hidden',
    sideways: true,
    fit: true,
  });
  readonly waitList = list(() => new ManoeuvreSoldierWaitMedicalItem(this.places === 'more' ? 'small' : 'large'), {
    gap: 12,
    sideways: true,
    fit: true,
  });
  private readonly nobody = hint('营中没有伤兵');
  readonly ysUnlockTips = title({ size: 56, color: 'ink' });
  readonly goUnlockYsBtn = primaryButton('', { width: 360, height: 92 });
  private readonly cover = lockedCover('hospital', this.ysUnlockTips, this.goUnlockYsBtn);
  readonly ysEmpty = this.controller('ysEmpty', 2, shownOn(SOME, this.waitList), shownOn(NONE, this.nobody));
  private readonly ward = new DisplayNode().setSize(PAGE_SHEET.width, PAGE_SHEET.height);
  readonly ysState = this.controller('ysState', 2, shownOn(SHUT, this.cover), shownOn(OPEN, this.ward));

  override readonly hears = {
    [HEAL]: (reply: Reply) => this.changed(reply),
    [GIVE_UP]: (reply: Reply) => this.changed(reply),
    [FETCH]: (reply: Reply) => this.changed(reply),
    [QUICKEN]: (reply: Reply) => this.changed(reply),
  };

  constructor() {
    super();
    this.ylList.itemClick = (bed) => bed.itemClick();
    this.waitList.itemClick = (card) => card.itemClick();
    this.ward.addChildren(...this.signs, this.ylList, this.waitList, this.nobody);
    this.arrange();
    this.compose(new Image('image/drill/ward.jpg'), this.ward, this.cover.at({ centerX: 0, centerY: 0 }));
  }

  override opened(): void {
    this.ylTxt.text = text('YLylTxt');
    this.waitylTxt.text = text('YLWaitTxt');
    this.ysUnlockTips.text = text('UnlockTips');
    this.goUnlockYsBtn.title = text('GoUnlock');
    this.goUnlockYsBtn.onClick(this, () => this.screen.leadTo(MessageConst.MASSAGE_MANOEURE_UNLOCK_HOSPITAL));
    this.ysState.selectedIndex = ManoeuvreDataManage.getInstance().getInteriorAddAttr()?.['medicallimit'] ? OPEN : SHUT;
    this.refreashMedical();
  }

  override tick(seconds: number): void {
    hospital().healFor(seconds);
    this.ylList.refresh();
  }

  refreashMedical(): void {
    const wounded = hospital().getMedicalSoliderData();
    const beds = hospital().getMedicalPositionData().length;
    const places = beds > NEAR ? 'more' : beds > 1 ? 'two' : 'one';
    if (places !== this.places) {
      this.places = places;
      this.ylList.itemRender = () => new ManoeuvreSoldierMedicalItem(places);
      this.waitList.itemRender = () => new ManoeuvreSoldierWaitMedicalItem(places === 'more' ? 'small' : 'large');
      this.arrange();
    }
    fillList(this.ylList, hospital().getMedicalPositionData(), (bed, record, index) => bed.initItem(index, record));
    fillList(this.waitList, wounded, (card, kind, index) => card.initItem(index, kind));
    this.ysEmpty.selectedIndex = wounded.length ? SOME : NONE;
  }

  /** Arranges beds and waiting soldiers. A few beds leave room for the waiting at their side. */
  private arrange(): void {
    const isRow = this.places === 'more';
    const [beds, waiting] = this.signs;
    const middle = isRow ? WARD_WIDTH / 2 : WARD_WIDTH - CARDS.large.width / 2 - 28;
    const half = isRow ? WARD_WIDTH / 2 : (WARD_WIDTH - CARDS.large.width) / 2 - 10;
    const off = PHYSICIAN - PAGE_SHEET.width / 2;
    this.waitList.repeatX = isRow ? WAITING : 1;
    beds.at({ centerX: off + half, top: 0 });
    waiting.at({ centerX: off + middle, top: isRow ? 590 : 0 });
    this.ylList.at({ centerX: off + half, top: 0 });
    this.waitList.at({ centerX: off + middle, bottom: isRow ? 24 : 46 });
    this.nobody.at({ centerX: off + middle, bottom: isRow ? 80 : 150 });
  }

  /** Refreshes the page. A refusal is shown by the popup that has asked. */
  private changed({ state }: Reply): void {
    if (state === 0) this.refreashMedical();
  }
}
