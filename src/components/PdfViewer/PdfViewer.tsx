import { createTestIds } from '@bwk/style';
import { type ComponentType, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { PdfPagesProps } from './pdfPages.types';

/** Shows the pages of a PDF, one below the other. Its code is heavy, and loads on first need. */
export function PdfViewer(props: PdfPagesProps) {
  const [viewer, setViewer] = useState<{ Pages: ComponentType<PdfPagesProps> }>();
  const [failure, setFailure] = useState<Error>();

  useEffect(() => {
    import('./PdfPages')
      .then(({ loadPdfPages }) => loadPdfPages())
      .then(Pages => setViewer({ Pages }), setFailure);
  }, []);

  // Its code did not load: the screen's "Refresh page" tries again.
  if (failure) throw failure;
  return (
    <View style={styles.viewer} testID={PdfViewer.testIds.ROOT}>
      {viewer ? <viewer.Pages key={props.uri} {...props} /> : props.placeholder}
    </View>
  );
}

PdfViewer.testIds = createTestIds('pdf-viewer', {});

const styles = StyleSheet.create({ viewer: { flex: 1, width: '100%' } });
