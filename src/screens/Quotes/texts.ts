export const QUOTE_LIST_ITEM_TITLE = 'Quote';
export const INVOICE_LIST_ITEM_TITLE = 'Invoice';
export const TAB_LABELS = { QUOTES: 'Quotes', INVOICES: 'Invoices' };
export const QUOTES_LIST_ACCESSABILITY_LABEL = { NEW_QUOTE_BUTTON: 'New quote button' };
export const EMPTY_QUOTE_BANNER = {
  TITLE: 'No quotes - yet!',
  MESSAGE: "Looks like you haven't created a quote yet. Select the plus button to get started!",
};
export const HELP_MENU = {
  TITLE: 'How can we help?',
  GUIDE_BUTTON_LABEL: 'How to guide',
  FAQ_BUTTON_LABEL: 'Quoting and invoicing FAQ',
};

export const DEFAULT_TITLE = 'Untitled quote';
export const REFERENCE_SECTION_HEADER = 'Reference number (optional)';
export const REFERENCE_INPUT_PLACEHOLDER = 'Add reference number';
export const QUOTES_DETAILS = { DATE_PICKER_HEADER: 'Quote date', SAVE_BUTTON: 'Save' };
export const QUOTES_DETAILS_ACCESSABILITY_LABEL = {
  TITLE: 'Quote title',
  REFERENCE_NUMBER: 'Reference number',
  VAT_NUMBER: 'VAT registration',
};
export const TOAST_QUOTE_DETAILS = {
  SAVE_FAILED: 'Unable to save, please try again',
  GENERATING_MESSAGE: 'Generating quote - please wait',
};
export const EXIT_MODAL = {
  EDIT_QUOTE_TITLE: 'Discard changes?',
  EDIT_QUOTE_MESSAGE: 'Any unsaved changes made to this quote will be lost',
  CREATE_QUOTE_TITLE: 'Discard quote?',
  CREATE_QUOTE_MESSAGE:
    "If you exit, your quote will be deleted, which can't be undone. Would you like to save instead?",
  CANCEL_BUTTON_LABEL: 'Cancel',
  DISCARD_BUTTON_LABEL: 'Discard',
};

export const CUSTOMER_ADDRESS_SECTION_HEADER = 'Bill to';
export const ADD_CUSTOMER_TITLE = 'Add customer';
export const ADD_CUSTOMER_LABEL = 'Add customer';
export const ADD_BILLING_ADDRESS_LABEL = 'Add billing address';
export const CONTACT_DETAILS_LABEL = 'Contact details';
export const BILLING_ADDRESS_LABEL = 'Billing address';
export const NAME_INPUT_LABEL = 'Name';
export const PHONE_NUMBER_LABEL = 'Phone';
export const EMAIL_ADDRESS_LABEL = 'Email';
export const ADDRESS_INPUT_LABEL = 'Address';
export const ADDRESS_LINE2_INPUT_LABEL = 'Address line 2 (optional)';
export const CITY_LABEL = 'Town/City';
export const POSTCODE_LABEL = 'Post code';
export const SAVE_BUTTON_LABEL = 'Save';
export const REMOVE_BUTTON_LABEL = 'Remove';
export const CUSTOMER_DETAILS_ACCESSABILITY_LABEL = { CUSTOMER_DETAILS: 'Customer details' };
export const ERROR_LABELS = {
  INVALID_PHONE_NUMBER: 'Invalid phone number',
  INVALID_EMAIL: 'Invalid email',
  MISSING_NAME: 'Customer name required',
  MISSING_ADDRESS: 'Address required',
  MISSING_CITY: 'Town/City required',
  MISSING_POSTCODE: 'Postcode required',
  MISSING_CUSTOMER_DETAILS: 'Customer details required',
  MISSING_BILLING_ADDRESS: 'Billing address required',
};

export const lineItemCopy = {
  HEADING: 'Line items',
  ADD_ITEM: 'Add item',
  SUBTOTAL: 'Subtotal',
  TOTAL: 'Total',
};
export const lineItemBottomSheetCopy = {
  ADD: 'Add',
  EDIT: 'Edit',
  ITEM: 'item',
  ITEM_TYPE: 'Item type',
  ITEM_NAME_TITLE: 'Name',
  ITEM_NAME_PLACEHOLDER: 'Item name',
  ITEM_DESCRIPTION_PLACEHOLDER: 'Description',
  COSTS_TITLE: 'Costs',
  PRICE_PER_UNIT: 'Price per unit',
  NO_OF_UNITS: 'No. of units',
  DISCOUNT: 'Discount',
  VAT_RATE: 'VAT tax rate',
  TOTAL: 'Total',
  ADD_BUTTON: 'Add item',
  SAVE_BUTTON: 'Save',
  DELETE_BUTTON: 'Delete',
};
export const costsSummaryCopy = {
  COSTS: 'Costs',
  SUBTOTAL: 'Subtotal',
  DISCOUNT: 'Discount',
  VAT: 'VAT',
  TOTAL: 'Total',
};

export const VAT_REG_NUMBER_SECTION_HEADER = 'VAT registration number';
export const VAT_REG_NUMBER_INPUT_PLACEHOLDER = 'Add VAT registration number';
export const VAT_REG_NUMBER_PREFIX = 'GB';
export const INVALID_VAT_ERROR_LABEL = 'Invalid registration number';
export const TERMS_AND_CONDITIONS_COPY = {
  TERMS_AND_CONDITIONS: 'Terms and conditions',
  ADD_TERMS: 'Add terms',
  EDIT_TERMS: 'Edit terms',
  TERMS: 'Terms',
  UPDATE: 'Update',
  START_TYPING: 'Start typing here...',
};

export const INVOICE_DETAILS_FORM = {
  INVOICE_NUMBER: 'Invoice Number',
  ADD_INVOICE_NUMBER: 'Add invoice number',
  INVOICE_DATE: 'Invoice date',
  DUE_DATE: 'Due date',
  TERMS_AND_CONDITIONS: 'Terms and conditions',
  SAVE: 'Save',
  TOAST_ERROR: "Couldn't convert to invoice. Please try again",
  TOAST_COMPANY_ADDRESS_ERROR: 'Please contact us',
  TOAST_COMPANY_ADDRESS_ERROR_ADDITIONAL_INFO: "Could not find company's address",
};
export const CONVERT_TO_INVOICE_MODAL = {
  TITLE: 'Finish converting to invoice?',
  DESCRIPTION: "Once converted, you won't be able to edit the invoice again",
  PRIMARY_BUTTON_LABEL: 'Yes, convert',
  MUTED_BUTTON_LABEL: 'Cancel',
};
export const REVERT_TO_QUOTE_MODAL = {
  TITLE: 'Revert to quote?',
  DESCRIPTION: 'If you exit, this invoice will not be saved and will remain as a quote',
  PRIMARY_BUTTON_LABEL: 'Yes, revert',
  MUTED_BUTTON_LABEL: 'Cancel',
};

export const SAVED_COPY = {
  DONE: 'Done',
  TOTAL: 'Total',
  RESHARE: 'Reshare',
  DOWNLOAD_AS_PDF: 'Download as PDF',
};
export const SAVED_QUOTE_COPY = {
  QUOTE: 'Quote',
  SHARE_QUOTE: 'Share quote',
  CONVERT_TO_INVOICE: 'Convert to invoice',
  EDIT_QUOTE: 'Edit quote',
  DELETE: 'Delete',
  DELETE_QUOTE_WARNING: "You're about to permanently delete this quote. ",
};
export const TOAST_SAVED_QUOTE = {
  DELETE_QUOTE_SUCCESS: 'Quote deleted',
  DELETE_QUOTE_ERROR: 'Unable to delete quote. Try again',
};
export const SAVED_INVOICE_COPY = {
  INVOICE: 'Invoice',
  DUE_DATE: 'Due date',
  SHARE_INVOICE: 'Share invoice',
  MARK_AS_PAID: 'Mark as paid',
};
export const IS_PAID_MODAL_COPY = {
  TITLE: 'Mark as paid?',
  DESCRIPTION: 'Has the homeowner paid the invoice?',
  PRIMARY_BUTTON_LABEL: 'Yes',
  MUTED_BUTTON_LABEL: 'No',
};
export const IS_GENERATING_PDF_INFO = {
  QUOTE_MESSAGE: "We're generating your quote. Please check back here shortly.",
  INVOICE_MESSAGE: "We're generating your invoice. Please check back here shortly.",
  BUTTON: 'Go to my quotes and invoices',
};
export const FAILED_GENERATION_INFO = {
  MESSAGE: 'Generating your PDF failed, please retry.',
  BUTTON: 'Retry generating PDF',
};
export const GENERATING_QUOTE_ERROR_MESSAGE = 'Could not generate - please try again';
export const GENERATING_INVOICE_TOAST_MESSAGE = 'Generating invoice - please wait';
