/** The men and the food that the player has for soldiers, in the bar at the top. More food can be bought. */
import { Component } from '../../../engine/index';
import { services } from '../../../services';
import { itemIds } from '../../../state/ids';
import { Counter } from './Counter';

/** Number that food has in the exchange. */
const FOR_FOOD = 2;

export class Supplies extends Component {
  private readonly men = new Counter(1);
  private readonly food = new Counter(2, { width: 282, canBuy: true });

  constructor() {
    super({ width: 532, height: 60 });
    this.food.more.onClick(this, () => services.ExchangeController.getInstance().showExchangeLayer(FOR_FOOD));
    this.compose(this.men.at({ left: 0, top: 0 }), this.food.at({ right: 0, top: 0 }));
  }

  show(): void {
    this.men.show(itemIds.manpower);
    this.food.show(itemIds.food);
  }
  refresh(): void {
    this.men.refresh();
    this.food.refresh();
  }
}
