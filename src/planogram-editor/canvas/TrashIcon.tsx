interface TrashIconProps {
  color: string;
  trashOpen: boolean;
}

export function TrashIcon({ color, trashOpen }: TrashIconProps) {
  return (
    <svg
      width={80}
      height={80}
      viewBox="0 0 24 24"
      fill="none"
      stroke={color}
      strokeWidth={1}
      strokeLinecap="round"
      strokeLinejoin="round"
      aria-hidden="true"
    >
      <path
        d="M5 7h14M10 7V5.5a1 1 0 0 1 1-1h2a1 1 0 0 1 1 1V7"
        style={{
          transform: trashOpen ? 'translate(3px, -2px) rotate(25deg)' : 'none',
          transformOrigin: '12px 7px',
          transition: 'transform 0.7s',
        }}
      />
      <path d="M6.5 9l0.8 10a1.5 1.5 0 0 0 1.5 1.4h6.4a1.5 1.5 0 0 0 1.5-1.4L17.500 9M10.500 11.500v6M13.500 11.500v6" />
    </svg>
  );
}
