import { Icon } from '@bwk/kit';
import { alpha, createTessalStyles, createTestIds, palette } from '@bwk/style';
import { createContext, type ReactNode, use, useEffect, useState } from 'react';
import { View } from 'react-native';
import { IS_WEB } from '@/config';
import type { DroppableProps } from './Droppable';

const testIds = createTestIds('droppable', { INNER: 'inner', ICON: 'icon' });

const IsDragging = createContext(false);

/** Whether files are being dragged over the window. */
const useDroppableActive = () => use(IsDragging);

/** Stands around a screen with drop targets, and wakes them while files are dragged over it. */
export function DroppableProvider({ children }: { children: ReactNode }) {
  // A drag enters the next element before it leaves the last.
  const [depth, setDepth] = useState(0);

  useEffect(() => {
    if (!IS_WEB) return;
    const listening = new AbortController();
    const on = (name: 'dragenter' | 'dragleave' | 'dragover' | 'drop', listener?: () => void) =>
      window.addEventListener(
        name,
        event => {
          if (!event.dataTransfer?.types.includes('Files')) return;
          // A browser opens a file that is dropped beside a target, in place of the app.
          event.preventDefault();
          listener?.();
        },
        { signal: listening.signal },
      );
    on('dragenter', () => setDepth(count => count + 1));
    on('dragleave', () => setDepth(count => Math.max(0, count - 1)));
    on('dragover');
    on('drop', () => setDepth(0));
    return () => listening.abort();
  }, []);

  return <IsDragging value={depth > 0}>{children}</IsDragging>;
}

/** Covers its parent while files are dragged, and takes those dropped on it. */
export function Droppable({ onDrop }: DroppableProps) {
  if (!useDroppableActive()) return null;

  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: a short cut; the tile below opens a picker
    <div
      style={{ position: 'absolute', inset: 0, display: 'flex' }}
      onDrop={({ dataTransfer }) => onDrop([...dataTransfer.files])}
      data-testid={testIds.ROOT}
    >
      <View style={styles.inner} testID={testIds.INNER}>
        <Icon
          name="upload"
          size={32}
          color={palette.tessal.tokenColorSystemLinkBlue}
          testID={testIds.ICON}
        />
      </View>
    </div>
  );
}

const styles = createTessalStyles(({ palette: { tessal }, spacing }) => ({
  inner: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderStyle: 'dashed',
    borderRadius: spacing(1),
    borderColor: tessal.tokenColorSystemLinkBlue,
    backgroundColor: alpha(tessal.tokenColorBlueEight, 0.9),
    pointerEvents: 'none',
  },
}));
