/**
 * The rewards for ranks on the ladder, at the end of the season or each day. The server pays them without being asked.
 */
import { ViewConst } from '../../../app/bus/ViewConst';
import { closeHint } from '../../../app/popups/layouts/shared';
import { BaseView } from '../../../app/screens/BaseView';
import { registerView } from '../../../app/screens/RegClassController';
import { LanguageManager } from '../../../app/util/LanguageManager';
import { definePackage } from '../../../engine/component/packages';
import { Component, column, fillList, frame, label, list, note, row, space } from '../../../engine/index';
import { ManoeuvreDataBranchManage } from '../data/ManoeuvreDataBranchManage';
import { MatchgiftCfg } from '../data/tables/MatchgiftCfg';
import { DRILL_PACKAGE } from '../hub/ManoeuvreUI';
import { ManoeuvreBattleRankRewardItem } from './ManoeuvreBattleRankRewardItem';

const WIDTH = 1070;

class ManoeuvreBattleRankRewardUI extends Component {
  readonly rankTitle = label({ size: 30, color: 'inkSoft' });
  readonly rank = label({ size: 40, color: 'seal' });
  readonly tips = note({ size: 28 });
  readonly list = list(ManoeuvreBattleRankRewardItem, { rows: 5, gap: 10, width: WIDTH });

  constructor() {
    super();
    this.compose(
      column(
        { gap: 20 },
        frame(
          '排名奖励',
          { gap: 16, padding: [104, 30, 30, 36] },
          row({ width: WIDTH - 30, gap: 14 }, this.rankTitle, this.rank, space(), this.tips),
          this.list,
        ),
        closeHint(),
      ),
    );
  }
}

const pictures = (item: string, picture: string, count: number) =>
  Object.fromEntries(
    Array.from({ length: count }, (_, index) => [
      `manoeuvreview_battle_${item}${index}`,
      `image/drill/${picture}${index}.png`,
    ]),
  );

definePackage(DRILL_PACKAGE, {
  ManoeuvreBattleRankRewardView: ManoeuvreBattleRankRewardUI,
  manoeuvre_battle_rankRankItem: ManoeuvreBattleRankRewardItem,
  ...pictures('rankreward_itembg', 'reward_row', 4),
  ...pictures('rank', 'rank', 7),
});

/** Last rank that is shown exactly. All later ones show as "5000+". */
const LAST_NAMED = 5000;
const SEASON = 1;
const text = (key: string) => LanguageManager.getlocal(`ManoeuvreBattleRankRewardView${key}`);

export class ManoeuvreBattleRankRewardView extends BaseView<{ rewardType: 1 | 2 }> {
  override getResourceList(): string[] {
    return [...super.getResourceList(), DRILL_PACKAGE];
  }

  override initView(): void {
    const { rewardType } = this.viewData;
    const ui = this.showInMiddle(
      this.createComponent<ManoeuvreBattleRankRewardUI>(DRILL_PACKAGE, 'ManoeuvreBattleRankRewardView'),
    );
    const { rankNum } = ManoeuvreDataBranchManage.getInstance().getRankMeData() ?? {};
    ui.rankTitle.text = text('RankTitle');
    ui.rank.text = rankNum && rankNum > LAST_NAMED ? `${LAST_NAMED}+` : String(rankNum ?? '-');
    ui.tips.text = text(rewardType === SEASON ? 'SeasonTips' : 'DayTips');
    const gifts = MatchgiftCfg.getInstance();
    const bands = gifts.getAllCfgByType(rewardType);
    const rewards = gifts.getRankReward(bands);
    const ownBand = bands.findIndex(({ range: [from, to] }) => !!rankNum && from <= rankNum && rankNum <= to);
    fillList(ui.list, bands, (cell, band, index) => {
      cell.initItem(index, band, rewards[index]!.reward);
      cell.isMine = index === ownBand;
    });
    ui.list.scrollToView(Math.max(ownBand, 0));
    this.mask?.onClick(this, this.closeView);
  }
}

declare module '../../../services' {
  interface Views {
    ManoeuvreBattleRankRewardView: ManoeuvreBattleRankRewardView;
  }
}
registerView(ViewConst.Popup.MANOEUVREBATTLERANKREWARDVIEW, ManoeuvreBattleRankRewardView);
