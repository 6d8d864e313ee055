import type { PDFDocumentProxy } from 'pdfjs-dist';
import { useEffect, useEffectEvent, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { LoadFailure } from '../../controls/lists/LoadFailure';
import { Pagination } from '../../controls/lists/Pagination';
import { fetchFile } from '../../core/files/fetchFile';
import { useRead } from '../../core/reading/useRead';
import { logError } from '../../core/server/envelope';
import { openPdf } from './openPdf';
import { PdfNotice } from './PdfNotice';
import { PdfPage } from './PdfPage';

interface PdfDocumentProps {
  url: string;
  scale: number;
  onLoad: () => void;
}

/** Fetches the file, and shows one of its pages above the page buttons. */
export function PdfDocument({ url, ...view }: PdfDocumentProps) {
  const { t } = useTranslation();
  // The key leaves out the token: when it is renewed, the file is not read again, and the user keeps his page.
  const file = useRead(url.replace(/access-token=[^&]*/, ''), async () => (await fetchFile(url)).arrayBuffer());
  if (file.failure) return <LoadFailure failure={file.failure} retry={file.retry} />;
  if (file.isLoading) return <PdfNotice text={t('loading-pdf')} />;
  if (!file.answer?.byteLength) return <PdfNotice text={t('no-data')} />;
  return <PdfPages {...view} bytes={file.answer} retry={file.retry} />;
}

interface PdfPagesProps extends Omit<PdfDocumentProps, 'url'> {
  bytes: ArrayBuffer;
  retry: () => void;
}

function PdfPages({ bytes, scale, onLoad, retry }: PdfPagesProps) {
  const { t } = useTranslation();
  const [pdf, setPdf] = useState<PDFDocumentProxy>();
  const [hasFailed, setHasFailed] = useState(false);
  const [page, setPage] = useState(0);
  const loaded = useEffectEvent(onLoad);

  useEffect(() => {
    // Passes a copy, because the worker takes the buffer away from its sender.
    const task = openPdf(bytes.slice(0));
    task.promise.then(
      (opened) => {
        setPdf(opened);
        loaded();
      },
      (failure) => {
        if (task.destroyed) return;
        logError(failure);
        setHasFailed(true);
      },
    );
    return () => void task.destroy().catch(logError);
  }, [bytes]);

  if (hasFailed) return <LoadFailure failure={new Error(t('error'))} retry={retry} />;
  if (!pdf) return <PdfNotice text={t('loading-pdf')} />;
  return (
    <>
      <PdfPage key={page} pdf={pdf} number={page + 1} scale={scale} />
      <Pagination
        curPage={page}
        totalPageNb={pdf.numPages}
        handlePageChange={setPage}
        paginationHeight="auto"
        scrollToTopCustomId="top-pdf-viewer"
      />
    </>
  );
}
