/** Base of the controllers of activities and payments. */
export class BaseController {}
