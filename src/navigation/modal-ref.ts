/** The modal that a page stands in. The page injects it as its field `modal` and closes it with its result. */
export class ModalRef<Result = undefined> {
  constructor(private readonly dismiss: (result?: Result) => void) {}

  close(result?: Result) {
    this.dismiss(result);
  }
}
