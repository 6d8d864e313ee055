import { useLayoutEffect, useRef } from 'react';
import { showBody } from '../rich-text/showBody';

/** Shows the sanitised text of a news item. Its styles and those of the app do not affect each other. */
export function ShadowHtmlView({ html }: { html: string }) {
  const host = useRef<HTMLDivElement>(null);
  useLayoutEffect(() => {
    if (host.current) showBody(host.current.shadowRoot ?? host.current.attachShadow({ mode: 'open' }), html);
  }, [html]);

  // `contain` keeps even elements with a fixed position inside. It is set around the host, because a text can style the
  // host itself by ":host".
  return (
    <div style={{ width: '100%', contain: 'layout paint' }}>
      <div ref={host} />
    </div>
  );
}
