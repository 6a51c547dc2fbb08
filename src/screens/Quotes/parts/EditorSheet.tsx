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
 * Drops a sheet's draft once the member has closed the sheet. The form in the sheet can't do that: when
 * another screen takes the sheet away, the form may end only after the member is back. Returns the
 * context for the form.
 */
export function useDraftEnd(isOpen: boolean): HalfWritten {
  const { draft, keep } = useContext(HalfWrittenContext);
  const isStillOpen = useRef(isOpen);
  useEffect(() => {
    isStillOpen.current = isOpen;
    if (!isOpen) keep(undefined);
  }, [isOpen, keep]);

  // While the sheet slides shut, its fields still take letters.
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
