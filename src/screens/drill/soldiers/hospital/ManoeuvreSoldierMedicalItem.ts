/** List entry for a bed of the hospital. A tap on it brings the soldiers back as soon as they are well. */
import { NetMessageConst } from '../../../../app/bus/NetMessageConst';
import { ViewConst } from '../../../../app/bus/ViewConst';
import { ViewController } from '../../../../app/screens/ViewController';
import { DateUtil } from '../../../../app/util/DateUtil';
import { LanguageManager } from '../../../../app/util/LanguageManager';
import {
  area,
  ComponentButton,
  column,
  type DisplayNode,
  Image,
  label,
  row,
  slip,
  smallButton,
  theme,
} from '../../../../engine/index';
import type { HospitalPlace } from '../../../../net/routes/drill';
import { BED } from '../../../../plans/drill/ward';
import { services } from '../../../../services';
import { SoliderCfg } from '../../data/tables/SoliderCfg';
import { NextStep } from '../../frame/NextStep';
import { SoldierFace } from '../../frame/SoldierFace';
import { Trooper } from '../../frame/Trooper';
import { vacant } from '../../frame/vacant';
import type { Quickened } from '../../quicken/ManoeuvreQuickenView';
import { LEAST_LEFT, type QuickenChoice } from '../../quicken/QuickenUI';

/** Sizes for one bed that fills the ward, for two that share it, and for more, which stand in a row. */
const PLACES = {
  one: { width: 850, height: 846, floor: 620, bed: 1.62, plate: 540, face: 146, words: 34, button: [190, 76] },
  two: { width: 425, height: 846, floor: 600, bed: 1.16, plate: 404, face: 120, words: 30, button: [180, 70] },
  more: { width: 354, height: 600, floor: 426, bed: 1, plate: 346, face: 92, words: 28, button: [150, 62] },
} as const;
export type Places = keyof typeof PLACES;
/** Gap beside the face, and the two margins of the plate together. */
const BESIDE = 12;
const MARGINS = 24;

const SHADOW = 'rgba(42,28,20,0.42)';
/** Place of a healed soldier beside his bed. */
const UP = { x: 0.5, y: 8, size: 0.94 };
/** Row of the items that shorten healing. */
const FOR_HEALING = 3;

const text = (key: string, value?: string) => LanguageManager.getlocal(`ManoeuvreSoldierView${key}`, [value]);
const isWell = ({ treatNow, isOver, RemindTime }: HospitalPlace) => treatNow && (isOver || RemindTime <= 0);

export class ManoeuvreSoldierMedicalItem extends ComponentButton {
  private readonly bed = new Image();
  private readonly healed = new Trooper();
  private readonly face: SoldierFace;
  readonly soldierCD: ReturnType<typeof label>;
  readonly quickenBtn: ReturnType<typeof smallButton>;
  private readonly taken: DisplayNode;
  private readonly free: DisplayNode;
  /** Points at the button that brings healed soldiers back. */
  private readonly fetch = new NextStep();
  private _data: HospitalPlace | null = null;

  constructor(places: Places = 'more') {
    const { width, height, floor, bed, plate, face, words, button } = PLACES[places];
    super({ width, height });
    const size = { width: plate, height: face + 44 };
    this.face = new SoldierFace(face);
    this.face.picture.name = 'icon';
    this.face.count.name = 'title';
    this.soldierCD = label({ size: words, fit: plate - face - BESIDE - MARGINS });
    this.quickenBtn = smallButton('加速', { width: button[0], height: button[1] }).at({ name: 'quickenBtn' });
    this.quickenBtn.onClick(this, this.quickenBtnHandler);
    this.taken = slip(
      { ...size, padding: 0, justify: 'center' },
      row(
        { gap: BESIDE, width: plate - MARGINS },
        this.face,
        column({ gap: 10, align: 'start' }, this.soldierCD, this.quickenBtn),
      ),
    );
    this.free = area(size, vacant(size, face / 2, theme.color.goldLight));
    this.free.graphics.drawRoundRect(0, 0, size.width, size.height, 8, SHADOW);
    this.healed.scale(UP.size * bed).place(width * UP.x, floor + UP.y);
    this.compose(
      this.bed.at({ x: (width - BED.width * bed) / 2, y: floor - (BED.height - BED.ground) * bed }).scale(bed),
      this.healed,
      this.taken.at({ centerX: 0, top: floor + 28 }),
      this.free.at({ centerX: 0, top: floor + 28 }),
      this.fetch,
    );
  }

  initItem(_index: number, bed: HospitalPlace): void {
    this._data = bed;
    const kind = bed.treatNow ? SoliderCfg.getInstance().getSoldierCfgById(bed.soliderID) : undefined;
    const isUp = !!kind && isWell(bed);
    this.bed.skin = `image/drill/${kind && !isUp ? 'patient' : 'sickbed'}.png`;
    this.taken.visible = !!kind;
    this.free.visible = !kind;
    this.healed.visible = isUp;
    this.fetch.point(isUp ? this.taken : null);
    if (!kind) return;
    this.quickenBtn.visible = bed.RemindTime > LEAST_LEFT;
    this.face.show(kind.id, String(bed.soliderNum));
    this.soldierCD.text =
      bed.RemindTime > 0 ? text('MedicalCDTime', DateUtil.getFormatBySecond(bed.RemindTime)) : text('MedicalOver');
    // For a machine, a soldier of its crew is healed.
    if (isUp) this.healed.dress(kind.faceName.replace('APP', 'SOL'), 'shu').pose('cheer');
  }

  itemClick(): void {
    const bed = this._data;
    if (!bed || !isWell(bed)) return;
    ViewController.getInstance().openView(ViewConst.Tips.COMMONCONFIRMTIPSVIEW, {
      tips: text('MedicalOverTip'),
      handle: this,
      callback: () => {
        const { positionID } = bed;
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

  quickenHandler(bed: ManoeuvreSoldierMedicalItem, { itemId, itemCount }: QuickenChoice): void {
    const { positionID } = bed._data!;
    services.HttpManager.requst(NetMessageConst.MESSAGE_SOLIDERFIGHT_SOLIDERMEDICALSPEEDUP, {
      positionID,
      itemID: itemId,
      count: itemCount,
    });
  }
}
