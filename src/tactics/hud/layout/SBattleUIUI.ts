/** The layout of a tactics battle's HUD and dialogs. Taps on free space reach the field. */
import { REG } from '../../../engine/base/registry';
import { Image, Layout, title } from '../../../engine/index';
import { Button } from '../../../engine/widgets/Button';
import { BattleInfoLayer, SkillAndGoodLayer } from './BattleDialogs';
import { FieldSigns } from './FieldSigns';
import { hudPicture } from './pictures';
import { UnitBar } from './UnitBar';

/** The banner for a new turn, which appears briefly in the middle of the screen. */
class RoundLayer extends Layout {
  readonly ownRound = new Image(hudPicture('MyTurnTitle'));
  readonly battleRound = new Image(hudPicture('EmemyTurnTitle'));
  readonly round = title({ size: 52, outline: 8 });

  constructor() {
    super();
    this.mouseThrough = true;
    this.ownRound.addChild(this.round.at({ centerX: 0, top: 176 }));
    this.compose(this.ownRound.at({ centerX: 0, centerY: -80 }), this.battleRound.at({ centerX: 0, centerY: -80 }));
  }
}

export class SBattleUIUI extends Layout {
  readonly signs = new FieldSigns();
  readonly ActorLayerBg = new UnitBar();
  /** Hides the bar and the buttons for orders. */
  readonly Button_hide = new Button(hudPicture('button_hide'), 2).setSize(56, 56);
  readonly RoundLayer = new RoundLayer();
  readonly BattleInfoLayer = new BattleInfoLayer();
  readonly SkillAndGoodLayer = new SkillAndGoodLayer();

  constructor() {
    super();
    this.mouseThrough = true;
    this.compose(
      this.signs,
      this.ActorLayerBg.at({ left: 0, right: 0, bottom: 0 }),
      this.Button_hide.at({ anchorX: 0.5, anchorY: 0.5, right: 26, bottom: 50 }),
      this.RoundLayer,
      this.BattleInfoLayer,
      this.SkillAndGoodLayer,
    );
  }
}

REG('ui.SBattleUIUI', SBattleUIUI);
