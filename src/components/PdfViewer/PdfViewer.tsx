import { createTestIds } from '@bwk/style';
import { type ComponentType, type ReactNode, useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { PdfPagesProps } from './pdfPages.types';

interface PdfViewerProps extends PdfPagesProps {
  /** Stands in while the viewer's code loads. */
  placeholder?: ReactNode;
}

/** Shows the pages of a PDF, one below the other. Its code is heavy, and loads on first need. */
export function PdfViewer({ uri, onError, placeholder }: PdfViewerProps) {
  const [viewer, setViewer] = useState<{ Pages: ComponentType<PdfPagesProps> }>();

  const fail = useEffectEvent((error: unknown) => onError?.(error));
  useEffect(() => {
    import('./PdfPages')
      .then(({ loadPdfPages }) => loadPdfPages())
      .then(
        Pages => setViewer({ Pages }),
        error => fail(error),
      );
  }, []);

  return (
    <View style={styles.viewer} testID={PdfViewer.testIds.ROOT}>
      {viewer ? <viewer.Pages key={uri} uri={uri} onError={onError} /> : placeholder}
    </View>
  );
}

PdfViewer.testIds = createTestIds('pdf-viewer', {});

const styles = StyleSheet.create({ viewer: { flex: 1, width: '100%' } });
