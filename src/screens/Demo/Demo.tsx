import { Typography } from '@bwk/kit';
import { DocumentPicker } from './blocks/DocumentPicker';
import { FCMTokenButton } from './blocks/FCMTokenButton';
import { PopupMenuDemo } from './blocks/PopupMenuDemo';
import {
  CloudStorageButton,
  DocUploadButton,
  MapButton,
  MapDistrictsButton,
} from './blocks/pageButtons';
import { RequestReview } from './blocks/RequestReview';
import { SentryCrashButton } from './blocks/SentryCrashButton';
import { DemoPage } from './DemoPage';

export const Demo = () => (
  <DemoPage>
    <Typography use="subHeader" isMuted>
      Demo Page
    </Typography>
    <RequestReview />
    <DocumentPicker />
    <SentryCrashButton />
    <CloudStorageButton />
    <DocUploadButton />
    <FCMTokenButton />
    <PopupMenuDemo />
    <MapButton />
    <MapDistrictsButton />
  </DemoPage>
);
