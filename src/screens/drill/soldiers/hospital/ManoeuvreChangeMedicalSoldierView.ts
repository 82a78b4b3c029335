/** Chooses how many of the wounded get a bed, and shows time and cost. The player can also send them away for good. */
import { MessageHelper } from '../../../../app/bus/MessageHelper';
import { NetMessageConst } from '../../../../app/bus/NetMessageConst';
import { ViewConst } from '../../../../app/bus/ViewConst';
import { toast } from '../../../../app/popups/toast';
import { BaseView } from '../../../../app/screens/BaseView';
import { registerView } from '../../../../app/screens/RegClassController';
import { ViewController } from '../../../../app/screens/ViewController';
import { DateUtil } from '../../../../app/util/DateUtil';
import { LanguageManager } from '../../../../app/util/LanguageManager';
import { definePackage } from '../../../../engine/component/packages';
import {
  area,
  button,
  Component,
  closeButton,
  frame,
  Image,
  label,
  primaryButton,
  row,
  title,
} from '../../../../engine/index';
import { services } from '../../../../services';
import type { SoldierRow } from '../../../../state/rows';
import { LEAST_HEALING } from '../../../../state/sharedRules';
import { Fact } from '../../../../things/Fact';
import { ThingCell } from '../../../../things/ThingCell';
import { ManoeuvreDataBranchManage } from '../../data/ManoeuvreDataBranchManage';
import { ManoeuvreDataManage } from '../../data/ManoeuvreDataManage';
import type { SoliderTraningItemData } from '../../data/SoliderTraningItemData';
import { GongshiCfg } from '../../data/tables/GongshiCfg';
import { CountSlider } from '../../frame/CountSlider';
import type { Reply } from '../../frame/DrillPage';
import { BELOW_TITLE } from '../../frame/parts';
import { DRILL_PACKAGE } from '../../hub/ManoeuvreUI';
import { KindCard } from '../KindCard';

/** One of the two materials that healing may cost. */
const material = (number: number) => ({
  item: new ThingCell({ size: 96, name: false }).at({ name: `costItem${number}` }),
  count: label({ size: 30 }).at({ name: `itemCount${number}` }),
});

const WIDTH = 760;
/** Size of the room, and the place of its picture: only the part of the ward before its wall shows. */
const ROOM = { width: WIDTH - 16, height: 236, left: -500, top: -250 };
const BEDS = [40, 372] as const;

class ChangeMedicalSoldierUI extends Component {
  readonly heading = title({ size: 56 }).at({ name: 'title' });
  readonly closeBtn = closeButton();
  readonly soldierInfo = new KindCard();
  readonly count = new CountSlider();
  readonly materials = [material(1), material(2)] as const;
  readonly medicalTime = new Fact({ words: 'beside' });
  readonly confirmBtn = primaryButton('', { width: 280, height: 84 });
  readonly cancelBtn = button('', { width: 280, height: 84 });

  constructor() {
    super();
    this.soldierInfo.soldierCount.visible = false;
    this.soldierInfo.mouseEnabled = false;
    this.compose(
      frame(
        this.heading,
        { width: WIDTH, gap: 22, padding: [BELOW_TITLE.top + ROOM.height + 20, 40, 34, 40] },
        area(
          ROOM,
          new Image('image/drill/ward.jpg').at({ x: ROOM.left, y: ROOM.top }),
          ...BEDS.map((left) => new Image('image/drill/patient.png').at({ left, bottom: 0 })),
        ).at({ ...BELOW_TITLE, clip: true }),
        this.soldierInfo,
        this.count,
        row({ gap: 20 }, ...this.materials.flatMap(({ item, count }) => [item, count])),
        this.medicalTime,
        row({ gap: 48 }, this.cancelBtn, this.confirmBtn),
        this.closeBtn,
      ),
    );
  }
}

definePackage(DRILL_PACKAGE, { ManoeuvreChangeMedicalSoldierView: ChangeMedicalSoldierUI });

const { MESSAGE_SOLIDERFIGHT_DEALSOLIDERMEDICAL: HEAL, MESSAGE_SOLIDERFIGHT_GIVEUPSOLIDERMEDICAL: GIVE_UP } =
  NetMessageConst;

const text = (key: string, value?: unknown) =>
  LanguageManager.getlocal(`ManoeuvreChangeMedicalSoldierView${key}`, [value]);
const formulas = () => GongshiCfg.getInstance();

interface Wounded {
  soldierData: SoliderTraningItemData;
  soldierCfg: SoldierRow;
}

export class ManoeuvreChangeMedicalSoldierView extends BaseView<Wounded> {
  private ui!: ChangeMedicalSoldierUI;

  override getResourceList(): string[] {
    return [...super.getResourceList(), DRILL_PACKAGE];
  }

  override initView(): void {
    const ui = this.showInMiddle(
      this.createComponent<ChangeMedicalSoldierUI>(DRILL_PACKAGE, 'ManoeuvreChangeMedicalSoldierView'),
    );
    const { soldierData, soldierCfg } = this.viewData;
    this.ui = ui;
    for (const route of [HEAL, GIVE_UP]) MessageHelper.on(route, this, this.end);
    ui.heading.text = text('Title');
    ui.confirmBtn.title = text('ConfirmBtn');
    ui.cancelBtn.title = text('CancelBtn');
    ui.soldierInfo.show(soldierCfg.id, soldierCfg.quality, 0);
    ui.count.most = soldierData.soliderInHurt;
    ui.count.changeHandler = () => this.showCost();
    this.showCost();
    ui.closeBtn.onClick(this, this.closeView);
    ui.confirmBtn.onClick(this, this.onConfirmBtnClick);
    ui.cancelBtn.onClick(this, this.onCancelBtnClick);
  }

  override dispose(): void {
    MessageHelper.offAllCaller(this);
    super.dispose();
  }

  private showCost(): void {
    const { materials, count, medicalTime } = this.ui;
    const { healitemcost, healtimecost } = this.viewData.soldierCfg;
    const { medicalcosrperred, medicaltimereduce, medicaltimeaccelerated }: Readonly<Record<string, number>> =
      ManoeuvreDataManage.getInstance().getInteriorAddAttr() ?? {};
    for (const [index, shown] of materials.entries()) {
      const [itemID, base] = [healitemcost.itemid[index], healitemcost.count[index]];
      shown.item.visible = shown.count.visible = !!itemID && !!base;
      if (!itemID || !base) continue;
      const amount = formulas().getSoldierMedicalItemCost(base, medicalcosrperred, count.value);
      shown.item.show({ itemID, type: 'item' });
      shown.count.text = text('CostCount', amount);
    }
    const seconds = formulas().getSoldierMedicalTimeCost(
      healtimecost,
      medicaltimereduce,
      medicaltimeaccelerated,
      count.value,
    );
    medicalTime.text = text('CostTime', DateUtil.getFormatBySecond(Math.max(LEAST_HEALING, seconds)));
  }

  private get chosen() {
    return { soliderID: this.viewData.soldierData.soliderID, soliderNum: this.ui.count.value };
  }

  private onConfirmBtnClick(): void {
    const positionID = ManoeuvreDataBranchManage.getInstance().getEmptyMedicalPositionId();
    if (positionID) services.HttpManager.requst(HEAL, { ...this.chosen, positionID });
    else toast(text('MedicalTips'));
  }

  private onCancelBtnClick(): void {
    ViewController.getInstance().openView(ViewConst.Tips.COMMONCONFIRMTIPSVIEW, {
      tips: text('CancelMedicalTips'),
      handle: this,
      callback: () => {
        // A late answer to an earlier press may have closed this page.
        if (this.isShow()) services.HttpManager.requst(GIVE_UP, this.chosen);
      },
    });
  }

  private end({ state, data }: Reply): void {
    if (state === 0) this.closeView();
    else toast(data);
  }
}

declare module '../../../../services' {
  interface Views {
    ManoeuvreChangeMedicalSoldierView: ManoeuvreChangeMedicalSoldierView;
  }
}
registerView(ViewConst.Popup.MANOEUVRECHANGEMEDICALSOLDIERVIEW, ManoeuvreChangeMedicalSoldierView);
