import { expect, it } from 'vitest';
import { withParts } from './withParts';

class Unit {
  alive = 2;
  isLost(): boolean {
    return this.alive === 0;
  }
}

const Purse = {
  earn(amount: number): void {
    this.coins += amount;
  },
  get isRich(): boolean {
    return this.coins > 10;
  },
  describe(): string {
    return `${this.coins} coins`;
  },
} satisfies ThisType<Party>;

const March = {
  walk(steps: number): number {
    return this.isLost() ? 0 : steps * this.alive;
  },
} satisfies ThisType<Party>;

class Party extends withParts(Unit, Purse, March) {
  coins = 5;
  override isLost(): boolean {
    return super.isLost() || this.coins < 0;
  }
  override describe(): string {
    return `party with ${super.describe()}`;
  }
}

it('combines a base class and parts, whose methods the class can override', () => {
  const party = new Party();
  party.earn(7);
  expect([party.isRich, party.walk(3), party.describe()]).toEqual([true, 6, 'party with 12 coins']);
  party.earn(-20);
  expect([party.isLost(), party.walk(3)]).toEqual([true, 0]);
  expect(party).toBeInstanceOf(Unit);
  expect(Object.keys(party)).toEqual(['alive', 'coins']);
});

it('rejects a name that two parts or the base class already have', () => {
  // @ts-expect-error both parts have this member
  withParts(Unit, Purse, { describe: () => '' });
  // @ts-expect-error the base class has this member
  withParts(Unit, { isLost: () => true });
});
