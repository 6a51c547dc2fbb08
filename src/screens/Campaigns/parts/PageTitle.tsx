import { Typography } from '@bwk/kit';
import { layout } from './layout';

interface PageTitleProps {
  /** A plain text, or the words around the category's name. */
  title: string | { before: string; after: string };
  categoryName: string;
  testID?: string;
}

export const PageTitle = ({ title, categoryName, testID }: PageTitleProps) => (
  <Typography use="subHeader" style={layout.black} testID={testID}>
    {typeof title === 'string' ? (
      title
    ) : (
      <>
        {title.before}
        <Typography useVariant="headingSMSemiBold" style={layout.linkBlue}>
          {categoryName}
        </Typography>
        {title.after}
      </>
    )}
  </Typography>
);
