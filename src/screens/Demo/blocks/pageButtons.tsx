import { useNavigation } from '@react-navigation/native';
import {
  DEMO_CLOUD_STORAGE,
  DEMO_DISTRICTS_MAP,
  DEMO_DOC_UPLOAD,
  DEMO_MAP,
  type PlainNavigation,
  type PlainScreen,
} from '@/config';
import { DemoBox } from '../DemoBox';
import { DemoButton } from '../DemoButton';

function PageButton({ label, page }: { label: string; page: PlainScreen }) {
  const { navigate } = useNavigation<PlainNavigation>();
  return (
    <DemoBox>
      <DemoButton label={label} onPress={() => navigate(page)} />
    </DemoBox>
  );
}

export const CloudStorageButton = () => (
  <PageButton label="Cloud Storage Demo" page={DEMO_CLOUD_STORAGE} />
);
export const DocUploadButton = () => <PageButton label="Doc Upload Demo" page={DEMO_DOC_UPLOAD} />;
export const MapButton = () => <PageButton label="Map Demo" page={DEMO_MAP} />;
export const MapDistrictsButton = () => (
  <PageButton label="Map Districts Demo" page={DEMO_DISTRICTS_MAP} />
);
