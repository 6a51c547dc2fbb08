import { CheckboxItem, Icon, ProgressBar, Typography } from '@bwk/kit';
import { createTessalStyles, createTestIds, tessal } from '@bwk/style';
import { View } from 'react-native';
import { GETTING_STARTED } from '../texts';
import { Widget } from '../Widget';

export interface Todo {
  /**
   * Also the React key of the row, so it must be unique within one list.
   */
  label: string;
  /**
   * Runs on a press whether or not the row is ticked.
   */
  cta: () => void;
  isChecked: boolean;
  /**
   * Drawn below the label with an info icon; an empty string counts as none.
   */
  additionalMessage?: string;
}

interface MemberTodoProps {
  headerText: string;
  subheaderText: string;
  showProgress?: boolean;
  todos: Todo[];
}

const testIds = createTestIds('member-todo', { TODOS: 'todos' });

export function MemberTodo({ headerText, subheaderText, showProgress, todos }: MemberTodoProps) {
  // Two ticked of six gives 0.33. An empty list gives 0 / 0, which is NaN; NaN > 0 is false, so no
  // bar is drawn then, nor is one drawn at zero.
  const progress = todos.filter(({ isChecked }) => isChecked).length / todos.length;

  return (
    <Widget header={headerText} testID={testIds.ROOT}>
      <Typography use="bodySmall">{subheaderText}</Typography>
      {showProgress && progress > 0 && (
        <View style={styles.progress}>
          <ProgressBar
            progress={progress}
            color={progress === 1 ? tessal.tokenColorSystemGreen : tessal.tokenColorPrimaryBlue}
            containerStyle={styles.bar}
          />
          <Typography use="labelMedium">{GETTING_STARTED.GET_PROGRESS_LABEL(progress)}</Typography>
        </View>
      )}
      <View style={styles.list}>
        {todos.map(todo => (
          <TodoRow key={todo.label} {...todo} />
        ))}
      </View>
    </Widget>
  );
}

// Lets a test reach the ids through the component itself.
MemberTodo.testIds = testIds;

/**
 * The arrow shows that there is something left to open: a ticked row loses it unless it carries a
 * message, and a message also enlarges it from 16 to 24. All rows share one test id, so a single
 * row has to be found by its label.
 */
function TodoRow({ label, cta, isChecked, additionalMessage }: Todo) {
  return (
    <View style={styles.box}>
      <CheckboxItem
        label={label}
        isChecked={isChecked}
        onPress={cta}
        iconLeftId="check-circle-fill"
        iconRightId={additionalMessage || !isChecked ? 'chevron-right' : undefined}
        iconRightSize={additionalMessage ? 24 : 16}
        textStyle={styles.label}
        style={styles.row}
        testID={testIds.TODOS}
      />
      {additionalMessage ? (
        <View style={styles.message}>
          <Icon
            name="info-fill"
            size={16}
            color={tessal.tokenColorPrimaryBlue}
            style={styles.messageIcon}
          />
          <Typography use="bodySmall" style={styles.messageText}>
            {additionalMessage}
          </Typography>
        </View>
      ) : null}
    </View>
  );
}

/**
 * The clipped overflow keeps a row's content inside the rounded corners. The message has no top
 * padding because the row above it already ends with its own, and flex: 1 makes long text wrap
 * beside the icon.
 */
const styles = createTessalStyles(({ spacing }) => ({
  progress: { marginTop: spacing(1), gap: spacing(0.5) },
  bar: { borderRadius: 4 },
  list: { marginTop: spacing(1), gap: spacing(1) },
  box: {
    overflow: 'hidden',
    borderWidth: 1,
    borderRadius: spacing(1),
    borderColor: tessal.tokenColorLightGrey,
  },
  row: { padding: spacing(1.5) },
  label: { fontSize: 14, lineHeight: 20 },
  message: { flexDirection: 'row', padding: spacing(1.5), paddingTop: 0, gap: spacing(1) },
  messageIcon: { width: 24, marginTop: 2 },
  messageText: { flex: 1 },
}));
