/*
 * Puts a yes-or-no question to the member, as a bottom sheet on small native screens and as a
 * modal elsewhere. Both layouts share the same question block and the same list of answers, and
 * each button reports its answer through onAnswer. Visibility belongs to the parent, which has to
 * clear isVisible once it has the answer.
 */
import { Button, Icon, Modal, Typography } from '@bwk/kit';
import { createTessalStyles, tessal, useMobileMediaQuery } from '@bwk/style';
import { Pressable, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ContentSheet } from '@/components';
import { IS_WEB } from '@/config';
import { SEARCH_CATEGORIES_BOTTOM_SHEET as TEXTS } from './texts';

const TEST_ID = 'search-categories-bottom-sheet-content';

/**
 * Both layouts draw the answers in this order. The name serves as React key and as part of the
 * test IDs, so changing it changes what tests look for.
 */
const ANSWERS = [
  { isYes: true, name: 'yes', label: TEXTS.YES_BUTTON },
  { isYes: false, name: 'no', label: TEXTS.NO_BUTTON },
];

interface RemovalQuestionProps {
  isVisible: boolean;
  onAnswer: (isYes: boolean) => void;
}

/** Asks before a subcategory is switched off. Only an answer closes the question. */
export function RemovalQuestion({ isVisible, onAnswer }: RemovalQuestionProps) {
  // Used by the sheet alone, but read up here because a hook may not come after the early return
  // below.
  const { bottom } = useSafeAreaInsets();
  // A narrow browser window matches the media query too, yet gets the modal.
  const isSheet = useMobileMediaQuery() && !IS_WEB;

  const question = (
    <View style={[styles.question, isSheet && styles.sheetQuestion]} testID={TEST_ID}>
      <Icon name="warning-circle-fill" size={40} color={tessal.tokenColorSystemOrange} />
      <Typography use="subHeader" isCentred>
        {TEXTS.TITLE}
      </Typography>
      <Typography isCentred>{TEXTS.DESCRIPTION}</Typography>
    </View>
  );

  if (!isSheet) {
    return (
      <Modal visible={isVisible}>
        {question}
        <View style={styles.buttons}>
          {ANSWERS.map(({ isYes, name, label }) => (
            <Button
              key={name}
              label={label}
              variant={isYes ? 'secondary' : 'muted'}
              block
              onPress={() => onAnswer(isYes)}
              testID={`${TEST_ID}-${name}-modal-button`}
            />
          ))}
        </View>
      </Modal>
    );
  }

  // Dragging down is turned off and the handle removed: a sheet dragged away would leave the
  // parent with isVisible still true and no answer. The bottom inset keeps the last answer clear
  // of the system's home area.
  return (
    <ContentSheet
      visible={isVisible}
      style={{ paddingBottom: bottom }}
      sheetProps={{ enablePanDownToClose: false, handleComponent: null }}
    >
      {question}
      {ANSWERS.map(({ isYes, name, label }) => (
        <Pressable
          key={name}
          role="button"
          onPress={() => onAnswer(isYes)}
          style={({ pressed }) => [styles.row, pressed && styles.pressed]}
          testID={`${TEST_ID}-${name}-sheet-button`}
        >
          <Typography use="bodyMedium" isCentred style={isYes ? styles.yes : styles.no}>
            {label}
          </Typography>
        </Pressable>
      ))}
    </ContentSheet>
  );
}

const styles = createTessalStyles(({ spacing }) => ({
  question: { alignItems: 'center', gap: spacing(2) },
  sheetQuestion: { paddingHorizontal: spacing(3), paddingVertical: spacing(4) },
  buttons: { alignSelf: 'stretch', gap: spacing(2), marginTop: spacing(4) },
  row: { padding: spacing(2), borderTopWidth: 1, borderColor: tessal.tokenColorLighterGrey },
  pressed: { backgroundColor: tessal.tokenColorLightBlue },
  yes: { color: tessal.tokenColorSystemLinkBlue },
  no: { color: tessal.tokenColorBlack },
}));
