/** A bed of the hospital. Whoever lies in it is fetched by a tap as soon as he is well. */
import { NetMessageConst } from '../../../../app/bus/NetMessageConst';
import { ViewConst } from '../../../../app/bus/ViewConst';
import { ViewController } from '../../../../app/screens/ViewController';
import { DateUtil } from '../../../../app/util/DateUtil';
import { LanguageManager } from '../../../../app/util/LanguageManager';
import { ComponentButton, column, darkPanel, Image, label, row, shownOn, smallButton } from '../../../../engine/index';
import type { HospitalPlace } from '../../../../net/routes/drill';
import { BED, BEDS } from '../../../../plans/drill/ward';
import { services } from '../../../../services';
import { SoliderCfg } from '../../data/tables/SoliderCfg';
import { SoldierFace } from '../../frame/SoldierFace';
import { Trooper } from '../../frame/Trooper';
import type { Quickened } from '../../quicken/ManoeuvreQuickenView';
import { type Choice, LEAST_LEFT } from '../../quicken/QuickenUI';

const FLOOR = 462;
/** Where he sits on the bed, and where he stands beside it when he is well. */
const SEAT = { y: FLOOR - 84, size: 0.82 };
const UP = { y: FLOOR + 6, size: 0.94 };
/** Row of the items that shorten healing. */
const FOR_HEALING = 3;

const text = (key: string, value?: string) => LanguageManager.getlocal(`ManoeuvreSoldierView${key}`, [value]);
const isWell = ({ treatNow, isOver, RemindTime }: HospitalPlace) => treatNow && (isOver || RemindTime <= 0);

export class ManoeuvreSoldierMedicalItem extends ComponentButton {
  private readonly patient = new Trooper();
  private readonly face = new SoldierFace(92);
  readonly soldierCD = label({ size: 28, color: 'goldLight', fit: 186 });
  readonly quickenBtn = smallButton('加速', { width: 140, height: 56 });
  private readonly plate = darkPanel(
    { width: 326, height: 116, padding: [12, 14, 12, 14] },
    row({ gap: 14, width: 298 }, this.face, column({ gap: 4, align: 'start' }, this.soldierCD, this.quickenBtn)),
  );
  readonly state = this.controller('state', 2, shownOn(1, this.patient, this.plate));
  readonly showQuicken = this.controller('showQuicken', 2, shownOn(1, this.quickenBtn));
  private _data: HospitalPlace | null = null;

  constructor() {
    super({ width: BEDS.width, height: BEDS.height });
    this.face.picture.name = 'icon';
    this.face.count.name = 'title';
    this.quickenBtn.onClick(this, this.quickenBtnHandler);
    this.compose(
      new Image('image/drill/sickbed.png').at({ centerX: 0, top: FLOOR - BED.height + BED.ground }),
      this.patient,
      this.plate.at({ centerX: 0, top: 478 }),
    );
  }

  initItem(_index: number, place: HospitalPlace): void {
    this._data = place;
    this.state.selectedIndex = place.treatNow ? 1 : 0;
    this.showQuicken.selectedIndex = place.treatNow && place.RemindTime > LEAST_LEFT ? 1 : 0;
    const kind = place.treatNow && SoliderCfg.getInstance().getSoldierCfgById(place.soliderID);
    if (!kind) return;
    this.face.show(kind.id, String(place.soliderNum));
    this.soldierCD.text =
      place.RemindTime > 0 ? text('MedicalCDTime', DateUtil.getFormatBySecond(place.RemindTime)) : text('MedicalOver');
    const { y, size } = isWell(place) ? UP : SEAT;
    // Of a machine it is the crew that is healed.
    this.patient.dress(kind.faceName.replace('APP', 'SOL'), 'shu').pose(isWell(place) ? 'cheer' : 'kneel');
    this.patient.scale(size).place(BEDS.width / 2, y);
  }

  itemClick(): void {
    const place = this._data;
    if (!place || !isWell(place)) return;
    ViewController.getInstance().openView(ViewConst.Tips.COMMONCONFIRMTIPSVIEW, {
      tips: text('MedicalOverTip'),
      handle: this,
      callback: () => {
        const { positionID } = place;
        services.HttpManager.requst(NetMessageConst.MESSAGE_SOLIDERFIGHT_COMPLETESOLIDERMEDICAL, { positionID });
      },
    });
  }

  quickenBtnHandler(): void {
    const { soliderID, RemindTime } = this._data!;
    const quickened: Quickened<ManoeuvreSoldierMedicalItem> = {
      quickenCfgId: FOR_HEALING,
      quickenType: 'Medical',
      quickenName: SoliderCfg.getInstance().getSoldierCfgById(soliderID)?.name ?? '',
      currentTime: RemindTime,
      callback: this.quickenHandler,
      handler: this,
    };
    ViewController.getInstance().openView(ViewConst.Popup.MANOEUVREQUICKENVIEW, quickened);
  }

  quickenHandler(bed: ManoeuvreSoldierMedicalItem, { itemId, itemCount }: Choice): void {
    const { positionID } = bed._data!;
    services.HttpManager.requst(NetMessageConst.MESSAGE_SOLIDERFIGHT_SOLIDERMEDICALSPEEDUP, {
      positionID,
      itemID: itemId,
      count: itemCount,
    });
  }
}
