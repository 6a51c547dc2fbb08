/*
 * Shows one invoice as a PDF, with a button to share it where the device can. The outer component
 * joins the invoice id of the route with the company id of the session, and the inner one
 * downloads the file and moves from loader to viewer. A failed download and a failed render both
 * end in the same error screen and are both reported to telemetry.
 */
import { Button } from '@bwk/kit';
import { createTessalStyles } from '@bwk/style';
import { useRoute } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { ErrorScreen, Loader, PdfViewer, showFailureToast, useSingleAction } from '@/components';
import type { ScreenRoute } from '@/config';
import { files, type LocalFile } from '@/services/files';
import { captureException } from '@/services/telemetry';
import { useUserContext } from '@/session';
import { downloadInvoice } from './downloadInvoice';

export function InvoiceDetails() {
  const { invoiceId } = useRoute<ScreenRoute<'Invoice'>>().params;
  const { companyId } = useUserContext();

  // The page stays blank until there is a company id. The key remounts the inner component when
  // either id changes, so the file or the failure of one invoice can't show under another.
  return (
    <View style={styles.page}>
      {companyId ? (
        <InvoicePdf key={`${companyId}/${invoiceId}`} companyId={companyId} invoiceId={invoiceId} />
      ) : null}
    </View>
  );
}

function InvoicePdf({ companyId, invoiceId }: { companyId: number; invoiceId: string }) {
  const [file, setFile] = useState<LocalFile>();
  const [hasFailed, setHasFailed] = useState(false);
  const [canShare, setCanShare] = useState(false);
  const [share] = useSingleAction((pdf: LocalFile) =>
    files.share(pdf, 'application/pdf').catch(showFailureToast),
  );

  useEffect(() => {
    // A rejection is swallowed on purpose of this handler alone: canShare stays false and the PDF
    // shows without its button.
    files.canShare().then(setCanShare, () => {});
    downloadInvoice(companyId, invoiceId).then(setFile, (error: Error) => {
      setHasFailed(true);
      captureException(new Error(`Unable to download invoice file, Error: ${error.message}`), {
        extra: { invoiceId },
      });
    });
  }, [companyId, invoiceId]);

  // Failure has to be checked before the file: when the viewer itself fails, the file is already
  // set.
  if (hasFailed)
    return (
      <ErrorScreen title="Sorry the PDF file failed to load" message="Please try again later" />
    );
  if (!file) return <Loader />;

  return (
    <>
      <PdfViewer
        uri={file.uri}
        placeholder={<Loader />}
        onError={error => {
          setHasFailed(true);
          captureException(error, { extra: { invoiceId } });
        }}
      />
      {canShare && (
        <View style={styles.share}>
          <Button label="Share invoice" variant="secondary" block onPress={() => share(file)} />
        </View>
      )}
    </>
  );
}

const styles = createTessalStyles(({ palette }) => ({
  page: { flex: 1, backgroundColor: palette.tessal.tokenColorPrimaryWhite },
  share: { position: 'absolute', bottom: '10%', width: '100%', maxWidth: 256, alignSelf: 'center' },
}));
