/** The men and the food that there are for soldiers, in the bar at the top; more food can be had by exchange. */
import { Component } from '../../../engine/index';
import { services } from '../../../services';
import { FOOD } from '../../things/thing';
import { Counter } from './Counter';

const MANPOWER = 452;
/** What the exchange sells as food. */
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
    this.men.show(MANPOWER, '50003');
    this.food.show(FOOD, '5000');
  }
  refresh(): void {
    this.men.refresh();
    this.food.refresh();
  }
}
