/** Defined by the bridge script. */
declare function SaveBlobToFile(blobUrl: string, filename: string, mimetype: string): Promise<void>;

/** The tablet app cannot reach a file that exists only in the page: it stops the download and asks for the bytes. */
export function takeOverDownloads(): void {
  document.addEventListener('click', (event) => {
    const link = event.target;
    if (!(link instanceof HTMLAnchorElement && link.download && link.protocol === 'blob:')) return;
    event.preventDefault();
    void SaveBlobToFile(link.href, link.download, 'application/octet-stream');
  });
}

/** Saves a file among the browser's downloads, which stand in for the tablet's. */
export function keepFile({ content = '', filename = '', mimetype = '' }): void {
  Object.assign(document.createElement('a'), {
    href: `data:${mimetype};base64,${content}`,
    download: filename,
  }).click();
}
