/*
 * Shows a fetched PDF in the shared viewer, or a drawn skeleton of a page. The same skeleton
 * serves while there is no file and as the viewer's placeholder, so the picture doesn't change
 * when the file arrives and is being opened. An error of the viewer is recorded first and then
 * passed on to the owner, which decides what to show next.
 */
import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Rect } from 'react-native-svg';
import { PdfViewer } from '@/components';
import { captureException } from '@/services/telemetry';

const DARKER = '#E8E8E8';
const LIGHTER = '#EDEDED';
/**
 * Vertical position and fill of each row. The position is also the React key, so it must be
 * unique.
 */
const TEXT_ROWS = [
  [110, DARKER],
  [126, DARKER],
  [166, LIGHTER],
  [182, LIGHTER],
  [222, DARKER],
  [238, DARKER],
] as const;

interface PdfPreviewProps {
  localFilePath?: string;
  onUnreadable: () => void;
}

/** The document's PDF, or a blank page while there is none. */
export const PdfPreview = ({ localFilePath, onUnreadable }: PdfPreviewProps) => (
  <View style={styles.preview} testID="pdf-preview">
    {localFilePath ? (
      <PdfViewer
        uri={localFilePath}
        placeholder={<DocumentSkeleton />}
        onError={error => {
          captureException(error);
          onUnreadable();
        }}
      />
    ) : (
      <DocumentSkeleton />
    )}
  </View>
);

/**
 * The view box equals the size, so one unit is one point. A stroke is centred on its edge: the
 * inset of 0.511 leaves room for half of 0.978, and the border isn't clipped.
 */
const DocumentSkeleton = () => (
  <View style={styles.skeleton} testID="document-skeleton">
    <Svg width={329} height={462} viewBox="0 0 329 462">
      <Rect
        x={0.511}
        y={0.511}
        width={327.978}
        height={460.271}
        fill="white"
        stroke={LIGHTER}
        strokeWidth={0.978}
      />
      <Rect x={25} y={25} width={56} height={56} rx={8} fill={DARKER} />
      <Rect x={92} y={25} width={85} height={8} rx={4} fill={DARKER} />
      <Rect x={92} y={41} width={85} height={4} rx={2} fill={DARKER} />
      <Rect x={92} y={49} width={69} height={4} rx={2} fill={DARKER} />
      {TEXT_ROWS.map(([y, fill]) => (
        <Fragment key={y}>
          <Rect x={25} y={y} width={171.316} height={8} rx={4} fill={fill} />
          <Rect x={206.312} y={y} width={97.895} height={8} rx={4} fill={fill} />
        </Fragment>
      ))}
    </Svg>
  </View>
);

const styles = StyleSheet.create({
  preview: { flex: 1, width: '100%' },
  skeleton: { alignItems: 'center', paddingTop: 16 },
});
