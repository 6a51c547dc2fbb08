/*
 * Shows the member's secure contacts as a scrolling column of cards. The query hook supplies the
 * list and its state, and a loader or an error screen with a refresh takes the place of the list
 * until there is something to show.
 */
import { createTessalStyles, createTestIds } from '@bwk/style';
import { ScrollView } from 'react-native';
import { ErrorScreen, Loader } from '@/components';
import { SOMETHING_WENT_WRONG, TRY_AGAIN } from '@/config';
import { SecureContactCard } from './SecureContactCard';
import { useSecureContactList } from './useSecureContactList';

/** The latest calls and text messages that reached the member. */
export function SecureContactList() {
  const { secureContactList, isLoadingSecureContactList, isSecureContactListError, reload } =
    useSecureContactList();

  if (isLoadingSecureContactList) return <Loader />;
  // The hook reports an error only while it has no data, so a failed reload doesn't replace cards
  // already on screen.
  if (isSecureContactListError) {
    return <ErrorScreen title={SOMETHING_WENT_WRONG} message={TRY_AGAIN} handleRefresh={reload} />;
  }
  // A contact without an id falls back to its position as the key. All cards are rendered at once,
  // as a ScrollView doesn't recycle rows.
  return (
    <ScrollView
      // No row can have the focus: unless the list can, a keyboard can't scroll it.
      tabIndex={0}
      style={styles.list}
      contentContainerStyle={styles.content}
      testID={TEST_IDS.ROOT}
    >
      {secureContactList?.map((contact, index) => (
        <SecureContactCard key={contact.secureContactId ?? index} cardDetails={contact} />
      ))}
    </ScrollView>
  );
}

const TEST_IDS = createTestIds('secure-contact-list', {});

const styles = createTessalStyles(({ palette, spacing }) => ({
  list: { flex: 1, backgroundColor: palette.tessal.tokenColorLightBlue },
  content: { width: '100%', maxWidth: 800, alignSelf: 'center', paddingVertical: spacing(1) },
}));
