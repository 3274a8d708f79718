import { constantOf } from '#src/game/resource/pattern/resource/templates/constantOf';
import { vedio1UI } from '#src/gamePlay/ui/video/vedio1UI';
import { SysRef } from '../../SysRef';
import { ManagerBase } from '../ManagerBase';
import { ShareMenu } from './ShareMenu';

type Briefing = netData.pbFightBriefing;

/** The battle videos that the player has collected. */
export class MyCollectPanel extends ManagerBase<vedio1UI> {
  private videos: readonly Briefing[] = [];
  private menu!: ShareMenu;

  constructor() {
    super(vedio1UI, 'vedio.json');
  }

  showMe(videos: readonly Briefing[]): void {
    this.videos = videos;
    this.openMe();
  }

  /** Shows the list as it is now, if the player looks at it. */
  refresh(videos: readonly Briefing[]): void {
    this.videos = videos;
    if (this.isOpen) this.show();
  }

  override initPanel(): void {
    this.place({ free: true });
    this.menu = new ShareMenu(this.view);
  }

  override afterOpen(): void {
    this.menu.close();
    this.show();
  }

  private show(): void {
    const { listVideo, labCount, imgNothing } = this.view;
    const rows = this.videos.map((info) => SysRef.videoManager.videoOf(info, this.menu));
    listVideo.array = rows.map((row) => ({ ...row, tip: false }));
    labCount.text = `${rows.length}/${constantOf(295)}`;
    imgNothing.visible = rows.length === 0;
  }
}
