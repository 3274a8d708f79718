import { yuanzheng1UI } from '#src/gamePlay/ui/heroExpd/yuanzheng1UI';
import { SysRef } from '../../SysRef';
import type { Card } from '../card/cardBase/Card';
import { ManagerBase } from '../ManagerBase';

/** The heroes of the expedition with what is left of them. */
export class HeroListPanel extends ManagerBase<yuanzheng1UI> {
  private heroes: Card[] = [];

  constructor() {
    super(yuanzheng1UI, 'yuanzheng.json');
  }

  showHeros(heroes: Card[]): void {
    this.heroes = heroes;
    this.openMe();
  }

  override initPanel(): void {
    this.place({ free: true });
    this.view.labRule.text = SysRef.heroExpdManager.rule;
  }

  override afterOpen(): void {
    this.view.listHeros.array = this.heroes;
    this.view.listHeros.scrollTo(0);
    this.view.imgNull.visible = this.heroes.length === 0;
  }
}
