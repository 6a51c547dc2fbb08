import { useNavigation } from '@react-navigation/native';
import { createContext, useContext, useEffect, useRef, useState } from 'react';
import { ContentSheet, type ContentSheetProps } from '@/components';

interface HalfWritten {
  /** What the open sheet holds, once the member has changed anything in it. */
  draft?: unknown;
  keep: (draft: unknown) => void;
}

export const HalfWrittenContext = createContext<HalfWritten>({ keep: () => {} });

/**
 * Ends the draft of a sheet once the member has closed it. What a sheet holds can't do that: when
 * another screen takes it away, it may go only after the member is back. Returns the context for it.
 */
export function useDraftEnd(isOpen: boolean): HalfWritten {
  const { draft, keep } = useContext(HalfWrittenContext);
  const isStillOpen = useRef(isOpen);
  useEffect(() => {
    isStillOpen.current = isOpen;
    if (!isOpen) keep(undefined);
  }, [isOpen, keep]);

  // A sheet that slides shut still takes letters.
  return { draft, keep: changed => isStillOpen.current && keep(changed) };
}

interface EditorSheetProps extends Omit<ContentSheetProps, 'renderWrapper'> {
  onDismiss: () => void;
}

/**
 * A sheet in which the member writes a part of the quote. A screen that opens above the editor takes
 * it away: when the member is back, so is the sheet with its draft.
 */
export function EditorSheet({ onDismiss, children, ...sheet }: EditorSheetProps) {
  const { isFocused } = useNavigation();
  const halfWritten = useDraftEnd(sheet.visible);

  return (
    <ContentSheet {...sheet} renderWrapper={null} onDismiss={() => isFocused() && onDismiss()}>
      <HalfWrittenContext value={halfWritten}>{children}</HalfWrittenContext>
    </ContentSheet>
  );
}

/** The state of the form in an editor's sheet. */
export function useSheetDraft<Draft>(initial: Draft | (() => Draft)) {
  const { draft: kept, keep } = useContext(HalfWrittenContext);
  const [untouched] = useState(initial);
  const [draft, setDraft] = useState((kept as Draft | undefined) ?? untouched);

  useEffect(() => {
    if (draft !== untouched) keep(draft);
  }, [draft, untouched, keep]);

  return [draft, setDraft] as const;
}
