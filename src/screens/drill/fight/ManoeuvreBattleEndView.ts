/** How a ladder fight has ended: won or lost, the rank that it brought, and the soldiers that it cost. */
import { MessageConst } from '../../../app/bus/MessageConst';
import { MessageHelper } from '../../../app/bus/MessageHelper';
import { ViewConst } from '../../../app/bus/ViewConst';
import { SoundConst } from '../../../app/resources/addresses';
import { BaseView } from '../../../app/screens/BaseView';
import { registerView } from '../../../app/screens/RegClassController';
import { AudioManager } from '../../../app/sound/AudioManager';
import { LanguageManager } from '../../../app/util/LanguageManager';
import { definePackage } from '../../../engine/component/packages';
import {
  Component,
  column,
  divider,
  ease,
  Image,
  label,
  note,
  primaryButton,
  row,
  shownOn,
  slip,
  tween,
} from '../../../engine/index';
import { GameDataManager } from '../../../state/GameDataManager';
import { ManoeuvreDataBranchManage } from '../data/ManoeuvreDataBranchManage';
import { ManoeuvreDataManage } from '../data/ManoeuvreDataManage';
import { DRILL_PACKAGE } from '../hub/ManoeuvreUI';

const PANEL = { width: 760, height: 520 };
/** The panel lies below the middle, with the seal on its upper edge. */
const LOWER = 70;
const SEAL = 1.7;
const [FALLS, TURNS] = [240, 60_000];
const [WON, LOST] = [0, 1];

class ManoeuvreBattleEndUI extends Component {
  readonly oldRank = label({ size: 32, color: 'inkSoft' });
  readonly newRank = label({ size: 64, color: 'jade' });
  readonly notChangeRank = label({ size: 64, color: 'inkSoft' });
  readonly hurtTxt = label({ size: 30 });
  readonly hospitalTxt = note({ size: 26, color: 'jade' });
  readonly deathTxt = label({ size: 30, color: 'seal' });
  readonly closeBtn = primaryButton('', { width: 260, height: 84 });
  private readonly seal = new Image();
  private readonly climbed = column({ gap: 4 }, this.oldRank, this.newRank);
  private readonly rays = new Image('image/drill/rays.png');
  readonly result = this.controller(
    'result',
    2,
    shownOn(WON, this.climbed, this.rays),
    shownOn(LOST, this.notChangeRank),
    (page) => {
      this.seal.skin = `ui://${DRILL_PACKAGE}/manoeuvreview_battle_${page === WON ? 'win' : 'fail'}`;
    },
  );

  constructor() {
    super();
    const top = { x: this.width / 2, y: (this.height - PANEL.height) / 2 + LOWER, anchorX: 0.5, anchorY: 0.5 };
    this.compose(
      this.rays.at(top),
      slip(
        { ...PANEL, gap: 16, padding: [150, 60, 36, 60] },
        this.climbed,
        this.notChangeRank,
        divider(),
        row({ gap: 18 }, this.hurtTxt, this.hospitalTxt),
        this.deathTxt,
        this.closeBtn,
      ).at({ centerX: 0, centerY: LOWER }),
      this.seal.at(top),
    );
    // The seal comes down, and the light behind it turns.
    this.seal.scale(2 * SEAL);
    tween(this.seal, { scaleX: SEAL, scaleY: SEAL }, FALLS, ease.quadIn);
    tween(this.rays, { rotation: 360 }, TURNS);
  }
}

definePackage(DRILL_PACKAGE, { ManoeuvreBattleEndView: ManoeuvreBattleEndUI });

const LOOP = 0;
const text = (key: string, values?: readonly unknown[]) =>
  LanguageManager.getlocal(`ManoeuvreBattleEndView${key}`, values);
const rankText = (rank: number) => text('RankNum', [rank]);

export class ManoeuvreBattleEndView extends BaseView<{ oldRank: number }> {
  override getResourceList(): string[] {
    return [...super.getResourceList(), DRILL_PACKAGE];
  }

  override initView(): void {
    const ui = this.showInMiddle(this.createComponent<ManoeuvreBattleEndUI>(DRILL_PACKAGE, 'ManoeuvreBattleEndView'));
    const drill = ManoeuvreDataBranchManage.getInstance();
    const { fightWIn = false, hurtNum = 0, deathNum = 0 } = drill.getPVPFightData() ?? {};
    const { rankNum = 0 } = drill.getRankMeData() ?? {};
    AudioManager.playMusic(fightWIn ? SoundConst.XIYUANBATTLEWIN : SoundConst.XIYUANBATTLELOSE, LOOP);
    ui.result.selectedIndex = fightWIn ? WON : LOST;
    ui.oldRank.text = text('RankChange', [rankText(this.viewData.oldRank)]);
    ui.newRank.text = ui.notChangeRank.text = rankText(rankNum);
    ui.hurtTxt.text = text('HurtTxt', [hurtNum]);
    // Without a hospital they wait until research has opened one.
    const hasBeds = ManoeuvreDataManage.getInstance().getInteriorAddAttr()?.['medicallimit'];
    ui.hospitalTxt.text = hasBeds ? text('HospitalTxt') : '待医馆开放后医治';
    ui.hospitalTxt.visible = hurtNum > 0;
    ui.deathTxt.text = text('DeathTxt', [deathNum]);
    ui.closeBtn.title = text('CloseBtn');
    ui.closeBtn.onClick(this, () => {
      MessageHelper.event(MessageConst.MASSAGE_MANOEUVRE_FIGHT_END);
      this.closeView();
    });
  }

  override dispose(): void {
    super.dispose();
    const { bgm } = GameDataManager.$dataMap ?? {};
    if (bgm) AudioManager.playBgm(bgm);
  }
}

declare module '../../../services' {
  interface Views {
    ManoeuvreBattleEndView: ManoeuvreBattleEndView;
  }
}
registerView(ViewConst.Popup.MANOEUVREBATTLEENDVIEW, ManoeuvreBattleEndView);
