/** The hospital: beds in the ward, and below it the wounded who wait for one. */
import { MessageConst } from '../../../../app/bus/MessageConst';
import { NetMessageConst } from '../../../../app/bus/NetMessageConst';
import { LanguageManager } from '../../../../app/util/LanguageManager';
import { definePackage } from '../../../../engine/component/packages';
import { area, fillList, Image, list, note, primaryButton, shownOn, title } from '../../../../engine/index';
import { BEDS, WARD } from '../../../../plans/drill/ward';
import { ManoeuvreDataBranchManage } from '../../data/ManoeuvreDataBranchManage';
import { ManoeuvreDataManage } from '../../data/ManoeuvreDataManage';
import type { Reply } from '../../frame/DrillPage';
import { lockedCover } from '../../frame/lockedCover';
import { DRILL_PACKAGE } from '../../hub/ManoeuvreUI';
import { PAGE, SoldierPage } from '../SoldierPage';
import { ManoeuvreSoldierMedicalItem } from './ManoeuvreSoldierMedicalItem';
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
const WAITING = 5;

const text = (key: string) => LanguageManager.getlocal(`ManoeuvreSoldierView${key}`);
const hospital = () => ManoeuvreDataBranchManage.getInstance();

export class HospitalPage extends SoldierPage {
  readonly ylTxt = title({ size: 46, color: 'seal' });
  readonly waitylTxt = title({ size: 46, color: 'seal' });
  readonly ylList = list(ManoeuvreSoldierMedicalItem, {
    columns: BEDS.across,
    gap: 0,
    scroll: 'hidden',
    sideways: true,
    fit: true,
  });
  readonly waitList = list(ManoeuvreSoldierWaitMedicalItem, { columns: WAITING, gap: 12, sideways: true });
  private readonly nobody = note('营中没有伤兵', { size: 34 });
  readonly ysUnlockTips = title({ size: 56, color: 'ink' });
  readonly goUnlockYsBtn = primaryButton('', { width: 360, height: 92 });
  private readonly cover = lockedCover(this.ysUnlockTips, this.goUnlockYsBtn);
  private readonly waiting = area(
    { width: PAGE.width - 76, height: 240 },
    this.waitylTxt.at({ left: 0, top: 0 }),
    this.waitList.at({ left: 0, top: 66 }),
    this.nobody.at({ centerX: 0, top: 116 }),
  );
  readonly ysEmpty = this.controller('ysEmpty', 2, shownOn(SOME, this.waitList), shownOn(NONE, this.nobody));
  readonly ysState = this.controller(
    'ysState',
    2,
    shownOn(SHUT, this.cover),
    shownOn(OPEN, this.ylTxt, this.ylList, this.waiting),
  );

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
    this.compose(
      new Image('image/drill/ward.jpg'),
      this.ylTxt.at({ left: 36, top: 40 }),
      // In the middle of what the physician leaves free.
      this.ylList.at({ centerX: BEDS.left / 2, top: 0 }),
      this.waiting.at({ left: 38, top: WARD.height + 14 }),
      this.cover.at({ centerX: 0, centerY: 0 }),
    );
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

  override tick(): void {
    for (const place of hospital().getMedicalPositionData()) {
      if (place.treatNow && place.RemindTime > 0) place.RemindTime -= 1;
    }
    this.ylList.refresh();
  }

  refreashMedical(): void {
    const wounded = hospital().getMedicalSoliderData();
    fillList(this.ylList, hospital().getMedicalPositionData(), (bed, place, index) => bed.initItem(index, place));
    fillList(this.waitList, wounded, (card, kind, index) => card.initItem(index, kind));
    this.ysEmpty.selectedIndex = wounded.length ? SOME : NONE;
  }

  /** Who has asked for it tells of a refusal. */
  private changed({ state }: Reply): void {
    if (state === 0) this.refreashMedical();
  }
}
