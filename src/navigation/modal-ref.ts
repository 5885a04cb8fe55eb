/** The modal that shows a page. The page injects it as its field `modal` and closes it with a result. */
export class ModalRef<Result = undefined> {
  constructor(private readonly dismiss: (result?: Result) => void) {}

  close(result?: Result) {
    this.dismiss(result);
  }
}
