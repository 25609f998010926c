interface TextLinkProps {
  /** A whole web address. */
  children: string;
}

/** An address inside a text. A real link, so that a browser's own menu can open it in another tab. */
export function TextLink({ children }: TextLinkProps) {
  return (
    <a href={children} target="_blank" rel="noopener noreferrer" dir="ltr" style={look}>
      {children}
    </a>
  );
}

const look = { color: 'inherit', textDecoration: 'underline' } as const;
