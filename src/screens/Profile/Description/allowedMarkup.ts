// Apart from the parser, which the editor's script must not share.
export const ALLOWED_TAGS = ['a', 'b', 'br', 'em', 'i', 'li', 'ol', 'p', 'strong', 'ul'];
export const ALLOWED_LINK = /^(https?|mailto|tel):/i;
