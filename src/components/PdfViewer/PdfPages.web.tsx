import { palette, spacing } from '@bwk/style';
import type * as PdfJs from 'pdfjs-dist';
import { type CSSProperties, useEffect, useEffectEvent, useRef, useState } from 'react';
import type { PdfPagesProps } from './pdfPages.types';

/** Put there by scripts/publicFiles.mjs: the bundler can't digest these modules. */
const LIBRARY = '/pdf/pdf.min.mjs';
const WORKER = '/pdf/pdf.worker.min.mjs';
const MAX_PAGE_WIDTH = 800;
const MIN_PAGE_WIDTH = 320;

const host = globalThis as { pdfjsLib?: typeof PdfJs };
let failures = 0;

function loadLibrary() {
  return new Promise<void>((resolve, reject) => {
    const script = document.createElement('script');
    script.type = 'module';
    // A browser remembers a module that failed for as long as the page lives.
    script.src = failures ? `${LIBRARY}?attempt=${failures}` : LIBRARY;
    script.onload = () => resolve();
    script.onerror = () => {
      failures += 1;
      reject(new Error('The PDF viewer could not be loaded'));
    };
    document.head.append(script);
  });
}

async function drawPage(page: PdfJs.PDFPageProxy, room: number) {
  // Finer than the screen, for pinching, but not by much: browsers scale far down coarsely.
  const width = Math.min(Math.max(room, MIN_PAGE_WIDTH), MAX_PAGE_WIDTH);
  const pixels = width * Math.max(2, window.devicePixelRatio);
  const viewport = page.getViewport({ scale: pixels / page.getViewport({ scale: 1 }).width });
  const canvas = document.createElement('canvas');
  canvas.width = viewport.width;
  canvas.height = viewport.height;
  Object.assign(canvas.style, pageStyle);
  const [{ items }] = await Promise.all([
    page.getTextContent(),
    page.render({ canvas, viewport }).promise,
  ]);
  // Screen readers read the text inside a canvas.
  canvas.textContent = items.map(item => ('str' in item ? item.str : '')).join(' ');
  return canvas;
}

function PdfPages({ uri, onError, placeholder }: PdfPagesProps) {
  const pages = useRef<HTMLElement>(null);
  const [isDrawn, setIsDrawn] = useState(false);
  const fail = useEffectEvent((error: unknown) => onError?.(error));

  useEffect(() => {
    const element = pages.current!;
    let task: PdfJs.PDFDocumentLoadingTask | undefined;
    let isShown = true;

    async function draw() {
      // Read at once: the library would ask only when its worker runs, and the file may be gone by then.
      const data = await (await fetch(uri)).arrayBuffer();
      if (!isShown) return;
      task = host.pdfjsLib!.getDocument({ data, isEvalSupported: false });
      const pdf = await task.promise;
      for (let number = 1; number <= pdf.numPages; number += 1) {
        const canvas = await drawPage(await pdf.getPage(number), element.clientWidth - spacing(4));
        if (!isShown) return;
        element.append(canvas);
        setIsDrawn(true);
      }
    }
    draw().catch(error => isShown && fail(error));

    return () => {
      isShown = false;
      element.replaceChildren();
      task?.destroy().catch(() => {});
    };
  }, [uri]);

  return (
    <>
      {!isDrawn && placeholder}
      {/* biome-ignore lint/a11y/noNoninteractiveTabindex: the keyboard must be able to scroll it */}
      <section ref={pages} aria-label="PDF" tabIndex={0} style={pagesStyle} />
    </>
  );
}

export async function loadPdfPages() {
  if (!host.pdfjsLib) await loadLibrary();
  host.pdfjsLib!.GlobalWorkerOptions.workerSrc = WORKER;
  return PdfPages;
}

const pagesStyle: CSSProperties = {
  position: 'absolute',
  inset: 0,
  overflowY: 'auto',
  padding: `${spacing(2)}px ${spacing(2)}px 0`,
};

const pageStyle = {
  display: 'block',
  width: '100%',
  maxWidth: `${MAX_PAGE_WIDTH}px`,
  margin: `0 auto ${spacing(2)}px`,
  boxShadow: `0 1px 6px ${palette.tessal.tokenColorLightGrey}`,
};
