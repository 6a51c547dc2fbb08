import { MemberWebPage } from '@/components';
import { IS_IOS } from '@/config';
import { loadUnlessPrintFile } from './printFiles';

export const LoginDetails = () => <MemberWebPage path="/membership" />;

export const OrderMarketingMaterials = () => (
  <MemberWebPage
    path="/marketing-materials"
    onShouldStartLoadWithRequest={IS_IOS ? loadUnlessPrintFile : undefined}
  />
);

export const OffersAndDiscounts = () => <MemberWebPage path="/offers" allowExternalLinks />;

export const UsefulDocuments = () => <MemberWebPage path="/useful-documents" allowExternalLinks />;

export const Whistleblower = () => <MemberWebPage path="/whistle-blower" />;

/** Payments aren't taken in the app: the route only gives the web edition its address. */
export const Payments = () => null;
