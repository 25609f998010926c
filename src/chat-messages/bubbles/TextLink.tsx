interface TextLinkProps {
  /** A whole web address. */
  children: string;
}

/** An address inside a text. Browsers let it be opened in whatever way somebody likes. */
export function TextLink({ children }: TextLinkProps) {
  return (
    <a href={children} target="_blank" rel="noopener noreferrer" dir="ltr" style={look}>
      {children}
    </a>
  );
}

const look = { color: 'inherit', textDecoration: 'underline' } as const;
