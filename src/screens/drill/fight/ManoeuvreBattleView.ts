/**
 * Plays a ladder fight that the server has fought: pair after pair, first the generals and then their legions. The
 * player always attacks, on the blue side.
 */
import { ViewConst } from '../../../app/bus/ViewConst';
import { ActorsCfg } from '../../../app/readers/ActorsCfg';
import { SoundConst } from '../../../app/resources/addresses';
import { BaseView } from '../../../app/screens/BaseView';
import { registerView } from '../../../app/screens/RegClassController';
import { ViewController } from '../../../app/screens/ViewController';
import { AudioManager } from '../../../app/sound/AudioManager';
import { LanguageManager } from '../../../app/util/LanguageManager';
import { type Clip, ease, loader, tween } from '../../../engine/index';
import { timer } from '../../../engine/time/frames';
import { headOf } from '../../../login/player/facts';
import type { LadderFight } from '../../../net/routes/drill';
import { GameDataManager } from '../../../state/GameDataManager';
import { ObjectManager } from '../../../state/ObjectManager';
import { MOST_LEGIONS } from '../../../state/sharedRules';
import type { RankItemData } from '../data/LadderData';
import { isGeneral, type LegionItemData } from '../data/legions/LegionItemData';
import { type SeenLegion, seenAt } from '../data/legions/seenLegions';
import { ManoeuvreDataBranchManage } from '../data/ManoeuvreDataBranchManage';
import { DRILL_PACKAGE } from '../hub/ManoeuvreUI';
import { FIGHT_PACKAGE, type ManoeuvreBattleUI } from './BattleUI';
import type { FightLane } from './FightLane';
import { BELOW_BOX, picturesOf, type Team } from './TeamPanel';

export interface FightParameters {
  enemyRankData: RankItemData;
  /** The player's legions as they were before the fight. */
  blueTeamData: LegionItemData[];
  myRankNum: number;
}

type Pair = LadderFight['fightData'][number];

const [BLUE, RED] = [0, 1] as const;
const STANDS = 500;
const FADES = 1500;
const LOOP = 0;
/** Scale of the result's seal before and after it comes down on the lane. */
const STAMPED = { from: 2.2, to: 1.25, ms: 260 };

const QUAKE = { far: { actorAttackAni: 8, legionAttackAni: 18 }, ms: 700 };

const BLOWS = {
  actorAttackAni: { clip: 'attackclip', sound: SoundConst.XIYUANACTORBATTLE },
  legionAttackAni: { clip: 'legionclip', sound: SoundConst.XIYUANLEGIONBATTLE },
} as const;

const rankText = (rankNum: number) => LanguageManager.getlocal('ManoeuvreBattleViewRank', [rankNum]);

function generalOf(actorID: number, ownSheet?: string): Team['general'] {
  const row = isGeneral(actorID) ? ActorsCfg.getInstance().getActorsItemCfgById(actorID) : undefined;
  return row && { faceName: row.faceName, sheet: ownSheet || row.battlerName };
}
function ownTeam(legion: LegionItemData | undefined): Team | null {
  const hero = legion && ObjectManager.$gameParty.getActorById(legion.actorID);
  return legion ? { soldiers: legion, general: generalOf(legion.actorID, hero?.battlerImgName()) } : null;
}
const enemyTeam = (legion: SeenLegion | null): Team | null =>
  legion && { soldiers: legion.soliderData, general: generalOf(legion.actorData.actorID) };

export class ManoeuvreBattleView extends BaseView<FightParameters> {
  private ui!: ManoeuvreBattleUI;
  private teams: (readonly [blue: Team | null, red: Team | null])[] = [];
  private pairs: readonly Pair[] = [];
  private index = 0;

  override getResourceList(): string[] {
    return [...super.getResourceList(), DRILL_PACKAGE, FIGHT_PACKAGE];
  }

  override initView(): void {
    const { enemyRankData, blueTeamData, myRankNum } = this.viewData;
    const ui = this.showInMiddle(this.createComponent<ManoeuvreBattleUI>(DRILL_PACKAGE, 'ManoeuvreBattleView'));
    this.ui = ui;
    this.index = 0;
    AudioManager.playMusic(SoundConst.XIYUANBGM, LOOP);
    const player = GameDataManager.$playerInfo;
    ui.player.show(headOf(player), player.nickname, rankText(myRankNum));
    ui.enemy.show(enemyRankData.userIcon, enemyRankData.nickname, rankText(enemyRankData.rankNum));
    this.pairs = ManoeuvreDataBranchManage.getInstance().getPVPFightData()?.fightData ?? [];
    const meeting = Array.from(
      { length: MOST_LEGIONS },
      (_, index) => [ownTeam(blueTeamData[index]), enemyTeam(seenAt(enemyRankData.defenseLegion, index))] as const,
    );
    // The first place where neither side has a legion ends the lanes.
    const firstEmpty = meeting.findIndex(([mine, theirs]) => !mine && !theirs);
    this.teams = firstEmpty < 0 ? meeting : meeting.slice(0, firstEmpty);
    for (const [index, lane] of ui.divide(this.teams.length).entries()) {
      lane.blue.show(this.teams[index]![BLUE]);
      lane.red.show(this.teams[index]![RED]);
    }
    const pictures = this.teams.flatMap((teams) =>
      ([BLUE, RED] as const).flatMap((side) => (teams[side] ? picturesOf(teams[side], side) : [])),
    );
    loader.load(pictures, () => {
      if (this.view === ui) this.palyActorAttackAni();
    });
  }

  override dispose(): void {
    timer.clearAll(this);
    this.index = 0;
    this.teams = [];
    this.pairs = [];
    AudioManager.stopMusic();
    super.dispose();
  }

  private get lane(): FightLane {
    return this.ui.lanes[this.index]!;
  }
  private get pair(): Pair | undefined {
    return this.pairs[this.index];
  }

  // ---------------------------------------------------------------- the generals

  /** Plays the next pair of legions, or ends the fight when there is none. */
  private palyActorAttackAni(): void {
    const [mine, theirs] = this.teams[this.index] ?? [null, null];
    if (!mine && !theirs) return this.battleEnd();
    const { lane } = this;
    lane.isFighting = true;
    if (!mine || !theirs) return this.playResultAni();
    const { blue, red } = lane;
    if (!mine.general && !theirs.general) return this.playLegionAttackAni();
    if (mine.general && theirs.general) {
      this.meet('actorAttackAni', 'actorAttack', () => {
        const { hpNow, maxHp } = this.pair?.fightrecord[0]?.attackAttrFight ?? { hpNow: 1, maxHp: 1 };
        blue.lightGeneral(hpNow === maxHp);
        red.lightGeneral(hpNow !== maxHp);
      });
      blue.actorAni.play(() => blue.actorAttackAni.play(() => this.leaveGenerals()));
      red.actorAni.play(() => red.actorAttackAni.play());
      return;
    }
    // A general without an opponent waits for a moment.
    blue.actorAni.play(() => timer.once(STANDS, this, this.leaveGenerals));
    red.actorAni.play();
  }

  private leaveGenerals(): void {
    const { blue, red } = this.lane;
    red.actorAni.playReverse();
    blue.actorAni.playReverse(() => {
      this.legionBucklebloodAni(0);
      this.playLegionAttackAni();
    });
  }

  // ---------------------------------------------------------------- the legions

  private playLegionAttackAni(): void {
    const { blue, red } = this.lane;
    this.meet('legionAttackAni', 'legionAttack');
    for (const team of [blue, red]) team.march();
    red.legionAttackAni.play();
    blue.legionAttackAni.play(() => {
      const isWin = !!this.pair?.isWin;
      this.legionBucklebloodAni(-1);
      blue.endClash(isWin);
      red.endClash(!isWin);
      this.playResultAni();
    });
  }

  /** Stops both sides where they meet, until the blow is over. */
  private meet(ani: keyof typeof BLOWS, mark: string, ended = () => {}): void {
    const { lane } = this;
    const { blue, red } = lane;
    const teams = [blue, red];
    const { clip, sound } = BLOWS[ani];
    red[ani].setMark(mark, () => {
      red[ani].paused = true;
    });
    blue[ani].setMark(mark, () => {
      blue[ani].paused = true;
      for (const team of teams) team.strike(ani);
      const blow = lane.addChild(this.createComponent<Clip>(DRILL_PACKAGE, clip));
      blow.at({ anchorX: 0.5, anchorY: 0.5, x: blue.width / 2, y: blue.y + blue.height + BELOW_BOX }).scale(lane.size);
      AudioManager.playEffectSound(sound);
      tween(lane.at({ x: QUAKE.far[ani] }), { x: 0 }, QUAKE.ms, ease.elasticOut);
      blow.playOnce(() => {
        for (const team of teams) team[ani].paused = false;
        ended();
        blow.dispose();
      });
    });
  }

  /**
   * Lowers both health bars to their values after the duel (0) or at the end (-1). The next step doesn't wait for them.
   */
  private legionBucklebloodAni(at: 0 | -1): void {
    const snapshot = this.pair?.fightrecord.at(at);
    const { blue, red } = this.lane;
    for (const [team, health] of [
      [blue, snapshot?.attackAttrFight],
      [red, snapshot?.defenseAttrFight],
    ] as const)
      team.bar.fallTo(health?.maxHp ? health.hpNow / health.maxHp : 1);
  }

  // ---------------------------------------------------------------- the end

  private playResultAni(): void {
    const { lane } = this;
    const { result } = lane;
    result.skin = `ui://${DRILL_PACKAGE}/manoeuvreview_battle_${this.pair?.isWin ? 'win' : 'fail'}`;
    const size = STAMPED.to * lane.size;
    result.scale(STAMPED.from * lane.size);
    tween(result, { scaleX: size, scaleY: size }, STAMPED.ms, ease.quadOut);
    tween(result, { alpha: 1 }, FADES, ease.quadOut, {
      onDone: () => {
        lane.isFighting = false;
        this.index += 1;
        this.palyActorAttackAni();
      },
    });
  }

  /**
   * Opens the result. It shows in a later frame: by then this fight's music has stopped, and the result's can begin.
   */
  private battleEnd(): void {
    const oldRank = this.viewData.myRankNum;
    ViewController.getInstance().openView(ViewConst.Popup.MANOEUVREBATTLEENDVIEW, { oldRank });
    this.closeView();
  }
}

declare module '../../../services' {
  interface Views {
    ManoeuvreBattleView: ManoeuvreBattleView;
  }
}
registerView(ViewConst.Popup.MANOEUVREBATTLEVIEW, ManoeuvreBattleView);
