/**
 * Collects usage events and sends them in batches. A batch that fails is sent again with the next one. Each report has
 * an id, by which the receiver recognises duplicates.
 */
import { randomLook } from '../../engine/base/random';
import { host } from '../../engine/host/host';
import { getItem, setItem } from '../../engine/host/storage';
import { sendHttp } from '../transport/http';

export type Properties = Record<string, unknown>;

export interface Report {
  id: string;
  /** An event, an event that counts once per device, or a change of the player's properties. */
  type: 'track' | 'trackFirst' | 'userSet' | 'userSetOnce' | 'userAdd';
  /** Time of the event, in milliseconds. */
  time: number;
  accountId: string;
  event?: string;
  properties: Properties;
}

const DEVICE_KEY = 'analyticsDevice';
const SEND_AFTER = 5000;
const BATCH = 50;
/** Maximum number of reports that wait while the receiver can't be reached. The oldest are dropped first. */
const MOST_WAITING = 1000;
const LONGEST_SENDING = 10_000;

const newId = () => `${host.now().toString(36)}-${randomLook().toString(36).slice(2)}`;

function deviceId(): string {
  if (!getItem(DEVICE_KEY)) setItem(DEVICE_KEY, newId());
  return getItem(DEVICE_KEY)!;
}

export class AnalyticsClient {
  private waiting: Report[] = [];
  private accountId = '';
  private superProperties: Properties = {};
  private dynamicProperties: () => Properties = () => ({});
  private timer: unknown = null;

  constructor(
    private readonly appId: string,
    private readonly address: string,
  ) {}

  /** From now on, reports each time the game moves to the background or the foreground. */
  init(): void {
    if (typeof document !== 'undefined') document.addEventListener('visibilitychange', this.tellVisibility);
  }

  /** Sends the remaining reports and stops, so that another client can be used. */
  close(): void {
    if (typeof document !== 'undefined') document.removeEventListener('visibilitychange', this.tellVisibility);
    void this.flush();
  }

  login(accountId: string): void {
    this.accountId = accountId;
  }

  /** Sets properties that are added to every event. The dynamic ones are computed for each event. */
  setSuperProperties(properties: Properties): void {
    Object.assign(this.superProperties, properties);
  }
  setDynamicSuperProperties(compute: () => Properties): void {
    this.dynamicProperties = compute;
  }

  track(event: string, properties: Properties = {}): void {
    this.add('track', { ...this.superProperties, ...this.dynamicProperties(), ...properties }, event);
  }
  trackFirst(event: string, properties: Properties = {}): void {
    this.add('trackFirst', { ...this.superProperties, ...this.dynamicProperties(), ...properties }, event);
  }
  userSet(properties: Properties): void {
    this.add('userSet', properties);
  }
  userSetOnce(properties: Properties): void {
    this.add('userSetOnce', properties);
  }
  userAdd(properties: Record<string, number>): void {
    this.add('userAdd', properties);
  }

  private readonly tellVisibility = (): void => {
    this.track(document.hidden ? 'app_background' : 'app_foreground');
    if (document.hidden) void this.flush();
  };

  private add(type: Report['type'], properties: Properties, event?: string): void {
    if (!this.address) return;
    const { accountId } = this;
    this.waiting.push({ id: newId(), type, time: host.now(), accountId, ...(event && { event }), properties });
    this.waiting = this.waiting.slice(-MOST_WAITING);
    this.timer ??= host.after(SEND_AFTER, () => this.flush());
  }

  private async flush(): Promise<void> {
    host.cancel(this.timer);
    this.timer = null;
    const reports = this.waiting.splice(0, BATCH);
    if (!reports.length) return;
    const { status } = await sendHttp(this.address, {
      headers: { 'Content-Type': 'application/json;charset=UTF-8' },
      body: JSON.stringify({ appId: this.appId, deviceId: deviceId(), reports }),
      timeout: LONGEST_SENDING,
    });
    if (status !== 200) this.waiting.unshift(...reports);
    if (this.waiting.length) this.timer ??= host.after(SEND_AFTER, () => this.flush());
  }
}
