/** Values of the player that many replies of the server contain in addition. */
import { perLogin } from '../login';

export interface UserData {
  food?: number;
  gold?: number;
  /** Points for the smelting shop. */
  smeltNum?: number;
  /** Chance of a result in red quality. It grows with every attempt. */
  redUpNum?: number;
  [field: string]: unknown;
}

export class UserDataManager {
  static readonly getInstance = perLogin(() => new UserDataManager());
  userData: UserData = {};

  initData(data: UserData): void {
    Object.assign(this.userData, data);
  }
  forget(): void {
    this.userData = {};
  }

  setFood(food: number): void {
    this.userData.food = food;
  }
  setGold(gold: number): void {
    this.userData.gold = gold;
  }
  setSmeltNum(smeltNum: number): void {
    this.userData.smeltNum = smeltNum;
  }
  setRedUpNum(redUpNum: number): void {
    this.userData.redUpNum = redUpNum;
  }

  getSmeltNum(): number {
    return this.userData.smeltNum || 0;
  }
  getRedUpNum(): number {
    return this.userData.redUpNum || 0;
  }
}
