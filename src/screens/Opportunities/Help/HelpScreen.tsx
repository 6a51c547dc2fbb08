/*
 * Shows a list of questions above their answers and scrolls between the two. Each answer records
 * its top edge when it is laid out, and a question's link scrolls to the edge stored under the
 * same index. Both lists therefore have to run over `content` in the same order. Titles serve as
 * keys, so they must be unique within one content list.
 */
import { TextLink, Typography } from '@bwk/kit';
import { createTessalStyles } from '@bwk/style';
import { useRef } from 'react';
import { ScrollView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Bullet, Paragraph } from '../parts/Paragraph';
import { CREDITS_HELP, type HelpEntry, PAY_PER_LEAD_HELP } from './helpItems';

export const HelpScreenPPL = () => <HelpScreen content={PAY_PER_LEAD_HELP} />;
export const HelpScreenNonPPL = () => <HelpScreen content={CREDITS_HELP} />;

/** The questions, each a link to its answer further down. */
function HelpScreen({ content }: { content: HelpEntry[] }) {
  const { bottom } = useSafeAreaInsets();
  const page = useRef<ScrollView>(null);
  // A ref and not state, because nothing drawn depends on these positions and a new one needs no
  // render.
  const answerTops = useRef<number[]>([]);
  // An answer that hasn't been laid out yet has no position, and the default then leads to the top
  // of the page.
  const scrollTo = (y = 0) => page.current?.scrollTo({ y, animated: true });

  return (
    <ScrollView ref={page} style={styles.page} contentContainerStyle={{ paddingBottom: bottom }}>
      <View style={[styles.column, styles.questions]}>
        {content.map(({ title }, index) => (
          <TextLink
            key={title}
            label={title}
            onPress={() => scrollTo(answerTops.current[index])}
            style={styles.link}
          />
        ))}
      </View>
      {content.map((entry, index) => (
        <View
          key={entry.title}
          style={styles.column}
          onLayout={({ nativeEvent }) => {
            // `y` is relative to the parent. It equals the scroll offset only as long as these
            // views sit directly in the ScrollView's content.
            answerTops.current[index] = nativeEvent.layout.y;
          }}
        >
          <HelpItem {...entry} backToTop={() => scrollTo(0)} />
        </View>
      ))}
    </ScrollView>
  );
}

const HelpItem = ({
  title,
  paragraphs,
  bullets,
  backToTop,
}: HelpEntry & { backToTop: () => void }) => (
  <View style={styles.item}>
    <Typography use="subHeader">{title}</Typography>
    {paragraphs.map((runs, index) => (
      <Paragraph key={index} runs={runs} bold="bodyBold" />
    ))}
    {bullets?.map(text => (
      <Bullet key={text} text={text} />
    ))}
    <TextLink variant="small" label="Back to top" onPress={backToTop} style={styles.link} />
  </View>
);

const styles = createTessalStyles(({ palette: { tessal }, spacing }) => ({
  page: { backgroundColor: tessal.tokenColorPrimaryWhite },
  column: { width: '100%', maxWidth: 800, alignSelf: 'center', paddingHorizontal: spacing(3) },
  questions: { paddingTop: spacing(2), paddingBottom: spacing(3) },
  link: { alignSelf: 'flex-start', paddingVertical: spacing(1) },
  item: {
    paddingTop: spacing(3),
    paddingBottom: spacing(2),
    gap: spacing(1.5),
    borderTopWidth: 1,
    borderColor: tessal.tokenColorLighterGrey,
  },
}));
