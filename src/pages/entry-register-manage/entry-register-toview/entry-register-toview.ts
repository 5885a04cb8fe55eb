import { Component, inject, input, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { finalize, tap } from 'rxjs';
import { Loaded } from '@/kit/loaded';
import { SysConfigs } from '@/kit/sys-configs';
import { PageStack } from '@/navigation/page-stack';
import { EmptyValuePipe } from '@/pipes/empty-value';
import { WeChat } from '@/platform/wechat';
import { accepted } from '@/providers/accepted';
import { DataDictService } from '@/providers/data-dict-service';
import { Dialogs } from '@/providers/dialogs';
import { RecordPhotos } from '@/providers/record-photos';
import { LabelRows } from '@/widgets/label-rows/label-rows';
import { LoadFailed } from '@/widgets/load-failed/load-failed';
import { MoreMenu } from '@/widgets/more-menu/more-menu';
import { NumberedCards } from '@/widgets/numbered-cards/numbered-cards';
import { PageHeader } from '@/widgets/page-header/page-header';
import { PhotoSlots } from '@/widgets/photo-slots/photo-slots';
import { Slides } from '@/widgets/slides/slides';
import { EntryRegisterService, Registration } from '../entry-register.service';
import { historiesWith } from '../histories';
import { pictureCodes, pictureRows } from '../pictures';
import { personRows } from './person-rows';

/** The registration of a new employee. It can be sent to them as a link, to be completed. */
@Component({
  selector: 'page-entry-register-toview',
  imports: [
    EmptyValuePipe,
    IonContent,
    LabelRows,
    LoadFailed,
    MoreMenu,
    NumberedCards,
    PageHeader,
    PhotoSlots,
    Slides,
  ],
  templateUrl: './entry-register-toview.html',
  styleUrl: './entry-register-toview.scss',
})
export class EntryRegisterToviewPage {
  readonly id = input('');
  private readonly registrations = inject(EntryRegisterService);
  private readonly dictionary = inject(DataDictService);
  private readonly dialogs = inject(Dialogs);
  private readonly whenAccepted = accepted();
  private readonly stack = inject(PageStack);
  private readonly weChat = inject(WeChat);
  private readonly site = inject(SysConfigs).SYSTEM_BASE;

  protected readonly photos = new RecordPhotos(pictureCodes);
  protected readonly registration = new Loaded<Registration>(
    () =>
      this.registrations
        .getPersonUrl(this.id())
        .pipe(tap((stored) => stored && this.photos.load(stored.personal.id))),
    this.id,
  );
  protected readonly card = signal(0);
  protected readonly person = personRows(this.dictionary);
  protected readonly histories = Object.values(historiesWith(this.dictionary));
  protected readonly pictureRows = pictureRows;
  protected readonly menu = [
    { label: '编辑', act: () => this.stack.push('EntryRegisterEditPage', { id: this.id() }) },
    { label: '转发填写', act: () => this.passOn() },
    { label: '删除', act: () => this.remove() },
  ];

  constructor() {
    this.dictionary.load();
  }

  ionViewWillEnter() {
    this.registration.load();
  }

  private async passOn() {
    const tell = (text: string) => this.dialogs.alert(text, { title: '温馨提示', confirm: 'OK' });
    if (!this.weChat.isAvailable) return tell('当前不可分享内容到微信');
    const id = this.id();
    this.registrations.getUpdateByidUrl({ id, completionStatus: '0' }).pipe(this.whenAccepted).subscribe();
    try {
      await this.weChat.share({
        title: String(this.registration.value()?.personal.name ?? ''),
        description: '这是你的员工档案，请赶快在电脑端完善吧！',
        thumbnail: `${this.site}/assets/user-center/logo.png`,
        link: `${this.site}/anonymous?id=${encodeURIComponent(id)}`,
      });
    } catch (failure) {
      return tell(failure instanceof Error ? failure.message : String(failure));
    }
    return tell('分享成功');
  }

  private async remove() {
    const title = this.registration.value()?.personal.name;
    if (!(await this.dialogs.confirm('是否删除', { title }))) return;
    // The page also closes after a failure, which was shown: the list shows what is still there.
    this.registrations
      .getDeleteByIdsUrl(this.id())
      .pipe(
        this.whenAccepted,
        finalize(() => void this.stack.pop()),
      )
      .subscribe();
  }
}
