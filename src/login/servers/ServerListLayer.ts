/** Lets a signed-in player pick a server and enter the game. */
import { TipsLayer } from '../../app/popups/TipsLayer';
import { toast } from '../../app/popups/toast';
import { BaseLayer } from '../../app/screens/BaseLayer';
import { ViewController } from '../../app/screens/ViewController';
import { Common } from '../../app/util/Common';
import { GameConfig } from '../../app/util/GameConfig';
import { stage } from '../../engine/display/stage';
import { setItem } from '../../engine/host/storage';
import { sound } from '../../engine/sound';
import { ScrollArea } from '../../engine/widgets/ScrollArea';
import type { LoginAnswer } from '../../net/routes/account';
import { ReplyState } from '../../net/routes/call';
import { services } from '../../services';
import { Channel } from '../../state/channels';
import { Functions } from '../../state/Functions';
import { GameDataManager } from '../../state/GameDataManager';
import type { ServerEntry, ServerGroup } from '../../state/rows';
import { MAINTENANCE, NOT_YET_OPEN } from '../../state/store/loginValues';
import { UI_SeverListUI } from '../layouts/UI_SeverListUI';
import { NoticeController } from '../NoticeController';
import { channelLogin } from './channelLogin';
import { cardsFor } from './RealmCard';

const TACTICS = 2;

const play = (soundFile: string) => sound.playSound(soundFile);
const track = (button: string, scene: string) => services.TADataManager.trackButtonJump(button, '登录', scene);

/** The controller that created the list. It continues after a successful log-in. */
interface ServerListOwner {
  showRealName(isVerifyAccount?: boolean): void;
  forgetAccount(): void;
}

export class ServerListLayer extends BaseLayer {
  private readonly _serverList: readonly (readonly ServerEntry[])[];
  private readonly _groupListData: readonly ServerGroup[] | null;
  private _curServerIdx = 0;
  private _groupIdx = 0;
  private _selectedGrp = 0;
  private _first = true;
  private selectedServer: ServerEntry | null = null;
  /** Identifies the latest log-in. Replies to earlier ones are ignored, or they would interrupt the game. */
  private latestLogin = {};
  private readonly _node = new UI_SeverListUI();

  constructor(
    private readonly _controller: ServerListOwner,
    private readonly _allServerList: readonly ServerEntry[],
    groupData: readonly ServerGroup[] | null | undefined,
  ) {
    super();
    this._groupListData = groupData?.length ? groupData : null;
    this._serverList = this._groupListData?.map(({ id }) => _allServerList.filter(({ groupId }) => groupId === id)) ?? [
      _allServerList,
    ];
    stage.addChild(this);
    this.showDefaultServer();
    if (GameDataManager.$isNewPlayer) this.openSelectList();
    if (GameConfig.debug) this.clickEnterGame();
  }

  override onEnable(): void {
    const node = this._node;
    node.Button_close.onClick(this, this.close);
    node.Button_SelectSever.onClick(this, this.openSelectList);
    node.Button_EnterGame.onClick(this, () => this.clickEnterGame());
    node.Image_Age.visible = true;
    node.Image_Age.onClick(this, this.clickAgeButton);
    node.Button_close2.onClick(this, this.closeAge);
    node.Button_AgeConfirm.onClick(this, this.closeAge);
    node.List_server.renderHandler = (cell, index) => this.groupOnRender(cell, index);
    node.List_server.selectHandler = (index) => this.groupOnSelect(index);
    node.List_server.array = this._groupListData ?? [];
    node.List_server_1.renderHandler = (cell, index) => this.onRender(cell, index);
    node.List_server_1.clickHandler = (index) => this.onSelect(index);
    this.listRealms();
    this.addChild(node);
  }

  // -------------------------------------------------------------- server selected at first

  showDefaultServer(): void {
    const server = this.getRecentServer(this._allServerList)[0] ?? GameDataManager.getDefaultServerData();
    if (!server) return;
    this.setCurrentDetail(server);
    this._serverList.forEach((group, groupIndex) => {
      const index = group.findIndex(({ serverId }) => serverId === server.serverId);
      if (index < 0) return;
      this._groupIdx = groupIndex;
      this._selectedGrp = groupIndex;
      this._curServerIdx = index;
    });
  }

  /** Open servers: the most recently played ones first, then the least busy. */
  getRecentServer(list: readonly ServerEntry[]): ServerEntry[] {
    return list
      .filter(({ serverStatus }) => serverStatus !== MAINTENANCE && serverStatus !== NOT_YET_OPEN)
      .sort((a, b) => {
        if (a.lastLoginTime || b.lastLoginTime) return (b.lastLoginTime ?? 0) - (a.lastLoginTime ?? 0);
        return a.serverStatus - b.serverStatus;
      });
  }

  setCurrentDetail(server: ServerEntry): void {
    this.selectedServer = server;
    this.useSelectedServer();
    this._node.txt_ServerName.text = server.serverName;
    this._node.Image_6.skin = Common.getServerStateImage(server.serverStatus);
    // The list marks the selected server.
    this._node.List_server_1.refresh();
  }

  private useSelectedServer(): void {
    if (!this.selectedServer) return;
    const { serverAddress, socketAddress, serverId } = this.selectedServer;
    GameDataManager.resetServerAddress(serverAddress, socketAddress, serverId);
  }

  // -------------------------------------------------------------- the panel of all servers

  openSelectList(): void {
    play(GameDataManager.$SND_FILE_CHOICE);
    this._groupIdx = this._selectedGrp;
    this._node.image_ServeList.visible = true;
    this._node.List_server.selectedIndex = this._groupIdx;
  }

  close(): void {
    play(GameDataManager.$SND_FILE_CANCEL);
    this._node.image_ServeList.visible = false;
    if (!GameDataManager.$isNewPlayer || !this._first) return;
    this._first = false;
    NoticeController.getInstance().showNoticeLayer();
  }

  groupOnRender(cell: { label: string; selected: boolean }, index: number): void {
    cell.label = this._groupListData![index]!.name;
    cell.selected = index === this._groupIdx;
  }

  groupOnSelect(index: number): void {
    if (this._groupListData && !this._groupListData[index]) return;
    this._groupIdx = index;
    this.refreshGroup(index);
  }

  refreshGroup(idx: number): void {
    const node = this._node;
    const group = this._groupListData?.[idx];
    if (group) {
      node.Text_introduction.text = group.des;
      ScrollArea.rewind(node.introduction);
      if (group.covUrl) node.image_bg_roduved.skin = `GlobalRes/res/${group.covUrl}`;
    }
    this.listRealms();
    node.List_server.refresh();
  }

  private listRealms(): void {
    const { List_server_1: list } = this._node;
    const realms = this._serverList[this._groupIdx] ?? [];
    list.array = [];
    Object.assign(list, cardsFor(realms.length));
    list.array = realms;
    list.clearSelection();
  }

  onRender(cell: UI_SeverListUI['List_server_1']['cells'][number], index: number): void {
    const server = this.getDataByTypeAndIdx(index);
    if (!server) return;
    const isTactics = this._groupListData?.[this._groupIdx]?.gameType === TACTICS;
    cell.show(server, isTactics, server.serverId === this.selectedServer?.serverId);
    cell.image_bao.skin = Common.getServerStateImage(server.serverStatus);
  }

  onSelect(index: number): void {
    play(GameDataManager.$SND_FILE_CHOICE);
    const server = this.getDataByTypeAndIdx(index);
    if (!server?.isEnable) return;
    track(`服务器${server.serverName}按钮`, '登录页面');
    this._curServerIdx = index;
    this._selectedGrp = this._groupIdx;
    this.setCurrentDetail(server);
    this.close();
  }

  getDataByTypeAndIdx(index: number): ServerEntry | undefined {
    return this._serverList[this._groupIdx]?.[index];
  }

  // -------------------------------------------------------------- notice about age

  clickAgeButton(): void {
    play(GameDataManager.$SND_FILE_CHOICE);
    this._node.image_AgeInfo.visible = true;
  }

  closeAge(): void {
    play(GameDataManager.$SND_FILE_CANCEL);
    this._node.image_AgeInfo.visible = false;
  }

  // -------------------------------------------------------------- entering the game

  /** `uid` selects one of several characters that this account has on a merged server. */
  clickEnterGame(uid = 0): void {
    play(GameDataManager.$SND_FILE_CHOICE);
    track('进入游戏', '主界面');
    // A channel can sign the player in late. That loads the server list again, which makes the default server the
    // current one.
    this.useSelectedServer();
    const servers = this._serverList[this._selectedGrp];
    const server = servers?.find(({ serverAddress }) => serverAddress === GameDataManager.gameServerAddress());
    if (servers && !server?.isEnable) {
      toast(Functions.getMultilingualString(100, 1, '无法登录此服务器'));
      return;
    }
    GameDataManager.setIsSRPG(this._groupListData?.[this._selectedGrp]?.gameType === TACTICS);
    const login = {};
    this.latestLogin = login;
    channelLogin(uid, (reply) => {
      if (login === this.latestLogin) this.loggedIn(reply);
    });
  }

  enterSelectServer(self: ServerListLayer, uid: number): void {
    self.clickEnterGame(uid);
  }

  private loggedIn(reply: LoginAnswer): void {
    if (reply.state === 0) {
      setItem('usertoken', reply.data);
      GameDataManager.setUserToken(reply.data);
      const server = this._serverList[this._selectedGrp]?.[this._curServerIdx];
      if (server) GameDataManager.setGameResourcePath(server.gameResourcePath);
      GameDataManager.saveServerID();
      this.dealWithStates(reply.isVerifyAccount);
    } else if (reply.state === ReplyState.ACCOUNT_REFUSED) {
      TipsLayer.getInstance().showDetermineDialog(String(reply.data));
      TipsLayer.getInstance().removePanelClick();
      this._controller.forgetAccount();
    } else if (reply.state === ReplyState.SEVERAL_PLAYERS) {
      ViewController.getInstance().openView('MergeServerView', {
        userList: reply.data.userList,
        callback: this.enterSelectServer,
        handle: this,
      });
    } else toast(reply.data);
  }

  /**
   * Loads all tables again, from files or from the server. If that fails, the player has to press the button again. In
   * the tactics mode the game also needs the list of files that have moved.
   */
  dealWithStates(isVerifyAccount?: boolean): void {
    const login = this.latestLogin;
    const proceed = (isVerified = isVerifyAccount) => this._controller.showRealName(isVerified);
    GameDataManager.clearJsonData();
    if (GameDataManager.getIsLocalData()) {
      GameDataManager.loadDatabase(() => proceed());
      return;
    }
    void GameDataManager.loadRemoteDatabase((error) => {
      if (login !== this.latestLogin) return;
      if (error) toast(error);
      else if (Functions.isRPG()) proceed();
      else
        GameDataManager.loadDatabase((isLoaded) => {
          if (isLoaded) proceed(services.WebviewBind.webChannelVersion() === Channel.huawei || isVerifyAccount);
        }, true);
    });
  }
}
