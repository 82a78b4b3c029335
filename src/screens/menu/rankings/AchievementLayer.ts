/** The leaderboards. Every choice asks the server anew; the rows stay until its answer has come. */
import { toast } from '../../../app/popups/toast';
import { loadFace } from '../../../app/resources/addresses';
import { showScreen } from '../../../app/screens/openScreens';
import { sound } from '../../../engine/sound';
import { ease, tween } from '../../../engine/time/tween';
import { iconAddress } from '../../../login/player/facts';
import type { PlayerCard } from '../../../net/routes/records';
import { services } from '../../../services';
import { Functions } from '../../../state/Functions';
import { GameDataManager } from '../../../state/GameDataManager';
import { perLogin } from '../../../state/login';
import { portraitOf } from '../../hero/cards/HeroCard';
import { ARENA, BOSS, heroRankings, otherRankings, playerRankings, type Ranking } from './kinds';
import type { RankedPlace } from './places';
import { showRankedHero } from './rankedHero';
import { type RankingButton, UI_AchievementUI } from './UI_AchievementUI';

const PLAYER = 1;
const HERO = 2;
const OTHER = 3;
type Group = typeof PLAYER | typeof HERO | typeof OTHER;

/** Number of places that hang as paintings above the rows. */
const FIRST = 3;
/** Move of the paintings, which are let down from the beam one after the other. */
const DROP = { from: -60, ms: 260, apart: 60 };

/** A place as the server sends it, in any ranking. */
interface Sent {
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
  static readonly getInstance = perLogin(() => new AchievementLayer());
  private readonly rankings: Readonly<Record<Group, readonly Ranking[]>> = {
    [PLAYER]: playerRankings(),
    [HERO]: heroRankings(),
    [OTHER]: otherRankings(),
  };
  private ChooseNumber: Group = PLAYER;
  private _rankIndex = 0;
  private _isPVP = false;
  /** Number of the last request. Answers to earlier ones no longer count. */
  private requestCount = 0;
  private places: readonly RankedPlace[] = [];

  constructor() {
    super();
    this.Button_playerTab.onClick(this, this.TouchPlayRankButton);
    this.Button_heroTab.onClick(this, this.TouchHeroRankButton);
    this.Button_otherTab.onClick(this, this.TouchOtherRankButton);
    this.Button_close.onClick(this, this.closeScreen);
    this.List_btn.renderHandler = (cell, index) => this.btnOnRender(cell, index);
    // Rows are drawn again while the next ranking is on its way, so they read from the list itself.
    this.List_achieve.renderHandler = (cell, index) => cell.show(this.List_achieve.array[index] as RankedPlace);
  }

  displayScreen(): void {
    this.TouchPlayRankButton();
    showScreen(this, () => this.closeScreen());
  }

  /** Shows nothing but the ranking of the arena. */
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
    this.showPlaces(null);
    this.HttpPostCityOpening(this.rankings[group][0]!.rankType);
  }

  private showTabs(isShown: boolean): void {
    for (const tab of [this.Button_playerTab, this.Button_heroTab, this.Button_otherTab]) tab.visible = isShown;
    this.swords.visible = !isShown;
  }

  InitButtonList(group: Group): void {
    this.List_btn.array = this._isPVP ? this.rankings[OTHER].slice(0, 1) : this.rankings[group];
  }

  private btnOnRender(cell: RankingButton, index: number): void {
    const { rankName, rankType, sign } = this.rankings[this.ChooseNumber][index]!;
    const name = this.ChooseNumber === PLAYER ? rankName : rankName + text(15, '排行');
    cell.show(name, sign, index === this._rankIndex);
    cell.Button_1.onClick(this, this.HttpPostCityOpening, rankType, index);
  }

  HttpPostCityOpening(rankType: string, index = 0): void {
    this._rankIndex = this._isPVP ? 0 : index;
    this.List_btn.refresh();
    sound.playSound(GameDataManager.$SND_FILE_TABLE);
    const group = this.ChooseNumber;
    const name = this.rankings[group].find((ranking) => ranking.rankType === rankType)!.rankName;
    const track = () => services.TADataManager.trackDeal('rank_browse', { type: `${name}排行榜` });
    this.requestCount += 1;
    const question = this.requestCount;
    const answered =
      (rows: (data: never) => unknown, refused?: string) => (reply: { state: number; data: unknown }) => {
        if (question !== this.requestCount) return;
        if (reply.state !== 0) {
          toast(refused ?? reply.data);
          return;
        }
        this.showPlaces((rows(reply.data as never) ?? []) as Sent[]);
        if (group !== OTHER) track();
      };
    const list = (data: Sent[]) => data;
    const rankData = (data: { rankData?: Sent[] }) => data.rankData;
    const http = services.HttpManager;
    if (group === PLAYER) http.getRandList(rankType, answered(list, text(16, '网络错误')));
    else if (group === HERO) http.getActorRank(rankType, answered(list, text(17, '网络错误')));
    else if (rankType === ARENA) http.getpvprankdata(answered(rankData));
    else if (rankType === BOSS)
      http.getbossrankdata(services.PveController?.getInstance().getActivityID() ?? 0, answered(rankData));
    else http.getOtherRankData(rankType, answered(list));
    if (group === OTHER) track();
  }

  // ---------------------------------------------------------------- places

  /** Shows the places of a ranking; null while they are not known. */
  private showPlaces(sent: readonly Sent[] | null): void {
    // All values are worked out now, so that these rows keep them if the next ranking is refused.
    this.places = (sent ?? []).map((place, index) => this.placeOf(place, index));
    this.Box_first.visible = !!sent;
    this.List_achieve.array = this.places.slice(FIRST);
    this.List_achieve.scrollTo(0);
    if (!sent) return;
    this.paintings.forEach((painting, index) => {
      painting.show(this.places[index]);
      painting.top = DROP.from;
      tween(painting, { top: 0 }, DROP.ms, ease.quadOut, { replace: true, delay: index * DROP.apart });
    });
  }

  private placeOf(sent: Sent, index: number): RankedPlace {
    const ranking = this.rankings[this.ChooseNumber][this._rankIndex]!;
    const isArena = ranking.rankType === ARENA;
    const info = isArena ? (sent as unknown as PlayerCard) : (sent.playInfo ?? sent.playinfo);
    const uid = sent.rankdata?.uid ?? sent.uid;
    const [name, amount] = isArena ? [] : this.rankedValue(sent, ranking);
    return {
      index,
      own: uid === GameDataManager.$playerInfo?.uid,
      name: info?.nickname ?? '',
      level: info ? `Lv:${info.lv}` : '',
      head: headOf(info),
      hero: sent.rankdata && this.heroOf(sent.rankdata),
      value: name === undefined ? undefined : { name, amount: String(amount ?? 0) },
    };
  }

  private heroOf(rank: NonNullable<Sent['rankdata']>): RankedPlace['hero'] {
    const hero = GameDataManager.getActorsData(rank.actorID);
    const face = hero ? loadFace(hero.faceName) : '';
    return {
      name: hero?.name ?? '',
      level: `Lv:${rank.level}`,
      face,
      portrait: portraitOf(face),
      quality: Number(hero?.quality ?? 0),
      see: () => this.seeActorDetail(rank),
    };
  }

  /** Name of what is ranked, and the value that this place has. */
  private rankedValue(place: Sent, { rankName, rankType, parmName }: Ranking): readonly [name: string, value: unknown] {
    if (parmName) return [rankName, place.rankdata?.[parmName]];
    if (this.ChooseNumber === PLAYER) {
      return [rankType === 'rankActors' ? rankName : rankName.slice(0, -2), place[rankType]];
    }
    return rankType === BOSS ? [text(27, '伤害'), place.value] : [text(26, '层数'), place.count];
  }

  seeActorDetail(rank: { uid: number; actorID: number }): void {
    showRankedHero(rank.uid, rank.actorID);
  }
}

/** Picture of a player: the one of his account, or the one that he has chosen. */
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
