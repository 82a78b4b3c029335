/** The server's clock, and functions that pause map events and end the program. */
import { host } from '../../engine/host/host';
import { SECOND } from '../../engine/time/units';
import { services } from '../../services';
import { Channel } from '../channels';
import { GameDataManager } from '../GameDataManager';
import { mineNames } from '../ids';
import { ObjectManager } from '../ObjectManager';

/** Milliseconds after which a page that could not be closed is reloaded. */
const STILL_OPEN = 300;

/** A tick that is later than this many milliseconds shows that the device slept or that its clock was changed. */
const CLOCK_MOVED = 600_000;

const clock = {
  timeStamp: 0,
  startTime: 0,
  count: 0,
  changeTime: false,
  timeStampTimeOutId: null as unknown,
  /** Server time minus device time. */
  difference: 0,
};

/** Sets the clock to the server's time, in milliseconds. */
export function setSystemTime(stamp: number): void {
  host.cancel(clock.timeStampTimeOutId);
  clock.timeStamp = stamp;
  clock.startTime = host.now();
  clock.difference = stamp - clock.startTime;
  clock.count = 0;
  clock.changeTime = false;
  clock.timeStampTimeOutId = host.after(SECOND, fixedCount);
}

/** Sets the clock by a reply of the server if the device has slept or its clock was changed. */
export function hearTime(stamp: number): void {
  if (clock.changeTime) setSystemTime(stamp);
}

/**
 * Requests the server's time. Otherwise farms and mines would not progress on the screen until the player's next
 * request.
 */
function askForTime(): void {
  if (GameDataManager.getUserToken()) services.HttpManager?.getservertime(() => {});
}

export function getSystemTime(): number {
  return clock.timeStamp;
}

/** Runs one tick and schedules the next one for a full second, whatever the delay of this one. */
export function fixedCount(): void {
  const now = host.now();
  clock.count += 1;
  const late = now - (clock.startTime + clock.count * SECOND);
  let delay = SECOND - late;
  if (Math.abs(late) > SECOND) {
    clock.count = 0;
    clock.startTime = now;
    if (late > CLOCK_MOVED) {
      clock.changeTime = true;
      askForTime();
    }
    if (late < 0) delay = SECOND;
  } else if (!clock.changeTime) clock.timeStamp = now + clock.difference;
  tick();
  clock.timeStampTimeOutId = host.after(Math.max(delay, 0), fixedCount);
}

export function tick(): void {
  clock.timeStamp += SECOND;
}

export function isEventHide(mapId: number, eventId: number): boolean {
  return !!GameDataManager.$hideEvent?.some((row) => row?.mapId == mapId && row.eventId == eventId);
}

/**
 * Pauses the running map event, or the parallel event with this id, during a screen or a request. The returned function
 * resumes exactly this event, so that a late reply can't resume a different one.
 */
export function pauseEvent(eventId = 0): () => void {
  const map = ObjectManager.$gameMap;
  services.TouchInput.clear();
  const interpreter = map?.getCurrentEventId() ? map._interpreter : map?.event(eventId)?._interpreter;
  if (map && interpreter) return map.holdFor(interpreter);
  console.log('请加上要暂停的并行事件id啊混蛋');
  return () => {};
}

/** Resumes all paused events. */
export function resumeEvent(): void {
  ObjectManager.$gameMap?._works.clear();
}

/** True in a plain browser, which can't close the game. */
const isPage = () => !host.shell && !host.isNative && !services.WebviewBind.getNativeClass('WebviewBind');

/**
 * Closes the page. Browsers allow that only for pages opened by a script. Otherwise the page is reloaded, and the
 * player is logged out, unless he is to stay signed in.
 */
function leavePage(staysSignedIn: boolean): void {
  if (!staysSignedIn) GameDataManager.forgetStoredLogin();
  host.after(STILL_OPEN, () => host.reload());
}

export function exitGame(staysSignedIn = false): void {
  const bridge = services.WebviewBind;
  const platform = services.Common.platformType();
  if (platform === 'ios') bridge.quitGame();
  else if (platform === 'pc') {
    console.log('PC退出游戏');
    host.closeWindow();
  } else if (host.isNative) {
    if (bridge.webChannelVersion() === Channel.quick) return bridge.quickQuit();
    host.closeWindow();
    bridge.shutDown();
  }
  if (isPage()) leavePage(staysSignedIn);
}

/** Tells the player about mines that he has lost to raids while he was away. The message stays until he taps it. */
export function farmSeizedTips(
  farmers?: readonly { beAttacked?: boolean; message?: string; mapid: number }[] | null,
): void {
  const lines = (farmers ?? [])
    .filter(({ beAttacked }) => beAttacked)
    .map(({ message, mapid }) => {
      const mine = mineNames[mapid] ?? '矿场';
      return `${message}偷袭了你位于蓬莱的${mine},你被击败了，失去了${mine}`;
    });
  if (lines.length) services.TipsLayer.getInstance().displayTips(lines.join('\n'), '#ffffff', undefined, 0);
}
