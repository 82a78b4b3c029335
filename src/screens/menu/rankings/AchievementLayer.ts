/** The leaderboards. Every choice asks the server anew; the rows stay until its answer has come. */
import { toast } from '../../../app/popups/toast';
import { loadFace, loadItem } from '../../../app/resources/addresses';
import { showScreen } from '../../../app/screens/openScreens';
import { sound } from '../../../engine/sound';
import { iconAddress } from '../../../login/player/facts';
import type { PlayerCard } from '../../../net/routes/records';
import { service, services } from '../../../services';
import { Functions } from '../../../state/Functions';
import { GameDataManager } from '../../../state/GameDataManager';
import { ARENA, BOSS, heroRankings, otherRankings, playerRankings, type Ranking } from './kinds';
import { showRankedHero } from './rankedHero';
import { type RankingButton, type UI_AchievementListItemUI, UI_AchievementUI } from './UI_AchievementUI';

const PLAYER = 1;
const HERO = 2;
const OTHER = 3;
type Group = typeof PLAYER | typeof HERO | typeof OTHER;

const MEDALS = 3;

/** What the server sends of a place in any ranking. */
interface Place {
  uid?: number;
  playInfo?: PlayerCard;
  playinfo?: PlayerCard;
  rankdata?: { uid: number; actorID: number; level: number } & Record<string, number>;
  value?: number;
  count?: number;
  [ranking: string]: unknown;
}

const text = (index: number, usual: string) => Functions.getMultilingualString(62, index, usual);

export class AchievementLayer extends UI_AchievementUI {
  private static _achievementLayer: AchievementLayer | null = null;
  private readonly rankings: Readonly<Record<Group, readonly Ranking[]>> = {
    [PLAYER]: playerRankings(),
    [HERO]: heroRankings(),
    [OTHER]: otherRankings(),
  };
  private ChooseNumber: Group = PLAYER;
  private _rankIndex = 0;
  private _isPVP = false;
  /** The answer of an earlier choice no longer counts. */
  private asked = 0;

  static getInstance(): AchievementLayer {
    AchievementLayer._achievementLayer ??= new AchievementLayer();
    return AchievementLayer._achievementLayer;
  }

  constructor() {
    super();
    this.Button_playerTab.onClick(this, this.TouchPlayRankButton);
    this.Button_heroTab.onClick(this, this.TouchHeroRankButton);
    this.Button_otherTab.onClick(this, this.TouchOtherRankButton);
    this.Button_close.onClick(this, this.closeScreen);
    this.List_btn.renderHandler = (cell, index) => this.btnOnRender(cell, index);
    this.List_achieve.renderHandler = (cell, index) => this.showPlace(cell, index);
  }

  displayScreen(): void {
    this.TouchPlayRankButton();
    showScreen(this, () => this.closeScreen());
  }

  /** The arena alone. */
  showPvpRank(): void {
    this._isPVP = true;
    this.ChooseNumber = OTHER;
    this.showTabs(false);
    this.InitButtonList(OTHER);
    this.HttpPostCityOpening(ARENA);
    showScreen(this, () => this.closeScreen());
  }

  closeScreen(): void {
    this._isPVP = false;
    this.close();
  }

  // ---------------------------------------------------------------- choosing

  TouchPlayRankButton(): void {
    this.chooseGroup(PLAYER);
  }
  TouchHeroRankButton(): void {
    this.chooseGroup(HERO);
  }
  TouchOtherRankButton(): void {
    this.chooseGroup(OTHER);
  }

  private chooseGroup(group: Group): void {
    this.showTabs(true);
    this.Button_playerTab.selected = group === PLAYER;
    this.Button_heroTab.selected = group === HERO;
    this.Button_otherTab.selected = group === OTHER;
    this.ChooseNumber = group;
    this._rankIndex = 0;
    this.InitButtonList(group);
    this.List_achieve.array = [];
    this.HttpPostCityOpening(this.rankings[group][0]!.rankType);
  }

  private showTabs(shown: boolean): void {
    for (const tab of [this.Button_playerTab, this.Button_heroTab, this.Button_otherTab]) tab.visible = shown;
  }

  InitButtonList(group: Group): void {
    this.List_btn.array = this._isPVP ? this.rankings[OTHER].slice(0, 1) : this.rankings[group];
  }

  private btnOnRender({ Button_1 }: RankingButton, index: number): void {
    const { rankName, rankType } = this.rankings[this.ChooseNumber][index]!;
    Button_1.label = this.ChooseNumber === PLAYER ? rankName : rankName + text(15, '排行');
    Button_1.selected = index === this._rankIndex;
    Button_1.onClick(this, this.HttpPostCityOpening, rankType, index);
  }

  HttpPostCityOpening(rankType: string, index = 0): void {
    this._rankIndex = this._isPVP ? 0 : index;
    this.List_btn.refresh();
    sound.playSound(GameDataManager.$SND_FILE_TABLE);
    const group = this.ChooseNumber;
    const name = this.rankings[group].find((ranking) => ranking.rankType === rankType)!.rankName;
    const track = () => services.TADataManager.trackDeal('rank_browse', { type: `${name}排行榜` });
    this.asked += 1;
    const question = this.asked;
    const answered =
      (rows: (data: never) => unknown, refused?: string) => (reply: { state: number; data: unknown }) => {
        if (question !== this.asked) return;
        if (reply.state !== 0) {
          toast(refused ?? reply.data);
          return;
        }
        this.List_achieve.array = (rows(reply.data as never) ?? []) as Place[];
        if (group !== OTHER) track();
      };
    const list = (data: Place[]) => data;
    const rankData = (data: { rankData?: Place[] }) => data.rankData;
    const http = services.HttpManager;
    if (group === PLAYER) http.getRandList(rankType, answered(list, text(16, '网络错误')));
    else if (group === HERO) http.getActorRank(rankType, answered(list, text(17, '网络错误')));
    else if (rankType === ARENA) http.getpvprankdata(answered(rankData));
    else if (rankType === BOSS)
      http.getbossrankdata(service('PveController')?.getInstance().getActivityID() ?? 0, answered(rankData));
    else http.getOtherRankData(rankType, answered(list));
    if (group === OTHER) track();
  }

  // ---------------------------------------------------------------- places

  private showPlace(cell: UI_AchievementListItemUI, index: number): void {
    const place = this.List_achieve.array[index] as Place;
    const { rankName, rankType, parmName } = this.rankings[this.ChooseNumber][this._rankIndex]!;
    const isArena = rankType === ARENA;
    const info = isArena ? (place as unknown as PlayerCard) : (place.playInfo ?? place.playinfo);
    const uid = place.rankdata?.uid ?? place.uid;
    cell.image_rank.visible = index < MEDALS;
    cell.image_rank.skin = index < MEDALS ? loadItem(`icon_1_${index + 1}`) : '';
    cell.Label_rank.text = index < MEDALS ? '' : String(index + 1);
    cell.Label_box_playername.text = info?.nickname ?? '';
    cell.Label_player_level.text = info ? `Lv:${info.lv}` : '';
    cell.image_playerhead.skin = headOf(info);
    cell.image_mine.visible = uid === GameDataManager.$playerInfo?.uid;
    cell.Box_hero.visible = !!place.rankdata;
    cell.Box_power.visible = !isArena;
    if (place.rankdata) this.showHero(cell, place.rankdata);
    if (isArena) return;
    const [name, value] = this.rankedValue(place, { rankName, rankType, parmName });
    cell.Label_powerType.text = name;
    cell.Label_zhanli.text = String(value ?? 0);
  }

  private showHero(cell: UI_AchievementListItemUI, rank: NonNullable<Place['rankdata']>): void {
    const hero = GameDataManager.getActorsData(rank.actorID);
    cell.image_hero.skin = hero ? loadFace(hero.faceName) : '';
    cell.image_hero_bg.quality = Number(hero?.quality ?? 0);
    cell.Label_box_heroname.text = hero?.name ?? '';
    cell.Label_box_herolevel.text = `Lv:${rank.level}`;
    cell.image_hero_bg.onClick(this, this.seeActorDetail, rank);
  }

  /** What is ranked, and how much of it this place has. */
  private rankedValue(
    place: Place,
    { rankName, rankType, parmName }: Ranking,
  ): readonly [name: string, value: unknown] {
    if (parmName) return [rankName, place.rankdata?.[parmName]];
    if (this.ChooseNumber === PLAYER) {
      const value = place[rankType];
      const post = postsOf(rankType)?.[Number(value)]?.name;
      return [rankType === 'rankActors' ? rankName : rankName.slice(0, -2), post ?? value];
    }
    return rankType === BOSS ? [text(27, '伤害'), place.value] : [text(26, '层数'), place.count];
  }

  seeActorDetail(rank: { uid: number; actorID: number }): void {
    showRankedHero(rank.uid, rank.actorID);
  }
}

/** Posts are ranked by their numbers, which say nothing to a player. */
const postsOf = (rankType: string) =>
  ({ civilianPostId: GameDataManager.$guanzhiwen, militaryPostId: GameDataManager.$guanzhiwu })[rankType];

/** The account's own picture, or the one that the player has chosen. */
function headOf(info?: PlayerCard): string {
  const { kelmoIconUrl, userIcon } = info ?? {};
  return kelmoIconUrl || (userIcon ? iconAddress(userIcon) : loadFace('1'));
}

declare module '../../../services' {
  interface Services {
    AchievementLayer: typeof AchievementLayer;
  }
}
services.AchievementLayer = AchievementLayer;
