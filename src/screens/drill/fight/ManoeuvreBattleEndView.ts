/** The result of a ladder fight: won or lost, the new rank, and the lost soldiers. */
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
  area,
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
import { Fact } from '../../../things/Fact';
import { ManoeuvreDataBranchManage } from '../data/ManoeuvreDataBranchManage';
import { Trooper } from '../frame/Trooper';
import { DRILL_PACKAGE } from '../hub/ManoeuvreUI';

const PANEL = { width: 1080, height: 560 };
/** Kinds of the player's two soldiers beside the rank. They cheer or kneel. */
const MEN = ['ARC_2', 'INF_2'] as const;
const MAN = { x: 118, ground: 272, size: 1.06 };
/** Distance of the panel below the middle. The seal stands on its upper edge. */
const LOWER = 70;
const SEAL = 1.7;
const FALLS = 240;
const TURNS = 60_000;
const [WON, LOST] = [0, 1];
const MIDDLE = { centerX: 0, centerY: 0 };

class ManoeuvreBattleEndUI extends Component {
  readonly oldRank = label({ size: 30, color: 'inkSoft' });
  readonly newRank = label({ size: 76, color: 'jade' });
  readonly notChangeRank = label({ size: 84, color: 'inkSoft' });
  readonly hurtTxt = new Fact({ size: 46, align: 'center' });
  readonly hospitalTxt = note({ size: 26, color: 'jade' });
  readonly deathTxt = new Fact({ size: 46, align: 'center', color: 'seal' });
  readonly closeBtn = primaryButton('', { width: 260, height: 84 });
  private readonly seal = new Image();
  private readonly climbed = row(
    { gap: 16 },
    this.oldRank,
    new Image('image/UI_Public2_PList.Dir/updates_arrow.png').at({ width: 72, height: 45 }),
    this.newRank,
  );
  private readonly men = MEN.map((kind, index) => {
    const side = index ? -1 : 1;
    const x = index ? PANEL.width - MAN.x : MAN.x;
    return new Trooper()
      .dress(kind, 'shu')
      .scale(side * MAN.size, MAN.size)
      .at({ left: x, top: MAN.ground });
  });
  private readonly rays = new Image('image/drill/rays.png');
  readonly result = this.controller(
    'result',
    2,
    shownOn(WON, this.climbed, this.rays),
    shownOn(LOST, this.notChangeRank),
    (page) => {
      this.seal.skin = `ui://${DRILL_PACKAGE}/manoeuvreview_battle_${page === WON ? 'win' : 'fail'}`;
      for (const man of this.men) man.pose(page === WON ? 'cheer' : 'kneel');
    },
  );

  constructor() {
    super();
    const top = { x: this.width / 2, y: (this.height - PANEL.height) / 2 + LOWER, anchorX: 0.5, anchorY: 0.5 };
    this.compose(
      this.rays.at(top),
      slip(
        { ...PANEL, gap: 16, padding: [118, 60, 30, 60] },
        area({ width: 640, height: 154 }, this.climbed.at(MIDDLE), this.notChangeRank.at(MIDDLE)),
        divider(),
        row({ gap: 70, align: 'start' }, column({ gap: 2 }, this.hurtTxt, this.hospitalTxt), this.deathTxt),
        this.closeBtn,
        ...this.men,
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
    ui.hospitalTxt.text = text('HospitalTxt');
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
