interface PictureChoice {
  /** Asks a phone's browser for the camera instead of the album. */
  fromCamera?: boolean;
  limit?: number;
  /** From 0 to 1. */
  quality: number;
  /** The largest width and height, in pixels. */
  size?: number;
}

/** Lets the person choose picture files, where the phone would open its camera or album. */
export async function choosePictures({ fromCamera = false, limit = 1, quality, size }: PictureChoice) {
  const chooser = document.createElement('input');
  chooser.type = 'file';
  chooser.accept = 'image/*';
  chooser.multiple = limit > 1;
  if (fromCamera) chooser.capture = 'environment';
  const files = await new Promise<File[]>((chosen) => {
    chooser.onchange = () => chosen([...(chooser.files ?? [])]);
    chooser.oncancel = () => chosen([]);
    chooser.click();
  });
  return Promise.all(files.slice(0, limit).map((file) => toJpeg(file, quality, size)));
}

async function toJpeg(file: File, quality: number, size = Infinity) {
  const picture = await createImageBitmap(file);
  const scale = Math.min(1, size / picture.width, size / picture.height);
  const canvas = document.createElement('canvas');
  canvas.width = Math.round(picture.width * scale);
  canvas.height = Math.round(picture.height * scale);
  canvas.getContext('2d')?.drawImage(picture, 0, 0, canvas.width, canvas.height);
  return canvas.toDataURL('image/jpeg', quality);
}
