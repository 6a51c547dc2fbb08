/*
 * Shows a PDF through the native viewer, fitted to the width and zoomable up to five times.
 */
import { StyleSheet, View } from 'react-native';
import Pdf from 'react-native-pdf';
import type { PdfPagesProps } from './pdfPages.types';

const FIT_WIDTH = 0;

const PdfPages = ({ uri, onError }: PdfPagesProps) => (
  <Pdf
    source={{ uri }}
    fitPolicy={FIT_WIDTH}
    maxScale={5}
    trustAllCerts={false}
    renderActivityIndicator={() => <View />}
    onError={onError}
    style={styles.pages}
  />
);

/**
 * Async to match the browser's loader, so PdfViewer can await either one.
 */
export const loadPdfPages = async () => PdfPages;

const styles = StyleSheet.create({ pages: { flex: 1, backgroundColor: 'transparent' } });
