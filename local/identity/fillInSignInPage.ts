/** Does what a member does in a browser; gives the address with which the app is called back. */
export async function fillInSignInPage(authorisationUrl: string, email: string): Promise<string> {
  const redirectUri = new URL(authorisationUrl).searchParams.get('redirect_uri') ?? '';
  const cookies = new Map<string, string>();
  // Carries out one browser step: sends the cookies gathered so far, keeps the new ones and gives
  // the address of the redirect, or an empty text when there is none.
  const visit = async (url: string, form?: Record<string, string>) => {
    // Redirects stay unfollowed so that the cookies of each step are kept and the last one, to the
    // app, is never fetched.
    const response = await fetch(new URL(url, authorisationUrl), {
      redirect: 'manual',
      method: form ? 'POST' : 'GET',
      headers: { cookie: [...cookies].map(pair => pair.join('=')).join('; ') },
      body: form && new URLSearchParams(form).toString(),
    });
    for (const cookie of response.headers.getSetCookie()) {
      const [, name = '', value = ''] = /^([^=]+)=([^;]*)/.exec(cookie) ?? [];
      cookies.set(name, value);
    }
    return response.headers.get('location') ?? '';
  };

  // The inner visit leads to the sign-in page, the outer one posts the form there.
  let address = await visit(await visit(authorisationUrl), { email, password: 'anything' });
  while (address && !address.startsWith(redirectUri)) address = await visit(address);
  return address;
}
