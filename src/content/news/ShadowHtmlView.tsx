import { useLayoutEffect, useRef } from 'react';
import { showBody } from '../rich-text/showBody';

/** A news body, cleaned, whose styles and the app's do not reach each other. */
export function ShadowHtmlView({ html }: { html: string }) {
  const host = useRef<HTMLDivElement>(null);
  useLayoutEffect(() => {
    if (host.current) showBody(host.current.shadowRoot ?? host.current.attachShadow({ mode: 'open' }), html);
  }, [html]);

  // Holds in even what has a fixed position. It stands around the host, which a body can style by ":host".
  return (
    <div style={{ width: '100%', contain: 'layout paint' }}>
      <div ref={host} />
    </div>
  );
}
