/*
 * Shows one accreditation with its status and lets the member renew or delete it. The id from the
 * route selects a library entry and the member's record, and the page needs both before it shows
 * any content. The status is computed from them and today's date, and decides which sections
 * appear. The form reports unsaved work back to the page, which then keeps the form open even when
 * the status no longer asks for it.
 */
import { HighlightedLabel, LoadingGuard, TextLink, Typography } from '@bwk/kit';
import { createTessalStyles } from '@bwk/style';
import { useNavigation, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { View } from 'react-native';
import {
  ContentSegment,
  DeleteConfirmationSheetModal,
  ErrorScreen,
  InlineLink,
  PageNotFound,
  sendEmail,
  showFailureToast,
  useHasLasted,
  useLogEffect,
  useSingleAction,
  useUnsavedWork,
  WebStyledScrollView,
} from '@/components';
import {
  ACCREDITATIONS_SCREEN,
  MEMBERSHIP_EMAIL,
  type ScreenRoute,
  SOMETHING_WENT_WRONG,
  TRY_AGAIN,
} from '@/config';
import { useOnceInFront } from '@/navigation';
import { useToday } from '@/services/clock';
import { EVENT_TYPE, logEvent } from '@/services/telemetry';
import { toEventParams } from '../formRules';
import { AccreditationDisclaimer } from '../parts/AccreditationDisclaimer';
import { AccreditationStatus, calculateAccreditationStatus } from '../statusRules';
import {
  ACCREDITATION_DELETE_SUBTITLE,
  ACCREDITATION_DELETE_TITLE,
  ACCREDITATION_UPLOAD_INSTRUCTION,
  ACCREDITATIONS_NEED_HELP,
} from '../texts';
import { useAccreditation, useAccreditationLibrary } from '../useAccreditations';
import { AccreditationHeader, AccreditationStateDescription } from './AccreditationState';
import { AccreditationUpdateForm } from './AccreditationUpdateForm';

const { Active, ExpiresSoon, PendingReview } = AccreditationStatus;

/** Until then a missing record may have just been added, and be on its way. */
const MISSING_AFTER_MS = 1500;

/**
 * The library map is looked up with a number, and Map keys do not match across types: the text 12
 * would miss the entry for 12. The key makes another id mount a new page, so a renewal begun for
 * one accreditation does not carry over to the next.
 */
export function AccreditationsUpdate() {
  const { params } = useRoute<ScreenRoute<'Accreditation'>>();
  // A link delivers the id as text.
  const id = Number(params.id);
  return <AccreditationPage key={id} id={id} />;
}

function AccreditationPage({ id }: { id: number }) {
  const navigation = useNavigation();
  const onceInFront = useOnceInFront();
  const library = useAccreditationLibrary();
  // The rest object gathers the functions that change the record, which the form and the delete
  // link use further down.
  const { data: record, loading, error, ...actions } = useAccreditation(id);
  const entry = library.map.get(id);
  const now = useToday();
  // PendingReview merely fills in while there is no record. The body is not drawn in that case, so
  // the member does not see it.
  const status = record ? calculateAccreditationStatus(record, entry, now) : PendingReview;
  // True for Rejected, Expired, ExpiresSoon and FurtherActionRequired. Suppose the member picks a
  // date while the status is ExpiresSoon and the record then turns Active: this becomes false, but
  // isRenewing is true and keeps the form mounted with the chosen date. The state setter goes to
  // the form directly, and its stable identity keeps the form's effect from running on every
  // render.
  const needsRenewal = status !== Active && status !== PendingReview;
  // A renewal that the member has begun outlasts the need for it.
  const [isRenewing, setIsRenewing] = useState(false);
  useUnsavedWork(isRenewing);

  // toEventParams takes the entry apart, so it may run only once the library has one.
  const isKnown = !!entry;
  useLogEffect(EVENT_TYPE.ACCREDITATIONS_VIEW, isKnown && { status, ...toEventParams(entry) }, [
    isKnown,
  ]);

  // A failed deletion returns after the toast, so neither the event nor the navigation follows and
  // the member stays on the page.
  const [remove, isRemoving] = useSingleAction(async () => {
    try {
      await actions.deleteAccreditation();
    } catch (cause) {
      return showFailureToast(cause);
    }
    logEvent(EVENT_TYPE.ACCREDITATIONS_VIEW_DELETED);
    onceInFront(() => {
      // There is nothing to go back to when the page is the first screen, for example after
      // opening a link. The list then takes its place.
      if (navigation.canGoBack()) navigation.goBack();
      else navigation.navigate(ACCREDITATIONS_SCREEN);
    });
  });

  // Both loads must have ended, and either half may be the one that is absent. An error alone does
  // not count: while entry and record are both there, the page stays.
  const isMissing = !loading && !library.loading && !(entry && record);
  if (useHasLasted(isMissing, MISSING_AFTER_MS)) {
    // An error means that the record may well exist, so it gets the retry message. Without one,
    // the page is reported as not found.
    return error || library.error ? (
      <ErrorScreen title={SOMETHING_WENT_WRONG} message={TRY_AGAIN} />
    ) : (
      <PageNotFound />
    );
  }

  // What appears follows the status. Active without a begun renewal shows header, delete link and
  // disclaimer. PendingReview adds the description and the help, but leaves out the disclaimer and
  // needs no form. ExpiresSoon has the form without the demand for updated proof, since the
  // current one still holds; the remaining statuses show both.
  return (
    <LoadingGuard style={styles.screen}>
      {entry && record && (
        <WebStyledScrollView>
          <AccreditationHeader
            status={status}
            accreditation={entry}
            companyAccreditation={record}
          />
          {(status !== Active || isRenewing) && (
            <ContentSegment style={styles.segment}>
              <AccreditationStateDescription accreditationName={entry.name} status={status} />
              {needsRenewal && status !== ExpiresSoon && (
                <View style={styles.block}>
                  <HighlightedLabel type="error" label="Updated proof required" />
                  <Typography use="bodySmall">{ACCREDITATION_UPLOAD_INSTRUCTION}</Typography>
                </View>
              )}
              {(needsRenewal || isRenewing) && (
                <AccreditationUpdateForm
                  accreditation={entry}
                  companyAccreditation={record}
                  updateAccreditation={actions.updateAccreditation}
                  onUnsavedWork={setIsRenewing}
                />
              )}
            </ContentSegment>
          )}
          <AccreditationDelete onDelete={remove} isDisabled={isRemoving} />
          <ContentSegment style={styles.segment}>
            {status !== Active && <AccreditationNeedHelp />}
            {status !== PendingReview && <AccreditationDisclaimer accreditationStatus={status} />}
          </ContentSegment>
        </WebStyledScrollView>
      )}
    </LoadingGuard>
  );
}

/**
 * The link merely opens the sheet, and the deletion starts from the sheet's own confirmation. The
 * link is disabled while a deletion runs. Whether the sheet is open is kept here, so opening it
 * does not render the whole page again.
 */
function AccreditationDelete(props: { onDelete: () => void; isDisabled: boolean }) {
  const [isAsking, setIsAsking] = useState(false);
  return (
    <ContentSegment style={styles.delete}>
      <Typography use="bodySmall" testID="accreditation-delete-text">
        No longer have this accreditation?
      </Typography>
      <TextLink
        label="Delete accreditation"
        onPress={() => setIsAsking(true)}
        isDisabled={props.isDisabled}
        hitSlop={12}
        testID="accreditation-delete-link"
      />
      <DeleteConfirmationSheetModal
        title={ACCREDITATION_DELETE_TITLE}
        subtitle={ACCREDITATION_DELETE_SUBTITLE}
        presented={isAsking}
        onDelete={props.onDelete}
        onDismiss={() => setIsAsking(false)}
      />
    </ContentSegment>
  );
}

/**
 * The link sits inside the text element, so the address flows with the sentence and the closing
 * full stop stays outside the link.
 */
function AccreditationNeedHelp() {
  return (
    <View style={styles.block}>
      <Typography use="bodySMSemiBold">{ACCREDITATIONS_NEED_HELP.HEADER}</Typography>
      <Typography use="bodySmall">
        {ACCREDITATIONS_NEED_HELP.DESCRIPTION}
        <InlineLink
          onPress={() => sendEmail({ to: MEMBERSHIP_EMAIL })}
          style={styles.link}
          testID="accreditations-need-help-email-link"
        >
          {MEMBERSHIP_EMAIL}
        </InlineLink>
        .
      </Typography>
    </View>
  );
}

const styles = createTessalStyles(({ palette, spacing }) => ({
  screen: { flex: 1 },
  segment: { gap: spacing(3) },
  block: { gap: spacing(1) },
  delete: { alignItems: 'center' },
  link: { color: palette.tessal.tokenColorSystemLinkBlue, textDecorationLine: 'none' },
}));
