/** Player values that replies of the game server carry beside their own content. */
import { perLogin } from '../login';

export interface UserData {
  food?: number;
  gold?: number;
  /** Points for the smelting shop. */
  smeltNum?: number;
  /** The chance, grown with every try, of a result of red quality. */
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
