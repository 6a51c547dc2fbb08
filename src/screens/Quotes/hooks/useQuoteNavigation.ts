import { CommonActions, type NavigationState, useNavigation } from '@react-navigation/native';
import {
  BLANK_QUOTE_SCREEN,
  EXISTING_QUOTE_SCREEN,
  LEAD_QUOTE_SCREEN,
  QUOTES_AND_INVOICES_INVOICE_DETAILS_SCREEN,
  QUOTES_SCREEN,
  SAVED_INVOICE_SCREEN,
  SAVED_QUOTE_SCREEN,
  type ScreenTarget,
} from '@/config';
import { useOnceInFront } from '@/navigation';

const DOCUMENT_SCREENS = [
  BLANK_QUOTE_SCREEN,
  LEAD_QUOTE_SCREEN,
  EXISTING_QUOTE_SCREEN,
  SAVED_QUOTE_SCREEN,
  QUOTES_AND_INVOICES_INVOICE_DETAILS_SCREEN,
  SAVED_INVOICE_SCREEN,
];

function withoutDocumentScreens(state: NavigationState, kept: string): NavigationState {
  const keys = state.routes
    .filter(({ name }) => name !== kept && DOCUMENT_SCREENS.includes(name))
    .map(({ key }) => key);
  const stays = (entry: unknown) => !keys.includes((entry as { key: string }).key);

  // The drawer of wide windows keeps all its screens, and the way back in a list of its own.
  if (state.type !== 'stack') return { ...state, history: state.history?.filter(stays) };
  const routes = state.routes.filter(stays);
  return { ...state, routes, index: routes.length - 1 };
}

export function useQuoteNavigation() {
  const navigation = useNavigation();
  const onceInFront = useOnceInFront();

  /** Opens a screen in place of all those of the document: going back leads to none of them. */
  const replaceWith = (...target: ScreenTarget) =>
    onceInFront(() => {
      navigation.navigate(...target);
      navigation.dispatch(state => CommonActions.reset(withoutDocumentScreens(state, target[0])));
    });

  function goBack() {
    if (navigation.canGoBack()) onceInFront(() => navigation.goBack());
    else replaceWith(QUOTES_SCREEN);
  }

  return { replaceWith, goBack };
}
