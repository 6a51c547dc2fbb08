/*
 * Loads the prompts through a dynamic import and renders nothing until they arrive.
 */
import { useLateComponent } from '@/navigation';

const loadPrompts = async () => (await import('./GlobalPrompts')).GlobalPrompts;

export function MainNavGlobalPrompts() {
  const GlobalPrompts = useLateComponent(loadPrompts);
  return GlobalPrompts ? <GlobalPrompts /> : null;
}
