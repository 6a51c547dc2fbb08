/*
 * Shows what covers the page or stands in for content that is still loading. Buttons set `open` to
 * the name of an overlay, and the overlays' own callbacks clear it again through `close`. The
 * modals stay in the tree and are switched by `visible`, while the guide is mounted only when it
 * is open, so each opening starts a new one. The loading guard has a separate flag, toggled by the
 * button beneath it.
 */
import {
  Button,
  Fab,
  Guide,
  Loader,
  LoadingGuard,
  Modal,
  PaginationDots,
  TextArea,
  Typography,
} from '@bwk/kit';
import { palette } from '@bwk/style';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Sample } from './Sample';

export function Overlays() {
  // One value instead of three flags, so at most one overlay can be open; undefined means none.
  const [open, setOpen] = useState<'dialog' | 'form' | 'guide'>();
  // Lives out here, not in the form, so the typed text is still there when the form is opened
  // again.
  const [text, setText] = useState('A text field in a modal');
  // While false, the guard gets `null` as its child; the button flips it to show the change in
  // both directions.
  const [hasContent, setHasContent] = useState(false);
  // Serves every way out alike: Leave, Stay and Save do the same here, since nothing is saved.
  const close = () => setOpen(undefined);

  // The form gets no `onClose` and forbids non-interactive dismissal, which leaves Save as its way
  // out. In the guide `page` counts from 0: page 1 alone has a title, and page 2, the last, alone
  // has its own button label. A fourth page would need that 2 to become 3.
  return (
    <>
      <Sample title="Modal">
        <Button label="Open dialog" onPress={() => setOpen('dialog')} />
        <Button label="Open form" variant="outline" onPress={() => setOpen('form')} />
      </Sample>
      <Modal
        visible={open === 'dialog'}
        icon="warning-circle-fill"
        iconColor={palette.tessal.tokenColorSystemOrange}
        title="Leave without saving?"
        message="You have changes that are not saved yet. If you leave now, they are lost."
        buttons={[
          { buttonLabel: 'Leave', buttonOnPress: close },
          {
            buttonLabel: 'Stay',
            buttonOnPress: close,
            variant: 'muted',
            buttonStyle: { marginTop: 16 },
          },
        ]}
        onClose={close}
      />
      <Modal
        visible={open === 'form'}
        title="A form"
        buttons={[{ buttonLabel: 'Save', buttonOnPress: close }]}
        allowNonInteractiveDismissal={false}
      >
        <TextArea label="Text" value={text} onChangeText={setText} style={styles.input} />
      </Modal>
      <Sample title="Guide">
        <Button label="Open guide" variant="secondary" onPress={() => setOpen('guide')} />
      </Sample>
      {open === 'guide' ? (
        <Guide
          onFinish={close}
          onSkip={close}
          data={['Welcome', 'Your leads', 'All set'].map((header, page) => ({
            header,
            title: page === 1 ? 'Homeowners near you' : undefined,
            text: 'A short text that says what this page is about, and what the member gains from it.',
            renderImage: () => <View style={styles.picture} />,
            buttonLabel: page === 2 ? 'Get started' : undefined,
          }))}
        />
      ) : null}
      <Sample title="PaginationDots">
        <PaginationDots count={4} activeIndex={1} />
      </Sample>
      <Sample title="Loader, with and without a message">
        <View style={styles.area}>
          <Loader message="Loading your reviews" />
        </View>
        <View style={styles.area}>
          <Loader />
        </View>
      </Sample>
      <Sample title="LoadingGuard">
        <LoadingGuard style={styles.area}>
          {hasContent ? <Typography>The content has arrived.</Typography> : null}
        </LoadingGuard>
        <Button
          size="small"
          variant="muted"
          label={hasContent ? 'Take content away' : 'Deliver content'}
          onPress={() => setHasContent(!hasContent)}
        />
      </Sample>
      <Sample title="Fab">
        <Fab icon="pencil" />
      </Sample>
    </>
  );
}

/**
 * The picture takes 60% of its parent's height and the same width, and the large radius turns that
 * square into a circle: a parent 300 high gives a circle 180 across. `area` gives the loaders a
 * fixed space to fill.
 */
const styles = StyleSheet.create({
  area: { height: 140 },
  picture: {
    height: '60%',
    aspectRatio: 1,
    borderRadius: 999,
    backgroundColor: palette.tessal.tokenColorBlueEight,
  },
  input: { alignSelf: 'stretch', marginTop: 16 },
});
