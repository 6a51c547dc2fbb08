import { useEffect, useEffectEvent, useRef } from 'react';
import type { EditorFrameProps, EditorMessage } from './editorPage';

export function EditorFrame({ page, onMessage }: EditorFrameProps) {
  const frame = useRef<HTMLIFrameElement>(null);

  const tell = useEffectEvent(onMessage);
  useEffect(() => {
    const listening = new AbortController();
    const options = { signal: listening.signal, capture: true };
    // The frame grows when it loses the focus. That waits for the end of the press that took the
    // focus, or "Save" would move away from under the mouse.
    let isPressed = false;
    let held: EditorMessage | undefined;
    const release = () =>
      setTimeout(() => {
        isPressed = false;
        if (held) tell(held);
        held = undefined;
      });
    window.addEventListener(
      'pointerdown',
      () => {
        isPressed = true;
      },
      options,
    );
    window.addEventListener('pointerup', release, options);
    window.addEventListener('pointercancel', release, options);
    window.addEventListener(
      'message',
      ({ source, data }: MessageEvent<EditorMessage>) => {
        if (source !== frame.current?.contentWindow) return;
        held = isPressed && data.type === 'blur' ? data : undefined;
        if (!held) tell(data);
      },
      options,
    );
    return () => listening.abort();
  }, []);

  return (
    <iframe
      ref={frame}
      title="Description editor"
      srcDoc={page}
      sandbox="allow-scripts"
      style={{ flex: 1, minHeight: 0, border: 0 }}
    />
  );
}
